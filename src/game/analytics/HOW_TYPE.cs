namespace Lexiglade.Analytics;

/// <summary>How an offer came to be shown. Events carry the name.</summary>
public enum HOW_TYPE { start_exposure, event_exposure, icon_touch, lack_of_coin }
