namespace Lexiglade.Shell;

/// <summary>Shows a countdown in a text, and tells when it has run out.</summary>
public sealed class TimerHolder(Text timerText) : Component
{
    private Utility.Timer? timer;
    private Action? callback;
    private Func<TimeSpan, string>? timeFormatFunc;
    private long? shownTime;

    public string prefix { get; set; } = "";
    public bool IsDone => timer == null;

    /// <summary>Takes the place of a countdown that still runs, whose completion then never comes.</summary>
    /// <param name="format">Picks the format for the time that is left, such as <see cref="Utility.TimerManager.GetHeartTimeFormat"/>.</param>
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
            // The text comes first: the completion may begin the next countdown.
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
