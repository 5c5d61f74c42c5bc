namespace Q7RPlatform.Diagnostics;

/// <summary>How much a line matters. Log dumps carry these names.</summary>
public enum LogLevel { Verbose, Debug, Info, Warning, Error, Assert, Silent }

/// <summary>Converts log levels to those of the engine's console, and back.</summary>
public static class LogLevelMethods
{
    public static LogLevel FromLogType(LogKind kind) => kind switch
    {
        LogKind.Plain => LogLevel.Info,
        LogKind.Warning => LogLevel.Warning,
        LogKind.Error => LogLevel.Error,
        LogKind.Exception => LogLevel.Assert,
        _ => LogLevel.Verbose,
    };

    public static LogKind ToLogType(this LogLevel level) => level switch
    {
        LogLevel.Warning => LogKind.Warning,
        LogLevel.Error or LogLevel.Assert => LogKind.Error,
        _ => LogKind.Plain,
    };

    public static string ToPrefix(this LogLevel level) => level.ToString()[..1];
}
