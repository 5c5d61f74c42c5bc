/*
 * Packs a tape into a complete WAV file in memory: a header of 44 bytes, then the left and right
 * sample of each moment in turn.
 */
namespace Lexiglade.Content.Sounds;

/// <summary>An effect as the game loads it: 16-bit stereo samples, ready to be mixed.</summary>
public static class WavFile
{
    public static byte[] From(Tape tape)
    {
        const int frameBytes = 4;
        var dataBytes = tape.Length * frameBytes;
        var bytes = new MemoryStream();
        using var file = new BinaryWriter(bytes);
        file.Write("RIFF"u8);
        // Counts what follows this field: the other 36 bytes of the header, then the samples.
        file.Write(36 + dataBytes);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1); // plain samples
        file.Write((short)2); // stereo
        file.Write(Tape.Rate);
        file.Write(Tape.Rate * frameBytes);
        file.Write((short)frameBytes);
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(dataBytes);
        for (var i = 0; i < tape.Length; i++)
        {
            file.Write(ToShort(tape.Left[i]));
            file.Write(ToShort(tape.Right[i]));
        }
        return bytes.ToArray();
    }

    /// <summary>
    /// Cuts louder samples flat: 1.2 would give 39320, more than a short holds.
    /// </summary>
    private static short ToShort(float sample) => (short)Math.Round(Math.Clamp(sample, -1, 1) * short.MaxValue);
}
