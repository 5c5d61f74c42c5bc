/*
 * Turns what the host logged and played into printed lines, and ends the script with an error when
 * the last printed result goes against an expected text.
 */
namespace Lexiglade.Play;

/// <summary>Commands that print the log and the sounds, and that check the last result.</summary>
internal static class ResultCommands
{
    private const int LongestQuote = 200;

    public static void Log(Script script, Words words) => script.Print(script.Host.TakeLogLines().Select(line => line.ToString()));

    public static void Sounds(Script script, Words words)
    {
        // Begin moves the sounds of an ended run to EarlierSounds, so they are printed before
        // those of the current run. Clearing the list keeps them from being printed twice.
        script.Print([.. script.EarlierSounds, .. Audio.TakePlayed()]);
        script.EarlierSounds.Clear();
    }

    public static void Expect(Script script, Words words)
    {
        bool wanted = !words.Take("not");
        string text = words.Rest();
        string result = script.LastResult ?? throw new ScriptError("nothing was printed yet");
        if (result.Contains(text, StringComparison.Ordinal) != wanted)
            throw new ScriptError($"expected {(wanted ? "" : "no ")}\"{text}\" in \"{Shortened(result)}\"");
    }

    private static string Shortened(string result) =>
        (result.Length > LongestQuote ? $"{result[..LongestQuote]}..." : result).ReplaceLineEndings(@"\n");
}
