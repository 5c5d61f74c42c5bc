namespace Lexiglade.Engine;

/// <summary>Decides when the window's next frame is due: steadily while something moves, and seldom while nothing does.</summary>
internal sealed class FramePace(TimeProvider time)
{
    /// <summary>Updates and conditions that only look get a frame at least this often.</summary>
    public const double LongestSleep = .2;

    private const int StillFramesBeforeSleep = 4;

    private readonly long origin = time.GetTimestamp();
    private double lastFrame;
    private double due;
    private int stillFrames;
    private bool endedAtRest;

    public double FrameSeconds { get; set; } = 1 / 60.0;
    public bool IsResting => stillFrames >= StillFramesBeforeSleep;

    /// <summary>More than a frame's time has gone by at rest.</summary>
    public bool HasSlept => IsResting && Now - lastFrame > 2 * FrameSeconds;

    /// <summary>How many frames were not run so far because the picture stood still.</summary>
    public double SkippedFrames { get; private set; }

    private double Now => time.GetElapsedTime(origin).TotalSeconds;

    /// <summary>Seconds until the next frame, when the run has nothing due for <paramref name="idleFor"/> seconds after the last.</summary>
    public double Left(double idleFor) => (IsResting ? Math.Max(due, lastFrame + Math.Min(idleFor, LongestSleep)) : due) - Now;

    /// <summary>Something happened that may change the picture.</summary>
    public void Stir() => stillFrames = 0;

    /// <summary>Answers with the seconds since the last frame began.</summary>
    public double BeginFrame()
    {
        double passed = TakeTime();

        // Counting on from the last due time keeps the rate exact; after a hitch or a sleep no frames are made up for.
        // A frame that came ahead of its beat begins a new one, or the picture would stand still until time has caught up.
        double beat = Math.Min(due, lastFrame) + FrameSeconds;
        due = beat > lastFrame ? beat : lastFrame + FrameSeconds;
        return passed;
    }

    public void EndFrame(bool drewSomething)
    {
        stillFrames = drewSomething ? 0 : Math.Min(stillFrames + 1, StillFramesBeforeSleep);
        endedAtRest = IsResting;
    }

    /// <summary>The seconds since the last frame began, which the next frame then does not count.</summary>
    public double TakeTime()
    {
        double before = lastFrame;
        lastFrame = Now;
        if (endedAtRest)
            SkippedFrames += Math.Max(0, (lastFrame - before) / FrameSeconds - 1);

        endedAtRest = false;
        return lastFrame - before;
    }
}
