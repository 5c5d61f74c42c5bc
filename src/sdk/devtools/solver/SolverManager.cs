/*
 * Drives an ISolverHandler through a list of levels and logs each play. StartSolver expands the
 * setting into levels, opens a logger and starts the first level. The handler reports each end
 * through OnLevelFinished, which logs the play, moves on when the level is done and starts the
 * next play one frame later, until the list runs out and StopSolver ends the run. Rows go to the
 * environment's own receiver if it has an argument, otherwise to a sheet, singly or in blocks.
 */
using System.Globalization;
using Q7RPlatform.Core;

namespace Lexiglade.Devtools;

/// <summary>Lets a game's solver play a list of levels, each several times, and logs one row for each play.</summary>
public sealed class SolverManager : Singleton<SolverManager>
{
    /// <summary>The largest number of levels in one range. A longer range is a typing mistake, and would only fill the memory.</summary>
    private const int LongestRange = 1_000_000;

    private ISolverHandler? solverHandler;
    private SolverResultLogger? solverResultLogger;
    private List<int> levels = [];
    /// <summary>
    /// levelOrder is a position in the list, not a level number. logRow is the next row to write,
    /// counted without the rows of earlier runs, which SolverResultLogger adds. runNumber tells a
    /// delayed start which run it belongs to.
    /// </summary>
    private int levelOrder, logRow, runNumber;

    public SolverSetting SolverSetting { get; private set; } = new("", "");
    public IBaseSheetData? SheetHeader { get; set; }

    /// <summary>From 2 on, the results of this many levels are sent in one write.</summary>
    public int SendLogLevelCount { get; set; } = 1;

    public List<IBaseSheetData> LogDataList { get; } = [];
    public bool IsActive { get; private set; }

    /// <summary>How many plays of the current level have ended.</summary>
    public int CurrentPlayCount { get; private set; }

    /// <summary>
    /// Stays on the last level once the list is done. An empty list gives the index -1, for which
    /// ElementAtOrDefault returns 0.
    /// </summary>
    public int CurrentLevelIndex => levels.ElementAtOrDefault(Math.Min(levelOrder, levels.Count - 1));
    public int TotalLevelCount => levels.Count;

    public void SetSolverHandler(ISolverHandler? handler) => solverHandler = handler;
    public int GetLastLevelIndex() => solverHandler?.GetLastLevelIndex() ?? -1;

    /// <exception cref="FormatException">A range of levels runs backwards. No run starts then.</exception>
    public void StartSolver(SolverSetting setting)
    {
        if (solverHandler == null)
        {
            NativeInterface.ShowAlert("Error", "Require ISolverHandler", "OK", null);
            return;
        }

        SolverSetting = setting;
        // Must come before IsActive is set, because a backward range throws here and SolverView
        // then checks that no run is active.
        CreateLevels();
        (IsActive, runNumber) = (true, runNumber + 1);
        CreateLogger(solverHandler);
        StartCurrentLevel();
    }

    /// <summary>Records the play, and starts the next one in the next frame.</summary>
    public void OnLevelFinished(bool isCleared, IBaseSheetData result)
    {
        if (!IsActive)
            return;

        JustFinishLevel(isCleared, result);
        StartInNextFrame(runNumber).Forget();
    }

    public void JustFinishLevel(bool isCleared, IBaseSheetData result)
    {
        if (!IsActive)
            return;

        Log.Info($"<color=lime>OnLevelFinished: {isCleared}</color>");
        // Counts the play before SendLog, because IsReachedLogLevel compares the count with
        // playCount. GoNextLevel resets it to 0, so it must come after the log.
        CurrentPlayCount++;
        SendLog(result);
        if ((SolverSetting.advanceAfterWinning && isCleared) || CurrentPlayCount >= SolverSetting.playCount)
            GoNextLevel();
    }

    public void GoNextLevel() => (CurrentPlayCount, levelOrder) = (0, levelOrder + 1);

    public void StopSolver()
    {
        // Cleared before the handler is told to stop, so a result that it reports while stopping
        // is ignored.
        IsActive = false;
        solverHandler?.StopSolver();
        if (EnvironmentArgumentHelper.HasArgument)
            EnvironmentArgumentHelper.OnStopSolver();
    }

    public void SendLog(IBaseSheetData result)
    {
        if (EnvironmentArgumentHelper.HasArgument)
            EnvironmentArgumentHelper.OnEndGame(result);
        else
            SendLogToGoogleSheet(solverResultLogger, result);
    }

    public void SendLogToGoogleSheet(SolverResultLogger? logger, IBaseSheetData result)
    {
        if (logger == null || string.IsNullOrWhiteSpace(SolverSetting.sheetName))
            return;

        if (SendLogLevelCount < 2)
        {
            // Takes the row number at once, so plays that end while a write is still under way get
            // different rows.
            logger.SetRow(logRow++, 1, result).Forget();
            return;
        }

        LogDataList.Add(result);
        if (!IsReachedLogLevel())
            return;

        // Sends a copy, because the logger may wait before it reads the rows, and the list is
        // cleared just below.
        logger.SetRange(logRow, 1, [.. LogDataList]).Forget();
        logRow += LogDataList.Count;
        LogDataList.Clear();
    }

    /// <summary>
    /// With 5 levels to a write and 3 plays each, a block goes out at 15 results. The second case
    /// sends a shorter block when the last listed level has had its playCount plays. The long keeps
    /// a large product from overflowing.
    /// </summary>
    public bool IsReachedLogLevel() =>
        LogDataList.Count >= (long)SendLogLevelCount * SolverSetting.playCount
        || (levels is [.., int last] && CurrentLevelIndex == last && CurrentPlayCount == SolverSetting.playCount);

    private static int? Integer(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : null;

    private void CreateLevels()
    {
        (levelOrder, CurrentPlayCount, logRow, levels) = (0, 0, SolverResultLogger.FirstRow, []);
        // Runs lazily, so a bad range throws only while the next statement fills the list. The
        // random order gives each entry one random key, and Take returns the whole list if it is
        // shorter than the count.
        var listed = SolverSetting.levels.Split(',').SelectMany(LevelsOf);
        levels = [.. SolverSetting.randomMode ? listed.OrderBy(_ => Run.Random.Value).Take(SolverSetting.randomModeCount) : listed];
        LogDataList.Clear();
    }

    private IEnumerable<int> LevelsOf(string item)
    {
        // "3" is one level, "5-7" is three, "-4" starts at 1 and "9-" ends at the handler's last
        // level. A single item that is no number adds nothing.
        if (item.Split('-') is not [var from, var to, ..])
            return Integer(item) is { } level ? [level] : [];

        int start = Integer(from) ?? 1;
        // Computed as a long so that extreme numbers cannot overflow. "9-" with a last level of 12
        // gives 4 levels, "5-4" gives 0 and is simply empty, and "5-3" gives -1 and throws.
        long count = (Integer(to) ?? GetLastLevelIndex()) + 1L - start;
        return count is >= 0 and <= LongestRange
            ? Enumerable.Range(start, (int)count)
            : throw new FormatException($"'{item}' is no range of levels.");
    }

    private void CreateLogger(ISolverHandler handler)
    {
        // Drops the logger of the run before, so a run without a sheet name cannot write into the
        // old sheet.
        solverResultLogger = null;
        if (string.IsNullOrWhiteSpace(SolverSetting.sheetName))
        {
            Log.Info("시트 이름을 적지 않으면 로그를 보내지 않습니다.");
            return;
        }

        solverResultLogger = new SolverResultLogger(handler.GetGoogleSheetId());
        // Not awaited: play starts at once, and the logger holds back rows until it knows how many
        // are filled.
        solverResultLogger.Create(SolverSetting.sheetName, SheetHeader).Forget();
    }

    private async Task StartInNextFrame(int run)
    {
        await Wait.NextFrame;
        // If the run was stopped and another begun within the frame, the numbers differ and this
        // start is dropped, so the new run is not started twice.
        if (IsActive && run == runNumber)
            StartCurrentLevel();
    }

    private void StartCurrentLevel()
    {
        // The normal end of a run, and also the immediate end if the list of levels is empty.
        if (levelOrder >= levels.Count || solverHandler is not { } handler)
        {
            StopSolver();
            return;
        }

        handler.StartLevel(levels[levelOrder]);
        handler.StartSolver();
    }
}
