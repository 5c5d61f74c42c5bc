using System.Diagnostics;

namespace Lexiglade.Engine;

public enum LogKind { Plain, Warning, Error, Exception }

public enum StackTraceKind { None, Full }

/// <summary>One line of the console.</summary>
public sealed record LogLine(LogKind Kind, string Text, Exception? Error = null)
{
    /// <summary>A plain line that is of use to a player too, and not only to a developer.</summary>
    public bool IsNotice { get; init; }

    /// <summary>The stack trace of the error, or else of the call that writes the line. The latter is only right inside a hook.</summary>
    public string Stack => Error?.StackTrace ?? new StackTrace(skipFrames: 1).ToString();

    public override string ToString() => Kind switch
    {
        LogKind.Plain => Text,
        LogKind.Warning => $"warning: {Text}",
        _ => $"error: {Error?.ToString() ?? Text}",
    };
}
