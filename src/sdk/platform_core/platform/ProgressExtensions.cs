namespace Q7RPlatform.Core;

/// <summary>Helpers to report the progress of the start-up. The reporter may be null.</summary>
public static class ProgressExtensions
{
    /// <summary>Returns a reporter for part <paramref name="index"/> of <paramref name="count"/> equal parts.</summary>
    public static IProgress<float> Share(this IProgress<float>? whole, int index, int count) =>
        new ProgressReporter(done => whole?.Report((index + done) / count));

    /// <summary>Reports that a step is complete. Returns a completed task.</summary>
    public static Task Finish(this IProgress<float>? progress)
    {
        progress?.Report(1);
        return Task.CompletedTask;
    }
}
