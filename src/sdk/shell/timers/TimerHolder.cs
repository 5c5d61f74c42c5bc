namespace Lexiglade.Shell;

/// <summary>Shows a countdown in a text, and tells when it has run out.</summary>
public sealed class TimerHolder(Text timerText) : Component
{
    private Utility.Timer? timer;
    private Action? callback;
    private long? shownSeconds;

    public string prefix { get; set; } = "";
    public bool IsDone => timer == null;

    /// <summary>Takes the place of a countdown that still runs, whose completion then never comes.</summary>
    public void SetTimer(Utility.Timer countdown, Action? onDone = null)
    {
        (timer, callback, shownSeconds) = (countdown, onDone, null);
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

        long seconds = (long)timer.Span.TotalSeconds;
        if (seconds == shownSeconds)
            return;

        shownSeconds = seconds;
        timerText.Value = prefix + timer.Display;
    }
}
