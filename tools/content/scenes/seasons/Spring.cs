/*
 * Paints three scenes, one method each, on the Paper that SeasonScenes.Svg hands in. Calls run
 * from back to front: sky, distant ground, the subject, and then a frame of branches, rain or
 * flowers, so their order decides what hides what. The stage spans x 0 to 720; pieces with x
 * outside it belong to the wings. Things inside Repeated are copied into both wings, while the
 * rest is placed there by hand. Random numbers come from fixed seeds, which keeps each picture the
 * same from run to run.
 */
namespace Lexiglade.Content.Scenes.Seasons;

/// <summary>The daily puzzle's pictures for the months of spring.</summary>
internal static class Spring
{
    /// <summary>Wind in the willows, and a kite.</summary>
    public static void March(Paper p)
    {
        p.Air("#7FC8EC", "#FFF8DC").Sun(540, 250, "#FFFDEC");
        p.Put(q => q.Cloud("#FFFFFF"), 190, 590, .95f, opacity: .9f).Put(q => q.Cloud("#FFFFFF"), 600, 520, .7f, opacity: .8f);
        // Each nearer sheet is lower and darker than the one behind. Land fixes its colours by the
        // smallest height: 730 here gives a gradient from 720 to 1060.
        p.Land("#CBE8B4", "#EAF4C8", 760, 740, 770, 800, 780, 730).Land("#B4DD94", "#E0EFAE", 880, 850, 860, 890, 870, 830)
            .Land("#86C77A", "#C8E49A", 1010, 1030, 990, 960, 980, 1020);
        // One gust is stored and placed three times. The scale also thins the stroke, from 8 to 6
        // at .75.
        foreach (var (x, y, k) in new[] { (-30f, 670f, .9f), (420f, 900f, 1f), (60f, 890f, .75f) })
            p.Put(q => q.Line("M0 0C80-20 150-20 210 0S300 0 296-36 240-60 236-30 262-10 270-24M40 26C100 14 150 16 200 30", "#FFFFFF", 8,
                .85f), x, y, k);
        p.Put(q => q.Kite("#F0664B", "#FFC648"), 410, 700, 1.16f, 24);
        // Each mirrors pieces with x above 360, so the two clouds on the right face the other way.
        p.Each(q => q.Cloud("#FFFFFF"), (-620, 470, 1.1f), (-230, 300, .6f), (1010, 330, .7f), (1400, 560, 1));
        p.Put(q => q.Kite("#4FA8E0", "#FFF1D8"), -420, 440, .8f, -18).Put(q => q.Kite("#9B7BD8", "#FFC9D4"), 1200, 400, .7f, 16);

        // The action draws on the same p, whose page Repeated has swapped for an empty one, so the
        // rods land in a stored group. With the default distance of 30 the group is mirrored about
        // x -30 and 750 and repeats every 1560: a point at x 690 shows up again at 810.
        p.Repeated(() =>
        {
            Rod(p, 1, -30, 1220, -6, 700, 56, 340);
            Rod(p, .9f, -20, 1220, 40, 920, 150, 730);
            Rod(p, 1, 690, 1260, 660, 900, 714, 540);
            Rod(p, .9f, -40, 40, 110, 60, 270, 30);
            Rod(p, .9f, 760, 30, 620, 58, 460, 24);
        });
        p.Meadow("#63B06C", "#4A9C68", .9f, 1190, 1206, 1216, 1204, 1180, 1160);
        p.Repeated(() =>
        {
            foreach (var (x, y, k, c) in new[]
            {
                (54f, 1240f, 1.1f, "#9B7BD8"), (140f, 1262f, .9f, "#FFC23C"), (284f, 1266f, .8f, "#FFFFFF"), (434f, 1262f, .85f, "#9B7BD8"),
                (580f, 1256f, .9f, "#FFC23C"), (668f, 1236f, 1.1f, "#9B7BD8")
            })
                p.Put(q => q.Crocus(c), x, y, k, 8);
        });
        // Comes last so that the ground closes over the feet of crocuses such as the one at y
        // 1266; its own edge runs between 1238 and 1262.
        p.Land("#3F9062", "#2F7C5C", 1246, 1256, 1262, 1258, 1250, 1238);
    }

    /// <summary>A willow rod with its catkins.</summary>
    private static void Rod(Paper p, float size, params float[] xy)
    {
        p.Cut(Curve.Limb(15 * size, 5, xy), "#B07A4E", 2);
        // Seven catkins sit between 26 % and 98 % of the rod, smaller toward the tip and leaning
        // 30 degrees to alternate sides. The third and sixth are in bloom.
        for (int i = 1; i < 8; i++)
        {
            var (x, y, dx, dy) = Curve.At(xy, .14f + i * .12f);
            bool bloom = i % 3 == 0;
            p.Put(q => q.Catkin(bloom), x, y, size * (.9f - i * .035f), Curve.Turn(dx, dy) + (i % 2 == 0 ? 30 : -30));
        }
    }

    /// <summary>A frog keeps dry under a lost umbrella.</summary>
    public static void April(Paper p)
    {
        p.Air("#8FC3D6", "#F2F7E4").Glow(360, 400, 420, "#FFFFFF", .8f);
        // The radii differ by 30 and the strokes are 31 wide, so neighbouring bands overlap by 1
        // and no sky shows between them.
        foreach (var (r, c) in new[] { (330, "#F7A08E"), (300, "#FBCF88"), (270, "#B9DF9C"), (240, "#97D2E6") })
            p.Line($"M{360 - r} 790A{r} {r} 0 0 1 {360 + r} 790", c, 31, .42f);
        p.Hedge("#B4DCC4", "#DDEFD2", 850, 160, 6);
        p.Land("#9CD29C", "#D2EBB8", 890, 850, 860, 880, 860, 890).Land("#7BC084", "#B6DDA0", 980, 1000, 970, 950, 970, 990);
        p.Repeated(() =>
        {
            // Scatter takes x and y from the same random source that the length below uses. A drop
            // left out draws no length, so a change to the dry area also moves the drops that come
            // after it.
            SeasonScenes.Scatter(3, 76, 10, 150, 710, 1080, (x, y, r) =>
            {
                // The test uses stage coordinates, but the whole group is copied, so the wings get
                // the same gap in the rain, mirrored.
                bool dry = y > 660 && x is > 60 and < 540; // under the umbrella
                if (!dry)
                    p.Line($"M{x:0} {y:0}l-7 {22 + r.Next(20)}", "#FFFFFF", 4, .8f);
            });
        });

        p.Oval(330, 1026, 250, 24, "#0F4B3F", .16f);
        p.Put(q => q.Umbrella("#F0664B", "#FFF1D8"), 318, 866, 1.22f, -38);
        p.Put(q => q.Frog(), 440, 1036, .98f);
        // The dark oval and the water above it share their top at y 1062, but end at 1138 and
        // 1130, which leaves a rim of 8 at the bottom. The smaller ovals alternate in tone to look
        // like ripples.
        p.Oval(370, 1100, 250, 38, "#5FA878").Oval(370, 1096, 243, 34, "#9AD6EC").Oval(330, 1092, 170, 22, "#C3EAF5")
            .Oval(330, 1092, 108, 13, "#9AD6EC")
            .Oval(330, 1092, 54, 6, "#E4F7FB");
        foreach (var (x, y, k) in new[] { (-440f, 1070f, 1f), (1150f, 1090f, .9f) })
            p.Put(q => q.Oval(0, 4, 200, 32, "#5FA878").Oval(0, 0, 194, 28, "#9AD6EC").Oval(-30, -2, 110, 14, "#C3EAF5"), x, y, k);
        p.Each(q => q.Frog(), (-600, 1020, .8f)).Each(q => q.Snail(), (1330, 1050, 1));

        // clouds of thick paper with drops on threads
        p.Repeated(() =>
        {
            // Threads start at y 0 and their upper ends vanish under the cloud banks, which are
            // therefore drawn afterwards.
            foreach (var (x, to) in new[] { (18f, 260f), (60f, 170f), (702f, 280f), (660f, 180f), (236f, 116f), (486f, 122f) })
                p.Line($"M{x} 0V{to}", "#FFFFFF", 3, .8f).Put(q => q.Drop(), x, to + 30, .7f);
        });
        // From back to front the banks get lighter and end higher, at 118, 80 and 36, so a strip
        // of each stays visible. Different widths and shifts keep the puffs from lining up.
        p.Layer(Puffs(118, 64, 34), "#A9CBDC", "#C9E0EA", 0, 120, 14).Layer(Puffs(80, 54, 0), "#D3E6EF", "#EEF6FA", 0, 90, 12)
            .Layer(Puffs(36, 48, 24), "#F2F8FB", "#FFFFFF", 0, 50, 10);

        p.Meadow("#5FB077", "#3F8F66", 1, 1186, 1210, 1222, 1214, 1206, 1180);
        p.Repeated(() =>
        {
            foreach (var (x, y, k, c) in new[]
            {
                (24f, 1280f, 1.1f, "#F0664B"), (92f, 1300f, .9f, "#FFC23C"), (250f, 1310f, .72f, "#F58FA8"), (470f, 1310f, .72f, "#FFC23C"),
                (628f, 1300f, .9f, "#F58FA8"), (698f, 1280f, 1.1f, "#F0664B")
            })
                p.Put(q => q.Tulip(c), x, y, k, (x - 360) * .02f);
        });
    }

    /// <summary>The lower edge of a cloud bank, deeper toward the sides.</summary>
    private static string Puffs(float y, float wide, float shift)
    {
        var pen = new Pen().M(Panorama.Left, -20).L(Panorama.Right + shift, -20);
        // The edge is y at x -30 and 750 and rises by 34 in the middle: for y = 80 it is 46 at x
        // 360. One wave is 780 long.
        float Y(float x) => y - 17 - 17 * MathF.Cos((x - 360) / 390 * MathF.PI);
        pen.L(Panorama.Right + shift, Y(Panorama.Right));
        // Walks from right to left in steps of 1.7 * wide until it has passed the left edge, so
        // wide must be above zero. Both control points hang .62 * wide below the edge, which makes
        // a puff about 25 deep for a width of 54.
        for (float x = Panorama.Right + shift; x > Panorama.Left; x -= wide * 1.7f)
            pen.C(x - wide * .1f, Y(x) + wide * .62f, x - wide * 1.6f, Y(x - wide * 1.7f) + wide * .62f, x - wide * 1.7f,
                Y(x - wide * 1.7f));
        return pen.Z().ToString();
    }

    /// <summary>Apple blossom and the bees at their hive.</summary>
    public static void May(Paper p)
    {
        p.Air("#92D6EE", "#FFF3E4").Glow(360, 400, 440, "#FFFDF4", .9f);
        p.Put(q => q.Cloud("#FFFFFF"), 530, 500, .8f, opacity: .8f).Put(q => q.Cloud("#FFFFFF"), 170, 560, .66f, opacity: .7f);
        p.Hedge("#FBD3DA", "#FDE8E2", 860, 270, 5).Hedge("#F6B9C6", "#FBDCD8", 930, 200, 14);
        p.Land("#B4DE94", "#E6F2BC", 910, 880, 890, 900, 880, 910).Land("#8CCB7E", "#CBE7A4", 1020, 1000, 990, 1000, 1010, 1030);
        p.Put(Hive, 360, 1040, 1.16f);
        // The point 350, 640 is listed twice, so the trail flies a loop and returns to it. Trails
        // are drawn before the bees, which lie on top.
        Trail(p, 280, 690, 350, 640, 380, 560, 320, 530, 290, 580, 350, 640, 440, 640);
        Trail(p, 660, 890, 690, 830, 650, 770, 600, 790, 620, 840);
        p.Put(q => q.Bee(), 190, 690, 1.08f, -8).Put(q => q.Bee(), 540, 610, .84f, 10, true).Put(q => q.Bee(), 592, 880, .66f, -6);
        p.Each(Hive, (-470, 1010, .7f), (1200, 1010, .62f))
            .Each(q => q.Bee(), (-560, 640, .8f), (-300, 760, .56f), (1040, 620, .76f), (1330, 760, .6f));

        p.Boughs("#9A6A52", () =>
        {
            // Each bough has its own seed; with equal seeds the blossoms would show the same
            // series of sizes and turns. All six start 40 outside the stage, so their cut ends
            // stay out of it.
            Bough(p, 1, 1, -40, 560, 10, 380, 30, 190);
            Bough(p, 2, 1, 760, 620, 712, 420, 694, 210);
            Bough(p, 3, 1.05f, -40, 40, 120, 60, 290, 14);
            Bough(p, 4, 1.05f, 760, 30, 620, 64, 440, 16);
            Bough(p, 5, 1.15f, -40, 1130, 90, 1190, 300, 1230);
            Bough(p, 6, 1.15f, 760, 1110, 640, 1190, 430, 1236);
        });
    }

    /// <summary>The dotted way a bee has flown.</summary>
    private static void Trail(Paper p, params float[] xy)
    {
        var pen = new Pen();
        // xy holds two numbers per point, so this makes four steps per point: 14 numbers give 28
        // steps and 29 dots. The 2f below keeps the division from being done in integers.
        for (int i = 0; i <= xy.Length * 2; i++)
        {
            var (x, y, _, _) = Curve.At(xy, i / (xy.Length * 2f));
            pen.Dot(x, y);
        }
        p.Line(pen.ToString(), "#FFFFFF", 8, .9f);
    }

    /// <summary>Straw hive on a stump.</summary>
    private static void Hive(Paper p)
    {
        p.Oval(0, 4, 190, 22, "#0F4B3F", .16f).Cut("M-120-70H120L138 0H-138z", "#A9744E", 5).Fold("M0-70H120L138 0H0z")
            .Oval(0, -72, 126, 20, "#E0B684");
        // y is the lower edge of a straw ring and w about half its width. Rings are 50 high but at
        // most 46 apart, so each one, laid from the bottom up, covers the top of the ring below,
        // and its lip falls on it as a dark seam.
        foreach (var (y, w) in new[] { (-74f, 132f), (-120f, 138f), (-166f, 126f), (-212f, 100f), (-256f, 62f) })
            p.Cut($"M{-w + 24:0} {y - 50:0}H{w - 24:0}a25 25 0 0 1 0 50H{-w + 24:0}a25 25 0 0 1 0-50z", "#F5BC50", 4)
                .Fold($"M0 {y - 50:0}H{w - 24:0}a25 25 0 0 1 0 50H0z", .28f).Shine($"M{-w + 26:0} {y - 34:0}h{w * .2f:0}", 6, .5f);
        // The doorway comes after the rings, as it cuts across the lower ones; the second shape
        // darkens its right half for depth.
        p.Fill("M-34-74V-104C-34-146 34-146 34-104V-74z", "#6E422C").Fill("M4-74V-134C22-132 34-122 34-104V-74z", "#4E2D22", .5f);
    }

    private static void Bough(Paper p, int seed, float size, params float[] xy)
    {
        // Leaves go on first, so that the blossoms lie over them.
        p.Twig("#9A6A52", 26 * size, [q => q.Leaf("#7DC05C"), q => q.Leaf("#A0D268")], 9, .6f * size, xy);
        var random = new Random(seed);
        for (int i = 0; i < 8; i++)
        {
            var (x, y, dx, dy) = Curve.At(xy, .06f + i * .13f);
            // Gives -1 for even and 1 for odd i, so blossoms alternate between the two sides, 26 *
            // size away from the middle of the twig.
            float off = (i % 2 * 2 - 1) * 26 * size;
            string petal = i % 3 == 0 ? "#FBB4C6" : "#FFE9EC";
            // Sizes run from .62 to .92 of the bough's. A turn below 72 is enough, since a blossom
            // of five petals looks the same after each 72 degrees. The size is drawn before the
            // turn; swapping the two calls would change the picture.
            p.Put(q => q.Blossom(petal), x - dy * off, y + dx * off, size * (.62f + .3f * random.NextSingle()), random.Next(72));
        }
    }
}
