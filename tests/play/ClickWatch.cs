using Q7RModule.Core;

namespace Lexiglade.Play;

/// <summary>Measures how long it takes from a lock of the screen until the player can click something again.</summary>
public sealed class ClickWatch
{
    /// <summary>The seconds between two searches for something to click. A search takes too long for every frame.</summary>
    private const double LooksEvery = .1;

    private readonly HeadlessHost host;
    private double lookedAt, freeAt, longest;
    private bool isOn, isLocked;

    internal ClickWatch(HeadlessHost host)
    {
        this.host = host;
        host.BeforeFrame += Look;
    }

    private double Now => host.Time.GetElapsedTime(0).TotalSeconds;

    /// <summary>Returns the longest wait since the last call, in seconds. The first call begins to measure.</summary>
    public double Take()
    {
        double taken = isLocked ? Math.Max(longest, Now - freeAt) : longest;
        (isOn, longest) = (true, 0);
        return taken;
    }

    private void Look()
    {
        if (!isOn || Now - lookedAt < LooksEvery)
            return;

        lookedAt = Now;
        isLocked |= ScreenLock.IsAnyLock;
        if (isLocked && !SceneObject.Everything().Any(InputCommands.TakesClick))
            return;

        longest = isLocked ? Math.Max(longest, Now - freeAt) : longest;
        (isLocked, freeAt) = (false, Now);
    }
}
