namespace Lexiglade.Look;

/// <summary>A button whose icon, label and price stand together in its middle. The letters follow its height and shrink to fit.</summary>
public sealed class TextButton(string label, string? icon, string? coins) : PaperButton(Kit.Round)
{
    private const float CapitalsFrom = 92;

    private Image? coin;
    private (string Label, string? Price, bool Icon, Vector2 Size)? arranged;

    public Text Label { get; private set; } = null!;

    /// <summary>The price behind the coin, or null if the button was made without one. While it is empty, the coin is hidden.</summary>
    public Text? Price { get; private set; }

    protected override float StoneIconOpacity => .5f;

    protected override void OnAttached()
    {
        base.OnAttached();
        Icon = icon == null ? null : Face.Icon("Icon", icon, 0);
        Label = Face.Text("Label", label, 1);
        Label.Capitals = Owner.Size.Y >= CapitalsFrom;
        if (coins != null)
            (coin, Price) = (Face.Icon("Coin", "coin", 0), Face.Text("Price", coins, 1));

        Arrange();
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        Arrange();
    }

    protected override void Dress(Tone shown)
    {
        base.Dress(shown);
        Label.On(shown);
        Price?.On(shown);
    }

    private void Arrange()
    {
        bool hasIcon = Icon is { Owner.Active: true }, hasPrice = Price is { Value: not "" };
        var now = (Label.Value, Price?.Value, hasIcon, Owner.Size);
        if (arranged == now)
            return;

        arranged = now;
        float height = Owner.Size.Y, picture = height * .64f, gap = height * .13f;
        float words = Label.Shrink(height * .43f, Owner.Size.X - height * ((hasIcon ? 1.3f : .6f) + (hasPrice ? 1.2f : 0)));
        Price?.FontSize = Label.FontSize;
        float price = Price?.PreferredWidth ?? 0;
        float before = hasIcon ? picture + gap : 0, after = hasPrice ? 2 * gap + picture + price : 0;

        float left = -(before + words + after) / 2, behind = left + before + words + 2 * gap;
        Icon?.Sized(picture, picture).At(left + picture / 2, 0);
        Label.At(left + before + words / 2, 0);
        coin?.Sized(picture, picture).At(behind + picture / 2, 0).Owner.Active = hasPrice;
        Price?.At(behind + picture + (gap + price) / 2, 0);
    }
}
