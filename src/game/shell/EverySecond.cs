namespace Lexiglade.Shell;

/// <summary>Calls an action once as each second of the clock begins, while its object is shown. Countdowns are kept current this way.</summary>
/// <param name="needsFrames">Returns false while nothing that the action changes is visible. A resting window then draws no frame for it.</param>
internal sealed class EverySecond(Action tick, Func<bool>? needsFrames = null) : Component
{
    private long shownSecond;

    protected override void OnEnabled() => shownSecond = -1;

    // Late, so that a countdown which was shown in this frame is never drawn with its old time.
    protected override void OnLateUpdate()
    {
        var (second, rest) = Math.DivRem(Run.Clock.UtcNow.Ticks, TimeSpan.TicksPerSecond);
        if (second != shownSecond)
        {
            shownSecond = second;
            tick();
        }

        if (needsFrames?.Invoke() != false)
            Run.WakeIn(1 - (double)rest / TimeSpan.TicksPerSecond);
    }
}
