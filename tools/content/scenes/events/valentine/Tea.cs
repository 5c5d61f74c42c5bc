/*
 * Paints a tea table for two in a room with a garden window. Draw lays down the wallpaper, window,
 * curtain, clock and chairs, then the cloth, and finally the things on the table, so that nearer
 * shapes cover farther ones. Clock, Vase and Teapot draw round their own 0,0, and Put brings them
 * to a quarter of their size. The small table pieces are drawn straight in scene coordinates,
 * mostly with a shadow oval just before each.
 */
using Lexiglade.Content.Scenes.Seasons;
using static Lexiglade.Content.Scenes.Seasons.Paper;

namespace Lexiglade.Content.Scenes.Events.Valentine;

/// <summary>Four o'clock, two cups, so much to tell.</summary>
internal static class Tea
{
    public static void Draw(Paper p)
    {
        p.Air("#F7D6C4", "#FFF2DC", 190);
        for (int i = 0; i < 60; i++)
        {
            // Twelve sprigs in each of five rows, 46 apart and 36 down, with odd rows moved by
            // half a step. For i = 17 that is row 1, column 5, at 253, 48.
            int x = i % 12 * 46 + i / 12 % 2 * 23, y = i / 12 * 36 + 12;
            p.Put(q => q.Line("M0 6V-4M0 2L-6-4M0 2L6-4", "#E9A99A", 2.5f).Dot(0, -6, 3, "#F5B9AE"), x, y, 1, opacity: .5f);
        }
        p.Glow(60, 50, 200, "#FFFDF0", .9f);
        // a window with a view of the garden
        const string pane = "M-6 18H112V124H-6z";
        // The hill and cloud overrun the pane, so they are clipped to the same path that fills it;
        // the bars follow to cover the cut edge.
        p.Fill(pane, "#BFE6EE")
            .Inside(pane, q => q.Fill("M-10 90Q40 66 80 88T130 80V130H-10z", "#B5DE9C").Put(r => r.Cloud("#FFFFFF"), 56, 48, .16f))
            .Line("M-10 18H112V124H-10M54 18V124M-10 70H112", "#FFFAF0", 6).Cut("M-10 124H122V132H-10z", "#FFFAF0", 3, 4);
        p.Cut("M76 8H130C130 50 122 90 108 126 98 90 86 50 76 8z", "#F59A8C", 3, 5)
            .Line("M96 10C100 50 104 84 108 118M114 10C116 40 114 70 111 100", "#D9746C", 2.5f, .5f);
        p.Put(Clock, 274, 90, .25f);

        // chairs for two, one with a shawl
        foreach (var (x, c) in new[] { (96, "#C9825A"), (446, "#C9825A") })
            p.Put(q => q.Line("M-84 200V-60C-84-130 84-130 84-60V200M0-112V190M-42-100V190M42-100V190M-84 120H84", c, 17)
                .Mark(0, -34, 54, Pale(c, .25f)), x, 142, .25f);
        // The shawl lies over the right-hand chair, which spans about 425 to 467. Chairs and shawl
        // come before the cloth because their lower parts, down to 192 and 186, should vanish
        // behind the table.
        p.Cut("M420 134C436 126 456 130 472 124L486 178C474 186 464 172 450 180 438 186 428 176 418 182z", "#9A8EDA", 4, 4)
            .Line("M422 148Q446 142 476 138M420 162Q448 158 480 154", "#D5CEF6", 4, .9f);

        // the round table and its cloth
        p.Oval(264, 300, 250, 70, "#8A5438", .16f)
            .Cut("M8 232C8 164 120 138 264 138S520 164 520 232C520 262 500 286 486 300 470 318 452 300 430 318 408 336 384 316 360 330 "
                + "330 348 300 326 264 336 228 346 200 326 170 332 140 340 120 318 98 318 76 318 62 300 44 300 24 290 8 262 8 232z",
                "#F6C4B8", 5, 8)
            .Oval(264, 222, 250, 82, "#FFFBF2").Oval(264, 222, 226, 71, "#F2B5AC", .35f).Oval(264, 222, 221, 69, "#FFFBF2");

        // The vase's foot is at 150 + 134 * .25 = 183.5, right on its shadow. Rescaling it means
        // working out y again.
        p.Oval(196, 183, 24, 4, "#8A6A58", .25f).Put(Vase, 197, 150, .25f);
        p.Oval(404, 218, 34, 5, "#8A6A58", .25f).Cut("M397 190H411L414 212Q430 214 430 218H378Q378 214 394 212z", "#3F9BD8", 2)
            .Art("emoji_cake", 403, 166, 62);
        p.Oval(240, 229, 50, 6, "#8A6A58", .25f).Put(Teapot, 238, 202, .25f);
        p.Oval(454, 240, 34, 5, "#8A6A58", .22f).Art("emoji_cup", 453, 219, 50);
        // The last argument mirrors the drawing, as it lies the other way round from the first
        // cup. The cup is drawn at 0, 0 so that it flips about its own middle.
        p.Oval(104, 238, 32, 4, "#8A6A58", .2f).Put(q => q.Art("emoji_cup", 0, 0, 46), 104, 219, 1, 0, true);
        p.Cut("M104 260L210 252 220 286 114 296z", "#FBD0C8", 2, 3).Art("emoji_spoon", 161, 272, 60, 38);
        p.Oval(330, 272, 42, 13, "#D5E6E6").Oval(330, 269, 42, 13, "#FFFFFF").Oval(330, 269, 29, 8, "#E4F0EE");
        // The two farther biscuits are listed first so that the nearer ones overlap them. The dark
        // copy 8 lower gives each its thickness, a little over 1 after scaling.
        foreach (var (x, y) in new[] { (314, 264), (334, 262), (326, 271), (346, 269) })
            p.Put(q => q.Mark(0, 8, 100, "#B8703A").Mark(0, 0, 100, "#F2B466"), x, y, .16f);
    }

    /// <summary>The clock shows four.</summary>
    private static void Clock(Paper p)
    {
        p.Dot(0, 8, 104, "#A85A3C").Dot(0, 0, 104, "#E2885A").Dot(0, 0, 84, "#FFFDF4").Fill("M0-84A84 84 0 0 1 0 84z", "#C98A6C", .12f);
        var hours = new Pen();
        for (int i = 0; i < 12; i++)
        {
            // Angles start at the right and run clockwise, because y grows downwards. The marks
            // for 12, 3, 6 and 9 start at radius 56 and are 16 long; the others start at 64 and
            // are 8 long.
            float a = i * MathF.PI / 6, r = i % 3 == 0 ? 56 : 64;
            hours.M(72 * MathF.Cos(a), 72 * MathF.Sin(a)).L(r * MathF.Cos(a), r * MathF.Sin(a));
        }
        // The hour hand ends at 35, 20, about 30 degrees below the horizontal, which is one hour
        // past three. The minute hand points straight up.
        p.Line(hours.ToString(), "#6A4A4C", 7).Line("M0 0V-54", "#4A3444", 10).Line("M0 0L35 20", "#E8404C", 13).Dot(0, 0, 10, "#4A3444")
            .Shine("M-90-26C-82-58-60-80-34-90", 9, .6f);
    }

    private static void Vase(Paper p)
    {
        // Each stem ends at y + 30, while the flower reaches 34 below its centre, so the bloom
        // hides the joint. The bend is a fifth of x rounded to a whole number: -54 gives -11. The
        // middle flower is last and stands in front.
        foreach (var (x, y, t, c) in new[] { (-54, -92, -22, "#F0566A"), (56, -92, 22, "#FFB83C"), (0, -110, 0, "#F58FA6") })
            p.Line($"M0 40Q{x * .2f:0}-30 {x} {y + 30}", "#5FA84E", 9)
                .Put(q => q.Cut("M-38-36C-46 10-28 34 0 34S46 10 38-36L18-16 0-46-18-16z", c, 5, 3)
                    .Fold("M0 34C28 34 46 10 38-36L18-16 0-46z").Shine("M-27-14C-28 0-24 10-18 16", 6, .6f), x, y, 1, t);
        p.Put(q => q.Leaf("#6DB957"), -18, 8, .7f, -44).Put(q => q.Leaf("#6DB957"), 18, 8, .7f, 44);
        // The vase is painted after stems and leaves because the stems begin at y 40, below its
        // mouth at 0.
        p.Cut("M-34 0H34C26 30 62 54 62 88 62 122 44 134 30 134H-30C-44 134-62 122-62 88-62 54-26 30-34 0z", "#4FA9D8", 6, 5)
            .Fold("M4 0H34C26 30 62 54 62 88 62 122 44 134 30 134H4z", .28f).Line("M-58 78Q0 96 58 78", "#FFFFFF", 10, .9f)
            .Shine("M-44 98C-46 80-40 66-32 56", 8, .7f);
    }

    /// <summary>A teapot in a knitted coat.</summary>
    private static void Teapot(Paper p)
    {
        const string coat = "M-108 92C-142 20-116-66 0-66S142 20 108 92Q0 112-108 92z";
        // Handle, spout and foot go first, and the body then covers the ends where they join it.
        p.Line("M108-18C190-44 196 70 108 62", "#2F8F94", 25).Line("M112-22C176-38 182 58 112 56", "#5FBDB4", 12)
            .Cut("M-104 56C-150 54-156 4-196-36L-158-56C-132-32-120-8-92-8z", "#56B7B0", 6, 4).Cut("M-96 84H96L84 110H-84z", "#45A39E");
        p.Cut(coat, "#EE6A5E", 8, 6).Inside(coat, q =>
        {
            // The stripes run to 150 on both sides, wider than the coat, and rely on the clip for
            // their curved ends.
            q.Fill("M-150-16H150V18H-150zM-150 54H150V78H-150z", "#FFF3DA");
            var knit = new Pen();
            // Each stitch is a V 24 wide and 14 deep that ends where the next begins; x = 3, y = 2
            // goes from -60, -4 down to -48, 10 and up to -36, -4. Twelve of them overrun the coat
            // on both sides, so no gap shows at the edge.
            for (int y = 0; y < 6; y++)
                for (int x = 0; x < 12; x++)
                    knit.M(-132 + x * 24, -58 + y * 27).L(-120 + x * 24, -44 + y * 27).L(-108 + x * 24, -58 + y * 27);
            q.Line(knit.ToString(), "#B83E48", 4.5f, .34f);
        });
        // Shade, lid and knob come after the clipped knitting, since they have to lie on top of it
        // and the knob rises above the coat.
        p.Fold("M20-65C120-60 140 24 108 92Q70 100 30 102 90 40 80-30 20-65z", .2f)
            .Cut("M-56-58C-50-82 50-82 56-58 30-48-30-48-56-58z", "#56B7B0", 4)
            .Cut(new Pen().Puff(0, -88, 25, 23, 9).ToString(), "#FFC23C", 4, 3).Shine("M-92-6C-84-28-66-44-48-50", 10, .6f);
    }
}
