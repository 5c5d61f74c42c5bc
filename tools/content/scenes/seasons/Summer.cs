/*
 * Paints three pictures, one public method for each, onto a Paper that the caller hands in. The
 * class keeps no state of its own, so the result rests on the order of calls: what is drawn later
 * lies over what came before, from the air through the far ground to the things in front. Drawings
 * inside Repeated are laid out around a middle of x 360, and BothSides passes a function X that
 * places x for the side at hand. Private methods draw the recurring parts, and those built round
 * their own 0,0 are set in place with Put.
 */
namespace Lexiglade.Content.Scenes.Seasons;

/// <summary>The daily puzzle's pictures for the months of summer.</summary>
internal static class Summer
{
    /// <summary>Strawberries in long evening light.</summary>
    public static void June(Paper p)
    {
        p.Air("#FFD985", "#FFFBE2").Sun(190, 270, "#FFFFF0", 1.1f);
        p.Hedge("#E3EBA4", "#F8F4C6", 800, 250, 7);
        p.Land("#C9DF82", "#EEF0B0", 850, 820, 830, 860, 840, 810).Land("#A2CC6E", "#DBE79C", 980, 1000, 970, 950, 970, 990);
        // Each ray is a wedge that starts 20 wide at the sun and is 2 * w wide at y 1130. The
        // first one, (140, 60), ends between x 80 and 200.
        foreach (var (to, w) in new[] { (140, 60), (380, 90), (640, 70) })
            p.Fill($"M180 270L{to - w} 1130H{to + w}L200 270z", "#FFFFF0", .2f);

        // one plant, seen from a beetle's height: leaves behind, berries before them, low leaves over its foot
        foreach (var (x, y, k, turn) in new[] { (150f, 740f, 1.45f, -30f), (580f, 730f, 1.45f, 30f), (362f, 690f, 1.55f, 0f) })
        {
            // The stems share one root at 360, 1110 and bend at 40% of their way out: for x 150
            // the bend is at 360 - 210 * .4 = 276. Drawn before its leaves, each stem has its
            // upper end covered.
            p.Cut(Curve.Limb(18, 9, 360, 1110, 360 + (x - 360) * .4f, 880, x, y), "#5FA24C");
            Leaves(p, x, y, k, turn, "#74B953");
        }
        // The last pair of numbers is the stalk's end, and the berry hangs 14 * size below it:
        // here at 168, 850 + 18.2. At least one x,y pair is therefore required.
        Stalk(p, 1.3f, 8, 330, 1100, 262, 820, 190, 790, 168, 850);
        Stalk(p, 1.3f, -8, 392, 1100, 462, 810, 536, 780, 558, 840);
        Stalk(p, 1.62f, -3, 372, 1100, 408, 800, 380, 736, 358, 790);
        p.Put(q => q.Blossom("#FFFFFF"), 274, 742, .9f, 10).Put(q => q.Blossom("#FFFFFF"), 474, 726, .8f, 40);
        Leaves(p, 250, 1130, 1.3f, -30, "#5DAA52");
        Leaves(p, 480, 1130, 1.3f, 30, "#5DAA52");
        Leaves(p, 364, 1140, 1.2f, 2, "#6DB658");
        // Two plants stand outside the middle picture. The sign in lean tips the top and its
        // leaves outward, so -450 ends at -470 and 1170 at 1190, while the blossom moves 30 the
        // other way.
        foreach (var (x, lean) in new[] { (-450f, -1), (1170f, 1) })
        {
            p.Cut(Curve.Limb(16, 9, x, 1160, x, 1000, x + lean * 20, 860), "#5FA24C");
            Leaves(p, x + lean * 20, 860, 1.4f, lean * 12, "#74B953");
            Stalk(p, 1.15f, 6, x - 20, 1160, x - 70, 930, x - 130, 890, x - 150, 940);
            Stalk(p, 1, -6, x + 20, 1160, x + 70, 950, x + 120, 920, x + 140, 970);
            Leaves(p, x, 1180, 1.3f, 0, "#5DAA52");
            p.Put(q => q.Blossom("#FFFFFF"), x - lean * 30, 900, .8f, 20);
        }

        p.Repeated(() =>
        {
            Leaves(p, 0, 1190, 2.1f, 12, "#45954F");
            Leaves(p, 720, 1190, 2.1f, -12, "#45954F");
        });
        // Comes after the big leaves rooted at y 1190 and before the loose berries, so it hides
        // the leaves' feet and the berries lie on top of it.
        p.Land("#5FA855", "#3F8A50", 1180, 1160, 1148, 1146, 1160, 1176);
        p.Repeated(() =>
        {
            p.Put(q => q.Strawberry(), 80, 1110, 1.1f, 8).Put(q => q.Strawberry(), 640, 1110, 1.1f, -8)
                .Put(q => q.Ladybird(), 290, 1230, .8f, -4)
                .Put(q => q.Blossom("#FFFFFF"), 180, 1236, .7f).Put(q => q.Blossom("#FFFFFF"), 446, 1240, .72f, 30)
                .Put(q => q.Blossom("#FFFFFF"), 548, 1226, .6f, 50);
        });
        p.Repeated(() => SeasonScenes.BothSides((X, right) =>
        {
            // X turns only positions round, so the angle of the leaves needs its own sign. The fan
            // in Leaves is even on both sides, which makes 122 and -122 true mirror images.
            int side = right ? -1 : 1;
            Stalk(p, .74f, 0, X(-20), 60, X(20), 80, X(28), 190);
            Leaves(p, X(-6), 36, 1.3f, side * 122, "#8FC65E");
            Leaves(p, X(176), -16, 1.1f, side * 172, "#7DBB56");
        }));
    }

    private static void Leaves(Paper p, float x, float y, float size, float turn, string colour)
    {
        // The middle leaf is drawn last and so lies over the two beside it. A turn of -30 gives
        // leaves at -96, 36 and -30.
        foreach (int side in new[] { -66, 66, 0 })
            p.Put(q => q.Leaf(colour), x, y, size, turn + side);
    }

    /// <summary>A stalk with a berry at its end.</summary>
    private static void Stalk(Paper p, float size, float turn, params float[] xy) =>
        p.Line(Curve.Through(xy), "#7FB955", 10 * size).Put(q => q.Strawberry(), xy[^2], xy[^1] + 14 * size, size, turn);

    /// <summary>A paper boat among the reeds.</summary>
    public static void July(Paper p)
    {
        p.Air("#5FC4E4", "#F7FBE6").Sun(490, 260, "#FFFFF2");
        p.Put(q => q.Cloud("#FFFFFF"), 190, 560, .86f, opacity: .9f);
        p.Each(q => q.Cloud("#FFFFFF"), (-560, 420, 1.1f), (1000, 520, .7f), (1330, 340, 1));
        p.Hedge("#A9DCC0", "#D3EEC8", 700, 80, 4);
        Wave(p, "#9CE0E6", "#C4EEEA", 680, 60, 0);
        Wave(p, "#7BD0DE", "#AEE6E8", 770, 70, 30);
        p.Put(q => q.Boat(), 350, 890, 1.3f, -4).Each(q => q.Boat(), (-470, 884, .7f), (1230, 884, .56f));
        // Has to follow the boats. The large hull reaches 16 * 1.3, about 21, below y 890, and
        // this wave, with its edge between 884 and 897, covers that part so that the boat sits in
        // the water.
        Wave(p, "#57BCD3", "#96DCE4", 884, 84, 10);
        Wave(p, "#3FA8C4", "#7CCFDC", 1000, 96, 50);
        p.Put(q => q.Dragonfly(), 560, 640, .95f, 30);
        foreach (var (x, y, k) in new[] { (236f, 1080f, .95f), (480f, 1110f, 1.15f) })
            p.Put(LilyPad, x, y, k);
        p.Put(Lily, 476, 1100, 1);
        p.Each(LilyPad, (-380, 1090, 1.1f), (-560, 1050, .8f), (1080, 1070, 1), (1260, 1110, .85f)).Put(Lily, 1080, 1062, .9f);

        p.Repeated(() => SeasonScenes.BothSides((X, right) =>
        {
            // X moves the reed to its side and flip mirrors the drawing itself; both are needed
            // for the right side to match the left.
            foreach (var (x, y, high, k) in new[] { (74f, 1220f, 500f, 1f), (16f, 1230f, 900f, 1.04f), (132f, 1240f, 250f, .9f) })
                p.Put(q => q.Reed(high), X(x), y, k, flip: right);
        }));
        // Drawn after the reeds to hide their feet, which are set at y 1220 to 1240, and before
        // the shell and starfish that lie on it.
        p.Land("#F8E0A4", "#E8C27E", 1180, 1196, 1218, 1222, 1200, 1176);
        p.Repeated(() =>
        {
            p.Put(Starfish, 252, 1236, .74f, 14).Put(Shell, 462, 1240, .72f, -12);
            Action<Paper>[] willow = [q => q.Willow("#8FCB74"), q => q.Willow("#6FB86E")];
            // The second twig is the first one mirrored by hand about x 360: -40, 100 and 270
            // become 760, 620 and 450. Change both together.
            p.Twig("#9AB86A", 11, willow, 11, .74f, -40, 10, 100, 50, 270, 20)
                .Twig("#9AB86A", 11, willow, 11, .74f, 760, 10, 620, 50, 450, 20);
        });
    }

    /// <summary>
    /// The outline runs from the middle out to 92,-14, round the pad and back by 86,-22, which
    /// leaves a thin notch on the right. The oval goes first, as a shadow 10 lower.
    /// </summary>
    private static void LilyPad(Paper p) => p
        .Oval(0, 10, 96, 28, "#2E8FAE", .4f)
        .Cut("M0 0L92-14C90 24-90 34-94 0-90-34 60-36 86-22z", "#6DBB6C", 5).Fold("M0 0L92-14C90 14 40 24 0 25z");

    /// <summary>
    /// The spots are strokes of no length (h0). They show only where line ends are round or square;
    /// with butt ends nothing would be drawn.
    /// </summary>
    private static void Starfish(Paper p) => p
        .Cut("M0-60L16-20 58-18 26 8 38 50 0 26-38 50-26 8-58-18-16-20z", "#F58A5C", 5).Fold("M0-60L16-20 58-18 26 8 38 50 0 26z")
        .Line("M0-30h0M0-8h0M-24-8h0M24-8h0M-14 20h0M14 20h0", "#FFD9A8", 8);

    private static void Shell(Paper p) => p
        .Cut("M0 30C-46 20-60-20-44-40-20-62 20-62 44-40 60-20 46 20 0 30z", "#FFE3D3", 4)
        .Line("M0 24V-50M-6 24L-30-42M6 24L30-42", "#E8A48C", 5);

    private static void Lily(Paper p)
    {
        // Petals go from the outer pair inward, with the upright one last, so the paler ones
        // overlap the darker. The oval then covers the point where they meet.
        foreach (var (turn, c) in new[] { (-62, "#F7A3B8"), (62, "#F7A3B8"), (-34, "#FBC0CE"), (34, "#FBC0CE"), (0, "#FFDDE4") })
            p.Put(q => q.Cut("M0 0C-24-20-22-60 0-78 22-60 24-20 0 0z", c).Fold("M0 0C24-20 22-60 0-78z"), 0, 0, 1, turn);
        p.Oval(0, -4, 16, 10, "#FFC23C");
    }

    /// <summary>
    /// The upper edge is a chain of sagging arcs that meet in points at height y; each is 1.5 *
    /// wide long and dips .15 * wide in its middle. For wide 60 that is 90 long and 9 deep. Shift
    /// slides the points sideways so that neighbouring waves don't line up.
    /// </summary>
    private static void Wave(Paper p, string top, string low, float y, float wide, float shift)
    {
        var pen = new Pen().M(Panorama.Left - shift, y);
        // Runs until an arc ends at or past Panorama.Right, so the edge has no gap there. Wide
        // must be above zero, or x would never arrive.
        for (float x = Panorama.Left - shift; x < Panorama.Right; x += wide * 1.5f)
            pen.Q(x + wide * .75f, y + wide * .3f, x + wide * 1.5f, y);
        p.Layer(pen.L(Panorama.Right, 1300).L(Panorama.Left, 1300).Z().ToString(), top, low, y, y + 160, 10);
    }

    /// <summary>Shooting stars above the wheat, and someone small who watches them.</summary>
    public static void August(Paper p)
    {
        p.Air("#95A2F0", "#FFDAD0", 700).Glow(360, 300, 400, "#FFF6F6", .5f).Glow(360, 760, 460, "#FFF3CC", .9f);
        p.Repeated(() =>
        {
            SeasonScenes.Scatter(11, 44, 14, 14, 706, 700, (x, y, r) => p.Dot(x, y, 2 + 3 * r.NextSingle(), "#FFFBE6", .9f));
        });
        // The crescent is a long arc of radius 72 closed by a shorter one of radius 60 that bites
        // into it. The glow is in the same Put and moves along with it.
        p.Put(q => q.Glow(0, 0, 190, "#FFF8D8", .8f).Cut("M20-70A72 72 0 1 0 66 34 60 60 0 0 1 20-70z", "#FFEFB8", 4), 596, 600, 1);
        Shoot(p, 236, 600, 1.05f);
        Shoot(p, 146, 74, .56f);
        Shoot(p, 26, 280, .5f);
        Shoot(p, -540, 380, .9f);
        Shoot(p, 1090, 300, .8f);
        p.Land("#B9ABDC", "#EBCBCC", 840, 810, 830, 850, 820, 790);

        p.Repeated(() =>
        {
            // Height varies in two ways: i * 7 % 4 * 16 repeats 0, 48, 32, 16, and the last term
            // grows away from the middle. Stalk 0 is 262.5 high and stalk 7 only 229.5, so the row
            // dips at its centre.
            for (int i = 0; i < 16; i++)
                Stalk(p, -10 + i * 49, 1100, 210 + i * 7 % 4 * 16 + MathF.Abs(i - 7.5f) * 7, .66f, "#E9C078");
        });
        p.Land("#E5B566", "#D39A4C", 1010, 1030, 1040, 1036, 1024, 1004);
        // The bale's top is at 1096 - 150 * 1.16 = 922. The mouse comes after it and so is seen in
        // front.
        p.Put(q => q.Bale(), 420, 1096, 1.16f).Put(q => q.Mouse(), 432, 814, 1.18f)
            .Each(q => q.Bale(), (-450, 1096, .8f), (1220, 1096, .9f));
        p.Land("#DCA550", "#C28540", 1110, 1100, 1094, 1096, 1104, 1116);

        p.Repeated(() =>
        {
            foreach (var (x, h, k) in new[] { (-30f, 720f, 1.1f), (750f, 760f, 1.1f), (84f, 460f, 1.05f), (642f, 440f, 1.05f) })
                Stalk(p, x, 1300, h, k, "#F0B740");
            // The blossom's turn is taken from its place, x % 50, so neighbours differ without
            // another column: 238 gives 38 and 312 gives 12.
            foreach (var (x, y, k, c) in new[]
            {
                (56f, 1190f, 1f, "#EC5A4B"), (238f, 1216f, .72f, "#5F83E0"), (312f, 1236f, .6f, "#EC5A4B"), (420f, 1232f, .66f, "#5F83E0"),
                (490f, 1212f, .72f, "#EC5A4B"), (668f, 1190f, 1f, "#5F83E0")
            })
                p.Line($"M{x} {y}V1290", "#7FA24E", 8).Put(q => q.Willow("#8DAE54"), x, 1290, k, -34)
                    .Put(q => q.Willow("#7FA24E"), x, 1290, k, 34)
                    .Put(q => q.Blossom(c, "#4A3F52"), x, y, k, x % 50);
        });
        p.Land("#C98A42", "#A8683A", 1250, 1262, 1266, 1262, 1250);
    }

    /// <summary>
    /// The star is at x,y and the tail rises to the right, 330 * size across. Both tails come
    /// first, leaving the star on top.
    /// </summary>
    private static void Shoot(Paper p, float x, float y, float size) => p.Put(q => q
        .Fill("M0 0L330-196 22 24z", "#FFFBE0", .35f).Fill("M0 0L230-142 14 16z", "#FFFBE0", .5f)
        .Star("#FFDC6E"), x, y, size);

    /// <summary>Wheat on its stem, bowed a little toward the middle.</summary>
    private static void Stalk(Paper p, float x, float foot, float high, float size, string colour)
    {
        // Stalks left of 360 lean right and the others left: x -30 gives 27.3, x 750 gives -27.3,
        // and 360 stands straight. Halfway up only a fifth of the lean is used, so the bend lies
        // near the ear, which is turned by half the lean in degrees.
        float lean = (360 - x) * .07f;
        p.Line(Curve.Through(x, foot, x + lean * .2f, foot - high * .5f, x + lean, foot - high), Paper.Deep(colour, .4f), 8 * size)
            .Put(q => q.Wheat(colour), x + lean, foot - high, size, lean * .5f);
    }
}
