/*
 * Keeps a text in step with one timer of TimerManager while the component is enabled. Creation
 * turns the name into a timer, enabling subscribes to its running and end events and shows the
 * present state at once, and disabling unsubscribes. Running events rewrite the remaining time,
 * and the end puts up the finished text and then raises onTimerEnd.
 */
using TimeUtility;

namespace Q7RPlatform.Covey.UI;

/// <summary>Shows the time that is left of a timer, and raises an event when it has ended.</summary>
/// <param name="type">The name of one of the values of <see cref="TimerTypeImpl"/>.</param>
public sealed class TimerTextUpdater(string type, Text text) : Component
{
    private TimerTypeImpl? timerType;
    /// <summary>
    /// These keys come from AddListener and are needed to remove the same listeners on disabling.
    /// </summary>
    private int updateTimerListenerKey = -1, endTimerListenerKey = -1;

    public CustomEngineEvent onTimerEnd { get; } = new();
    public string finishedText { get; set; } = "Finished!";

    public void SetTimerFinished() => text.Value = finishedText;

    protected override void OnCreated()
    {
        // An unknown name is logged and leaves the timer null, which makes enabling and disabling
        // do nothing.
        var named = TimerTypeImpl.Named(type);
        if (named is null)
            Debugger.Error($"TimerTextUpdater :: TimerTypeImpl has no value named '{type}'");

        timerType = named == TimerTypeImpl.None ? null : named;
    }

    protected override void OnEnabled()
    {
        if (timerType is not { } timer)
            return;

        var timers = TimerManager.Instance;
        updateTimerListenerKey = timers.AddListener(timer, TimerEventType.TimerRunning, (_, end) => ShowRest(timer, end));
        endTimerListenerKey = timers.AddListener(timer, TimerEventType.TimerEnd, (_, _) => End());
        // A timer that ended while this was disabled is handled here, so onTimerEnd is raised on
        // each enabling after the end. An end time equal to now counts as ended.
        var endTime = timers.GetEndTime(timer);
        if (DateTimeWrapper.NowUtc < endTime)
            ShowRest(timer, endTime);
        else
            End();
    }

    protected override void OnDisabled()
    {
        if (timerType is not { } timer)
            return;

        TimerManager.Instance.RemoveListener(timer, updateTimerListenerKey);
        TimerManager.Instance.RemoveListener(timer, endTimerListenerKey);
    }

    private void ShowRest(TimerTypeImpl timer, DateTime end) =>
        text.Value = LocalTimerManager.ToString(end - DateTimeWrapper.NowUtc, timer.DisplayFormat);

    private void End()
    {
        SetTimerFinished();
        onTimerEnd.Invoke();
    }
}
