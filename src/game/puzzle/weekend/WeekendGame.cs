using Lexiglade.Shell;
using Tessel;
using static Lexiglade.Puzzle.RoreZururo;

namespace Lexiglade.Puzzle;

/// <summary>The puzzle screen's game against the clock: riddle after riddle for points or, in the practice, four for a prize.</summary>
/// <remarks>This file holds its start, its clock and its steps from riddle to riddle.</remarks>
public sealed partial class WeekendGame : Component
{
    public const int Seconds = 120, Continues = 5;

    private const int WarningAt = 30, CountdownFrom = 10;

    /// <summary>How long a second of the game's clock takes, in real seconds. All seconds except the first are a little longer.</summary>
    private const float FirstSecond = 1, LaterSecond = 1.1f;

    private const float BannerLasts = 1.5f, LastWordRests = .3f;

    private readonly MakeWeekendLevel makeWeekendLevel = new();
    private readonly PlayPage page;
    private readonly WeekendHud hud;
    private readonly WeekendBanners banners;

    private int[] weekendCategoryArr = [];
    private float untilNextSecond;

    private WeekendGame(PlayPage page, WeekendHud hud, WeekendBanners banners) =>
        (this.page, this.hud, this.banners) = (page, hud, banners);

    /// <summary>The seconds left.</summary>
    public int weekendTimer { get; private set; }

    public int weekendScore { get; private set; }
    public int weekendUseContinueCount { get; private set; }

    /// <summary>The practice game of the weekly league, which is played for a prize and not for points. The rush has none.</summary>
    public static bool IsPractice => !Root.Data.gameData.record.isClearWeekend;

    /// <summary>Adds the game to the page. Its layers lie over everything that the page has so far.</summary>
    public static WeekendGame AddTo(PlayPage page)
    {
        var canvas = page.PageCanvas.Owner;
        var hud = WeekendHud.Build(canvas);
        page.RaiseCoinBar();
        return page.Owner.Add(new WeekendGame(page, hud, WeekendBanners.Build(canvas)));
    }

    public static int PointsOf(int category) => category switch { 0 => 7, 1 => 12, _ => 15 };

    /// <summary>Removes everything of the last game, whatever the page is about to show.</summary>
    public void Init()
    {
        StopRoutines();
        hud.Init();
        banners.Init();
        prize?.Owner.Destroy();
        (prize, isWeekendEnding, isReported) = (null, false, false);
    }

    public Data.Level FirstBoard()
    {
        Director.Instance.continueBuyCount = 0;
        makeWeekendLevel.Init();
        return Take(makeWeekendLevel.GetLevel(step: 0));
    }

    /// <summary>Shows the board of the current step. The first board also sets up the clock and the score.</summary>
    public void LoadBoard(Data.Level level, float screenRate)
    {
        if (weekendStep == 0)
        {
            (weekendScore, weekendUseContinueCount, Director.Instance.continueCount) = (0, 0, Continues);
            hud.Begin(IsPractice);
            InitWeekendTimer(Seconds);
            StartRoutine(ObjectPoolManager.Instance.MakeAhead(ObjectPoolManager.WeekendStock));
        }

        page.answerBoard.SetWeekendBoard(level.answers);
        page.playBoard.SetWeekendBoard(weekendStep, level, screenRate);
    }

    /// <summary>What the practice game shows in place of a clue.</summary>
    public IEnumerator<Wait> ShowLabel() => banners.ShowLabel();

    public void Opening() => hud.Opening();

    public void WeekendEnterAction() => StartRoutine(CoStartWeekendMode());

    /// <summary>Ends a riddle whose last word was swiped. The board accepts no swipe until the next riddle is there.</summary>
    public void RiddleSolved(bool endsBoard) =>
        gameState = endsBoard && !ClearWeekendMode() ? GAME_STATE.CLEAR : GAME_STATE.WEEKEND_WAIT;

    /// <summary>Goes on after the letters have landed. The riddle counts even if the time ran out while they flew.</summary>
    public void RiddleLanded(bool endsBoard) => StartRoutine(SetWeekendStep(endsBoard));

    /// <summary>Runs the clock. Called in every frame.</summary>
    /// <param name="isBare">Whether nothing covers the page. The clock also stops for popups that do not change the game's state.</param>
    public void Step(bool isBare)
    {
        if (gameState == GAME_STATE.WEEKEND_TIME_OVER)
        {
            gameState = GAME_STATE.GAMEOVER;
            StartRoutine(CoTimeOver());
        }

        if (!isBare || gameState is not (GAME_STATE.PLAY or GAME_STATE.WEEKEND_WAIT))
            return;

        untilNextSecond -= Run.Clock.Delta;
        if (untilNextSecond <= 0)
            TakeSecond();

        Run.WakeIn(untilNextSecond);
    }

    private Data.Level Take(WeekendLevel board)
    {
        weekendCategoryArr = board.category;
        return board.level;
    }

    private IEnumerator<Wait> CoStartWeekendMode()
    {
        yield return Wait.Seconds(.5);
        yield return Wait.For(CountIn());
        page.answerBoard.SetNextWeekendStep(delay: 0, isInit: false);
    }

    private IEnumerator<Wait> CountIn()
    {
        TZLSound.Play("weekend-start");
        banners.ShowStart();
        yield return Wait.Seconds(BannerLasts);
        gameState = GAME_STATE.PLAY;
    }

    private void InitWeekendTimer(int seconds)
    {
        (weekendTimer, untilNextSecond) = (seconds, FirstSecond);
        ShowTime(barTakes: weekendUseContinueCount == 0 ? 0 : .5f);
    }

    private void ShowTime(float barTakes) => hud.ShowTime(weekendTimer, isLate: weekendTimer < WarningAt, barTakes);

    private void TakeSecond()
    {
        (weekendTimer, untilNextSecond) = (weekendTimer - 1, untilNextSecond + LaterSecond);
        ShowTime(weekendTimer > 0 ? LaterSecond : .2f);
        if (weekendTimer is WarningAt or <= CountdownFrom)
            hud.Pulse();

        if (weekendTimer == 0)
            RunOut();
        else if (weekendTimer <= CountdownFrom)
            TZLSound.Play("multi_clock_ticking");
        else if (weekendTimer == WarningAt)
            TZLSound.Play("weekend-30s");
    }

    private void RunOut()
    {
        page.playBoard.InitInputArea();
        page.playBoard.EndSwipe();
        gameState = GAME_STATE.WEEKEND_TIME_OVER;
    }

    private IEnumerator<Wait> SetWeekendStep(bool endsBoard)
    {
        if (gameState == GAME_STATE.CLEAR)
        {
            yield return Wait.Seconds(LastWordRests);
            yield return Wait.For(WeekendEnding());
            yield break;
        }

        // Make the next board in one frame, and lay it out in another.
        WeekendLevel? next = null;
        if (endsBoard)
        {
            yield return Wait.Seconds(LastWordRests / 2);
            next = makeWeekendLevel.GetLevel(weekendStep + 1);
            yield return Wait.Seconds(LastWordRests / 2);
        }

        if (IsPractice)
            hud.SetWeekendProgress(weekendStep + 1, PlayBoard.ScrollsAfter);
        else
            SetWeekendCount(PlayBoard.ScrollsAfter);

        weekendStep++;
        page.playBoard.EndSwipe();
        if (next != null)
        {
            page.LoadLevel(Take(next));
            page.playBoard.SetNextWeekendStep();
        }

        yield return page.answerBoard.SetNextWeekendStep(PlayBoard.ScrollsAfter, isInit: endsBoard);

        // The time may have run out meanwhile. Then the state must stay.
        if (gameState == GAME_STATE.WEEKEND_WAIT)
            gameState = GAME_STATE.PLAY;
    }

    private void SetWeekendCount(float delay)
    {
        // A board of three riddles begins at a step that three divides.
        int points = PointsOf(weekendCategoryArr[weekendStep % weekendCategoryArr.Length]);
        weekendScore += points;
        hud.ShowScore(weekendScore, points, delay);
    }
}
