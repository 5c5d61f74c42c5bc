/*
 * Paints a table where eggs are being coloured, with a window and pinned-up pictures behind it.
 * Draw goes from the wall to the tabletop and then to the things lying on it; later calls cover
 * earlier ones. Most parts have their own origin and are placed with Put, but Twig is called
 * directly because it works in page coordinates and must line up with the vase. Brush and crayon
 * likewise depend on strokes that Draw paints just before them.
 */
using Lexiglade.Content.Scenes.Seasons;

namespace Lexiglade.Content.Scenes.Events.Easter;

/// <summary>A table full of half-painted eggs.</summary>
internal static class Painting
{
    public static void Draw(Paper p)
    {
        p.Wall("#FDF0DC", "#FFF9EC", "#F7DFC4");
        p.View(64, 26, 156, 128).Line("M64 26H220V154H64z", "#FFFFFF", 8).Line("M142 26V154M64 88H220", "#FFFFFF", 5)
            .Layer("M52 152H232V163H52z", "#FFFFFF", "#F0DFC2", 150, 166, 3);
        p.Hidden(92, 153, "#B08FE8", "#FFFFFF", 1, 0, .14f).Put(Ground.PotPlant, 120, 153, .34f);
        p.Line("M44 20H250", "#C08A5A", 5).Dot(44, 20, 5, "#A9714B").Dot(250, 20, 5, "#A9714B");
        // The loops end at 95.7 - 126 * .62 = 17.6, on the rod at y 20; the curtain follows the
        // rod so that they wrap over it.
        p.Put(Curtain, 194.7f, 95.7f, .62f);
        foreach (var (x, y, t) in new[] { (380f, 60f, -4f), (450f, 76f, 5f) })
            p.Put(q => q.Cut("M-26-32H26V32H-26z", "#FFFFFF", 2, 3), x, y, 1, t);
        // The two pictures repeat the tilts of their sheets, -4 and 5, and have to change along
        // with them.
        p.Hidden(380, 80, "#F5849F", "#FFF6E3", 0, -4, .24f)
            .Put(q => q.Line("M-12 8a12 11 0 1 0 24 0a12 11 0 1 0-24 0zM-8-1C-14-12-11-24-7-24-3-22-3-10-3-3M8-1C14-12 11-24 7-24 3-22 "
                + "3-10 3-3M-4 6h0M4 6h0M-3 12Q0 14 3 12", "#F58FA8", 2.2f), 450, 77, 1, 5);

        p.Layer("M-10 212H530V330H-10z", "#F6D9AE", "#E5BA84", 206, 320, 6)
            .Line("M-10 238H530M-10 268H530M-10 300H530", "#CE9F68", 1.5f, .45f);
        p.Fill("M190 252L404 246 424 330H164z", "#FFFEF6").Fill("M190 252L404 246 406 252 190 258z", "#F5E9CF");
        p.Shade(300, 239, 66);
        // The twig goes before the vase: its main stem runs down to y 196, past the rim at 208 -
        // 58 * .52 = 177.8, and the vase hides that end.
        Twig(p);
        p.Put(Vase, 299, 208, .52f);
        p.Shade(424, 225, 130);
        p.Put(Jars, 423, 194, .56f);

        foreach (var (x, y, c, t) in new[] { (222f, 246f, "#F5849F", -8f), (60f, 240f, "#6CC0EC", 8f), (474f, 262f, "#7CC46A", 12f) })
            p.Shade(x, y, 34).Put(q => HalfEgg(q, c), x, y, .26f, t);
        p.Line("M214 296C240 304 252 292 268 294", "#F0664B", 7, .8f);
        // The bristle tip, local (-112, 8), lands at about (239, 298) after scaling by .56 and
        // turning by -6, right on the red stroke above. Moving the brush means moving the stroke.
        p.Put(Brush, 301, 287, .56f, -6);
        p.Line("M56 300C64 288 68 306 76 294S86 306 92 296", "#7A5BC0", 4, .9f);
        p.Put(Crayon, 132, 281, .56f, -18);
        p.Dot(430, 262, 5, "#F0664B").Dot(444, 272, 3, "#F0664B").Dot(484, 296, 4, "#5AA9E0").Dot(24, 270, 4, "#FFC23C");
    }

    /// <summary>Painted halfway up, still white above.</summary>
    private static void HalfEgg(Paper p, string colour)
    {
        // The outline serves both as the egg's body and as the limit for the paint, which is drawn
        // from -70 to 70 and so overshoots the shell's 62 on either side. Its lowest point is the
        // origin, so a caller's x and y say where the egg touches the table.
        const string shell = "M0-160C-40-160-62-98-62-62-62-24-36 0 0 0S62-24 62-62C62-98 40-160 0-160z";
        p.Cut(shell, "#FFFBF2", 5).Inside(shell, q => q.Fill("M-70-76C-50-94-34-62-16-76S18-94 34-76 60-70 70-82V10H-70z", colour)
            .Line("M-36-40h0M0-34h0M36-42h0M-18-14h0M20-12h0", "#FFFFFF", 15))
            .Fold("M0-160C40-160 62-98 62-62 62-24 36 0 0 0 40-40 40-110 0-160z", .2f).Shine("M-44-82C-42-102-35-120-26-132", 8, .8f);
    }

    private static void Curtain(Paper p)
    {
        p.Cut("M-52-118H52C54-60 50-10 22 34 30 60 40 84 46 112H-30C-28 84-24 60-18 36-30-10-50-60-52-118z", "#F5918A", 4, 4);
        p.Fill("M-34-116H-18C-16-60-8-10 2 34H-8C-22-10-34-60-34-116zM6-116H20C22-60 18-10 10 34H4C6-10 8-60 6-116zM38-116H52C54-60 50-10 "
            + "22 34H16C34-10 40-60 38-116zM-4 40H4C6 64 8 88 8 112H-8C-8 88-6 64-4 40zM16 40H20C28 64 36 90 46 112H28C24 88 20 64 16 40z",
            "#D9605F", .45f);
        // The band covers y 28.5 to 41.5 and so hides the break between the upper folds, which end
        // at 34, and the lower ones, which begin at 40.
        p.Line("M-22 35H26", "#FFE0A0", 13).Line("M-44-118V-126M-20-118V-126M4-118V-126M28-118V-126M46-118V-126", "#C08A5A", 6);
    }

    /// <summary>The twig stands in the vase and bears eggs.</summary>
    private static void Twig(Paper p)
    {
        (float x, float y, string c, string d, int n)[] eggs =
            [(231, 112, "#F5849F", "#FFFFFF", 2), (257, 117, "#FFCE4A", "#FFFFFF", 1), (317, 118, "#6CC9B8", "#FFFFFF", 0),
                (211, 85, "#6CC0EC", "#FFFFFF", 1),
                (340, 89, "#B08FE8", "#FFFFFF", 2)];
        p.Put(q =>
        {
            // These repeat the position given to Put at the end. Subtracting them here lets
            // shoots, leaves and eggs be written in page coordinates; if only one pair changed,
            // the whole twig would shift away from the vase.
            const float dx = 274.7f, dy = 140.5f;
            // Numbers must come in x, y pairs, since even indexes lose dx and odd ones dy: 262,
            // 121 becomes -12.7, -19.5.
            void Shoot(float from, float to, params float[] xy) =>
                q.Cut(Curve.Limb(from, to, [.. xy.Select((v, i) => v - (i % 2 == 0 ? dx : dy))]), "#9A6A4C", 1);
            Shoot(3, 2, 262, 121, 240, 112, 222, 111);
            Shoot(5, 2, 293, 152, 256, 116, 206, 82);
            Shoot(5, 2, 298, 172, 318, 116, 346, 82);
            Shoot(4, 2, 275, 120, 284, 96, 290, 78);
            // The thickest shoot comes last to cover the places where the side shoots join it.
            Shoot(7, 3, 300, 196, 292, 150, 272, 112, 250, 80);
            foreach (var (x, y, t) in new[] { (250, 82, -24), (208, 84, -50), (344, 86, 40), (290, 80, 8), (222, 112, -80), (230, 97, 10),
                (330, 100, -10), (262, 98, 40),
                (264, 122, -100) })
                q.Put(r => r.Leaf("#8CCB58"), x - dx, y - dy, .15f, t);
            // A thread of 8 hangs from each listed point and the egg's origin sits 33 below it, so
            // (231, 112) puts the egg at (231, 145).
            foreach (var (x, y, c, d, n) in eggs)
                q.Line($"M{x - dx:0.#} {y - dy:0.#}v8", "#E8695A", 1.6f).Put(r => r.Egg(c, d, n), x - dx, y + 33 - dy, .165f);
        }, 274.7f, 140.5f);
    }

    private static void Vase(Paper p) => p
        .Cut("M-24-58H24C26-44 14-38 16-28 44-18 54 8 46 32 40 50 30 58 22 58H-22C-30 58-40 50-46 32-54 8-44-18-16-28-14-38-26-44-24-58z",
            "#6CB8E4", 4)
        .Fold("M4-58H24C26-44 14-38 16-28 44-18 54 8 46 32 40 50 30 58 22 58H4C24 30 22-10 4-28z", .22f)
        .Line("M-46 10Q-34-4-22 10T2 10 26 10 48 10M-42 34H42", "#FFFFFF", 6).Oval(0, -58, 25, 6, "#3F86B4")
        .Shine("M-34-4C-30-12-24-17-18-20", 6, .8f);

    private static void Jars(Paper p)
    {
        // The middle jar is last and 8 lower, so it stands in front where the lids, 33 to each
        // side, overlap.
        foreach (var (x, y, c) in new[] { (-60f, 6f, "#F0664B"), (60f, 6f, "#4FA8E0"), (0f, 14f, "#FFC636") })
            p.Put(q => q
                .Cut("M-30-36H30V36C30 42 26 46 20 46H-20C-26 46-30 42-30 36z", "#F4FBFD", 4, 2)
                .Fill("M-26-34H26V34C26 38 22 41 18 41H-18C-22 41-26 38-26 34z", c)
                .Fold("M4-34H26V34C26 38 22 41 18 41H4z", .16f).Fill("M-26-2H26V24H-26z", "#FFFBF0")
                .Oval(0, -36, 33, 9, "#DDEEF4").Oval(0, -35, 26, 6.5f, c).Line("M14-32V4M4-32V-6", c, 8).Shine("M-18-22V-10", 5, .7f), x,
                y);
    }

    private static void Brush(Paper p) => p
        .Cut("M-20-9L98-5C108-4 108 4 98 5L-20 9z", "#4FB38C", 3).Fold("M-20 1L104 1C103 4 101 5 98 5L-20 9z", .3f)
        .Cut("M-52-13H-18V13H-52z", "#D3DCE2", 3)
        .Line("M-43-12V12M-34-12V12", "#9DB0BC", 3)
        .Cut("M-52-14C-72-22-92-10-112 8-92 14-70 20-52 14z", "#E8B97C", 2)
        .Cut("M-74-16C-90-14-102-2-112 8-98 12-86 15-74 16-70 6-80-4-74-16z", "#F0664B", 2)
        .Shine("M0-4H60", 3, .6f);

    private static void Crayon(Paper p) => p
        .Cut("M-62-17L-92-5C-97-2-97 2-92 5L-62 17z", "#8E6CD6", 3)
        .Cut("M-62-20H84C90-20 92-16 92-10V10C92 16 90 20 84 20H-62z", "#9C7CE0", 4)
        .Fold("M-62 4H92V10C92 16 90 20 84 20H-62z", .3f)
        .Fill("M-44-20H62V20H-44z", "#C9B4F4").Line("M-36-20V20M54-20V20", "#7A5BC0", 5).Line("M-16 0Q-8-10 0 0T16 0 32 0", "#7A5BC0", 5)
        .Shine("M-54-12H-46M70-12H80", 4, .7f);
}
