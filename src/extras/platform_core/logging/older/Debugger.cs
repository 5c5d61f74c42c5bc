/*
 * Forwards each call to Current and holds no state of its own, so a level or switch set through
 * either class applies to both. The alias is needed because inside this namespace the plain name
 * Debugger means the class below.
 */
using Current = Q7RPlatform.Diagnostics.Debugger;

namespace Corvella.Diagnostics;

/// <summary>The same logger as <see cref="Current"/>, under the name that the oldest modules use.</summary>
public static class Debugger
{
    public static bool EnableLocalLog { get => Current.EnableLocalLog; set => Current.EnableLocalLog = value; }

    public static void SetCurrentLogLevel(LogLevel level) => Current.SetCurrentLogLevel(level);
    public static void Log(object? message) => Current.Log(message);
    public static void Verbose(object? message) => Current.Verbose(message);
    public static void Debug(object? message) => Current.Debug(message);
    public static void Info(object? message) => Current.Info(message);
    public static void Warning(object? message) => Current.Warning(message);
    /// <summary>
    /// Same target as Warning, just as LogError below matches Error; both spellings must stay while
    /// callers use them.
    /// </summary>
    public static void LogWarning(object? message) => Current.Warning(message);
    public static void Error(object? message) => Current.Error(message);
    public static void LogError(object? message) => Current.Error(message);
    public static void Assert(bool condition, string? message = "") => Current.Assert(condition, message);
    public static void AssertInspector(Component component) => Current.AssertInspector(component);
}
