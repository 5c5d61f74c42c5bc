/*
 * Draws the inside of a glasshouse in one-point perspective around x 360. Half, Spring and Foot
 * turn a nearness k into the half width, the height where the arch begins and the floor line of a
 * frame. Lay, Beds and Aisle all take their positions from these three, so a change there moves
 * ribs, bars and plants together. Lay goes from the view outside through the floor, the roof bars
 * and the arches to the plants in front, while Fountain and Basket draw around their own origin
 * and are placed and scaled by Lay.
 */
namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>Inside an old glasshouse: white ribs, arch behind arch, and beds that have grown wild.</summary>
internal static class Greenhouse
{
    public static void Lay(Paper p)
    {
        p.Sky(520);
        p.Sun(360, 330, 58, 380);
        p.Cloud(190, 170, .8f);
        p.Cloud(560, 220, .7f);
        p.CloudsAside();
        var outside = new Ridge((-20, 450), (200, 478), (520, 478), (740, 450));
        Trees.Hill(p, outside, Trees.Round, 120, 40, (340, 380), p.Tone(.2f), p.Tone(.34f), 370, 700, 2);

        // the floor runs to a point behind the fountain
        p.Lay(new Pen().Poly((252, 552), (468, 552), (880, 1290), (-160, 1290)), "#FBF7E2", "#D3E2C4", 552, 1200);
        var joints = new Pen();
        // Cross joints start 15 apart and each gap is 24% wider than the last: y 552, 567, 585.6.
        // The factor .558 is the slope of the floor's sides, (252 + 160) / (1290 - 552), so the
        // joints end on its edges.
        for (float y = 552, step = 15; y < 1290; y += step, step *= 1.24f)
            joints.M(252 - (y - 552) * .558f, y).L(468 + (y - 552) * .558f, y);
        for (int i = -3; i <= 3; i++)
            joints.M(360 + i * 31, 552).L(360 + i * 149, 1290);
        p.Line(joints, p.Tone(.5f), 3, .3f);

        // arch behind arch, joined by bars that follow the same lines as the floor
        var bars = new Pen();
        for (int i = 0; i <= 8; i++)
        {
            // Nine angles from 0 to pi pick points on the half ellipse that the arches use, .86 as
            // high as its half width. At k 1 the first point is (238, 400) and the middle one
            // about (360, 295). The .86 here must match the arch paths.
            float a = MathF.PI * i / 8;
            (float x, float y) At(float k) => (360 - Half(k) * MathF.Cos(a), Spring(k) - Half(k) * .86f * MathF.Sin(a));
            bars.M(At(1).x, At(1).y).L(At(12).x, At(12).y);
        }
        p.Line(bars, "#FFFFFF", 5, .6f);
        foreach (var (k, tone) in new[] { (1f, .22f), (1.62f, .14f), (2.55f, .06f) })
        {
            // Goes up the left post, over the arch and down the right post; k 1 gives M238
            // 556V400a122 105 0 0 1 244 0V556. The :0 format rounds to whole units, which also
            // keeps a culture's decimal comma out of the path.
            string arch = $"M{360 - Half(k):0} {Foot(k):0}"
                + $"V{Spring(k):0}a{Half(k):0} {Half(k) * .86f:0} 0 0 1 {Half(k) * 2:0} 0V{Foot(k):0}";
            p.Line(arch, p.Ink.Near, 8 * k + 7, .06f);
            p.Line(arch, Hex.Mix("#FFFFFF", p.Tone(.3f), tone), 8 * k);
            Beds(p, k);
        }
        foreach (float k in new[] { 4.2f, 6.2f, 8.3f })
            Aisle(p, k);
        p.Place(360, 650, 1.05f, () => Fountain(p));
        // At scale .8 the wire begins at 296 - 258 * .8, about y 90, where the k 2.55 arch passes
        // x 180. Change that arch and the basket no longer hangs from it.
        p.Place(180, 296, .8f, () => Basket(p));
        p.Place(540, 296, .8f, () => Basket(p));
        p.Place(-280, 250, 1.1f, () => Basket(p));
        p.Place(1000, 250, 1.1f, () => Basket(p));
        foreach (var (x, y, s, d) in new[] { (10f, 1180f, 300f, .7f), (712, 1180, 310, .7f), (120, 1270, 220, .8f), (600, 1275, 220, .8f),
            (0, 1300, 210, .92f), (720, 1300, 210, .92f) })
            Plants.Rosette(p, x, y, s, p.Tone(d), p.Tone(d + .08f), 9);
        p.Along(210, x => Plants.Rosette(p, x, 1290, p.Rnd(200, 260) + 150 * Panorama.Outward(x), p.Tone(.74f), p.Tone(.84f), 9));
        p.Along(260, x => Plants.Rosette(p, x, 1320, p.Rnd(160, 220), p.Tone(.92f), p.Tone(1), 9));
    }

    // the glasshouse in one-point perspective: k is how much nearer a frame is than the last one
    private static float Half(float k) => 122 * k;
    /// <summary>
    /// As k grows, this line climbs the page and Foot sinks: at k 2.55 they are about 304 and 711.
    /// Followed back to k 0 they come to 462 and 456, nearly one vanishing point.
    /// </summary>
    private static float Spring(float k) => 400 - 62 * (k - 1);
    private static float Foot(float k) => 556 + 100 * (k - 1);

    /// <summary>A frame so near that only the wings show it, with what grows at its foot.</summary>
    private static void Aisle(Paper p, float k) => p.Aside(() =>
    {
        // The foot is capped at 1240 and then raised by 80, so even k 8.3, whose floor line is
        // 1286, keeps its plants in view at 1160. The posts stand at x -152 and 872 or further
        // out.
        float half = Half(k), foot = Math.Min(Foot(k), 1240) - 80;
        string arch = $"M{360 - half:0} {foot:0}V{Spring(k):0}a{half:0} {half * .86f:0} 0 0 1 {half * 2:0} 0V{foot:0}";
        p.Line(arch, p.Ink.Near, 6 * k + 7, .06f);
        p.Line(arch, "#FFFFFF", 6 * k);
        foreach (int side in new[] { -1, 1 })
        {
            float x = 360 + side * half;
            p.Place(x + side * 150, foot - 20, k * .26f, () => Plants.Palm(p), flip: side > 0);
            p.Lay(new Pen().Puff(x + side * 90, foot - 20, 30 * k, 18 * k, 11, k).Puff(x, foot + 10, 20 * k, 13 * k, 9, k),
                p.Tone(.4f + k * .02f), p.Tone(.54f + k * .02f), foot - 20 * k, foot + 16 * k, 4);
            p.Dots(18, x + side * 60 - 20 * k, x + side * 60 + 20 * k, foot - 12 * k, foot + 8 * k, k < 5 ? "#FFE08A" : "#FFB7A8", 15);
        }
    });

    private static void Beds(Paper p, float k)
    {
        foreach (int side in new[] { -1, 1 })
        {
            float x = 360 + side * Half(k), y = Foot(k);
            Pen bed = new();
            bed.Puff(x + side * 74 * k, y - 66 * k, 46 * k, 50 * k, 9, k).Puff(x + side * 34 * k, y - 34 * k, 44 * k, 40 * k, 9, k + 1)
                .Puff(x + side * 8 * k, y - 10 * k, 28 * k, 22 * k, 8, k);
            p.Lay(bed, p.Tone(.2f + k * .1f), p.Tone(.34f + k * .1f), y - 110 * k, y, 2 + k * .5f);
            // For the nearest arch the bed's middle falls outside the picture, so it is held
            // between 50 and 670. On the left at k 2.55 it would be about -53; the clamp makes it
            // 50, and the blossoms spread from 0 to 100.
            float mid = Math.Clamp(x + side * 40 * k, 50, 670), wide = Math.Min(30 * k, 50);
            p.Dots(12, mid - wide, mid + wide, y - 64 * k, y - 20 * k, k is > 1.5f and < 2 ? "#FFE08A" : "#FFB7A8", 5 * k);
        }
    }

    /// <summary>
    /// Built from the ground up, since each part hides the joint below it: the water covers the
    /// basin's rim, the stem stands in the water, and the upper bowl covers the top of the stem.
    /// </summary>
    private static void Fountain(Paper p)
    {
        p.Fill(new Pen().Oval(0, 6, 120, 22), p.Ink.Near, .14f);
        p.Piece("M-110-30H110L92 6Q0 24-92 6z", "#FFFDF2", "#D6DCCB");
        p.Piece(new Pen().Oval(0, -30, 110, 18), "#A8DDE6", "#7FC6D6");
        p.Piece("M-12-32L-8-90H8L12-32z", "#FFFDF2", "#D6DCCB");
        p.Piece("M-54-104H54Q40-82 0-82T-54-104z", "#FFFDF2", "#D6DCCB");
        p.Line("M0-106V-140M0-136Q-34-150-44-106M0-136Q34-150 44-106M-46-100Q-70-90-74-40M46-100Q70-90 74-40", "#FFFFFF", 5, .85f);
    }

    private static void Basket(Paper p)
    {
        p.Line("M0-258V-60L-40 0M0-60L40 0", "#FFFFFF", 4);
        p.Lay(new Pen().Puff(0, -4, 58, 34, 10), p.Tone(.44f), p.Tone(.54f), -40, 30);
        p.Piece("M-44 4H44Q36 44 0 44T-44 4z", "#E9B47C", "#C98A5A");
        p.Line("M-40 8Q-64 40-56 84M-20 8Q-34 50-26 74M40 8Q66 40 58 92", p.Tone(.54f), 8);
        // The last two dots sit on the ends of the trailing stems at (-56, 84) and (58, 92), so
        // move them with the stems.
        p.Line(new Pen().Dot(-30, -14).Dot(0, -26).Dot(28, -12).Dot(-56, 84).Dot(58, 92), "#FFB7C8", 14);
    }
}
