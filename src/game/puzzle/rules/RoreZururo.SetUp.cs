using Lexiglade.Analytics;
using Lexiglade.Store;

namespace Lexiglade.Puzzle;

// Where a player begins, and where they go on when records were lost.
public partial class RoreZururo
{
    public const int StartingCoins = 150;

    /// <summary>Whether no level is open yet. Checks all levels, because a level with an unreadable record looks locked.</summary>
    public static bool IsNewPlayer => LevelsDone == null;

    /// <summary>The first level that is still to be cleared; when none is, the place behind the last chapter's last level.</summary>
    public static LevelInfo FurthestPlace
    {
        get
        {
            var packs = Root.Data.packs;
            int pack = 0, level = LevelsDone ?? 0;
            for (; pack < packs.Length - 1 && level >= packs[pack].levels.Length; pack++)
                level -= packs[pack].levels.Length;

            return new LevelInfo(pack, level);
        }
    }

    /// <summary>How many levels lie before the player, judged by the furthest that is not locked. Null while all are locked.</summary>
    private static int? LevelsDone
    {
        get
        {
            var states = Root.Data.packs.SelectMany(pack => pack.levels).Select(level => level.record.state).ToList();
            int furthest = states.FindLastIndex(state => state != ProgressState.Locked);
            return furthest < 0 ? null : furthest + (states[furthest] == ProgressState.Cleared ? 1 : 0);
        }
    }

    /// <summary>The first run's set-up. Coins and the open level that marks them as paid are saved in one go.</summary>
    public static void InitData()
    {
        using var together = Preferences.SaveTogether();
        WordCustomLogger.Instance.InitialEarnLog(() => Wallet.Gain(ItemId.Coin, StartingCoins, "initial"));
        AdvanceTo(1);
    }

    /// <summary>
    /// Repairs the progress after a record could not be read. Such a record begins anew, with a locked level or chapter, or with the
    /// cursor on level 1. Unlocks everything up to the furthest open level. A valid cursor stays, since the player may be replaying.
    /// </summary>
    public static void MendProgress()
    {
        if (LevelsDone is not { } done)
            return;

        var places = Root.Data.packs.SelectMany((pack, i) => pack.levels.Select((_, level) => new LevelInfo(i, level))).ToList();
        var way = places.Take(done + 1).ToList();
        var cursor = new LevelInfo(Progress.currPackIndex, Progress.currLevelIndex);

        // A tester skips levels, and may well stand on one that is locked.
        bool isWayCut = !Shell.Define.IsTesting && way.Exists(IsLocked);
        bool isCursorSound = !Root.Data.gameData.WasUnreadable && (Shell.Define.IsTesting ? places : way).Contains(cursor);
        if (isCursorSound && !isWayCut)
            return;

        Log.Warning($"The stored progress is damaged. It is set up again up to level {way.Count}.");
        using var together = Preferences.SaveTogether();
        if (isWayCut)
            AdvanceTo(done + 1);

        SaveCursor(isCursorSound ? cursor : way[^1]);
        Preferences.Save();
    }

    /// <summary>Makes it so that this many levels are cleared, the next is open and all others are locked. Bonus words stay.</summary>
    internal static void RestoreProgress(int levelsCleared)
    {
        var packs = Root.Data.packs;
        foreach (var pack in packs)
        {
            pack.SaveState(ProgressState.Locked);
            foreach (var level in pack.levels)
                level.SaveState(ProgressState.Locked);
        }

        // Where the cursor stays when there is no next level.
        SaveCursor(new LevelInfo(packs.Length - 1, packs[^1].levels.Length - 1));
        AdvanceTo(levelsCleared + 1);
        LeftBoards.DropLocked();

        // Another player of this computer may have taken the lessons about boosters, which come with free boosters. The restored copy does
        // not tell whether the player has entered the open level yet, so the lesson of this level stays as it is.
        foreach (var booster in Booster.All.Where(booster => booster.Level != levelsCleared + 1))
            PlayPage.SetLesson(booster.LessonKey, isTaken: booster.Level <= levelsCleared);
    }

    /// <summary>Clears all normal levels before the one of this number, opens it and puts the cursor on it.</summary>
    internal static void AdvanceTo(int number)
    {
        int levelsBefore = number - 1;
        foreach (var (packIndex, pack) in Root.Data.packs.Index())
        {
            foreach (var (levelIndex, level) in pack.levels.Take(levelsBefore + 1).Index())
                level.SaveState(levelIndex < levelsBefore ? ProgressState.Cleared : ProgressState.Open);

            bool isReached = levelsBefore < pack.levels.Length;
            pack.SaveState(isReached ? ProgressState.Open : ProgressState.Cleared);
            if (isReached)
            {
                SaveCursor(new LevelInfo(packIndex, levelsBefore));
                break;
            }

            levelsBefore -= pack.levels.Length;
        }

        Preferences.Save();
    }

    private static bool IsLocked(LevelInfo place)
    {
        var pack = Root.Data.packs[place.packIndex];
        return pack.record.state == ProgressState.Locked || pack.levels[place.levelIndex].record.state == ProgressState.Locked;
    }

    private static void SaveCursor(LevelInfo place)
    {
        (Progress.currPackIndex, Progress.currLevelIndex) = place;
        Root.Data.gameData.SaveContext();
    }
}
