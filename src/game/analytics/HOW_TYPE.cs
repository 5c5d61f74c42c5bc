namespace Lexiglade.Analytics;

/// <summary>How an offer was opened. Events contain the name.</summary>
public enum HOW_TYPE { start_exposure, event_exposure, icon_touch, lack_of_coin }
