/*
 * Finds objects by their path, then prints them or waits for them. Until and Gone share one wait
 * and differ in the answer they want. Both TextOf and Tree read text through OwnText, so a
 * disabled text counts as none in either.
 */
namespace Lexiglade.Play;

/// <summary>Commands that look at the stage.</summary>
internal static class SightCommands
{
    /// <summary>
    /// Seconds that Await allows when the script gives no time of its own.
    /// </summary>
    private const double Patience = 10;

    public static void Until(Script script, Words words) => Await(script, words, shown: true);
    public static void Gone(Script script, Words words) => Await(script, words, shown: false);

    /// <summary>Prints the text of an object. If it has none of its own, as a button, prints those below it.</summary>
    public static void TextOf(Script script, Words words)
    {
        string path = words.Rest();
        var found = ObjectPath.Find(path);
        // An object's own text wins even when it is empty. Null, from a missing or disabled Text,
        // leads to the search below, where objects without text are skipped.
        string[] texts = OwnText(found) is { } own ? [own] : [.. found.SelfAndBelow().Select(OwnText).OfType<string>()];
        script.Print(texts.Length > 0 ? texts : throw new ScriptError($"'{path}' has no text"));
    }

    public static void Tree(Script script, Words words) =>
        script.Print((words.Any ? ObjectPath.Find(words.Rest()).SelfAndBelow() : SceneObject.Everything()).Select(Describe));

    public static void Shot(Script script, Words words)
    {
        string file = words.Rest();
        try
        {
            script.Host.Shot(file);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new ScriptError($"the picture cannot be written: {error.Message}");
        }
    }

    private static void Await(Script script, Words words, bool shown)
    {
        string path = words.Word();
        double seconds = words.Seconds(Patience);
        // A path may match several objects. One match is enough for Until, while Gone holds out
        // until the count is zero.
        if (!script.Host.Until(() => ObjectPath.Matches(path).Count > 0 == shown, seconds))
            throw new ScriptError(FormattableString.Invariant($"'{path}' is {(shown ? "not" : "still")} shown after {seconds:0.##} s"));
    }

    private static string? OwnText(SceneObject shown) => shown.Get<Text>() is { Enabled: true } text ? text.PlainValue : null;

    private static string Describe(SceneObject shown)
    {
        string kind = shown.Components.Count == 0 ? "-" : string.Join('+', shown.Components.Select(each => each.GetType().Name).Distinct());
        string text = OwnText(shown)?.ReplaceLineEndings(@"\n") ?? "";
        // Dividing by WorldPerScreen turns the world size into screen units.
        var size = shown.WorldRect.Size / View.WorldPerScreen;
        return $"{ObjectPath.Of(shown)}  {kind}  \"{text}\"  {StagePoint.Written(StagePoint.Of(shown))}  {size.X:0}x{size.Y:0}";
    }
}
