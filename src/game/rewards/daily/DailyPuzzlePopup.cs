using Lexiglade.Analytics;
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Store;
using Tessel;

namespace Lexiglade.Rewards;

/// <summary>The calendar of the daily puzzles: today's is free, earlier ones cost coins, cleared ones can be read again.</summary>
/// <remarks>
/// Picks today's puzzle. If opened with "DailyPuzzlePopup", picks the day last played, and with "DailyPuzzleReward" also celebrates it.
/// Closes with { month, day }, counted from 1, if the player starts a puzzle, and otherwise with null.
/// </remarks>
public sealed partial class DailyPuzzlePopup : TZLPopupHandler
{
    public const string RewardParam = "DailyPuzzleReward";

    private DateOnly today;

    /// <summary>The day that is picked. It stays while other months are shown.</summary>
    private int month = 1, day = 1;

    /// <summary>True while a cleared day or a prize is being celebrated. Only the cross works then.</summary>
    private bool isLock;

    private static Data.GameData.Record Progress => Root.Data.gameData.record;

    private DailyMonth PickedMonth => new(today.Year, month);
    private bool IsFree => (month, day) == (today.Month, today.Day) || EarlierDay.IsPaid(month, day);

    public override void OnWillEnter(object? param)
    {
        TakeToday();
        (month, day) = param is RewardParam or nameof(DailyPuzzlePopup)
            ? (Math.Clamp(Progress.currDailyMonthIndex + 1, 1, 12), Progress.currDailyDayIndex + 1)
            : (today.Month, today.Day);

        // After New Year, the day last played belongs to last year's calendar.
        if (PickedMonth.Puzzle(day) == null || (PickedMonth.Date(day) > today && !PickedMonth.IsCleared(day)))
            (month, day) = (today.Month, today.Day);

        bool isReward = param is RewardParam && PickedMonth.IsCleared(day);
        if (!isReward)
            DailyPrize.PayOwed();

        Init();
        Set(month, isReward);
        SelectDay(day);
        if (isReward)
            StartRoutine(Celebrate());
    }

    /// <summary>Pays a prize that is still owed, if the player closes the calendar during the celebration.</summary>
    public override void OnWillLeave() => DailyPrize.PayOwed();

    public override void OnEscape()
    {
        if (rewardPopup.Owner.Active)
            rewardPopupButton.Click();
        else if (reviewPopup.Owner.Active)
            reviewCloseButton.Click();
        else if (!curtain.Owner.Active)
            base.OnEscape();
    }

    public void OnButton(SceneObject button)
    {
        if (IsClosing || (isLock && button.Name != "Close"))
            return;

        chanceLogger.OnButton(button.Name);
        ButtonAction(button.Name);
        TZLSound.Play("btn");
    }

    protected override void OnClose() => OnButton(closeButton);

    protected override void OnUpdate()
    {
        if (isLock || curtain.Owner.Active || today == Run.Clock.LocalDate)
            return;

        // A new day has begun. Yesterday's puzzle is no longer free, and in a new year all puzzles are new.
        OnWillEnter(null);
    }

    private void ButtonAction(string name)
    {
        switch (name)
        {
            case "Play":
                Play();
                break;
            case "Prev" when pageMonth > 1:
                TurnTo(pageMonth - 1);
                break;
            case "Next" when pageMonth < 12:
                TurnTo(pageMonth + 1);
                break;
            case "Review":
                Review();
                break;
            case "ReviewClose":
                CloseOverlay(reviewPopup);
                break;
            case "CoinBar":
                coinBar.OpenShop();
                break;
            case "Claim":
                StartRoutine(Claim());
                break;
            case "Cheat":
                Hide(new object[] { month, day });
                break;
            case "Close":
                Hide();
                break;
        }
    }

    /// <summary>Reads the date, and changes to the puzzles of a new year if one has begun while the game was running.</summary>
    private void TakeToday()
    {
        today = Run.Clock.LocalDate;
        RoreZururo.InitDailyPuzzleData();
    }

    private void Init()
    {
        isLock = false;
        coinBar.Refresh();
        chanceLogger.SetOn(false);
        foreach (var overlay in (SceneObject[])[curtain.Owner, reviewPopup.Owner, clearPopup, rewardPopup.Owner])
            overlay.Hidden().KillTweens();
    }

    private void Play()
    {
        bool isFree = IsFree;
        if (!isFree && Wallet.GetItemCount(ItemId.Coin) < EarlierDay.Price)
        {
            RefuseForLackOfCoins();
            return;
        }

        RoreZururo.gameMode = GAME_MODE.DAILY;
        (Progress.currDailyMonthIndex, Progress.currDailyDayIndex) = (month - 1, day - 1);
        if (!isFree)
        {
            Root.Data.gameData.SaveContext();
            EarlierDay.Pay(month, day);
            AnalyticsHelper.LogEvent("DailyPuzzle", month, day);
        }

        Hide(new object[] { month, day });
    }

    private void RefuseForLackOfCoins()
    {
        coinBar.OpenShop();
        ShopPopup.ReportLackOfCoins(chanceLogger);
    }

    private void Review()
    {
        var puzzle = PickedMonth.Puzzle(day);
        reviewDateText.Value = $"{PickedMonth.Name} {day}";
        clueText.Value = puzzle?.PlainPassage() ?? "";
        authorText.Value = puzzle?.dailyName ?? "";
        float aside = authorText.PreferredWidth / 2 + 52;
        reviewSprigs.Children[0].At(-aside, 0);
        reviewSprigs.Children[1].At(aside, 0);
        OpenCurtain();
        FadeIn(reviewPopup);
    }

    private void CloseOverlay(CanvasGroup overlay)
    {
        CloseCurtain();
        overlay.TweenOpacity(0, FadeSeconds).OnComplete(() => overlay.Owner.Active = false);
    }

    private void OpenCurtain()
    {
        curtain.Owner.Hidden().KillTweens();
        curtain.Owner.Active = true;
    }

    private void CloseCurtain() => curtain.FadeTo(0, FadeSeconds).OnComplete(() => curtain.Owner.Active = false);
}
