using System.Runtime.InteropServices;

namespace Lexiglade.Engine;

/// <summary>Pixels that no one needs to see for now, in a fraction of their room, and ready again in a moment.</summary>
/// <remarks>
/// Most of a picture repeats what lies to its left or above: one pixel away, or eight where Skia has dithered a gradient.
/// So it is a list of stretches: each has its kind and length in one number, and new pixels follow theirs.
/// </remarks>
internal sealed class PackedPixels
{
    private const int DitherSize = 8;

    /// <summary>A stretch of the first kinds repeats the pixels at one of the distances.</summary>
    private const int New = 4, Kinds = New + 1;

    /// <summary>Shorter repetitions would cost more than they save.</summary>
    private const int Shortest = 3;

    private readonly uint[] stretches;

    private PackedPixels(uint[] stretches) => this.stretches = stretches;

    /// <summary>The room that it takes, counted in pixels.</summary>
    public int Size => stretches.Length;

    /// <summary>None for what is too varied to be worth it.</summary>
    public static unsafe PackedPixels? Of(ReadOnlySpan<uint> pixels, int width)
    {
        // As managed memory it would linger for a while, and it is as large as what is to be saved.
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

    /// <summary>Answers with the size, or 0 when there is not enough room.</summary>
    private static int Write(ReadOnlySpan<uint> pixels, ReadOnlySpan<int> distances, Span<uint> room)
    {
        int size = 0;
        for (int at = 0, newFrom = 0; at < pixels.Length || newFrom < at;)
        {
            // For a number, the new pixels, and the number of the repetition behind them.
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
