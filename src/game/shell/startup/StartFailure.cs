using Q7RPlatform.Core;

namespace Lexiglade.Shell;

/// <summary>Shows an alert and closes the game if the start fails. Otherwise the player would wait for a bar that never fills.</summary>
internal static class StartFailure
{
    private const string Title = "Lexiglade cannot start";
    private const string Advice = "Some of the game's files seem to be missing or damaged. Please install it again. Your progress is kept.";

    /// <summary>Runs a part of the start. If it fails, logs the cause and shows an alert whose button closes the game.</summary>
    public static void Watch(Task part) => Await(part).Forget();

    private static async Task Await(Task part)
    {
        try
        {
            await part;
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Exception(error);
            await NativeInterface.AskAsync(Title, Advice, "Quit");
            Run.Quit();
        }
    }
}
