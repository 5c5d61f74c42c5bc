/*
 * Turns clicks on the home page into actions. OnButton receives the scene object that was clicked,
 * drops or forwards the click in two cases, and otherwise lets ButtonAction choose by the object's
 * name, so a button's name is its wiring. The actions open popups, change the page or swipe to a
 * tab. OpenShop runs as a routine around popupCurtain, and the popup chain holds back as long as
 * that curtain is active.
 */
using Corvella.Promotion;
using Lexiglade.Accounts;
using Lexiglade.Analytics;
using Lexiglade.Devtools;
using Lexiglade.Events;
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Rewards;
using Lexiglade.Store;
using Tessel;

namespace Lexiglade.Shell;

// What each button does.
public partial class MainPage
{
    private Veil popupCurtain = null!;

    public void OnButton(SceneObject button)
    {
        if (itemFlight.IsUnderWay)
            return;

        // The shop's tab has no settings button of its own, so it handles the clicks on this one.
        if (button.Name == "Setting" && swipemanager.currentPage == "Shop")
        {
            shopPage.OnButton(button);
            return;
        }

        ButtonAction(button.Name);
        TZLSound.Play("btn");
    }

    /// <summary>
    /// Names are compared exactly. An unknown name does nothing here, though OnButton still plays
    /// its sound.
    /// </summary>
    public void ButtonAction(string name)
    {
        switch (name)
        {
            case "Play":
                PlayPage.ChangeTo(Progress.currPackIndex, Progress.currLevelIndex, GAME_MODE.NORMAL);
                break;
            case "Daily":
                OpenDailyPuzzle();
                break;
            case "Weekend":
                LogWeekendPopup("touch");
                StartRoutine(OpenWeekendPopup());
                ReportIconTouch();
                break;
            case "WeekendResult":
                // Shown directly and not through Open, so closing it neither sets the coin bar
                // again nor changes closedPopup.
                TZLPopupManager.Show(nameof(WeekendResultPopup), this);
                break;
            case "Event":
                TZLPageManager.Change(nameof(EventPage), false);
                break;
            case "DailyMission":
                LogMissionPopup("banner");
                Open(nameof(DailyMissionPopup), closed: OnMissionClosed);
                break;
            case "Starter":
                OpenOffer("Starter_Popup_Impression", "StarterBundle", _ => shopPage.Sort());
                ReportIconTouch();
                break;
            case "Weekly":
                OpenOffer("Weekend_Popup_Impression", "WeekendBundle");
                ReportIconTouch();
                break;
            case "WordMaster":
                OpenOffer("WordMaster_Popup_Impression", "WordMaster", _ => shopPage.Sort());
                break;
            case "RemoveAds":
                SendLog("RemoveAds_Popup_Impression", "banner", "mainscene");
                Open(nameof(PurchasePopup), "NewAdsfree_banner");
                break;
            case "Setting":
                TZLPopupManager.Show(nameof(SettingPopup), this, "main");
                break;
            case "DataSync":
                TZLPopupManager.Show(nameof(SyncDataPopup), this);
                break;
            case "Tutorial_Ok":
                EndTutorial();
                break;
            // These buttons bear the names of the swipe manager's pages, so the name passes
            // straight through. The two cases below translate theirs.
            case "Main" or "Shop" or "Covey" or "Tallyboard":
                swipemanager.SwipePage(name);
                break;
            case "Package":
                swipemanager.SwipePage("Chapter");
                break;
            case "CoinBar":
                swipemanager.SwipePage("Shop");
                break;
            case "Editor":
                TZLPageManager.Change(nameof(EditorPage));
                break;
            case "DataSet":
                NextDataSet();
                break;
        }
    }

    public IEnumerator<Wait> StartPopup() => OpenShop(behindCurtain: Init);

    /// <summary>Opens the shop behind a curtain, and offers a video to a player who leaves it without buying.</summary>
    internal IEnumerator<Wait> OpenShop(Action? behindCurtain = null)
    {
        // Declared outside the try because the result is read after the finally block.
        Task<object?> shop;
        try
        {
            popupCurtain.Owner.Active = true;
            yield return Wait.Seconds(popupCurtain.FadeSeconds);

            // The wait above lasts as long as the curtain's fade, .5 seconds as Layout builds it,
            // so the page changes only after that.
            behindCurtain?.Invoke();
            yield return shop = Open(ShopPopup.PopupName);
        }
        finally
        {
            // Remove the curtain even if the player has left the page meanwhile, because it stops all clicks.
            popupCurtain.FadeTo(0, popupCurtain.FadeSeconds).OnComplete(() => popupCurtain.Hidden());
        }

        // Only a result of true skips the video; null or false does not. The curtain is already
        // fading here, because the finally block has run.
        if (shop.Outcome() is not true && RoreZururo.CheckRewardPopupState("store") && AdManager.Instance.IsPossibleToShowVideo())
            yield return Open(nameof(RewardPopup), "store");

        coinBar.SetSaleIcon(true);
    }

    private static void ReportIconTouch() => ChanceInfoLogger.SetHowState(isTouch: true, isFirst: false);

    private void OpenOffer(string impression, string bundle, Action<object?>? closed = null)
    {
        SendLog(impression, "banner");
        // The chain's weekend sale sets the same field to "popup", so it is set here before the
        // offer opens.
        Director.Instance.iapWhere = "banner";
        Open(nameof(PurchasePopup), bundle, closed);
    }

    private void NextDataSet()
    {
        // Steps to the next data set and wraps: with three names the index goes 0, 1, 2, 0.
        // Nothing stored counts as 0, so the first click then leads to 1. Math.Max turns a stored
        // index below -1 into 0.
        int index = Math.Max(0, Preferences.Get(RoreZururo.dataVersion, 0) + 1);
        if (index >= RoreZururo.dataNames.Length)
            index = 0;

        Preferences.Set(RoreZururo.dataVersion, index);
        // The postfix is set before the reload, so that the reload already runs with the new one.
        Root.SetPostfix(RoreZururo.dataNames[index]);
        Root.Reload();
        ShowDataSet();
    }
}
