namespace TimeUtility;

/// <summary>When a listener is told: as the timer is set, on every tick while it runs, or once when it has ended.</summary>
public enum TimerEventType { TimerAdded, TimerRunning, TimerEnd }

/// <summary>One who is told a timer's start and end.</summary>
internal sealed class TimerListener(int key, TimerEventType eventType, Action<DateTime, DateTime> callback)
{
    public readonly int key = key;
    public readonly TimerEventType eventType = eventType;

    /// <summary>It has heard of the end of this run of its timer.</summary>
    public bool isEventInvoked;

    /// <summary>One that fails is logged, and stops neither the others nor the ticks.</summary>
    public void Tell(DateTime start, DateTime end) =>
        Log.Guard(static call => call.callback(call.start, call.end), (callback, start, end));
}
