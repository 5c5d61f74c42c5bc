using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>Samples in a quarter to a third of their room, exactly as they were: left and right in turn.</summary>
/// <remarks>Music is smooth. The last three samples foretell the next so well that only a few bits are left to tell.</remarks>
internal static class PackedSamples
{
    /// <summary>So many samples are told with equally many bits.</summary>
    private const int GroupSize = 32;

    private const int WidthBits = 5, WordBits = 32;

    public static uint[] Pack(ReadOnlySpan<short> samples)
    {
        List<uint> words = new(samples.Length / 4);
        Span<uint> group = stackalloc uint[GroupSize];
        ulong pending = 0;
        int bits = 0;
        for (int from = 0; from < samples.Length; from += GroupSize)
        {
            var told = group[..Math.Min(GroupSize, samples.Length - from)];
            uint all = 0;
            for (int i = 0; i < told.Length; i++)
            {
                int missed = samples[from + i] - Foretold(samples, from + i);
                all |= told[i] = (uint)(missed << 1 ^ missed >> 31);
            }

            int width = WordBits - BitOperations.LeadingZeroCount(all);
            Put((uint)width, WidthBits);
            foreach (uint one in told)
                Put(one, width);
        }

        // What is left, if anything.
        Put(0, WordBits - 1);
        return [.. words];

        void Put(uint value, int width)
        {
            pending |= (ulong)value << bits;
            bits += width;
            if (bits < WordBits)
                return;

            words.Add((uint)pending);
            pending >>= WordBits;
            bits -= WordBits;
        }
    }

    /// <param name="words">What was packed.</param>
    /// <param name="samples">Room for exactly as many samples.</param>
    public static void Unpack(ReadOnlySpan<uint> words, Span<short> samples)
    {
        ulong pending = 0;
        int next = 0, bits = 0, width = 0;
        for (int i = 0; i < samples.Length; i++)
        {
            if (i % GroupSize == 0)
                width = (int)Take(words, WidthBits);

            uint told = Take(words, width);
            samples[i] = (short)(Foretold(samples, i) + ((int)(told >> 1) ^ -(int)(told & 1)));
        }

        uint Take(ReadOnlySpan<uint> words, int width)
        {
            if (bits < width)
            {
                pending |= (ulong)words[next++] << bits;
                bits += WordBits;
            }

            uint value = (uint)(pending & (1ul << width) - 1);
            pending >>= width;
            bits -= width;
            return value;
        }
    }

    /// <summary>Where the last three samples of the same side lead.</summary>
    private static int Foretold(ReadOnlySpan<short> samples, int at) =>
        at < 6 ? 0 : 3 * (samples[at - 2] - samples[at - 4]) + samples[at - 6];
}
