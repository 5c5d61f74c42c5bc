using System.Diagnostics;

namespace Lexiglade.Engine;

public enum LogKind { Plain, Warning, Error, Exception }

public enum StackTraceKind { None, Full }

/// <summary>One line of the console.</summary>
public sealed record LogLine(LogKind Kind, string Text, Exception? Error = null)
{
    /// <summary>A plain line that is of use to a player too, and not only to a developer.</summary>
    public bool IsNotice { get; init; }

    /// <summary>Where the error arose, or else where the line was written. That is found when asked for, so ask inside the hook.</summary>
    public string Stack => Error?.StackTrace ?? new StackTrace(skipFrames: 1).ToString();

    public override string ToString() => Kind switch
    {
        LogKind.Plain => Text,
        LogKind.Warning => $"warning: {Text}",
        _ => $"error: {Error?.ToString() ?? Text}",
    };
}
