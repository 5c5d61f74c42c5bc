/*
 * Paints a garden on planting day, from sky and shed through the vegetable beds to the tools and
 * the worm in front. Draw fixes the depth by the order of its calls: soil, mounds and seedlings
 * are painted late where they have to hide the foot of something. Most parts are drawn round their
 * own origin and placed with Put, while Table uses page coordinates and is called directly.
 */
using Lexiglade.Content.Scenes.Seasons;

namespace Lexiglade.Content.Scenes.Events.Easter;

/// <summary>Planting day: dirty hands, green thumbs.</summary>
internal static class Planting
{
    public static void Draw(Paper p)
    {
        p.Air("#B2E0EC", "#FFF8DE", 170).Glow(300, 100, 200, "#FFFFF2", .9f);
        p.Put(q => q.Cloud("#FFFFFF"), 390, 52, .34f, opacity: .9f).Put(q => q.Cloud("#FFFFFF"), 36, 44, .26f, opacity: .85f);
        p.Bushes("#C3E6B2", (30, 170, 40), (70, 172, 30), (210, 172, 30), (270, 170, 38), (340, 172, 30), (420, 170, 40), (500, 170, 44));
        p.Hill("#CBEBA4", "#A9DB86", 176, 172, 170, 172, 174, 172);
        p.Shade(140, 190, 100);
        p.Put(Shed, 138, 147, .6f);

        // beds with seedlings
        p.Hill("#EACCA6", "#D0A880", 226, 216, 212, 212, 214, 220);
        p.Line("M-10 246C120 234 400 234 530 244M-10 276C120 262 400 262 530 274M-10 308C120 296 400 296 530 306", "#BE946C", 5, .35f);
        // The third value sets the size by depth: .8, 1 and 1.2 times .34 give .272, .34 and .408
        // for the back, middle and front rows. The back row leaves out x 150 to 412, where the
        // table stands, and the front rows leave a gap round x 183 for the worm.
        foreach (var (x, y, k) in new[] { (22f, 244f, .8f), (150f, 238f, .8f), (412f, 238f, .8f), (40f, 274f, 1f), (130f, 268f, 1f),
            (250f, 265f, 1f), (330f, 265f, 1f),
            (60f, 306f, 1.2f), (270f, 299f, 1.2f), (350f, 299f, 1.2f), (430f, 306f, 1.2f), (504f, 308f, 1.2f) })
            p.Put(Seedling, x, y, k * .34f);

        // The pot and seed packet must follow, as they stand on the top between y 164 and 192; the
        // pot's base, for example, lands at 150 + 50 * .52 = 176.
        Table(p);
        p.Put(Pot, 333, 150, .52f);
        p.Put(Seed, 242, 165, .52f);
        p.Put(Spade, 94, 218, .5f);
        // The spade's tip reaches 218 + 108 * .5 = 272, and this mound, painted over it from 243
        // down, makes the blade look stuck in the earth.
        p.Cut("M56 268C60 250 76 243 94 243S130 250 134 268C126 280 64 280 56 268z", "#B98A62", 3).Dot(78, 262, 2.5f, "#DDBB92")
            .Dot(104, 256, 2, "#DDBB92")
            .Dot(114, 267, 2.5f, "#DDBB92");
        p.Cut("M470 186H530V196H470zM470 216H530V226H470z", "#E0BC94", 2).Cut("M488 270V166L496 158 504 166V270z", "#EAC9A2", 2, 2);
        p.Put(Rake, 462, 218, .52f, 10);
        p.Put(Worm, 183, 289, .48f);
        p.Hidden(404, 236, "#F5849F", "#FFFFFF", 1, 12, .14f).Put(Seedling, 396, 240, .3f);
    }

    private static void Seedling(Paper p) => p
        .Line("M0 0V-30", "#6FAE4C", 7)
        .Cut("M0-26C-30-22-44-38-46-54-22-58-4-46 0-26zM0-26C4-50 24-60 48-56 46-36 28-22 0-26z", "#86C95C", 2);

    /// <summary>
    /// The roof is drawn twice, the lighter and thinner pass 3 higher, so a dark edge remains below
    /// it.
    /// </summary>
    private static void Shed(Paper p) => p
        .Cut("M-50 58V-14L0-46 50-14V58z", "#8CC2B4", 0, 5).Fold("M0-46L50-14V58H0z", .16f)
        .Line("M-34-22V58M-17-32V58M17-32V58M34-22V58", "#5F9688", 2.5f, .5f)
        .Line("M-62-6L0-48 62-6", "#B5643C", 12).Line("M-62-9L0-51 62-9", "#EE9468", 8)
        .Cut("M-20 58V6H20V58z", "#FFF1D6").Line("M-7 8V57M7 8V57", "#DCC49A", 2.5f)
        .Fill("M0 30C-10 22-6 14 0 19 6 14 10 22 0 30z", "#6BA394").Dot(14, 36, 3, "#B5643C");

    private static void Table(Paper p) => p
        .Line("M200 196V262M382 196V262", "#A9714B", 10).Line("M222 186V240M360 186V240", "#946040", 8)
        .Layer("M206 164H378L400 192H182z", "#F3D2A2", "#E2B47E", 160, 196, 3).Fill("M182 192H400V202H182z", "#C08A5A")
        .Line("M214 173H368M200 183H382", "#C99A66", 1.5f, .5f);

    /// <summary>
    /// The rim comes after the body and overlaps it by 6, from -24 to -18, which hides the seam.
    /// </summary>
    private static void Pot(Paper p) => p
        .Cut("M-40-24H40L30 44C29 48 26 50 22 50H-22C-26 50-29 48-30 44z", "#E58A5C", 4).Fold("M6-24H40L30 44C29 48 26 50 22 50H6z", .24f)
        .Cut("M-50-44H50V-18H-50z", "#F09A6A", 4).Fold("M6-44H50V-18H6z", .24f).Shine("M-40-36V-26M-30-4L-26 24", 5, .55f);

    private static void Seed(Paper p)
    {
        p.Cut("M-58-36L-48-42-38-36-28-42-18-36-8-42 2-36 12-42 14 44C14 48 12 50 8 50H-54C-58 50-60 48-60 44z", "#FFF4DC", 4, 3)
            .Fold("M-20-40L-18-36-8-42 2-36 12-42 14 44C14 48 12 50 8 50H-20z", .16f);
        p.Fill("M-58-14H13V30H-59z", "#8CCB68")
            .Put(q => q.Cut("M0-20C16-6 16 14 0 20-16 14-16-6 0-20z", "#FFE9B8").Line("M0-10V12", "#C99A4A", 3), -23, 9, .9f);
        // Seeds are drawn after the packet and start at its right edge, x 14. The one at x 24,
        // about 14 long to either side once scaled by 1.2 and turned, reaches back to 10, so they
        // seem to spill out.
        foreach (var (x, y, t) in new[] { (26, 38, 60), (48, 42, 100), (70, 40, 60), (38, 24, 30), (58, 27, 120), (86, 50, 90),
            (24, 54, 100), (46, 58, 80),
            (68, 57, 110) })
            p.Put(q => q.Cut("M0-12C10-4 10 8 0 12-10 8-10-4 0-12z", "#FFEBC0", 2).Line("M0-5V6", "#B98A3C", 2.5f), x, y, 1.2f, t);
    }

    private static void Spade(Paper p) => p
        .Line("M0-92V22", "#8E5F3C", 11).Line("M-1-94V20", "#D9A66E", 8).Line("M-18-114H18L12-94H-12z", "#D9604C", 9)
        .Cut("M-32 8H32V58C32 84 12 100 0 108-12 100-32 84-32 58z", "#9DB9C9", 4).Fold("M0 8H32V58C32 84 12 100 0 108z", .24f)
        .Line("M-32 9H32", "#7F9DB0", 7)
        .Shine("M-20 24V54", 5, .7f);

    /// <summary>
    /// The crossbar goes last and spans 78 to 90, covering the upper ends of the tines at 86 and of
    /// the braces at 84.
    /// </summary>
    private static void Rake(Paper p) => p
        .Line("M0-118V72", "#8E5F3C", 11).Line("M-1-120V70", "#E0AE74", 8).Line("M0 54L-26 84M0 54L26 84", "#C23E38", 6)
        .Line("M-48 86V112M-32 86V114M-16 86V115M0 86V115M16 86V115M32 86V114M48 86V112", "#C9473C", 7).Line("M-50 84H50", "#E8604E", 12);

    /// <summary>
    /// The body is one curve stroked twice, the lighter pass 2 higher and 2 thinner, which leaves a
    /// dark underside. The soil follows so that it swallows the tail, which starts at y 56 inside
    /// the heap.
    /// </summary>
    private static void Worm(Paper p) => p
        .Line("M-6 56C-14 30-40 16-32-10-26-32 4-34 16-18", "#D9708A", 27).Line("M-6 54C-14 28-40 14-32-12-26-34 4-36 16-20", "#F7A3B5", 25)
        .Line("M-20 30L-2 24M-36 14L-20 2M-44-8L-22-14", "#D9708A", 4, .7f).Dot(18, -18, 21, "#F9B0C0").Eye(12, -22, 5.5f)
        .Eye(28, -22, 5.5f)
        .Line("M13-9Q20-3 27-9", "#8E3F58", 4)
        .Shine("M4-32C8-36 13-37 18-37", 4)
        .Cut("M-60 60C-56 42-34 36-22 44-12 34 14 34 22 44 36 36 56 46 60 60 40 66-40 66-60 60z", "#B98A62", 2)
        .Dot(-34, 52, 4, "#D9B48C").Dot(26, 54, 4, "#D9B48C").Dot(4, 48, 3, "#D9B48C");
}
