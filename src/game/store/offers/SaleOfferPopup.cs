/*
 * Sells one offer from Bundle.Limited: the one at the slot Sale gives on entering. BuildBlock
 * draws the sheet, clock and price, and leaves the middle to BuildDeal or BuildBox. ShowSlot keeps
 * the slot in index, and after a purchase OnBought uses index to mark the offer and choose how to
 * close.
 */
using Lexiglade.Look;
using Lexiglade.Shell;

namespace Lexiglade.Store;

/// <summary>Shows the limited offer of the day, and closes with whether it was bought.</summary>
/// <remarks>Nothing opens this popup while <see cref="Sale.CheckSaleOffer"/> returns false.</remarks>
public sealed class SaleOfferPopup : OfferPopup
{
    private const float PriceY = 788;

    /// <summary>
    /// Runs parallel to Bundle.Limited: BuildBlock reads both with the same index, so a fifth offer
    /// needs a fifth title.
    /// </summary>
    private static readonly IReadOnlyList<string> Titles = ["DOUBLE DEAL!", "BOX OF HINTS!", "DOUBLE DEAL!", "BOX OF MAGNIFIERS!"];

    /// <summary>The index of the offer in <see cref="Bundle.Limited"/>.</summary>
    private int index;

    private static string TimeLeft => Sale.SaleOfferTimeLeft > TimeSpan.Zero ? Sale.GetSaleOfferTimeLeft() : "TIME LEFT: 0h 0m 0s";

    public static void Layout(SceneObject root) => root.Add<SaleOfferPopup>().Build([.. Bundle.Limited.Select(offer => offer.Button)]);

    public override void OnWillEnter(object? param) => ShowSlot(Sale.OfferSlot);

    public override string GetWhere() => FormattableString.Invariant($"iap_limitted{Sale.OfferSlot + 1}");

    internal void ShowSlot(int slot)
    {
        // index is kept so that OnBought marks the offer on show, even if Sale.OfferSlot has moved
        // on by then.
        ShowBlock(index = slot);
        Reset();
    }

    protected override void ButtonAction(string name)
    {
        if (name == "Close")
            Hide(false);
        else if (Bundle.Limited.Any(offer => offer.Button == name))
            Buy(name, bought: OnBought);
    }

    protected override void BuildBlock(int index, SceneObject block)
    {
        var offer = Bundle.Limited[index];
        var panel = Sheet(block, 330, PriceY + FootRoom, Titles[index], Tone.Marigold);
        var timeText = panel.Text("Time", "", 25, Tone.Sky.Shade).Put(360, 426);
        timeText.Owner.Add(new EverySecond(() => timeText.Value = TimeLeft));
        // An offer that is neither double nor has goods gets an empty middle. Of several goods,
        // only the first is drawn.
        if (offer.IsDouble)
            BuildDeal(panel, offer);
        else if (offer.Goods is [var good, ..])
            BuildBox(panel, good);

        Price(panel, offer.Button, PriceY);
    }

    private static void BuildDeal(SceneObject panel, Bundle offer)
    {
        // Splits the coins over two windows, 129 to each side of x 360: an offer of 2000 shows
        // 1000 on the left and, after a plus sign, 1000 on the right.
        foreach (var (x, tone, sign) in new[] { (231, Tone.Leaf, ""), (489, Tone.Teal, "+") })
        {
            panel.Window(tone, 238, 260, corner: 28).Put(x, 586);
            panel.Heap(124, offer.Pile, "bulb", "magnifier").Put(x, 640);
            panel.Headline("Count", sign + Bundle.Number(offer.Coins / 2), 38).Put(x, 680);
        }

        panel.Child("Coin").Put(360, 600);
        offer.AddSeal(panel, 116)?.Put(360, 560);
    }

    private static void BuildBox(SceneObject panel, Good good)
    {
        panel.Window(Tone.Sky, corner: 28, light: .5f).Span(112, 456, 608, 716);
        // Three copies of one icon are decoration; the true number is in the Count headline.
        foreach (var (x, y, size) in new[] { (268, 566, 104), (452, 566, 104), (360, 520, 116) })
            panel.Icon("Good", good.Icon, size).Put(x, y);

        panel.Present("Box", "red", 150).Put(360, 640).Openness = 1;
        panel.Headline("Count", good.Count, 50).Put(360, 668);
    }

    private void OnBought()
    {
        Sale.MarkOfferBought(index);
        if (Bundle.Limited[index].IsDouble)
            PayOutAndClose();
        else
            Hide(true);
    }
}
