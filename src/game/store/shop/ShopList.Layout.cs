/*
 * Creates the rows and buttons of the shop's list, all hidden; Sort later chooses, places and
 * shows them. AddTo builds the list for either screen, and Build adds further rows for the popup.
 * The caller must set coinBar before Init, which uses it.
 */
using Lexiglade.Events;
using Lexiglade.Look;

namespace Lexiglade.Store;

internal partial class ShopList
{
    /// <summary>
    /// The note's centre lies NoteY below the upper edge, so at full height it covers 16 to 88 and
    /// ends above the first row at 106.
    /// </summary>
    private const float NoteY = 52, NoteHeight = 72, PayersNoteHeight = 46;

    private ShopRow newStarterObj = null!, weekendObj = null!, wordMasterObj = null!;
    private ShopRow[] bundleObjs = [], shopObjs = [], saleOfferObjs = [];
    private ShopRow? holidayObj;
    private SceneObject purchaseAdsText = null!, removeAdsObj = null!, practiceText = null!, moreButton = null!, restoreButton = null!;

    /// <summary>Adds the list to a stage canvas.</summary>
    /// <param name="bottom">The y of the list's lower edge, in stage coordinates.</param>
    /// <param name="screen">The page or the popup.</param>
    public static ShopList AddTo(SceneObject canvas, float bottom, Component screen, Action<SceneObject> onButton)
    {
        var view = canvas.PageList("Rows", bottom);
        // screen must be set before Build, which reads IsPopup from it.
        var list = new ShopList { scrollRect = view, screen = screen };
        list.Build(view.Content, onButton);
        // Includes inactive rows, because each row is still hidden at this point.
        list.Rows = [.. view.Content.GetAllBelow<ShopRow>(includeInactive: true)];
        view.Moved += _ => list.Cull();
        return view.Owner.Add(list);
    }

    private void Build(SceneObject content, Action<SceneObject> onButton)
    {
        purchaseAdsText = content.Flat("Note", 496, NoteHeight, 23, Color.White.WithAlpha(.7f)).Anchored(Anchors.Top, Anchors.Center).Owner;
        // Groups the icon and text about ads, so that HideRemoveAds can switch both off at once.
        removeAdsObj = purchaseAdsText.Child("RemovesAds").At(0, 14);
        removeAdsObj.Icon("Icon", "no_ads", 48).At(-198, -14);
        removeAdsObj.Note("Text", "Every purchase also removes the ads", 21, Palette.Forest, TextAlign.Left).At(-166, 0);
        practiceText = purchaseAdsText.Note("Practice", Checkout.PracticeNote, 21, Tone.Sky.Lip).At(22, -15).Owner;

        newStarterObj = Card(Bundle.Starter);
        weekendObj = Card(Bundle.Weekend, () => Sale.ClockOf(Sale.WeekendTimeLeft));
        wordMasterObj = Card(Bundle.WordMaster, () => Sale.ClockOf(Sale.WordMasterTimeLeft));
        // Keeps the order of Bundle.Permanent. Sort picks the short list by index, 2 and 0 for
        // payers and 0 and 1 for others, so at least three bundles are needed.
        bundleObjs = [.. Bundle.Permanent.Select(bundle => Card(bundle))];
        shopObjs = [.. Bundle.CoinPacks.Select(Slim)];
        moreButton = Button("MoreOffer", "More offers", Tone.Sky, 330, 72);
        restoreButton = Button("Restore", "Restore", Tone.Cream, 220, 64);
        // On the page, holidayObj stays null and saleOfferObjs empty. SortOffers tests holidayObj
        // before it indexes saleOfferObjs.
        if (!IsPopup)
            return;

        saleOfferObjs = [.. Bundle.Limited.Select(bundle => Card(bundle, () => Sale.ClockOf(Sale.SaleOfferTimeLeft)))];
        holidayObj = Card(Bundle.Holiday, () => EventManager.GetRemainDate(""));
        Slim(Bundle.Adsfree);

        // The pitch also decides the look: ShopRow builds a card with a window for CardPitch and a
        // slim row otherwise.
        ShopRow Card(Bundle bundle, Func<string>? timeLeft = null) => ShopRow.AddTo(content, bundle, ShopRow.CardPitch, onButton, timeLeft);
        ShopRow Slim(Bundle bundle) => ShopRow.AddTo(content, bundle, ShopRow.SlimPitch, onButton);

        SceneObject Button(string name, string label, Tone tone, float width, float height) =>
            content.TextButton(name, label, tone, width, height).Anchored(Anchors.Top, Anchors.Center).OnClick(onButton).Hidden().Owner;
    }

    /// <summary>Removes the line about ads from the note, for a player who has paid.</summary>
    private void HideRemoveAds()
    {
        // Stops FollowPayer from calling this again on each update.
        isBanner = true;
        removeAdsObj.Active = false;
        purchaseAdsText.Sized(410, PayersNoteHeight);
        // Practice was the lower of two lines, and moves to the middle now that it stands alone.
        practiceText.At(0, 0);
    }
}
