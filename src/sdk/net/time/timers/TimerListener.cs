namespace TimeUtility;

/// <summary>When a listener is called: as the timer is set, on every tick while it runs, or once when it has ended.</summary>
public enum TimerEventType { TimerAdded, TimerRunning, TimerEnd }

/// <summary>A callback that gets a timer's start and end.</summary>
internal sealed class TimerListener(int key, TimerEventType eventType, Action<DateTime, DateTime> callback)
{
    public readonly int key = key;
    public readonly TimerEventType eventType = eventType;

    /// <summary>Whether the callback was called for the end of this run of the timer.</summary>
    public bool isEventInvoked;

    /// <summary>Calls the callback. An exception is logged, and stops neither the other listeners nor the ticks.</summary>
    public void Tell(DateTime start, DateTime end) =>
        Log.Guard(static call => call.callback(call.start, call.end), (callback, start, end));
}
