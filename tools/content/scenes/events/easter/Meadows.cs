/*
 * Paints a wide spring landscape in which tulip rows fan out from a windmill hill toward the
 * viewer. Draw goes from sky to foreground, and each nearer hill is laid over the feet of what
 * stands behind it, so moving a hill call changes what is hidden. The tulip rows are computed in
 * place, while windmill, tractor, sheep, mole and large tulip are parts drawn round their own
 * origin and set down with Put.
 */
using Lexiglade.Content.Scenes.Seasons;

namespace Lexiglade.Content.Scenes.Events.Easter;

/// <summary>Wide meadows; the tulips run toward us.</summary>
internal static class Meadows
{
    public static void Draw(Paper p)
    {
        p.Air("#9AD6F0", "#FFFBE4", 180).Glow(420, 60, 170, "#FFFFF0", .95f).Dot(420, 60, 24, "#FFFDE8", .9f);
        p.Put(q => q.Cloud("#FFFFFF"), 96, 60, .42f, opacity: .95f).Put(q => q.Cloud("#FFFFFF"), 190, 104, .2f, opacity: .8f)
            .Put(q => q.Cloud("#FFFFFF"), 480, 104, .3f, opacity: .85f);
        p.Hill("#D8F0C0", "#C2E6A6", 166, 158, 168, 176, 166, 152);
        p.Bushes("#B4DFA2", (18, 172, 18), (52, 172, 14), (494, 164, 18), (462, 166, 12));
        // The mill's foot lands at 144 + 56 * .55 = 174.8, below the 170 to which the next hill
        // rises, so that hill has to come afterwards to bury the base.
        p.Put(Windmill, 270, 144, .55f);
        p.Hill("#CDEBA4", "#AEDD8A", 206, 190, 172, 170, 180, 190, 196);

        // rows of tulips run toward us
        string[] rows = ["#F9A8BC", "#F9A8BC", "#FFD566", "#FFD566", "#F58F7C", "#F58F7C"];
        for (int row = 0; row < 6; row++)
        {
            // t runs from 0 at the far end to 1 at the near end. The rows drift left by 56 while
            // their spacing grows from 4 to 25: row 0 goes from x 248 to 139.5 and row 5 from 268
            // to 264.5. The square keeps them close together for longer before they spread.
            float X(float t) => 258 - 56 * t + (row - 2.5f) * (4 + 21 * t * t);
            p.Line(Curve.Through(X(0), 183, X(.5f), 206, X(1), 252), "#7CC466", 2.5f, .5f);
            // Blooms grow by .55 each and the step is twice the size before growth, so y goes 184,
            // 188.8, 194.7 and on to 253.2, nine per row. The x expression turns y back into t,
            // with 183, 206 and 252 giving 0, .5 and 1 as in the stem curve above; y = 229.3 gives
            // about .75. Change those three heights in both places, or the blooms leave their
            // stems.
            for (float y = 184, size = 2.4f; y < 254; y += size * 2, size += .55f)
                p.Line($"M{X(.5f * MathF.Min(1, (y - 183) / 23) + .5f * MathF.Max(0, (y - 206) / 46)):0.#} {y:0.#}v{size * .4f:0.#}",
                    rows[row], size);
        }
        p.Shade(360, 216, 90).Shade(95, 238, 76);
        p.Put(Tractor, 356, 190, .56f);
        p.Hidden(398, 219, "#6CC0EC", "#FFFFFF", 0, 16, .13f).Tufts("#8CCF70", (392, 221, .1f), (404, 222, .1f));
        p.Put(Sheep, 95, 212, .54f, flip: true);
        // The rows end near y 252, and this hill, painted over them, hides the cut ends.
        p.Hill("#A9DC86", "#82C870", 262, 246, 242, 250, 246, 250, 262);
        p.Specks("#FFFFFF", 2.8f, 180, 266, 222, 290, 300, 270, 340, 300, 156, 302, 480, 280, 500, 304, 262, 306);
        p.Put(Mole, 78, 271, .54f);
        p.Put(q => q.Tulip("#FFC23C"), 372, 326, .3f, -6).Put(q => q.Tulip("#FFC23C"), 474, 328, .34f, 8);
        p.Put(BigTulip, 421, 278, .56f);
        p.Tufts("#6DBA5C", (396, 324, .2f), (420, 324, .2f), (446, 326, .2f), (30, 324, .2f), (150, 326, .16f), (500, 324, .2f));
    }

    private static void Windmill(Paper p)
    {
        p.Cut("M-22-16H22L31 56H-31z", "#F6CFA0", 0, 4).Fold("M0-16H22L31 56H0z", .2f).Fill("M-9 56V36C-9 28 9 28 9 36V56z", "#B5744E")
            .Fill("M-6 8H6V20H-6z", "#9CCBE0")
            .Cut("M-27-14C-22-42 22-42 27-14z", "#E0705A", 2);
        // Four sails a quarter turn apart, at 28, 118, 208 and 298 degrees, all pivot on (0, -16).
        // The hub drawn after the loop covers the point where they cross.
        for (int i = 0; i < 4; i++)
            p.Put(q => q
                .Fill("M2-12H20V-54H2z", "#FFFFFF").Line("M0 0V-56M2-26H20M2-40H20M20-12V-54H0M2-12H20", "#B5643C", 4), 0, -16,
                1, 28 + i * 90);
        p.Dot(0, -16, 7, "#8A4A30");
    }

    /// <summary>
    /// The wheels differ in size but share a ground line: 32 + 23 = 55 for the small one and 20 +
    /// 37 = 57 for the large one. Keep both sums close when resizing.
    /// </summary>
    private static void Tractor(Paper p) => p
        .Line("M-40-16V-46", "#5A4A4C", 7).Line("M-40-46V-52", "#8A7A7C", 9)
        .Cut("M4-10V-54H50V6H4z", "#F2705A").Fill("M11-46H42V-14H11z", "#C8E8F4").Cut("M-4-62H58V-50H-4z", "#D9483C", 3)
        .Cut("M-64-16C-64-22-60-26-54-26H10V30H-64z", "#EE5C48", 3).Fold("M-64 8H10V30H-64z", .22f)
        .Line("M-56-10H-34M-56-2H-34", "#FFD9C0", 4).Dot(-62, -10, 5, "#FFE27A")
        .Dot(-42, 32, 23, "#4A3E42").Dot(-42, 32, 12, "#FFD25A").Dot(-42, 32, 5, "#E89A28")
        .Dot(32, 20, 37, "#4A3E42").Line("M32-15V-12M57-5L55-3M67 20H64M57 45L55 43M32 55V52M7 45L9 43M-3 20H0M7-5L9-3", "#7A6A6E", 5)
        .Dot(32, 20, 21, "#FFD25A")
        .Fold("M32-1a21 21 0 0 1 0 42z", .1f).Dot(32, 20, 8, "#E89A28")
        .Shine("M-50-20H-24", 4, .6f);

    private static void Sheep(Paper p)
    {
        p.Line("M-24 26V58M-6 30V60M20 30V60M38 26V58", "#6E5048", 10);
        p.Cut(new Pen().Puff(8, 2, 56, 38, 11, .2f).ToString(), "#FFFDF6", 5)
            .Line("M-10 16Q0 24 10 16M30 14Q38 20 46 12M6-18Q14-12 22-18", "#E3D2B4", 4);
        p.Cut("M-34-36C-14-46-4-36-10-26-20-20-30-24-36-30z", "#7A5A50", 2)
            .Cut("M-72-18C-72-42-34-46-30-22-28-2-40 12-52 11-66 10-72-2-72-18z", "#8E6A5C", 3)
            .Cut(new Pen().Puff(-46, -40, 23, 14, 8).ToString(), "#FFFDF6", 2).Eye(-58, -18, 5).Eye(-40, -18, 5)
            .Line("M-55 0Q-49 5-43 0", "#4A302A", 3.5f);
        // The tan dot is a shadow 1 lower, with radius 52 * k so that it scales with its flower: k
        // = .3 gives 15.6. It must precede the daisy.
        foreach (var (x, y, k) in new[] { (-4f, -6f, .3f), (26f, -20f, .32f), (44f, 2f, .28f), (18f, 8f, .26f), (-40f, -46f, .26f) })
            p.Dot(x, y + 1, 52 * k, "#D9C39C", .5f).Put(q => q.Daisy("#FFFFFF"), x, y, k);
    }

    private static void Mole(Paper p) => p
        .Cut("M-78 60C-70 30-48 20-32 18-10 10 12 10 32 18 50 20 72 32 78 60z", "#B98A66", 3, 3)
        .Fold("M8 12C20 12 28 16 32 18 50 20 72 32 78 60H20C30 44 24 26 8 12z", .16f)
        .Dot(-50, 44, 5, "#D9B48C").Dot(50, 46, 5, "#D9B48C").Dot(-20, 50, 4, "#D9B48C").Dot(24, 40, 4, "#D9B48C")
        .Cut("M-34 28C-38-16-20-46 0-46S38-16 34 28C20 36-20 36-34 28z", "#7A6A86", 3)
        .Fold("M0-46C20-46 38-16 34 28 24 34 10 34 0 34z", .22f)
        .Line("M-20-16Q-14-22-8-16M8-17L20-15M9-12L19-17", "#2F2438", 4.5f)
        .Oval(0, 2, 17, 12, "#B9A6BE").Cut("M-9-6C-9-14 9-14 9-6 9 2-9 2-9-6z", "#F58FA0", 2).Line("M-6 8Q0 13 6 8", "#4A3A54", 3.5f)
        .Cut("M-52 22C-56 8-30 6-26 18-24 30-48 34-52 22z", "#F9B0B4", 2).Cut("M52 22C56 8 30 6 26 18 24 30 48 34 52 22z", "#F9B0B4", 2)
        .Line("M-48 28v5M-40 30v5M-32 28v5M48 28v5M40 30v5M32 28v5", "#FFE3E0", 3.5f);

    /// <summary>
    /// The stem starts at y 10, inside the bloom that reaches down to 14, so no gap shows between
    /// them.
    /// </summary>
    private static void BigTulip(Paper p) => p
        .Line("M0 10V66", "#5FA84E", 8)
        .Cut("M0 66C-40 50-46 24-40 4-22 18-4 40 0 66zM0 66C36 52 46 30 42 12 24 24 4 44 0 66z", "#6DB957", 2)
        .Cut("M-33-50C-46-10-26 14 0 14S46-10 33-50L17-32 0-60-17-32z", "#F26A80", 4).Fold("M0 14C26 14 46-10 33-50L17-32 0-60z", .24f)
        .Fill("M0-60L17-32C20-10 12 8 0 14-12 8-20-10-17-32z", "#FF93A4", .7f).Shine("M-29-28C-31-14-27-4-20 2", 5, .6f);
}
