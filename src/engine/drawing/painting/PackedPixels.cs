using System.Runtime.InteropServices;

namespace Lexiglade.Engine;

/// <summary>Compressed pixels of a picture that is not shown. Unpacking them takes only a moment.</summary>
/// <remarks>
/// Most pixels repeat a pixel to their left or above: one pixel away, or eight where Skia has dithered a gradient. So the pixels are kept
/// as a list of stretches. Each begins with a number for its kind and length, and only new pixels follow in full.
/// </remarks>
internal sealed class PackedPixels
{
    private const int DitherSize = 8;

    /// <summary>A stretch of new pixels. The lower numbers repeat the pixels at one of the <see cref="Distances"/>.</summary>
    private const int New = 4, Kinds = New + 1;

    /// <summary>The shortest repetition worth a stretch of its own, in pixels.</summary>
    private const int Shortest = 3;

    private readonly uint[] stretches;

    private PackedPixels(uint[] stretches) => this.stretches = stretches;

    /// <summary>The memory that it takes, counted in pixels.</summary>
    public int Size => stretches.Length;

    /// <summary>Returns null if the pixels vary so much that packing saves less than half.</summary>
    public static unsafe PackedPixels? Of(ReadOnlySpan<uint> pixels, int width)
    {
        // Native memory is free again at once. Managed memory would stay for a while, and take as much as this saves.
        int most = pixels.Length / 2;
        uint* room = (uint*)NativeMemory.Alloc((nuint)most, sizeof(uint));
        try
        {
            int size = Write(pixels, Distances(width), new Span<uint>(room, most));
            return size == 0 ? null : new PackedPixels(new Span<uint>(room, size).ToArray());
        }
        finally
        {
            NativeMemory.Free(room);
        }
    }

    public void Unpack(Span<uint> pixels, int width)
    {
        int[] distances = Distances(width);
        for (int i = 0, at = 0; i < stretches.Length; i++)
        {
            var (length, kind) = Math.DivRem((int)stretches[i], Kinds);
            if (kind == New)
            {
                stretches.AsSpan(i + 1, length).CopyTo(pixels[at..]);
                i += length;
            }
            else if (distances[kind] == 1)
                pixels.Slice(at, length).Fill(pixels[at - 1]);
            else
                Repeat(pixels, at, length, distances[kind]);

            at += length;
        }
    }

    /// <summary>Returns the size, or 0 if there is not enough room.</summary>
    private static int Write(ReadOnlySpan<uint> pixels, ReadOnlySpan<int> distances, Span<uint> room)
    {
        int size = 0;
        for (int at = 0, newFrom = 0; at < pixels.Length || newFrom < at;)
        {
            // Room is needed for the new pixels with their number, and for the number of the repetition behind them.
            if (size + 2 + at - newFrom > room.Length)
                return 0;

            var (length, kind) = LongestRepetition(pixels, at, distances);
            if (length < Shortest && at < pixels.Length)
            {
                at++;
                continue;
            }

            if (newFrom < at)
            {
                room[size] = (uint)((at - newFrom) * Kinds + New);
                pixels[newFrom..at].CopyTo(room[(size + 1)..]);
                size += 1 + at - newFrom;
            }

            if (length > 0)
                room[size++] = (uint)(length * Kinds + kind);

            newFrom = at += length;
        }

        return size;
    }

    private static (int Length, int Kind) LongestRepetition(ReadOnlySpan<uint> pixels, int at, ReadOnlySpan<int> distances)
    {
        var longest = (Length: 0, Kind: New);
        for (int i = 0; i < distances.Length && distances[i] <= at; i++)
        {
            int length = pixels[at..].CommonPrefixLength(pixels[(at - distances[i])..]);
            if (length > longest.Length)
                longest = (length, i);
        }

        return longest;
    }

    /// <summary>A stretch that is longer than its distance repeats what it has just written.</summary>
    private static void Repeat(Span<uint> pixels, int at, int length, int distance)
    {
        int from = at - distance;
        for (int end = at + length; at < end;)
        {
            int part = Math.Min(at - from, end - at);
            pixels.Slice(from, part).CopyTo(pixels[at..]);
            at += part;
        }
    }

    private static int[] Distances(int width) => [1, DitherSize, width, DitherSize * width];
}
