/*
 * Opening runs the start of a level as a timed routine: the clue, the board with the buttons, then
 * the answers, and last the handover to BeginPlay or the weekend game. PreparePopups runs beside
 * it and builds popups ahead of their use. BeginPlay sets gameState to PLAY, then either ends a
 * board that is already complete or starts the lessons and offers of the mode.
 */
using Corvella.Promotion;
using Lexiglade.Events;
using Lexiglade.Rewards;
using Lexiglade.Shell;
using Lexiglade.Store;
using Tessel;
using static Lexiglade.Puzzle.RoreZururo;

namespace Lexiglade.Puzzle;

// From the bare scene to the first swipe.
public partial class PlayPage
{
    /// <summary>Built while the clue stands still, one a frame, so that none of them holds up the game later.</summary>
    private static readonly string[] PopupsOverALevel =
        [nameof(ClearPopup), nameof(PlaySettingPopup), nameof(BonusWordPopup), nameof(DictionaryPopup)];

    private static readonly string[] PopupsOverAWeekendGame = [WeekendFailPopup.PopupName, nameof(SettingPopup), nameof(WeekendQuitPopup)];

    /// <summary>
    /// The conditions are checked each time the list is read, so popups that cannot come up now are
    /// left out.
    /// </summary>
    private static IEnumerable<string> PopupsOfRewards =>
    [
        .. CheckDailyMission() ? [nameof(CollectItemPopup), nameof(DailyMissionPopup)] : Array.Empty<string>(),
        .. AdManager.Instance.IsPossibleToShowVideo() ? [nameof(RewardPopup)] : Array.Empty<string>(),
        ShopPopup.PopupName,
    ];

    private IEnumerator<Wait> Opening(float delay)
    {
        // CoNext passes 0, which goes on without a wait.
        if (delay > 0)
            yield return Wait.Seconds(delay);

        // Started but not waited for, so the clue and the building of popups overlap.
        StartRoutine(PreparePopups());
        if (ShowsClue)
            yield return Wait.For(gameMode == GAME_MODE.WEEKEND ? weekend.ShowLabel() : banners.ShowClue(currLevel.clue, IsHardLevel));

        yield return Wait.Seconds(.15);
        playBoard.Opening();
        ShowHud();
        yield return Wait.Seconds(.3);
        answerBoard.Opening();
        if (gameMode == GAME_MODE.WEEKEND)
            weekend.Opening();

        yield return Wait.Seconds(.2);

        // Done before play begins, so a spent booster is locked by the time its clicks count.
        LockWandIfSpent();
        LockBulbIfSpent();
        // A test play of a weekend board goes to BeginPlay instead and gets no start banner or
        // clock.
        if (gameMode == GAME_MODE.WEEKEND && !isEditorMode)
            weekend.WeekendEnterAction();
        else
            BeginPlay();
    }

    private static bool ShowsClue => gameMode switch
    {
        GAME_MODE.WEEKEND => !Progress.isClearWeekend,
        GAME_MODE.EVENT => Season == EVENT_TYPE.CHRISTMAS,
        _ => true,
    };

    private static IEnumerator<Wait> PreparePopups()
    {
        yield return Wait.Seconds(.55);
        foreach (string popup in gameMode == GAME_MODE.WEEKEND ? PopupsOverAWeekendGame : PopupsOverALevel)
        {
            TZLPopupManager.Prepare(popup);
            yield return Wait.NextFrame;
        }

        if (IsPictureEvent)
            ZoomPopup.Prepare();

        foreach (string popup in PopupsOfRewards)
        {
            // Prepare can return null, and then there is no art to load.
            TZLPopupManager.Prepare(popup)?.Owner.PrepareArt(includeInactive: true);
            yield return Wait.NextFrame;
        }
    }

    private void BeginPlay()
    {
        // Must come first: a lesson or popup started below may set another state, which a later
        // PLAY would overwrite.
        gameState = GAME_STATE.PLAY;
        if (isEditorMode)
            return;

        // A restored board may be finished already; no lesson or offer gets in the way of its end.
        if (playBoard.CheckAllClear())
        {
            // OnButton does not accept CLEAR, so the buttons are dead while the level ends.
            gameState = GAME_STATE.CLEAR;
            StartRoutine(Ending());
            return;
        }

        if (gameMode == GAME_MODE.NORMAL)
            EnterAction();
        else if (gameMode == GAME_MODE.EVENT)
            EventTutorialCheck(levelNumber);

        // Each of these words is found without a swipe, in a routine of its own, so several can
        // run side by side.
        foreach (var word in playBoard.boardWordList.Where(word => word.CheckHintClear()))
            StartRoutine(FindMarkedWord(word));
    }

    /// <summary>
    /// Runs only in NORMAL mode, so at the start of other levels RewardCheck does not bring up the
    /// video button.
    /// </summary>
    private void EnterAction()
    {
        TutorialCheck(levelNumber);
        RatePopupCheck(levelNumber);
        RewardCheck();
        StoreCheck(levelNumber);
    }
}
