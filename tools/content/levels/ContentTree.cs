/*
 * Turns the checked drafts into the object tree that LevelStep writes to the content file. Build
 * first makes a Level for each draft, in parallel because a board depends on its own draft and the
 * blocked words alone. Packs then runs for chapters, months and events in turn, and looks up,
 * numbers and groups the finished levels.
 */
using Data;

namespace Lexiglade.Content.Levels;

/// <summary>Makes a board for every checked level, and builds the content tree that the game loads.</summary>
internal static class ContentTree
{
    /// <summary>The beginning of all keys. They are also names in the preference store, which has other entries too.</summary>
    private const string KeyPrefix = "Progress.";
    private const string Author = "lexiglade";

    public static Root Build(GameDraft draft, BlockedWords blocked)
    {
        var boards = draft.Levels.AsParallel().Select(level => (level, made: Make(level, blocked))).ToDictionary();
        return new Root
        {
            gameData = new GameData { key = KeyPrefix + "game" },
            packs = Packs(draft.Chapters, boards),
            daily = Packs(draft.Months, boards),
            events = Packs(draft.Events, boards),
        };
    }

    private static Level Make(LevelDraft draft, BlockedWords blocked)
    {
        // A level without a board gets an empty Level, so the other levels are still tried and
        // their errors reported too.
        var level = new BoardMaker(draft, blocked).Make() ?? new Level();
        level.key = KeyPrefix + draft.Key;
        level.author = Author;
        level.clue = draft.Clue;
        level.isHardLevel = draft.IsHard;
        level.dailyName = draft.Title;
        level.daily = draft.Title is null ? null : string.Join('\n', draft.Passage.Select(line => line.Text));
        return level;
    }

    private static Pack[] Packs(IReadOnlyList<PackDraft> packs, Dictionary<LevelDraft, Level> boards)
    {
        // Numbers run on from pack to pack within one call: after a first chapter of 4 levels, the
        // second begins at 5.
        foreach (var (i, level) in packs.SelectMany(pack => pack.Levels).Index())
            boards[level].index = i + 1;

        return
        [
            .. packs.Select(pack => new Pack
            {
                key = KeyPrefix + pack.Key,
                name = pack.Name,
                reward = pack.Reward,
                levels = [.. pack.Levels.Select(level => boards[level])],
            }),
        ];
    }
}
