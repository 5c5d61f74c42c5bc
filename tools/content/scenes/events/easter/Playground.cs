/*
 * Draws an Easter playground onto the Paper it is given: a tower with slide and flag, a fence with
 * jackets, a seesaw, a trike, a balloon and a sandbox. Draw works from back to front, because
 * later shapes cover earlier ones, and hands the private methods to Put, which places them at a
 * point, mostly with a scale and sometimes an angle. Those methods draw around their own zero
 * point, except Tower, which uses the coordinates of the scene. The class keeps no state, so the
 * order of calls in Draw alone decides what hides what.
 */
using Lexiglade.Content.Scenes.Seasons;

namespace Lexiglade.Content.Scenes.Events.Easter;

/// <summary>The first warm day, jackets off.</summary>
internal static class Playground
{
    public static void Draw(Paper p)
    {
        p.Air("#A4DDF2", "#FFF9E0", 190).Glow(300, 90, 220, "#FFFFF4", .95f);
        p.Put(q => q.Cloud("#FFFFFF"), 240, 40, .34f, opacity: .95f).Put(q => q.Cloud("#FFFFFF"), 470, 64, .3f, opacity: .9f);
        p.Bushes("#C4E8B4", (22, 166, 34), (250, 164, 28), (310, 162, 34), (376, 164, 28), (450, 162, 38), (512, 164, 34));
        p.Hill("#CBEBA4", "#A9DB86", 170, 164, 160, 160, 162, 164);

        // jackets on the fence
        p.Line("M262 176H530M262 190H530", "#F3E3C4", 5);
        // Posts stand at 270, 300 and so on up to 510, nine in all. The next would be 540, past
        // the end of the rails at 530.
        for (int x = 270; x < 530; x += 30)
            p.Line($"M{x} 168V200", "#FFFBF0", 8);
        // The bare name picks the overload that takes only a Paper and gives the default blue;
        // another colour needs the lambda. At scale .3 a jacket reaches 54 * .3, about 16, to each
        // side, so centres 40 apart leave a strip of fence between them.
        p.Put(Jacket, 292, 186, .3f).Put(q => Jacket(q, "#FFC648"), 332, 186, .28f);

        // The slide and flag are fitted to the tower by hand, so the three must move together. The
        // slide's lip lands at 159 - 56 * .94, about 106, beside the post at 108, and the
        // flagpole's foot at 96 + 56 * .5 = 124, the lower edge of the platform.
        p.Put(Tower, 0, 0);
        p.Shade(218, 192, 56).Line("M186 160V192M214 172V190", "#B5C2CA", 5);
        p.Put(Slide, 159, 124, .94f);
        p.Put(Flag, 71, 96, .5f);
        p.Hill("#F3DFB4", "#E5CA94", 236, 222, 214, 216, 222, 230);
        p.Shade(424, 240, 130).Shade(76, 266, 90);
        p.Put(Seesaw, 423.4f, 207.8f, .56f);
        p.Put(Trike, 75, 231, .56f);
        // The string comes before the balloon so that the knot covers its upper end.
        p.Line("M369 148C360 166 380 176 368 200", "#FFFFFF", 2);
        p.Put(Balloon, 369, 123, .5f, 8);
        p.Shade(242, 316, 160);
        p.Put(Sandbox, 242, 297.6f, .56f);
        // The front hill has to precede the Hidden piece and the tufts that stand on it. Two
        // tufts, at 460 and 482, flank that piece at 470 and must follow it if it moves.
        p.Hill("#A9DC86", "#82C870", 334, 334, 336, 330, 306, 284).Hidden(470, 304, "#F5849F", "#FFFFFF", 1, -12, .15f)
            .Tufts("#6DBA5C", (460, 308, .15f), (482, 306, .16f), (510, 300, .2f), (420, 320, .16f));
        p.Specks("#FFFFFF", 2.8f, 440, 314, 498, 314);
    }

    private static void Jacket(Paper p) => Jacket(p, "#6CB8E4");
    /// <summary>
    /// The Fold retraces the right half of the Cut, from x 4 outwards, so a change to the outline
    /// on that side has to be made in both paths.
    /// </summary>
    private static void Jacket(Paper p, string colour) => p
        .Cut("M-40-26C-20-36 20-36 40-26L54 34 36 38 32 12V62H-32V12L-36 38-54 34z", colour, 4)
        .Fold("M4-33C18-33 30-31 40-26L54 34 36 38 32 12V62H4z", .2f)
        .Line("M0-30V60", "#FFFFFF", 4);

    private static void Tower(Paper p) => p
        .Line("M56 84V206M108 96V204", "#C98F5E", 8).Line("M70 112V196M96 112V196", "#B57A4C", 6)
        .Line("M56 132H72M56 150H72M56 168H72M56 186H72", "#E0AE74", 5)
        .Layer("M48 114H118V124H48z", "#F0BE84", "#D99A5C", 112, 126, 3).Line("M58 100H108", "#F0BE84", 5);

    private static void Slide(Paper p) => p
        .Fill("M-54-22C-30-20-18-6 0 14 16 34 34 46 66 46L74 36C44 36 26 24 10 6-8-14-22-32-46-32z", "#FFE28A")
        .Line("M-46-33C-22-33-8-14 10 6 26 24 44 36 74 36", "#E8932C", 5)
        .Cut("M-56-26C-30-26-16-8 2 12 18 32 36 42 66 42V52C32 52 12 40-6 20-22 2-32-14-56-14z", "#FFB53A", 3)
        .Shine("M-44-22C-28-18-16-6-4 8", 3, .7f);

    private static void Flag(Paper p) => p
        .Line("M-36-44V56", "#A9714B", 8).Dot(-36, -46, 7, "#FFC93C")
        .Cut("M-32-40C-12-52 8-28 44-40 36-28 36-14 44 4 10 16-10-8-32 4z", "#EE5C4C", 4, 2)
        .Fold("M8-35C20-33 32-36 44-40 36-28 36-14 44 4 30 9 18 8 8 5z", .22f)
        .Put(q => q.Star("#FFF3C8"), -2, -17, .34f);

    /// <summary>
    /// The plank, pads and handles share one group tilted by -15, while the bird sits outside it
    /// and stays upright. Its height is therefore worked out by hand: at x 96 the plank has risen
    /// 96 * tan 15, about 26, and the pad adds some 16, which gives -42; the feet end at -56 + 18 *
    /// .8, also about -42.
    /// </summary>
    private static void Seesaw(Paper p) => p
        .Cut("M-24 52L-6 2H6L24 52z", "#6CB8E4", 4).Fold("M0 2H6L24 52H0z", .24f)
        .Put(q => q
            .Cut("M-118-8H118V6H-118z", "#FFC648", 5).Fold("M0 0H118V6H0z", .2f).Cut("M-116-16H-76V-6H-116zM76-16H116V-6H76z", "#EE5C4C", 2)
            .Line("M-66-8V-32M66-8V-32", "#8FA6B4", 6).Line("M-74-32H-58M58-32H74", "#4A3E42", 8), 0, 0, 1, -15)
        .Dot(0, 2, 8, "#3F86B4").Put(q => q.Cut("M-24 0C-26-24-8-34 4-32 20-30 24-18 34-16 34 4 18 12 2 12-14 12-22 8-24 0z", "#8ECBEF", 2)
        .Fill("M-22 2C-10-2 0 4 0 11-12 12-20 10-22 2z", "#FFF1D2").Fill("M-20-18L-36-12-22-8z", "#F7A02E").Eye(-10, -17, 4.5f)
        .Line("M0 12V18M8 12V18", "#CF7411", 3), 96, -56, .8f);

    /// <summary>
    /// Spokes end 20 from the hub at (-34, 28); the slanted ones go 14 each way, and 14 * 1.41 is
    /// again about 20, just inside the disc of 21. The big wheel ends at 28 + 32 = 60 and the near
    /// small one at 44 + 18 = 62, so both reach the ground.
    /// </summary>
    private static void Trike(Paper p) => p
        .Line("M-32 28L-20-34", "#D9483C", 8).Line("M-36-40L-4-44", "#4A3E42", 9).Line("M-28 2C-4 6 14 6 46 34", "#EE5C4C", 10)
        .Line("M20 14V0", "#8FA6B4", 7)
        .Dot(66, 36, 17, "#3A3034").Dot(66, 36, 9, "#E8AE2C").Line("M40 42L64 34", "#8FA6B4", 6)
        .Cut("M2-14C2-22 40-22 48-14 52-4 38-2 24-2S0-4 2-14z", "#4FA8E0", 3)
        .Dot(-34, 28, 32, "#4A3E42").Dot(-34, 28, 21, "#FFF6E4").Line("M-34 8V48M-54 28H-14M-48 14L-20 42M-20 14L-48 42", "#C9B48C", 3)
        .Dot(-34, 28, 7, "#EE5C4C")
        .Line("M-34 28L-26 42M-32 44H-18", "#5A4A4C", 5)
        .Dot(38, 44, 18, "#4A3E42").Dot(38, 44, 10, "#FFC93C").Line("M-2-44L8-36M-2-44L10-46", "#F58FA8", 3.5f)
        .Shine("M-18-4C-6-2 2 0 10 4", 3, .6f);

    private static void Balloon(Paper p) => p
        .Cut("M0 48C-30 36-46 10-46-14-46-44-24-62 0-62S46-44 46-14C46 10 30 36 0 48z", "#F2607A", 4, 3)
        .Fold("M0-62C24-62 46-44 46-14 46 10 30 36 0 48 26 10 26-34 0-62z", .22f).Cut("M0 46L-9 60H9z", "#D9486A", 1)
        .Shine("M-32-16C-32-34-22-46-12-49", 8, .75f);

    /// <summary>
    /// The front board comes after the sand and the toys because it hides the lower edge of the
    /// sand at 18 and the tip of the spade. Strokes with h0 have no length and show only as round
    /// dots.
    /// </summary>
    private static void Sandbox(Paper p) => p
        .Cut("M-100-26H100L122 18H-122z", "#F9E3B0").Oval(-40, -4, 40, 9, "#E5C98C", .7f)
        .Cut("M-72 6L-66-18H-74V-36H-62V-29H-52V-36H-40V-29H-30V-36H-18V-18H-26L-20 6z", "#EDB868", 3)
        .Fold("M-46-29H-40V-36H-40V-29H-30V-36H-18V-18H-26L-20 6H-46z", .22f)
        .Fill("M-54 6V-6C-54-14-38-14-38-6V6z", "#B98440")
        .Cut("M8-24H48L42 10C36 14 20 14 14 10z", "#5FB6E6", 3).Fold("M28-24H48L42 10C38 13 32 13 28 13z", .22f)
        .Line("M10-24C14-38 42-38 46-24", "#FFFFFF", 4)
        .Line("M76 4L96-36", "#EE5C4C", 7).Line("M88-40L104-34", "#EE5C4C", 7).Cut("M62 0L82 10C78 22 60 20 58 12z", "#EE5C4C", 2)
        .Cut("M-124 14H124V40H-124z", "#E5A868", 5).Fold("M20 14H124V40H20z", .2f).Line("M-100-28L-124 14M100-28L124 14", "#D9985A", 9)
        .Line("M-112 27h0M112 27h0", "#A9714B", 6).Line("M-80 24H-20M20 30H70", "#C98A50", 3, .6f);
}
