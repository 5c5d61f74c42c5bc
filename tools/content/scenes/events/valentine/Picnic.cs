/*
 * Paints a picnic on a meadow onto the given Paper: sky, hills and trees, then a checked cloth,
 * the food on it and an ant with a napkin. Draw sets the order from back to front, and later
 * shapes cover earlier ones. Blanket draws straight in scene coordinates, so the food's positions
 * depend on its corners; jam, bread, grapes and ant draw around their own 0,0 and are placed by
 * Put. No state outlives a call.
 */
using Lexiglade.Content.Scenes.Seasons;

namespace Lexiglade.Content.Scenes.Events.Valentine;

/// <summary>Everything is ready, and the first guest has brought a napkin.</summary>
internal static class Picnic
{
    public static void Draw(Paper p)
    {
        p.Air("#9EDCEE", "#FFF9DC", 150).Glow(400, 30, 190, "#FFFEE6", 1);
        p.Put(q => q.Cloud("#FFFFFF"), 330, 44, .24f, opacity: .9f).Put(q => q.Cloud("#FFFFFF"), 482, 70, .18f, opacity: .8f);
        p.Layer("M-20 118Q70 84 170 106T350 98 540 108V330H-20z", "#D5EEBC", "#BFE2A2", 90, 180, 4);
        p.Put(q => q.Cut(new Pen().Puff(0, -150, 90, 84, 9).ToString(), "#A9D68C", 5).Line("M0 0V-90", "#B08A62", 14), 458, 116, .3f)
            .Put(q => q.Cut(new Pen().Puff(0, -150, 90, 84, 9).ToString(), "#B7DD98", 5).Line("M0 0V-90", "#B08A62", 14), 490, 122, .36f);
        p.Layer("M-20 146Q130 128 270 140T540 134V330H-20z", "#B0DE88", "#7FC474", 130, 310, 5);

        // the big tree gives shade
        p.Cut("M-20 210C6 180 8 90-4-10H52C44 80 50 150 74 204 50 196 40 200 26 212 16 202 0 200-20 210z", "#B98258", 4, 6)
            .Line("M22 30C26 80 24 130 14 176M38 60C36 100 40 140 52 180", "#8E5E3E", 3.5f, .5f).Mark(31, 112, 13, "#8E5E3E", .8f);
        p.Cut("M-20-20H190C196 6 176 22 158 16 150 40 118 44 104 28 92 54 54 54 44 34 30 50-4 52-20 34z", "#6DBB62", 5, 7)
            .Shine("M60 20Q76 34 92 22", 3, .4f);

        // Tufts come after the trunk and hide its lower edge, which ends between 200 and 212.
        p.Put(q => q.Grass("#7CC46E"), 4, 216, .22f).Put(q => q.Grass("#7CC46E"), 26, 218, .2f).Put(q => q.Grass("#86CB74"), 48, 214, .2f)
            .Put(q => q.Grass("#7CC46E"), 68, 212, .16f, 8);
        // The cloth has to lie down before the food and its shadows.
        Blanket(p);
        // The filling is handed over as a drawing, so Basket decides when it is painted. Within it
        // the loaf and the bottle come first, and the cloth is laid over their lower ends.
        p.Oval(238, 200, 48, 6, "#7A3A38", .22f).Put(q => q.Basket(r => r
            .Put(s => s.Cut("M-26 60V-130C-26-160 26-160 26-130V60z", "#E2A052", 5)
                .Line("M-18-110L18-124M-20-70L20-84M-20-30L20-44", "#FFE0A0", 10), -60, -190, 1, -24)
            .Put(s => s.Cut("M-22 70V-50L-12-80V-130H12V-80L22-50V70z", "#5FAE7B", 4).Fill("M-22-20H22V40H-22z", "#FFF6DC"),
                50, -190, 1, 12)
            .Cut("M-140-160C-110-220-50-200-20-176 20-214 90-214 132-160z", "#FFF6EC", 4)), 237, 199, .225f);
        p.Oval(143, 216, 22, 4, "#7A3A38", .25f).Put(q => q.Apple(), 142, 195, .35f);
        // The jar's bottom at 90 lands on 207 + 22.5 = 229.5, and the shadow waits at 229. The
        // same sum places the bread, at 191 + 20.5 over a shadow at 211.
        p.Oval(319, 229, 22, 4, "#7A3A38", .25f).Put(Jam, 318, 207, .25f);
        p.Oval(409, 211, 42, 5, "#7A3A38", .25f).Put(Bread, 408, 191, .25f);
        // Three equal ovals, 3 apart, make the plate: the lowest is the shadow, the middle one the
        // edge and the top one the surface.
        p.Oval(219, 252, 46, 11, "#7A3A38", .2f).Oval(219, 249, 46, 11, "#BFE0DE").Oval(219, 246, 46, 11, "#FFFFFF")
            .Put(Grapes, 219, 232, .25f);
        p.Oval(290, 302, 46, 5, "#7A3A38", .25f).Put(Ant, 288, 280, .25f);

        // Flowers follow the blanket because one overlaps it: at y 296 the cloth's left edge is
        // near x 28, and a daisy sits at 36.
        foreach (var (x, y, c) in new[] { (18, 250, "#FFFFFF"), (36, 296, "#FFC0C8"), (500, 214, "#FFFFFF"), (508, 300, "#FFC0C8"),
            (76, 312, "#FFFFFF"), (484, 160, "#FFFFFF") })
            p.Put(q => q.Daisy(c), x, y, .16f);
        p.Put(q => q.Cut("M0 0C-30-40-64-30-56-4-50 14-20 12 0 0zM0 0C30-40 64-30 56-4 50 14 20 12 0 0z", "#FFB84A", 3)
            .Cut("M0 2C-22 4-40 24-28 36-14 42-4 20 0 2zM0 2C22 4 40 24 28 36 14 42 4 20 0 2z", "#F58F5C").Line("M0-8V22", "#5A3A34", 6),
            462, 176, .24f, 18);
    }

    /// <summary>Red and cream checks that grow toward us.</summary>
    private static void Blanket(Paper p)
    {
        // These corners are the ones At gives for 0,0, then 1,0, then 1,1 and 0,1. If the path or
        // the formula changes alone, the checks slide off the cloth.
        const string cloth = "M112 176L414 170 506 300 20 308z";
        p.Cut(cloth, "#FFF8EA", 5, 8);
        (float x, float y) At(float u, float v)
        {
            // Takes u across and v toward us, both from 0 to 1. The squared part of deep makes
            // near rows taller: along the left edge the first of six is about 15 high and the last
            // about 29. The cloth also widens by 92 to either side.
            float deep = v * (.62f + .38f * v), left = 112 - 92 * deep, right = 414 + 92 * deep;
            return (left + (right - left) * u, 176 + 132 * deep - (6 + 2 * deep) * u);
        }
        Pen down = new(), over = new();
        // Every second tenth is filled, which makes five stripes. Four corners are enough, because
        // for a fixed u both x and y grow evenly with deep, so the sides are straight.
        for (int i = 0; i < 10; i += 2)
            down.Poly(At(i / 10f, 0), At((i + 1) / 10f, 0), At((i + 1) / 10f, 1), At(i / 10f, 1));
        // Three of the six rows, on the same principle; their edges are straight because v is
        // fixed along them.
        for (int i = 0; i < 6; i += 2)
            over.Poly(At(0, i / 6f), At(1, i / 6f), At(1, (i + 1) / 6f), At(0, (i + 1) / 6f));
        // Two separate fills are needed for the checks. Where they cross, .42 over .42 covers
        // about .66, so the cloth shows three tones; in one joined path the crossings would not
        // darken.
        p.Fill(down.ToString(), "#F2807C", .42f).Fill(over.ToString(), "#F2807C", .42f);
    }

    /// <summary>
    /// The cloth cap is painted after the jar and reaches down to -28, so it hides the jar's top
    /// edge at -44.
    /// </summary>
    private static void Jam(Paper p) => p
        .Cut("M-66-44H66C78-30 78-20 78-6V66Q78 90 54 90H-54Q-78 90-78 66V-6C-78-20-78-30-66-44z", "#C9283E", 6, 6)
        .Fold("M8-44H66C78-30 78-20 78-6V66Q78 90 54 90H8z", .25f)
        .Cut("M-50-6H50V62H-50z", "#FFF9EC", 2).Put(q => q.Strawberry(), 0, 4, .4f)
        .Cut("M-84-36C-70-60-66-76-58-84H58C66-76 70-60 84-36Q62-28 42-38 20-28 0-38-20-28-42-38-62-28-84-36z", "#FFE3A8", 5, 3)
        .Line("M-58-56H58", "#F0664B", 9).Line("M-30-78h1M8-74h1M38-80h1M-58-42h1M-14-44h1M28-46h1", "#F0664B", 10)
        .Shine("M-66-4V40", 8, .6f);

    /// <summary>
    /// The first three wide pale cuts get a thin dark line shifted 8 to the right, which makes them
    /// look deep.
    /// </summary>
    private static void Bread(Paper p) => p
        .Cut("M-160 42C-176-20-110-84 0-84S176-20 160 42C156 74 120 82 0 82S-156 74-160 42z", "#D08A44", 8, 6)
        .Fold("M30-83C120-76 174-16 160 42 156 74 120 82 20 82 120 50 120-40 30-83z", .28f)
        .Line("M-88-30C-74-8-70 20-74 46M-28-48C-12-20-8 14-12 46M34-48C50-20 54 14 50 46M90-34C104-8 108 20 102 40", "#FBE2B0", 19)
        .Line("M-80-30C-66-8-62 20-66 46M-20-48C-4-20 0 14-4 46M42-48C58-20 62 14 58 46", "#B06C2C", 5, .5f)
        .Shine("M-134-6C-126-34-104-52-84-60", 10, .55f).Line("M-120 30h1M-46 62h1M18 66h1M124 26h1M-108 54h1", "#FFF3D8", 8, .8f);

    private static void Grapes(Paper p)
    {
        p.Line("M86-34C104-48 112-62 136-64", "#8A6A3C", 10).Put(q => q.Maple("#7DBB56"), 84, -20, .7f, 24);
        // The list is also the stacking order, so later grapes overlap earlier ones, and all of
        // them cover the stem and leaf. The dark crescent starts and ends at 6,-24 and 6,24, about
        // 24.7 from the centre, and so sits on the rim of 25.
        foreach (var (x, y) in new[] { (72, -30), (34, -42), (62, 4), (-6, -44), (24, -8), (-46, -36), (56, 36), (-16, -6), (18, 30),
            (-56, 0), (-88, -18), (-22, 34), (-92, 18), (-58, 38), (-122, 30) })
            p.Put(q => q.Dot(0, 4, 25, "#5A2F7A").Dot(0, 0, 25, "#9A62C4").Fill("M6-24A25 25 0 0 1 6 24 34 34 0 0 0 6-24z", "#5A2F7A", .4f)
                .Dot(-9, -9, 6, "#FFFFFF", .75f), x, y);
    }

    /// <summary>Walks to the left, its napkin tied on.</summary>
    private static void Ant(Paper p) => p
        .Line("M-20 14L-44 44-40 86M10 18V50L16 86M34 12L62 44 66 86M-2 14L-18 52-12 84", "#7A3226", 10)
        .Cut("M34-4C40-56 100-76 146-44 174-18 164 26 124 36 80 42 36 30 34-4z", "#B84E34", 6, 5)
        .Fold("M96-62C150-60 176-10 150 24 140 34 110 40 90 38 130 10 130-40 96-62z", .26f).Shine("M62-36C74-50 92-54 104-52", 9, .55f)
        .Cut("M-34 0C-30-30 40-34 44 0 40 30-28 32-34 0z", "#A8432E", 5)
        .Line("M-86-74C-90-104-108-112-124-106M-56-78C-50-108-36-116-20-110", "#7A3226", 8).Dot(-126, -104, 9, "#7A3226")
        .Dot(-18, -108, 9, "#7A3226")
        .Cut("M-134-28C-136-66-100-84-70-82-34-80-14-54-20-22-26 8-56 18-80 16-110 14-132 0-134-28z", "#C9573A", 6, 5)
        .Oval(-100, -38, 15, 18, "#FFFFFF").Oval(-58, -38, 15, 18, "#FFFFFF").Dot(-103, -35, 8.5f, "#3A2420").Dot(-61, -35, 8.5f, "#3A2420")
        .Dot(-106, -39, 3, "#FFFFFF").Dot(-64, -39, 3, "#FFFFFF")
        .Line("M-98-8Q-80 8-60-9", "#5A2018", 6).Oval(-118, -14, 9, 6, "#FF9A7A", .8f).Oval(-40, -14, 9, 6, "#FF9A7A", .8f)
        .Cut("M-112 12C-90 24-60 24-34 8L-62 76z", "#FFFFFF", 4, 4).Line("M-84 30h1M-62 30h1M-72 48h1M-52 26h1", "#F0664B", 9)
        .Cut("M-34 8L-4-8-8 20z", "#FFFFFF", 2);
}
