/*
 * Follows one level at a time through a logger kept in the run's state: OnStartGame creates it,
 * OnPauseGame reports progress on it, and OnEndGame finishes and drops it. Without a started
 * level, pausing and ending report nothing.
 */
using Lexiglade.Shell;
using Q7RModule.CommonLog;

namespace Lexiglade.Analytics;

/// <summary>Reports a level to the SDK's <see cref="ClearInfoLogger"/>. Letters count as its moves, and words as its score.</summary>
public static class ClearInfoLogHelper
{
    private sealed class State
    {
        public ClearInfoLogger? Logger;
    }

    private static State Own => Run.State<State>();

    public static void OnStartGame(string level, int totalCount, bool isFirstPlay)
    {
        Debugger.Verbose($"ClearInfoLogHelper.OnStartGame {level}");
        // Replaces a logger whose level never ended, without finishing it.
        var logger = Own.Logger = new ClearInfoLogger();
        logger.SetAssetBundleVersion(Director.MasterDataSet);
        logger.StartProcessWith(previousStar: 0, isFirstPlay, totalCount, [new ClearMissionInfo()]);
    }

    public static void OnPauseGame(bool isSuccess, int clearWords, int lettersLeft, int lettersInAll)
    {
        Own.Logger?.SetNarrowness(Narrowness(lettersLeft, lettersInAll));
        Own.Logger?.PauseProcessWith(currentStar: 0, lettersLeft, null, clearWords);
    }

    public static void OnEndGame(bool isSuccess, int clearWords, int lettersLeft, int lettersInAll)
    {
        Own.Logger?.SetNarrowness(Narrowness(lettersLeft, lettersInAll));
        Own.Logger?.FinishProcessWith(isSuccess ? WinInfo.WIN : WinInfo.FAIL, currentStar: 0, lettersLeft, null, clearWords);
        // A repeated end, or a late pause, then does nothing until the next start.
        Own.Logger = null;
    }

    /// <summary>
    /// Share of letters used, in steps of 0.01: 10 left of 40 gives 0.75. The minimum of 1 avoids
    /// 0/0, which would be NaN, so an empty board gives 1.
    /// </summary>
    private static float Narrowness(int lettersLeft, int lettersInAll) =>
        1 - MathF.Round((float)lettersLeft / Math.Max(1, lettersInAll) * 100) / 100;
}
