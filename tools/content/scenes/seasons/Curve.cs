namespace Lexiglade.Content.Scenes.Seasons;

/// <summary>Outlines that run smoothly through a few points. Points are flat lists: x, y, x, y ...</summary>
internal static class Curve
{
    public static string Through(params float[] xy) => Follow(new Pen().M(xy[0], xy[1]), xy).ToString();

    /// <summary>Closed outline.</summary>
    public static string Loop(params float[] xy)
    {
        int n = xy.Length / 2;
        var pen = new Pen().M(xy[0], xy[1]);
        (float x, float y) P(int i)
        {
            i = (i + n) % n;
            return (xy[i * 2], xy[i * 2 + 1]);
        }
        for (int i = 0; i < n; i++)
            Bend(pen, P(i - 1), P(i), P(i + 1), P(i + 2));
        return pen.Z().ToString();
    }

    /// <summary>Ground from edge to edge through evenly spaced heights, closed below the page.</summary>
    public static string Land(params float[] heights)
    {
        float[] xy = Ground(heights);
        return Follow(new Pen().M(xy[0], xy[1]), xy).L(xy[^2], 1300).L(xy[0], 1300).Z().ToString();
    }

    /// <summary>Returns the upper edge of such ground. The heights lie over the stage, and the line continues through the wings.</summary>
    public static float[] Ground(float[] heights) =>
    [
        .. Panorama.Continued([.. heights.Select((y, i) => (-30 + 780f * i / (heights.Length - 1), y))])
            .SelectMany(at => new[] { at.x, at.y }),
    ];

    /// <summary>A branch or stem that grows thinner (or thicker) on its way.</summary>
    public static string Limb(float from, float to, params float[] xy)
    {
        int n = xy.Length / 2 * 2 - 1;
        float[] left = new float[n * 2], right = new float[n * 2];
        for (int i = 0; i < n; i++)
        {
            float t = i / (n - 1f), half = (from + (to - from) * t) / 2;
            var (x, y, dx, dy) = At(xy, t);
            (left[i * 2], left[i * 2 + 1]) = (x + dy * half, y - dx * half);
            (right[(n - 1 - i) * 2], right[(n - 1 - i) * 2 + 1]) = (x - dy * half, y + dx * half);
        }
        return Follow(Follow(new Pen().M(left[0], left[1]), left).L(right[0], right[1]), right).Z().ToString();
    }

    /// <summary>Returns the point and the direction (length 1) at t = 0..1.</summary>
    public static (float x, float y, float dx, float dy) At(float[] xy, float t)
    {
        int n = xy.Length / 2 - 1, i = Math.Clamp((int)(t * n), 0, n - 1);
        float u = t * n - i, v = 1 - u;
        var (a, b, c, d) = (P(xy, i - 1), P(xy, i), P(xy, i + 1), P(xy, i + 2));
        float x1 = b.x + (c.x - a.x) / 6, y1 = b.y + (c.y - a.y) / 6, x2 = c.x - (d.x - b.x) / 6, y2 = c.y - (d.y - b.y) / 6;
        float x = v * v * v * b.x + 3 * v * v * u * x1 + 3 * v * u * u * x2 + u * u * u * c.x,
            y = v * v * v * b.y + 3 * v * v * u * y1 + 3 * v * u * u * y2 + u * u * u * c.y;
        float dx = v * v * (x1 - b.x) + 2 * v * u * (x2 - x1) + u * u * (c.x - x2),
            dy = v * v * (y1 - b.y) + 2 * v * u * (y2 - y1) + u * u * (c.y - y2);
        float length = MathF.Max(.001f, MathF.Sqrt(dx * dx + dy * dy));
        return (x, y, dx / length, dy / length);
    }

    public static float Length(float[] xy)
    {
        float sum = 0;
        for (int i = 2; i < xy.Length; i += 2)
            sum += MathF.Sqrt(MathF.Pow(xy[i] - xy[i - 2], 2) + MathF.Pow(xy[i + 1] - xy[i - 1], 2));
        return sum;
    }

    /// <summary>Returns by how many degrees to turn a piece that is drawn upward, so that it points in this direction.</summary>
    public static float Turn(float dx, float dy) => MathF.Atan2(dx, -dy) * 180 / MathF.PI;

    /// <summary>Continues the pen's line smoothly through the points. The pen must already be at the first one.</summary>
    public static Pen Follow(Pen pen, float[] xy)
    {
        for (int i = 0; i < xy.Length / 2 - 1; i++)
            Bend(pen, P(xy, i - 1), P(xy, i), P(xy, i + 1), P(xy, i + 2));
        return pen;
    }

    private static (float x, float y) P(float[] xy, int i)
    {
        i = Math.Clamp(i, 0, xy.Length / 2 - 1);
        return (xy[i * 2], xy[i * 2 + 1]);
    }

    private static void Bend(Pen pen, (float x, float y) a, (float x, float y) b, (float x, float y) c, (float x, float y) d) =>
        pen.C(b.x + (c.x - a.x) / 6, b.y + (c.y - a.y) / 6, c.x - (d.x - b.x) / 6, c.y - (d.y - b.y) / 6, c.x, c.y);
}
