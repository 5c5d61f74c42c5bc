/*
 * Runs the popup that offers to go on with a weekend game. OnWillEnter resets the state and has
 * Arrange choose a sheet; after that the buttons come through OnButton to ButtonAction, which
 * decides by name. A choice that costs coins takes them before Hide closes the popup with its
 * result, while a lack of coins opens the shop and leaves the popup open. A video ends later in
 * OnVideoClosed, and isReward blocks the buttons until then.
 */
using Corvella.Promotion;
using Lexiglade.Analytics;
using Lexiglade.Puzzle;
using Lexiglade.Rankings;
using Lexiglade.Shell;
using Lexiglade.Store;
using Tessel;

namespace Lexiglade.Events;

/// <summary>Offers more time in a weekend game. Closes with "Continue", "Continue_Reward", "Play", "Home" or "Close".</summary>
/// <remarks>The player has paid the price by the time the popup closes.</remarks>
public sealed partial class WeekendFailPopup : TZLPopupHandler
{
    public const string PopupName = "NewWeekendFailPopup";

    private const string AdZone = "PictoSprint_continue", LastDayKey = "ContinueReward_LastDay";
    private const int ReplayPrice = 20;

    /// <summary>Whether a video is running. The buttons do nothing meanwhile.</summary>
    private bool isReward;

    private static int ContinuesLeft => Director.Instance.continueCount;
    /// <summary>
    /// Each continue used makes the next one 30 dearer: with 3 left it costs 180 - 90 = 90, with 2
    /// left 120.
    /// </summary>
    private static int Price => 180 - 30 * ContinuesLeft;
    private static DateTime Today => Run.Clock.Now.Date;

    /// <summary>Whether a video can pay: only for the first continue of a game, and only if there was no other today.</summary>
    private static bool OffersVideo => ContinuesLeft == WeekendGame.Continues && Preferences.GetPastDate(LastDayKey, Today) < Today;

    public override void OnWillEnter(object? param)
    {
        // A completed video leaves this true, so without the reset the buttons would stay dead on
        // the next entry.
        isReward = false;
        coinBar.Refresh();
        chanceLogger.SetOn(true);
        // Must come before Arrange, whose refresh reads the place for the sheet.
        if (!WeekendGame.IsPractice && !WeekendEventMigrationHelper.IsShownNotice)
            Standings.StoreMyPlace();

        Arrange();
    }

    public void OnButton(SceneObject button)
    {
        // The check for closing keeps a second quick press from paying twice.
        if (isReward || IsClosing)
            return;

        chanceLogger.OnButton(button.Name);
        ButtonAction(button.Name);
        TZLSound.Play("btn");
    }

    private void ButtonAction(string name)
    {
        switch (name)
        {
            case "CoinBar":
                coinBar.OpenShop();
                break;
            case "Close":
                AskToGiveUp();
                break;
            // In practice this case is skipped, and "Continue" reaches the last one, which closes
            // without taking coins.
            case "Continue" when !WeekendGame.IsPractice:
                BuyTime();
                break;
            case "Reward" when !Director.Instance.CheckAdManager(AdZone):
                // Set before the video starts, so that a callback that comes at once is not
                // overwritten.
                isReward = true;
                AdManager.Instance.ShowVideo(AdZone, OnVideoClosed);
                WordCustomLogger.Instance.SendEvent("reward");
                break;
            // Has to stand before the plain "Play" case, which pays without checking the coins.
            case "Play" when Wallet.GetItemCount(ItemId.Coin) < ReplayPrice:
                coinBar.OpenShop();
                break;
            case "Play":
                WeekendStake.Use(ItemId.Coin, ReplayPrice, "Weekend_Play");
                coinBar.Set();
                Hide(name);
                break;
            case "Continue" or "Home":
                Hide(name);
                break;
        }
    }

    /// <summary>
    /// Only a yes closes this popup; after any other answer the player is back at the offer.
    /// </summary>
    private void AskToGiveUp()
    {
        int question = WeekendGame.IsPractice ? WeekendQuitPopup.GiveUpPractice : WeekendQuitPopup.GiveUp;
        TZLPopupManager.Show(nameof(WeekendQuitPopup), TZLPageManager.CurrentPage, question, givesUp =>
        {
            if (givesUp is true)
                Hide("Close");
        });
    }

    private void BuyTime()
    {
        if (Wallet.GetItemCount(ItemId.Coin) < Price)
        {
            coinBar.OpenShop();
            ShopPopup.ReportLackOfCoins(chanceLogger);
            return;
        }

        Director.Instance.continueBuyCount++;
        // The purchase also marks the day, so it uses up today's video offer just as a video does.
        using (Preferences.SaveTogether())
        {
            WeekendStake.Use(ItemId.Coin, Price, "Weekend_Continue");
            Preferences.SetDate(LastDayKey, Today);
        }

        coinBar.Set();
        Hide("Continue");
    }

    /// <summary>
    /// A video that was not completed frees the buttons and leaves the offer open. After a
    /// completed one they stay blocked while the popup closes.
    /// </summary>
    private void OnVideoClosed(Video.Result result)
    {
        isReward = result == Video.Result.COMPLETE_SHOW;
        chanceLogger.SetAdsInfo(isReward);
        if (!isReward)
            return;

        Preferences.SetDate(LastDayKey, Today);
        Preferences.Save();
        Hide("Continue_Reward");
    }
}
