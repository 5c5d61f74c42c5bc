/*
 * Opens shop popups from a column of buttons for each kind. The sale and the purchase popup are
 * built once, hidden, and each click shows one with its slot or type and then disables its buttons
 * through SellNothing. The rewards take another path, the SDK's popup stack, which needs the
 * templates defined first and is emptied in OnDestroyed.
 */
using Lexiglade.Look;
using Lexiglade.Shell;
using Lexiglade.Store;
using Q7RModule.Quokka;

namespace Lexiglade.Gallery;

/// <summary>Opens the shop's popups that the game never opens. Nothing can be bought here.</summary>
internal sealed class OffersPage : Component
{
    private static readonly IReadOnlyList<string> Types = ["Weekend", "Holiday", "Adsfree", "NewStarter", "Challengerpack"];

    public static void Layout(SceneObject page)
    {
        TillMasterInstance.OpenCatalogueOnly();
        PopupTemplates.Define(StoreScreens.All.SdkPopups);
        page.Add<OffersPage>();
        page.Backdrop("bg_home");
        page.Haze();

        var sale = Popup<SaleOfferPopup>(page, SaleOfferPopup.Layout);
        // The index serves twice, as the button's row and as the slot that the popup shows.
        foreach (var (slot, offer) in Bundle.Limited.Index())
        {
            Opener(page, offer.Button, 190, slot).OnClick(() =>
            {
                sale.Show();
                sale.ShowSlot(slot);
                SellNothing(sale);
            });
        }

        var purchase = Popup<PurchasePopup>(page, PurchasePopup.Layout);
        foreach (var (i, type) in Types.Index())
        {
            // SellNothing comes after Show, and on each opening, so that it has the last word on
            // the buttons.
            Opener(page, type, 530, i).OnClick(() =>
            {
                purchase.Show(type);
                SellNothing(purchase);
            });
        }

        // The count of the limited offers is the first free row under them.
        Opener(page, "Rewards", 190, Bundle.Limited.Count).OnClick(ShowRewards);
    }

    /// <summary>Closes the popup of the rewards. It outlives scenes, and would lie over the gallery's next page.</summary>
    protected override void OnDestroyed()
    {
        PopupUtility.OnSceneChange();
        PopupUtility.OnSceneChangeCompleted();
    }

    /// <summary>
    /// Rows lie 104 apart from 420 down, so row 2 is at 420 + 208 = 628.
    /// </summary>
    private static TextButton Opener(SceneObject page, string name, float x, int row) =>
        page.TextButton($"Open{name}", name, Tone.Cream, 310, 76).Put(x, 420 + 104 * row);

    /// <summary>
    /// The layout must add the T to the root itself, as it is looked up there afterwards. The
    /// canvas has order 1, and the layer stays hidden until a button shows the popup.
    /// </summary>
    private static T Popup<T>(SceneObject page, Action<SceneObject> layout) where T : Component
    {
        var root = page.Layer(typeof(T).Name).Hidden();
        root.Add(new Canvas { Order = 1 });
        layout(root);
        return root.Get<T>()!;
    }

    /// <summary>
    /// Reaches each TextButton in the popup, not just the prices. They stop working, but LooksOff
    /// is set to false to keep their normal look.
    /// </summary>
    private static void SellNothing(Component popup)
    {
        foreach (var price in popup.Owner.GetAllBelow<TextButton>())
            (price.Interactable, price.LooksOff) = (false, false);
    }

    /// <summary>
    /// Does nothing while a popup is open, so repeated clicks cannot stack the rewards. Nothing
    /// waits for the result, hence Forget.
    /// </summary>
    private static void ShowRewards()
    {
        if (PopupUtility.IsNoPopup)
            IapRewardPopup.Show([new("coin", 5000), new("answer", 12), new("board", 12), new("magic", 6)]).Forget();
    }
}
