using Concentus;
using Concentus.Enums;

namespace Lexiglade.Content.Sounds;

/// <summary>
/// Writes a loop of music as Opus packets. The file begins with "LXMU", the number of packets and their bytes (32 bits each). Then comes
/// each packet, after its length (16 bits).
/// </summary>
/// <remarks>
/// The usual format is made for sounds with a beginning and an end. In a loop, its coding errors would differ on both sides of the seam,
/// which sounds like a tick. Here the first packet follows the last as any packet follows another.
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

        // The encoder first gets the end of the loop, so that it begins the first packet in the same state as the decoder.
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
