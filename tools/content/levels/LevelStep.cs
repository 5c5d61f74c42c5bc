/*
 * Reads the drafts, word lists and definitions, checks them, makes the boards, and writes the
 * results last. The four rule checks run before the first stop, so one build shows problems of
 * several kinds. Files are written only after both tests of work.Failed.
 */
using Lexiglade.Puzzle;

namespace Lexiglade.Content.Levels;

/// <summary>Turns the authored levels, words and definitions into the content file and the dictionaries.</summary>
public static class LevelStep
{
    public const string ContentFile = "Data.Root.MASTER.bin";

    private static readonly string[] Inputs =
    [
        "content/levels", "content/events", "content/daily", "content/definitions", "content/words",
        "tools/content/levels", "src/game/puzzle/model", "src/game/puzzle/builder", "src/sdk/ui_toolkit/Point.cs",
        "Directory.Packages.props",
    ];

    public static Step Step => new("levels", Inputs, Make);

    private static void Make(StepWork work)
    {
        var draft = GameDraft.Read(work);
        var words = new WordLists(work);
        var definitions = new Definitions(work);

        LevelRules.Check(draft, words, definitions);
        ChapterRules.Check(draft);
        VarietyRules.Check(draft);
        ScreenRules.Check(draft);
        // Board making relies on the checks: WordLayout has eight directions to take from, and a 9
        // would throw.
        if (work.Failed)
            return;

        var content = ContentTree.Build(draft, words.Blocked);
        // Making boards can fail too, if no layout of a level can be filled.
        if (work.Failed)
            return;

        work.Write(ContentFile, new DataBuilder().ToBytes(content));
        words.Write(work);
        definitions.Write(work);
    }
}
