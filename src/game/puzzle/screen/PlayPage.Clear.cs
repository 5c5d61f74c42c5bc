using Lexiglade.Analytics;
using Lexiglade.Devtools;
using Lexiglade.Events;
using Lexiglade.Rewards;
using Lexiglade.Shell;
using Tessel;
using static Lexiglade.Puzzle.RoreZururo;

namespace Lexiglade.Puzzle;

// The end of a level: the board disappears, the clear is saved, the result is shown, and the next level or page opens.
public partial class PlayPage
{
    /// <summary>The index of the first chapter that ends with an offer.</summary>
    private const int FirstPackWithOffer = 2;

    private ClearState clearState;

    /// <summary>Whether the last level of the last chapter was cleared.</summary>
    private bool isAllClear;

    private enum ClearState { Level, PackAgain, Pack }

    private sealed class State
    {
        public Action<object>? DataChanged;
    }

    /// <summary>Raised after every clear with { pack, level, mode, first clear }. In a chapter, the level named is the next one.</summary>
    public static event Action<object> DataChangeCallback
    {
        add => Run.State<State>().DataChanged += value;
        remove => Run.State<State>().DataChanged -= value;
    }

    /// <summary>Goes on after the result: to the next level, or back to where this one was chosen.</summary>
    public void Next() => StartRoutine(CoNext());

    private void EndLevel()
    {
        if (isEditorMode)
            TZLPageManager.Change(nameof(EditorPage));
        else
            StartRoutine(Ending());
    }

    private IEnumerator<Wait> Ending()
    {
        if (gameMode == GAME_MODE.DAILY)
            dailyMissionObj.SendKey(DAILY_MISSIONS.DAILYPUZZLE);

        dailyMissionObj.GameEnd_Success();
        if (playBoard.CheckNotUseWord())
        {
            playBoard.EndingEmptyWord();
            yield return Wait.Seconds(.9);
        }

        HideHud();
        answerBoard.ClearAnimation();
        playBoard.Ending();
        ActionEventManager.AddValue(Analytics.Constants.AEO_Events.CLEAR_LEVEL, 1);
        yield return Wait.Seconds(.5);
        LevelClear();
    }

    private void LevelClear()
    {
        StopNudge();
        if (gameMode == GAME_MODE.DAILY)
            dailyMissionObj.SendKey(DAILY_MISSIONS.DAILYPUZZLE);

        int cleared = levelIndex;
        bool isFirstClear = currLevel.record.state != ProgressState.Cleared;
        SendClearInfo(1, cleared);

        // The result is part of the save: what it pays for a chapter must not be lost once the chapter counts as cleared.
        using var together = Preferences.SaveTogether();
        RecordClear();
        if (gameMode == GAME_MODE.DAILY && isFirstClear)
            DailyPrize.Earn(packIndex + 1);

        ReportClear(cleared);
        Run.State<State>().DataChanged?.Invoke(new object[] { packIndex, levelIndex, gameMode, isFirstClear });
        TZLPopupManager.Show(nameof(ClearPopup), this, new object[] { currPackIndex, cleared, isFirstClear });
        Preferences.Save();
    }

    private void RecordClear()
    {
        isBoardOpen = false;
        if (KeepsSnapshot)
            GameData.Init();

        currLevel.SaveState(ProgressState.Cleared);

        var pack = Packs[packIndex];
        if (levelIndex == pack.levels.Length - 1)
        {
            clearState = pack.record.state == ProgressState.Cleared ? ClearState.PackAgain : ClearState.Pack;
            pack.SaveState(ProgressState.Cleared);
        }

        if (gameMode != GAME_MODE.NORMAL)
            return;

        if (clearState == ClearState.Pack && currPackIndex >= FirstPackWithOffer)
            Director.Instance.chapterEnd = true;

        MoveCursorOn();
        StoreCursor();
    }

    private void MoveCursorOn()
    {
        if (clearState == ClearState.Level)
        {
            Open(Packs[packIndex].levels[++levelIndex]);
            return;
        }

        isAllClear = packIndex == Packs.Length - 1;
        if (isAllClear)
            return;

        var next = Packs[++packIndex];
        levelIndex = 0;
        if (next.record.state != ProgressState.Locked)
            return;

        next.SaveState(ProgressState.Open);
        Open(next.levels[0]);
    }

    private static void Open(Data.Level level)
    {
        if (level.record.state == ProgressState.Locked)
            level.SaveState(ProgressState.Open);
    }

    private IEnumerator<Wait> CoNext()
    {
        // The player can open the dictionary while the result is shown. When it closes, it restores the state of the result, so wait for
        // that.
        yield return Wait.Until(() => !isDictionaryOpen);
        gameState = GAME_STATE.LOADING;
        coinBar.Set();
        Fade(coinBar, 0, HudFadesOut);
        Fade(dictionaryButton, 0, HudFadesOut);
        answerBoard.Ending();
        yield return Wait.Seconds(.1);
        if (WayOutAfterClear() is var (page, param))
        {
            TZLPageManager.Change(page, param);
            yield break;
        }

        if (clearState != ClearState.Level)
        {
            BgManager.Instance.ChangeBg(packIndex);
            yield return Wait.Seconds(.5);
        }

        if (clearState == ClearState.Pack)
            yield return Wait.For(banners.ShowChapter(Packs[packIndex].name, packIndex + 1));

        Enter(Packs[packIndex].levels[levelIndex]);
        Resume();
        StartRoutine(Opening(0));
    }

    private (string Page, object Param)? WayOutAfterClear() => gameMode switch
    {
        GAME_MODE.DAILY => (nameof(MainPage), DailyPuzzlePopup.RewardParam),
        GAME_MODE.EVENT => (nameof(EventPage), true),
        GAME_MODE.WEEKEND => (nameof(MainPage), "WeekendClear"),
        _ => isAllClear ? (nameof(MainPage), "AllClear") : null,
    };

    private void CheatClear()
    {
        gameState = GAME_STATE.CLEAR;
        if (!isEditorMode)
            dailyMissionObj.GameEnd_Success();

        if (gameMode == GAME_MODE.WEEKEND)
        {
            weekend.Cheat();
            return;
        }

        foreach (var word in playBoard.boardWordList.Where(word => !word.isClear))
        {
            MarkFound(word, SwipeSprite.FoundOpacity);
            ShowFoundAtOnce(word);
        }

        DeactivateLightObj();
        EndLevel();
    }
}
