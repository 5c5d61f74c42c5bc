using Lexiglade.Analytics;
using Lexiglade.Events;
using Lexiglade.Rewards;
using Lexiglade.Shell;
using Tessel;
using static Lexiglade.Puzzle.RoreZururo;

namespace Lexiglade.Puzzle;

/// <summary>The puzzle screen: it plays one level at a time, in any mode, from its entry to its clear.</summary>
/// <remarks>The page is kept, so each visit begins with a reset. <see cref="RoreZururo.gameState"/> decides which input counts.</remarks>
public sealed partial class PlayPage : TZLPageHandler
{
    private const float OpeningDelay = .5f;
    private const float screenRate = 1;

    /// <summary>From the fourth chapter on, two levels of each carry a word of coins until they are cleared.</summary>
    private const int FirstCoinPack = 3, EarlyCoinLevel = 5, LateCoinLevel = 11;

    /// <summary>The found answers, in the order found.</summary>
    private readonly List<string> clearAnswerList = [];

    /// <summary>What the dictionary offers: answers and bonus words, the newest first.</summary>
    private readonly List<string> dictionaryList = [];

    /// <summary>The mode of the last visit. <see cref="RoreZururo.gameMode"/> is reset when the player leaves the page.</summary>
    private GAME_MODE lastMode = GAME_MODE.NONE;

    /// <summary>The pack of the level on screen, also after a clear has moved the cursor on.</summary>
    private int currPackIndex;

    /// <summary>The number that the player knows the level by.</summary>
    private int levelNumber;

    private bool isCoinMode, isEditorMode;

    /// <summary>The cursor: a chapter and a level, or a month and a day. A clear in a chapter moves it to the next level.</summary>
    public int packIndex { get; private set; }

    /// <inheritdoc cref="packIndex"/>
    public int levelIndex { get; private set; }

    /// <summary>The level on screen. Set at the first visit.</summary>
    public Data.Level currLevel { get; private set; } = null!;

    private static Data.GameData.Record Progress => Root.Data.gameData.record;

    private static Data.Pack[] Packs => gameMode switch
    {
        GAME_MODE.DAILY => Root.Data.daily,
        GAME_MODE.EVENT => Root.Data.events,
        _ => Root.Data.packs,
    };

    private static EVENT_TYPE Season => EventManager.eventInfo?.eventType ?? EVENT_TYPE.NONE;

    private bool IsHardLevel => gameMode == GAME_MODE.NORMAL && currLevel.isHardLevel;

    /// <summary>Opens a level of a chapter, or the puzzle of a day in a month. Both indices count from 0.</summary>
    public static void ChangeTo(int pack, int level, GAME_MODE mode) =>
        TZLPageManager.Change(nameof(PlayPage), new object[] { pack, level, mode.ToString().ToLowerInvariant() });

    public override void Prepare(object? param)
    {
        if (param is object[] and [int pack, _, string mode])
            BgManager.Prepare(pack, BackgroundKind(ModeNamed(mode))).Forget();
    }

    /// <param name="param">{ pack, level, the mode in lower case }, a level of the editor, or null for the last level again.</param>
    public override void OnWillEnter(object? param)
    {
        BgManager.Instance.InitEffect();
        gameState = GAME_STATE.LOADING;
        var level = param switch
        {
            object[] and [int pack, int index, string mode] => Select(pack, index, ModeNamed(mode)),
            Data.Level draft => SelectDraft(draft),
            _ => SelectAgain(),
        };

        lastMode = gameMode;
        Enter(level);
        Resume();
        StartRoutine(Opening(OpeningDelay));
    }

    public override void OnWillLeave()
    {
        if (gameMode == GAME_MODE.DAILY)
            EarlierDay.Leave(packIndex + 1, levelIndex + 1);

        // Save before gameMode is reset below, because the key of the saved board depends on the mode.
        SaveData();
        StopRoutines();
        StopNudge();
        DeactivateLightObj();
        if (gameMode == GAME_MODE.WEEKEND)
            weekend.ReportLeft();
        else if (isBoardOpen && !isEditorMode)
            SendLevelQuality(GetStageName(packIndex, levelIndex), isClear: false);

        (gameMode, isBoardOpen) = (GAME_MODE.NONE, false);
        dailyMissionObj.GameEnd_Pending();
    }

    private static GAME_MODE ModeNamed(string name) => Enum.Parse<GAME_MODE>(name, ignoreCase: true);

    private Data.Level Select(int pack, int level, GAME_MODE mode)
    {
        (gameMode, packIndex, levelIndex, isEditorMode) = (mode, pack, level, false);
        StoreCursor();
        return mode == GAME_MODE.WEEKEND ? weekend.FirstBoard() : Packs[pack].levels[level];
    }

    private Data.Level SelectDraft(Data.Level draft)
    {
        // packIndex is still that of the last level played. An event level needs the index of its event, which chooses the background.
        if (gameMode == GAME_MODE.EVENT)
            packIndex = Math.Max(0, EventManager.GetPackIndex());

        isEditorMode = true;
        return draft;
    }

    private Data.Level SelectAgain()
    {
        if (lastMode == GAME_MODE.NONE)
            return Select(Progress.currPackIndex, Progress.currLevelIndex, GAME_MODE.NORMAL);

        gameMode = lastMode;
        return isEditorMode ? currLevel : Select(packIndex, levelIndex, lastMode);
    }

    private void StoreCursor()
    {
        switch (gameMode)
        {
            case GAME_MODE.NORMAL:
                (Progress.currPackIndex, Progress.currLevelIndex) = (packIndex, levelIndex);
                Preferences.Set(BgManager.LastPlaceKey, packIndex);
                break;
            case GAME_MODE.DAILY:
                (Progress.currDailyMonthIndex, Progress.currDailyDayIndex) = (packIndex, levelIndex);
                break;
            case GAME_MODE.EVENT:
                (Progress.currEventPackIndex, Progress.currEventLevelIndex) = (packIndex, levelIndex);
                break;
        }

        Root.Data.gameData.SaveContext();
    }

    private void Enter(Data.Level level)
    {
        StartClearInfo(level);
        Init();
        LoadLevel(level);
    }

    /// <summary>Removes all that the last level left on the screen, and stops what is still running.</summary>
    private void Init()
    {
        StopRoutines();
        if (!isEditorMode && CheckDailyMission())
            dailyMissionObj.GameStart();

        BgManager.Instance.Init();
        BgManager.Instance.SetBg(packIndex, BackgroundKind(gameMode));
        eventTitle.Show(null);
        banners.Init();
        weekend.Init();
        flights.Init();
        InitTutorial();
        StopNudge();
        DeactivateLightObj();
        InitHud();
        answerBoard.Init();
        playBoard.Init();

        clearAnswerList.Clear();
        dictionaryList.Clear();
        (clearState, swipeCount, weekendStep) = (ClearState.Level, 0, 0);
        isCoinMode = isAllClear = isBoardOpen = false;
        WordCustomLogger.Instance.ReadySendClearInfo(false);
    }

    private static string BackgroundKind(GAME_MODE mode) => mode switch
    {
        GAME_MODE.NORMAL => "play",
        GAME_MODE.DAILY => "daily",
        GAME_MODE.EVENT => "event",
        GAME_MODE.WEEKEND => "weekend",
        _ => "",
    };

    internal void LoadLevel(Data.Level level)
    {
        (currLevel, currPackIndex, levelNumber, isBoardOpen) = (level, packIndex, GetLevel(packIndex, levelIndex), true);
        CentreFoot();
        if (gameMode == GAME_MODE.NONE)
            return;

        if (gameMode == GAME_MODE.WEEKEND)
        {
            levelText.Value = "";
            wandButton.Unlock();
            weekend.LoadBoard(level, screenRate);
        }
        else
        {
            LoadAnswers(level);
            playBoard.SetBoard(level, screenRate, packIndex, levelIndex);
            LoadVocabulary(level.size, level.board);
        }

        flights.Prepare(level.answers);
        BonusWordLengthCheck();
        if (!isEditorMode && weekendStep == 0)
            StartStage();
    }

    private void LoadAnswers(Data.Level level)
    {
        levelText.Value = gameMode switch
        {
            GAME_MODE.NORMAL => $"Level {levelNumber}",
            GAME_MODE.DAILY => "Daily Puzzle",
            _ => "",
        };
        eventTitle.Show(gameMode == GAME_MODE.EVENT && !isEditorMode ? EventManager.eventInfo : null);

        if (gameMode == GAME_MODE.DAILY)
            answerBoard.SetDailyBoard(level.clue, level.daily ?? "", level.answers);
        else if (IsPictureEvent)
            LoadEventPicture();
        else if (gameMode == GAME_MODE.NORMAL || Season == EVENT_TYPE.CHRISTMAS)
            answerBoard.SetNormalBoard(level.clue, level.answers);

        isCoinMode = gameMode == GAME_MODE.NORMAL && level.record.state != ProgressState.Cleared
            && !isEditorMode && packIndex >= FirstCoinPack && levelIndex is EarlyCoinLevel or LateCoinLevel;
        if (isCoinMode)
            answerBoard.SetCoinAnswerObject(packIndex);
    }

    private void LoadEventPicture()
    {
        answerBoard.SetEventBoard(levelIndex, currLevel.answers);
        answerBoard.Owner.PrepareArt();
    }
}
