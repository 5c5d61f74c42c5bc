/*
 * Paints an evening party onto the given Paper: a sky with fireworks, a house and a string of
 * hearts, then guests on the grass and a table in front. Draw goes from far to near, and later
 * shapes cover earlier ones. House and Garland are called directly in scene coordinates, while the
 * bowl, firework and spark go through Put with a scale. Some figures and hats are borrowed from
 * Snowman, Serenade and Baking, so changes to those drawings show up here as well. Nothing is
 * stored between calls.
 */
using Lexiglade.Content.Scenes.Seasons;

namespace Lexiglade.Content.Scenes.Events.Valentine;

/// <summary>Everybody has come.</summary>
internal static class Party
{
    public static void Draw(Paper p)
    {
        p.Air("#8F8BDC", "#FFD2BC", 210).Glow(220, 200, 230, "#FFF0C0", .9f);
        // Stars are strokes of no length, h0, which show only through the line's end caps. They
        // come out as spots as wide as the stroke, 3.6.
        p.Line("M24 30h0M146 24h0M196 50h0M232 18h0M402 22h0M420 74h0M270 130h0M38 134h0M250 66h0", "#FFFDE8", 3.6f);
        p.Layer("M-20 176Q70 140 170 160T370 150 540 160V330H-20z", "#B7A3D8", "#D9B4C8", 140, 220, 4);

        p.Put(q => Firework(q, 118, "#FF6F86", "#FFF3C4"), 337, 101, .25f).Put(q => Spark(q, "#FFE9A0"), 262, 34, .2f, opacity: .8f);
        p.Glow(80, 68, 60, "#FFF6C0", .8f).Put(q => q.Star("#FFC93F"), 80, 67, .74f, -6);
        // The house must come before the grass: its wall goes down to 230, and the ground painted
        // below, which starts a little above 212 there, covers the foot.
        House(p);
        Garland(p);

        p.Layer("M-20 222Q130 200 270 212T540 206V330H-20z", "#A9C98C", "#6FA884", 205, 310, 5).Oval(204, 256, 214, 24, "#FFE9B4", .45f);
        // guests from the other pictures
        p.Put(q => q.Guest("#5FB3AE", "#F6C9A4", Friends.Hair.Bun, "#E9E3DC", true), 88, 240, .23f, -4)
            .Put(q => q.Guest("#F2A04A", "#8E5A3E", Friends.Hair.Curls, "#3F2A2A", true), 172, 236, .23f, 4)
            .Put(Snowman.Man, 240, 240, .18f, 4)
            .Put(q => q.Guest("#FFC24A", "#F3BE96", Friends.Hair.Bob, "#8A4A2C", true), 308, 238, .22f, -5)
            .Put(q =>
            {
                // Guest and beret share one drawing, so the hat follows the guest's size and tilt.
                // At .23 its height of -318 is 73 above the guest's point.
                q.Guest("#3F8F93", "#F3BE96", Friends.Hair.Short, "#6A4232", true);
                q.Put(Serenade.Beret, -2, -318, .84f);
            }, 370, 234, .23f, 4);
        // Both shadows are laid before the two animals, which sit in front of the row of guests.
        p.Oval(130, 268, 17, 3, "#3A4A58", .22f).Oval(208, 272, 17, 3, "#3A4A58", .22f).Put(q => q.SittingCat(), 130, 268, .24f, -8)
            .Put(q => q.SittingDog(), 208, 272, .24f, 8);
        p.Put(q =>
        {
            // Works like the guest with the beret, but stands nearer to us and so is painted after
            // the back row.
            q.Guest("#EE6E62", "#F3BE96", Friends.Hair.Short, "#8A4E30", true);
            q.Put(Baking.Cap, 0, -316, .9f);
        }, 42, 276, .2f, 5);
        p.Line("M70 288h1M102 300h1M168 296h1M250 286h1M26 300h1", "#F58FA0", 5)
            .Line("M86 296h1M150 284h1M232 302h1M190 306h1M52 310h1", "#FFE08A", 5);

        // the table
        p.Layer("M262 300H530V340H256z", "#FFFBF2", "#F6D6CC", 300, 330, 8).Line("M262 302H530", "#FFFFFF", 4);
        // Scallops are 32 wide and placed 32 apart, so they just touch: the first spans 260 to
        // 292, the eighth and last 484 to 516.
        for (int x = 276; x < 530; x += 32)
            p.Fill($"M{x - 16} 306h32q-4 14-16 14t-16-14z", "#F58F9A", .7f);
        p.Oval(336, 306, 46, 5, "#8A5A6A", .25f).Put(Punch, 335, 283, .25f);
        p.Oval(440, 305, 36, 5, "#8A5A6A", .25f).Put(q => q.Gift(170, 120, "#3FA9D8", "#FFD25A"), 439, 304, .25f);
        foreach (int x in new[] { 386, 496 })
            p.Put(q => q.Cut("M-34-60H34L24 20H-24z", "#FBE3E6", 4, 3).Fill("M-31-36H31L24 14H-24z", "#F0667A")
                .Shine("M-20-26L-16 6", 6, .8f), x, 299, .24f);
    }

    private static void House(Paper p)
    {
        p.Layer("M424 112H540V230H424z", "#F7C9AE", "#E9A494", 110, 230, 6).Glow(484, 160, 60, "#FFF0B0", .9f)
            .Cut("M462 136H506V186H462z", "#FFF8E8", 3).Fill("M467 141H501V181H467z", "#FFE28A")
            .Line("M484 141V181M467 161H501", "#FFF8E8", 4);
        // smoke rises and turns into something
        p.Line("M504 62C498 54 510 48 504 40", "#FFFFFF", 5, .7f).Mark(504, 27, 15, "#FFFFFF", .85f, 8)
            .Cut("M494 64H515V104H494z", "#C9765E", 2);
        // The roof comes after the chimney and hides its foot, which reaches 104 while the roof
        // begins at 96.
        p.Layer("M398 122L432 96H540V130H404Q394 130 398 122z", "#D9645E", "#B84A54", 94, 130, 5)
            .Line("M420 112H530M440 102H530M412 122H530", "#F08A7C", 2.5f, .6f);
        // The owl's feet at 92 land on 76 + 23 = 99, just on the roof. Moving the roof means
        // moving the owl.
        p.Put(Owl, 462, 76, .25f);
    }

    /// <summary>
    /// Body and eyes mirror around x 0, but the glints do not: they sit 5 to the left of both
    /// pupils, at -30 and 20, so the light comes from one side.
    /// </summary>
    private static void Owl(Paper p) => p
        .Cut("M-62-78C-42-74-26-68-16-60H16C26-68 42-74 62-78 66-56 64-42 58-30 82 10 72 78 30 88H-30C-72 78-82 "
            + "10-58-30-64-42-66-56-62-78z", "#A8734A", 7, 5)
        .Fold("M4-60H16C26-68 42-74 62-78 66-56 64-42 58-30 82 10 72 78 30 88H4z", .25f)
        .Oval(0, 44, 36, 38, "#FBE6C6").Line("M-16 28l6 6 6-6M6 28l6 6 6-6M-6 46l6 6 6-6M-22 62l6 6 6-6M8 62l6 6 6-6", "#C9935C", 5)
        .Cut("M-64-8C-88 20-84 60-56 76-44 50-46 16-64-8zM64-8C88 20 84 60 56 76 44 50 46 16 64-8z", "#8E5A38", 2)
        .Dot(-27, -24, 28, "#FFF8E4").Dot(27, -24, 28, "#FBEBCB").Dot(-25, -24, 16, "#3A241C").Dot(25, -24, 16, "#3A241C")
        .Dot(-30, -30, 6, "#FFFFFF").Dot(20, -30, 6, "#FFFFFF").Cut("M-10-12Q0-18 10-12L0 10z", "#FFB02E")
        .Line("M-26 88v4M-12 88v4M12 88v4M26 88v4", "#F2A03C", 9);

    /// <summary>Paper hearts on a string.</summary>
    private static void Garland(Paper p)
    {
        string[] papers = ["#F0566A", "#FFF3E4", "#FFB84A", "#F58FA6"];
        p.Line(Curve.Through(-10, 92, 60, 101, 135, 99, 205, 82, 262, 52), "#FFF6E0", 3);
        // These are the same ten numbers as in the line above, as x,y pairs. They must stay equal,
        // or the hearts leave their string.
        float[] line = [-10, 92, 60, 101, 135, 99, 205, 82, 262, 52];
        for (int i = 0; i < 9; i++)
        {
            // Nine hearts go from .06 to .94 along the string, which keeps both ends free. Besides
            // the point, At gives the string's direction there.
            var (x, y, dx, dy) = Curve.At(line, .06f + i * .11f);
            string c = papers[i % 4];
            // The heart leans with the string, but less: full degrees would need a factor of 57.3,
            // so 40 gives about 70 percent. A slope of 45 degrees tilts it by 31.
            p.Put(q => q.Cut("M0 96C-44 62-64 38-62 12-60-20-16-26 0 6 16-26 60-20 62 12 64 38 44 62 0 96z", c, 6)
                .Fold("M0 6C16-26 60-20 62 12 64 38 44 62 0 96z", .25f).Shine("M-44 14C-44 4-38-2-30-4", 7, .7f), x, y + 1, .23f,
                MathF.Atan2(dy, dx) * 40);
        }
    }

    /// <summary>Sparks fly from the middle and make a heart.</summary>
    private static void Firework(Paper p, float size, string colour, string light)
    {
        p.Glow(0, 0, size * 1.7f, light, .8f);
        Pen rays = new(), dots = new(), inner = new();
        // Points on a heart are pulled toward or pushed away from the middle, so the rings keep
        // its shape. A point at x 100 gives an inner spark from 34 to 52, a ray from 74 to 95 and
        // a dot at 110.
        foreach (var (x, y) in Hearts.Around(22, size))
        {
            rays.M(x * .74f, y * .74f).L(x * .95f, y * .95f);
            dots.Dot(x * 1.1f, y * 1.1f);
            inner.M(x * .34f, y * .34f).L(x * .52f, y * .52f);
        }
        // The dots are painted twice, 17 wide in colour and then 7 in white, which leaves a
        // coloured ring 5 wide.
        p.Line(rays.ToString(), colour, 11).Line(dots.ToString(), colour, 17).Line(dots.ToString(), "#FFFFFF", 7)
            .Line(inner.ToString(), "#FFC24A", 8);
    }

    private static void Spark(Paper p, string colour) =>
        p.Line("M0-50V-90M0 50V90M-50 0H-90M50 0H90M-36-36L-64-64M36-36L64-64M-36 36L-64 64M36 36L64 64", colour, 11)
            .Line("M0-24h0M0 24h0M-24 0h0M24 0h0", colour, 10);

    /// <summary>
    /// Painted from the inside out: pale glass, punch, its surface, then the fruit. Rim line and
    /// shine come last, so that the glass seems to lie in front of it all.
    /// </summary>
    private static void Punch(Paper p) => p
        .Oval(0, -58, 168, 28, "#FFFFFF", .8f).Fill("M-160-50C-150 50-90 84-40 88H40C90 84 150 50 160-50z", "#F4FBFB", .85f)
        .Cut("M-150-40C-138 44-86 74-36 78H36C86 74 138 44 150-40z", "#EE4A62").Fold("M10-40H150C138 44 86 74 36 78H10z", .2f)
        .Oval(0, -40, 150, 22, "#FF8494")
        .Put(q => q.Cut("M-34 0a34 34 0 0 1 68 0a34 34 0 0 1-68 0z", "#FFA32E", 3).Dot(0, 0, 25, "#FFDC90")
            .Line("M0-24V24M-21-12L21 12M-21 12L21-12", "#FFA32E", 5), -66, -50, 1)
        .Put(q => q.Cut("M-30 0a30 30 0 0 1 60 0a30 30 0 0 1-60 0z", "#7FC24E", 3).Dot(0, 0, 22, "#E4F4A8")
            .Line("M0-21V21M-18-10L18 10M-18 10L18-10", "#7FC24E", 4), 74, -48, 1)
        .Dot(-8, -62, 25, "#A81F38").Dot(-8, -66, 25, "#F0445A").Shine("M-24-70Q-20-82-10-84", 6, .8f)
        .Line("M-4-90Q4-112 24-116", "#5C9A48", 6).Dot(-20, 10, 15, "#FFC24A", .8f).Dot(40, 26, 13, "#FFE08A", .7f)
        .Dot(-70, 4, 12, "#B8283E", .7f).Dot(92, 0, 12, "#B8283E", .6f)
        .Cut("M-50 84H50L70 102H-70z", "#DDEEF0", 3).Line("M-166-56C-156 50-92 84-40 90H40C92 84 156 50 166-56", "#FFFFFF", 8, .95f)
        .Shine("M-128-14C-118 20-98 42-78 52", 10, .85f);
}
