using System.Globalization;

namespace Q7RModule.CommonLog;

/// <summary>Counts frames and real time since its creation. Frames that were skipped because the picture stood still count too.</summary>
internal sealed class FrameRateMeter
{
    private readonly double startFrameCount = Frames;

    public FrameRateMeter() => Clock.WorkOn();

    public ChanceClock Clock { get; } = new();

    public string Rate =>
        (Clock.GetSeconds() is > 0 and var seconds ? (Frames - startFrameCount) / seconds : 0).ToString("0.00", CultureInfo.CurrentCulture);

    private static double Frames => Run.Clock.Frame + Run.Clock.SkippedFrames;
}
