/*
 * Turns the state of the level on screen into analytics calls. Entering a level opens the attempt
 * log, and loading its board starts the stage outside the editor. Pausing or quitting stores the
 * attempt, and a clear or an early exit ends both. The figures are read live from the boards,
 * clearAnswerList and swipeCount, so reports must go out before Init empties them for the next
 * level.
 */
using Lexiglade.Analytics;
using Lexiglade.Shell;
using Q7RPlatform;
using static Lexiglade.Puzzle.RoreZururo;

namespace Lexiglade.Puzzle;

// What the game reports to the analytics about a level.
public partial class PlayPage
{
    /// <summary>The game limits no moves, but the log asks for a budget.</summary>
    private const int totalMove = 999;

    /// <summary>The log counts one wand for this many removed letters.</summary>
    private const int CellsPerWand = 5;

    private static readonly int[] MilestoneLevels = [13, 33];

    /// <summary>
    /// Found answers plus the letters still open: with CAT found and HORSE not, 3 + 5 = 8.
    /// </summary>
    private int LettersInAll => LettersLeft + clearAnswerList.Sum(answer => answer.Length);
    private int LettersLeft => playBoard.boardWordList.Sum(word => word.isClear ? 0 : word.answer.Length);

    private void StartClearInfo(Data.Level level)
    {
        // A weekend game counts as a first play without a look at the level's record.
        bool isFirstPlay = gameMode == GAME_MODE.WEEKEND || level.record.state != ProgressState.Cleared;
        if (!isEditorMode)
            ClearInfoLogHelper.OnStartGame($"{Name}/{levelIndex}@{level.author}", totalMove, isFirstPlay);
    }

    /// <summary>Stores the attempt as it stands. If the game ends before the level does, the start of the next level reports it.</summary>
    private void PauseClearInfo()
    {
        if (isBoardOpen)
            ClearInfoLogHelper.OnPauseGame(false, clearAnswerList.Count, LettersLeft, LettersInAll);
    }

    /// <summary>
    /// LoadLevel calls this only while weekendStep is 0, so later weekend boards start no new
    /// stage.
    /// </summary>
    private void StartStage()
    {
        string stage = GetStageName(packIndex, levelIndex);
        AnalyticsHelper.StartStageEvent(stage);
        FirebaseInitializer.SetUserPropertyWithInitSafety("current_level", stage);
    }

    internal void SendClearInfo(int state, int level) => WordCustomLogger.Instance.SendClearInfo(
        state, GetPoint(currPackIndex, level), swipeCount, answerBoard.answerObjectList.Count, currPackIndex, level);

    internal void ReportWeekendGame(bool isClear)
    {
        string stage = GetStageName(packIndex, levelIndex);
        SendLevelQuality(stage, isClear);
        SendUseItemCount(stage);
    }

    /// <summary>
    /// Uses currPackIndex and the level passed in, because a clear may already have moved the
    /// cursor to the next level.
    /// </summary>
    private void ReportClear(int level)
    {
        string stage = GetStageName(currPackIndex, level);
        SendLevelQuality(stage, isClear: true);
        AnalyticsHelper.LogEvent("clear_answer_order", stage, string.Join(',', clearAnswerList));
        SendUseItemCount(stage);
        if (gameMode == GAME_MODE.NORMAL && MilestoneLevels.Contains(levelNumber))
            Director.Instance.SendFirebaseLog($"clear_{levelNumber}");
    }

    private void SendLevelQuality(string stage, bool isClear)
    {
        float quality = GetLevelQuality(isClear, clearAnswerList.Count, swipeCount);
        // With no answer found, the last field is an empty string.
        AnalyticsHelper.LogEvent("LevelQuality", stage, isClear ? "1" : "0", quality, clearAnswerList.LastOrDefault(""));
        AnalyticsHelper.EndStageEvent(isClear);
        ClearInfoLogHelper.OnEndGame(isClear, clearAnswerList.Count, LettersLeft, LettersInAll);
    }

    private void SendUseItemCount(string stage)
    {
        // Rounds up: 1 to 5 removed letters count as one wand, 6 as two, and 0 as none.
        Send(Booster.Wand, (playBoard.magicItemIndexList.Count + CellsPerWand - 1) / CellsPerWand);
        Send(Booster.Magnifier, playBoard.boardWordList.Sum(word => word.hintCount));
        Send(Booster.Bulb, AnswerWords.Sum(word => word.hintCount));

        void Send(Booster booster, int count)
        {
            // An unused booster sends no event, rather than a zero.
            if (count > 0)
                AnalyticsHelper.LogEvent("Use_Item", stage, booster.Item, count);
        }
    }
}
