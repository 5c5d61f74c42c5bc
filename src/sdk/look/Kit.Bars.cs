using Tessel;

namespace Lexiglade.Look;

// The bars at the top and at the foot of a page, bars that fill, and small tags.
public partial class Kit
{
    /// <summary>How wide a page's title may be while the coin bar leaves it enough room.</summary>
    internal const float TitleRoom = 244;

    internal const float CoinBarRight = 696;

    private const float TabPitch = 137.5f;

    private static readonly IReadOnlyList<(string Name, string Icon)> Tabs =
        [("Shop", "cart"), ("Chapters", "map"), ("Home", "home"), ("Teams", "team"), ("Leaders", "trophy")];

    /// <summary>The round button at the upper left of a page, at its usual place. The icon "close" makes it the cross.</summary>
    public static PaperButton CornerButton(this SceneObject page, string name, string icon = "setting") =>
        (icon == "close" ? page.CloseButton(name) : page.RoundButton(name, icon)).Put(64, 60).AtHead();

    /// <summary>The title of a page, at its usual place.</summary>
    public static Text PageTitle(this SceneObject page, string title) =>
        page.Headline("Title", title, 42).Fit(TitleRoom).Put(Placing.StageWidth / 2, 60).AtHead();

    /// <summary>The balance at the upper right of a page, at its usual place. It grows to the left.</summary>
    public static CoinPill CoinBar(this SceneObject page, string coins, bool shop = true, string name = "CoinBar")
    {
        var bar = page.Sheet(name, 0, 52, Round, lip: 5).Anchored(Anchors.Center, Anchors.Right).Put(CoinBarRight, 60).Owner.AtHead();
        var plus = bar.Figure("Plus", 38, 38, size => Arts.Stud(size, Tone.Leaf)).FromRight(27).Owner;
        plus.Icon("Icon", "plus", 32);
        return bar.Add(new CoinPill(plus)
        {
            Coin = bar.Icon("Coin", "coin", 60).FromLeft(24),
            Label = bar.Text("Coins", coins, 28, align: TextAlign.Left).FromLeft(60),
            Sale = bar.Badge("Sale", "SALE", Tone.Coral, size: 19).FromRight(124, -32).Hidden(),
            Button = bar.Add<TZLButtonGraphics>(),
            LeadsToShop = shop,
        });
    }

    /// <summary>Where the middle of a tab lies on the stage.</summary>
    public static float TabX(int index) => Placing.StageWidth / 2 + (index - Tabs.Count / 2) * TabPitch;

    /// <summary>The five tabs at the foot of the main menu, at their usual place.</summary>
    public static Choices TabBar(this SceneObject page, int open = 2, string name = "Tabs")
    {
        var bar = page.Child(name).Span(0, 1166, Placing.StageWidth, Placing.StageHeight).AtFoot();
        var paper = bar.Sheet("Paper", corner: 34, lip: 0, shadow: .35f).Anchored(Anchors.Top);
        (paper.BeyondStage, paper.TakesPointer) = (true, true);
        paper.Owner.Add(new WindowFit(_ => TabPaperSize));

        var tabs = bar.Add(new Choices(bar.Sheet("Open", 128, 116, 30, Tone.Leaf, lip: 8).Put(TabX(open), 1206).Owner));
        foreach (var (i, (title, sprite)) in Tabs.Index())
        {
            var tab = bar.Child(title).Sized(TabPitch, 114).Put(TabX(i), 1223);
            var (icon, label) = (tab.Icon("Icon", sprite, 60), tab.Note("Label", title));
            tabs.Add(tab, isOpen => DressTab(icon, label, isOpen));
        }

        tabs.JumpTo(open);
        return tabs;
    }

    /// <summary>A progress bar with a text in the middle. <paramref name="steps"/> marks that many equal parts.</summary>
    public static ProgressBar ProgressBar(
        this SceneObject parent, string name, float width, float height, Tone tone, float share = 0, string text = "", int steps = 0) =>
        parent.Child(name).Sized(width, height).Add(new ProgressBar(text) { Tone = tone, Share = share, Steps = steps });

    /// <summary>A small tag: count, price, discount, state.</summary>
    public static Badge Badge(this SceneObject parent, string name, string text, Tone tone, string? icon = null, float size = 22)
    {
        var tag = parent.Child(name).Sized(0, size + 14);
        var picture = tag.Icon("Icon", icon ?? "coin", size * 1.36f).FromLeft(size * .86f);
        return tag.Add(new Badge(picture) { Label = tag.Text("Label", text, size), Tone = tone, Icon = icon, LeastWidth = size + 18 });
    }

    /// <summary>The time left, on a pill with a clock over its left end. If aligned right, the pill ends at its position.</summary>
    public static Countdown Countdown(
        this SceneObject parent, string name, string text, float size = 24, TextAlign align = TextAlign.Center, Tone? tone = null)
    {
        float height = size * 1.7f;
        var timer = parent.Child(name).Sized(0, height).Anchored(Anchors.Center, PivotFor(align));
        var paper = timer.Child("Paper").Stretched(left: height * .3f).Add<Figure>();
        return timer.Add(new Countdown(paper)
        {
            Label = timer.Text("Label", text, size, align: TextAlign.Left).FromLeft(height * 1.12f),
            Clock = timer.Icon("Clock", "clock", height * 1.3f).FromLeft(height * .5f),
            Padding = height * 1.6f,
            Tone = tone ?? Tone.Sky,
        });
    }

    /// <summary>A scalloped seal for a discount, a little askew.</summary>
    public static Labelled Seal(this SceneObject parent, string name, string text, float size)
    {
        var seal = parent.Figure(name, size, size, Arts.Seal).Turned(-12).Owner;
        return seal.Add(new Labelled { Label = seal.Label("Label", text, size * .29f, Tone.Coral) });
    }

    /// <summary>Words on a cream pill that is as wide as they need.</summary>
    public static Pill Pill(
        this SceneObject parent, string name, string text, float size, float height, float padding = 56, float shadow = .25f)
    {
        var paper = parent.Sheet(name, 0, height, Round, lip: 5, shadow: shadow).Owner;
        return paper.Add(new Pill { Label = paper.Text("Label", text, size), Padding = padding });
    }

    /// <summary>
    /// Above a banner, the tab bar is as wide as the banner. Otherwise it is wider than the stage, which hides its lower corners.
    /// </summary>
    private static Vector2 TabPaperSize =>
        new(Placing.StageWidth + (ScreenRoom.Insets.Bottom > -View.RoomAbove ? 0 : 20), 164);

    private static void DressTab(Image icon, Text label, bool open)
    {
        var (size, iconY, labelY) = open ? (82, 33, -21) : (60, 13, -32);
        icon.Sized(size, size).At(0, iconY);
        label.At(0, labelY).FontSize = open ? 21 : 19;
        label.Chosen(open, Lettering.Plain, Color.Hex("#7A6B4E"));
    }
}
