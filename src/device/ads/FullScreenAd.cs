/*
 * Spends a loaded ad on its first Show, which opens a riddle for a rewarded ad and a card for any
 * other kind; both sheets end in OnSheetClosed.
 */
namespace Lexiglade.Device;

/// <summary>A loaded interstitial or rewarded video, which can be shown once.</summary>
public sealed class FullScreenAd(AdKind kind, AdUnit unit) : HouseAd(unit)
{
    private bool isSpent;

    public bool CanShow => !isSpent && !IsDestroyed && HouseAds.Mode.Trouble != AdTrouble.Stale;

    public void Show(Action? rewarded = null)
    {
        // Must be read before isSpent is set, since CanShow depends on it.
        bool fails = !CanShow || HouseAds.Mode.Trouble == AdTrouble.Fail;
        isSpent = true;
        if (fails)
        {
            TellFailed("The ad cannot be shown");
            return;
        }

        Unit.State = "showing";
        TellOpened();
        if (kind == AdKind.Rewarded)
        {
            var riddle = AdTexts.Instance.NextRiddle();
            CountImpression(riddle.Answer);
            // Tell delays the reward by a frame and drops it if the ad is destroyed by then.
            new AdRiddle(riddle, () => Tell(() => rewarded?.Invoke()), OnSheetClosed).Begin();
            return;
        }

        var card = AdTexts.Instance.NextCard();
        CountImpression(card.Word);
        new AdCard(card, Click, OnSheetClosed).Open();
    }

    private void OnSheetClosed()
    {
        Unit.State = "closed";
        // In Silent mode the unit still becomes "closed", but Closed is not raised.
        if (HouseAds.Mode.Trouble != AdTrouble.Silent)
            TellClosed();
    }
}
