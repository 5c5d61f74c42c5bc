/*
 * Separates Debugger from the console that shows its lines.
 */
namespace Q7RPlatform.Diagnostics;

/// <summary>Prints log lines.</summary>
public interface IDebuggerWriter
{
    void Log(LogLevel level, string message);
    void SetStackTraceLogType(LogLevel level, StackTraceKind stack);
}
