using System.Runtime.InteropServices;

namespace Lexiglade.Engine.Tests;

/// <summary>Sound files whose every sample a test knows.</summary>
internal static class TestSounds
{
    /// <summary>One level from beginning to end: whatever changes in the output is the mixer's doing.</summary>
    public static byte[] Steady(float level, double seconds) => Wav(seconds, _ => level);

    public static byte[] Tone(double hertz, float level, double seconds) =>
        Wav(seconds, frame => level * (float)Math.Sin(Math.Tau * hertz * frame / SoundClip.Rate));

    /// <summary>The beginning of a long piece of music, and then its end, which leads into the beginning again.</summary>
    /// <param name="packets">How many are taken from each end.</param>
    public static byte[] EndsOf(byte[] music, int packets)
    {
        List<byte[]> all = [];
        for (int at = 12, next; at < music.Length; at = next)
        {
            next = at + 2 + BitConverter.ToUInt16(music, at);
            all.Add(music[at..next]);
        }

        byte[] ends = [.. all.Take(packets).Concat(all.TakeLast(packets)).SelectMany(packet => packet)];
        return [.. music[..4], .. BitConverter.GetBytes(2 * packets), .. BitConverter.GetBytes(ends.Length), .. ends];
    }

    private static byte[] Wav(double seconds, Func<int, float> level)
    {
        var frames = (int)(seconds * SoundClip.Rate);
        var samples = Enumerable.Range(0, 2 * frames).Select(i => (short)(level(i / 2) * short.MaxValue)).ToArray();
        int[] format = [16, 2 << 16 | 1, SoundClip.Rate, 4 * SoundClip.Rate, 16 << 16 | 4];
        return
        [
            .. "RIFF"u8, .. BitConverter.GetBytes(36 + 2 * samples.Length),
            .. "WAVEfmt "u8, .. MemoryMarshal.AsBytes(format.AsSpan()),
            .. "data"u8, .. BitConverter.GetBytes(2 * samples.Length), .. MemoryMarshal.AsBytes(samples.AsSpan()),
        ];
    }
}
