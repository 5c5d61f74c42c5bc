/*
 * Draws a farmyard in the early morning, with a barn, a hay bale, a hatching chick, a goose, a
 * lamb and a bucket around a puddle. Draw lays the sky, the far hill, the barn and fence, then the
 * yard, the animals and last the grass in front, because later shapes cover earlier ones. Each
 * private method draws one figure around its own zero point and leaves place and size to Put.
 * Shadows are not part of the figures: Draw lays them separately, so they have to be kept in step
 * by hand.
 */
using Lexiglade.Content.Scenes.Seasons;

namespace Lexiglade.Content.Scenes.Events.Easter;

/// <summary>Early morning on the farm, everybody is new here.</summary>
internal static class Yard
{
    public static void Draw(Paper p)
    {
        p.Air("#BFE4F2", "#FFF1D2", 180).Glow(300, 120, 200, "#FFFBE6", .95f);
        p.Put(q => q.Cloud("#FFFFFF"), 250, 46, .3f, opacity: .85f).Put(q => q.Cloud("#FFFFFF"), 430, 70, .24f, opacity: .8f);
        p.Bushes("#CDE8B6", (200, 160, 30), (262, 158, 24), (330, 156, 30), (408, 158, 38), (500, 160, 42));
        p.Hill("#D6EDAE", "#BFE29A", 168, 162, 158, 152, 150, 152);
        p.Put(Barn, 70, 137, .5f);
        p.Put(q => q.Tree("#A9DB86", "#FFDCE4"), 172, 176, .72f).Put(q => q.Tree("#B4DE94"), 408, 164, .5f);
        // The pieces of fence are 72 apart, and the yard drawn afterwards comes up in front of
        // them. Half opacity lets them fade into the distance.
        foreach (float x in new[] { 232f, 304f, 376f })
            p.Put(Ground.Fence, x, 181, .28f, opacity: .5f);
        p.Hill("#F6E8C2", "#EAD3A0", 200, 194, 189, 188, 189, 186);
        p.Line("M150 262L162 258M176 274L186 278M220 290L232 286M290 284L300 290M400 258L412 254M386 280L396 284M440 216L450 220M256 "
            + "262L266 258", "#EFB94E", 2.5f, .8f);
        p.Shade(478, 190, 96);
        // The two Puts add up: the inner offset is scaled by the outer one, so the bale lands at
        // 176 + 38 * .56, about 197, with a scale of .5 * .56 = .28.
        p.Put(q => q.Put(r => r.Bale(), 0, 38, .5f), 475, 176, .56f);
        p.Hidden(430, 200, "#6CC0EC", "#FFFFFF", 2, -14, .14f).Tufts("#8FD073", (422, 202, .1f), (437, 203, .11f));
        // The four shadows belong to the chick, goose, lamb and bucket, in that order, and must be
        // laid before them. Each sits at or a little above the lowest point of its figure: the
        // chick ends at 215 + 64 * .5 = 247 over a shadow at 243, the lamb at about 254 over one
        // at 250.
        p.Shade(120, 243, 50).Shade(230, 235, 60).Shade(328, 250, 70).Shade(111, 315, 60);
        p.Put(Chick, 120, 215, .5f);
        p.Put(Goose, 228, 208, .52f);
        p.Put(Lamb, 326, 222, .54f);
        p.Put(Bucket, 111, 291, .44f);
        // Three ovals make the puddle from the outside in, each smaller and 1 unit higher than the
        // last: wet rim, water, reflected light.
        p.Oval(258, 302, 62, 11, "#D9BE8A").Oval(258, 301, 58, 9.5f, "#9AD4EA").Oval(248, 300, 34, 5, "#C9ECF6");
        p.Hill("#A4D782", "#7FC46A", 334, 334, 330, 312, 294, 276).Tufts("#6DB95A", (398, 312, .2f), (508, 284, .24f), (446, 302, .16f));
        p.Put(q => q.Tulip("#F7849F"), 470, 326, .36f, -5).Put(q => q.Tulip("#FFC23C"), 496, 326, .42f, 5)
            .Specks("#FFFFFF", 2.8f, 428, 314, 452, 312, 380, 318);
    }

    private static void Barn(Paper p)
    {
        const string wall = "M-96 118V-26L-66-84 0-118 66-84 96-26V118z";
        // The boards start below the slope of the gable so that none pokes out: at x 32 the wall
        // begins near -101 and the line at -90.
        p.Cut(wall, "#E0644C", 0, 8).Fold("M0-118L66-84 96-26V118H0z", .16f)
            .Line("M-64-60V116M-32-90V116M32-90V116M64-60V116", "#B5433A", 3, .35f);
        // The pale roof stroke is narrower than the dark one, 9 against 15, and lies 4 higher. On
        // a level stretch that leaves about 7 units of the dark edge showing underneath as the
        // eaves.
        p.Line("M-106-18L-72-86 0-124 72-86 106-18", "#8E3F3C", 15).Line("M-106-22L-72-90 0-128 72-90 106-22", "#FFF6E4", 9);
        p.Cut("M-44 118V22H44V118z", "#C94F40").Line("M-44 118V22H44V118M-44 22L44 118M44 22L-44 118", "#FFF6E4", 8)
            .Line("M0 22V118", "#FFF6E4", 6);
    }

    /// <summary>
    /// Wings, body, face and shell are painted in that order. The body stops flat at y 24 and the
    /// notches of the lower shell reach down to 22, so the shell just hides that edge; a shorter
    /// body would leave holes in the notches.
    /// </summary>
    private static void Chick(Paper p) => p
        .Cut("M-30-6L-58-26C-60-4-48 12-28 12zM30-6L58-26C60-4 48 12 28 12z", "#F5B83A", 2)
        .Cut("M-36 24C-40-30-20-52 0-52S40-30 36 24z", "#FFD650", 2).Fold("M0-52C20-52 40-30 36 24H0z", .16f)
        .Eye(-13, -20, 6).Eye(13, -20, 6).Fill("M-8-12H8L0-1z", "#F08A2E").Oval(-24, -8, 6, 4, "#FF9F5A", .6f)
        .Oval(24, -8, 6, 4, "#FF9F5A", .6f)
        .Cut("M-48 10L-34 22-20 8-6 22 8 8 22 22 36 8 48 14C48 44 28 64 0 64S-48 44-48 10z", "#FFFAEC", 4)
        .Fold("M8 8L22 22 36 8 48 14C48 44 28 64 0 64 16 50 14 26 8 8z", .16f)
        .Cut("M-27-38C-24-66 24-66 27-38L16-32 7-42-3-32-14-42z", "#FFFAEC", 3).Fold("M4-59C16-58 26-52 27-38L16-32 10-39z", .16f);

    /// <summary>
    /// The legs start at y 40 and 42, inside the body that is painted over them. The wing follows
    /// the body's Fold so that the shading does not darken it.
    /// </summary>
    private static void Goose(Paper p) => p
        .Line("M2 42V60M22 40V60M2 60H-12M22 60H8", "#F08A2E", 8)
        .Cut("M-44-48C-44-68-16-68-16-48-16-32-20-16-12 2 4-4 24-6 44-12 56-16 64-22 72-32 76 8 56 46 14 46-24 46-42 28-38 "
            + "6-36-10-44-32-44-48z", "#FFFFFF", 5)
        .Fold("M72-32C76 8 56 46 14 46 2 46-8 44-16 40 22 40 52 10 72-32z", .2f)
        .Cut("M4 12C24 6 44 2 58-8 60 16 44 32 24 31 10 30 0 22 4 12z", "#EAF1F2", 3).Line("M20 25C30 23 40 17 46 9", "#C6D6DA", 4)
        .Cut("M-42-58L-72-50C-72-45-68-43-62-43L-42-42z", "#FF9F38", 2).Eye(-30, -52, 4.5f).Line("M-38-62L-26-59", "#5A4A44", 4)
        .Cut("M-28-8L-46-18V4zM-28-8L-10-18V4z", "#E8554A", 2).Dot(-28, -7, 5, "#C23E38");

    /// <summary>
    /// Cut takes path text, hence ToString on each Pen. The fleece covers the tops of the legs and
    /// the inner side of the tail, the head covers the roots of the ears, and the tuft of wool goes
    /// over the top of the head.
    /// </summary>
    private static void Lamb(Paper p) => p
        .Line("M-22 18L-36 58M-6 24L2 60M20 24L10 60M34 16L50 56", "#8A6656", 9)
        .Cut(new Pen().Puff(54, -10, 13, 11, 6).ToString(), "#FFF6E6", 2)
        .Cut(new Pen().Puff(6, 2, 47, 31, 10, .2f).ToString(), "#FFFDF6", 5)
        .Line("M-6 4Q2 12 10 4M20-10Q28-2 36-10M20 16Q28 22 34 14", "#E3D2B4", 4)
        .Cut("M-28-36C-12-48 2-38-2-24-12-20-24-24-30-30zM-60-36C-72-50-88-42-86-28-78-22-66-24-60-30z", "#DDAF92", 2)
        .Cut("M-66-22C-66-44-28-48-24-24-22-6-34 6-46 5-58 4-66-8-66-22z", "#F3CDB0", 3)
        .Cut(new Pen().Puff(-42, -42, 20, 12, 7).ToString(), "#FFFDF6", 2)
        .Eye(-53, -21, 5).Eye(-35, -21, 5).Fill("M-49-8H-41L-45-4z", "#C26A5A").Line("M-51 0Q-45 4-40-1", "#8A5A4A", 3)
        .Oval(-30, -10, 5, 3.5f, "#F58F7C", .6f)
        .Oval(-59, -10, 5, 3.5f, "#F58F7C", .6f);

    /// <summary>
    /// The handle goes first so that the rim covers its ends. The milk is 9 narrower than the rim
    /// on each side and 1 lower, which leaves 5 units of rim at the back and 3 in front.
    /// </summary>
    private static void Bucket(Paper p) => p
        .Line("M-46-26C-50-74 50-74 46-26", "#6F8FA6", 6)
        .Cut("M-50-24H50L38 46C36 53 30 56 22 56H-22C-30 56-36 53-38 46z", "#7DBBE0", 4).Fold("M8-24H50L38 46C36 53 30 56 22 56H8z", .24f)
        .Line("M-43 16C-20 24 20 24 43 16", "#4F8CB4", 5, .6f)
        .Oval(0, -24, 52, 13, "#BFE0F2").Oval(0, -23, 43, 9, "#FFFFFF").Shine("M-38-4L-32 28", 6, .6f);
}
