namespace Lexiglade.Analytics;

/// <summary>For how long a counter sends: up to its time limit, anew each day, for 7 or 10 days after the install, or for life.</summary>
public enum ActionEventType { INST, DAILY, D7, D10, LT }
