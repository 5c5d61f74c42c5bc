using Lexiglade.Net;
using Q7RPlatform.Core;

namespace TimeUtility;

/// <summary>
/// Runs timers on the server's clock, and calls their listeners three times a second. The timers are stored by the data source.
/// </summary>
public sealed class TimerManager : Singleton<TimerManager>
{
    private const double TickSeconds = .333;

    private ITimerDataSource? dataSource;
    private readonly Dictionary<int, List<TimerListener>> listenersDict = [];
    private int listenerKey;
    private readonly List<(TimerType Type, TimerListener Listener)> willAddListeners = [];
    private readonly List<(TimerType Type, int Key)> willRemoveListeners = [];

    private static DateTime Now => ServerTime.Instance.GetServerTime();

    private ITimerDataSource Source => dataSource ?? throw new InvalidOperationException("The timers have no data source yet.");
    private bool HasWork => listenersDict.Count + willAddListeners.Count + willRemoveListeners.Count > 0;

    /// <summary>Starts the ticks. Call this only once, because each call starts another series of ticks.</summary>
    public void Initialize(ITimerDataSource dataSource)
    {
        this.dataSource = dataSource;
        UpdateLoop().Forget();
    }

    /// <summary>Adds a listener at the end of the next tick. Returns the key for <see cref="RemoveListener"/>.</summary>
    public int AddListener(TimerType type, TimerEventType eventType, Action<DateTime, DateTime> callback)
    {
        willAddListeners.Add((type, new TimerListener(++listenerKey, eventType, callback)));
        return listenerKey;
    }

    /// <summary>Takes effect at the start of the next tick.</summary>
    public void RemoveListener(TimerType type, int key) => willRemoveListeners.Add((type, key));

    /// <summary>Whether the timer is running. Deletes a stored timer that is not.</summary>
    public bool IsRunning(TimerType type)
    {
        if (!Source.GetTimer((int)type, out var start, out var end))
            return false;
        if (Runs(start, end, Now))
            return true;

        RemoveTimer(type);
        return false;
    }

    public void AddTimer(TimerType type, int min) => AddTimerSecond(type, min * 60.0);

    /// <summary>Makes a running timer longer, and starts any other from now.</summary>
    public void AddTimerSecond(TimerType type, double seconds)
    {
        var now = Now;
        if (!Source.GetTimer((int)type, out var start, out var end) || !Runs(start, end, now))
            start = end = now;
        Set(type, start, end.AddSeconds(seconds));
    }

    /// <summary>Sets the end. A stored timer keeps its start, even one that has ended.</summary>
    public void AddTimer(TimerType type, DateTime endTime)
    {
        bool stored = Source.GetTimer((int)type, out var start, out var end);
        if (stored && endTime == end)
            return;

        if (stored && endTime < end)
            Log.Warning($"AddTimer {type} savedTime({end}) is longer than passedTime({endTime})");
        Set(type, stored ? start : Now, endTime);
    }

    public void RemoveTimer(TimerType type) => Source.ClearTimer((int)type);

    /// <summary>The end of the timer. If there is no timer, the time that the data source gives.</summary>
    public DateTime GetEndTime(TimerType type)
    {
        Source.GetTimer((int)type, out _, out var end);
        return end;
    }

    private static bool Runs(DateTime start, DateTime end, DateTime now) => start <= now && now <= end;

    private void Set(TimerType type, DateTime start, DateTime end)
    {
        foreach (var listener in listenersDict.GetValueOrDefault((int)type) ?? [])
        {
            listener.isEventInvoked = false;
            if (listener.eventType == TimerEventType.TimerAdded)
                listener.Tell(start, end);
        }

        Source.SaveTimer((int)type, start, end);
    }

    private async Task UpdateLoop()
    {
        while (true)
        {
            Log.Guard(static self => self.Tick(), this);
            await Wait.Seconds(TickSeconds);

            // Without listeners there are no ticks, because each tick wakes a screen that stands still.
            if (!HasWork)
                await Wait.Until(() => HasWork);
        }
    }

    private void Tick()
    {
        ApplyRemovals();
        var now = Now;
        foreach (var (key, listeners) in listenersDict)
        {
            if (Source.GetTimer(key, out var start, out var end))
                Tell(listeners, start, end, now);
        }

        ApplyAdditions();
    }

    private static void Tell(List<TimerListener> listeners, DateTime start, DateTime end, DateTime now)
    {
        foreach (var listener in listeners)
        {
            bool isEndDue = listener is { eventType: TimerEventType.TimerEnd, isEventInvoked: false } && end < now;
            listener.isEventInvoked |= isEndDue;
            if (isEndDue || (listener.eventType == TimerEventType.TimerRunning && Runs(start, end, now)))
                listener.Tell(start, end);
        }
    }

    private void ApplyRemovals()
    {
        foreach (var (type, key) in willRemoveListeners)
            Remove(type, key);
        willRemoveListeners.Clear();
    }

    private void Remove(TimerType type, int key)
    {
        willAddListeners.RemoveAll(queued => queued.Type == type && queued.Listener.key == key);
        if (!listenersDict.TryGetValue((int)type, out var listeners))
            return;

        listeners.RemoveAll(listener => listener.key == key);
        if (listeners.Count == 0)
            listenersDict.Remove((int)type);
    }

    private void ApplyAdditions()
    {
        foreach (var (type, listener) in willAddListeners)
        {
            if (!listenersDict.TryGetValue((int)type, out var listeners))
                listenersDict[(int)type] = listeners = [];
            listeners.Add(listener);
        }

        willAddListeners.Clear();
    }
}
