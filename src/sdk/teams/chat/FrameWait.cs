namespace Q7RPlatform.Covey;

/// <summary>The teams' waits for something that may never come.</summary>
internal static class FrameWait
{
    /// <summary>Tests at once, then once a frame. False when so many seconds of frames have passed without it.</summary>
    public static async Task<bool> Until(Func<bool> condition, double seconds)
    {
        double end = Run.Clock.UnscaledTime + seconds;
        await Wait.Until(() => condition() || Run.Clock.UnscaledTime >= end);
        return condition();
    }
}
