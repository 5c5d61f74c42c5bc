/*
 * Draws a long table laid for Easter under a blossoming tree, with a rabbit beneath the cloth and
 * an empty chair beside it. Draw goes from the sky to the grass in front, and that order matters
 * most at the table, where legs, shade, rabbit, hanging cloth and table top overlap in turn. The
 * private methods draw single pieces around their own zero point, and Put sets them in the scene.
 * Shapes that touch are matched by number only, so moving one means adjusting its neighbours.
 */
using Lexiglade.Content.Scenes.Seasons;

namespace Lexiglade.Content.Scenes.Events.Easter;

/// <summary>A long table under the cherry tree, and one chair is free.</summary>
internal static class Table
{
    public static void Draw(Paper p)
    {
        p.Air("#BFE6F2", "#FFF6E6", 190).Glow(220, 130, 230, "#FFFFFF", .9f);
        p.Bushes("#CDEBBC", (20, 176, 36), (84, 176, 30), (150, 174, 28), (470, 174, 36), (520, 174, 36));
        p.Hill("#D3EFB0", "#AEDD8C", 178, 172, 168, 168, 172, 176);

        // the tree behind the table
        p.Layer("M352 240C362 200 358 150 344 116 330 92 300 84 270 84L272 74C310 72 344 80 362 104 372 80 372 40 360-10H396C396 30 398 "
            + "60 400 90 420 74 450 62 480 60L482 68C446 76 418 96 410 130 406 170 410 210 424 240z", "#BF9078", "#9E7060", 0, 240, 5);
        // Both limbs start well inside the tree's left arm, at x 292 and 300 while the arm ends
        // near 270, so no break shows where they join.
        p.Cut(Curve.Limb(9, 3, 292, 78, 210, 84, 140, 62, 60, 66), "#B58468", 2)
            .Cut(Curve.Limb(8, 3, 300, 82, 270, 60, 240, 20, 200, 0), "#B58468", 2);
        // C# works out the arguments before Put can run the lambda, so size and angle are drawn
        // from r ahead of the colour. Sizes run from .2 to just under .34, angles from 0 to 60 in
        // steps of 12, and one flower in three on average is the deeper pink. Changing the number
        // or order of draws changes the flowers.
        SeasonScenes.Scatter(7, 40, -6, -6, 526, 44, (x, y, r) =>
            p.Put(q => q.Blossom(r.Next(3) == 0 ? "#FBC6D4" : "#FFE3EA"), x, y, .2f + .14f * r.NextSingle(), r.Next(6) * 12));
        // These flowers are set by hand along the branches; (60, 66), for one, is the very end of
        // the long limb, so they have to follow any change to it. The angle comes from x to vary
        // them without another number: 60 stays 60, and 84 gives 12.
        foreach (var (x, y, k) in new[] { (60f, 66f, .26f), (84f, 58f, .2f), (120f, 62f, .24f), (150f, 70f, .2f), (182f, 84f, .22f),
            (476f, 62f, .28f), (454f, 74f, .22f),
            (500f, 70f, .24f), (430f, 82f, .2f), (40f, 58f, .2f) })
            p.Put(q => q.Blossom("#FFD9E3"), x, y, k, x % 72);
        // Each cord runs 2 units past the point where its lantern is placed, and the lantern then
        // covers the end.
        p.Line("M120 74V92M458 80V100", "#FFFFFF", 1.5f).Put(q => q.PaperLantern("#FFC648"), 120, 90, .2f)
            .Put(q => q.PaperLantern("#7CC6E6"), 458, 98, .2f);
        p.Put(Blossoms, 271, 104, .56f);

        // the table and its cloth
        p.Shade(216, 300, 420, .14f);
        p.Line("M48 214V300M390 214V300", "#A9714B", 9).Fill("M60 214H380V284H60z", "#6E8A5E", .35f);
        // The rabbit must come after the shade under the table and before the cloth. It spans
        // about 273 - 24 to 273 + 24, which fits the stretch between 220 and 332 where the hem is
        // lifted.
        p.Put(Bunny, 273, 273, .52f);
        p.Layer("M34 204H404L412 270C398 282 384 270 372 276 358 284 346 270 332 274 322 250 312 240 296 236 280 230 262 232 248 240 236 "
            + "248 228 262 220 274 206 284 192 270 178 276 164 284 150 270 136 276 122 284 108 270 94 276 80 284 66 270 52 276 40 282 32 "
            + "276 26 270z", "#FFFFFF", "#F3E6DC", 200, 280, 4);
        // The pink trim breaks off at 222 and starts again at 334 to leave out the lifted part of
        // the hem. The second stroke repeats a piece of the cloth's own edge, from 296 to 248, and
        // must change along with it.
        p.Line("M30 256C60 264 100 258 140 262S200 262 222 256M334 258C360 262 390 258 410 256", "#F79AAC", 3.5f, .8f)
            .Line("M296 236C280 230 262 232 248 240", "#E3D3C4", 3);
        // The table top reaches down to 206, 2 units over the hanging cloth that starts at 204, so
        // the seam between them is covered.
        p.Layer("M48 190H390L404 206H34z", "#FFFFFF", "#FBF3EA", 188, 208, 2);
        p.Specks("#FFC6D4", 2.4f, 56, 240, 92, 246, 128, 244, 164, 246, 200, 242, 350, 244, 384, 244);

        // A cup has its foot at its own y 0, so placing it at 200 stands it on the middle of the
        // saucer; its rim is then at 200 - 38 * .42, about 184.
        foreach (var (x, c) in new[] { (84f, "#8CCBB4"), (356f, "#8FBFE6") })
            p.Oval(x, 201, 20, 4, "#DDE6EA").Oval(x, 200, 18, 3.4f, "#FFFFFF")
                .Put(q => q.Cut("M-26-38H26L20 0H-20z", c, 2).Fold("M2-38H26L20 0H2z", .2f).Line("M26-30C42-32 42-12 24-12", c, 6),
                    x, 200, .42f);
        p.Put(Honey, 152, 198, .54f);
        p.Put(Muffins, 279, 186, .45f);

        p.Shade(444, 298, 80);
        // The legs end at 233 + 114 * .56, about 297, which meets the shadow laid at 298 just
        // before.
        p.Put(Chair, 442, 233, .56f);
        p.Hill("#A9DC86", "#82C870", 306, 304, 308, 312, 310, 304).Hidden(126, 308, "#6CC0EC", "#FFFFFF", 0, -12, .15f);
        p.Tufts("#6DBA5C", (116, 312, .15f), (138, 312, .16f), (30, 314, .2f), (350, 318, .18f), (500, 314, .2f))
            .Specks("#FFD0DC", 2.6f, 60, 314, 190, 314, 240, 312, 310, 314, 400, 314, 476, 312);
    }

    private static void Blossoms(Paper p)
    {
        p.Line("M-100-26C-60-10 40-16 110-20", "#A9775A", 9).Put(q => q.Leaf("#9AD46C"), -70, -12, .4f, -120)
            .Put(q => q.Leaf("#9AD46C"), 74, -12, .42f, 120)
            .Put(q => q.Leaf("#84C860"), 20, 20, .4f, 170);
        // Order is depth here: the small outer flowers come first and the largest, in the middle,
        // last, so that it lies over its neighbours.
        foreach (var (x, y, k, t,
            c) in new[] { (-84, -6, .5f, 10, "#F9A8BE"), (84, -8, .5f, 40, "#F9A8BE"), (-34, -20, .56f, 20, "#FFC6D4"),
            (38, -22, .56f, 0, "#FFC6D4"), (-50, 20, .62f, 50, "#F78FAA"), (50, 18, .62f, 16, "#F78FAA"), (0, 8, .72f, 0, "#F9A0B8") })
            p.Put(q => q.Blossom(c), x, y, k, t);
    }

    /// <summary>
    /// The stripes on the dipper alternate: honey at -12, -2 and 8, dark grooves 5 lower at -7, 3
    /// and 13. The last Fill follows the dipper because the drip runs over both its head and the
    /// side of the jar.
    /// </summary>
    private static void Honey(Paper p) => p
        .Cut("M-34-26H34C44-18 48-6 48 8 48 28 42 42 34 46H-34C-42 42-48 28-48 8-48-6-44-18-34-26z", "#FFB52E", 4, 2)
        .Fold("M4-26H34C44-18 48-6 48 8 48 28 42 42 34 46H4z", .2f)
        .Oval(0, -30, 38, 9, "#FFF3D0").Oval(0, -29, 31, 6.5f, "#E8932C").Fill("M-30-28C-32-8-24-4-20-12-18-18-14-24-14-26z", "#FFD25A")
        .Cut("M-26-6H26V30H-26z", "#FFF6E0").Put(q => q.Bee(), 3, 17, .25f).Shine("M-38-2C-39 8-38 18-35 26", 5, .8f)
        // the dipper leans on the jar
        .Line("M56-14L92 42", "#C98A58", 8).Put(q => q.Cut("M-15-18C-15-28 15-28 15-18V16C15 26-15 26-15 16z", "#E5A868", 2)
        .Line("M-15-12H15M-15-2H15M-15 8H15", "#FFB52E", 5).Line("M-15-7H15M-15 3H15M-15 13H15", "#A9693C", 2.5f), 54, -18, .95f, -33)
        .Fill("M42-8C40 10 42 22 46 24 52 22 52 8 54 0z", "#FFB52E");

    private static void Muffins(Paper p)
    {
        p.Cut("M-86 46C-86 38 86 38 86 46 86 56-86 56-86 46z", "#CDE6F0", 3);
        // The muffins are listed from the bottom row up, three, two and one, so each row covers
        // the tops of the one below. Rows are 38 apart and a muffin is about 46 high, which sinks
        // the upper ones 8 units in: 44 - 46 = -2, while the next row stands at 6.
        foreach (var (x, y, c,
            top) in new[] { (-54, 44, "#F79AAC", "#EBAF6C"), (0, 46, "#8CCBB4", "#DFA05C"), (54, 44, "#FFD25A", "#EBAF6C"),
            (-28, 6, "#8FBFE6", "#DFA05C"), (28, 6, "#F79AAC", "#EBAF6C"), (0, -32, "#8CCBB4", "#E5A862") })
            p.Put(q => q.Cut("M-22-20H22L16 0H-16z", c, 2).Line("M-10-16L-8-2M0-16V-2M10-16L8-2", "#FFFFFF", 2.5f, .6f)
                .Cut("M-27-19C-32-32-18-36-14-40-8-48 8-48 14-40 18-36 32-32 27-19 14-13-14-13-27-19z", top, 2)
                .Fold("M2-46C8-46 12-43 14-40 18-36 32-32 27-19 18-15 10-14 2-14z", .18f)
                .Line("M-12-30h0M2-37h0M14-28h0M-2-25h0", "#5A5AA8", 6.5f).Shine("M-19-27C-17-32-14-33-11-34", 3, .6f), x, y, 1);
    }

    /// <summary>
    /// Ears go first so that the head hides their roots, and the paws last, because they lie over
    /// the chin.
    /// </summary>
    private static void Bunny(Paper p) => p
        .Cut("M-16-24C-38-42-48-64-34-66-18-68-6-44-4-28z", "#FFFFFF", 2).Fill("M-18-30C-32-44-40-58-33-60-22-62-12-44-10-32z", "#F9BDC4")
        .Cut("M16-24C38-42 48-64 34-66 18-68 6-44 4-28z", "#F3EAE0", 2).Fill("M18-30C32-44 40-58 33-60 22-62 12-44 10-32z", "#F5AFB8")
        .Cut("M-46 4C-46-22-24-34 0-34S46-22 46 4C46 28 24 38 0 38S-46 28-46 4z", "#FFFFFF", 4)
        .Fold("M0-34C24-34 46-22 46 4 46 28 24 38 0 38z", .12f)
        .Eye(-18, 0, 7.5f).Eye(18, 0, 7.5f).Fill("M-7 9H7L0 16z", "#F07A8C").Line("M-9 21Q-4 26 0 19Q4 26 9 21", "#8A5A54", 3.5f)
        .Oval(-30, 14, 8, 5, "#F9A0A8", .6f)
        .Oval(30, 14, 8, 5, "#F9A0A8", .6f)
        .Cut("M-44 40C-44 28-18 28-18 40-18 48-44 48-44 40zM18 40C18 28 44 28 44 40 44 48 18 48 18 40z", "#FFFFFF", 3);

    /// <summary>
    /// The seat has to follow the back and legs, whose joints it covers, and the cushion follows
    /// the seat.
    /// </summary>
    private static void Chair(Paper p) => p
        .Line("M40-108V30M40 34V98", "#B5643C", 9).Line("M-38-112V20", "#D9844E", 10).Line("M-36-104H38", "#EE9A60", 15)
        .Line("M-36-70H38M-36-42H38", "#E08C54", 9)
        .Line("M-44 26V112M28 30V114", "#D9844E", 10).Line("M-42 70H26", "#C9744A", 6)
        .Cut("M-36 4H46L34 32H-50z", "#EE9A60", 5).Cut("M-30-4H40L30 22H-42z", "#7CC6B0", 4).Fold("M4-4H40L30 22H-2z", .2f)
        .Shine("M-26 4H-8", 4, .6f);
}
