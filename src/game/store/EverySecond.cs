namespace Lexiglade.Store;

/// <summary>Keeps a countdown current while it is shown: one call as each second of the clock begins, and no frame between.</summary>
internal sealed class EverySecond(Action tick) : Component
{
    private long shownSecond;

    protected override void OnEnabled() => shownSecond = -1;

    // Late, so that a countdown which was shown in this frame is never drawn with its old time.
    protected override void OnLateUpdate()
    {
        var (second, rest) = Math.DivRem(Run.Clock.UtcNow.Ticks, TimeSpan.TicksPerSecond);
        Run.WakeIn(1 - (double)rest / TimeSpan.TicksPerSecond);
        if (second == shownSecond)
            return;

        shownSecond = second;
        tick();
    }
}
