namespace Lexiglade.Net;

/// <summary>The remote configuration's lines in the log.</summary>
internal static class InternalLog
{
    public static void Verbose(string message) => Debugger.Verbose("Q7RRemoteConfig.Log::" + message);

    /// <summary>To start without a connection is no fault, so it is only a warning then.</summary>
    public static void Error(string message) =>
        Debugger.Log(Run.Outside.IsReachable ? LogLevel.Error : LogLevel.Warning, "Q7RRemoteConfig.Error::" + message);

    public static void Assert(bool condition, string message) => Debugger.Assert(condition, "Q7RRemoteConfig.Assert::" + message);
}
