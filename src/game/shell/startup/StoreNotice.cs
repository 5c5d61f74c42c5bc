using Q7RPlatform.Core;

namespace Lexiglade.Shell;

/// <summary>Tells the player at the start when their progress was not found as they left it, or cannot be kept.</summary>
internal static class StoreNotice
{
    public static void Tell()
    {
        (string Title, string Message)? notice = Preferences.Condition switch
        {
            StoreCondition.Restored => ("Your progress was restored",
                "Your saved game was damaged, so an earlier copy has taken its place. What you played last time may be missing."),
            StoreCondition.Lost => ("Your saved game was damaged",
                "Not all of it could be read, and there was no earlier copy. We are sorry."),
            StoreCondition.ReadOnly => ("Nothing can be saved",
                "Lexiglade cannot write to its folder. You can play, but what you win now is gone when you close the game."),
            _ => null,
        };

        if (notice is var (title, message))
            NativeInterface.AskAsync(title, message, "ok").Forget();
    }
}
