/*
 * Prefixes each message by kind and passes it to Debugger; Error keeps its prefix even when a
 * caller lowers the level to Warning.
 */
namespace Lexiglade.Net;

/// <summary>The remote configuration's lines in the log.</summary>
internal static class InternalLog
{
    public static void Verbose(string message) => Debugger.Verbose("Q7RRemoteConfig.Log::" + message);

    public static void Error(string message, LogLevel level = LogLevel.Error) => Debugger.Log(level, "Q7RRemoteConfig.Error::" + message);

    public static void Assert(bool condition, string message) => Debugger.Assert(condition, "Q7RRemoteConfig.Assert::" + message);
}
