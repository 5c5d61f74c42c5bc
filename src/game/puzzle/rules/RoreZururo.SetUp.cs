using Lexiglade.Analytics;
using Lexiglade.Store;

namespace Lexiglade.Puzzle;

// Where a player begins, and where they go on when records were lost.
partial class RoreZururo
{
    public const int StartingCoins = 150;

    /// <summary>No level is open yet. All are asked: one whose record is unreadable looks locked, and must not undo the rest.</summary>
    public static bool IsNewPlayer => !OpenLevels.Any();

    private static IEnumerable<LevelInfo> OpenLevels =>
        from pack in Root.Data.packs.Index()
        from level in pack.Item.levels.Index()
        where level.Item.record.state != ProgressState.Locked
        select new LevelInfo(pack.Index, level.Index);

    /// <summary>The first run's set-up. Coins and the open level that marks them as paid are saved in one go.</summary>
    public static void InitData()
    {
        using var together = Preferences.SaveTogether();
        WordCustomLogger.Instance.InitialEarnLog(() => Wallet.Gain("coin", StartingCoins, "initial"));
        AdvanceTo(1);
    }

    /// <summary>
    /// A record that cannot be read comes back locked. Where that has cut the way to the cursor, the way is laid anew
    /// up to the furthest level reached. Else a lost level 1 would make a new player of an old one.
    /// </summary>
    public static void MendProgress()
    {
        MendCursor();
        var levels = Root.Data.packs.SelectMany(pack => pack.levels).ToList();
        int furthest = levels.FindLastIndex(level => level.record.state != ProgressState.Locked);

        // A tester may well stand on a level that is locked.
        if (furthest < 0 || Shell.Define.IsTesting || IsWayToCursorOpen(levels))
            return;

        Log.Warning($"The stored progress is damaged. It is set up again up to level {furthest + 1}.");
        using var together = Preferences.SaveTogether();
        AdvanceTo(furthest + (levels[furthest].record.state == ProgressState.Cleared ? 2 : 1));
    }

    /// <summary>Clears all normal levels before the one of this number, opens it and puts the cursor on it.</summary>
    internal static void AdvanceTo(int number)
    {
        int levelsBefore = number - 1;
        foreach (var (packIndex, pack) in Root.Data.packs.Index())
        {
            foreach (var (levelIndex, level) in pack.levels.Take(levelsBefore + 1).Index())
            {
                level.record.state = levelIndex < levelsBefore ? ProgressState.Cleared : ProgressState.Open;
                level.SaveContext();
            }

            bool isReached = levelsBefore < pack.levels.Length;
            pack.record.state = isReached ? ProgressState.Open : ProgressState.Cleared;
            pack.SaveContext();
            if (isReached)
            {
                (Progress.currPackIndex, Progress.currLevelIndex) = (packIndex, levelsBefore);
                Root.Data.gameData.SaveContext();
                break;
            }

            levelsBefore -= pack.levels.Length;
        }

        Preferences.Save();
    }

    /// <summary>Puts a stored cursor that names no level on the furthest one that is open.</summary>
    private static void MendCursor()
    {
        var (pack, level) = (Progress.currPackIndex, Progress.currLevelIndex);
        if (Root.Data.packs.ElementAtOrDefault(pack)?.levels.ElementAtOrDefault(level) != null)
            return;

        Log.Warning($"The stored cursor names level {level} of chapter {pack}, which does not exist.");
        (Progress.currPackIndex, Progress.currLevelIndex) = OpenLevels.LastOrDefault();
        Root.Data.gameData.SaveContext();
    }

    private static bool IsWayToCursorOpen(List<Data.Level> levels) =>
        Root.Data.packs.Take(Progress.currPackIndex + 1).All(pack => pack.record.state != ProgressState.Locked)
        && levels.Take(GetLevel(Progress.currPackIndex, Progress.currLevelIndex)).All(level => level.record.state != ProgressState.Locked);
}
