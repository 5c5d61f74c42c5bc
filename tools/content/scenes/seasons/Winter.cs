/*
 * Paints three winter pictures on a given Paper, from the far groves and ground to the branches
 * and snow in front; later calls cover earlier ones, so their order matters. January and December
 * share Snowfall, and January's branches get their snow from Snow and their fruit from Berries.
 * February builds its flowers with Clump and its upper edge with Icicle. Boughs, Repeated and
 * BothSides take drawing code as a delegate, and the X passed in by BothSides places x for the
 * side being drawn.
 */
namespace Lexiglade.Content.Scenes.Seasons;

/// <summary>The daily puzzle's pictures for the months of winter.</summary>
internal static class Winter
{
    /// <summary>A robin on a snowy branch.</summary>
    public static void January(Paper p)
    {
        p.Air("#9FCEEC", "#F9FBFF").Sun(500, 300, "#FFFFFF");
        p.Grove('p', "#D3E6F2", "#EDF5FA", 640, 250, 50, 4).Grove('p', "#AFD0E4", "#DCEBF5", 790, 360, 180, 9);
        p.Land("#D4E6F2", "#F7FBFF", 900, 860, 880, 910, 890, 850);
        Snowfall(p, 5);

        // the near branch, its snow and its guest
        float[] bough = [-40, 1010, 150, 940, 380, 924, 590, 886, 770, 800];
        p.Fir("#3F8F86", 100, 470, 906, 560, 980, 600, 1060).Fir("#3F8F86", 92, 170, 936, 216, 1010, 206, 1096);
        // The same points shape the wood and then the snow, so the snow follows the branch. Wood
        // goes over the roots of the fir twigs, and snow over the wood.
        p.Layer(Curve.Limb(62, 26, bough), "#A67C66", "#77534C", 840, 990, 14);
        Snow(p, 34, bough);
        p.Put(q => q.Robin(), 352, 766, 1.06f);
        Berries(p, 612, 900, 1);
        Berries(p, 90, 984, .9f);
        // Points run from left to right in both arrays, as Snow asks. Since twigs are hung from
        // the second pair, limb[2] and limb[3], each array needs at least two pairs.
        float[] left = [-520, 700, -300, 760, -50, 790], right = [770, 620, 1000, 610, 1240, 560];
        foreach (float[] limb in new[] { left, right })
        {
            p.Fir("#3F8F86", 96, limb[2], limb[3], limb[2] + 30, limb[3] + 70, limb[2] + 20, limb[3] + 150);
            // Compares the array itself, not its contents, to choose the taper: the left limb
            // grows from 16 to 44 and the right one shrinks from 44 to 16, so both are thick at
            // the end nearer the middle.
            p.Layer(limb == left ? Curve.Limb(16, 44, limb) : Curve.Limb(44, 16, limb), "#A67C66", "#77534C", 560, 800, 10);
            Snow(p, 26, limb);
        }
        p.Put(q => q.Robin(), -380, 640, .66f, flip: true).Put(q => q.Robin(), 1110, 496, .62f);

        p.Boughs("#8A6458", () => SeasonScenes.BothSides((X, right) =>
        {
            p.Fir("#5FA7A0", 76, X(-40), 110, X(-2), 190, X(4), 310).Fir("#4D9A92", 96, X(-40), 20, X(90), 44, X(250), 14);
            // X reverses the order of the points on the right side, so there the list is written
            // backwards to keep the curve running left to right.
            Snow(p, 19, right ? [X(230), 10, X(90), 36, X(-40), 14] : [X(-40), 14, X(90), 36, X(230), 10]);
            Berries(p, X(156), 50, .9f);
            Berries(p, X(22), 236, .8f);
        }));
        p.Land("#E6F1F9", "#BAD7EA", 1150, 1120, 1150, 1176, 1150, 1110, 1140);
        p.Repeated(() =>
        {
            p.Fir("#35827B", 96, -20, 1290, 60, 1190, 160, 1150).Fir("#35827B", 96, 740, 1290, 668, 1186, 560, 1152);
            Berries(p, 132, 1146, 1);
            Berries(p, 592, 1146, 1);
        });
        p.Land("#FFFFFF", "#D3E6F3", 1190, 1214, 1236, 1226, 1238, 1206, 1180);
    }

    /// <summary>Snow that lies on a branch in soft heaps. The curve runs left to right.</summary>
    private static void Snow(Paper p, float thick, params float[] branch)
    {
        const int steps = 14;
        List<float> above = [], below = [];
        for (int i = 0; i <= steps; i++)
        {
            // Full brings the snow to nothing at both ends. At t 1/14 it is about .67, from 2/14
            // to 12/14 it is held at 1, and then it falls again.
            float t = i / (float)steps, full = MathF.Min(1, MathF.Sin(t * MathF.PI) * 3);
            var (x, y, _, _) = Curve.At(branch, t);
            // Minus y is up. The heaps swing between .66 and 1.34 of thick, so for 34 they stand
            // about 22 to 46 above the branch line.
            above.AddRange([x, y - thick * full * (1 + .34f * MathF.Sin(t * 17))]);
            // Putting each pair at the front makes this edge run right to left, so that above
            // followed by below goes once round the shape; added at the end, the outline would
            // cross itself. This edge is at most .4 * thick over the branch line, less than the
            // .66 of the upper edge, so the two don't meet between the ends.
            below.InsertRange(0, [x, y + thick * full * (-.1f + .3f * MathF.Sin(t * 23))]);
        }
        p.Cut(Curve.Loop([.. above, .. below]), "#F2F8FD", thick * .14f);
    }

    private static void Berries(Paper p, float x, float y, float size) => p.Put(q =>
    {
        // Stems come first and end 8 to 10 from the berries' centres, so the berries of radius 18
        // hide their ends.
        q.Line("M0-10L-20 26M0-10L4 42M0-10L28 22", "#7A4B3A", 5);
        // A berry is two half circles, because one arc that ends where it began draws nothing. The
        // lowest berry is last and overlaps the other two.
        foreach (var (bx, by) in new[] { (-22, 34), (30, 30), (4, 52) })
            q.Cut($"M{bx - 18} {by}a18 18 0 0 1 36 0a18 18 0 0 1-36 0z", "#E8483F", 3).Fold($"M{bx} {by - 18}a18 18 0 0 1 0 36z")
                .Dot(bx - 7, by - 7, 4, "#FFFFFF", .75f);
    }, x, y, size);

    /// <summary>
    /// The seed sets the scatter, and each flake's radius runs from 3 to just under 9. Callers use
    /// this before the near things, so the flakes stay behind those.
    /// </summary>
    private static void Snowfall(Paper p, int seed) =>
        p.Repeated(() =>
            SeasonScenes.Scatter(seed, 46, 10, 20, 710, 1180, (x, y, r) => p.Dot(x, y, 3 + 6 * r.NextSingle(), "#FFFFFF", .85f)));

    /// <summary>Snowdrops break through the last snow while icicles drip.</summary>
    public static void February(Paper p)
    {
        p.Air("#8CCBD8", "#F6FBE4").Sun(230, 270, "#FFFFF4");
        p.Grove('l', "#BCDFD8", "#DDF0E0", 660, 290, 40, 12).Grove('l', "#86C2B8", "#BCE0CC", 820, 380, 190, 31);
        p.Land("#8FC9A4", "#C4E3B4", 800, 830, 850, 850, 830, 790).Land("#FFFFFF", "#DCEBF0", 970, 930, 950, 990, 970, 930, 960);

        Clump(p, 350, 1070, (-70, 300, 1.3f, true), (4, 390, 1.46f, false), (80, 250, 1.2f, false));
        Clump(p, -430, 1100, (-70, 240, 1.2f, true), (4, 340, 1.36f, true), (80, 200, 1.1f, false));
        Clump(p, 1180, 1100, (-60, 280, 1.2f, true), (30, 370, 1.4f, false));
        // Follows the three clumps rooted at y 1070 and 1100, so that they seem to come up through
        // the snow. The clumps after it stand in front.
        p.Land("#FFFFFF", "#CFE4EC", 1110, 1060, 1030, 1050, 1040, 1070, 1120);
        Clump(p, 6, 1230, (0, 700, 1.2f, false), (26, 360, 1.1f, false));
        Clump(p, 714, 1230, (0, 640, 1.2f, true), (-26, 320, 1.1f, true));
        p.Repeated(() =>
        {
            Clump(p, 200, 1240, (0, 130, .8f, true), (34, 150, .8f, false));
            Clump(p, 524, 1240, (-24, 150, .8f, true), (14, 130, .8f, false));
        });
        p.Land("#FFFFFF", "#BBD8E6", 1190, 1206, 1228, 1206, 1230, 1200, 1186);

        p.Repeated(() =>
        {
            // Lengths are greatest at the two edges, 190 and 200, and least near the middle, about
            // 62, which leaves the view open.
            foreach (var (x, length) in new[]
            {
                (16f, 190f), (58f, 120f), (96f, 150f), (140f, 84f), (182f, 116f), (228f, 70f), (276f, 96f), (330f, 62f), (392f, 66f),
                (446f, 100f), (496f, 72f), (540f, 118f), (582f, 86f), (626f, 152f), (664f, 116f), (704f, 200f)
            })
                p.Put(q => Icicle(q, length), x, 12);
            // Must come after the icicles: their tops reach up to 12 - 30 = -18, and this strip,
            // from -20 down to its wavy edge, hides them.
            p.Layer("M-40-20H760V24Q716 46 690 26T630 30 560 26 490 32 420 26 350 32 280 26 210 32 140 26 70 32 0 26-40 30z", "#FFFFFF",
                "#E4F1F8", 0, 40, 8);
            // The x values are those of four icicles above. Each drop is about 50 below its tip:
            // the first icicle ends at 12 + 190 = 202 and its drop is at 250. Move both together.
            foreach (var (x, y) in new[] { (16f, 250f), (704f, 262f), (96f, 210f), (626f, 216f) })
                p.Put(q => q.Drop(), x, y, .42f);
        });
    }

    private static void Icicle(Paper p, float length)
    {
        // The bends are set as shares of the length, 76 and 152 for an icicle of 190, so that
        // short and long ones keep the same taper. The root above 0 stays 30 high.
        float shoulder = length * .4f, tip = length * .8f;
        p.Cut($"M-22-30H22C14 {shoulder:0} 6 {tip:0} 0 {length:0}-6 {tip:0}-14 {shoulder:0}-22-30z", "#D9EFF8");
        p.Fold($"M0-30H22C14 {shoulder:0} 6 {tip:0} 0 {length:0}z", .5f).Shine($"M-11-10L-6 {length * .3f:0}", 4, .9f);
    }

    /// <summary>Snowdrops with their leaves: offset, height, size, and whether the bell hangs to the left.</summary>
    private static void Clump(Paper p, float x, float foot, params (float dx, float high, float size, bool left)[] bells)
    {
        foreach (var (dx, high, size, left) in bells)
        {
            // Side holds direction and scale in one number, negative for a bell that hangs left.
            // The leaf's height is capped before scaling: a stem of 700 at size 1.2 gets a leaf of
            // 420 * 1.2 = 504, not 840.
            float side = (left ? -1 : 1) * size, leaf = MathF.Min(high, 420) * size;
            // The tall leaf goes behind the flower and bends away from the bell, while the short
            // one after it lies in front and bends toward it. Using only .6 and .4 of dx draws the
            // leaves' feet together near x.
            p.Cut(Curve.Limb(30 * size, 3, x + dx * .6f, foot, x + dx - 18 * side, foot - leaf * .4f, x + dx - 46 * side,
                foot - leaf * .74f), "#5AA868");
            p.Put(q => q.Snowdrop(high), x + dx, foot, size, 0, left);
            p.Cut(Curve.Limb(32 * size, 3, x + dx * .4f, foot, x + dx + 14 * side, foot - 70 * size, x + dx + 52 * side,
                foot - 130 * size), "#7DBE6A");
        }
    }

    /// <summary>Glass balls on fir branches around a lantern.</summary>
    public static void December(Paper p)
    {
        p.Air("#98D4CA", "#FFF4DA").Sun(360, 300, "#FFFDF0", 1.1f);
        p.Grove('p', "#C3E3D6", "#E8F2DC", 680, 290, 90, 8).Grove('p', "#93CBB9", "#CDE6D0", 820, 400, 210, 15);
        p.Land("#EFF7EE", "#FFFFFF", 930, 900, 920, 940, 920, 890);
        Snowfall(p, 8);
        p.Put(q => q.Lantern("#B5523F"), 360, 1084, 1.4f).Each(q => q.Lantern("#B5523F"), (-460, 1090, .9f), (1180, 1090, .9f));
        p.Land("#FFFFFF", "#DCEBE9", 1090, 1066, 1070, 1078, 1064, 1074, 1100);

        p.Boughs("#8A6458", () => SeasonScenes.BothSides((X, right) =>
        {
            // Here x,y is the point the thread hangs from, not the ball. The glass ends (thread +
            // 144) * size lower: the first ball, at 548 with thread 70 and size 1.12, reaches down
            // to about 788.
            void Ball(string colour, float x, float y, float thread, float size) => p.Put(q => q.Ball(colour, thread), X(x), y, size);
            p.Fir("#2F8A68", 100, X(-50), 500, X(90), 540, X(240), 610);
            Ball(right ? "#2FA39A" : "#EC5A4B", 78, 548, 70, 1.12f);
            Ball(right ? "#EC5A4B" : "#F2B640", 204, 590, 50, .88f);
            // Comes after the two balls above, so that the twig covers the tops of their threads.
            // The colours depend on `right` so that the sides aren't plain mirror images.
            p.Fir("#46A67B", 84, X(-40), 520, X(60), 530, X(150), 536);

            Ball(right ? "#EC5A4B" : "#F2B640", 20, 260, 30, .74f);
            Ball(right ? "#F2B640" : "#EC5A4B", 176, 44, 10, .5f);
            p.Fir("#3E9C74", 84, X(-50), 90, X(-6), 180, X(2), 310).Fir("#2F8A68", 104, X(-40), -10, X(110), 50, X(290), 20);
            p.Fir("#2B8063", 104, X(-30), 1290, X(50), 1190, X(160), 1146).Fir("#3E9C74", 92, X(60), 1300, X(160), 1226, X(290), 1210);
            // These two follow the low fir branches instead of going before them, and their
            // threads are only 8 long, so the balls rest on top of the needles.
            Ball(right ? "#F2B640" : "#EC5A4B", 140, 1130, 8, .8f);
            Ball(right ? "#EC5A4B" : "#2FA39A", 44, 1156, 8, .66f);
        }));
        p.Land("#FFFFFF", "#CFE5E4", 1216, 1236, 1256, 1246, 1258, 1234, 1210);
    }
}
