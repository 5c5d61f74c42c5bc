namespace Q7RPlatform.Core;

/// <summary>Passes each fraction on inside the call; the framework's own reporter would do so later.</summary>
public sealed class ProgressReporter(Action<float> report) : IProgress<float>
{
    public void Report(float value) => report(value);
}
