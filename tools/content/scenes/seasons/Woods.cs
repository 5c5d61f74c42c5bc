/*
 * Draws hedges, trees, posts and grass as path strings, written out or built with a Pen, and puts
 * them on a Paper. Y grows downward, so heights are subtracted from a foot, and x = 360 is the
 * middle of a stage 720 wide. Hedge, Grove and Birch each start a Random from their seed, so the
 * order of the draws decides the shape. Grove lets Pine or LeafTree add each tree to shared Pens,
 * which it draws together at the end.
 */
using static Lexiglade.Content.Scenes.Seasons.Paper;

namespace Lexiglade.Content.Scenes.Seasons;

/// <summary>Trees and ground: the layers behind and below the near things. All in page units.</summary>
internal static class Woods
{
    /// <summary>A hedge of round crowns, lower in the middle.</summary>
    public static Paper Hedge(this Paper p, string top, string low, float foot, float high, int seed)
    {
        var random = new Random(seed);
        // Before Growth, the crest rises from .42 of high in the middle to all of it 330 units
        // away: with high 100, it is 42, then 71 at 165 units, then 100.
        float Crest(float x) => foot - high * (.42f + .58f * Math.Min(1, MathF.Abs(x - 360) / 330)) * Growth(x, seed);
        var pen = new Pen().M(Panorama.Left, 1300).L(Panorama.Left, Crest(Panorama.Left));
        // Only the width of each crown moves x on, so high must be above zero for the loop to end.
        for (float x = Panorama.Left; x < Panorama.Right;)
        {
            float wide = high * (.42f + .3f * random.NextSingle()), end = x + wide;
            float peak = Crest(x + wide / 2) - wide * (.2f + .2f * random.NextSingle());
            // The end lies .16 of high below the crest, which leaves a notch between two crowns.
            pen.C(x - wide * .02f, peak, end + wide * .02f, peak, end, Crest(end) + high * .16f);
            x = end;
        }
        return p.Layer(pen.L(Panorama.Right, 1300).Z().ToString(), top, low, foot - high, foot + 100, 8);
    }

    /// <summary>Pointed trees, 'p' pine or 'l' leaf, that leave a glade open in the middle.</summary>
    public static Paper Grove(this Paper p, char kind, string top, string low, float foot, float high, float gap, int seed)
    {
        var random = new Random(seed);
        // The ground is lowest at x = 360, .08 of high below foot, and equally far above foot at x
        // = 0 and 720.
        float Ground(float x) => foot + high * .08f * MathF.Cos((x - 360) / 360 * MathF.PI);
        // Fifteen points from x = -1005 to 1725, stored flat as x, y, x, y; line[^2] is therefore
        // the last x.
        float[] line = [.. Enumerable.Range(-7, 15).Select(i => 360 + i * 195f).SelectMany(x => new[] { x, Ground(x) })];
        var all = Curve.Follow(new Pen().M(line[0], 1300).L(line[0], line[1]), line).L(line[^2], 1300).Z();
        Pen folds = new(), ribs = new();
        for (float x = Panorama.Left; x < Panorama.Right; x += high * .3f * (.85f + .45f * random.NextSingle()))
        {
            // The height is drawn before the gap test, so skipped places use up random numbers too
            // and a new gap does not move the other trees. With gap 150, a tree 300 from the
            // middle gets .6 + .4 * .75 = .9 of high before the other factors.
            float off = MathF.Abs(x - 360),
                tall = high * (.6f + .4f * Math.Clamp((off - gap) / 200, 0, 1)) * (.86f + .28f * random.NextSingle())
                    * Growth(x, seed);
            if (off < gap || Growth(x, seed) < .66f)
                continue;
            // Feet go 12 units below the ground line, so that no trunk ends above a slope.
            if (kind == 'p')
                Pine(all, folds, x, Ground(x) + 12, tall);
            else
                LeafTree(all, folds, ribs, x, Ground(x) + 12, tall);
        }
        p.Layer(all.ToString(), top, low, foot - high, foot + high * .2f, 3 + high * .014f).Fill(folds.ToString(), Deep(low, 1), .13f);
        return ribs.Any ? p.Line(ribs.ToString(), Deep(low, .8f), high * .013f, .3f) : p;
    }

    /// <summary>1 on the stage; in the wings woods rise and sink.</summary>
    private static float Growth(float x, int seed) =>
        float.Lerp(1, .8f + .26f * Panorama.Swell(x / 1.4f, seed), Math.Min(1, Panorama.Outward(x) * 4));

    private static void Pine(Pen all, Pen folds, float x, float foot, float high)
    {
        const int tiers = 4;
        float top = foot - high, step = high * .96f / tiers;
        float Wide(int tier) => high * .2f * (.34f + .66f * tier / tiers);
        void Right(Pen pen)
        {
            for (int i = 1; i <= tiers; i++)
            {
                // Tier i ends at its full width, then cuts back to .45 of it slightly higher up,
                // where the next tier starts.
                pen.Q(x + Wide(i) * .3f, top + step * (i - .3f), x + Wide(i), top + step * i);
                if (i < tiers)
                    pen.L(x + Wide(i) * .45f, top + step * (i - .08f));
            }
        }
        all.M(x, top);
        Right(all);
        all.L(x + high * .025f, top + high * .94f).L(x + high * .025f, foot).L(x - high * .025f, foot)
            .L(x - high * .025f, top + high * .94f);
        // The same tiers mirrored from the bottom up; i - 1.08 is the notch height of tier i - 1,
        // and the first tier ends at the tip.
        for (int i = tiers; i > 0; i--)
        {
            all.L(x - Wide(i), top + step * i)
                .Q(x - Wide(i) * .3f, top + step * (i - .3f), i > 1 ? x - Wide(i - 1) * .45f : x, i > 1 ? top + step * (i - 1.08f) : top);
        }
        all.Z();
        folds.M(x, top);
        Right(folds);
        folds.L(x, top + high * .94f).Z();
    }

    /// <summary>A tree shaped like a leaf whose middle rib is the trunk.</summary>
    private static void LeafTree(Pen all, Pen folds, Pen ribs, float x, float foot, float high)
    {
        float top = foot - high, w = high * .22f, chin = foot - high * .16f;
        // Leaves the pen at the crown's lower right, so each caller closes the shape its own way:
        // around the trunk or straight up the middle.
        Pen Half(Pen pen) => pen.M(x, top).C(x + w * .3f, top + high * .12f, x + w, chin - high * .56f, x + w, chin - high * .3f)
            .C(x + w, chin - high * .08f, x + w * .5f, chin, x + w * .08f, chin);
        Half(all).L(x + w * .1f, foot).L(x - w * .1f, foot).L(x - w * .08f, chin)
            .C(x - w * .5f, chin, x - w, chin - high * .08f, x - w, chin - high * .3f)
            .C(x - w, chin - high * .56f, x - w * .3f, top + high * .12f, x, top).Z();
        Half(folds).L(x, chin).Z();
        // Grove varies heights, so one grove can hold trees with and without ribs.
        if (high < 240)
            return;
        ribs.M(x, foot).L(x, top + high * .28f);
        foreach (float t in new[] { .34f, .52f })
            ribs.M(x - w * .5f, foot - high * (t + .1f)).L(x, foot - high * t).L(x + w * .5f, foot - high * (t + .1f));
    }

    /// <summary>Boughs that reach in from both sides, and the trunks just beside the stage that they grow from.</summary>
    public static Paper Boughs(this Paper p, string bark, Action boughs)
    {
        const int Beside = 50;
        // Trunks at -870, -50, 770 and 1590 stand 820 apart, the stage plus Beside on both sides.
        foreach (int x in new[] { -Beside, 720 + Beside, -720 - 3 * Beside, 1440 + 3 * Beside })
            p.Put(q => q
                .Layer("M-28-10H28C30 500 34 1100 52 1290H-52C-34 1100-30 500-28-10z", Pale(bark, .42f), Pale(bark, .1f), 0, 1200, 6)
                .Fill("M4-10H28C30 500 34 1100 52 1290H10z", Deep(bark, 1), .25f)
                .Line("M-12 420v110M-4 640v70M-16 800v130M-8 180v60", Deep(bark, .8f), 5, .35f), x, 0);
        return p.Repeated(boughs, Beside);
    }

    /// <summary>Posts just beside the stage, for cords that hang at this height.</summary>
    public static Paper Posts(this Paper p, string wood, float top) => p.Repeated(() =>
    {
        foreach (int x in new[] { -30, 750 })
            p.Cut($"M{x - 10} {top - 20}h20V1290h-20z", wood).Fold($"M{x} {top - 20}h10V1290h-10z").Dot(x, top - 28, 17, Pale(wood));
    });

    /// <summary>A birch trunk from the foot of the page to its top.</summary>
    public static Paper Birch(this Paper p, float x, float wide, int seed)
    {
        var random = new Random(seed);
        // Half the trunk's width: for wide 100, 40 at the top and 60 at y = 1280.
        float Half(float y) => wide * (.4f + .2f * y / 1280);
        p.Layer($"M{x - Half(0):0}-10H{x + Half(0):0}L{x + Half(1280):0} 1290H{x - Half(1280):0}z", "#FFFDF8", "#F3E9DF", 0, 1280, 14);
        p.Fill($"M{x + wide * .06f:0}-10H{x + Half(0):0}L{x + Half(1280):0} 1290H{x + wide * .1f:0}z", "#A58E98", .22f);
        var marks = new Pen();
        for (float y = 30; y < 1260; y += 34 + random.Next(60))
        {
            // The sign of reach follows side, so subtracting it always leads inward from the edge,
            // by .25 to .7 of wide.
            float side = random.Next(2) * 2 - 1, edge = x + side * Half(y), reach = side * wide * (.25f + .45f * random.NextSingle());
            marks.M(edge, y - 6).Q(edge - reach * .7f, y - 6, edge - reach, y).Q(edge - reach * .7f, y + 5, edge, y + 6).Z();
        }
        return p.Fill(marks.ToString(), "#8C7A80", .7f);
    }

    /// <summary>Grass along a hill: tufts whose feet the hill covers.</summary>
    public static Paper Meadow(this Paper p, string top, string low, float size, params float[] heights)
    {
        float[] line = Curve.Ground(heights);
        // A multiple of three, 33 for size 1, so the last tuft leans like the first.
        int n = 3 * (int)(11 / size);
        for (int i = 0; i <= n; i++)
        {
            var (x, y, _, _) = Curve.At(line, i / (float)n);
            int lean = i % 3 * 16 - 16;
            p.Put(q => q.Grass(Hex.Mix(top, low, .3f), lean), x, y + 16 * size, size * (i % 2 == 0 ? 1 : .84f));
        }
        // The land must come after the tufts, because it hides their feet, sunk 16 * size below
        // the line.
        return p.Layer(Curve.Land(heights), top, low, heights.Min(), heights.Min() + 200, 0);
    }
}
