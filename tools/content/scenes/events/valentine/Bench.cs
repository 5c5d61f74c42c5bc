/*
 * Paints a spring park on the Paper it is given, from the sky forward to the near grass. Draw is
 * the only way in. It lays each layer over the last, so the order of calls is the depth, and a
 * thing drawn too early vanishes behind the next hill. The private methods draw single things
 * around their own 0,0 at two or four times the final size, and Put sets them down with a place
 * and a scale.
 */
using Lexiglade.Content.Scenes.Seasons;

namespace Lexiglade.Content.Scenes.Events.Valentine;

/// <summary>Two best friends on a park bench, and room for one more.</summary>
internal static class Bench
{
    public static void Draw(Paper p)
    {
        p.Air("#A5DDF0", "#FFF8E0", 190).Glow(430, 50, 190, "#FFFCE4", 1);
        p.Put(q => q.Cloud("#FFFFFF"), 70, 46, .24f, opacity: .8f).Put(q => q.Cloud("#FFFFFF"), 470, 84, .2f, opacity: .75f);
        // The grey copy goes down first and 1.5 lower, so only a thin rim of it shows under the
        // white one.
        p.Put(q => Cloud(q, "#C9DCE8"), 202, 87.5f, .25f).Put(q => Cloud(q, "#FFFFFF"), 202, 86, .25f).Mark(202, 88, 36, "#FFDFE2");

        p.Layer("M-20 150Q30 116 76 140T170 132 260 140 350 128 440 136 540 126V330H-20z", "#D3ECB8", "#B9DF9C", 120, 200, 5);
        p.Layer("M-20 178Q130 164 260 176T540 170V330H-20z", "#B4DE8E", "#97CF82", 170, 240, 6);
        // The shadow lies at the tree's foot: the trunk ends at 310, and 127 + 310 × .25 is 204.5.
        // Move one and the other must follow.
        p.Oval(318, 204, 56, 8, "#2F6B4A", .2f).Put(Tree, 313, 127, .25f).Put(q => q.Robin(), 315, 67, .135f);
        p.Oval(418, 192, 60, 5, "#2F6B4A", .22f).Put(Bike, 415, 157, .25f, -3);

        p.Layer("M-20 238Q130 228 260 236T540 226V330H-20z", "#FAE6BE", "#EFCB94", 230, 290, 5);
        p.Put(Seat, 234, 202, .5f);
        p.Put(q => q.SittingCat(), 146, 208, .235f, 3).Put(q => q.SittingDog(), 206, 211, .225f, -14);

        p.Layer("M-20 288Q130 276 260 290T540 280V330H-20z", "#86C777", "#62AE66", 280, 320, 6);
        foreach (var (x, y, c) in new[] { (34, 292, "#FFFFFF"), (60, 304, "#FFC0C8"), (92, 296, "#FFFFFF"), (430, 300, "#FFC0C8"),
            (464, 292, "#FFFFFF"), (494, 304, "#FFFFFF") })
            p.Put(q => q.Daisy(c), x, y, .17f);
    }

    /// <summary>The wind has made a heart of it.</summary>
    private static void Cloud(Paper p, string colour)
    {
        // Each circle is laid at x and again at -x, so the list holds only the right half. The
        // Mark after the loop fills the hollow in the middle.
        foreach (var (x, y, r) in new[] { (70, -44, 44), (34, -62, 40), (66, 2, 36), (36, 38, 30) })
            p.Dot(x, y, r, colour).Dot(-x, y, r, colour);
        p.Mark(0, 14, 190, colour);
    }

    private static void Tree(Paper p)
    {
        p.Cut("M-22 120H22L34 310H-34z", "#B07648", 4).Fold("M4 120H22L34 310H4z");
        p.Cut(new Pen().Puff(0, 0, 178, 170, 12, .2f).ToString(), "#6CBB5C", 9, 8)
            .Fold("M20-176C150-170 200-60 176 30 160 130 80 180 0 178 110 100 110-70 20-176z", .2f)
            .Line("M-120 50Q-100 76-70 70M-60 110Q-40 130-14 122M40 60Q60 80 86 70", "#4E9A4C", 9, .6f)
            .Shine("M-146-50C-136-88-112-116-84-130", 12, .5f);
    }

    private static void Seat(Paper p)
    {
        p.Oval(0, 94, 310, 12, "#2F6B4A", .22f);
        p.Line("M-250-80V92M250-80V92M-250 8H-282V-30M250 8H282V-30", "#54707A", 12);
        // Slats are 22 high and 30 apart, which leaves gaps of 8: the one at -84 ends at -62 and
        // the next starts at -54.
        foreach (int y in new[] { -84, -54, -24 })
            p.Cut($"M-286 {y}H286Q292 {y} 292 {y + 6}V{y + 16}Q292 {y + 22} 286 {y + 22}H-286"
                + $"Q-292 {y + 22}-292 {y + 16}V{y + 6}Q-292 {y}-286 {y}z", "#E8A565", 4, 2);
        p.Mark(176, -42, 16, "#A8643A", .8f);
        p.Cut("M-300 8H300Q308 8 308 15T300 26H-300Q-308 26-308 15T-300 8z", "#F2B878", 8, 4).Line("M-290 17H290", "#C98548", 2.5f, .5f);
    }

    /// <summary>The middle of the whole bicycle is 0,0.</summary>
    private static void Bike(Paper p)
    {
        // The slanting spokes end 38 from the hub both ways, about 53.7 long, to match the
        // straight ones of 54.
        foreach (int x in new[] { -124, 124 })
            p.Line($"M{x - 64} 70a64 64 0 0 1 128 0a64 64 0 0 1-128 0z", "#4A5560", 13)
                .Line($"M{x - 54} 70H{x + 54}M{x} 16V124M{x - 38} 32L{x + 38} 108M{x + 38} 32L{x - 38} 108", "#FFFFFF", 4, .9f)
                .Dot(x, 70, 10, "#4A5560");
        p.Line("M-124 70L-54-44H74L124 70M-124 70L-4 74 74-44M-4 74L-66-70", "#EB5A4A", 15)
            .Line("M124 70L62-78C58-96 84-102 104-94", "#EB5A4A", 13)
            .Line("M102-94L116-92", "#6A4330", 17).Cut("M-104-84C-70-92-50-88-34-80-40-66-90-66-104-84z", "#8A5438", 4)
            .Dot(-4, 74, 18, "#C9403A").Line("M-4 74L18 102M8 104H30", "#4A5560", 9);
        p.Line("M-178 34C-166-12-100-22-68 14", "#EB5A4A", 7);
        // Flowers first, basket second, so the basket covers what hangs below its rim at -70.
        p.Put(q => q.Daisy("#FFFFFF"), 134, -84, .55f).Put(q => q.Daisy("#FFC0C8"), 170, -78, .5f)
            .Cut("M104-70H196L184-14H116z", "#E9B26C", 5).Line("M108-52H192M112-34H188", "#B97C40", 5, .7f);
    }
}
