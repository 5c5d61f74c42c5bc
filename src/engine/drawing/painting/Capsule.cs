using System.Numerics;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>The pixels that a <see cref="Line"/> covers on the screen. They are filled row by row, which is faster than a path.</summary>
internal readonly struct Capsule
{
    private const float Level = 1e-6f;

    private readonly Vector2 from, to, along;
    private readonly float length, radius;

    private Capsule(Vector2 from, Vector2 to, float radius)
    {
        (this.from, this.to, this.radius, length) = (from, to, radius, Vector2.Distance(from, to));
        along = length > 0 ? (to - from) / length : Vector2.UnitX;
    }

    /// <summary>Returns null if the place squeezes or shears the line.</summary>
    public static Capsule? Of(Line line, in Matrix3x2 place)
    {
        Vector2 right = new(place.M11, place.M12), up = new(place.M21, place.M22);
        float scale = right.Length(), uneven = Math.Abs(up.Length() - scale) + Math.Abs(Vector2.Dot(right, up)) / scale;
        return uneven <= 1e-4f * scale
            ? new Capsule(Vector2.Transform(line.From, place), Vector2.Transform(line.To, place), line.Width / 2 * scale)
            : null;
    }

    /// <summary>Fills the pixels. At the edge, a pixel gets a share of the colour, by how far its middle lies inside.</summary>
    public unsafe void Fill(Pixels target, SKRectI clip, SKColor color)
    {
        for (int y = clip.Top; y < clip.Bottom; y++)
        {
            var (left, right) = Row(y, radius + .5f, clip);
            if (left >= right)
                continue;

            var (first, end) = Row(y, radius - .5f, clip);
            if (first >= end)
                first = end = right;

            FillEdge(target, y, left, first, color);
            if (first < end)
                Blit.WashRow(target.At(first, y), end - first, color);

            FillEdge(target, y, end, right, color);
        }
    }

    private unsafe void FillEdge(Pixels target, int y, int first, int end, SKColor color)
    {
        for (int x = first; x < end; x++)
        {
            var point = new Vector2(x + .5f, y + .5f);
            var nearest = from + along * Math.Clamp(Vector2.Dot(point - from, along), 0, length);
            float share = Math.Clamp(radius + .5f - Vector2.Distance(point, nearest), 0, 1);
            Blit.WashRow(target.At(x, y), 1, color.WithAlpha((byte)(color.Alpha * share + .5f)));
        }
    }

    /// <summary>Returns the pixels of a row whose middles lie within this reach of the line. They always lie side by side.</summary>
    private (int Left, int Right) Row(int y, float reach, in SKRectI clip)
    {
        if (reach <= 0)
            return default;

        float at = y + .5f, left = float.PositiveInfinity, right = float.NegativeInfinity;
        AddEnd(from);
        AddEnd(to);

        // The part between the round ends: along the way it ends at the two points, and across it at the reach.
        float low = float.NegativeInfinity, high = float.PositiveInfinity;
        Narrow(along.X, along.Y * (at - from.Y), 0, length);
        Narrow(-along.Y, along.X * (at - from.Y), -reach, reach);
        if (low <= high)
            (left, right) = (Math.Min(left, from.X + low), Math.Max(right, from.X + high));

        return left > right
            ? default
            : ((int)Math.Clamp(MathF.Ceiling(left - .5f), clip.Left, clip.Right), (int)Math.Clamp(MathF.Floor(right + .5f), clip.Left, clip.Right));

        void AddEnd(Vector2 end)
        {
            float half = reach * reach - (at - end.Y) * (at - end.Y);
            if (half < 0)
                return;

            half = MathF.Sqrt(half);
            (left, right) = (Math.Min(left, end.X - half), Math.Max(right, end.X + half));
        }

        // Narrows low..high to the places x where least <= slope * x + start <= most.
        void Narrow(float slope, float start, float least, float most)
        {
            if (Math.Abs(slope) < Level)
            {
                if (start < least || start > most)
                    high = float.NegativeInfinity;

                return;
            }

            float a = (least - start) / slope, b = (most - start) / slope;
            (low, high) = (Math.Max(low, Math.Min(a, b)), Math.Min(high, Math.Max(a, b)));
        }
    }
}
