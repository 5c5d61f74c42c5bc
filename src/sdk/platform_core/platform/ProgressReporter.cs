namespace Q7RPlatform.Core;

/// <summary>Reports at once, inside the call. <see cref="Progress{T}"/> would report later.</summary>
public sealed class ProgressReporter(Action<float> report) : IProgress<float>
{
    public void Report(float value) => report(value);
}
