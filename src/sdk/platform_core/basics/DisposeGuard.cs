namespace Q7RPlatform.Core;

/// <summary>Runs one action when it is made, and another each time it is disposed.</summary>
public sealed class DisposeGuard : IDisposable
{
    private readonly Action? end;

    public DisposeGuard(Action? start, Action? end)
    {
        start?.Invoke();
        this.end = end;
    }

    public void Dispose() => end?.Invoke();
}
