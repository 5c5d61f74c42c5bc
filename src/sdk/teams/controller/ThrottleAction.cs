using Q7RPlatform.Core;

namespace Q7RPlatform.Covey;

/// <summary>Combines several changes in a row into one event with the latest values, a moment after the first change.</summary>
public abstract class ThrottleAction(float delayDuration)
{
    /// <summary>Each further change multiplies the remaining wait by this.</summary>
    private const float WaitFactor = .8f;

    private float currDuration;
    private Task? currentTask;

    /// <summary>Calls the listeners with the stored values. An exception is logged, and the other listeners are still called.</summary>
    public abstract void CallEventAction();

    /// <summary>Starts the wait, or shortens it. A change that a listener makes during the event comes with the next one.</summary>
    protected void Schedule()
    {
        if (currentTask is null or { IsCompleted: true })
            currentTask = DeliverLater();
        else if (currDuration > 0)
            currDuration *= WaitFactor;
    }

    private async Task DeliverLater()
    {
        currDuration = delayDuration;
        double noted = Run.Clock.RealTime;
        while (currDuration > 0)
        {
            await Wait.NextFrame;
            double now = Run.Clock.RealTime;
            (currDuration, noted) = (currDuration - (float)(now - noted), now);
        }

        CallEventAction();
    }
}

/// <inheritdoc/>
public sealed class ThrottleAction<T>(float duration) : ThrottleAction(duration)
{
    private readonly Multicast<Action<T>> onEventAction = new();
    private T data = default!;

    public void AddListener(Action<T> listener) => onEventAction.Add(listener);
    public void RemoveListener(Action<T> listener) => onEventAction.Remove(listener);

    public void ThrottleInvoke(T value)
    {
        data = value;
        Schedule();
    }

    /// <summary>Calls the listeners now. An event that is already waiting is still raised later.</summary>
    public void InvokeImmediately(T value)
    {
        data = value;
        CallEventAction();
    }

    public override void CallEventAction()
    {
        var value = data;
        foreach (var listener in Delegate.EnumerateInvocationList(onEventAction.Handlers))
            Log.Guard(listener, value);
    }
}

/// <inheritdoc/>
public sealed class ThrottleAction<T1, T2>(float duration) : ThrottleAction(duration)
{
    private readonly Multicast<Action<T1, T2>> onEventAction = new();
    private T1 data1 = default!;
    private T2 data2 = default!;

    public void AddListener(Action<T1, T2> listener) => onEventAction.Add(listener);
    public void RemoveListener(Action<T1, T2> listener) => onEventAction.Remove(listener);

    public void ThrottleInvoke(T1 first, T2 second)
    {
        (data1, data2) = (first, second);
        Schedule();
    }

    /// <summary>Calls the listeners now. An event that is already waiting is still raised later.</summary>
    public void InvokeImmediately(T1 first, T2 second)
    {
        (data1, data2) = (first, second);
        CallEventAction();
    }

    public override void CallEventAction()
    {
        var (first, second) = (data1, data2);
        foreach (var listener in Delegate.EnumerateInvocationList(onEventAction.Handlers))
            Log.Guard(() => listener(first, second));
    }
}
