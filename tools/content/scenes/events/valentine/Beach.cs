/*
 * Draws a beach for Valentine's Day, with a boat, a deck chair under an umbrella, a sandcastle,
 * and footprints beside a heart in the sand. Draw paints from the sky down to the near sand, since
 * later shapes cover earlier ones. Chair and Castle draw around their own zero point and are
 * placed by Put, whereas Steps takes scene coordinates and calls Put itself for each print.
 */
using Lexiglade.Content.Scenes.Seasons;

namespace Lexiglade.Content.Scenes.Events.Valentine;

/// <summary>Two went along the water and left a heart in the sand.</summary>
internal static class Beach
{
    public static void Draw(Paper p)
    {
        p.Air("#F8C7B4", "#FFF2D2", 110).Sun(300, 74, "#FFFDE8", .36f);
        p.Put(q => q.Cloud("#FFFFFF"), 70, 48, .26f, opacity: .8f).Put(q => q.Cloud("#FFFFFF"), 480, 34, .24f, opacity: .75f);
        p.Line("M128 54Q136 46 142 54Q148 46 156 54M178 36Q184 30 189 36Q194 30 200 36", "#B98A94", 2.5f, .8f);
        p.Fill("M-10 116C40 96 90 98 130 116z", "#C9C4CE", .8f);

        p.Layer("M-10 114H530V330H-10z", "#A9DEE2", "#5FC0CC", 114, 230, 0)
            .Line("M270 122H330M284 130H318M262 140H300M310 146H344M278 156H320", "#FFFBE0", 3, .8f)
            .Line("M30 134H70M96 150H130M20 172H60M230 172H262M90 196H136", "#FFFFFF", 3, .5f);
        p.Oval(184, 193, 40, 5, "#2F8FA4", .35f).Art("emoji_boat", 183, 171, 50).Line("M146 196H170M190 198H222", "#FFFFFF", 3, .8f);

        // The white sheet is the foam: the wet sand laid over it starts 7 or 8 units lower, so
        // only a thin strip stays in sight. The dry sand leaves a band of some 15 of the wet sand
        // in the same way.
        p.Layer("M-10 234C90 240 190 226 290 200S440 168 530 172V330H-10z", "#FFFFFF", "#FFFFFF", 170, 240, 5);
        p.Layer("M-10 241C90 248 196 234 296 208S440 176 530 180V330H-10z", "#F0D2A0", "#F2CF98", 180, 300, 0)
            .Layer("M-10 256C100 262 210 250 306 224S440 192 530 196V330H-10z", "#FCE9BE", "#F0C98C", 190, 310, 0);

        p.Put(q => q.Umbrella("#F0664B", "#FFF6E4"), 398, 143, .25f, 6);
        // The mound comes after the umbrella to bury the foot of its pole.
        p.Cut("M376 198C384 178 420 176 432 196z", "#F7DCA6").Oval(366, 212, 44, 6, "#A8743C", .25f).Put(Chair, 352, 186, .25f);
        p.Line("M312 262C284 246 284 226 298 224 306 223 312 232 312 236 313 230 320 222 330 224 344 228 338 248 312 262z", "#D3A061", 5)
            .Line("M312 264C284 248 284 228 298 226", "#FFF6D8", 2, .9f);
        // Two trails come up from the front and end on either side of the heart's tip at (312,
        // 262); the third leads on towards the chair and umbrella.
        Steps(p, 262, 316, 300, 274, 4);
        Steps(p, 290, 320, 322, 276, 4);
        Steps(p, 340, 254, 378, 222, 3);

        p.Oval(154, 300, 62, 7, "#A8743C", .25f).Put(Castle, 153, 268, .25f);
        p.Oval(428, 286, 32, 5, "#A8743C", .28f).Art("emoji_shell", 427, 263, 50, 10);
        p.Put(q => q.Cut("M0-60L16-20 58-18 26 8 38 50 0 26-38 50-26 8-58-18-16-20z", "#F58A5C", 5, 5)
            .Fold("M0-60L16-20 58-18 26 8 38 50 0 26z"), 494, 222, .2f, 14)
            .Line("M40 284h1M58 306h1M238 290h1M366 300h1M478 300h1M500 268h1M392 240h1M462 238h1", "#DDAE70", 3.5f);
    }

    /// <summary>Bare feet, left and right.</summary>
    private static void Steps(Paper p, float x, float y, float toX, float toY, int count)
    {
        for (int i = 0; i < count; i++)
        {
            // t runs from 0 at the first print to 1 at the last, so count must be at least 2: with
            // 1 the division is 0 by 0 and gives no number. With 4 prints t is 0, .33, .67 and 1,
            // and the size falls from 1 to .65 with distance.
            float t = i / (count - 1f), size = 1 - .35f * t;
            // i % 2 * 2 - 1 gives -1 for even and 1 for odd prints, which sets them 4 units left
            // and right of the line. In the first trail, print 1 lands at 262 + 38 / 3 + 4, about
            // 279, and 302.
            p.Put(q => q.Oval(0, 0, 4, 7, "#CF9C5E", .8f).Line("M-4-11h0M0-12.5h0M4-11h0", "#CF9C5E", 3, .8f),
                x + (toX - x) * t + (i % 2 * 2 - 1) * 4, y + (toY - y) * t, size, 34);
        }
    }

    private static void Chair(Paper p)
    {
        const string cloth = "M-104-112C-84-10-20 50 60-2L178-14C96 40 44-30 22-126z";
        p.Line("M-100-120L42 112M26-132L160 96", "#C07A44", 15).Line("M-74 112L64-8M46 98L180-20", "#E2A366", 15)
            .Line("M-100-120L26-132M64-8L180-20M-44 88L70 78", "#E2A366", 13);
        // One constant serves as both the outline and the clip, so the stripes, which run beyond
        // the cloth, are cut off exactly at its edge.
        p.Cut(cloth, "#FFF9EC", 4, 4)
            .Inside(cloth, q => q.Line("M-92-116C-70-12-8 46 76-6M-42-122C-22-26 32 38 126-12M8-128C30-34 90 26 172-16", "#2FA6A8", 26))
            .Line("M-104-112L22-126", "#FFFFFF", 8);
    }

    /// <summary>Towers of sand, 400 wide; a heart for a window.</summary>
    private static void Castle(Paper p)
    {
        const string sand = "#EDBB70";
        // The outline starts at the left of the battlements, cuts two notches 18 deep, then
        // narrows by 8 on each side. The right side drops 40 and 8 more, matching top + 48 on the
        // left. The 0 format rounds to whole units, which keeps decimal separators out of the
        // path: for half 46, .4 gives 18.4, written as 18.
        string Tower(float x, float half, float top) =>
            $"M{x - half - 8:0} {top:0}h{half * .5f:0}v18h{half * .4f:0}v-18h{half * .62f:0}v18h{half * .4f:0}v-18h{half * .5f:0}"
            + $"v40l-8 8V124H{x - half:0}V{top + 48:0}l-8-8z";
        p.Line("M0-104V-150", "#A8643A", 7).Fill("M0-152L46-136 0-118z", "#F0566A");
        p.Cut(Tower(0, 60, -104), sand, 4, 4).Fold("M10-100H68V-64L60-56V124H10z", .2f);
        p.Cut("M-150 20H150V124H-150z", "#F2C680", 3);
        // The side towers follow the wall to cover its ends at -150 and 150. Shading lies to the
        // right of x on both, not mirrored, to keep the light on one side.
        foreach (int x in new[] { -140, 140 })
            p.Cut(Tower(x, 46, -50), sand, 4, 4).Fold($"M{x + 6}-46H{x + 52}V-10L{x + 46}-2V124H{x + 6}z", .22f)
                .Fill($"M{x - 12} 44V24Q{x}4 {x + 12} 24V44z", "#A8703A");
        // The low heap of sand comes after the gate and towers because it hides their straight
        // lower edges at 124.
        p.Fill("M-34 124V76C-34 34 34 34 34 76V124z", "#A8703A").Mark(0, -22, 34, "#A8703A")
            .Line("M-110 50h1M-84 90h1M84 60h1M70 104h1M-60 44h1", "#C98F48", 8)
            .Cut("M-220 128C-190 96-120 112-60 112S190 96 220 128z", "#F6D08C", 0).Shine("M-178-6V30", 8, .5f);
    }
}
