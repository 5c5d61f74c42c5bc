using Lexiglade.Analytics;
using Lexiglade.Store;

namespace Lexiglade.Puzzle;

// Where a player begins.
partial class RoreZururo
{
    public const int StartingCoins = 150;

    /// <summary>The first run's set-up. Coins and the open level that marks them as paid are saved in one go.</summary>
    public static void InitData()
    {
        using var together = Preferences.SaveTogether();
        WordCustomLogger.Instance.InitialEarnLog(() => Wallet.Gain("coin", StartingCoins, "initial"));
        AdvanceTo(1);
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
}
