/*
 * Paints the inside of a sweet shop, with a shelf of jars under an awning and a counter of treats.
 * Draw sets the back wall first, then the counter, then the goods, and the hand with its coin
 * last, because later shapes cover earlier ones. Each treat has a helper that draws round its own
 * 0,0, and Put shrinks it to about a quarter and moves it into place. Repeated contents such as
 * sweets and gumballs are gathered into Pen paths, one for each colour, and clipped to their
 * container with Inside.
 */
using Lexiglade.Content.Scenes.Seasons;
using static Lexiglade.Content.Scenes.Seasons.Paper;

namespace Lexiglade.Content.Scenes.Events.Valentine;

/// <summary>An old sweet shop; a small hand reaches up to the counter.</summary>
internal static class SweetShop
{
    public static void Draw(Paper p)
    {
        p.Air("#FBD9CF", "#FFF3E0", 170).Glow(260, 70, 260, "#FFFDF0", .9f);
        string[] sweets = ["#F58FA0", "#FFC856", "#8FD0C4", "#F2A06A", "#B9A2E6", "#F5B3BC"];
        // Eight jars 63 apart, from x 40 to 481. A jar is 208 wide, so 52 at a quarter size, which
        // leaves gaps of 11. Their base is local y 0, so 94 rests them on the top of the shelf.
        for (int i = 0; i < 8; i++)
        {
            // The 6 must match the number of colours; the seventh and eighth jars start the list
            // again. Colour and heart flag are locals of the loop body, so each lambda captures
            // its own values and not the shared loop counter.
            string c = sweets[i % 6];
            bool heart = i == 6;
            p.Put(q => q.Jar(c, heart), 40 + i * 63, 94, .25f, opacity: .85f);
        }
        p.Cut("M-10 94H530V102H-10z", "#E0A87E", 4, 5);
        // Fourteen strips of 40 cover x -20 to 540. Each drops to y 20 and ends in an arc 14 deep,
        // so the awning stops at 34, just above the jar lids, whose tops are at 94 - 222 * .25 =
        // 38.5.
        for (int i = 0; i < 14; i++)
            p.Cut($"M{i * 40 - 20}-10h40v30a20 14 0 0 1-40 0z", i % 2 == 0 ? "#F28C90" : "#FFF8EC", 3, 2);

        p.Layer("M-10 184H530V330H-10z", "#FFE9C8", "#F3C596", 184, 300, 8).Fill("M-10 184H530V189H-10z", "#FFFAEA");
        p.Put(Bags, 36, 214, .25f);
        p.Oval(126, 227, 34, 5, "#8A5438", .25f).Put(Gumballs, 125, 191, .25f);
        // No shadow is laid here because Muffin draws its own, along with the stand and the dome.
        p.Put(Muffin, 375, 166, .25f);
        p.Oval(253, 246, 24, 5, "#8A5438", .25f).Put(Lollipop, 252, 210, .25f);
        // The plate is built from stacked ovals, with the darker one 3 lower to give it a rim. The
        // donut's lower edge falls at 267 + 84 * .25 = 288, inside the plate.
        p.Oval(107, 293, 48, 9, "#8A5438", .25f).Oval(107, 288, 50, 12, "#BFE0DE").Oval(107, 285, 50, 12, "#FFFFFF")
            .Oval(107, 285, 36, 7, "#DDEFEC").Put(Donut, 107, 267, .25f);
        p.Oval(437, 302, 40, 6, "#8A5438", .28f).Put(Cookie, 435, 274, .235f);
        // The hand is painted after the counter's front edge so that it reaches across it. The
        // coin is drawn by the callback in the hand's own units, so its 140 shrinks to 35.
        p.Cut("M-10 311H530V330H-10z", "#D98E72", 0, 3).Fill("M-10 311H530V314H-10z", "#F6B999")
            .Put(q => q.Hand("#5FB3AE", r => r.Art("emoji_coin", 0, -8, 140)), 313, 272, .25f);
    }

    /// <summary>220 wide, 250 high.</summary>
    private static void Jar(this Paper p, string sweet, bool heart)
    {
        // One path serves as both the outline and the clip, so the sweets cannot drift out of step
        // with the glass.
        const string glass = "M-74-190H74C104-180 104-160 104-140V-20Q104 0 84 0H-84Q-104 0-104-20V-140C-104-160-104-180-74-190z";
        p.Cut(glass, "#EAF4F2", 0, 5).Inside(glass, q =>
        {
            Pen full = new(), pale = new();
            // Rows of six, 34 apart, with odd rows moved 15 to the right; i = 8 is row 1, column 2
            // and lands on -1, -56. Twenty sweets leave just two in the top row. Odd rows reach x
            // 101, and with a stroke of 40 they would pass the glass at 104 if they were not
            // clipped.
            for (int i = 0; i < 20; i++)
                (i % 3 == 0 ? pale : full).Dot(-84 + i % 6 * 34 + i / 6 * 15 % 30, -22 - i / 6 * 34);
            q.Line(full.ToString(), sweet, 40).Line(pale.ToString(), Pale(sweet, .5f), 40);
            if (heart)
                q.Mark(2, -58, 50, "#E03C54");
        });
        p.Cut("M-82-222H82Q90-222 90-214V-194H-90V-214Q-90-222-82-222z", Deep(sweet, .15f), 5).Shine("M-84-150V-60", 11, .8f);
    }

    private static void Bags(Paper p)
    {
        // The bags are 120 wide and their centres 74 apart, so they overlap by about 46, and the
        // left one, drawn second, stands in front.
        foreach (var (x, c) in new[] { (34, "#8FD0C4"), (-40, "#F28C90") })
            p.Put(q => q.Cut("M-60-150L-44-138-28-150-12-138 4-150 20-138 36-150 52-138 60-150V0H-60z", "#FFFBF2", 5, 8)
                .Line("M-36-130V-4M-8-130V-4M20-130V-4M48-130V-4", c, 12, .8f), x, 0, 1, x > 0 ? 5 : -4);
    }

    /// <summary>The red machine.</summary>
    private static void Gumballs(Paper p)
    {
        // An ellipse centred on 0, -40, made of two half arcs because an SVG arc that ends where
        // it starts draws nothing. It is used as fill, as clip and again as the rim.
        const string ball = "M-96-40a96 90 0 0 1 192 0a96 90 0 0 1-192 0z";
        p.Cut("M-74 26H74L92 126Q94 140 80 140H-80Q-94 140-92 126z", "#E8433F", 7, 6).Fold("M6 26H74L92 126Q94 140 80 140H6z", .3f);
        p.Cut(ball, "#F3FAFA").Inside(ball, q =>
        {
            string[] balls = ["#F0566A", "#FFC23C", "#4FB7E6", "#7CCB5E", "#F79A3C", "#B38BE6"];
            var light = new Pen();
            // The grid is walked once for each colour so that balls of one colour share a single
            // stroke.
            for (int colour = 0; colour < 6; colour++)
            {
                var same = new Pen();
                for (int row = 0; row < 4; row++)
                    for (int i = 0; i < 7; i++)
                    {
                        // Gives each cell one number from 0 to 5, so a ball is drawn in exactly
                        // one of the six passes. For i = 4 in row 1 it is (8 + 3 + 1) % 6 = 0, the
                        // first colour, at 45, 11.
                        if ((i * 2 + row * 3 + i / 3) % 6 != colour)
                            continue;
                        same.Dot(-90 + i * 30 + row % 2 * 15, 38 - row * 27);
                        light.Dot(-94 + i * 30 + row % 2 * 15, 33 - row * 27);
                    }
                if (same.Any)
                    q.Line(same.ToString(), balls[colour], 31);
            }
            // The highlights sit 4 left and 5 above the balls' centres. They wait until the six
            // colours are done, or a later ball could cover the shine of its neighbour.
            q.Line(light.ToString(), "#FFFFFF", 8, .7f);
        });
        // The rim is stroked over the clipped balls to give them a clean edge.
        p.Line(ball, "#FFFFFF", 6, .9f).Shine("M-70-62C-62-90-40-106-20-112", 12, .9f).Cut("M-44-138H44V-116H-44z", "#E8433F", 4)
            .Dot(0, 66, 24, "#D9E2E6").Dot(0, 64, 22, "#F6FAFB").Line("M-12 64H12", "#8FA2AC", 8).Cut("M-30 100H30V128H-30z", "#8E1F2C");
    }

    /// <summary>A muffin under a glass dome. 0,0 is the middle of the muffin.</summary>
    private static void Muffin(Paper p) => p
        .Oval(0, 110, 190, 22, "#8A5438", .25f).Oval(0, 98, 184, 26, "#E9A7A6").Oval(0, 90, 184, 26, "#FFD7D2")
        .Cut("M-72 6H72L52 88Q50 96 40 96H-40Q-50 96-52 88z", "#F0785C", 5)
        .Line("M-44 14L-34 88M-16 14L-12 88M16 14L12 88M44 14L34 88", "#C9503E", 6, .7f)
        .Cut("M-84 12C-112-10-94-44-70-46-66-84-24-98 0-96S66-84 70-46C94-44 112-10 84 12 60 26-60 26-84 12z", "#D68F4A", 7)
        .Fold("M10-96C40-94 66-84 70-46 94-44 112-10 84 12 70 20 40 22 10 22 60-10 50-70 10-96z", .25f)
        .Line("M-44-36h1M-10-66h1M26-34h1M-14-14h1M54-8h1M-66-6h1M34-68h1", "#6A4AA0", 19).Shine("M-58-52C-52-68-40-76-28-80", 9, .6f)
        .Fill("M-160 90V-20C-160-150 160-150 160-20V90Q0 112-160 90z", "#DDF3F6", .14f)
        .Line("M-160 90V-20C-160-150 160-150 160-20V90", "#FFFFFF", 7, .95f).Dot(0, -130, 15, "#FFFFFF")
        .Shine("M-132 30V-20C-130-60-104-86-80-96", 11, .85f);

    private static void Lollipop(Paper p)
    {
        p.Line("M0 60V120", "#FFFFFF", 15).Cut("M-70 108H70L78 146H-78z", "#8FD0C4", 6).Fold("M4 108H70L78 146H4z");
        p.Cut("M-84-10a84 84 0 0 1 168 0a84 84 0 0 1-168 0z", "#FFF4E8", 8, 6);
        // This clip repeats the disc outline above, a circle of radius 84 round 0, -10. The two
        // must stay equal for the swirl to fill the sweet.
        p.Inside("M-84-10a84 84 0 0 1 168 0a84 84 0 0 1-168 0z", q =>
        {
            for (int arm = 0; arm < 2; arm++)
            {
                var xy = new List<float>();
                // Builds a spiral as a flat list of x, y pairs. The angle grows by half a radian
                // and the radius by 7, so i = 4 on the first arm gives about -11.7, 15.5. The last
                // radius is 98, past the disc's 84, so the stripe runs to the edge and the clip
                // trims it. The second arm starts half a turn later.
                for (int i = 0; i <= 14; i++)
                {
                    float a = i * .5f + arm * MathF.PI, r = 7 * i;
                    xy.Add(r * MathF.Cos(a));
                    xy.Add(-10 + r * MathF.Sin(a));
                }
                q.Line(Curve.Through([.. xy]), arm == 0 ? "#EE4A62" : "#FF9FA8", 21);
            }
        });
        p.Shine("M-62-30C-54-54-38-68-20-74", 11, .85f).Cut("M0 84L-44 62V110zM0 84L44 62V110z", "#FFC23C", 3).Dot(0, 85, 11, "#E89A1C");
    }

    /// <summary>
    /// The hole is not cut out but painted as three ovals over the icing, from -38 to 38 across.
    /// The sprinkles are short strokes placed by hand to keep clear of it.
    /// </summary>
    private static void Donut(Paper p) => p
        .Cut("M-124 14C-124-50-60-84 0-84S124-50 124 14 60 84 0 84-124 66-124 14z", "#DE9A54", 6, 5)
        .Cut("M-120 0C-120-54-60-84 0-84S120-54 120 0C116 36 92 20 76 36 58 54 40 34 20 46-4 60-24 36-44 48-72 58-110 40-120 0z",
            "#F77FA4", 7).Fold("M20-83C74-78 120-48 120 0 116 36 92 20 76 36 68 44 60 44 50 42 96 0 84-60 20-83z", .2f)
        .Oval(0, -16, 38, 20, "#B86F36").Oval(0, -9, 33, 14, "#FBE0B0").Oval(0, -12, 36, 16, "#8A4A28", .25f)
        .Line("M-84-14l14 10M-60-50l14-6M-20-66l12 4M30-62l12-6M70-40l4 12M88-4l10-8M58 18l12 4M14 22l4 12M-34 20l-12 8M-78 18l10 4",
            "#FFFFFF", 9).Line("M-96-2l6-8M-40-58l4 8M8-54h12M56-24l10 4M-62 2l8-6M36 22l-8 4M74 6l8-4", "#FFD84A", 9);

    /// <summary>
    /// The second row of strokes repeats the eight chips 3 to the left and 4 higher as highlights,
    /// so a chip has to be moved in both.
    /// </summary>
    private static void Cookie(Paper p) => p
        .Cut(new Pen().Puff(0, 0, 120, 118, 16).ToString(), "#E2A45A", 10, 6)
        .Fold("M20-118C90-110 126-50 120 10 112 80 60 118 10 118 90 60 90-60 20-118z", .22f)
        .Line("M-58-50h2M4-76h2M56-40h2M-76 14h2M-8-10h2M68 30h2M-34 66h2M26 62h2", "#6B3F2A", 28)
        .Line("M-61-54h2M1-80h2M53-44h2M-79 10h2M-11-14h2M65 26h2M-37 62h2M23 58h2", "#9A6242", 9)
        .Line("M-24-42h1M34-2h1M-44 34h1M-96-20h1M84-14h1M-4 94h1M6 30h1", "#B87834", 10).Shine("M-98-40C-88-72-68-90-48-100", 10, .6f)
        .Cut("M-76 92Q0 116 76 92L88 126H-88z", "#8FD0C4", 5).Fold("M0 104Q40 104 76 92L88 126H0z", .25f);
}
