using Q7RPlatform.Core;

namespace Lexiglade.Shell;

/// <summary>Ends a start that cannot go on with a word to the player, who would else be left before a bar that never fills.</summary>
internal static class StartFailure
{
    private const string Title = "Lexiglade cannot start";
    private const string Advice = "Some of the game's files seem to be missing or damaged. Please install it again. Your progress is kept.";

    /// <summary>Lets a part of the start run. If that fails, the cause goes to the log and the alert's button closes the game.</summary>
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
