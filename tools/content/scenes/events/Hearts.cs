using Lexiglade.Content.Scenes.Seasons;

namespace Lexiglade.Content.Scenes.Events;

/// <summary>Outlines with the shape of a heart around 0,0.</summary>
internal static class Hearts
{
    /// <summary>A point of the outline at t = 0..1, clockwise from the notch on top; `size` is half the width.</summary>
    public static (float x, float y) At(float t, float size)
    {
        float a = t * MathF.Tau, s = MathF.Sin(a);
        float down = -(13 * MathF.Cos(a) - 5 * MathF.Cos(2 * a) - 2 * MathF.Cos(3 * a) - MathF.Cos(4 * a));
        return (size * s * s * s, size * (down - 2) / 16);
    }

    /// <summary>Evenly spaced points from the notch on, one of them the tip when the count is even.</summary>
    public static IEnumerable<(float x, float y)> Around(int count, float size)
    {
        var way = new float[201];
        for (int i = 1; i <= 200; i++)
        {
            var (a, b) = (At((i - 1) / 200f, size), At(i / 200f, size));
            way[i] = way[i - 1] + MathF.Sqrt((b.x - a.x) * (b.x - a.x) + (b.y - a.y) * (b.y - a.y));
        }
        for (int n = 0, i = 0; n < count; n++)
        {
            while (way[i] < way[200] * n / count)
                i++;
            yield return At(i / 200f, size);
        }
    }

    /// <summary>A plain heart of 100 width around x, y, for signs and prints.</summary>
    public static Paper Mark(this Paper p, float x, float y, float size, string colour, float opacity = 1, float turn = 0) =>
        p.Put(q => q.Fill("M0 44C-34 18-50 0-50-20-50-48-14-52 0-28 14-52 50-48 50-20 50 0 34 18 0 44z", colour), x, y, size / 100, turn,
            opacity: opacity);
}
