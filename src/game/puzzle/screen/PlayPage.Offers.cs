/*
 * Decides what the player is asked or offered when a chapter level starts. EnterAction calls
 * RatePopupCheck, RewardCheck and StoreCheck in turn, and Preferences remembers what was asked or
 * shown, so that it is not repeated too soon. The rating and the holiday sale go through Interrupt
 * and resume play when they close, while the hard-level bundle leaves gameState as it is.
 * RewardCheck also runs after the shop or the video popup closes, because the video button may
 * have to come or go.
 */
using Corvella.Promotion;
using Lexiglade.Accounts;
using Lexiglade.Analytics;
using Lexiglade.Events;
using Lexiglade.Shell;
using Lexiglade.Store;
using Tessel;
using static Lexiglade.Puzzle.RoreZururo;

namespace Lexiglade.Puzzle;

// What the start of a level may ask or offer: a rating, the video button, bundles.
public partial class PlayPage
{
    private const int EarlyRateLevel = 35, LateRateLevel = 69, RewardFromLevel = 45, HolidayOfferLevel = 17;
    /// <summary>
    /// Asked is saved when the popup opens, Answered once the player likes the game or agrees to
    /// give feedback.
    /// </summary>
    private const int RateNotAsked = 0, RateAsked = 1, RateAnswered = 2;
    /// <summary>
    /// The first key holds the level of the last bundle offer that was closed, the second the time
    /// of the last offer.
    /// </summary>
    private const string BundleLevelKey = "HARDBUNDLE_Watch_Level", BundleShownKey = "HARDBUNDLE_Watch_LastDay";

    private RemoveAdsHint? removeAdsHint;

    /// <summary>Built at first use, because no rule of the game shows the hint.</summary>
    public RemoveAdsHint RemoveAdsHint => removeAdsHint ??= RemoveAdsHint.Build(Owner, OnButton);

    /// <summary>Whether the foot has room for the video button. Outside the chapters it first comes after a visit to the shop.</summary>
    private bool OffersVideos => levelNumber >= RewardFromLevel && (gameMode == GAME_MODE.NORMAL || rewardButton.Owner.Active);

    private static string RateKey(int level) => $"RatePopup_{level}";
    private static int RateState(int level) => Preferences.Get(RateKey(level), RateNotAsked);

    private void RatePopupCheck(int level)
    {
        // A player who dislikes the game at level 35 and declines feedback stays at RateAsked, so
        // level 69 asks again. RateAnswered at 35 rules that out.
        bool isDue = level == EarlyRateLevel || (level == LateRateLevel && RateState(EarlyRateLevel) != RateAnswered);
        if (isDue && RateState(level) == RateNotAsked)
            OpenRatePopup(RateKey(level));
    }

    private void OpenRatePopup(string key)
    {
        // Saved before the popup opens, so leaving the game while it is up does not bring the
        // question back at this level.
        Preferences.Set(key, RateAsked);
        Interrupt(nameof(RatePopup), null, liked =>
        {
            if (liked is true)
                Preferences.Set(key, RateAnswered);

            // The second popup opens from the first one's callback, so the game stays paused until
            // the inner callback resumes it.
            Interrupt(nameof(RateActionPopup), liked is true ? "rate" : "feedback", accepted =>
            {
                ResumePlay();
                if (accepted is true && liked is true)
                    TillMaster.OpenStore(null, true);
                else if (accepted is true)
                    AskForFeedback(key);
            });
        });
    }

    private static void AskForFeedback(string key)
    {
        Preferences.Set(key, RateAnswered);
        Help.Contact();
    }

    private void RewardCheck()
    {
        // Active must be set before CentreFoot runs, because outside NORMAL mode OffersVideos
        // reads it.
        rewardButton.Owner.Active = levelNumber >= RewardFromLevel && AdManager.Instance.IsPossibleToShowVideo();
        // InitHud made the button transparent and deaf to clicks, and ShowHud leaves it out, so it
        // has to be faded in here.
        if (rewardButton.Owner.Active)
            Fade(rewardButton, 1, .2f);

        CentreFoot();
    }

    /// <summary>
    /// Reads the field and not the property, so a hint that was never shown is not built just to be
    /// reset.
    /// </summary>
    private void InitRemoveAds() => removeAdsHint?.Init();

    private void StoreCheck(int level)
    {
        // Once an offer at level 40 is closed, 40 is stored, and only a hard level above 40 can
        // bring the next.
        if (currLevel.isHardLevel && currLevel.record.state != ProgressState.Cleared && Preferences.Get(BundleLevelKey, 0) < level)
            CheckHardbundle(level);

        if (level == HolidayOfferLevel && Sale.CheckHolidaySale() && Preferences.Get(Sale.HolidayShownKey, 0) == 0)
            OfferHolidaySale();
    }

    private void CheckHardbundle(int level)
    {
        var now = Run.Clock.Now;
        var sinceBought = now - Preferences.GetPastDate(Sale.ChallengerBoughtKey, now);
        var sinceShown = now - Preferences.GetPastDate(BundleShownKey, now);
        // TotalDays has a fraction: 23 hours after a purchase it is about 0.96, which still blocks
        // the offer.
        if (sinceBought.TotalDays < 1 || sinceShown.TotalMinutes < Director.challengerTime)
            return;

        Preferences.SetDate(BundleShownKey, now);
        WordCustomLogger.Instance.SendLog("Challenger_Popup_Impression", "popup", level);
        Director.Instance.iapWhere = "popup";

        // The offer brings a coin bar of its own.
        coinBar.Owner.Active = false;
        TZLPopupManager.Show(nameof(PurchasePopup), this, "ChallengerBundle", _ =>
        {
            coinBar.Owner.Active = true;
            ShowWallet();
            Preferences.Set(BundleLevelKey, level);
            // Sets the date again, so the waiting time counts from the closing of the offer and
            // not from its opening.
            Preferences.SetDate(BundleShownKey, Run.Clock.Now);
        });
    }

    private void OfferHolidaySale()
    {
        if (EventManager.CheckEvent())
            Preferences.Set(EventManager.LastSeenKey, (int)Season);

        Preferences.Set(Sale.HolidayShownKey, 1);
        coinBar.SetShopIcon(false);
        Interrupt(nameof(PurchasePopup), "Holiday", _ =>
        {
            ResumePlay();
            SetCoinBarIcons(true);
            ShowWallet();
        });
    }
}
