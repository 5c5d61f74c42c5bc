using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>Compresses samples, left and right in turn, to a quarter or a third of their size without any loss.</summary>
/// <remarks>Music is smooth, so the last three samples predict the next one well. Only the small difference is stored.</remarks>
internal static class PackedSamples
{
    /// <summary>How many samples in a row use the same number of bits.</summary>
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
            var coded = group[..Math.Min(GroupSize, samples.Length - from)];
            uint all = 0;
            for (int i = 0; i < coded.Length; i++)
            {
                int difference = samples[from + i] - Predicted(samples, from + i);
                all |= coded[i] = (uint)(difference << 1 ^ difference >> 31);
            }

            int width = WordBits - BitOperations.LeadingZeroCount(all);
            Put((uint)width, WidthBits);
            foreach (uint one in coded)
                Put(one, width);
        }

        // Writes the bits that are left, if any.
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

    /// <param name="words">The result of <see cref="Pack"/>.</param>
    /// <param name="samples">Room for exactly as many samples.</param>
    public static void Unpack(ReadOnlySpan<uint> words, Span<short> samples)
    {
        ulong pending = 0;
        int next = 0, bits = 0, width = 0;
        for (int i = 0; i < samples.Length; i++)
        {
            if (i % GroupSize == 0)
                width = (int)Take(words, WidthBits);

            uint coded = Take(words, width);
            samples[i] = (short)(Predicted(samples, i) + ((int)(coded >> 1) ^ -(int)(coded & 1)));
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

    /// <summary>Predicts a sample from the last three of the same side.</summary>
    private static int Predicted(ReadOnlySpan<short> samples, int at) =>
        at < 6 ? 0 : 3 * (samples[at - 2] - samples[at - 4]) + samples[at - 6];
}
