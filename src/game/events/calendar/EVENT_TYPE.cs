namespace Lexiglade.Events;

/// <summary>A seasonal event; its number is also the index of its pack.</summary>
public enum EVENT_TYPE { NONE = -1, VALENTINE, EASTER, SUMMER, HALLOWEEN, BLACKFRIDAY, CHRISTMAS }
