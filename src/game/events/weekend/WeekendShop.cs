using Corvella.Promotion;
using Lexiglade.Puzzle;
using Lexiglade.Rewards;
using Lexiglade.Store;
using Tessel;

namespace Lexiglade.Events;

/// <summary>The shop behind the coin bar of the weekend game's popups. Who buys nothing may be offered coins for a video.</summary>
internal static class WeekendShop
{
    public static void Open(CoinBar coinBar) => TZLPopupManager.Show(ShopPopup.PopupName, TZLPageManager.CurrentPage, hasBought =>
    {
        bool offersCoins = hasBought is not true && RoreZururo.CheckRewardPopupState("store") && AdManager.Instance.IsPossibleToShowVideo();
        Refresh(coinBar, withSale: !offersCoins);
        if (offersCoins)
            TZLPopupManager.Show(nameof(RewardPopup), TZLPageManager.CurrentPage, "store", _ => Refresh(coinBar, withSale: true));
    });

    public static void Refresh(CoinBar coinBar, bool withSale)
    {
        coinBar.Set();
        coinBar.SetSaleIcon(withSale);
    }
}
