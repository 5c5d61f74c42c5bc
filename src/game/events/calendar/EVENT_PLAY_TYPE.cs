namespace Lexiglade.Events;

/// <summary>How the levels of a seasonal event open: one a day, or one after the other.</summary>
public enum EVENT_PLAY_TYPE { NONE = -1, DAILY, SEQUENCE }
