using Lexiglade.Analytics;

namespace Lexiglade.Puzzle;

/// <summary>The unfinished boards of all levels, each with its play time.</summary>
/// <remarks>
/// The board that was saved last has the key of its mode. Each other board has a longer key that begins with the mode's key, and is
/// parsed only when the player returns to its level.
/// </remarks>
internal static class LeftBoards
{
    private const string TimeSuffix = "_Time";

    /// <summary>Saves the board of the level on screen, but does not flush the store. The weekend game keeps no board.</summary>
    public static void Save(GameData board)
    {
        if (GameData.Key is not { } key)
            return;

        GameData.Save(board);
        Copy(WordClearInfoLog.PlayTimeKey, key + TimeSuffix);
    }

    /// <summary>Returns the unfinished board of a level, or null. Moves that board to the mode's key, and the board there to a longer key.</summary>
    public static GameData? Open(int pack, int level)
    {
        if (GameData.Key is not { } key)
            return null;

        var board = GameData.Load();
        if (!IsOfLevel(board))
        {
            using var together = Preferences.SaveTogether();
            if (board != null && IsBegun(board))
                Move(key, KeyOf(key, board.currPackIndex, board.currLevelIndex));

            Move(KeyOf(key, pack, level), key);
            board = GameData.Load();
        }

        if (!IsOfLevel(board))
            return null;

        // Older versions of the game saved one play time for all boards.
        if (Preferences.Has(key + TimeSuffix))
            Copy(key + TimeSuffix, WordClearInfoLog.PlayTimeKey);

        return board;

        bool IsOfLevel(GameData? board) => (board?.currPackIndex, board?.currLevelIndex) == (pack, level);
    }

    /// <summary>Drops the boards of chapter levels that are locked, for progress that was set back.</summary>
    public static void DropLocked()
    {
        string key = GameData.KeyOf(GAME_MODE.NORMAL)!;
        var last = GameData.Load(key);
        foreach (var (pack, levels) in Root.Data.packs.Select(pack => pack.levels).Index())
        {
            foreach (var (level, _) in levels.Index().Where(each => each.Item.record.state == ProgressState.Locked))
            {
                Drop(KeyOf(key, pack, level));
                if ((last?.currPackIndex, last?.currLevelIndex) == (pack, level))
                    Drop(key);
            }
        }
    }

    /// <summary>False for a level that the player has only looked at.</summary>
    private static bool IsBegun(GameData board) =>
        board.clearAnswerList.Count + board.dictionaryList.Count + board.magicHintIndexList.Count > 0
        || board.answerHintCountList.Concat(board.boardHintCountList).Any(hints => hints > 0);

    private static string KeyOf(string modeKey, int pack, int level) => FormattableString.Invariant($"{modeKey}_{pack}_{level}");

    private static void Move(string from, string to)
    {
        Copy(from, to);
        Copy(from + TimeSuffix, to + TimeSuffix);
        Drop(from);
    }

    private static void Copy(string from, string to)
    {
        if (Preferences.Find(from) is string text)
            Preferences.Set(to, text);
        else
            Preferences.Delete(to);
    }

    private static void Drop(string key)
    {
        Preferences.Delete(key);
        Preferences.Delete(key + TimeSuffix);
    }
}
