namespace Lexiglade.Analytics;

/// <summary>Sends the captured log to the makers. None is captured so far, so an upload is accepted at once.</summary>
public sealed class LogFileUploader : Component
{
    /// <summary>For trying out a failed upload.</summary>
    internal string Failure { get; set; } = "";

    internal bool WasCleared { get; private set; }

    /// <summary>Answers with what went wrong, or with the empty text.</summary>
    public void Dispatch(Action<string>? onComplete) => onComplete?.Invoke(Failure);

    public void ClearAllLogFiles() => WasCleared = true;
}
