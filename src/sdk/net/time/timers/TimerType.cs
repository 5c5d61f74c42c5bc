using Q7RModule.Utility;

namespace TimeUtility;

/// <summary>Names a timer of the <see cref="TimerManager"/>. Each user defines its own; the number is its key in the data source.</summary>
public class TimerType(int val, string name) : EnumAlt<TimerType>(val, name);
