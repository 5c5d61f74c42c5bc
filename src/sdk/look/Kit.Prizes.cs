namespace Lexiglade.Look;

// Goods, gift boxes and flying coins. Each good is a child with the name of its icon, and holds an "Icon" and a "Count".
public partial class Kit
{
    /// <summary>Icons with their counts in a row. Its object is as wide as the row.</summary>
    public static SceneObject Goods(
        this SceneObject parent, string name, IEnumerable<Good> goods, float size, Color? color = null, TextAlign align = TextAlign.Center,
        float gap = 14)
    {
        var row = parent.Child(name).Anchored(Anchors.Center, PivotFor(align));
        float x = 0;
        foreach (var good in goods)
        {
            var item = row.Child(good.Icon).Anchored(Anchors.Left).At(x + size / 2, 0);
            item.Icon("Icon", good.Icon, size);
            x += size + 5 + item.Text("Count", good.Count, size * .6f, color, TextAlign.Left).At(size / 2 + 5, -1).PreferredWidth + gap;
        }

        return row.Sized(Math.Max(0, x - gap), size);
    }

    /// <summary>Goods as tiles of one width, with the icon above the count.</summary>
    public static SceneObject GoodsTiles(this SceneObject parent, string name, IReadOnlyList<Good> goods, float width, float height)
    {
        const float Gap = 12;
        var row = parent.Child(name).Sized(width, height);
        float pitch = (width + Gap) / goods.Count;
        foreach (var (i, good) in goods.Index())
        {
            var tile = row.Well(good.Icon, pitch - Gap, height, corner: 24).At((i - (goods.Count - 1) / 2f) * pitch, 0).Owner;
            tile.Icon("Icon", good.Icon, height * .57f).At(0, height * .13f);
            tile.Text("Count", good.Count, height * .23f).Fit(pitch - 2 * Gap).At(0, -height * .32f);
        }

        return row;
    }

    /// <summary>Goods that float in an arch, each in its glow, as above an opened box. The place is that of the middle one.</summary>
    public static SceneObject FloatingGoods(this SceneObject parent, string name, IReadOnlyList<Good> goods)
    {
        var arch = parent.Child(name);
        foreach (var (i, good) in goods.Index())
        {
            float off = i - (goods.Count - 1) / 2f, size = good.Icon == "coin" ? 150 : 118;
            var item = arch.Child(good.Icon).Sized(size, size).At(off * (goods.Count > 3 ? 150 : 170), -off * off * (goods.Count > 3 ? 20 : 36));
            item.Glow(size * .8f, Color.Hex("#FFF8D8"), .5f);
            item.Icon("Icon", good.Icon, size);
            item.Headline("Count", good.Count, 44).At(0, -size * .64f);
        }

        return arch;
    }

    /// <summary>A present in two pieces.</summary>
    /// <param name="color">"red", "green" or "blue".</param>
    public static Present Present(this SceneObject parent, string name, string color, float size) =>
        parent.Child(name).Sized(size, size).Add(new Present(color));

    /// <summary>
    /// A gift box over a curtain, in rays and leaves, with its goods above it. The screen adds the ribbon and the button.
    /// </summary>
    public static OpenedGift OpenedGift(this SceneObject page, string name, IReadOnlyList<Good> goods, string color = "red")
    {
        var layer = page.Layer(name);
        layer.Curtain(opacity: .88f);
        var light = layer.Layer("Light");
        light.Rays(430).Put(360, 500);
        light.Leaves(360, 360, count: 36, seed: 3).Put(360, 520);
        return layer.Add(new OpenedGift(light)
        {
            Box = layer.Present("Box", color, 250).Put(360, 760),
            Goods = layer.FloatingGoods("Goods", goods).Put(360, 440),
        });
    }

    /// <summary>A coin with its own shadow, which leaves a golden trail wherever it is moved.</summary>
    public static SceneObject FlyingCoin(this SceneObject parent, string name = "Coin")
    {
        var coin = parent.Child(name).Sized(60, 60);
        coin.Add<CoinTrail>();
        coin.Figure("Shadow", 46, 46, size => Arts.Shadow(size, Round, .3f, drop: 8, blur: 5));
        coin.Icon("Icon", "coin", 60);
        return coin;
    }
}
