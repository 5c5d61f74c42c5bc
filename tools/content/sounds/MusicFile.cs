using Concentus;
using Concentus.Enums;

namespace Lexiglade.Content.Sounds;

/// <summary>A loop of music as a ring of Opus packets: "LXMU", their number and their bytes in 32 bits each, then each behind its length in 16 bits.</summary>
/// <remarks>
/// The usual container is made for sounds with a beginning and an end, and coding errors that differ on the two sides of a seam tick.
/// Here the first packet follows the last as any packet follows another.
/// </remarks>
public static class MusicFile
{
    private const int HeaderBytes = 12;
    private const int PacketSamples = 960;
    private const int LongestPacket = 1275;
    private const int BitsPerSecond = 112_000;
    private const int RunUpPackets = 8;

    /// <summary>The nearest length that fills whole packets: a hundredth of a second off at most.</summary>
    public static int LoopLength(double seconds) => Math.Max(1, (int)Math.Round(seconds * Tape.Rate / PacketSamples)) * PacketSamples;

    public static byte[] From(Tape loop)
    {
        OpusCodecFactory.AttemptToUseNativeLibrary = false;
        using var encoder = OpusCodecFactory.CreateEncoder(Tape.Rate, 2, OpusApplication.OPUS_APPLICATION_RESTRICTED_LOWDELAY);
        encoder.Bitrate = BitsPerSecond;
        encoder.Complexity = 5;

        var packets = loop.Length / PacketSamples;
        var bytes = new MemoryStream();
        using var file = new BinaryWriter(bytes);
        file.Write("LXMU"u8);
        file.Write(packets);
        file.Write(0);

        // The encoder first hears the end of the loop, so that it enters the first packet as the decoder will.
        var packet = new byte[LongestPacket];
        for (var number = -RunUpPackets; number < packets; number++)
        {
            var length = encoder.Encode(Stretch(loop, number * PacketSamples + encoder.Lookahead), PacketSamples, packet, packet.Length);
            if (number < 0)
                continue;

            file.Write((ushort)length);
            file.Write(packet, 0, length);
        }

        file.Seek(HeaderBytes - 4, SeekOrigin.Begin);
        file.Write((int)bytes.Length - HeaderBytes);
        return bytes.ToArray();
    }

    private static float[] Stretch(Tape loop, int start)
    {
        var samples = new float[2 * PacketSamples];
        for (var i = 0; i < PacketSamples; i++)
        {
            var at = ((start + i) % loop.Length + loop.Length) % loop.Length;
            (samples[2 * i], samples[2 * i + 1]) = (loop.Left[at], loop.Right[at]);
        }
        return samples;
    }
}
