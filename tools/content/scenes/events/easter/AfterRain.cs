/*
 * Paints a path after the rain, with a rainbow, a puddle, a snail and a child under an umbrella.
 * Draw is the entry point and lays everything down from the sky to the foreground; the private
 * methods each draw one thing around its own origin, which Draw places and scales. Child, Umbrella
 * and Boots are separate drawings with places of their own, yet they form one figure and have to
 * be moved together.
 */
using Lexiglade.Content.Scenes.Seasons;

namespace Lexiglade.Content.Scenes.Events.Easter;

/// <summary>Five minutes after the rain somebody needs that puddle.</summary>
internal static class AfterRain
{
    public static void Draw(Paper p)
    {
        p.Air("#A6CFE0", "#F7F8E4", 190).Glow(210, 130, 200, "#FFFFFF", .8f);
        p.Put(q => q.Cloud("#E4EEF4"), 300, 36, .44f).Put(q => q.Cloud("#F4F8FA"), 404, 60, .36f).Put(q => q.Cloud("#F4F8FA"), 30, 40, .3f);
        // The feet of the rainbow end at 120 + 44 = 164, and the first hill, near y 160 there,
        // covers them. It therefore has to be painted before the hills, as do the bushes.
        p.Put(Rainbow, 118, 120);
        p.Bushes("#B9DFC0", (262, 168, 26), (330, 166, 32), (470, 166, 36), (520, 168, 30));
        p.Hill("#C4E8B0", "#A2D694", 160, 159, 158, 160, 162, 158);
        p.Hill("#A9DB96", "#86C980", 214, 200, 194, 198, 206, 200);
        p.Layer("M-10 270C60 232 150 214 260 218 380 222 460 240 530 230V334H-10z", "#F3E3C2", "#E2CBA0", 215, 320, 4);
        p.Put(Puddle, 103, 258, .56f);
        p.Shade(404, 285, 80).Put(Child, 401, 284, .5f);
        // The canopy is painted after the child so that it hides the upper end of the shaft, which
        // belongs to Child.
        p.Put(Umbrella, 399, 179, .5f, -7);
        // The child's legs stop at 284 - 40 x .5 = 264. The boots go over them and reach 264.2 +
        // 46 x .46, about 285, which is the line of the shadow.
        p.Put(Boots, 402.7f, 264.2f, .46f);
        p.Cut("M300 268C298 254 308 243 326 242H352C372 242 384 254 382 268 370 276 312 276 300 268z", "#BFC9CB", 3)
            .Fold("M344 242H352C372 242 384 254 382 268 374 274 358 274 346 274 356 262 354 250 344 242z", .2f);
        // The inner Put corrects the place and size of the snail on its stone, so the outer x can
        // stay equal to that of its word: 260 + 78.9 = 338.9.
        p.Put(q => q.Put(r => r.Snail(), 6, 50, .74f), 338.9f, 224.9f, .52f);
        // Two of the tufts stand beside the egg and a little lower, so they come after it and
        // partly cover its foot.
        p.Hidden(480, 240, "#F5849F", "#FFF6E3", 2, 14)
            .Tufts("#74BF70", (470, 244, .15f), (492, 244, .14f), (236, 222, .13f), (20, 262, .2f), (510, 318, .22f),
            (250, 322, .2f));
        // These stand below the lower edge at 320, so the page cuts off their stems.
        p.Put(q => q.Tulip("#F0664B"), 468, 332, .3f, -6).Put(q => q.Tulip("#FFC23C"), 490, 334, .38f, 3)
            .Put(q => q.Tulip("#F0664B"), 512, 332, .32f, 8);
        foreach (var (x, y) in new[] { (210, 300), (280, 290) })
            p.Oval(x, y, 22, 5, "#B4DDE8").Oval(x - 3, y - 1, 12, 2.4f, "#E4F5F8");
    }

    private static void Rainbow(Paper p)
    {
        string[] bands = ["#F4806E", "#F9B45C", "#FBE07A", "#9AD68A", "#7CC4EA", "#B49AE0"];
        for (int i = 0; i < 6; i++)
        {
            int r = 104 - i * 7;
            // The radius shrinks by 7 a band and the line is 7.6 wide, so neighbours overlap
            // slightly and no sky shows between them. The arch rises to about .66 of its radius
            // above y 40.
            p.Line($"M{-r} 40C{-r} {40 - r * .88f:0} {r} {40 - r * .88f:0} {r} 40v4", bands[i], 7.6f, .9f);
        }
    }

    /// <summary>
    /// The splash is cut over the rings of water, and the last small oval covers its foot so that
    /// it seems to rise out of the puddle.
    /// </summary>
    private static void Puddle(Paper p) => p
        .Oval(0, 30, 122, 32, "#8FAFA6", .5f).Oval(0, 26, 120, 31, "#7CC6E6").Oval(0, 27, 92, 22, "#A6DDF0").Oval(0, 27, 62, 14, "#7CC6E6")
        .Cut("M-42 28C-46 8-60-4-70-14-50-14-38-4-30 8-34-14-40-28-36-46-24-32-16-16-12 2-8-18-4-38 4-58 10-38 12-18 14 2 20-14 30-28 "
            + "42-38 42-22 36-8 32 8 42-2 54-10 70-8 58 2 46 14 42 28 20 38-20 38-42 28z", "#B9E6F5", 2)
        .Fold("M4-58C10-38 12-18 14 2 20-14 30-28 42-38 42-22 36-8 32 8 42-2 54-10 70-8 58 2 46 14 42 28 30 33 16 35 4 35z", .22f)
        .Line("M-56-36h0M-14-56h0M28-56h0M62-32h0M-84-4h0M84 0h0", "#9AD8EE", 11).Oval(0, 27, 30, 7, "#E9F8FC");

    /// <summary>Stands on 0,0 in a raincoat, under an umbrella.</summary>
    private static void Child(Paper p) => p
        .Line("M-14-74V-40M22-74V-40", "#6C86B4", 18)
        .Cut("M-50-70C-46-108-34-140-24-150H18C30-140 44-108 52-70 26-60-24-60-50-70z", "#62C0AC", 4)
        .Fold("M2-150H18C30-140 44-108 52-70 38-64 20-62 4-62z", .2f)
        .Line("M-2-146V-68", "#FFF6E0", 3, .7f).Line("M-22-136L-38-100", "#4FA896", 15).Dot(-40, -94, 7, "#F6C9A4")
        .Cut("M-38-164C-38-192-22-202-4-202S30-192 30-164C30-146 14-138-4-138S-38-146-38-164z", "#62C0AC", 3)
        .Oval(-4, -165, 25, 23, "#F9D0AC")
        .Fill("M-28-172C-26-190 18-190 20-172 10-180 2-182-4-182S-20-180-28-172z", "#8A5238")
        .Eye(-13, -164, 4.5f).Eye(6, -164, 4.5f).Line("M-10-153Q-4-147 3-153", "#A8543E", 3.5f).Oval(-20, -156, 5, 3.5f, "#F58F7C", .7f)
        .Oval(13, -156, 5, 3.5f, "#F58F7C", .7f)
        .Line("M26-196L34-112C34-102 46-102 46-112", "#8A5A3C", 6).Line("M18-138L38-118", "#4FA896", 15).Dot(36, -122, 8, "#F9D0AC");

    private static void Umbrella(Paper p)
    {
        // Six ribs bound five panels, so the loop below stops at 5 and reads the next rib as well.
        int[] rib = [-112, -67, -22, 22, 67, 112];
        // Both edges run from the top to y 32; the control point at 18 lifts the hem between two
        // ribs to y 25.
        string Panel(float a, float b) =>
            $"M0-44C{a * .6f:0}-42 {a:0}-14 {a:0} 32Q{(a + b) / 2:0} 18 {b:0} 32C{b:0}-14 {b * .6f:0}-42 0-44z";
        p.Line("M0-42V-54", "#8A5A3C", 7);
        // Even panels share one colour, so both outer ones match. The fold covers the right half
        // of a panel and grows from .1 to .26 towards the right, which makes the canopy look
        // round.
        for (int i = 0; i < 5; i++)
            p.Cut(Panel(rib[i], rib[i + 1]), i % 2 == 0 ? "#F0664B" : "#FFF1D8", 3)
                .Fold(Panel((rib[i] + rib[i + 1]) / 2, rib[i + 1]), .1f + .04f * i);
        p.Shine("M-92 4C-86-14-74-24-58-30", 6, .6f);
    }

    private static void Boots(Paper p)
    {
        void Boot(Paper q) => q
            .Cut("M-16-46H16V6C32 8 46 14 46 32V40H-18C-20 10-16-20-16-46z", "#FFC93C", 4)
            .Fold("M4-46H16V6C32 8 46 14 46 32V40H30C20 20 4 20 4 0z", .22f)
            .Cut("M-20 36H48V46H-20z", "#E89A28").Cut("M-19-50H19V-36H-19z", "#FFDD78", 2).Shine("M-8-26V-2", 5, .7f);
        // The toe of a boot points right, so the left one is mirrored. Otherwise it would reach x
        // 24 and run into its neighbour, which begins at 4.
        p.Put(Boot, -24, 0, 1, 0, true).Put(Boot, 24, 0);
    }
}
