namespace Lexiglade.Shell;

/// <summary>Shows a countdown in a text, and calls back when it has run out.</summary>
public sealed class TimerHolder(Text timerText) : Component
{
    private Utility.Timer? timer;
    private Action? callback;
    private Func<TimeSpan, string>? timeFormatFunc;
    private long? shownTime;

    public string prefix { get; set; } = "";
    public bool IsDone => timer == null;

    /// <summary>Starts a countdown. One that is still running is dropped, and its callback is never called.</summary>
    /// <param name="format">Returns the format for the time left, such as <see cref="Utility.TimerManager.GetHeartTimeFormat"/>.</param>
    public void SetTimer(Utility.Timer countdown, Action? onDone = null, Func<TimeSpan, string>? format = null)
    {
        (timer, callback, timeFormatFunc, shownTime) = (countdown, onDone, format, null);
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        if (timer == null)
            return;

        if (timer.IsDone)
        {
            // Set the text first, because the callback may start the next countdown.
            timer = null;
            timerText.Value = "Finished!";
            callback?.Invoke();
            return;
        }

        // The default format shows no seconds.
        long time = (long)(timeFormatFunc == null ? timer.Span.TotalMinutes : timer.Span.TotalSeconds);
        if (time == shownTime)
            return;

        shownTime = time;
        timerText.Value = prefix + (timeFormatFunc == null ? timer.Display : timer.DisplayByFormat(timeFormatFunc(timer.Span)));
    }
}
