/*
 * Turns each result of the kit into a done or cancel flag in the run's state, with one pair for
 * Facebook and one for Twitter. FacebookPost waits on the Facebook pair, so an event from here can
 * end its wait, and LogIn checks the same cancel flag. Flags are only raised here; ClearOutcome
 * lowers the Facebook pair.
 */
namespace Lexiglade.Social;

// Methods to call from a social kit that reports its results as events.
public static partial class Boaster
{
    public static bool twInit => false;
    public static bool twCancel => Own.TwCancel;
    public static bool twDone => Own.TwDone;

    public static void facebookLoginFailed(string error) => Note($"Facebook login failed: {error}", ref Own.FbCancel);
    public static void facebookReauthorizationFailed(string error) => Note($"facebookReauthorizationFailed : {error}", ref Own.FbCancel);
    public static void facebookDialogFailed(string error) => Note($"facebookDialogFailed: {error}", ref Own.FbCancel);

    /// <summary>
    /// The conditional picks the field itself, so exactly one flag is raised. A failure counts as a
    /// cancel.
    /// </summary>
    public static void facebookComposerCompleted(bool didSucceed) =>
        Note($"facebookComposerCompletedEvent did succeed: {didSucceed}", ref didSucceed ? ref Own.FbDone : ref Own.FbCancel);

    public static void facebookDialogCompletedWithUrl(string url) => Note($"facebookDialogCompletedWithUrl: {url}", ref Own.FbDone);
    public static void facebookGraphRequestCompleted(string json) => Note($"facebookGraphRequestCompleted succeed: {json}", ref Own.FbDone);
    public static void facebookGraphRequestFailed(string error) => Note($"facebookGraphRequestFailed failed : {error}", ref Own.FbCancel);
    public static void twitterLoginFailed(string err) => Note($"twitterLoginFailed : {err}", ref Own.TwCancel);
    public static void twitterPostFailed(string err) => Note($"twitterPostFailed : {err}", ref Own.TwCancel);
    public static void twitterRequestSucceeded(object? obj) => Own.TwDone = true;
    public static void twitterPostSucceeded() => Own.TwDone = true;
    public static void twitterSheetCompleted(bool success) => (success ? ref Own.TwDone : ref Own.TwCancel) = true;

    /// <summary>
    /// Takes the flag by reference so that each caller decides which outcome its event means.
    /// </summary>
    private static void Note(string line, ref bool flag)
    {
        Debugger.Log(line);
        flag = true;
    }
}
