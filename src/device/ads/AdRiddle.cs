namespace Lexiglade.Device;

/// <summary>The rewarded video: a riddle that shows its answer after ten seconds. A player who closes it earlier gets no reward.</summary>
public sealed class AdRiddle(RiddleText text, Action earned, Action closed) : DeviceSheet
{
    public const double Seconds = 10;

    private double end;

    public RiddleText Text => text;
    public double SecondsLeft => IsSolved ? 0 : Math.Max(0, end - Run.Clock.UnscaledTime);

    /// <summary>How many letters of the answer are shown.</summary>
    public int Letters { get; private set; }

    public bool IsSolved { get; private set; }

    /// <summary>Opens the sheet and counts down. Time in the background does not count.</summary>
    public void Begin()
    {
        end = Run.Clock.UnscaledTime + Seconds;
        Open();
        CountDown().Forget();
    }

    public override void Cancel() => Close(closed);

    private async Task CountDown()
    {
        await Wait.UnscaledSeconds(Seconds / 3);
        if (!IsOpen)
            return;

        Letters = 1;
        TellChange();
        await Wait.UnscaledSeconds(SecondsLeft);
        if (!IsOpen)
            return;

        (Letters, IsSolved) = (text.Answer.Length, true);
        earned();
        TellChange();
    }
}
