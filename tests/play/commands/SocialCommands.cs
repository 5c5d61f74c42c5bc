/*
 * Sets one flag of a service's mode when a word follows, and otherwise prints that mode beside
 * what the game last did. The game's static state is read after the host has started; before that
 * the answer is "nothing offered" or "not signed in".
 */
using Lexiglade.Device;

namespace Lexiglade.Play;

/// <summary>Steers the share sheet and the game service.</summary>
internal static class SocialCommands
{
    public static void Share(Script script, Words words)
    {
        var mode = script.Host.Outside.Mode<ShareSheet.Modes>();
        if (words.Any)
        {
            mode.Accepts = IsOn(words, "accept");
            return;
        }

        string last = script.Host.HasStarted && ShareSheet.Last is { } offer ? $"offered: {offer.Message}" : "nothing offered";
        script.Print(last, $"mode: {(mode.Accepts ? "accept" : "ok")}");
    }

    public static void Scores(Script script, Words words)
    {
        var mode = script.Host.Outside.Mode<GameServiceMode>();
        if (words.Any)
        {
            mode.Fails = IsOn(words, "fail");
            return;
        }

        string who = script.Host.HasStarted && GameService.IsSignedIn ? "signed in" : "not signed in";
        script.Print(who, $"mode: {(mode.Fails ? "fail" : "ok")}");
    }

    /// <summary>
    /// The word "ok" clears the flag and the command's own word sets it: "accept" for Share, "fail"
    /// for Scores.
    /// </summary>
    private static bool IsOn(Words words, string mode) => words.Word() switch
    {
        "ok" => false,
        var word when word == mode => true,
        _ => throw words.Misuse(),
    };
}
