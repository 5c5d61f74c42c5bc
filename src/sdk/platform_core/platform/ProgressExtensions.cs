namespace Q7RPlatform.Core;

/// <summary>What the steps of a start-up do with a reporter that may be absent.</summary>
public static class ProgressExtensions
{
    /// <summary>A reporter for one of so many equal parts of the whole.</summary>
    public static IProgress<float> Share(this IProgress<float>? whole, int index, int count) =>
        new ProgressReporter(done => whole?.Report((index + done) / count));

    /// <summary>The end of a step that had nothing to wait for.</summary>
    public static Task Finish(this IProgress<float>? progress)
    {
        progress?.Report(1);
        return Task.CompletedTask;
    }
}
