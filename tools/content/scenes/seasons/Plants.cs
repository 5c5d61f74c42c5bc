/*
 * Draws plants as stacks of simple shapes: stalks and back parts first, then front parts, then
 * veins and highlights, because later pieces cover earlier ones. Fold takes its shade from the
 * colour of the latest Cut, so it has to follow the Cut it shades; Put restores that colour after
 * drawing its own piece. Small pieces are written around 0,0, and the caller sets place, size and
 * turn through Put, which stores equal results once. Twig and Fir work in page units along a curve
 * instead, and Twig sets such small pieces along it.
 */
using static Lexiglade.Content.Scenes.Seasons.Paper;

namespace Lexiglade.Content.Scenes.Seasons;

/// <summary>Leaves, flowers and other growing pieces. They stand on 0,0 and grow upward, about 100 high unless noted.</summary>
internal static class Plants
{
    // ---- leaves ----------------------------------------------------------------------------
    public static void Leaf(this Paper p, string colour) => p
        .Cut("M0 0C-40-16-46-62 0-104 46-62 40-16 0 0z", colour)
        .Fold("M0 0C40-16 46-62 0-104z")
        .Line("M0 18V-74M0-22l17-15M0-22l-17-15M0-46l14-13M0-46l-14-13", Deep(colour), 4, .55f);

    /// <summary>
    /// The fold follows the right edge up to the tip at 4,-112 and returns along a slightly bent
    /// midrib. A change to the right edge has to be made in both strings.
    /// </summary>
    public static void Willow(this Paper p, string colour) => p
        .Cut("M0 0C-18-30-16-74 4-112 20-70 16-28 0 0z", colour)
        .Fold("M0 0C16-28 20-70 4-112 2-70 2-30 0 0z");

    /// <summary>
    /// The stalk comes first so that the blade hides its upper end. The fold repeats the right half
    /// of the outline point for point, from 0,-2 to the tip at 0,-110; if a lobe moves in one
    /// string but not in the other, the shade spills over the edge or leaves a bright strip.
    /// </summary>
    public static void Maple(this Paper p, string colour) => p
        .Line("M0 30C2 14 0 6 0-6", Deep(colour), 6)
        .Cut("M0-2L-12-8-40 6-35-12-64-22-50-34-60-64-36-54-24-58-32-86-15-78 0-110 15-78 32-86 24-58 36-54 60-64 50-34 64-22 35-12 "
            + "40 6 12-8z", colour)
        .Fold("M0-2L0-110 15-78 32-86 24-58 36-54 60-64 50-34 64-22 35-12 40 6 12-8z")
        .Line("M0-4V-82M0-8L38-42M0-8L-38-42", Deep(colour), 4, .4f);

    /// <summary>
    /// The stalk reaches down to y 26, below the 0,0 at which the leaf is placed, so it overlaps
    /// what the leaf is set on. The veins come last, to run over both the lit and the shaded half.
    /// </summary>
    public static void Oak(this Paper p, string colour) => p
        .Line("M0 26V-6", Deep(colour), 6)
        .Cut("M0 0C-16-2-14-14-22-18-38-20-36-38-26-42-42-46-42-66-28-68-34-86-22-104 0-106 22-104 34-86 28-68 42-66 42-46 26-42 36-38 "
            + "38-20 22-18 14-14 16-2 0 0z", colour)
        .Fold("M0 0C16-2 14-14 22-18 38-20 36-38 26-42 42-46 42-66 28-68 34-86 22-104 0-106z")
        .Line("M0-4V-84M0-26l15-9M0-26l-15-9M0-52l16-10M0-52l-16-10", Deep(colour), 4, .4f);

    /// <summary>A tuft of blades that lean to the right by `lean`.</summary>
    public static void Grass(this Paper p, string colour, float lean = 0)
    {
        for (int i = -3; i <= 3; i++)
        {
            // In C# the remainder of a negative odd number is -1, so odd blades lose 12 on the
            // left and gain 12 on the right, which keeps the tuft uneven. From i = -3 to 3 the
            // heights are 53, 78, 79, 104, 103, 78 and 77. The blade's end lies at x + .7 * tip,
            // so lean moves the ends and leaves the feet in place.
            float x = i * 11, tip = i * 21 + lean, high = 104 - MathF.Abs(i) * 13 + i % 2 * 12;
            p.Cut(Curve.Limb(13, 1, x, 4, x + tip * .2f, -high * .5f, x + tip * .7f, -high),
                i % 2 == 0 ? colour : Hex.Mix(colour, "#0F4B3F", .18f));
        }
    }

    /// <summary>A bent twig with leaves on both sides; the curve is given in page units.</summary>
    public static Paper Twig(this Paper p, string bark, float thick, Action<Paper>[] leaves, int count, float size, params float[] xy)
    {
        // The lip of 12 % of the thickness makes Cut draw a darker lower edge, so the twig looks
        // round. Leaves follow, and cover it.
        p.Cut(Curve.Limb(thick, thick * .35f, xy), bark, thick * .12f);
        // The bound is inclusive, so count + 1 leaves are set. count must be at least 1, since it
        // divides the position below.
        for (int i = 0; i <= count; i++)
        {
            // Leaves start at 12 % of the curve, which leaves a bare foot, and the last one sits
            // exactly at the end: .12 + .88 = 1.
            var (x, y, dx, dy) = Curve.At(xy, .12f + .88f * i / count);
            // Even leaves turn 58 degrees to one side and odd ones to the other; the last points
            // straight ahead to finish the twig. With two kinds of leaf, each side therefore gets
            // its own kind, apart from that last leaf.
            float spread = i == count ? 0 : i % 2 == 0 ? 58 : -58;
            // Leaves shrink from 1.08 to .78 of size toward the end.
            p.Put(leaves[i % leaves.Length], x, y, size * (1.08f - .3f * i / count), Curve.Turn(dx, dy) + spread);
        }
        return p;
    }

    /// <summary>Fir: a twig with three rows of needles, the uppermost lit. The curve is given in page units.</summary>
    public static Paper Fir(this Paper p, string colour, float needle, params float[] xy)
    {
        // Ties the number of needles to the length, so that short and long twigs look equally
        // dense: a length of 300 with needles of 50 gives 20.4, cut to 20. The curve must be
        // longer than about .3 of a needle, or count is 0 and t below becomes 0 / 0.
        int count = (int)(Curve.Length(xy) / needle * 3.4f);
        string[] tints = [Deep(colour, .3f), colour, Hex.Mix(colour, "#DDF3B0", .3f)];
        // One entry per row, matching tints. Later rows are shorter and hug the twig more closely,
        // so the darker needles beneath still show at the sides.
        float[] reach = [1, .86f, .56f], spread = [.95f, .62f, .4f];
        for (int row = 0; row < 3; row++)
        {
            var pen = new Pen();
            for (int i = 0; i <= count; i++)
            {
                // The cast keeps the division from being done in integers. Needles shrink to 55 %
                // at the tip.
                float t = i / (float)count, size = needle * reach[row] * (1 - .45f * t);
                var (x, y, dx, dy) = Curve.At(xy, t);
                // A wide spread shortens the forward reach. For a needle of 100 at the foot, the
                // first row goes 52.5 ahead and 95 aside, the last one 44.8 ahead and 22.4 aside.
                float ahead = size * (1 - spread[row] * .5f), aside = size * spread[row];
                // Each step adds a V whose point lies on the twig: in from one needle's end, out
                // to the other's. The sideways direction is (-dy, dx). A whole row is gathered in
                // one path and becomes a single line element.
                pen.M(x + dx * ahead - dy * aside, y + dy * ahead + dx * aside).L(x, y)
                    .L(x + dx * ahead + dy * aside, y + dy * ahead - dx * aside);
            }
            p.Line(pen.ToString(), tints[row], needle * .13f);
        }
        // The wood comes last so that it covers the points where the needles meet.
        return p.Line(Curve.Through(xy), Deep("#8A5A3C", .2f), needle * .1f);
    }

    // ---- flowers ---------------------------------------------------------------------------
    /// <summary>Five petals around 0,0, about 110 wide.</summary>
    public static void Blossom(this Paper p, string petal, string heart = "#F7B733")
    {
        // Five turns of 72 degrees close the circle. The petals differ in their turn alone, so one
        // definition serves them all.
        for (int i = 0; i < 5; i++)
            p.Put(q => q
                .Cut("M0 0C-34-14-32-54-10-56-4-56-2-52 0-49 2-52 4-56 10-56 32-54 34-14 0 0z", petal)
                .Fold("M0 0V-49C2-52 4-56 10-56 32-54 34-14 0 0z", .2f), 0, 0, 1, i * 72);
        // The five strokes are written out by hand at the same 72 degree steps, each about 26
        // long, so they do not follow a change in the number of petals.
        p.Line("M0 0L0-26M0 0L25-8M0 0L15 21M0 0L-15 21M0 0L-25-8", Hex.Mix(petal, "#D8456B", .45f), 4, .7f);
        // The upper dot is smaller by 1 and raised by 2, which leaves a dark rim of 3 at the
        // bottom and none at the top.
        p.Dot(0, 0, 11, Deep(heart, .15f)).Dot(0, -2, 10, heart);
    }

    /// <summary>
    /// Centred on 0,0 like the blossom, without a stem. Nine petals at 40 degrees make the full
    /// turn, and the heart comes after them to hide where they meet.
    /// </summary>
    public static void Daisy(this Paper p, string petal, string heart = "#FFB92E")
    {
        for (int i = 0; i < 9; i++)
            p.Put(q => q.Cut("M0 0C-15-18-13-50 0-52 13-50 15-18 0 0z", petal), 0, 0, 1, i * 40);
        p.Dot(0, 2, 18, Deep(heart, .2f)).Dot(0, 0, 17, heart).Shine("M-8-4A9 9 0 0 1-2-9", 4);
    }

    /// <summary>
    /// The leaves cover the foot of the stem, and the flower starts at y -108, over the last 12
    /// units of a stem that reaches -120. The fold comes after the third Cut, so it is a shade of
    /// the petal and not of the green.
    /// </summary>
    public static void Tulip(this Paper p, string petal) => p
        .Cut(Curve.Limb(10, 8, 0, 0, 3, -60, 0, -120), "#5FA84E")
        .Cut("M0 0C-50-18-46-70-38-92-20-70-4-40 0 0zM0 0C44-14 46-52 44-76 22-60 4-36 0 0z", "#6DB957")
        .Cut("M-34-168C-42-128-26-108 0-108 26-108 42-128 34-168L16-150 0-178-16-150z", petal)
        .Fold("M0-108C26-108 42-128 34-168L16-150 0-178z").Shine("M-24-148C-26-136-22-126-16-120", 5, .5f);

    /// <summary>A nodding bell on a hooked stem; `high` is the top of the stem.</summary>
    public static void Snowdrop(this Paper p, float high, string stem = "#63A85C")
    {
        // The stem bends over and ends at 60, 34 below its top. For high = 100 that is y -66,
        // while the bell's origin is at y -44, so the green cup, drawn last, hides the joint.
        p.Line($"M0 0C-6 {-high * .4f:0}-10 {-high:0} 16 {-high - 10:0}S58 {-high + 8:0} 60 {-high + 34:0}", stem, 8);
        // The outer petals share one drawing. Put mirrors before it turns, so the flipped petal
        // needs the opposite angle, -27, to match its partner.
        p.Put(q => q
            .Cut("M-26 30C-30 70-24 88 0 92 24 88 30 70 26 30z", "#FFFFFF").Fold("M0 30V92C24 88 30 70 26 30z", .3f)
            .Line("M-13 74Q0 56 13 74", "#63B04E", 8)
            .Put(Petal, 0, 0, 1, 27).Put(Petal, 0, 0, 1, -27, true)
            .Cut("M-14-24C-18-4-12 8 0 8S18-4 14-24 -10-38-14-24z", "#76BA58").Fold("M0 8C12 8 18-4 14-24 10-31 5-33 0-33z"), 60,
            -high + 56, 1, 8);
    }

    /// <summary>
    /// Hangs downward from 0,0. The fold lies on the left, which becomes the outer edge once the
    /// petal is turned by 27, and the outer edge on the other side once it is flipped.
    /// </summary>
    private static void Petal(Paper p) => p.Cut("M0-4C-34 24-38 88-2 124 30 92 30 24 0-4z", "#FFFFFF")
        .Fold("M0-4C-34 24-38 88-2 124-16 80-12 30 0-4z", .3f);

    /// <summary>
    /// The first fold repeats the whole right petal, so that one is shaded throughout. The front
    /// petal covers the gap between the two, and its paler Cut also makes the second fold paler.
    /// </summary>
    public static void Crocus(this Paper p, string petal) => p
        .Line("M0 0C-8-30-20-44-34-54M0 0C6-34 18-48 34-62M0 0C-2-34-10-60-16-74", "#5FA14E", 7)
        .Cut("M0-10C-40-34-42-78-30-108-8-92 4-50 0-10z", petal).Cut("M0-10C40-34 42-78 30-108 8-92-4-50 0-10z", petal)
        .Fold("M0-10C40-34 42-78 30-108 8-92-4-50 0-10z")
        .Cut("M0-8C-24-34-22-84 0-118 22-84 24-34 0-8z", Pale(petal, .2f)).Fold("M0-8C24-34 22-84 0-118z", .23f);

    /// <summary>A furry willow bud, silver or in yellow bloom.</summary>
    public static void Catkin(this Paper p, bool bloom = false)
    {
        string fur = bloom ? "#F6D75A" : "#E4E6E0";
        p.Cut("M0 0C-30-14-30-70 0-88 30-70 30-14 0 0z", fur).Fold("M0 0C30-14 30-70 0-88z");
        // Strokes of length 1 with round caps 7 wide appear as small tufts. The brown husk comes
        // afterwards and closes over the foot of the bud.
        p.Line("M-12-24v1M-14-44v1M-8-62v1M2-34v1M0-54v1M4-74v1M14-46v1M12-24v1M14-62v1", bloom ? "#FFF6B8" : "#FFFFFF", 7);
        p.Cut("M-17 4C-24-14-12-22 0-14 12-22 24-14 17 4 8 12-8 12-17 4z", "#A9714B");
    }

    // ---- field, shore and wood -------------------------------------------------------------
    /// <summary>An ear of wheat, 210 high.</summary>
    public static void Wheat(this Paper p, string colour = "#F2BC4B")
    {
        // The awns are drawn first so that the grains hide their lower ends. They rise to 246,
        // above the grains.
        p.Line("M0 0V-40M-6-150L-26-230M6-150L26-230M0-170L0-246M-20-110L-50-186M20-110L50-186M-22-80L-58-144M22-80L58-144",
            Pale(colour, .25f), 4, .8f);
        // Pairs are laid from the bottom up, each over the one below: y goes from -28 to -136 and
        // size from 1.1 to .86. Grains on the right take the shaded form, so two stored drawings
        // are enough for the whole ear.
        for (int i = 0; i < 5; i++)
            foreach (int side in new[] { -1, 1 })
                p.Put(Grain(colour, side > 0), side * 5, -28 - i * 27, 1.1f - i * .06f, side * 30);
        p.Put(Grain(colour, false), 0, -156, 1);
    }

    private static Action<Paper> Grain(string colour, bool shaded) => q => q
        .Cut("M0 0C-17-12-17-36 0-50 17-36 17-12 0 0z", shaded ? Deep(colour, .12f) : colour).Fold("M0 0C17-12 17-36 0-50z", .26f);

    /// <summary>A reed mace of the given height with its leaves.</summary>
    public static void Reed(this Paper p, float high, string leaf = "#5FAE7B") => p
        .Cut(Curve.Limb(20, 1, -8, 0, -26, -high * .4f, -74, -high * .78f), Deep(leaf, .12f))
        .Cut(Curve.Limb(9, 6, 0, 0, 5, -high * .5f, 0, -high), Deep(leaf, .2f))
        .Cut($"M-17 {-high + 8:0}C-17 {-high - 14:0} 17 {-high - 14:0} 17 {-high + 8:0}V{-high + 104:0}"
            + $"C17 {-high + 126:0}-17 {-high + 126:0}-17 {-high + 104:0}z", "#B5764A")
        .Fold($"M0 {-high - 8:0}C10 {-high - 8:0} 17 {-high:0} 17 {-high + 8:0}V{-high + 104:0}"
            + $"C17 {-high + 114:0} 10 {-high + 120:0} 0 {-high + 120:0}z", .47f)
        .Shine($"M-9 {-high + 16:0}V{-high + 50:0}", 5, .35f)
        .Cut(Curve.Limb(22, 1, 10, 0, 30, -high * .36f, 66, -high * .66f), leaf);

    /// <summary>Berry that hangs from 0,0, about 130 high.</summary>
    public static void Strawberry(this Paper p) => p
        .Cut("M0 128C-26 118-62 70-60 34-58 6-26 0 0 8 26 0 58 6 60 34 62 70 26 118 0 128z", "#EC4B43", 5)
        .Fold("M0 128C26 118 62 70 60 34 58 6 26 0 0 8z")
        .Line("M-34 38v5M-10 46v5M16 38v5M38 46v5M-24 66v5M2 72v5M26 68v5M-10 94v5M12 96v5", "#FFE3A0", 6)
        .Shine("M-46 34C-46 24-40 18-32 16", 7)
        .Put(Sepals, 0, 4);

    /// <summary>
    /// The turns leave the top free for the stalk. The sepal at 180 hangs straight down and comes
    /// last, over the two pairs at its sides.
    /// </summary>
    private static void Sepals(Paper p)
    {
        foreach (int turn in new[] { -108, 108, -142, 142, 180 })
            p.Put(q => q.Cut("M0 4C-15-10-13-34 0-48 13-34 15-10 0 4z", "#63B04E").Fold("M0 4C15-10 13-34 0-48z"), 0, 0, 1, turn);
        p.Line("M0 2V-16", "#4E9440", 9);
    }

    /// <summary>
    /// The body is centred near 0,0 and reaches down to about y 60, so to stand on the ground it
    /// must be placed that much higher, plus 5 for the lip.
    /// </summary>
    public static void Apple(this Paper p, string colour = "#E8513F") => p
        .Cut("M0-40C-16-56-62-52-62-4-62 36-32 62-14 60-6 59-4 56 0 56 4 56 6 59 14 60 32 62 62 36 62-4 62-52 16-56 0-40z", colour, 5)
        .Fold("M0-40V56C4 56 6 59 14 60 32 62 62 36 62-4 62-52 16-56 0-40z")
        .Line("M0-38C0-54 4-62 10-70", "#7A4B30", 7)
        .Put(q => q.Leaf("#7DBB4A"), 6, -50, .42f, 62)
        .Shine("M-46-8C-46-24-38-32-28-35", 8);

    /// <summary>Toadstool or wood mushroom, 220 high.</summary>
    public static void Mushroom(this Paper p, string cap, bool spots)
    {
        p.Cut("M-34-110C-26-60-34-30-44-8-40 10 40 10 44-8 34-30 26-60 34-110z", "#FBEBCF")
            .Fold("M4-110C6-60 6-20 4 5 30 5 42 0 44-8 34-30 26-60 34-110z", .39f);
        // The gill plate covers the top of the stem at y -110. Its upper edge is hidden by the cap
        // that follows.
        p.Cut("M-122-108C-80-134 80-134 122-108 70-82-70-82-122-108z", "#E9CFA6")
            .Line("M-70-98L-38-112M-36-92L-20-112M0-90V-112M36-92L20-112M70-98L38-112", "#C9A878", 4, .6f);
        // In the middle the cap ends at about y -128.5 and the plate begins at -127.5; the lip of
        // 5 closes that gap.
        p.Cut("M-126-112C-130-176-70-226 0-226S130-176 126-112C90-134-90-134-126-112z", cap, 5)
            .Fold("M0-226C70-226 130-176 126-112 100-128 50-129 0-129z");
        // The clip outline is the same string as the cap and must change with it, since some
        // spots, such as the one at 118,-130, reach over the edge and are trimmed there.
        if (spots)
            p.Inside("M-126-112C-130-176-70-226 0-226S130-176 126-112C90-134-90-134-126-112z", q => q
                .Oval(-54, -176, 20, 16, "#FFF6E3").Oval(22, -196, 18, 13, "#FFF6E3").Oval(70, -160, 17, 18, "#FFF6E3")
                .Oval(4, -148, 14, 10, "#FFF6E3")
                .Oval(-94, -136, 13, 14, "#FFF6E3").Oval(118, -130, 10, 12, "#FFF6E3").Oval(-20, -226, 16, 8, "#FFF6E3"));
        p.Shine("M-104-148C-98-172-84-190-66-201", 8, .5f);
    }
}
