using Q7RModule.Utility;

namespace TimeUtility;

/// <summary>
/// Identifies a timer of the <see cref="TimerManager"/>. Each part of the game defines its own. The number is the key in the data source.
/// </summary>
public class TimerType(int val, string name) : EnumAlt<TimerType>(val, name);
