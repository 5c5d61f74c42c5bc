using System.Globalization;
using TimeUtility;

namespace Q7RPlatform.Covey.UI;

/// <summary>Stores the timers of the timer service in the preferences. Keeps only their ends, not their starts.</summary>
public sealed class TimerDatasource : ITimerDataSource
{
    public const string KeyPrefix = "TIMER_KEY_";

    public bool GetTimer(int key, out DateTime startTime, out DateTime endTime)
    {
        bool found = LocalTimerManager.TryGetTimer(KeyOf(key), out var timer);
        (startTime, endTime) = (DateTime.MinValue, timer?.destTime ?? DateTime.MinValue);
        return found;
    }

    public void SaveTimer(int key, DateTime startTime, DateTime endTime) => LocalTimerManager.SetTimer(KeyOf(key), endTime);
    public void ClearTimer(int key) => LocalTimerManager.RemoveTimer(KeyOf(key));

    private static string KeyOf(int number) => KeyPrefix + number.ToString(CultureInfo.InvariantCulture);
}
