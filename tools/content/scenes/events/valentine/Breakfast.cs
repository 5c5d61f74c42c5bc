/*
 * Paints a breakfast tray on a bed, working from the wallpaper forward to the bedside table. Draw
 * lays the room straight on the Paper and calls the private methods for single things, which are
 * drawn large around their own 0,0 and shrunk by Put. What comes later covers what came before, so
 * the pillows go down before the covers and the tray before its dishes.
 */
using Lexiglade.Content.Scenes.Seasons;
using static Lexiglade.Content.Scenes.Seasons.Paper;

namespace Lexiglade.Content.Scenes.Events.Valentine;

/// <summary>A tray on the bed, the cat has found the warmest place.</summary>
internal static class Breakfast
{
    public static void Draw(Paper p)
    {
        p.Air("#FAD9C6", "#FFF3E0", 140);
        for (int x = 14; x < 520; x += 34)
            p.Fill($"M{x} 0h15v140h-15z", "#FFF8EC", .45f);
        p.Glow(440, 30, 210, "#FFFEF2", .95f);
        p.Cut("M66 150V42Q66 20 92 20 176 18 214 2 260-12 306 2 344 18 428 20 454 20 454 42V150z", "#E2A97C", 4, 8)
            .Fill("M82 150V50Q82 36 100 36 180 34 220 18 260 6 300 18 340 34 420 36 438 36 438 50V150z", "#F3C9A0");
        // The white pillow comes second because it reaches to about x 340 and lies over the left
        // side of the pink one, which starts near 276.
        p.Put(q => q.Pillow("#F9BFB0"), 364, 80, .44f, 7).Put(q => q.Pillow("#FFFFFF"), 240, 60, .5f, -2);

        // covers, with the sheet folded back over them
        p.Layer("M50 118C120 106 200 112 260 108S400 106 470 118L524 340H-4z", "#F8C4B4", "#EE9F97", 110, 320, 10)
            .Line("M70 210Q60 260 40 318M470 200Q480 260 498 318", "#E28A86", 3, .4f)
            .Cut("M46 122C120 104 200 112 260 108S400 104 474 122L480 142C400 128 330 130 260 130S110 130 40 144z", "#FFF9EE", 3, 6);
        p.Put(q => q.Cat(), 446, 142, .27f);

        // the tray
        p.Cut("M128 138H398Q408 138 410 148L440 292Q442 304 430 304H96Q84 304 86 292L116 148Q118 138 128 138z", "#DDA066", 5, 10)
            .Fill("M130 146H396Q401 146 402 151L430 288Q431 294 425 294H101Q95 294 96 288L124 151Q125 146 130 146z", "#F8DDB0");
        // A brown veil over the top ten units of the tray's floor. Its upper corners repeat those
        // of the floor, so the two paths must change together.
        p.Fill("M130 146H396Q401 146 402 151L403 156H123L124 151Q125 146 130 146z", "#C88A54", .35f).Mark(263, 299, 8, "#A8683E", .8f);

        // Ellipses at 194, 187 and 184 make the shadow, the plate's edge and its top; the small
        // steps between them give the plate its thickness.
        p.Oval(304, 194, 78, 40, "#A8683E", .25f).Oval(304, 187, 78, 40, "#D5E6E6").Oval(304, 184, 77, 38, "#FFFFFF")
            .Oval(304, 185, 60, 28, "#E4F0EE");
        p.Put(Waffle, 301, 180, .25f);
        // The glass ends at 112, and 130 + 112 × .25 is 158, so the shadow at 159 lies right under
        // it.
        p.Oval(181, 159, 22, 5, "#A8683E", .3f).Put(Juice, 180, 130, .25f);
        p.Oval(166, 281, 42, 6, "#A8683E", .3f).Put(Toast, 165, 258, .25f);
        p.Cut("M316 252L404 250 412 290 320 293z", "#FFF6EE", 2, 3)
            .Fill("M316 258L405 256 406 260 317 262zM319 284L411 281 412 285 319 288z", "#F0857C", .7f);
        // Fork is drawn upright; the turn of 84 lays it almost level along the napkin.
        p.Put(Fork, 359, 270, .25f, 84);

        // the little table with the rose
        p.Cut("M-10 262H84V340H-10z", "#D99A6C", 0, 8).Cut("M-10 250H90Q94 250 94 255T90 260H-10z", "#F0BE8C", 4)
            .Line("M-10 290H84", "#B87A50", 2.5f).Dot(36, 306, 4, "#FFE2A8");
        // The vase has its foot at 270, so from 184 it reaches 184 + 67.5 = 251.5, just on the
        // table top that begins at 250. Its glass is partly clear and painted after the stem,
        // which therefore shows through.
        p.Put(Rose, 50, 184, .25f);
    }

    /// <summary>380 wide, 0,0 is its middle.</summary>
    private static void Pillow(this Paper p, string colour) => p
        .Cut("M-176-68C-120-84 120-84 176-68 200-74 196-40 186 0 196 44 200 78 176 70 120 86-120 86-176 70-200 78-196 44-186 "
            + "0-196-40-200-74-176-68z", colour, 7, 12)
        .Fold("M60-80Q120-78 176-68C200-74 196-40 186 0 196 44 200 78 176 70 120 86 40 84-20 82 90 70 120 0 60-80z", .13f)
        .Line("M-158-54C-110-66 110-66 158-54M-158 54C-110 68 110 68 158 54M-158-54C-168-20-168 20-158 54M158-54C168-20 168 20 158 54",
            Deep(colour, .16f), 4, .8f)
        .Line("M-176-68L-150-44M176-68L150-44M-176 70L-150 46M176 70L150 46", Deep(colour, .2f), 5, .8f);

    private static void Waffle(Paper p)
    {
        // One outline serves as the body, as the limit for the grid and as the rim, so a change
        // here keeps the three together.
        const string heart = "M0 112C-92 44-152 4-148-54-142-116-44-130 0-66 44-130 142-116 148-54 152 4 92 44 0 112z";
        p.Cut(heart, "#E9983C", 14, 8);
        // The grid runs out to 160 and relies on Inside to stop it at the heart's edge. The pale
        // lines repeat the level ones 6 lower, -70 becoming -64, to give the grooves depth.
        p.Inside(heart, q => q
            .Line("M-160-70H160M-160-30H160M-160 10H160M-160 "
                + "50H160M-100-130V120M-60-130V120M-20-130V120M20-130V120M60-130V120M100-130V120", "#C06F24", 9, .8f)
            .Line("M-160-64H160M-160-24H160M-160 16H160M-160 56H160", "#FFD58A", 5, .8f));
        p.Line(heart, "#FFC468", 12).Cut("M-34-50L16-58 26-18-24-10z", "#FFF0A0", 8).Shine("M-122-62C-116-84-100-94-84-94", 9, .8f);
    }

    /// <summary>
    /// The straw comes first because the glass body hides its lower end. The juice begins at -62,
    /// where the oval of its surface also sits, and the white outline follows so that the juice
    /// can't paint over it.
    /// </summary>
    private static void Juice(Paper p) => p
        .Line("M20-60L60-150", "#F0664B", 11).Line("M30-84l8 4M42-110l8 4M54-136l8 4", "#FFFFFF", 7)
        .Cut("M-58-104H58L46 112H-46z", "#FFF9EC").Fill("M-52-62H52L43 104H-43z", "#FFA329").Fill("M6-62H52L43 104H6z", "#F07F12", .45f)
        .Oval(0, -62, 52, 11, "#FFC860").Line("M-58-104L-46 112H46L58-104", "#FFFFFF", 8).Shine("M-34-34L-28 70", 11, .75f)
        .Put(q => q.Cut("M-40 0A40 40 0 0 1 40 0z", "#FF9A1F").Fill("M-30-3A30 30 0 0 1 30-3z", "#FFE09A")
            .Line("M0-3V-28M0-3L-20-20M0-3L20-20", "#FF9A1F", 5), -58, -92, 1, -52);

    private static void Toast(Paper p)
    {
        // The order of the list matters: the slice at 42 is the back one, raised by 18, and the
        // slice at -34 then overlaps it. A further slice with x above 0 would be raised too.
        foreach (int x in new[] { 42, -34 })
            p.Put(q => q.Cut("M-86 84V-30C-114-50-96-100-50-98H50C96-100 114-50 86-30V84Q86 92 78 92H-78Q-86 92-86 84z", "#C27A3C", 9, 6)
                .Cut("M-72 78V-36C-96-52-80-86-48-84H48C80-86 96-52 72-36V78z", "#FBD490").Fold("M6-84H48C80-86 96-52 72-36V78H6z", .16f)
                .Line("M-36-30h1M20-50h1M40 20h1M-20 30h1M10-4h1M-50 52h1M34 56h1", "#E2A45C", 9), x, x > 0 ? -18 : 0);
        p.Line("M-150 100H150M-128 100V30Q-128 6-112 30V100M112 100V30Q112 6 128 30V100M-8 100V62", "#AEBBC2", 11)
            .Line("M-150 97H150", "#F2F7F8", 4);
    }

    /// <summary>Points up; 420 high.</summary>
    private static void Fork(Paper p) => p
        .Cut("M-14-20C-50-30-48-70-46-100V-176Q-39-186-32-176V-106H-25V-176Q-18-186-11-176V-106H-4V-176Q4-186 11-176V-106H18V-176Q25-186 "
            + "32-176V-100C34-70 36-30 2-20L10 170Q10 196-6 196T-22 170z", "#B9C9D2", 6, 6)
        .Fold("M0-20L10 170Q10 196-6 196V-20z", .25f).Shine("M-34-90C-34-66-30-50-20-40", 6, .9f);

    /// <summary>A rose in a slim glass; 0,0 is the middle of the blossom.</summary>
    private static void Rose(Paper p) => p
        .Oval(0, 270, 50, 10, "#A8683E", .3f).Line("M0 60C6 130-4 180 0 244", "#4E9A50", 11)
        .Put(q => q.Leaf("#62AE55"), 2, 130, .62f, 62).Put(q => q.Leaf("#7CC05F"), 0, 112, .56f, -58)
        .Fill("M-30 140H30L24 262Q24 270 16 270H-16Q-24 270-24 262z", "#DFF4F6", .75f).Fill("M-26 190H26L23 262H-23z", "#A9DDE6", .6f)
        .Line("M-30 140L-24 264Q-22 270-16 270H16Q22 270 24 264L30 140", "#FFFFFF", 6, .9f)
        .Cut("M0 78C-56 78-92 30-82-20-50-34-70-70-26-76 0-96 40-86 50-66 82-66 92-30 84-6 90 40 52 78 0 78z", "#E23D4E", 8, 6)
        .Fill("M-82-20C-50 10-20 18 6 12 40 8 66-6 84-6 90 40 52 78 0 78S-92 30-82-20z", "#F4606A")
        .Fill("M-48 2C-30 40 30 44 56-2 60 40 36 70 2 72-34 70-54 40-48 2z", "#FF8288")
        .Line("M-30-30C-34-62 30-66 34-34 34-8-14-6-14-28-10-44 14-42 14-28", "#A81F38", 9, .85f)
        .Shine("M-62-26C-60-44-48-56-36-60", 8, .6f);
}
