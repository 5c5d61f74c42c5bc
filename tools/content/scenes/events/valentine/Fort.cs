/*
 * Paints a blanket fort in a dusky room, from the papered wall forward to the toys on the floor.
 * Draw first sets window, picture, lamp and rug, then the lit opening with its two readers, and
 * only then the blanket, whose roof and curtains frame them. Toys follow, each with its shadow
 * laid down beforehand. The helpers draw around their own 0,0 and rely on Put for size and place;
 * Blanket and Popcorn build their patterns in loops.
 */
using Lexiglade.Content.Scenes.Seasons;

namespace Lexiglade.Content.Scenes.Events.Valentine;

/// <summary>A castle of chairs and covers; grown-ups must knock.</summary>
internal static class Fort
{
    public static void Draw(Paper p)
    {
        p.Air("#A99BD8", "#E9C6CC", 250);
        for (int x = 8; x < 520; x += 30)
            p.Line($"M{x} 0V240", "#FFFFFF", 3, .12f);

        // the window
        const string pane = "M46 30H144V150H46z";
        // Glow and stars go through Inside, which holds them to the glass. The frame below spells
        // out the same outline again, so the two must change together.
        p.Fill(pane, "#5F6CB4")
            .Inside(pane, q => q.Glow(94, 98, 80, "#FFF3C0", .75f).Dot(58, 44, 1.6f, "#FFFFFF").Dot(130, 50, 1.8f, "#FFFFFF")
                .Dot(124, 132, 1.6f, "#FFFFFF").Dot(62, 128, 1.4f, "#FFFFFF").Dot(136, 100, 1.3f, "#FFFFFF"));
        p.Art("emoji_moon", 94, 96, 44).Line("M46 30H144V150H46z", "#FFF3E4", 7).Cut("M36 150H154V160H36z", "#FFF8EC", 3, 4);

        // a picture and a dark lamp on the other side
        p.Cut("M438 46H500V98H438z", "#C98F7A", 3, 4).Fill("M444 52H494V92H444z", "#FFE9DA")
            .Fill("M444 92V80Q460 66 474 80T494 76V92z", "#A9C9A4").Dot(482, 64, 5, "#FFC98A");
        p.Line("M470 246V150", "#7A68A8", 5).Cut("M446 150L456 116H484L494 150z", "#F2C3B4", 3, 4)
            .Cut("M452 246Q452 238 470 238T488 246z", "#7A68A8");

        p.Layer("M-10 240H530V330H-10z", "#D9A79C", "#B88496", 240, 320, 6)
            .Line("M-10 262H90M140 300H200M420 266H530M330 312H420M20 290H70", "#9C6A80", 2.5f, .35f);
        p.Oval(268, 286, 190, 26, "#F2C8B0").Oval(268, 286, 174, 21, "#F9DCC4").Oval(268, 286, 150, 16, "#F2C8B0", .7f);

        // inside it is warm
        p.Line("M156 66V130M386 64V130M130 200V262M410 200V262", "#8A5A4C", 8).Dot(156, 64, 6, "#A8705A").Dot(386, 62, 6, "#A8705A");
        // The opening is wider at the floor than at the top, 252 against 210. The light is drawn
        // within the same outline, so it doesn't spill onto the wall.
        p.Fill("M166 110H376L398 274H146z", "#F0A878")
            .Inside("M166 110H376L398 274H146z", q => q.Glow(300, 150, 150, "#FFF6C0", 1).Glow(300, 200, 120, "#FFE9A0", .8f)
                .Fill("M140 256H400V280H140z", "#E58F78", .6f));
        p.Line("M301 110V132", "#6A4A4C", 2.5f).Put(q => q.Lantern("#3F7A92"), 301, 166, .15f);
        // The readers must come before the blanket, so that its hem and curtains can hang in front
        // of them.
        p.Put(Readers, 281, 258, .25f);

        p.Put(Blanket, 268, 100, .5f);
        p.Oval(202, 256, 36, 5, "#6A3A5A", .3f).Put(Teddy, 202, 226, .25f);
        p.Oval(380, 306, 42, 6, "#6A3A5A", .3f).Put(Popcorn, 379, 283, .25f);
        p.Fill("M320 300l7-5 7 6-5 7-8-1zM424 296l6-5 7 5-4 7-8 0z", "#FFF3C8");
        p.Oval(128, 311, 40, 5, "#6A3A5A", .3f).Put(Slipper, 127, 297, .25f);
    }

    /// <summary>
    /// Bodies, heads, book: the book is last and covers the laps of both. Its pages are two halves
    /// that meet at x 0, where the line marks the fold.
    /// </summary>
    private static void Readers(Paper p) => p
        .Cut("M-130 0C-130-70-40-96-6-40 20-96 118-70 124 0z", "#5FB3AE").Fill("M-2 0C-2-76 118-76 124 0z", "#EE7A66")
        .Put(q => q.Head("#F6C9A4", Friends.Hair.Short, "#B8672E"), -62, -110, 1.15f, 8)
        .Put(q => q.Head("#A86B48", Friends.Hair.Bob, "#4A2E2A", laughing: true), 62, -106, 1.15f, -8)
        .Cut("M-92-36Q-46-50 0-30 46-50 92-36V22Q46 8 0 26-46 8-92 22z", "#6A8FD0", 5)
        .Cut("M-82-42Q-44-56 0-36V18Q-44 0-82 14zM82-42Q44-56 0-36V18Q44 0 82 14z", "#FFFDF2").Line("M0-36V18", "#D9C4A4", 4);

    /// <summary>Patchwork; two units make a pixel, 0,0 is the middle of the roof.</summary>
    private static void Blanket(Paper p)
    {
        const string roof = "M-232-60C-150-36-90-34 0-40S160-40 236-62L256 28C232 44 214 28 188 40 160 54 136 32 108 44 80 54 54 34 26 "
            + "44-4 54-30 32-58 44-86 54-112 32-140 42-166 52-194 28-256 32z";
        // One curtain is drawn twice, the second time mirrored. The roof's upper corners are at
        // -232 and 236, so the mirrored one, which would end at 232, is moved by 4 to meet its
        // corner. Both come before the roof, whose hem hides their tops.
        foreach (bool right in new[] { false, true })
            p.Put(q => q.Cut("M-232-60C-244 60-262 220-318 340-280 352-240 336-206 346-168 250-162 150-172 30z", "#EE8C84", 5, 8)
                .Line("M-224 10C-232 120-250 230-284 338M-196 30C-204 150-222 250-246 338", "#C9606C", 5, .4f), right ? 4 : 0,
                0, 1, 0, right);
        p.Cut(roof, "#F9A79A", 7, 8).Inside(roof, q =>
        {
            string[] patches = ["#F9A79A", "#FFE3B0", "#8FCFC4", "#FFF3E4", "#F2808A"];
            for (int y = 0; y < 3; y++)
                for (int x = 0; x < 10; x++)
                {
                    // A step to the right adds 2 and a step down adds 3, so patches that share a
                    // side differ. A colour returns one to the right and one down: 0, 0 and 1, 1
                    // both give 0.
                    string c = patches[(x * 2 + y * 3) % 5];
                    // Patches are 52 by 42, starting at -260, -68. The seams drawn after the loops
                    // use the same grid, with level ones at -26 and 16, so a new size must be
                    // carried over to them.
                    q.Fill($"M{x * 52 - 260} {y * 42 - 68}h52v42h-52z", c);
                }
            q.Line("M-260-26H262M-260 16H262M-208-70V80M-156-70V80M-104-70V80M-52-70V80M0-70V80M52-70V80M104-70V80M156-70V80M208-70V80",
                "#FFFFFF", 3.5f, .7f).Mark(182, -4, 24, "#E8505E").Fold("M0-80H270V90H0z", .1f);
        });
        // Follows the upper edge of the roof once more, after the patches, which would otherwise
        // cover it.
        p.Line("M-232-60C-150-36-90-34 0-40S160-40 236-62", "#FFFFFF", 4, .7f);
    }

    /// <summary>
    /// Legs, body, arms, head and bow go on in that order, each hiding where the one before is
    /// joined.
    /// </summary>
    private static void Teddy(Paper p) => p
        .Cut("M-96 100C-110 60-60 44-40 70L-20 104zM96 100C110 60 60 44 40 70L20 104z", "#A96E42", 6).Oval(-74, 90, 16, 18, "#F0C79A")
        .Oval(74, 90, 16, 18, "#F0C79A")
        .Cut("M-58 108C-80 40-40-10 0-10S80 40 58 108z", "#BE8250", 6, 6).Oval(0, 62, 34, 38, "#F0C79A")
        .Fold("M4-10C44-10 80 40 58 108H10C40 70 40 20 4-10z", .2f)
        .Line("M-50 12C-84 20-90 44-84 60M50 12C84 20 90 44 84 60", "#A96E42", 26).Art("emoji_bear", 0, -44, 136)
        .Cut("M0 14L-34-2V34zM0 14L34-2V34z", "#F0566A", 3).Dot(0, 15, 9, "#C93A4E");

    private static void Popcorn(Paper p)
    {
        Pen back = new(), front = new();
        // A fixed seed gives the same heap each time on the same runtime. One number is used per
        // piece, so a piece added to the back list changes those in front as well.
        var random = new Random(3);
        foreach (var (x, y) in new[] { (-84, -40), (-48, -56), (-10, -66), (30, -62), (66, -50), (94, -34), (-66, -76), (-26, -92),
            (16, -94), (52, -80) })
            back.Puff(x, y, 23, 21, 5, random.NextSingle() * 2);
        foreach (var (x, y) in new[] { (-92, -22), (-56, -30), (-18, -38), (22, -36), (58, -28), (92, -18) })
            front.Puff(x, y, 23, 20, 5, random.NextSingle() * 2);
        // The back heap is darker and goes first. The box is painted later and hides the lower
        // half of the front pieces.
        p.Cut(back.ToString(), "#FFE9A4", 5, 4).Cut(front.ToString(), "#FFF6D4", 6)
            .Line("M-84-38h1M-30-60h1M26-62h1M60-46h1M-10-88h1M-50-24h1M14-30h1M86-16h1", "#F2B63C", 10);
        // Strip i is one of seven slices, 240 / 7 or about 34.3 wide at the top and 172 / 7 or
        // about 24.6 at the bottom, so it tapers with the box. Strip 0 runs from -120 to -86 above
        // and from -86 to -61 below. Rounding to whole numbers also keeps a decimal comma out of
        // the path.
        string Strip(int i) => $"M{-120 + i * 34.3f:0}-18L{-86 + i * 24.6f:0} 92H{-61 + i * 24.6f:0}L{-86 + i * 34.3f:0}-18z";
        p.Cut("M-120-18H120L86 92H-86z", "#FFFBF2", 6, 5);
        // Only the even slices are red; the white of the box shows between them. Seven is odd, so
        // both outer edges end in red.
        for (int i = 0; i < 7; i += 2)
            p.Fill(Strip(i), "#EE4A55");
        p.Fold("M14-18H120L86 92H10z", .16f).Cut("M-126-26H126V-8H-126z", "#FFFDF8", 3);
    }

    /// <summary>Seen from the side, with a bobble.</summary>
    private static void Slipper(Paper p) => p
        .Cut("M-128 36C-136 58-120 66-100 66H100C132 66 142 44 130 30z", "#FFF3DC", 7, 4)
        .Cut("M-124 44C-136 16-122 4-100 4-70 6-50 12-24-8 0-34 34-52 74-46 120-38 142 0 132 40z", "#F2707A", 5, 4)
        .Fold("M40-49C90-54 146-10 132 40H50C100 20 90-30 40-49z", .22f)
        .Fill("M-114 12C-92 0-56 26-24-8-14-18-4-28 8-34 6-4-10 26-40 32-70 36-106 32-114 12z", "#A83E56")
        .Line("M-122 10C-100-2-62 24-28-4-14-18 0-32 14-38", "#FFF8EA", 15)
        .Cut(new Pen().Puff(74, -40, 24, 22, 9).ToString(), "#FFFDF4", 5, 3);
}
