using Q7RPlatform.Core;

namespace Lexiglade.Shell;

/// <summary>Tells the player when their progress was not found as they left it, or cannot be saved.</summary>
internal static class StoreNotice
{
    public static void Tell()
    {
        (string Title, string Message)? notice = Preferences.Condition switch
        {
            StoreCondition.Restored => ("Your progress was restored",
                "Your saved game was missing or damaged, so an earlier copy has taken its place. What you played last time may be missing."),
            StoreCondition.Lost => ("Your saved game was damaged",
                "Not all of it could be read, and there was no earlier copy. We are sorry."),
            StoreCondition.ReadOnly => ("Nothing can be saved",
                "Lexiglade cannot write to its folder. You can play, but what you win now is gone when you close the game."),
            _ => null,
        };

        if (notice is var (title, message))
            Show(title, message).Forget();

        Watch().Forget();
    }

    /// <summary>Shows an alert when saves begin to fail, and another when everything is saved and there is room for more.</summary>
    private static async Task Watch()
    {
        while (true)
        {
            await Wait.Until(static () => Preferences.IsFailing && NativeInterface.MayAsk);
            await Show("Nothing can be saved", "Your disk may be full. You can play on: Lexiglade keeps trying, and saves "
                + "everything as soon as there is room. Until then, please leave it open.");
            do
                await Wait.UnscaledSeconds(1);
            while (Preferences.IsFailing || !NativeInterface.MayAsk || !HasRoom());

            await Show("Everything is saved", "There is room again, and all that you did is safe.");
        }
    }

    /// <summary>On a full disk a save now and then succeeds, because the store's log is emptied. The next one fails again.</summary>
    private static bool HasRoom()
    {
        const long SpareBytes = 1 << 20;
        try
        {
            return new DriveInfo(Run.DataFolder).AvailableFreeSpace >= SpareBytes;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return true;
        }
    }

    private static Task<bool> Show(string title, string message) => NativeInterface.AskAsync(title, message, "ok");
}
