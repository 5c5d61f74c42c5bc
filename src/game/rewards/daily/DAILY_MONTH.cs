namespace Lexiglade.Rewards;

/// <summary>The months as the calendar's title spells them.</summary>
public enum DAILY_MONTH { January = 1, February, March, April, May, Jun, July, August, September, October, November, December }
