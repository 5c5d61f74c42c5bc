using System.Numerics;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>All pixels within a radius of a straight way: a <see cref="Line"/> on the screen. It is filled row by row, without a path.</summary>
internal readonly record struct Capsule(Vector2 From, Vector2 To, float Radius)
{
    /// <summary>None where the line's place squeezes or shears it.</summary>
    public static Capsule? Of(Line line, in Matrix3x2 place)
    {
        Vector2 right = new(place.M11, place.M12), up = new(place.M21, place.M22);
        float scale = right.Length(), uneven = Math.Abs(up.Length() - scale) + Math.Abs(Vector2.Dot(right, up)) / scale;
        return uneven <= 1e-4f * scale
            ? new Capsule(Vector2.Transform(line.From, place), Vector2.Transform(line.To, place), line.Width / 2 * scale)
            : null;
    }

    /// <summary>A pixel is covered by how far its middle lies inside the edge.</summary>
    public unsafe void Fill(Pixels target, SKRectI clip, SKColor color)
    {
        for (int y = clip.Top; y < clip.Bottom; y++)
        {
            var (left, right) = Row(y, Radius + .5f, clip);
            if (left >= right)
                continue;

            var (first, end) = Row(y, Radius - .5f, clip);
            if (first >= end)
                first = end = right;

            for (int x = left; x < right; x++)
            {
                if (x == first && first < end)
                {
                    Blit.WashRow(target.At(first, y), end - first, color);
                    x = end - 1;
                    continue;
                }

                float share = Math.Clamp(Radius + .5f - Distance(new Vector2(x + .5f, y + .5f)), 0, 1);
                Blit.WashRow(target.At(x, y), 1, color.WithAlpha((byte)(color.Alpha * share + .5f)));
            }
        }
    }

    private float Distance(Vector2 point)
    {
        var way = To - From;
        float share = Vector2.Dot(point - From, way) / Math.Max(way.LengthSquared(), float.Epsilon);
        return Vector2.Distance(point, From + way * Math.Clamp(share, 0, 1));
    }

    /// <summary>The pixels of a row whose middles lie within a reach of the way. They are always one run.</summary>
    private (int Left, int Right) Row(int y, float reach, in SKRectI clip)
    {
        if (reach <= 0)
            return default;

        float at = y + .5f, left = float.PositiveInfinity, right = float.NegativeInfinity;
        Add(From);
        Add(To);

        // The part between the round ends: across the way it ends at the reach, and along it at the two points.
        var way = To - From;
        float length = way.Length();
        if (length > 0)
        {
            var along = way / length;
            float low = float.NegativeInfinity, high = float.PositiveInfinity;
            Narrow(along.X, along.Y * (at - From.Y), 0, length);
            Narrow(-along.Y, along.X * (at - From.Y), -reach, reach);
            if (low <= high)
                (left, right) = (Math.Min(left, From.X + low), Math.Max(right, From.X + high));

            // Where least <= slope x + start <= most.
            void Narrow(float slope, float start, float least, float most)
            {
                if (Math.Abs(slope) < 1e-6f)
                {
                    if (start < least || start > most)
                        high = float.NegativeInfinity;

                    return;
                }

                float a = (least - start) / slope, b = (most - start) / slope;
                (low, high) = (Math.Max(low, Math.Min(a, b)), Math.Min(high, Math.Max(a, b)));
            }
        }

        return left > right
            ? default
            : ((int)Math.Clamp(MathF.Ceiling(left - .5f), clip.Left, clip.Right), (int)Math.Clamp(MathF.Floor(right + .5f), clip.Left, clip.Right));

        void Add(Vector2 end)
        {
            float half = reach * reach - (at - end.Y) * (at - end.Y);
            if (half >= 0)
                (left, right) = (Math.Min(left, end.X - MathF.Sqrt(half)), Math.Max(right, end.X + MathF.Sqrt(half)));
        }
    }
}
