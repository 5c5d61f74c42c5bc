namespace Q7RPlatform.Diagnostics;

/// <summary>Where the lines go that are printed.</summary>
public interface IDebuggerWriter
{
    void Log(LogLevel level, string message);
    void SetStackTraceLogType(LogLevel level, StackTraceKind stack);
}
