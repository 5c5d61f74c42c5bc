namespace Lexiglade.Engine;

/// <summary>Decides when the window's next frame is due: steadily while something moves, and seldom while nothing does.</summary>
internal sealed class FramePace(TimeProvider time)
{
    /// <summary>The longest time without a frame, in seconds. Updates and conditions that poll need one now and then.</summary>
    public const double LongestSleep = .2;

    private const int StillFramesBeforeSleep = 4;

    private readonly long origin = time.GetTimestamp();
    private double lastFrame;
    private double due;
    private int stillFrames;
    private bool endedAtRest;

    public double FrameSeconds { get; set; } = 1 / 60.0;
    public bool IsResting => stillFrames >= StillFramesBeforeSleep;

    /// <summary>Whether a frame was left out because nothing moved.</summary>
    public bool HasSlept => IsResting && Now - lastFrame > 2 * FrameSeconds;

    /// <summary>How many frames were not run so far because the picture stood still.</summary>
    public double SkippedFrames { get; private set; }

    private double Now => time.GetElapsedTime(origin).TotalSeconds;

    /// <summary>Seconds until the next frame, when the run has nothing due for <paramref name="idleFor"/> seconds after the last.</summary>
    public double Left(double idleFor) => (IsResting ? Math.Max(due, lastFrame + Math.Min(idleFor, LongestSleep)) : due) - Now;

    /// <summary>Ends the rest. Call this when something may change the picture.</summary>
    public void Stir() => stillFrames = 0;

    /// <summary>Begins a frame, and returns the seconds since the last one began.</summary>
    public double BeginFrame()
    {
        double passed = TakeTime();

        // Adding to the last due time keeps the rate exact. After a hitch or a sleep, no frames are made up for. If a frame came early, the
        // next one counts from it, because the picture would otherwise stand still for longer.
        double beat = Math.Min(due, lastFrame) + FrameSeconds;
        due = beat > lastFrame ? beat : lastFrame + FrameSeconds;
        return passed;
    }

    public void EndFrame(bool drewSomething)
    {
        stillFrames = drewSomething ? 0 : Math.Min(stillFrames + 1, StillFramesBeforeSleep);
        endedAtRest = IsResting;
    }

    /// <summary>Returns the seconds since the last frame began. The next frame does not count them again.</summary>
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
