/*
 * Draws each figure in its own small coordinates around 0,0, with the parts laid from back to
 * front so that a later one hides the ends of an earlier one. The scene moves and scales a figure
 * through p.Place; Gull does that itself. Deer, Owl, Sheep and Snowman rest near y 0, so there the
 * place point is the ground or perch, while a Balloon hangs around it. Most colours are fixed, but
 * Sheep and the shadows take theirs from the Paper and change with the scene.
 */
namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>Small things that float, sail or live in the scenes, drawn around 0,0.</summary>
internal static class Travellers
{
    /// <summary>A hot-air balloon. Its stripes are the envelope, drawn again at smaller widths.</summary>
    public static void Balloon(Paper p, string a, string b)
    {
        // Gore(1) traces this same outline, so a change to one curve must be made in the other, or
        // the stripes will spill over the edge of the bag.
        const string bag = "M-14 122C-30 84-100 52-100-14C-100-72-54-110 0-110S100-72 100-14C100 52 30 84 14 122z";
        // The ropes go first because both ends are tucked away: they start at y 120 behind the
        // bag, which ends at 122, and stop at 152 behind the basket, which begins at 150.
        p.Line("M-14 120L-13 152M14 120L13 152M0 120V152", "#A98058", 2.5f);
        p.Piece(bag, a, Hex.Mix(a, "#7A3A5A", .18f));
        // The widest goes first, as each stripe covers the middle of the one before. At the
        // broadest height b shows from 42 to 74 units off the centre, a from 13 to 42, and b again
        // inside 13.
        foreach (var (wide, colour) in new[] { (.74f, b), (.42f, a), (.13f, b) })
            p.Fill(Gore(wide), p.Fade(colour, Hex.Mix(colour, "#7A3A5A", .18f)));
        p.Shade("M0 122H14C30 84 100 52 100-14C100-72 54-110 0-110z", .1f);
        p.Piece("M-18 150H18L14 178H-14z", "#C98F5A", "#A86E42");
        p.Fill("M-68-40C-62-66-46-82-28-90C-42-74-52-58-56-36z", "#FFFFFF", .4f);
    }

    /// <summary>
    /// Only x is scaled by w. Each stripe therefore still runs from y -110 to 122 and all meet in
    /// one point at the crown, like the seams of a real envelope.
    /// </summary>
    private static Pen Gore(float w) => new Pen().M(-14 * w, 122).C(-30 * w, 84, -100 * w, 52, -100 * w, -14)
        .C(-100 * w, -72, -54 * w, -110, 0, -110)
        .C(54 * w, -110, 100 * w, -72, 100 * w, -14).C(100 * w, 52, 30 * w, 84, 14 * w, 122).Z();

    public static void RowingBoat(Paper p)
    {
        p.Fill("M-104 8C-60-2 60-2 108 8C70 30-60 32-104 8z", p.Ink.Near, .16f);
        p.Piece("M-100-40C-60-30 50-30 104-46C96-28 60-22 0-22S-84-26-100-40z", "#9A6844", "#7C5036");
        p.Line("M-54-30L-46-22M8-30V-22M60-33L54-24", "#E9C48E", 7);
        // The near side comes after the seats to hide their lower ends: the middle seat runs down
        // to y -22, while this rim lies at about -27 there. The oars follow and pass over it.
        p.Piece("M-100-40C-60-22 50-22 104-46C98-12 76 10 40 12H-44C-76 10-94-12-100-40z", "#F2836A", "#D95E4C");
        p.Line("M-96-30C-56-13 48-13 100-35", "#FFF3DC", 5);
        p.Line("M-30-26L-104 16M34-27L116 12", "#DDB27A", 5);
        p.Piece("M-100 12L-122 28L-112 32L-94 18zM112 8L134 22L124 28L106 14z", "#DDB27A", "#C9975C");
    }

    public static void SailBoat(Paper p)
    {
        // The sails stop 4 units either side of x 0, which leaves a slot for the mast. The hull is
        // last and covers the mast's foot.
        p.Piece("M-4-10V-112C-32-78-46-44-50-14z", "#FFFDF4", "#FFE9C8");
        p.Piece("M4-14V-98C28-70 40-40 44-16z", "#FFFFFF", "#F6E0D0");
        p.Line("M0 0V-114", "#9A6844", 4);
        p.Piece("M-52-6H54L38 14H-36z", "#EE7460", "#CF5546");
    }

    /// <summary>A wading bird with an S for a neck; the water hides its feet.</summary>
    public static void Flamingo(Paper p, bool drinking = false)
    {
        // The legs start at y -78, inside the body whose belly hangs to about -70, so the body has
        // to be drawn after them.
        p.Line("M2-78V0M18-78L22-40L16 0", "#E8707C", 4.5f);
        p.Piece("M-36-92C-24-122 24-120 66-88C46-66-16-60-36-92z", "#FF9FA4", "#F47886");
        p.Fill("M-8-106C20-108 46-98 66-88C48-72 20-74-8-106z", "#F2667A", .55f);
        // Legs and body serve both poses. This branch adds a lowered neck and head and must
        // return, or the bird would get the raised neck as well.
        if (drinking)
        {
            p.Line("M-28-94C-66-104-72-60-62-34", "#FF9FA4", 12);
            p.Piece("M-72-36C-72-48-54-48-54-36C-54-26-56-20-66-10C-70-18-72-26-72-36z", "#FFB4B4", "#FF9FA4");
            p.Fill("M-70-22C-62-22-60-20-58-22C-60-14-62-10-66-8C-69-12-70-16-70-22z", "#5A3A56");
            return;
        }
        p.Line("M-26-94C-66-108-44-140-32-156C-22-170-30-186-46-184", "#FF9FA4", 12);
        p.Piece("M-56-188C-46-196-34-190-36-180C-38-172-50-172-58-174z", "#FFB4B4", "#FF9FA4");
        p.Piece("M-56-186C-70-182-72-172-70-160C-64-166-60-170-52-174z", "#FFE6DA", "#FFE6DA");
        p.Fill("M-71-172C-72-166-71-162-69-157C-65-163-62-167-58-170z", "#5A3A56");
        p.Fill("M-49-184a2 2 0 1 0 4 0a2 2 0 1 0-4 0z", "#5A3A56");
    }

    public static void Gull(Paper p, float x, float y, float size, float alpha = .9f) =>
        p.Place(x, y, size,
            () => p.Fill("M-40-10C-24-22-8-16 0 0C8-16 24-22 40-10C26-12 12-6 2 10H-2C-12-6-26-12-40-10z", "#FFFFFF", alpha));

    /// <summary>A roe that stands still and looks up; fawns carry no antlers.</summary>
    public static void Deer(Paper p, string coat, string low, bool fawn = false)
    {
        p.Line("M-28-50L-30 0M-18-50L-16 0M24-50L22 0M34-54L36 0", low, 6);
        p.Piece("M-40-70C-44-92-20-88 6-88C20-90 30-102 36-128L50-130C52-104 48-88 42-70C38-50 20-52 0-52S-36-46-40-70z", coat, low);
        p.Piece("M34-122C30-140 44-150 54-144C64-138 74-132 74-126C66-118 52-116 46-118z", coat);
        p.Piece("M40-142C30-150 24-160 26-168C36-164 44-156 46-146z", coat);
        if (!fawn)
            p.Line("M46-146C42-160 48-170 44-182M46-164L56-174M52-146C54-158 62-164 62-176", low, 3.5f);
        // The spots are lines of no length, which show as dots only if p.Line draws round or
        // square ends. The flag does not make the animal smaller; the caller's scale does.
        if (fawn)
            p.Line("M-24-74V-74M-8-80V-80M8-74V-74M-16-62V-62M0-64V-64", "#FFF3DC", 5);
        p.Fill("M-42-76C-50-80-50-68-44-60z", "#FFFDF0");
    }

    public static void Owl(Paper p)
    {
        p.Piece("M-34-20C-42-70-36-96-34-112L-18-98H18L34-112C36-96 42-70 34-20Q0 8-34-20z", "#B08A78", "#8A6660");
        p.Piece("M-20-14C-28-44-18-62 0-62S28-44 20-14Q0 2-20-14z", "#F2DCC2", "#DDBEA2");
        // This is the right half of the body. The lower curve of the body is at y -6 in its middle
        // (.25 * -20 + .5 * 8 + .25 * -20), which is where the shade has to end.
        p.Shade("M0-98H18L34-112C36-96 42-70 34-20Q18-6 0-6z", .1f);
        p.Fill(new Pen().Oval(-15, -78, 17, 17).Oval(15, -78, 17, 17), "#FFF6DE");
        p.Fill(new Pen().Oval(-13, -77, 8, 8).Oval(13, -77, 8, 8), "#2B2A45");
        p.Fill("M-7-68H7L0-54z", "#FFB347");
        p.Line("M-14-4V4M-4-4V4M6-4V4M14-4V4", "#FFB347", 5);
    }

    public static void Sheep(Paper p)
    {
        p.Fill(new Pen().Oval(8, 6, 56, 8), p.Ink.Near, .14f);
        p.Line("M-22-16V4M-8-14V4M14-14V4M26-16V4", p.Tone(.9f), 6);
        p.Piece(new Pen().Puff(0, -34, 42, 26, 10), "#FFFDF4", "#F0DCCB");
        p.Piece(new Pen().Oval(-44, -42, 13, 16), p.Tone(.8f), p.Tone(.9f));
    }

    public static void Snowman(Paper p)
    {
        p.Fill(new Pen().Oval(10, 2, 86, 14), p.Ink.Near, .12f);
        p.Line("M-48-74L-92-104M48-74L92-112", "#8A5E4C", 6);
        p.Piece(new Pen().Oval(0, -44, 58, 50), "#FFFFFF", "#DCE9F4");
        p.Piece(new Pen().Oval(0, -118, 42, 40), "#FFFFFF", "#E6F0F8");
        // The scarf lies over the seam of the two balls, which overlap from y -94 to -78, so it
        // follows both.
        p.Piece("M-40-98Q0-74 40-98L42-82Q0-58-42-82zM14-76L36-78L42-36L20-34z", "#3FB6A4", "#2A8E84");
        p.Piece("M-3-122L44-112L-3-108z", "#FF9A4A", "#E8772E");
        p.Line("M-16-130V-130M14-130V-130M0-46V-46M0-26V-26", "#3D3A4B", 9);
    }
}
