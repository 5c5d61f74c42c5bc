/*
 * Paints ways, water, steps and bridges onto a Paper, where each later piece covers the earlier
 * ones, so the calls inside a method run from back to front. Stream builds on Ribbon, which it
 * calls twice; the other methods stand alone. ArchBridge draws round its own origin and has to be
 * moved by the caller, while the rest take scene coordinates.
 */
namespace Lexiglade.Content.Scenes.Chapters;

/// <summary>Ways, streams and bridges that lead the eye into a scene.</summary>
internal static class Paths
{
    /// <summary>A smooth way through the given points, each with its half width.</summary>
    public static void Ribbon(Paper p, string colour, params (float x, float y, float half)[] at) => p.Fill(new Pen()
        .M(at[0].x - at[0].half, at[0].y).Through([.. at.Select(a => (a.x - a.half, a.y))])
        .L(at[^1].x + at[^1].half, at[^1].y).Through([.. at.Reverse().Select(a => (a.x + a.half, a.y))]).Z(), colour);

    /// <summary>Running water between its banks, with light that follows the bends.</summary>
    public static void Stream(Paper p, string bank, string far, string near, params (float x, float y, float half)[] bed)
    {
        // The bank is the bed widened and moved 3 to the left, laid first so that a rim shows
        // beside the water: a half width of 40 becomes 51.
        Ribbon(p, bank, [.. bed.Select(b => (b.x - 3, b.y, b.half * 1.2f + 3))]);
        Ribbon(p, p.Fade(far, near), bed);
        var glints = new Pen();
        for (int i = 2; i < bed.Length; i++)
            foreach (var (t, aside) in new[] { (.3f, -.3f), (.37f, .1f), (.78f, .25f) })
            {
                var (a, b) = (bed[i - 1], bed[i]);
                // Down the stream y moves evenly while x eases in and out, so at t = .3 a glint is
                // .3 of the way down but only .216 of the way across.
                float half = a.half + (b.half - a.half) * t, x = a.x + (b.x - a.x) * t * t * (3 - 2 * t) + half * aside,
                    y = a.y + (b.y - a.y) * t;
                glints.M(x - half * .24f, y).L(x + half * .24f, y);
            }
        p.Line(glints, p.Ink.Light, 4, .6f);
    }

    /// <summary>A flight of stone steps from a far point down to the viewer: light treads, mossy risers.</summary>
    public static void Stair(Paper p, float farX, float farY, float nearX, float nearY, int steps)
    {
        (float x, float y, float half) At(float step)
        {
            // Steps grow toward the viewer: halfway along, near is only .325, which gives a half
            // width of about 75 between 26 and 176.
            float t = step / steps, near = t * (.3f + .7f * t);
            return (farX + (nearX - farX) * t * t * (3 - 2 * t), farY + (nearY - farY) * near, 26 + 150 * near);
        }
        for (int i = 0; i < steps; i++)
        {
            // The tread runs from a to b, and the riser from b to c, where the next tread begins.
            // The riser reaches 1 further, under that next tread, so no seam opens.
            var (a, b, c) = (At(i), At(i + .45f), At(i + 1));
            p.Fill(new Pen().Poly((b.x - b.half - 5, b.y), (b.x + b.half + 5, b.y), (b.x + b.half + 5, c.y + 1),
                (b.x - b.half - 5, c.y + 1)), p.Fade("#B9C3A0", "#94A788"));
            p.Piece(new Pen().Poly((a.x - a.half, a.y), (a.x + a.half, a.y), (b.x + b.half + 5, b.y), (b.x - b.half - 5, b.y)),
                "#FBF7E4", "#EDE9D0");
        }
    }

    /// <summary>A bowed footbridge, 300 wide, its feet at y 0.</summary>
    public static void ArchBridge(Paper p, string top, string low)
    {
        p.Piece("M-160 0Q-90-78 0-78T160 0L150 16Q90-44 0-44T-150 16z", top, low);
        var posts = new Pen();
        foreach (float x in new[] { -132f, -88, -44, 0, 44, 88, 132 })
        {
            // The foot of each post follows the bow of the deck: -76 in the middle, about -13 at x
            // = 132.
            float y = -76 + x * x * .0036f;
            posts.M(x, y).L(x, y - 44);
        }
        p.Line(posts, low, 7);
        p.Line("M-148-42Q-80-114 0-114T148-42", top, 9);
        p.Line("M-142-20Q-80-92 0-92T142-20", top, 4, .8f);
    }

    /// <summary>A hanging bridge between two points.</summary>
    public static void RopeBridge(Paper p, float x0, float y0, float x1, float y1, float sag, string wood, string rope)
    {
        float Y(float x)
        {
            // The factor 4t(1 - t) is 0 at both ends and 1 in the middle, so the deck hangs
            // exactly sag below the straight line there. Planks and hangers need x1 greater than
            // x0.
            float t = (x - x0) / (x1 - x0);
            return y0 + (y1 - y0) * t + sag * 4 * t * (1 - t);
        }
        Pen planks = new(), hangers = new();
        for (float x = x0; x < x1; x += 15)
            planks.M(x, Y(x)).L(x + 9, Y(x + 9));
        for (float x = x0 + 15; x < x1; x += 45)
            hangers.M(x, Y(x)).L(x, Y(x) - 36);
        // A quadratic curve goes only halfway to its control point, so the control lies twice the
        // sag down to match Y. The doubled braces survive interpolation and are filled by Rope.
        string curve = $"M{x0:0} {{0}}Q{(x0 + x1) / 2:0} {{1}} {x1:0} {{2}}";
        string Rope(float up) => string.Format(curve, (int)(y0 - up), (int)((y0 + y1) / 2 + sag * 2 - up), (int)(y1 - up));
        p.Line(hangers, rope, 3);
        p.Line(Rope(36), rope, 5);
        p.Line(Rope(-4), rope, 4);
        p.Line(planks, wood, 9);
    }
}
