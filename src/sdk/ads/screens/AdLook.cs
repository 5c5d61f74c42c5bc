using Lexiglade.Look;
using SkiaSharp;

namespace Lexiglade.Ads;

/// <summary>The common look of all house ads: deep teal paper, so that nobody takes them for the game, and the mark "Ad".</summary>
internal static class AdLook
{
    public static readonly Color Top = Color.Hex("#1C8576"), Bottom = Color.Hex("#0F5F54"), Night = Color.Hex("#062420");
    public static readonly Color Cream = Color.Hex("#FFFDF5"), Mint = Color.Hex("#BFE8D2");

    private const float Light = 400, TileGap = 12, TileRoom = 540, DropsFrom = 70;
    private const double DropsIn = .26, WoodFadesIn = .2;

    /// <summary>The rows of the wood from the back to the front. Count is the number of trees across the stage.</summary>
    private static readonly (float Foot, float High, string Color, int Count)[] Rows =
        [(760, 300, "#16705F", 7), (1010, 340, "#115C4F", 5), (1270, 300, "#0C483E", 6)];

    public static SceneObject AdMark(this SceneObject parent, float size)
    {
        var mark = parent.Flat("Mark", size * 2.3f, size * 1.55f, size * .4f, Cream).Owner;
        mark.Text("Text", "Ad", size, Palette.Forest);
        return mark;
    }

    /// <summary>A wood at dusk over the whole window, with the mark and the game's name.</summary>
    public static void AdGround(this SceneObject page)
    {
        page.Layer("Dusk").Add(new Fill { Gradient = new Gradient(Top, Bottom), CoversWindow = true, TakesPointer = true });
        var wood = page.Figure("Wood", 0, 0, Wood);
        wood.BeyondStage = true;
        wood.Owner.Add(new WindowFit(window => window));
        ShowOnceDrawn(wood).Forget();
        page.AdMark(26).Put(64, 60);
        page.Picture("Emblem", "emblem_glade", 56, 56).Put(278, 1196);
        page.Text("Signature", "Lexiglade", 30, Color.Hex("#D9F3C2"), TextAlign.Left).Put(318, 1196);
    }

    /// <summary>Adds the paper that the fox looks over, and returns its heading.</summary>
    public static Text AdPaper(this SceneObject page, string heading)
    {
        page.Sheet("Paper", corner: 44, lip: 10, shadow: .45f).Span(56, 570, 664, 1010).TakesPointer = true;
        return page.Text("Heading", heading, 26, Palette.Soft).Put(360, 630);
    }

    /// <summary>A row of letter tiles, still hidden, which shrink to fit the paper.</summary>
    public static SceneObject[] AdTiles(this SceneObject page, string word, float y, float largest, Tone tone, bool overWells = false)
    {
        float pitch = Math.Min(largest + TileGap, (TileRoom + TileGap) / word.Length);
        float size = MathF.Floor(pitch * largest / (largest + TileGap)), corner = size * .26f;
        var row = page.Child("Word").Put(360, y);
        return [.. word.Select(Tile)];

        SceneObject Tile(char letter, int i)
        {
            float x = (i - (word.Length - 1) / 2f) * pitch;
            var place = row.Child("Place").At(x, 0);
            if (overWells)
            {
                var well = place.Well("Well", size - 4, size - 4, corner, opacity: 1).At(0, -3).Owner;
                well.Edge("Rim", size - 4, size - 4, corner, Tone.Cream.Lip, 3);
            }

            var tile = place.Sheet("Tile", size, size, corner, tone, size * .08f, .25f).Turned(i % 2 == 0 ? -3 : 3).Owner;
            tile.Label("Letter", $"{letter}", size * .6f, tone);
            return tile.Hidden();
        }
    }

    public static void DropIn(this SceneObject tile, double delay)
    {
        tile.Active = true;
        tile.At(0, DropsFrom).Scaled(0);
        tile.TweenScale(1, DropsIn / 2).Delay(delay).Unscaled();
        tile.TweenY(0, DropsIn).Delay(delay).Ease(Ease.OutBack).Unscaled();
    }

    /// <summary>A picture as large as the window would hold up the ad's first frame, so a worker draws it.</summary>
    private static async Task ShowOnceDrawn(Figure figure)
    {
        figure.Enabled = false;
        await figure.Prepare();
        if (!figure.Exists())
            return;

        figure.Enabled = true;
        await figure.Faded(0).TweenOpacity(1, WoodFadesIn).Unscaled();
    }

    private static Art Wood(Vector2 window) => Arts.Make($"ad wood", window, 0, (canvas, box) =>
    {
        const float Middle = Placing.StageHeight / 2;

        foreach (float size in (float[])[760, 580, 400])
            canvas.Dot(0, Light - Middle, size, Palette.Sunlight.WithAlpha(.07f));

        foreach (var (foot, high, hex, count) in Rows)
        {
            float pitch = Placing.StageWidth / (count - 1), first = -Placing.StageWidth / 2;
            int beside = (int)((box.Right + first) / pitch) + 1;
            for (int i = -beside; i < count + beside; i++)
            {
                // The trees are lowest behind the fox, and rise and fall in the same way beside the stage.
                float share = MathF.Abs(Math.Abs(i) % (count - 1) / (count - 1f) - .5f);
                Pine(canvas, first + i * pitch, foot - Middle, high * (.7f + .6f * share), Color.Hex(hex));
            }

            canvas.Fill(box with { Top = foot - 24 - Middle }, 0, Color.Hex(hex));
        }

        canvas.Glow(0, Light - Middle, 280, Palette.Sunlight.WithAlpha(.45f));
    });

    private static void Pine(SKCanvas canvas, float x, float foot, float high, Color color)
    {
        for (int tier = 0; tier < 3; tier++)
        {
            float top = foot - high + tier * high * .24f, low = top + high * .46f, half = high * (.15f + tier * .055f);
            canvas.Shape($"M{x} {top}L{x + half} {low}H{x - half}z", color);
            canvas.Shape($"M{x} {top}L{x + half} {low}H{x}z", color.Mix(Night, .14f));
        }
    }
}
