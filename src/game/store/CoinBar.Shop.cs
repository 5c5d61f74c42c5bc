using Corvella.Promotion;
using Lexiglade.Puzzle;
using Lexiglade.Rewards;
using Tessel;

namespace Lexiglade.Store;

// The way from a coin bar to the shop and back.
public partial class CoinBar
{
    private const string VideoPlace = "store";

    /// <summary>Opens the shop over the page or popup that the bar is on. Who buys nothing may be offered coins for a video.</summary>
    /// <param name="back">Called when the player is back from both.</param>
    public void OpenShop(Action? back = null) => TZLPopupManager.Show(ShopPopup.PopupName, TZLPageManager.CurrentPage, hasBought =>
    {
        Refresh();
        if (hasBought is not false || !RoreZururo.CheckRewardPopupState(VideoPlace) || !AdManager.Instance.IsPossibleToShowVideo())
        {
            back?.Invoke();
            return;
        }

        SetSaleIcon(false);
        TZLPopupManager.Show(nameof(RewardPopup), TZLPageManager.CurrentPage, VideoPlace, _ =>
        {
            Refresh();
            back?.Invoke();
        });
    });

    /// <summary>Shows balance and sale as they are now.</summary>
    public void Refresh()
    {
        Set();
        SetSaleIcon(true);
    }
}
