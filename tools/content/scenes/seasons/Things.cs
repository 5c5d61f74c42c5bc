/*
 * Draws single objects as extension methods on Paper, each in its own coordinates around 0,0 with
 * up as negative y, so that scenes can place, size, turn or mirror them with Put. Within an object
 * the order of calls makes the layers: parts behind come first, then the cut body, then a fold
 * over its right part, and small details or a shine at the end. Nothing is stored between calls.
 * Deep and Pale, which derive shades from a given colour, come in through the static using.
 */
using static Lexiglade.Content.Scenes.Seasons.Paper;

namespace Lexiglade.Content.Scenes.Seasons;

/// <summary>Things that people leave in the glade. They stand on 0,0 unless noted.</summary>
internal static class Things
{
    // ---- weather and water -----------------------------------------------------------------
    /// <summary>Open umbrella, 0,0 in the middle of its lower edge, 420 wide.</summary>
    public static void Umbrella(this Paper p, string odd, string even)
    {
        // The stick is drawn first, so that the panels cover its upper part and only the lower
        // part with the hook stays in view.
        p.Line("M0-190V150C0 190 52 190 52 154", "#8A5A3C", 15).Line("M-4-10V140", "#C08A5C", 5);
        // Six rib positions bound five panels. Panel(a, b) goes from the tip down rib a, along the
        // lower edge and up rib b. For -42 and 42 the edge is a curve with its control point at
        // 0,-38, so it arches up by 19 in the middle.
        float[] rib = [-210, -126, -42, 42, 126, 210];
        string Panel(float a, float b) =>
            $"M0-204C{a * .6f:0}-200 {a:0}-120 {a:0} 0Q{(a + b) / 2:0}-38 {b:0} 0C{b:0}-120 {b * .6f:0}-200 0-204z";
        // Panels 0, 2 and 4 take the colour `odd`, so both outer ones match. The fold covers the
        // right half of each panel, and its strength climbs from .14 on the left to .42 on the
        // right.
        for (int i = 0; i < 5; i++)
            p.Cut(Panel(rib[i], rib[i + 1]), i % 2 == 0 ? odd : even, 5)
                .Fold(Panel((rib[i] + rib[i + 1]) / 2, rib[i + 1]), .14f + .07f * i);
        p.Line("M0-204V-228", "#8A5A3C", 11).Shine("M-172-66C-162-112-140-146-106-168", 10, .5f);
    }

    /// <summary>Folded boat of 330 width; the water line is y 0.</summary>
    public static void Boat(this Paper p) => p
        .Cut("M0-206L-96-30H96z", "#FFF8E4").Fold("M0-206L96-30H0z")
        .Cut("M-176-96L-112 16H112L176-96 0-34z", "#FFFBEF", 6).Fold("M0-34L176-96 112 16H0z", .26f)
        .Fill("M-147-46L-126-9H126L147-46 136-42 118-22H-118L-136-42z", "#F0705A").Line("M-170-93L0-34 170-93", "#E6D2A6", 4);

    /// <summary>
    /// The tail and its bows come first, so that the body covers the tail's start at 0,150. The
    /// light fill takes only the upper left and lower right quarters, and the warm body shows
    /// through in the other two.
    /// </summary>
    public static void Kite(this Paper p, string warm, string light) => p
        .Line("M0 150C40 200-50 240-10 300S60 380 0 440", "#FFFFFF", 6)
        .Put(q => Bow(q, warm), 6, 214, .8f, 20).Put(q => Bow(q, light), -14, 300, .8f, -24).Put(q => Bow(q, warm), 28, 380, .8f, 16)
        .Cut("M0-170L-116-20 0 150 116-20z", warm, 7, 14)
        .Fill("M0-170L0-20H-116zM0 150L0-20H116z", light).Fold("M0-170L116-20 0 150z")
        .Line("M0-170V150M-116-20H116", Deep(warm, .25f), 6, .6f).Shine("M-22-118L-74-52", 8, .55f);
    /// <summary>
    /// Both wings meet at 0,0, so that is the point Put sets on the tail. The knot comes last to
    /// cover the seam.
    /// </summary>
    private static void Bow(Paper p, string colour) => p.Cut("M0 0L-44-24V24zM0 0L44-24V24z", colour).Fold("M0 0L44-24V24z")
        .Dot(0, 0, 9, Deep(colour));

    /// <summary>
    /// Here 0,0 lies inside the shape, which reaches from y -40 to 34. At size .42 it is about 31
    /// high and begins 17 above the point it is put at.
    /// </summary>
    public static void Drop(this Paper p) => p.Cut("M0-40C-10-18-24-6-24 10-24 26-12 34 0 34S24 26 24 10C24-6 10-18 0-40z", "#8CCBE6")
        .Fold("M0-40V34C12 34 24 26 24 10 24-6 10-18 0-40z", .26f).Shine("M-13 8Q-12 18-4 22", 5, .8f);

    /// <summary>Bale of straw, 300 wide, 150 high.</summary>
    public static void Bale(this Paper p) => p
        .Cut("M-138-150H138Q152-150 152-136V-14Q152 0 138 0H-138Q-152 0-152-14V-136Q-152-150-138-150z", "#EFB94E", 8, 10)
        .Line("M-130-124h60M-50-130h70M50-122h70M-120-96h40M-20-100h80M84-92h44M-130-66h70M-30-70h50M50-62h80M-110-36h80M0-40h70M96-30h36"
            + "M-136-16h50M-40-14h60M60-16h40", "#FBDD8C", 7)
        .Fold("M8-150H138Q152-150 152-136V-14Q152 0 138 0H8z").Line("M-76-150V0M76-150V0", "#B5643C", 8);

    /// <summary>
    /// The straight base is at y 30 and the rest rises above it, so a caller gives a point inside
    /// the cloud and not its foot.
    /// </summary>
    public static void Cloud(this Paper p, string colour) => p
        .Cut("M-150 30C-186 28-186-22-146-24-146-66-92-84-66-56-46-104 34-106 50-54 84-78 130-52 124-16 166-18 170 28 136 30z", colour, 5)
        .Shine("M-126-30C-122-46-108-54-96-52", 8, .7f);

    // ---- house and kitchen -----------------------------------------------------------------
    /// <summary>Mug of tea, 190 high with its steam.</summary>
    public static void Mug(this Paper p, string colour)
    {
        p.Line("M-24-164C-44-186-4-204-24-232M18-160C-2-186 40-210 18-244", "#FFFFFF", 12, .6f);
        // Drawn before the body, so that the ends at x 66 and 62 vanish behind the mug's side,
        // which is at about 75 and 68 at those heights. Drawn later, they would show as stubs on
        // the wall.
        p.Line("M66-104C124-112 124-32 62-40", Deep(colour, .12f), 20);
        p.Cut("M-78-132H78L66-20C64-6 56 0 44 0H-44C-56 0-64-6-66-20z", colour, 6).Fold("M8-132H78L66-20C64-6 56 0 44 0H8z");
        // The tea oval is smaller than the pale one beneath it, which leaves 14 of rim at each
        // side.
        p.Oval(0, -132, 78, 17, Pale(colour, .5f)).Oval(0, -130, 64, 11, "#B8683A");
        p.Put(q => q.Heart("#FFF6E3"), -8, -44, .42f).Shine("M-58-104L-52-50", 9, .45f);
    }

    public static void Books(this Paper p)
    {
        // Here y is a book's lower edge. Each is 36 high and the next begins 38 further up, which
        // leaves a gap of 2. Small shifts in x make the pile uneven. The first cover starts at x
        // -95, and its pages, 170 wide, at -87.
        foreach (var (y, w, x, c) in new[] { (0f, 190f, 0f, "#4E9C98"), (-38f, 168f, 8f, "#E9785A"), (-76f, 176f, -6f, "#F0B84C") })
            p.Cut($"M{x - w / 2:0} {y - 36:0}h{w - 10:0}q10 0 10 10v16q0 10-10 10h{-w + 10:0}z", c, 3)
                .Fill($"M{x - w / 2 + 8:0} {y - 28:0}h{w - 20:0}v20h{-w + 20:0}z", "#FFF6E0")
                .Line($"M{x - w / 2 + 14:0} {y - 18:0}h{w - 40:0}", "#DEC79A", 3);
    }

    /// <summary>Woven basket with its handle, 330 wide; `fill` draws what lies in it, on the rim at y -176.</summary>
    public static void Basket(this Paper p, Action<Paper> fill)
    {
        const string reed = "#D99A55", body = "M-158-170H158L128-22C124-6 114 0 100 0H-100C-114 0-124-6-128-22z";
        // The order builds the depth: handle, then the contents, then the body and rim. `fill`
        // draws in the basket's own coordinates, and whatever it puts below the rim is hidden by
        // the body.
        p.Line("M-132-170C-126-400 126-400 132-170", Deep(reed, .25f), 24).Line("M-132-174C-126-402 126-402 132-174", reed, 14);
        fill(p);
        p.Cut(body, reed, 7, 12);
        // The weave runs out to about x -184 and 201, well past the body, so Inside has to clip it
        // to the same outline that was just cut.
        p.Inside(body, q =>
        {
            // Two pens gather 45 short strokes each, so the whole weave takes two Line calls, and
            // no dark stroke can land on a light one.
            var dark = new Pen();
            var light = new Pen();
            for (int row = 0; row < 5; row++)
                for (int i = 0; i < 9; i++)
                {
                    // Odd rows move by 21, half the spacing of 42, so the strokes are staggered
                    // like bricks.
                    float x = -170 + i * 42 + row % 2 * 21, y = -142 + row * 31;
                    dark.M(x - 14, y + 8).Q(x, y + 14, x + 14, y + 8);
                    light.M(x - 13, y).Q(x, y + 5, x + 13, y);
                }
            q.Line(dark.ToString(), Deep(reed, .3f), 8, .5f).Line(light.ToString(), Pale(reed, .45f), 16, .75f);
            q.Fold("M20-180H180V20H20C60-40 50-120 20-180z", .29f);
        });
        // The rim comes last, to cover the body's upper edge and the line where the contents go
        // in.
        p.Cut("M-170-188H170Q180-188 180-177T170-166H-170Q-180-166-180-177T-170-188z", Hex.Mix(reed, "#FFFFFF", .12f), 6)
            .Fold("M10-188H170Q180-188 180-177T170-166H10z", .26f);
    }

    /// <summary>Glass ball that hangs from 0,0 on a thread of the given length; 130 wide.</summary>
    public static void Ball(this Paper p, string colour, float thread) => p
        .Line($"M0 0V{thread:0}", "#D9B25A", 4)
        .Cut($"M-66 {thread + 78:0}a66 66 0 0 1 132 0a66 66 0 0 1-132 0z", colour, 5)
        .Fold($"M0 {thread + 12:0}a66 66 0 0 1 0 132a130 130 0 0 0 0-132z")
        .Cut($"M-15 {thread - 2:0}h30v18h-30z", "#F0C35A")
        .Shine($"M-42 {thread + 66:0}C-39 {thread + 50:0}-29 {thread + 40:0}-17 {thread + 36:0}", 10, .75f)
        .Dot(34, thread + 110, 7, "#FFFFFF", .35f);

    /// <summary>Garden lantern with a candle, 260 high.</summary>
    public static void Lantern(this Paper p, string metal) => p
        .Glow(0, -106, 230, "#FFE79A", .85f)
        .Line("M-34-232C-34-282 34-282 34-232", Deep(metal, .15f), 9)
        .Fill("M-66-190H66V-24H-66z", "#FFF0B8").Fill("M0-190H66V-24H0z", "#FFD873", .55f)
        .Cut("M-22-88H22V-24H-22z", "#FFFDF2").Fold("M4-88H22V-24H4z", .26f)
        .Fill("M0-164C-20-134-22-98 0-96S20-134 0-164z", "#FF9C32").Fill("M0-138C-10-120-10-102 0-100S10-120 0-138z", "#FFF2A8")
        .Line("M-66-190V-20M66-190V-20", metal, 11).Line("M0-190V-170", metal, 6)
        .Cut("M0-250L-88-188H88z", metal, 5).Fold("M0-250L88-188H0z").Cut("M-86-26H86V0H-86z", metal, 5).Fold("M6-26H86V0H6z");
}
