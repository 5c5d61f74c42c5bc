/*
 * Supplies the backgrounds and small props from which the scenes are put together. Land and rooms
 * are given in page pixels and run past the edges of the page, while Tree, Fence and PotPlant are
 * drawn around their own origin and placed with Put. Most helpers return the Paper so that calls
 * can be chained. They paint at once, so a scene has to call them from the farthest thing to the
 * nearest.
 */
using Lexiglade.Content.Scenes.Seasons;

namespace Lexiglade.Content.Scenes.Events;

/// <summary>The ground in the event pictures: hills, grass, rooms, and what grows there. In page units.</summary>
internal static class Ground
{
    /// <summary>A hill from edge to edge through evenly spaced heights.</summary>
    public static Paper Hill(this Paper p, string top, string low, params float[] heights)
    {
        // The heights are spread from x -10 to 530: six of them stand 108 apart, at -10, 98, 206
        // and so on. At least two are needed, since the step divides by their count less one. A
        // smaller y is a higher point.
        float[] line = [.. heights.SelectMany((y, i) => new[] { -10 + 540f * i / (heights.Length - 1), y })];
        // The lower corners lie at y 334, below the page, so the closing edges of the shape are
        // out of sight.
        var pen = Curve.Follow(new Pen().M(line[0], line[1]), line).L(530, 334).L(-10, 334).Z();
        return p.Layer(pen.ToString(), top, low, heights.Min(), heights.Min() + 110, 5);
    }

    /// <summary>Round bushes far away, standing on y.</summary>
    public static Paper Bushes(this Paper p, string colour, params (float x, float y, float r)[] bushes)
    {
        var pen = new Pen();
        // The puff is round below, so a box from its middle down to y + 3 gives the bush a flat
        // foot. For y 166 and r 32 the box runs from 150 to 169.
        foreach (var (x, y, r) in bushes)
            pen.Puff(x, y - r * .5f, r * 1.2f, r * .8f, 8, .3f)
                .Poly((x - r * 1.1f, y - r * .5f), (x + r * 1.1f, y - r * .5f), (x + r * 1.1f, y + 3), (x - r * 1.1f, y + 3));
        return p.Layer(pen.ToString(), Paper.Pale(colour, .25f), colour, 100, 200, 3);
    }

    /// <summary>Small tufts of grass.</summary>
    public static Paper Tufts(this Paper p, string colour, params (float x, float y, float size)[] tufts)
    {
        // The remainder gives tufts a different second value without chance: whole x of 0 or more
        // yield -8, 0 or 8, as 470 % 3 = 2 gives 8. The same x thus gives the same tuft each time.
        foreach (var (x, y, size) in tufts)
            p.Put(q => q.Grass(colour, x % 3 * 8 - 8), x, y, size);
        return p;
    }

    /// <summary>Meadow flowers no bigger than a dot.</summary>
    public static Paper Specks(this Paper p, string colour, float size, params float[] xy)
    {
        Pen petals = new(), hearts = new();
        // The numbers are read as pairs of x and y, so their count must be even.
        for (int i = 0; i < xy.Length; i += 2)
        {
            // 1.257 is a fifth of a full turn in radians, which spreads five petals evenly around
            // the middle.
            for (int j = 0; j < 5; j++)
                petals.Dot(xy[i] + size * MathF.Cos(j * 1.257f), xy[i + 1] + size * MathF.Sin(j * 1.257f));
            hearts.Dot(xy[i], xy[i + 1]);
        }
        // Dots get their size from the line width. Petal middles are about 1.18 sizes apart and
        // 1.25 wide, so neighbours touch; the hearts come second to lie on top.
        return p.Line(petals.ToString(), colour, size * 1.25f).Line(hearts.ToString(), "#FFC23C", size * 1.1f);
    }

    /// <summary>A small round tree that stands on 0,0, about 100 high; in bloom if it has a colour for it.</summary>
    public static void Tree(this Paper p, string crown, string? bloom = null)
    {
        // The trunk reaches up to -44 and the crown hangs lower than that, so the crown has to be
        // painted second to hide the joint.
        p.Cut("M-7 0C-4-20-4-30-5-44H5C4-30 4-20 7 0z", "#B58468", 2).Cut(new Pen().Puff(0, -66, 38, 36, 9, .2f).ToString(), crown, 4, 3)
            .Fold("M2-102C26-102 42-86 40-64 40-44 26-30 4-30 24-50 22-84 2-102z", .18f);
        if (bloom != null)
            p.Specks(bloom, 3.4f, -26, -76, -12, -90, 8, -76, 24, -90, -10, -58, 16, -54, 31, -68, -28, -52, 4, -97, -32, -64,
                22, -40, 2, -42);
    }

    /// <summary>
    /// Call it before the thing that stands there, or the shadow falls over its feet. A width of 80
    /// gives an oval of 80 by 11.2 around x, y.
    /// </summary>
    public static Paper Shade(this Paper p, float x, float y, float wide, float opacity = .16f) =>
        p.Oval(x, y, wide / 2, wide * .07f, "#0F4B3F", opacity);

    /// <summary>The small painted egg that hides in every picture; it stands on x, y.</summary>
    public static Paper Hidden(this Paper p, float x, float y, string colour, string paint, int pattern, float turn = 0,
        float size = .15f) =>
        p.Put(q => q.Egg(colour, paint, pattern), x, y, size, turn);

    /// <summary>
    /// The light spot is offset up and left by less than half of r, so with its radius of .4 r it
    /// stays inside the eye.
    /// </summary>
    public static Paper Eye(this Paper p, float x, float y, float r) =>
        p.Dot(x, y, r, "#3A241C").Dot(x - r * .3f, y - r * .35f, r * .4f, "#FFFFFF");

    /// <summary>A white fence, 256 wide.</summary>
    public static void Fence(this Paper p)
    {
        p.Cut("M-128-22H128V-8H-128zM-128 20H128V34H-128z", "#F3E3C4", 3);
        // Five pales, 34 wide and 52 apart, cover the rails and leave gaps of 18.
        for (int x = -104; x <= 104; x += 52)
            p.Put(q => q.Cut("M-17 56V-38L0-56 17-38V56z", "#FFFBF0", 4).Fold("M0-56L17-38V56H0z", .2f), x, 0);
    }

    /// <summary>Wall with a faint pattern.</summary>
    public static Paper Wall(this Paper p, string top, string low, string mark)
    {
        p.Air(top, low, 240);
        var dots = new Pen();
        // Odd rows shift by 20, half the distance between dots, which staggers the pattern.
        for (int row = 0; row < 8; row++)
            for (int i = 0; i < 14; i++)
                dots.Dot(14 + i * 40 + row % 2 * 20, 12 + row * 28);
        return p.Line(dots.ToString(), mark, 5, .55f);
    }

    /// <summary>A window onto green hills.</summary>
    public static Paper View(this Paper p, float x, float y, float wide, float high)
    {
        string pane = $"M{x:0} {y:0}h{wide:0}v{high:0}h{-wide:0}z";
        // The hills reach 4 beyond the pane on both sides and below; Inside clips them to it, so
        // no edge shows at the frame. The far hill comes before the near one.
        p.Fill(pane, "#BFE6F4").Inside(pane, q => q
            .Glow(x + wide * .4f, y + high * .4f, wide * .6f, "#FFFFF4", .9f)
            .Put(r => r.Cloud("#FFFFFF"), x + wide * .34f, y + high * .28f, wide * .0016f)
            .Fill(Curve.Through(x - 4, y + high * .7f, x + wide * .3f, y + high * .6f, x + wide * .7f, y + high * .72f, x + wide + 4,
            y + high * .62f) + $"V{y + high + 4:0}H{x - 4:0}z", "#C9EBAE")
            .Fill(Curve.Through(x - 4, y + high * .84f, x + wide * .4f, y + high * .8f, x + wide + 4, y + high * .86f)
                + $"V{y + high + 4:0}H{x - 4:0}z", "#A4D98A"));
        return p;
    }

    /// <summary>
    /// The tulips stand at y -30 and the rim of the pot is at -40, so the pot, painted last, hides
    /// the ends of their stems.
    /// </summary>
    public static void PotPlant(this Paper p) => p
        .Put(q => q.Tulip("#F79AAC"), -8, -30, .6f, -8).Put(q => q.Tulip("#FFD25A"), 12, -30, .54f, 10)
        .Cut("M-28-40H28L20 0H-20z", "#E58A5C", 2)
        .Fold("M2-40H28L20 0H2z", .22f);
}
