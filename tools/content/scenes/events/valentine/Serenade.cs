/*
 * Paints a street serenade onto the Paper it is given. Draw is the entry point and works from back
 * to front: sky, distant roofs, the house, the street, then the figures. Later calls paint over
 * earlier ones, so their order decides what hides what. The helpers draw round their own 0,0 at a
 * larger size, and Put sets them into the scene by x, y, scale and an optional tilt; Player does
 * the same with Beret and Cello. The only thing passed between the methods is the Paper, and y
 * grows downwards.
 */
using Lexiglade.Content.Scenes.Seasons;
using static Lexiglade.Content.Scenes.Seasons.Paper;

namespace Lexiglade.Content.Scenes.Events.Valentine;

/// <summary>A cello under the window, and a puppy who knows the tune.</summary>
internal static class Serenade
{
    public static void Draw(Paper p)
    {
        p.Air("#B9AEE8", "#FFDCC0", 190).Glow(210, 170, 200, "#FFF3D0", .9f);
        foreach (var (x, y) in new[] { (40, 26), (96, 52), (150, 18), (214, 34), (300, 20), (330, 52) })
            p.Dot(x, y, 1.6f, "#FFFDE8");
        // The lit windows are a separate path with absolute coordinates fitted to the roofline,
        // such as the one at 132 to 144 under the gable that peaks at 140, 36. Moving the skyline
        // means moving them as well.
        p.Fill("M-10 120V70L30 40 70 70V92H110V60L140 36 170 60V104H200V200H-10z", "#D9B3CE", .8f)
            .Fill("M22 84h12v16h-12zM132 74h12v16h-12zM48 110h12v14h-12z", "#FFE7A8");
        p.Fill("M180 200V110L214 82 248 110V130H300V200z", "#E6C2CE", .7f);

        // the house with its listeners
        p.Layer("M352-10H530V250H352z", "#F9CFB6", "#EDAE9C", 0, 230, 8);
        p.Line("M360 24h22M488 200h26M366 190h22M500 16h20M362 70h16M496 170h20M372 216h24M440 212h22", "#DD9486", 5, .5f);
        p.Glow(440, 96, 120, "#FFF2B4", .9f).Cut("M396 38Q396 26 440 26T484 38V140H396z", "#FFF8E8", 3, 4)
            .Fill("M404 44Q404 34 440 34T476 44V134H404z", "#FFE9A0");
        // 440 is the middle of the frame, which runs from 396 to 484, and 134 is the bottom of the
        // bright pane. At a quarter size the bodies reach from 409 to 470, which keeps them inside
        // the pane's 404 to 476.
        p.Put(Listeners, 440, 134, .25f);
        // Each shutter is 18 wide, so these two left edges put them at 376 to 394 and 488 to 506,
        // just clear of the window frame. The slats and the mark are offsets from x and follow it.
        foreach (int x in new[] { 376, 488 })
            p.Cut($"M{x} 32h18v106h-18z", "#5FA79E", 3, 3)
                .Line($"M{x + 4} 66h10M{x + 4} 76h10M{x + 4} 86h10M{x + 4} 96h10M{x + 4} 106h10M{x + 4} 116h10", "#3E8680", 2.5f, .6f)
                .Mark(x + 9, 50, 9, "#FFE9A0");
        // The box comes after the window and shutters, so it covers the frame's lower edge at 140;
        // the flowers are added afterwards to stand in front of the box.
        p.Cut("M390 138H490L484 156H396z", "#D9805C", 3, 5);
        foreach (var (x, c) in new[] { (398, "#F0566A"), (414, "#FFFFFF"), (430, "#F0566A"), (447, "#FFC23C"), (464, "#FFFFFF"),
            (480, "#F0566A") })
            p.Put(q => q.Leaf("#6CB35C"), x - 5, 143, .14f, -30).Put(q => q.Daisy(c), x, 134, .13f);

        // street and railing
        p.Layer("M-10 224H530V330H-10z", "#F6D2BE", "#D9A2A4", 224, 310, 8)
            .Line("M20 250H90M130 244H180M320 250H400M430 270H500M40 300H80M230 300H300M360 306H420M470 304H510", "#C98C94", 3, .4f);
        // The posts are drawn before the thick top rail, so the rail hides their upper ends.
        p.Line("M-10 190H160M22 166V236M62 166V236M102 166V236M142 166V236", "#7B6C9C", 5).Line("M-10 167H164", "#6A5B8E", 8);
        // The feet end at 84 in the pigeon's own units, and 146 + 84 * .25 = 167 is the height of
        // the top rail. A new scale needs a new y, or the bird floats.
        p.Put(Pigeon, 100, 146, .25f);

        // Stool and player are placed separately but must agree: the player expects the seat at
        // -152, 172, which at .25 gives 240 - 38 = 202 and 180 + 43 = 223. Change the position or
        // scale of one and the other has to follow. The stool goes first so that the player covers
        // it.
        p.Oval(236, 264, 84, 9, "#5A3A6A", .22f).Put(Stool, 202, 223, .25f).Put(Player, 240, 180, .25f);
        // The paws reach 113 in local units, and 291 + 113 * .22 is about 316, level with the
        // shadow at 315.
        p.Oval(146, 315, 34, 5, "#5A3A6A", .25f).Put(Puppy, 144, 291, .22f);
        p.Oval(346, 292, 30, 5, "#5A3A6A", .22f)
            .Put(q => q.Cut("M-70-30H70L56 22Q0 34-56 22z", "#5A6A8E", 5).Oval(0, -30, 92, 20, "#6F80A6").Oval(0, -31, 66, 12, "#3F4A6E")
                .Dot(-20, -33, 10, "#FFC23C").Dot(14, -30, 10, "#FFD76A"), 346, 284, .3f);
        // Each tuple holds x, y, size and tilt. The size is cut by a further .8, so .9 is drawn at
        // .72 and .7 at .56.
        foreach (var (x, y, k, t) in new[] { (174f, 274f, .9f, 12f), (330f, 96f, .9f, 10f), (352f, 70f, .7f, -10f) })
            p.Put(q => q.Line("M5 4V-22L20-17V2", "#C0507A", 3).Oval(0, 4, 6, 4.5f, "#C0507A").Oval(15, 2, 6, 4.5f, "#C0507A"), x,
                y, k * .8f, t);
    }

    /// <summary>
    /// Both bodies stand on y 0, which the caller lays on the lower edge of the pane. The heads are
    /// added after them to cover the tops of the shoulders, with opposite tilts of 8 and -8.
    /// </summary>
    private static void Listeners(Paper p) => p
        .Cut("M-124 0C-124-60-20-60-20 0z", "#5FB3AE").Cut("M10 0C10-66 120-66 120 0z", "#EE7A66")
        .Put(q => q.Head("#F6C9A4", Friends.Hair.Bun, "#E6E0DA", glasses: true), -66, -90, 1.05f, 8)
        .Put(q => q.Head("#B97E58", Friends.Hair.Curls, "#4A2E2A", laughing: true), 58, -94, 1.05f, -8);

    /// <summary>
    /// Legs and tail come first so the body hides where they join it; the wing comes after the
    /// coloured neck bands and covers their ends.
    /// </summary>
    private static void Pigeon(Paper p) => p
        .Line("M-8 56L-12 84M18 56L16 84M-24 84H0M4 84H30", "#E0705C", 7)
        .Cut("M60 4L128 34Q132 48 116 50L50 44z", "#7F8CA8", 3)
        .Cut("M-66-60C-66-86-20-90-18-56-14-36 30-30 66 2 60 44 20 64-14 60-56 52-70 10-66-60z", "#A9B6CC", 6, 5)
        .Fill("M-66-44C-56-30-34-28-18-44-12-32-4-26 4-22-10 0-50-4-65-16z", "#7FC2A4")
        .Fill("M-65-22C-46-8-20-10 4-22-2-4-40 12-64-4z", "#B79AD8")
        .Cut("M-10-4C24-20 60-4 92 34 60 50 10 46-8 24z", "#8795B2", 4).Line("M22 14L48 40M44 12L68 38", "#5F6C8C", 7)
        .Cut("M-64-66L-94-56-64-50z", "#F2B34C").Dot(-46, -64, 8, "#F08A3C").Dot(-46, -64, 4.5f, "#3A2A3C")
        .Shine("M-40-78Q-34-76-30-70", 5, .6f);

    /// <summary>
    /// The legs start at -40, where the seat's lower edge is, so the seat drawn afterwards hides
    /// their upper ends.
    /// </summary>
    private static void Stool(Paper p) => p
        .Line("M-66-40L-84 128M66-40L84 128", "#8A4E34", 17).Line("M0-40V120M-76 50H76", "#A8643F", 13)
        .Cut("M-104-68H104Q116-68 116-54T104-40H-104Q-116-40-116-54T-104-68z", "#E89A54", 8, 4).Oval(0, -68, 104, 13, "#F6C080");

    /// <summary>0,0 is the middle of the chest's right side; the stool is at -152, 172.</summary>
    private static void Player(Paper p)
    {
        const string coat = "#3F8F93";
        // legs, the far one behind the cello
        p.Line("M-110 118C0 96 220 90 300 130L312 300", "#5A5480", 54).Cut("M284 296H340Q372 304 372 326H284z", "#8A4632", 4);
        // The Fold path repeats the coat's right-hand edge from 46, -84 to 20, 130. If the outline
        // changes there, the fold has to change with it or it will stick out.
        p.Cut("M-196 130C-216 60-120-60-76-84H46C76-60 60 40 20 130-40 160-150 160-196 130z", coat, 5, 6)
            .Fold("M0-84H46C76-60 60 40 20 130-10 146-50 150-80 150 10 60 30-20 0-84z", .24f);
        p.Cut("M-66-92Q-14-40 42-92L34-60Q-14-24-58-60z", "#F4605C", 3);
        p.Put(q => q.Head("#F3BE96", Friends.Hair.Short, "#6A4232"), -12, -170, 1.2f, 5);
        // Drawn after the head, so the beret sits over the hair.
        p.Put(Beret, 0, -236);

        // the cello leans on the shoulder
        p.Put(Cello, 204, -10, 1, -10);
        // This leg is painted after the cello and the other one before it, which leaves the
        // instrument held between the knees.
        p.Line("M-120 120C-40 90 40 96 84 130L92 296", "#6A6496", 56).Cut("M62 290H122Q158 300 158 324H62z", "#9A5238", 4);
        // left arm to the neck, right arm with the bow
        p.Line("M44-50C110-10 150-30 168-92", coat, 44).Dot(170, -104, 22, "#F3BE96");
        // The bow lies over the cello and the left arm but under the right hand, which is painted
        // next at -332, -44 and closes over the bow's dark end.
        p.Line("M-366-44C-260-66-40-92 156-84", "#8A4024", 13).Line("M-352-34L150-76", "#FFFDF2", 7)
            .Cut("M-372-58L-332-64-326-32-364-28z", "#4A2A26");
        // The sleeve takes its tint from the coat colour, so the arm stays distinct from the chest
        // it crosses and still follows a change of coat.
        p.Line("M-76-56C-150-40-210 0-250 30-280 20-310-10-328-34", Pale(coat, .12f), 44).Dot(-332, -44, 23, "#F3BE96");
    }

    public static void Beret(Paper p) => p
        .Cut("M-82 22C-110-26-60-68 6-64 78-62 108-22 78 12 40 40-40 40-82 22z", "#E8404C", 7, 5).Line("M4-64L10-84", "#E8404C", 11)
        .Fold("M20-64C84-58 106-20 78 12 50 30 10 34-10 34 50 16 50-34 20-64z", .25f).Shine("M-74-10C-66-30-50-40-34-44", 9, .6f);

    /// <summary>0,0 is its middle, 540 high.</summary>
    private static void Cello(Paper p) => p
        .Line("M0 240V316", "#6A6A7A", 9)
        .Cut("M0-36C60-44 96-8 88 36 84 62 62 66 62 92S112 130 112 180C112 240 60 258 0 258S-112 240-112 180C-112 130-62 118-62 92S-84 "
            + "62-88 36C-96-8-60-44 0-36z", "#D9742C", 10, 8)
        .Fold("M0-36C60-44 96-8 88 36 84 62 62 66 62 92S112 130 112 180C112 240 60 258 0 258z", .28f)
        .Cut("M-13-220H13L17 96H-17z", "#4A2A26", 3).Cut("M-20-262C-20-286 20-286 20-262L14-214H-14z", "#B5581F", 4)
        .Line("M-28-250H28M-26-232H26", "#4A2A26", 9)
        .Line("M-8-214V176M0-214V176M8-214V176", "#FFF3D8", 2.5f).Cut("M-32 134H32V146H-32z", "#FBE0B0", 3)
        .Cut("M-13 168H13L9 226H-9z", "#4A2A26")
        .Line("M-48 92C-66 110-34 140-52 160M48 92C66 110 34 140 52 160", "#5A2A1C", 8)
        .Shine("M-78 10C-74-8-60-18-46-21M-96 170C-94 152-84 140-74 134", 9, .6f);

    /// <summary>Sings with its nose up.</summary>
    private static void Puppy(Paper p) => p
        .Line("M-62 76C-100 70-110 40-100 20", "#C98A52", 20)
        .Cut("M-74 102C-90 30-50-20 0-20S66 40 56 102z", "#F4D2A0", 6, 5).Fill("M8-18C50-6 62 40 56 102H14C44 60 40 10 8-18z", "#FFF6E6")
        .Oval(-30, 100, 32, 13, "#FFF6E6").Oval(36, 100, 26, 13, "#FFF6E6").Line("M22 92V44", "#D9B07C", 5)
        .Cut("M-54-50C-58-96-10-112 22-96L76-122C92-124 96-106 84-96L46-66 74-54C78-40 60-30 44-34 24-4-46-8-54-50z", "#F4D2A0", 6)
        .Fill("M46-66L84-96C70-100 40-88 30-70 36-56 54-50 74-54z", "#9A3A3C").Fill("M48-62L72-54C64-48 50-50 44-56z", "#FF9C8C")
        .Dot(84, -112, 10, "#4A2C28")
        .Line("M0-72Q8-82 18-76", "#4A2C28", 6).Cut("M-38-84C-84-84-92-30-70-10-48-4-36-40-22-62z", "#B87644", 5)
        .Line("M-42-14Q0 8 44-18", "#3F9FD0", 13);
}
