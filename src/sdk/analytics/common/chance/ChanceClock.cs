/*
 * Adds up spans of real time: counted holds the finished ones, and runningSince the start of the
 * open one.
 */
using System.Globalization;

namespace Q7RModule.CommonLog;

/// <summary>A stopwatch that counts real time. It is stopped at first.</summary>
public sealed class ChanceClock
{
    private double counted;
    private double? runningSince;

    public bool IsTicking => runningSince != null;

    /// <summary>
    /// A second call while ticking keeps the first start.
    /// </summary>
    public void WorkOn() => runningSince ??= Run.Clock.RealTime;
    public void Stop() => (counted, runningSince) = (GetSeconds(), null);
    public void ResetAll() => (counted, runningSince) = (0, null);

    /// <summary>
    /// The subtraction binds before the ??, so a stopped clock adds 0.
    /// </summary>
    public double GetSeconds() => counted + (Run.Clock.RealTime - runningSince ?? 0);
    public string CalcTime() => GetSeconds().ToString("0.00", CultureInfo.CurrentCulture);
}
