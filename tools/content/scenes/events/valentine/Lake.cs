/*
 * Paints a lake on a sunny day onto the given Paper: hills, water and a bridge at the back, then
 * boat, birds and lily, and last a willow and reeds close to us. Draw fixes that order, and later
 * shapes cover earlier ones. It passes the private methods to Put, which sets them down at a point
 * and a scale, while Willow is called directly and works in the scene's own coordinates. Things on
 * the water get a dark oval beneath them first. No state is held here between calls.
 */
using Lexiglade.Content.Scenes.Seasons;
using static Lexiglade.Content.Scenes.Seasons.Paper;

namespace Lexiglade.Content.Scenes.Events.Valentine;

/// <summary>Two friends, one canoe, no hurry.</summary>
internal static class Lake
{
    public static void Draw(Paper p)
    {
        p.Air("#A5D8EC", "#FFF3D4", 120).Sun(300, 52, "#FFFDE6", .36f).Put(q => q.Cloud("#FFFFFF"), 440, 42, .22f, opacity: .85f)
            .Put(q => q.Cloud("#FFFFFF"), 212, 34, .18f, opacity: .7f);
        p.Layer("M-20 104Q60 66 150 92T300 88 420 78 540 92V200H-20z", "#CDE8C8", "#B4DDB4", 70, 130, 3)
            .Layer("M-20 124Q80 100 180 116T360 112 540 106V200H-20z", "#A5D69A", "#8CC88C", 100, 150, 3);

        // water
        p.Layer("M-10 130H530V330H-10z", "#BDE8E6", "#5FBBC9", 130, 320, 0).Glow(300, 150, 120, "#FFFBE0", .7f);
        // The brighter glints keep to x 276 to 344, under the sun at 300 and the glow at 300,150.
        // They belong with the sun and should move with it.
        p.Line("M282 142H330M270 152H316M290 162H344M276 174H306", "#FFFDE8", 3, .8f)
            .Line("M60 232H110M300 214H336M150 250H190M262 300H300M366 292H396M476 262H510M20 290H70M120 300H150M470 186H510M340 190H362",
                "#FFFFFF", 3, .45f);

        // the far bank and its bridge
        p.Layer("M300 150C316 132 330 130 346 138L352 160C330 162 312 160 300 150z", "#B9DF8E", "#8CC878", 130, 165, 2)
            .Layer("M426 140C450 120 490 118 540 116V176C500 180 450 172 418 160z", "#B9DF8E", "#8CC878", 116, 178, 3);
        // At a quarter size the feet reach from 326 to 444. That overlaps the left bank, which
        // ends at 352, and the right one, which begins at 418, so the banks have to be painted
        // first.
        p.Oval(385, 166, 46, 5, "#3F8FA0", .3f).Put(Bridge, 385, 144, .25f);
        p.Put(q => q.Cut("M0-200C-50-140-60-60-40-30H40C60-60 50-140 0-200z", "#7FC27A", 5).Fold("M0-200C50-140 60-60 40-30H0z", .2f)
            .Line("M0 0V-90", "#A8784E", 12), 488, 138, .26f)
            .Put(q => q.Cut("M0-200C-50-140-60-60-40-30H40C60-60 50-140 0-200z", "#95CE86", 5).Fold("M0-200C50-140 60-60 40-30H0z", .2f)
                .Line("M0 0V-90", "#A8784E", 12), 508, 146, .3f);

        // The hull's bottom at 74 lands on 203 + 18.5 = 221.5, and its half length of 372 becomes
        // 93. The shadow is sized to match, at 219 and 92 wide to either side.
        p.Oval(206, 219, 92, 7, "#2F7F94", .3f).Put(Canoe, 205, 203, .25f);
        // Both birds share the point 415,232. The final true mirrors the second one, so the two
        // necks close into a heart without a second drawing.
        p.Oval(415, 253, 62, 6, "#2F7F94", .28f).Put(q => Swan(q, false), 415, 232, .25f).Put(q => Swan(q, true), 415, 232, .25f, 0, true);
        p.Oval(231, 296, 34, 5, "#2F7F94", .3f).Put(Duck, 230, 277, .25f).Line("M186 300H214M244 303H280", "#FFFFFF", 3, .7f);
        // The loose pad is one mark painted twice, first dark and 5 lower as its shadow.
        p.Put(Lily, 344, 262, .25f).Put(q => q.Mark(0, 5, 100, "#2F7F94", .35f).Mark(0, 0, 100, "#7CC67A"), 288, 304, .2f, -24);
        p.Cut("M372 330C376 304 404 296 436 298 474 300 492 312 496 330z", "#B7B4B0", 4, 5)
            .Fill("M384 318C392 302 420 300 440 302 420 306 398 308 384 318z", "#FFFFFF", .4f).Put(q => q.Frog(), 430, 318, .3f);

        Willow(p);
        p.Put(q => q.Reed(230), 506, 330, .3f, 3).Put(q => q.Reed(190), 522, 330, .3f);
    }

    /// <summary>
    /// Uses scene coordinates, so it is called without Put. The bank and trunk come first, then the
    /// hanging twigs, and at the end a crown that hides where the twigs begin at -6.
    /// </summary>
    private static void Willow(Paper p)
    {
        p.Layer("M-20 214C20 200 66 208 84 236 100 262 60 330 40 340H-20z", "#A9D886", "#6DB56C", 205, 320, 5);
        p.Cut("M-4 232C14 170 4 90 30 14L66 10C50 90 50 170 68 236 50 228 24 228 2 232z", "#B08A62", 4, 5)
            .Line("M34 40C28 100 28 160 22 214M48 60C42 110 44 170 50 218", "#85633F", 3.5f, .5f);
        p.Line("M46 24C80-6 120-10 160 0", "#B08A62", 13);
        p.Put(q => q.Grass("#7CC46E"), 8, 240, .24f).Put(q => q.Grass("#86CB74"), 32, 242, .22f).Put(q => q.Grass("#7CC46E"), 58, 242, .2f);
        // curtains of leaves
        int n = 0;
        // Pairs give a twig's x and the height at which it ends. Uneven ends keep the curtain
        // ragged, and n alternates two greens from one twig to the next.
        foreach (var (x, foot) in new[] { (-8, 150), (14, 112), (74, 128), (92, 100), (112, 124), (130, 88), (148, 108), (166, 70) })
        {
            string c = n++ % 2 == 0 ? "#8CCB70" : "#6DB865";
            // Twigs further out bend more: 5.7 at x -8, but 12.6 at x 166.
            float sway = 6 + x * .04f;
            // The control point lies a full sway aside, so the twig itself bulges by half of that.
            // The feet are all even numbers, so halving them loses nothing.
            p.Line($"M{x} -6Q{x + sway:0} {foot / 2} {x} {foot}", Deep(c, .1f), 2);
            // Leaves go down in pairs every 17 until the foot: a foot of 70 gives pairs at 6, 23,
            // 40 and 57. Their x follows the twig's bulge, nothing at the ends and half the sway
            // in the middle; for x 14, foot 112 and y 57 that is about 3.3. The turns 152 and 208
            // lie 28 to either side of 180, one leaf to each side.
            for (int y = 6; y < foot; y += 17)
                p.Put(q => q.Willow(c), x + sway * (1 - MathF.Pow(2f * y / foot - 1, 2)) * .5f, y, .19f, 152)
                    .Put(q => q.Willow(c), x + sway * (1 - MathF.Pow(2f * y / foot - 1, 2)) * .5f, y + 6, .19f, 208);
        }
        p.Cut("M-20-20H190C192 0 176 14 158 8 148 24 122 24 110 12 96 28 66 28 56 14 40 30 8 28-20 22z", "#7FC46C", 3, 5);
    }

    private static void Bridge(Paper p)
    {
        // Deck and arch share one outline, so the opening stays empty and the water shows through
        // it.
        p.Cut("M-236 76C-190-40-90-84 0-84S190-40 236 76H160C130 8 70-18 0-18S-130 8-160 76z", "#E9A27A", 7, 6)
            .Fold("M20-84C100-80 194-36 236 76H160C130 8 80-16 20-18z", .22f)
            .Line("M-200 20L-150 36M-168-20L-118 8M-118-54L-84-8M-60-74L-44-16M0-82V-20M60-74L44-16M118-54L84-8M168-20L118 8M200 "
                + "20L150 36", "#C4764F", 5, .6f);
        // Post tops have to meet the rail painted after them: both reach -130 at the middle.
        // Change the two paths together.
        p.Line("M-226 50V-10M-160-26V-78M-84-66V-116M0-84V-130M84-66V-116M160-26V-78M226 50V-10", "#FFF6E4", 11)
            .Line("M-232-8C-170-90-90-130 0-130S170-90 232-8", "#FFF6E4", 13);
    }

    /// <summary>A canoe with a person at each end, so that the middle stays free.</summary>
    private static void Canoe(Paper p)
    {
        // People are painted before the hull, which then hides their coats from the waist down;
        // the hems at 40 would show otherwise. The value side is -1 or 1 and tilts the heads by 4
        // and -4, so the two mirror each other.
        foreach (var (x, coat, skin, style, hair, side) in new[] { (-266, "#FFC24A", "#F6C9A4", Friends.Hair.Bob, "#C9632F", -1),
            (256, "#8F83D0", "#8E5A3E", Friends.Hair.Short, "#33242A", 1) })
        {
            p.Cut($"M{x - 42} 40C{x - 50}-30 {x - 30}-62 {x}-62S{x + 50}-30 {x + 42} 40z", coat, 4, 4)
                .Put(q => q.Head(skin, style, hair, laughing: true), x, -104, 1.06f, -side * 4);
        }
        p.Cut("M-372-26C-340 0-250 10-150 12H150C250 10 340 0 372-26 366 40 310 72 230 74H-230C-310 72-366 40-372-26z", "#E8564A", 8, 6)
            .Fold("M10 12H150C250 10 340 0 372-26 366 40 310 72 230 74H10z", .2f)
            .Line("M-352 14C-300 34-220 38-140 38H140C220 38 300 34 352 14", "#FFF3DA", 9).Shine("M-300 46C-280 54-260 56-240 57", 7, .5f);
        // the paddles dip in before and behind
        foreach (int side in new[] { -1, 1 })
            p.Put(q => q.Line("M-4-76L-64 84", "#FFE2A8", 12)
                .Cut("M-52 76L-78 72C-100 96-112 128-104 148-86 154-62 130-52 104z", "#FFC24A", 4)
                .Line("M-30-66C-20-50-10-44-2-40M-46-20L-22-26", "#F6C9A4", 18), side < 0 ? -178 : 168, 0, 1, 0, side > 0)
                .Line($"M{side * 262 - 40} 146h60M{side * 262 - 20} 164h50", "#FFFFFF", 8, .7f);
    }

    /// <summary>Left one of a pair; their necks make a heart around 0, -24.</summary>
    private static void Swan(Paper p, bool second)
    {
        // The flag changes nothing but the shade of white. Mirroring is left to the caller.
        string white = second ? "#F7F3F0" : "#FFFFFF";
        p.Cut("M-8 44C-14 10-56-2-96 2-140 4-186-14-228-54-226 10-196 84-110 88H-36C-14 84-6 66-8 44z", white, 7, 6)
            .Fold("M-8 44C-14 28-30 14-50 8-30 40-60 70-130 86L-110 88H-36C-14 84-6 66-8 44z", .14f)
            .Cut("M-60 20C-110 4-160 4-208-24-196 26-150 56-90 54-60 50-50 34-60 20z", white, 5)
            .Line("M-168 12C-150 28-124 34-100 32", "#D9D0CC", 5);
        // A grey stroke of 26 lies under a white one of 24 that is shifted slightly up and to the
        // left, which leaves a thin shaded edge along the neck.
        p.Line("M-22 52C-70 20-104-30-92-78-82-116-40-122-22-92", "#D9CFCB", 26)
            .Line("M-24 48C-72 16-106-34-94-82-84-120-42-126-24-96", white, 24);
        // Head and beak cover the open end of the neck. The beak reaches just past x 0, so it
        // touches that of the mirrored bird.
        p.Cut("M-42-104C-34-116-12-112-8-96L0-70C-4-62-14-66-20-74-34-78-46-90-42-104z", white)
            .Cut("M-14-84L2-64C4-54-4-50-10-56L-24-74z", "#F58A2E").Dot(-22, -92, 4.5f, "#3A2A2C");
    }

    /// <summary>
    /// The head comes after body, wing and tail, and the white collar then covers the seam at the
    /// neck. The beak points left.
    /// </summary>
    private static void Duck(Paper p) => p
        .Cut("M-120 6C-70 16-40-8 0-14 50-22 92-14 140-52 148 20 110 76 30 78H-40C-90 76-116 46-120 6z", "#D9C4AC", 7, 6)
        .Cut("M-120 10C-122-20-96-34-60-26-30-10-24 40-40 78-90 76-116 46-120 10z", "#A8623E")
        .Cut("M-20 10C30-20 80-4 118-26 112 26 70 54 20 52-14 48-30 28-20 10z", "#B79C84", 5).Line("M20 30C44 34 70 26 88 10", "#8A705C", 6)
        .Cut("M96-30C116-44 128-64 150-66 156-44 140-20 116-14z", "#6A4A40", 2)
        .Cut("M-122-30C-146-40-140-98-92-100-50-100-36-62-54-28-62-18-108-18-122-30z", "#2F9A6A", 5, 4)
        .Fold("M-86-100C-50-98-36-62-54-28-60-22-74-20-88-20-60-40-60-80-86-100z", .3f).Line("M-116-22Q-84-10-56-24", "#FFFFFF", 12)
        .Cut("M-130-72C-156-70-176-60-182-46-170-36-146-38-128-46z", "#FFB52E", 4).Dot(-104, -70, 7, "#FFFFFF").Dot(-105, -70, 5, "#2A1E22")
        .Shine("M-110-88Q-100-94-90-92", 6, .6f);

    private static void Lily(Paper p)
    {
        p.Oval(0, 40, 150, 34, "#2F7F94", .3f)
            .Cut("M0 24L146 4C150 40 70 66 0 64-80 62-146 48-146 24S-80-14 0-14C40-14 80-10 112-2z", "#6DBB6C", 6);
        // Petals turn about one root at 0,24. The list goes from the widest turn to none, so the
        // upright petal ends up in front.
        foreach (var (turn, c) in new[] { (-74, "#F07FA4"), (74, "#E8709A"), (-42, "#F799B6"), (42, "#F28CAE"), (0, "#FBB4C8") })
            p.Put(q => q.Cut("M0 0C-34-26-34-78 0-104 34-78 34-26 0 0z", c, 3, 2).Fold("M0 0C34-26 34-78 0-104z", .25f), 0, 24, 1, turn);
        // A second, shorter row, 74 tall against 104, is laid over the first, again with the outer
        // petals painted first.
        foreach (int turn in new[] { -58, 58, -20, 20 })
            p.Put(q => q.Cut("M0 0C-26-20-26-54 0-74 26-54 26-20 0 0z", "#FFCBD8", 3).Fold("M0 0C26-20 26-54 0-74z", .2f), 0, 30, 1, turn);
        p.Oval(0, 18, 17, 11, "#FFC23C");
    }
}
