using Lexiglade.Analytics;
using Lexiglade.Events;
using Lexiglade.Rankings;
using Lexiglade.Shell;
using Lexiglade.Store;
using Tessel;
using static Lexiglade.Puzzle.RoreZururo;

namespace Lexiglade.Puzzle;

// How a game ends: the time is up and may be bought back, the practice is won, or the player leaves.
public partial class WeekendGame
{
    public const int BoughtSeconds = 30, VideoSeconds = 15, PracticePrize = 100;

    /// <summary>Null until the practice game is won.</summary>
    private WeekendPrize? prize;

    /// <summary>Whether the practice game was won, so that its prize must be paid.</summary>
    private bool isWeekendEnding;

    private bool isReported;

    private static Data.GameData Progress => Root.Data.gameData;

    /// <summary>The home page's parameter after a game. In the league it opens the standings, and in the rush nothing.</summary>
    private static string? Afterwards => WeekendEventMigrationHelper.IsShownNotice ? null : nameof(WeekendPopup);

    /// <summary>The boosters that come with a continue, by how many continues were left before it.</summary>
    public static Booster[] GiftsOf(int continueCount) => continueCount switch
    {
        4 => [Booster.Bulb],
        3 => [Booster.Bulb, Booster.Wand],
        2 => [Booster.Magnifier, Booster.Wand],
        1 => [Booster.Magnifier, Booster.Magnifier, Booster.Wand, Booster.Wand],
        _ => [],
    };

    /// <param name="way">What the menu closed with: true, "Quit", "Back" or "Chapter".</param>
    public void Leave(object way)
    {
        gameState = GAME_STATE.EXIT;
        if (way is string)
            Report(isClear: false);

        if (way is "Chapter")
            TZLPageManager.Change(nameof(LevelPage));
        else if (way is "Back")
            TZLPageManager.Change(nameof(MainPage), Afterwards);
        else if (IsPractice)
            GetWeekendReward();
        else
            TZLPageManager.Change(nameof(MainPage));
    }

    public void Cheat()
    {
        if (IsPractice)
            StartRoutine(WeekendEnding());
        else
            RunOut();
    }

    /// <summary>Reports the game, on every way out. A game that was not reported before counts as lost.</summary>
    public void ReportLeft()
    {
        // Once the time is up, the noted coins may already be the price of the next game.
        if (gameState != GAME_STATE.GAMEOVER)
            WeekendStake.Settle();

        Report(isClear: false);
        bool isExit = gameState == GAME_STATE.EXIT, isPractice = Progress.record.weekendBestScore < 0;
        page.SendClearInfo(isExit ? -1 : 1, page.levelIndex);
        SendClearInfo(isExit ? -1 : isPractice && IsPractice ? 0 : 1, isPractice);
    }

    public void ReportQuit()
    {
        page.SendClearInfo(-1, page.levelIndex);
        SendClearInfo(-1, IsPractice);
    }

    private static void SendClearInfo(int result, bool isPractice) =>
        WordCustomLogger.Instance.SendLog("Weekend_clearinfo", result, weekendStep, isPractice ? "tutorial" : "league");

    /// <summary>Reports a game only once, although leaving the practice by the menu would report it twice.</summary>
    private void Report(bool isClear)
    {
        if (!isReported)
            page.ReportWeekendGame(isClear);

        isReported = true;
    }

    private IEnumerator<Wait> CoTimeOver()
    {
        // The score is saved with the end of the bought time, because the player may close the window while the banner is shown.
        IEnumerator<Wait>? ranking;
        using (Preferences.SaveTogether())
        {
            ranking = IsPractice ? null : WeekendScore.Record(weekendScore);
            WeekendStake.Settle();
        }

        banners.ShowTimesUp();
        TZLSound.Play("timesup1");
        var open = page.answerBoard.answerObjectList.FindLast(answer => answer.word.CheckStep(weekendStep) && !answer.word.isClear);
        AnalyticsHelper.LogEvent("Weekend_FailWord", open?.word.answer ?? "");
        yield return Wait.Seconds(2);

        TZLSound.Play("weekend-fail");
        banners.HideTimesUp();
        if (ranking != null)
        {
            yield return Wait.For(ranking);

            // The score may have grown meanwhile, by a word that was found in the last second.
            yield return Wait.For(WeekendScore.Record(weekendScore));
        }

        if (!IsPractice && Director.Instance.continueCount < 1)
        {
            yield return Wait.For(ClearWeekendRanking());
            yield break;
        }

        banners.LiftCurtain();
        TZLPopupManager.Show(WeekendFailPopup.PopupName, page, OnTimeOverAnswered);
    }

    private void OnTimeOverAnswered(object? answer)
    {
        page.ShowWallet();
        switch (answer)
        {
            case "Continue" or "Continue_Reward":
                Continue(isReward: answer is "Continue_Reward");
                break;
            case "Play" when IsPractice:
                PlayPage.ChangeTo(0, page.levelIndex, GAME_MODE.WEEKEND);
                break;
            case "Close" when IsPractice:
                GetWeekendReward();
                break;
            case var _ when IsPractice:
                TZLPageManager.Change(nameof(MainPage));
                break;
            default:
                StartRoutine(ClearWeekendRanking());
                break;
        }
    }

    private void Continue(bool isReward)
    {
        var director = Director.Instance;
        int left = director.continueCount--, seconds = isReward ? VideoSeconds : BoughtSeconds;
        WordCustomLogger.Instance.SendTillMasterContinueLog(isReward, $"continue_{Continues - director.continueCount}", seconds);
        StartRoutine(SetWeekendContinue(seconds));
        if (IsPractice)
            return;

        // The player can buy the last continue again and again.
        director.continueCount = Math.Max(1, director.continueCount);
        foreach (var gift in GiftsOf(left))
        {
            Action use = gift == Booster.Bulb ? page.FreeAnswerHint : gift == Booster.Wand ? page.FreeMagicHint : page.FreeBoardHint;
            use();
        }
    }

    private IEnumerator<Wait> SetWeekendContinue(int seconds)
    {
        weekendUseContinueCount++;
        InitWeekendTimer(seconds);
        hud.Pulse();
        yield return Wait.Seconds(.6);
        yield return Wait.For(CountIn());
    }

    private IEnumerator<Wait> ClearWeekendRanking()
    {
        yield return Wait.For(WeekendScore.Record(weekendScore));
        page.dailyMissionObj.GameEnd_Success();
        Report(isClear: true);
        yield return Wait.NextFrame;
        TZLPageManager.Change(nameof(MainPage), Afterwards);
    }

    private IEnumerator<Wait> WeekendEnding()
    {
        isWeekendEnding = true;
        hud.SetWeekendProgress(weekendStep + 1, delay: 0);
        page.dailyMissionObj.GameEnd_Success();
        prize = WeekendPrize.Build(page.PageCanvas.Owner, PracticePrize, GetWeekendReward);
        yield return Wait.Seconds(.5);

        page.SetCoinBarIcons(false);
        page.answerBoard.SetClearEffect();
        banners.ShowNailedIt();
        yield return Wait.Seconds(2);
        hud.GiftBox.Shake();
        yield return Wait.Seconds(.65);
        yield return Wait.For(prize.Open(from: hud.GiftBox.Owner));
    }

    /// <summary>Ends the practice for good, with its prize if it was won.</summary>
    private void GetWeekendReward()
    {
        using (Preferences.SaveTogether())
        {
            (Progress.record.isClearWeekend, Progress.record.weekendBestScore) = (true, -1);
            Preferences.Set(FirebaseRanking.PractisedKey, 1);
            Progress.SaveContext();
            Director.ForgetDummyData();
            if (isWeekendEnding)
                Wallet.Gain(ItemId.Coin, PracticePrize, "clear");

            WeekendStake.Settle();
        }

        StartRoutine(CoGetCoin());
    }

    private IEnumerator<Wait> CoGetCoin()
    {
        if (prize != null)
            yield return Wait.For(prize.Collect());

        page.ShowWallet();
        Report(isClear: true);
        yield return Wait.NextFrame;
        TZLPageManager.Change(nameof(MainPage), Afterwards);
    }
}
