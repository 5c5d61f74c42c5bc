using Lexiglade.Shell;

namespace Lexiglade.Store;

/// <summary>The shop and its offers.</summary>
public static class StoreScreens
{
    public static Screens All => new()
    {
        NotBuilt =
        [
            NotBuiltPopup.Named("NewShopPopup", result: false),
            NotBuiltPopup.Named("PurchasePopup", result: false),
            NotBuiltPopup.Named("SaleOfferPopup", result: false),
        ],
    };
}
