/*
 * Draws buildings from fixed path data around a foot at 0,0, with y negative upward, so a scene
 * has to move them into place. Later shapes cover earlier ones, which makes the order of calls in
 * a method part of the picture: walls come before doors, and posts before the roof that hides
 * their tops. Shade lies on the right side throughout, as if the light came from the left. SnowHut
 * and Farmhouse share House. No method reads the scene's inks, so a building keeps its colours in
 * any scene.
 */
namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>Houses and towers. Each stands with its foot at 0,0 and is 110 to 290 units tall.</summary>
internal static class Buildings
{
    private const string Cream = "#FFF6E0", Wood = "#B98253", Roof = "#E8795A", Lamp = "#FFD772", Snow = "#FFFFFF";

    public static void Windmill(Paper p)
    {
        p.Piece("M-48 0L-30-172H30L48 0z", Cream, "#F0DDBB");
        p.Shade("M4 0V-172H30L48 0z");
        p.Piece("M-38-168C-36-204-16-216 0-216S36-204 38-168z", Roof, "#CC5C48");
        p.Shade("M2-168V-216C20-216 36-204 38-168z");
        p.Fill("M-13 0V-32a13 13 0 0 1 26 0V0z", Wood);
        p.Fill("M-10-86h20v24h-20zM-9-138h18v22h-18z", "#8FC6D2");
        p.Piece("M-56-54H56L52-44H-52z", Wood);
        // Each sail is drawn pointing straight up and then turned about the hub at 0,-178, to 22,
        // 112, 202 and 292 degrees.
        for (int i = 0; i < 4; i++)
            p.Place(0, -178, 1, () =>
            {
                p.Piece("M4-26H32V-132H4z", "#FFFDF4", "#F6EAD0");
                p.Line("M4-48H32M4-70H32M4-92H32M4-112H32M18-26V-132", "#DDBF8C", 2.5f);
                p.Line("M0 0V-136", Wood, 7);
            }, turn: 22 + i * 90);
        // The hub comes last to cover the place where the four spars meet.
        p.Fill("M-9-178a9 9 0 1 0 18 0a9 9 0 1 0-18 0z", "#8A5A3C");
    }

    public static void Lighthouse(Paper p)
    {
        const float height = 210, foot = 34, head = 20;
        // Half the tower's width at height y, in a straight line from foot to head: 34 at 0, 27 at
        // 105, 20 at 210. The lamp room and the roof have fixed coordinates and do not follow a
        // change of height.
        float Half(float y) => foot + (head - foot) * y / height;
        // Heights are given upward and negated here. Half is taken at both ends, so a band stays
        // flush with the slanted sides wherever it is put.
        void Band(float a, float b, string top, string low) =>
            p.Piece(new Pen().Poly((-Half(b), -b), (Half(b), -b), (Half(a), -a), (-Half(a), -a)), top, low);
        Band(0, height, "#FFFDF6", "#F3E9D8");
        // Stripes and the gaps between them are both 33 units tall: 34 to 67, 100 to 133 and 166
        // to 199.
        for (int i = 0; i < 3; i++)
            Band(34 + i * 66, 67 + i * 66, "#F47C66", "#E55D4C");
        p.Shade($"M5 0V{-height}H{head}L{foot} 0z");
        p.Fill("M-12 0V-26a12 12 0 0 1 24 0V0z", Wood);
        p.Fill("M-7-88h14v18h-14z", "#8FC6D2");
        p.Piece("M-15-214V-250H15V-214z", Lamp, "#FFEFB8");
        p.Line("M-5-214V-250M6-214V-250", "#C9665A", 3);
        p.Piece("M-29-222H29L24-208H-24z", "#C9554A");
        p.Piece("M-21-248C-18-268-8-276 0-276S18-268 21-248z", "#E55D4C", "#C9554A");
        p.Line("M0-276V-290", "#C9554A", 4);
    }

    /// <summary>A low house seen from the corner: gable to the left, roof running right.</summary>
    private static void House(Paper p, string wall, string roof, string roofLow)
    {
        p.Piece("M-84 0V-58L-32-112L22-58V0z", wall);
        // The side wall overlaps the gable wall by 2 units, so no gap shows at the corner. Mixing
        // in 16 percent of a dull violet darkens it for any light wall colour.
        p.Piece("M20 0V-60H112V0z", Hex.Mix(wall, "#5A4A6A", .16f));
        p.Piece("M-32-118H78L126-54H24z", roof, roofLow);
        p.Line("M-92-50L-32-114L26-52", roofLow, 9);
    }

    public static void SnowHut(Paper p)
    {
        // Painted before House, because the chimney's foot at -104 lies below the ridge at -118
        // and the roof has to cover it.
        p.Piece("M58-104V-146H82V-104z", "#A0806E");
        p.Piece("M52-142Q70-158 88-142V-136H52z", Snow, Snow);
        House(p, "#C08A62", Snow, "#E2ECF6");
        p.Line("M-70-18H8M-72-38H10M34-18H98M34-38H98", "#8E5F45", 2.5f, .45f);
        // The snow follows House's gable trim 4 units higher and is 13 wide against 9, so the trim
        // almost vanishes under it.
        p.Line("M-92-54L-32-118L24-58Q40-46 52-54T80-52T106-54L124-56", Snow, 13);
        p.Piece("M-52-22V-52H-14V-22z", Lamp, "#FFEDB0");
        p.Piece("M50-20V-46H82V-20z", Lamp, "#FFEDB0");
        p.Line("M-33-22V-52M-52-37H-14M66-20V-46", "#8E5F45", 3);
        // The drift goes on last and rises a little above 0 to bury the foot of the walls.
        p.Piece("M-124 10Q-84-12-40-6T40-4T146 10Q80 26 0 22T-124 10z", Snow, "#E6F0F8");
    }

    public static void Farmhouse(Paper p)
    {
        House(p, "#FFEBCB", "#E99A78", "#D98263");
        p.Fill("M-44 0V-34a12 12 0 0 1 24 0V0z", "#9A7AC0");
        p.Fill("M44-18V-42H58V-18zM78-18V-42H92V-18zM-38-62V-80H-26V-62z", "#9A7AC0");
    }

    public static void Barn(Paper p)
    {
        p.Piece("M104 0V-128C104-150 154-150 154-128V0z", "#E9E4D6", "#CFCDBF");
        p.Shade("M130 0V-144C146-144 154-138 154-128V0z");
        p.Piece("M-76 0V-72L-52-118L0-142L52-118L76-72V0z", "#F0755C", "#DA5745");
        p.Shade("M0 0V-142L52-118L76-72V0z", .1f);
        p.Line("M-84-64L-56-120L0-146L56-120L84-64", "#FFF6E6", 9);
        p.Piece("M-30 0V-56H30V0z", "#E0604C");
        p.Line("M-30 0V-56H30V0M-30-56L30 0M30-56L-30 0", "#FFF6E6", 5);
        p.Fill("M-13-84V-106H13V-84z", "#FFF6E6");
    }

    /// <summary>A cabin on a platform with a ladder of the given length.</summary>
    public static void TreeHouse(Paper p, int ladder)
    {
        // The platform is at 0 and the ladder hangs below it, down to y = ladder.
        p.Line($"M-58 4V{ladder}M-30 4V{ladder}", "#A06A45", 6);
        // Rungs come every 26 units but not at the very end: a ladder of 100 has them at 26, 52
        // and 78, and one of 26 has none.
        var rungs = new Pen();
        for (int y = 26; y < ladder; y += 26)
            rungs.M(-58, y).L(-30, y);
        p.Line(rungs, "#A06A45", 5);
        p.Piece("M-62 0V-84H62V0z", "#D39A66", "#BE8250");
        p.Line("M-62-22H62M-62-43H62M-62-64H62", "#8E5A38", 2.5f, .4f);
        p.Shade("M0 0V-84H62V0z");
        p.Piece("M-84-76L-6-142L80-76L70-66H-74z", "#F08A5A", "#DD6A48");
        p.Shade("M-6-142L80-76L70-66H-6z");
        p.Piece("M-44 0V-46a15 15 0 0 1 30 0V0z", "#8E5A38");
        p.Piece("M10-24V-56H44V-24z", Lamp, "#FFEDB0");
        p.Line("M27-24V-56M10-40H44", "#8E5A38", 3.5f);
        p.Piece("M-96 0H92V14H-96z", "#B57A4C", "#95603B");
        p.Line("M-90 0V-28M-70 0V-28M70 0V-28M88 0V-28M-94-28H-66M66-28H92", "#A06A45", 5);
    }

    public static void Pavilion(Paper p)
    {
        p.Piece("M-74 0H74L68-12H-68z", "#D8D2BC", "#BDB79E");
        p.Piece("M-46-12V-76H46V-12z", "#FFF3D2", "#F2E0B4");
        // The posts end at -78, behind the lower roof whose edge hangs to between -70 and -62, so
        // they seem to carry it.
        p.Line("M-56-12V-78M-18-12V-78M18-12V-78M56-12V-78", "#B5623F", 8);
        p.Piece("M-98-70Q-60-84-40-116H40Q60-84 98-70Q50-62 0-62T-98-70z", "#5E9A78", "#3F7C62");
        p.Shade("M0-62V-116H40Q60-84 98-70Q50-62 0-62z");
        p.Piece("M-54-112Q-22-126 0-152Q22-126 54-112z", "#6BA885", "#4A8A6C");
        p.Shade("M0-112V-152Q22-126 54-112z");
        p.Fill("M-6-152a6 6 0 1 0 12 0a6 6 0 1 0-12 0z", "#E9B44C");
    }

    public static void StiltHut(Paper p)
    {
        // The stilts run 4 units past the floor at -36, and the wall painted over them hides the
        // joint.
        p.Line("M-48 0V-40M-16 0V-40M16 0V-40M48 0V-40", "#9A6C44", 7);
        p.Piece("M-56-36H56V-86H-56z", "#DDAF74", "#C79458");
        p.Shade("M0-36H56V-86H0z");
        p.Fill("M-12-36V-74H12V-36z", "#8A5A3C");
        p.Piece("M-82-74Q-40-100-22-146H22Q40-100 82-74L70-66H-70z", "#EBC56E", "#D3A04E");
        p.Shade("M0-66V-146H22Q40-100 82-74L70-66z");
    }

    public static void Tent(Paper p)
    {
        // The glow goes down first and reaches 170 units to each side, far past the canvas, so
        // that light seems to spill around the tent.
        p.Fill(new Pen().Oval(0, -30, 170, 110), p.Glow("#FFE9A0", .8f));
        p.Piece("M-92 0L-6-112L88 0z", "#FFC25E", "#FF9A4E");
        p.Shade("M-6-112L88 0H24z", .16f);
        p.Piece("M-34 0L-6-78L16 0z", "#FFF3C0", "#FFE08A");
        p.Line("M-6-112L-104 8M-6-112L100 8", "#C9683A", 4);
    }
}
