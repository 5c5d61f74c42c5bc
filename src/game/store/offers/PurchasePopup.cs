/*
 * Runs the popup for a single offer, from opening to payout. OnWillEnter turns the given type into
 * a block and has the base class show its sheet, which the layout half of the class builds on
 * first use. A click arrives in ButtonAction by the button's name, which decides between closing,
 * buying a bundle and buying the removal of ads. A bought bundle pays out its coins before the
 * popup closes with true.
 */
using Lexiglade.Events;
using Lexiglade.Shell;

namespace Lexiglade.Store;

/// <summary>Shows one offer. Open it with the offer's type, such as "WordMaster". Closes with false if the player declines.</summary>
public sealed partial class PurchasePopup : OfferPopup
{
    private static readonly IReadOnlyList<string> AdsfreeButtons = ["Adsfree", "NewAdsfree"];

    /// <summary>
    /// Build hands these names to the logger, and ButtonAction buys only what is listed here or in
    /// AdsfreeButtons. A button with another name does nothing.
    /// </summary>
    private static readonly IReadOnlyList<string> BundleButtons =
    [
        "StarterBundle", "Starter", "NewStarter", "WeekendBundle", "Weekend1", "Weekend2", "Holiday", "ChallengerBundle", "Challengerpack",
        "WordMaster",
    ];

    private string type = "";

    /// <summary>False once the bundle is bought. The purchase ends the sale, and the countdown would jump to zero.</summary>
    private bool isWordMasterTimer;

    private enum Block
    {
        StarterBundle,
        Weekend1,
        Weekend2,
        Holiday,
        Adsfree,
        NewStarter,
        AdsfreeAfterCard,
        AdsfreeAtBanner,
        Challengerpack,
        ChallengerBundle,
        WeekendBundle,
        WordMaster,
    }

    /// <summary>
    /// An unknown type gives null, which hides all sheets. For "Weekend", a missing index counts as
    /// 1 and so gives Weekend2.
    /// </summary>
    private Block? BlockOfType => type switch
    {
        "StarterBundle" => Block.StarterBundle,
        "Weekend" => Preferences.Get(Sale.WeekendIndexKey, 1) == 0 ? Block.Weekend1 : Block.Weekend2,
        "Holiday" => Block.Holiday,
        "Adsfree" => Block.Adsfree,
        "NewStarter" => Block.NewStarter,
        "NewAdsfree_interstitial" => Block.AdsfreeAfterCard,
        "NewAdsfree_banner" => Block.AdsfreeAtBanner,
        "Challengerpack" => Block.Challengerpack,
        "ChallengerBundle" => Block.ChallengerBundle,
        "WeekendBundle" => Block.WeekendBundle,
        "WordMaster" => Block.WordMaster,
        _ => null,
    };

    public override void OnWillEnter(object? param)
    {
        if (param is string asked)
        {
            type = asked;
            // Has to come first: it may build the seals and confetti that are switched below, and
            // the buttons and notes that Reset updates.
            ShowBlock((int?)BlockOfType);
        }

        isWordMasterTimer = param is "WordMaster";
        popupConfetti?.Active = param is "WordMaster";
        seals.ForEach(seal => seal.Active = Bundle.ShowsDiscounts);
        Reset();
    }

    /// <summary>Closes the popup, even if its type is unknown. There is no sheet with a cross then.</summary>
    public override void OnEscape()
    {
        if (BlockOfType == null)
            Hide(false);
        else
            base.OnEscape();
    }

    /// <summary>
    /// Goes by the type asked for, not by the block. Without a current event, "Holiday" gives just
    /// "season_".
    /// </summary>
    public override string GetWhere() => type switch
    {
        "StarterBundle" or "ChallengerBundle" or "WordMaster" or "WeekendBundle" or "Starter" or "NewStarter" or "Weekend" =>
            Director.Instance.iapWhere,
        "Holiday" => $"season_{EventManager.eventInfo?.eventName.ToLowerInvariant()}",
        "Adsfree" => "iap_adsfree",
        "NewAdsfree_banner" => "banner",
        "NewAdsfree_interstitial" => "interstitial",
        "Challengerpack" => "iap_challengerpack",
        _ => "GetWhere is null",
    };

    protected override void ButtonAction(string name)
    {
        if (name is "Close" or "StarterClose")
            Hide(false);
        else if (AdsfreeButtons.Contains(name))
            BuyAdsfree(name);
        else if (BundleButtons.Contains(name))
            Buy(name, bought: OnBundleBought);
    }

    private static string WeekendTimeInWords()
    {
        // Outside the sale the time left can be negative, such as -10 hours on a Wednesday at
        // 10:00, so zero is used. On Saturday at 10:00 the text says 1d 14h 0m, and seconds appear
        // only in the last 24 hours.
        var left = Sale.CheckWeekSale() ? Sale.WeekendTimeLeft : TimeSpan.Zero;
        return left.Days == 0
            ? FormattableString.Invariant($"TIME LEFT: {left.Hours}h {left.Minutes}m {left.Seconds}s")
            : FormattableString.Invariant($"TIME LEFT: {left.Days}d {left.Hours}h {left.Minutes}m");
    }

    private void OnBundleBought()
    {
        // Must precede the payout, during which the sheet is still visible and its countdown still
        // ticks.
        isWordMasterTimer = false;
        PayOutAndClose();
    }

    /// <summary>Buys the removal of ads. Closes with true even if the purchase fails.</summary>
    private void BuyAdsfree(string name)
    {
        isPurchase = true;
        // Does not use Buy, which would keep the popup open after a failure and expects a payout
        // after a success.
        Checkout.Buy(name, Checkout.PopupPlace, _ =>
        {
            isPurchase = false;
            Hide(true);
        });
    }
}
