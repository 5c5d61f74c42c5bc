/*
 * Maps a log level to one of the console's kinds and prints through the matching engine call.
 */
using EngineLog = Lexiglade.Engine.Log;

namespace Q7RPlatform.Diagnostics;

/// <summary>Prints to the engine's console.</summary>
public sealed class EngineDebuggerWriter : IDebuggerWriter
{
    /// <summary>
    /// Levels that map to the same kind share one setting: changing it for Verbose also changes it
    /// for Debug and Info.
    /// </summary>
    public void SetStackTraceLogType(LogLevel level, StackTraceKind stack) => EngineLog.SetStackTrace(level.ToLogType(), stack);

    public void Log(LogLevel level, string message)
    {
        switch (level.ToLogType())
        {
            case LogKind.Warning:
                EngineLog.Warning(message);
                break;
            case LogKind.Error:
                EngineLog.Error(message);
                break;
            default:
                EngineLog.Info(message);
                break;
        }
    }
}
