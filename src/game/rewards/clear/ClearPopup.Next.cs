using Lexiglade.Analytics;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Lexiglade.Store;
using Tessel;

namespace Lexiglade.Rewards;

// Going on: the coins fly in, an offer may come between, and the puzzle screen takes over.
public partial class ClearPopup
{
    private const string StarterKey = "Starter_Check", NotOffered = "NONE", Offered = "Completed";
    private const int StarterLevel = 14;

    private bool IsStarterDue => RoreZururo.GetLevel(packIndex, levelIndex) == StarterLevel && Sale.CheckStarterSale()
        && Preferences.Get(StarterKey, NotOffered) == NotOffered;

    private void GoOn()
    {
        isLock = true;
        if (IsStarterDue)
            OfferStarter();

        StartRoutine(Next());
    }

    private IEnumerator<Wait> Next()
    {
        yield return UntilOnTop();

        if (isReward)
        {
            prize.PunchScale(.15f, .5, swings: 5);
            yield return Wait.For(coinBar.Collect(prize));
            yield return UntilOnTop();

            if (Director.Instance.chapterEnd)
                OfferWordMaster();

            yield return UntilOnTop();
        }

        coinBar.Set();
        if (TZLPageManager.CurrentPage is PlayPage page)
            page.Next();

        if (shownBlock is { IsShown: true })
        {
            shownBlock.TweenScale(0, .2).Ease(Ease.InBack);
            everything.TweenOpacity(0, .2).Ease(Ease.InCubic);
            yield return Wait.Seconds(mode == GAME_MODE.EVENT ? .5 : .25);
        }

        Hide();
    }

    /// <summary>An offer may be open above, or the dictionary: the next level must not begin beneath either.</summary>
    private Wait UntilOnTop() => Wait.Until(() => TZLPopupManager.CurrentPopup == this);

    private void OfferStarter()
    {
        Preferences.Set(StarterKey, Offered);
        Preferences.Save();
        RoreZururo.gameState = GAME_STATE.POPUP;
        coinBar.SetShopIcon(false);
        OfferBundle("StarterBundle", "Starter_Popup_Impression");
    }

    private void OfferWordMaster()
    {
        if (Sale.WordMasterTimeLeft <= TimeSpan.Zero)
        {
            Preferences.Set(Sale.WordMasterOpenKey, 1);
            Preferences.SetDate(Sale.WordMasterStartKey, Run.Clock.Now);
        }

        Director.Instance.chapterEnd = false;
        OfferBundle("WordMaster", "WordMaster_Popup_Impression");
    }

    private void OfferBundle(string bundle, string impression)
    {
        // The sheet of an offer is shorter than the card, which would show below it. Nothing happens on the card after an offer.
        everything.TweenOpacity(0, .2);
        WordCustomLogger.Instance.SendLog(impression, "popup");
        Director.Instance.iapWhere = "popup";
        TZLPopupManager.Show(nameof(PurchasePopup), TZLPageManager.CurrentPage, bundle, _ =>
        {
            coinBar.SetShopIcon(true);
            coinBar.Set();
            coinBar.SetSaleIcon(true);
        });
    }
}
