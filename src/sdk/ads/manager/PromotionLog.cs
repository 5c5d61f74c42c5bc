/*
 * Hands each ad-module message first to the game's listener for its level, if one is set, and then
 * to Debugger. The three listeners live in one State object obtained from Run.State, not in static
 * fields. Assert goes to Debugger alone, so it calls no listener here.
 */
namespace Corvella.Promotion;

/// <summary>The log of the ad module. A game can listen to it.</summary>
public static class PromotionLog
{
    private sealed class State
    {
        public Action<string>? Verbose, Warning, Error;
    }

    public static Action<string>? LogVerboseAction { get => Own.Verbose; set => Own.Verbose = value; }
    public static Action<string>? LogWarningAction { get => Own.Warning; set => Own.Warning = value; }
    public static Action<string>? LogErrorAction { get => Own.Error; set => Own.Error = value; }

    private static State Own => Run.State<State>();

    public static void Verbose(string message)
    {
        LogVerboseAction?.Invoke(message);
        Debugger.Verbose(message);
    }

    public static void Warning(string message)
    {
        LogWarningAction?.Invoke(message);
        Debugger.Warning(message);
    }

    public static void Error(string message)
    {
        LogErrorAction?.Invoke(message);
        Debugger.Error(message);
    }

    public static void Assert(bool condition, string message) => Debugger.Assert(condition, message);
}
