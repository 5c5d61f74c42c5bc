/*
 * Looks words up in text lists embedded in the assembly. The first request makes the Lazy field
 * run ReadLists over all lists and group the meanings by word; later requests only search that
 * lookup in memory.
 */
namespace Lexiglade.Server;

/// <summary>Returns the meanings of a word, from the same lists as the game's own dictionary.</summary>
public sealed class Definitions(Backend backend) : Service(backend)
{
    private const string Source = "Lexiglade";

    /// <summary>The meanings by word. The lists are read at the first request.</summary>
    private readonly Lazy<ILookup<string, Meaning>> meanings = new(() => ReadLists().ToLookup(meaning => meaning.Word));

    private sealed record Meaning(string Word, string PartOfSpeech, string Text);

    public override IEnumerable<Route> Routes => [Route.Get("/definitions/*", Who.Anyone, Find)];

    private static IEnumerable<Meaning> ReadLists()
    {
        var assembly = typeof(Definitions).Assembly;
        foreach (string list in assembly.GetManifestResourceNames().Where(name => name.StartsWith("definitions/", StringComparison.Ordinal)))
        {
            using var reader = new StreamReader(assembly.GetManifestResourceStream(list)!);
            while (reader.ReadLine() is { } line)
            {
                // Only lines with exactly three parts count: "cat | noun | a pet" is stored under
                // "cat". A text that itself contains "|" makes four parts, so its line is skipped.
                if (line.Split('|', StringSplitOptions.TrimEntries) is [var word, var partOfSpeech, var text])
                    yield return new Meaning(word, partOfSpeech, text);
            }
        }
    }

    private Reply Find(Call call)
    {
        // The lookup gives an empty sequence for an unknown word instead of throwing, so Any()
        // below decides on the 404. Words match by exact case.
        var found = meanings.Value[call.Tail].Select(meaning => new
        {
            src = Source,
            txt = meaning.Text,
            pos = new { name = meaning.PartOfSpeech },
        });
        return found.Any() ? Reply.Json(found) : Reply.Failure("No such word", 404);
    }
}
