using Lexiglade.Shell;

namespace Lexiglade.Store;

/// <summary>The shop and its offers. The shop's tab is a part of the home page.</summary>
public static class StoreScreens
{
    public static Screens All => new()
    {
        Popups =
        [
            new(ShopPopup.PopupName, ShopPopup.Layout),
            new(nameof(PurchasePopup), PurchasePopup.Layout),
            new(nameof(SaleOfferPopup), SaleOfferPopup.Layout),
        ],
        SdkPopups = [new(nameof(IapRewardPopup), IapRewardPopup.Layout)],
    };
}
