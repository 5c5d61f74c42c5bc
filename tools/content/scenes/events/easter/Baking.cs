/*
 * Paints a kitchen with two shelves, an oven, an apron and a table full of baking things. Draw
 * works from the wall to the table and the cupboard, and places the private drawings, each of
 * which has its own origin and larger units, with Put. Some of these have their origin in the
 * middle and others at the foot, so the y that sets a thing on a surface depends on which it is.
 * The Paper is the one thing they share, and what is painted later covers what came before.
 */
using Lexiglade.Content.Scenes.Seasons;

namespace Lexiglade.Content.Scenes.Events.Easter;

/// <summary>A bright kitchen; there is a root in the cake.</summary>
internal static class Baking
{
    public static void Draw(Paper p)
    {
        p.Air("#E9F6EA", "#FFFBEC", 230);
        var tiles = new Pen();
        // The joints of the wall tiles are gathered in one pen and drawn as a single path. The
        // upright ones end at 230, and the floor, which starts at 226, hides their ends.
        for (int y = 20; y < 230; y += 30)
            tiles.M(-4, y).L(524, y);
        for (int x = 14; x < 520; x += 38)
            tiles.M(x, -4).L(x, 230);
        p.Line(tiles.ToString(), "#FFFFFF", 2.5f, .9f);
        p.Layer("M-10 226H530V330H-10z", "#F7FAF0", "#E3EFE4", 226, 320, 3);
        // Floor tiles in three rows, 30, 40 and 38 deep. They lean outwards from the middle and
        // grow wider towards the viewer, and that gives the floor its depth.
        p.Fill("M20 226H70L30 256H-24zM122 226H172L142 256H86zM326 226H374L398 256H344zM424 226H474L512 256H456zM30 256H86L46 "
            + "296H-18zM398 256H456L494 296H430zM-18 296H46L10 334H-70zM350 296H430L450 334H360zM494 296H560L600 334H530z", "#BFE0D3", .7f);

        // two shelves
        p.Layer("M40 114H142V123H40z", "#E9B684", "#D2935E", 114, 124, 4).Layer("M160 97H304V106H160z", "#E9B684", "#D2935E", 97, 107, 4);
        // The jar has its origin in the middle and its bottom at 60, so at scale .42 it ends at 88
        // + 25.2 = 113.2, on the shelf at 114. A new scale needs a new y.
        p.Put(Jar, 91, 88, .42f);
        // The same sum for the scale: 73 + 58 x .42 is about 97.4, and its shelf is at 97.
        p.Put(Scale, 214, 73, .42f);
        // Egg and mug have their origin at the foot, so they take the height of the shelf as it
        // is.
        p.Hidden(270, 97, "#F5849F", "#FFFFFF", 2, 0, .15f).Put(q => q.Mug("#7CC6B0"), 292, 97, .13f);

        p.Put(Apron, 106, 188, .53f);
        p.Line("M336 102C322 90 346 80 334 64S342 44 332 36M412 102C398 90 424 78 410 62S420 40 408 30M374 60C364 50 382 42 374 30",
            "#FFFFFF", 4, .9f);
        p.Shade(373, 236, 130);
        p.Put(Oven, 372.6f, 172.8f, .5f);
        // The legs start at 300 and the front edge of the table, painted later, runs from 292 to
        // 306, so their upper ends are hidden.
        p.Fill("M132 306H354V334H132z", "#0F4B3F", .12f).Cut("M122 300H140V334H122zM352 300H370V334H352z", "#C98F5E");
        p.Layer("M150 170H312L380 292H106z", "#FBE0B8", "#EBC08A", 168, 296, 6)
            .Line("M136 194H326M122 222H341M114 254H359", "#D9A870", 1.5f, .5f)
            .Layer("M106 292H380V306H106z", "#D9A066", "#C68A52", 292, 306, 2);
        p.Shade(236, 182, 74);
        // The foot of the cake stand is at 149.8 + 60 x .54, about 182, where the shadow was just
        // laid.
        p.Put(Cake, 234.6f, 149.8f, .54f);
        p.Shade(180, 238, 50).Put(Bowl, 180, 236, .42f).Line("M142 270h0M156 282h0M220 256h0M232 262h0M226 248h0", "#FFFFFF", 5, .9f);
        p.Shade(306, 280, 110);
        p.Put(Carrot, 306, 266, .56f);
        p.Shade(196, 284, 74).Put(Pin, 194, 274, .5f, -8);
        // The top of the cupboard is at y 100, the same y at which the plant is placed; change
        // both together.
        p.Layer("M450 226V100H530V226z", "#FFFFFF", "#F0E4CC", 100, 226, 3).Line("M458 112H530M458 168H530", "#E0CDA8", 2)
            .Dot(462, 140, 4, "#D9A05F")
            .Dot(462, 196, 4, "#D9A05F")
            .Put(Ground.PotPlant, 488, 100, .56f);
    }

    /// <summary>
    /// The biscuits are lines of no length, which round ends turn into dots as wide as the line.
    /// They spill over the inner outline, and Inside trims them to it. The lid comes later and
    /// covers the neck.
    /// </summary>
    private static void Jar(Paper p) => p
        .Cut("M-36-36H36C40-24 50-20 50-6V46C50 56 44 60 36 60H-36C-44 60-50 56-50 46V-6C-50-20-40-24-36-36z", "#DDF0F6", 4, 2)
        .Inside("M-42-8H42V44C42 50 38 52 34 52H-34C-38 52-42 50-42 44z", q => q
            .Fill("M-44-10H44V54H-44z", "#F7E3BF").Line("M-26 38h0M4 40h0M32 36h0M-12 18h0M20 16h0M-32 12h0M2-2h0M36-2h0", "#D99A58", 27)
            .Line("M-30 34h0M-20 42h0M0 36h0M10 44h0M30 32h0M-16 14h0M-8 22h0M18 10h0M26 20h0M-34 8h0M4-4h0M36 0h0", "#8A5236", 6))
        .Cut("M-40-56H40V-34H-40z", "#EE6A56", 4).Fold("M6-56H40V-34H6z", .24f).Cut("M-10-66H10V-56H-10z", "#EE6A56")
        .Shine("M-40 2V34", 7, .9f);

    private static void Scale(Paper p)
    {
        p.Cut("M-30-26H30L46 50C47 55 44 58 40 58H-40C-44 58-47 55-46 50z", "#6CC4B4", 3, 2)
            .Fold("M4-26H30L46 50C47 55 44 58 40 58H4z", .22f)
            .Cut("M-10-40H10V-24H-10z", "#B9C6CC")
            .Cut("M-58-54H58C50-38 26-32 0-32S-50-38-58-54z", "#DCE7EC", 4).Fold("M4-54H58C50-38 26-32 4-32z", .2f)
            .Oval(0, -54, 58, 8, "#F6FAFB")
            .Oval(0, -53, 48, 5, "#C6D6DE").Dot(0, 18, 29, "#FFFEF6");
        var marks = new Pen();
        for (int i = 0; i < 9; i++)
        {
            // Nine marks cover three quarters of a turn. As y points down, the first, at 135
            // degrees, is at the lower left, the fifth, at 270, is on top, and the last, at 405,
            // is at the lower right, so the gap is at the bottom.
            float a = MathF.PI * (.75f + i * .1875f);
        // Each mark runs from radius 23 in to 18 around 0, 18, the middle of the dial, whose
        // radius is 29. The hand and its hub use the same middle.
        marks.M(23 * MathF.Cos(a), 18 + 23 * MathF.Sin(a)).L(18 * MathF.Cos(a), 18 + 18 * MathF.Sin(a));
        }
        p.Line(marks.ToString(), "#5A4A44", 3.5f).Line("M0 18L12 2", "#E8554A", 5).Dot(0, 18, 5, "#E8554A");
    }

    private static void Cake(Paper p)
    {
        // Stand and plate come first, so the cake covers the back of the plate.
        p.Cut("M-12 40H12L20 60H-20z", "#BFDDEA", 2).Cut("M-66 36C-66 28 66 28 66 36 66 46-66 46-66 36z", "#DDF0F6", 4);
        p.Cut("M-52-14H52V28C52 38-52 38-52 28z", "#E3A05E").Fill("M-52 4C-30 10 30 10 52 4V12C30 18-30 18-52 12z", "#FFF8E6")
            .Fold("M6-14H52V28C52 34 30 36 6 36z", .2f);
        p.Cut("M-54-18C-54-32 54-32 54-18V-4C52 4 44 4 42-3 38 8 28 8 26 0 20 12 8 10 6 2 0 8-10 8-12 1-16 10-26 9-28 0-32 5-40 5-42-2-46 "
            + "4-54 2-54-5z", "#FFFDF4", 3)
            .Oval(0, -19, 52, 9, "#FFFFFF");
        // Four small carrots, placed and tilted as mirror images around the middle. The inner two
        // stand 5 lower, which sets them nearer to the viewer on the round top. The green is
        // painted first so that the root covers its lower end.
        foreach (var (x, y, t) in new[] { (-34, -20, -8), (-12, -15, 4), (12, -15, -4), (34, -20, 8) })
            p.Put(q => q.Cut("M-6-19C-9-28-3-32 0-26 3-32 9-28 6-19z", "#69B455")
                .Cut("M-9-16C-9-22 9-22 9-16 8-6 4 2 0 5-4 2-8-6-9-16z", "#FF9430", 2), x, y, 1.08f, t);
    }

    private static void Oven(Paper p)
    {
        p.Cut("M-108-106H108V112H-108z", "#FFFDF4", 6, 5).Fold("M20-106H108V112H20z", .1f).Cut("M-114-118H114V-102H-114z", "#8A97A0", 2);
        p.Line("M-88-72h0M88-72h0", "#E8695A", 24).Line("M-88-80V-72M88-80V-72", "#FFFFFF", 4).Line("M-56-72h0M56-72h0", "#B9C6CC", 18);
        p.Cut("M-92-38H92V66H-92z", "#7CC6BC", 4).Line("M-72-24H72", "#FFFFFF", 9).Fill("M-72-6H72V52H-72z", "#5A3A34");
        // This outline repeats the window filled just before, so both must change together. The
        // glow, the tray and the loaf stay inside it, and the pale slanting stripe is painted last
        // to lie over them like light on glass.
        p.Inside("M-72-6H72V52H-72z", q => q.Glow(0, 30, 90, "#FFC04A", 1).Line("M-76 42H76", "#B98A6A", 4)
            .Cut("M-40 40C-48 8 48 8 40 40z", "#E9A55C", 3)
            .Line("M-18 18L-10 30M2 15L8 29M22 18L24 30", "#FBE0A8", 5)
            .Fill("M-30-10L-70 56H-50L-10-10z", "#FFFFFF", .18f)).Line("M-92 88H92", "#E0D2B4", 4).Line("M-16 98H16", "#B9C6CC", 6);
    }

    /// <summary>
    /// The neck loop and the side strings begin inside the outline of the cloth, which is painted
    /// after them and hides their ends.
    /// </summary>
    private static void Apron(Paper p) => p
        .Line("M-20-38C-16-70 16-70 20-38", "#F9E0B8", 6).Dot(0, -63, 6, "#B5744E")
        .Line("M-34-2C-52 2-58 14-54 30M34-2C52 2 58 14 54 30", "#F9E0B8", 5)
        .Cut("M-24-42C-10-34 10-34 24-42 24-22 30-8 42-2L46 54C30 66-30 66-46 54L-42-2C-30-8-24-22-24-42z", "#EE6F5C", 4, 2)
        .Fold("M4-36C12-36 18-39 24-42 24-22 30-8 42-2L46 54C36 62 20 63 4 63z", .2f)
        .Line("M-42 0C-20 8 20 8 42 0", "#FFE3C8", 5).Cut("M-22 18H22V36C22 46-22 46-22 36z", "#FFF3DC", 2)
        .Put(q => q.Heart("#EE6F5C"), 0, 40, .2f);

    /// <summary>Rolling pin.</summary>
    private static void Pin(Paper p) =>
        p.Line("M-84 0H84", "#C0653C", 12).Cut("M-58-15H58C62-15 62 15 58 15H-58C-62 15-62-15-58-15z", "#F3C995", 4, 2)
        .Fold("M-60 3H60C60 10 60 15 58 15H-58C-60 15-60 10-60 3z", .25f).Shine("M-46-6H-10", 4, .7f);

    /// <summary>
    /// The handle is painted before the dough and the front of the bowl last, so the handle seems
    /// to stick in the dough. The bowl stands on y 0.
    /// </summary>
    private static void Bowl(Paper p) => p
        .Line("M20-70L52-120", "#C08A5A", 9).Oval(0, -62, 58, 13, "#FFFFFF").Oval(0, -61, 48, 9, "#F9DDA4")
        .Cut("M-58-62C-50-46 50-46 58-62 56-24 34 0 20 0H-20C-34 0-56-24-58-62z", "#8CBFE6", 4)
        .Fold("M4-50C30-50 52-54 58-62 56-24 34 0 20 0H4z", .2f)
        .Line("M-48-36C-20-26 20-26 48-36", "#FFFFFF", 5, .8f);

    /// <summary>
    /// The carrot lies on its side with the tip at the left. The leaves come first, and the root
    /// covers them where they meet, near x 50; the fold runs along its underside.
    /// </summary>
    private static void Carrot(Paper p) => p
        .Cut("M46-8C56-34 76-44 92-38 88-24 74-10 54-2zM50-2C70-18 96-18 106-6 96 6 70 10 50 6zM46 4C62 6 82 18 84 34 68 36 50 26 42 10z",
            "#7CC455", 3)
        .Cut("M50 2C52-20 40-28 26-26-10-22-60-6-96 12-102 16-100 21-94 21-56 24-8 28 28 26 42 25 50 18 50 2z", "#FF9630", 5)
        .Fold("M50 4C50 18 42 25 28 26-8 28-56 24-94 21-98 21-100 19-98 16-50 12 10 14 50 4z", .28f)
        .Line("M20-22L24-8M-8-16L-6-6M4 24L2 12M-34 22L-36 12M-44-2L-42 5M-66 20V14", "#C9600F", 4, .8f)
        .Shine("M-30-8C-12-14 2-17 14-19", 5, .6f);
}
