/*
 * Paints a sunny lawn with a rabbit, a basket and eggs, working from the sky down to the grass at
 * the front. Draw places the private parts by position and scale, and later calls cover earlier
 * ones, so hills, shadows and tufts have to keep their place in the sequence. Sun and Basket
 * compute their repeated shapes in loops and collect them in a Pen, whose text then goes to Paper
 * as a single path. No state outlives a call.
 */
using Lexiglade.Content.Scenes.Seasons;
using static Lexiglade.Content.Scenes.Seasons.Paper;

namespace Lexiglade.Content.Scenes.Events.Easter;

/// <summary>A sunny lawn, the search begins.</summary>
internal static class Hunt
{
    public static void Draw(Paper p)
    {
        p.Air("#A9DFF0", "#FFFBE2", 200).Glow(244, 78, 170, "#FFFDF0", .95f);
        p.Put(q => q.Cloud("#FFFFFF"), 92, 62, .28f, opacity: .9f).Put(q => q.Cloud("#FFFFFF"), 432, 52, .34f, opacity: .9f);
        p.Bushes("#C4E6B4", (16, 160, 44), (92, 160, 34), (372, 156, 30), (440, 154, 40), (516, 156, 46));
        p.Hill("#CDEBA8", "#B2DD8E", 158, 150, 146, 144, 148, 156);
        p.Put(Sun, 244, 77, .46f);
        p.Put(q => q.Tree("#B4DE94"), 386, 160, .34f).Put(House, 424, 158, .5f);
        p.Hill("#BCE596", "#9AD47C", 190, 184, 180, 180, 178, 176);
        p.Fill("M416 177C396 188 440 194 424 206 400 222 344 226 354 246 362 262 420 272 446 334H404C396 290 318 268 318 246 318 224 390 "
            + "216 402 204 410 194 384 188 406 177z", "#F6EAC6", .75f);
        p.Put(q => q.Tree("#A9DB86", "#FFDCE4"), 500, 212, 1.15f);
        p.Put(Ground.Fence, 70, 266, .5f);
        p.Tufts("#7CC466", (14, 298, .2f), (60, 300, .17f), (112, 298, .2f), (140, 296, .16f));
        // Both shadows come before the figures they belong to, the rabbit and the basket, or they
        // would darken their feet.
        p.Shade(156, 272, 60).Shade(260, 226, 84);
        p.Put(Rabbit, 155, 241, .5f);
        p.Put(Basket, 260, 204, .56f);
        p.Specks("#FFFFFF", 2.6f, 318, 206, 384, 238, 470, 230, 196, 300, 208, 206, 300, 300, 444, 262, 500, 286, 30, 206)
            .Specks("#FFC9D8", 2.6f, 428, 226, 488, 250, 18, 196, 212, 262, 60, 200);
        // The first two tufts stand at the egg's foot and are drawn after it, so that it looks
        // tucked into the grass.
        p.Hidden(478, 214, "#B08FE8", "#FFFFFF", 0, -12)
            .Tufts("#8FD073", (470, 218, .13f), (486, 219, .12f), (340, 204, .12f), (440, 246, .14f));
        p.Put(q => q.Tulip("#FFC23C"), 462, 330, .34f, -6).Put(q => q.Tulip("#F7849F"), 488, 332, .42f, 3)
            .Put(q => q.Tulip("#FFC23C"), 512, 330, .34f, 8);
        p.Put(Daisy, 246, 282, .52f);
        // The two Puts multiply: the egg ends up at scale .5 * .78 = .39 with its origin at y 292
        // + 62 * .5 = 323. The tufts that follow, at 318 to 324, cover its foot.
        p.Put(q => q.Put(r => r.Egg("#F5849F", "#FFF6E3", 0), 0, 62, .78f, 8), 346, 292, .5f);
        p.Tufts("#74C063", (322, 318, .26f), (346, 322, .24f), (372, 318, .28f), (400, 322, .2f), (300, 324, .18f));
    }

    private static void Sun(Paper p)
    {
        var rays = new Pen();
        for (int i = 0; i < 24; i++)
        {
            // Radii alternate between 64 and 46 in steps of 15 degrees, giving twelve points; i =
            // 1, for example, lies at about (44.4, 11.9). The count must stay even, or two long
            // radii would meet where the path closes. Both radii exceed the face's 40, so the rays
            // stick out all round.
            float r = i % 2 == 0 ? 64 : 46, a = i * MathF.Tau / 24;
            if (i == 0)
                rays.M(r, 0);
            else
                rays.L(r * MathF.Cos(a), r * MathF.Sin(a));
        }
        p.Cut(rays.Z().ToString(), "#FFB02E", 4).Cut("M-40 0a40 40 0 0 1 80 0a40 40 0 0 1-80 0z", "#FFCE45")
            .Fold("M0-40a40 40 0 0 1 0 80z", .2f)
            .Line("M-20-4Q-14-12-8-4M8-4Q14-12 20-4M-10 12Q0 22 10 12", "#A8590F", 4.5f).Oval(-24, 8, 6, 4, "#FF8F4A", .6f)
            .Oval(24, 8, 6, 4, "#FF8F4A", .6f)
            .Shine("M-28-16C-24-24-18-28-12-30", 5, .8f);
    }

    private static void House(Paper p) => p
        .Cut("M-40 0V-34H40V0z", "#FFF6E2").Cut("M-52-30L-26-64H30L52-30z", "#F0A48C", 3).Fold("M4-64H30L52-30H4z", .2f)
        .Fill("M-10 0V-20H6V0z", "#C98A68").Fill("M16-24H30V-12H16zM-32-24H-18V-12H-32z", "#BFE3F0");

    /// <summary>A rabbit that whistles as if it had hidden nothing.</summary>
    private static void Rabbit(Paper p) => p
        .Cut("M-12-24C-30-38-38-64-26-68-12-70-4-46-2-26z", "#D9A06A", 2).Fill("M-14-30C-24-42-30-58-25-61-17-62-10-46-8-30z", "#F9BDAE")
        .Cut("M4-26C6-46 18-70 30-66 40-60 30-38 16-22z", "#CC935E", 2).Fill("M10-30C13-44 22-60 29-59 33-54 26-40 16-28z", "#F2AC9C")
        .Cut("M-30 58C-42 30-26 4 0 4S42 30 30 58C24 66-24 66-30 58z", "#D9A06A", 3)
        .Fold("M0 4C26 4 42 30 30 58 28 62 14 64 4 64 20 40 16 16 0 4z", .22f)
        .Oval(-2, 40, 17, 20, "#FFF3E0")
        .Cut("M-34 62C-34 50-6 50-6 62-6 68-34 68-34 62zM6 62C6 50 34 50 34 62 34 68 6 68 6 62z", "#E6B482", 2)
        .Line("M-27 24C-40 28-42 42-32 48M27 24C40 28 42 42 32 48", "#C98F5A", 8)
        .Cut("M-32-8C-32-28-16-36 0-36S32-28 32-8C32 8 16 16 0 16S-32 8-32-8z", "#E0AA76", 3)
        .Fold("M0-36C16-36 32-28 32-8 32 8 16 16 0 16z", .18f)
        .Oval(2, 4, 14, 10, "#FFF3E0").Dot(-13, -13, 7.5f, "#FFFFFF").Dot(15, -13, 7.5f, "#FFFFFF").Dot(-10, -16, 4.8f, "#3A241C")
        .Dot(18, -16, 4.8f, "#3A241C")
        .Fill("M-3-4H7L2 1z", "#D9705C").Dot(2, 8, 4, "#8A3E34").Oval(-22, 0, 6, 4, "#F58F7C", .6f).Oval(25, 0, 6, 4, "#F58F7C", .6f)
        .Line("M52-12V-40L66-44V-18", "#7A5BC0", 4.5f).Oval(47, -11, 6, 4.5f, "#7A5BC0").Oval(61, -17, 6, 4.5f, "#7A5BC0");

    private static void Basket(Paper p)
    {
        const string reed = "#D99A55";
        // The back of the handle and the dark opening go first because the front wall must cover
        // their lower parts. Deep and Pale derive the other wicker tones from reed, so one
        // constant recolours the weave.
        p.Line("M-50-10C-46-66 46-66 50-10", Deep(reed, .3f), 11).Line("M-50-12C-46-68 46-68 50-12", reed, 6);
        p.Oval(0, -10, 62, 13, Deep(reed, .2f)).Oval(0, -8, 54, 9, "#7A4B30");
        p.Cut("M-62-10C-40 6 40 6 62-10L49 46C48 52 43 55 37 55H-37C-43 55-48 52-49 46z", reed, 4);
        Pen light = new(), dark = new();
        for (int row = 0; row < 4; row++)
            for (int i = 0; i < 5; i++)
            {
                // Odd rows shift by 10, half the spacing, so strokes sit over the gaps of the row
                // above. The limit shrinks by 3 per row to follow the tapering wall: row 0 keeps
                // all five, from -45 to 35, while row 1 allows 43 and drops x = 45. In all, 17
                // strokes remain.
                float x = -40 + i * 20 + row % 2 * 10 - 5, y = 8 + row * 12;
                if (MathF.Abs(x) > 46 - row * 3)
                    continue;
                light.M(x - 5, y).Q(x, y + 3, x + 5, y);
                dark.M(x - 5, y + 4).Q(x, y + 7, x + 5, y + 4);
            }
        // Dark strokes go under the light ones, which sit 4 higher, so each strand gets a shadow
        // below it.
        p.Line(dark.ToString(), Deep(reed, .4f), 3, .5f).Line(light.ToString(), Pale(reed, .45f), 6, .8f)
            .Fold("M10 2C34 1 52-4 62-10L49 46C48 52 43 55 37 55H6C18 40 18 16 10 2z", .22f);
        p.Line("M-62-11C-40 6 40 6 62-11", Pale(reed, .2f), 8).Cut("M-34-6C-14 2 8 3 26 0L0 32z", "#F79AAC", 2)
            .Line("M-18 3h0M0 5h0M14 5h0M-8 14h0M6 14h0M0 23h0", "#FFF1F0", 5);
    }

    /// <summary>
    /// The inner q.Daisy is Paper's own flower head, which takes a colour; this method adds leaves
    /// and stem and does not call itself.
    /// </summary>
    private static void Daisy(Paper p) => p
        .Cut("M0 20C-14 46-40 56-54 44-44 30-20 20 0 20zM2 24C14 48 40 58 52 48 44 34 22 22 2 24z", "#69B455", 2)
        .Line("M0 20V62", "#5AA24A", 7)
        .Put(q => q.Daisy("#FFFFFF"), 0, -14, .94f);
}
