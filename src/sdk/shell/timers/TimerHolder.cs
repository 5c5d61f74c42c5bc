namespace Lexiglade.Shell;

/// <summary>Shows a countdown in a text, and tells when it has run out.</summary>
public sealed class TimerHolder(Text timerText) : Component
{
    private Utility.Timer? timer;
    private Action? callback;
    private long? shownMinutes;

    public string prefix { get; set; } = "";
    public bool IsDone => timer == null;

    /// <summary>Takes the place of a countdown that still runs, whose completion then never comes.</summary>
    public void SetTimer(Utility.Timer countdown, Action? onDone = null)
    {
        (timer, callback, shownMinutes) = (countdown, onDone, null);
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

        // No format shows less than a minute.
        long minutes = (long)timer.Span.TotalMinutes;
        if (minutes == shownMinutes)
            return;

        shownMinutes = minutes;
        timerText.Value = prefix + timer.Display;
    }
}
