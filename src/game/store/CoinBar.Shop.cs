using Corvella.Promotion;
using Lexiglade.Puzzle;
using Lexiglade.Rewards;
using Tessel;

namespace Lexiglade.Store;

// Opens the shop from the coin bar.
public partial class CoinBar
{
    private const string VideoPlace = "store";

    /// <summary>Opens the shop. A player who buys nothing may then be offered coins for watching a video.</summary>
    /// <param name="back">Called when the shop and that offer have closed.</param>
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

    /// <summary>Updates the number of coins and the mark of a sale.</summary>
    public void Refresh()
    {
        Set();
        SetSaleIcon(true);
    }
}
