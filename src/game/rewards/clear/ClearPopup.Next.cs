using Lexiglade.Analytics;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Lexiglade.Store;
using Tessel;

namespace Lexiglade.Rewards;

// Goes on to the next level. Before that, the coins fly in, and an offer may open.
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

    /// <summary>Waits until no popup is open above this one, such as an offer or the dictionary.</summary>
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
        // Hides this popup, whose sheet is longer than that of an offer and would show below it. It is not needed after the offer.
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
