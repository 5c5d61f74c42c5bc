using Lexiglade.Look;
using Lexiglade.Shell;

namespace Lexiglade.Store;

/// <summary>One product in the shop's list. The row is built when it is first shown, or by <see cref="Prepare"/>.</summary>
internal sealed class ShopRow : Component
{
    /// <summary>The distance from one row to the next, after a card with a window and after a slim row.</summary>
    public const float CardPitch = 286, SlimPitch = 150;

    private const float Width = 656, CardHeight = 257, SlimHeight = 127;

    /// <summary>
    /// Rows are still drawn up to this far outside the view. Their seals and shadows stick out, and the view grows if the banner is hidden.
    /// </summary>
    private const float SightMargin = 130;

    private readonly Canvas canvas = new();
    private Bundle bundle = null!;
    private Action<SceneObject> onButton = null!;
    private Func<string>? timeLeft;
    private Text? priceText;
    private SceneObject? seal;

    public required float Pitch { get; init; }

    /// <summary>Adds a hidden row, anchored to the upper edge of a list.</summary>
    /// <param name="timeLeft">Returns the text of the countdown. Null for a product that is always on sale.</param>
    public static ShopRow AddTo(
        SceneObject list, Bundle bundle, float pitch, Action<SceneObject> onButton, Func<string>? timeLeft = null) =>
        list.Child($"{bundle.Button}Row").Hidden().Anchored(Anchors.Top, Anchors.Center).Sized(Width, pitch == CardPitch ? CardHeight : SlimHeight)
            .Add(new ShopRow { Pitch = pitch, bundle = bundle, onButton = onButton, timeLeft = timeLeft });

    /// <summary>Builds the row if that has not been done yet.</summary>
    public void Prepare()
    {
        if (priceText != null)
            return;

        priceText = (Pitch == CardPitch ? BuildCard() : BuildSlim()).OnClick(onButton).Label;
        Refresh();
    }

    public void Refresh()
    {
        if (priceText != null)
            CommonFunc.SetPrice(priceText);

        seal?.Active = bundle.IsDouble || Bundle.ShowsDiscounts;
    }

    /// <summary>Replaces the product, or updates the row if the product's goods or look have changed.</summary>
    public void Change(Bundle changed)
    {
        (bundle, priceText, seal) = (changed, null, null);
        Owner.DestroyChildren();
        if (Owner.IsShown)
            Prepare();
    }

    /// <summary>Stops drawing the row while it is out of view.</summary>
    /// <param name="view">The visible part of the list.</param>
    public void Cull(Rect view) =>
        canvas.Enabled = Math.Abs(Owner.LocalPosition.Y - view.Center.Y) < (view.Size.Y + Pitch) / 2 + SightMargin;

    protected override void OnAttached() => Owner.Add(canvas);
    protected override void OnEnabled() => Prepare();

    /// <summary>Builds a card with a window. The card of an offer is coloured, and that of any other bundle is cream.</summary>
    private TextButton BuildCard()
    {
        bool isOffer = bundle.Figure != null || timeLeft != null;
        var (tone, goods) = (isOffer ? bundle.Tone : Tone.Cream, bundle.Goods);
        Owner.Sheet("Card", tone: tone, shadow: .26f).Stretched();
        bundle.ShowIn(Place(Owner.Window(bundle.Tone, 260, 229, corner: 20).Owner, 176, 128.5f), hasClock: timeLeft != null);
        if (timeLeft is { } read)
        {
            var clock = Owner.Countdown("Time", read(), 22);
            Place(clock.Owner, 176, 221).Add(new EverySecond(() => clock.Value = read()));
        }

        if ((seal = bundle.AddSeal(Owner, 92)) != null)
            Place(seal, 68, 30);

        Place(Owner.Label("Title", bundle.Title, 30, tone, TextAlign.Left).Fit(340).Owner, 328, 38);
        if (isOffer)
            Place(Owner.Flat("Slip", 352, 98, 20, Tone.Cream.Top.WithAlpha(.94f)).Owner, 498, 113);

        if (goods.Length > 1)
        {
            Place(Owner.Goods("Main", goods[..1], 46, align: TextAlign.Left), 334, 91);
            Place(Owner.Goods("Boosters", goods[1..], 40, Palette.Soft, TextAlign.Left, gap: 12), 334, 137);
        }
        else
        {
            Place(Owner.Goods("Main", goods, 76, align: TextAlign.Left), 340, 113);
        }

        Place(Owner.Child("Coin"), 357, 91);
        return PriceButton(499, 206, 342, 64);
    }

    private TextButton BuildSlim()
    {
        bool isCoins = bundle.Coins > 0;
        Owner.Sheet("Card", shadow: .24f).Stretched();
        Place(Owner.Well("Well", 144, 99, corner: 20).Owner, 118, 63.5f);
        Place(Owner.Icon(isCoins ? "Coin" : "Icon", bundle.Pile, isCoins ? 112 : 92).Owner, 118, isCoins ? 60 : 62);
        var (title, size) = isCoins ? (Bundle.Number(bundle.Coins), 40) : (bundle.Title, 32);
        Place(Owner.Text("Title", title, size, align: TextAlign.Left).Owner, 216, 49);
        Place(Owner.Note("Note", isCoins ? "coins" : "for good", align: TextAlign.Left).Owner, 217, 88);
        return PriceButton(566, 61, 208, 68);
    }

    private TextButton PriceButton(float x, float y, float width, float height)
    {
        var button = Owner.TextButton(bundle.Button, "", Tone.Marigold, width, height);
        Place(button.Owner, x, y);
        return button;
    }

    /// <summary>Places a part of the row. x is that on the stage, and y is the distance from the row's upper edge.</summary>
    private SceneObject Place(SceneObject part, float x, float y) => part.At(x - Placing.StageWidth / 2, Owner.Size.Y / 2 - y);
}
