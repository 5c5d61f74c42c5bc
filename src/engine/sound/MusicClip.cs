using System.Buffers.Binary;
using Concentus;

namespace Lexiglade.Engine;

/// <summary>A loop of music as the build packs it: a mark, the number of Opus packets, their bytes, then each packet behind its length.</summary>
/// <remarks>Opus is decoded once, faster than it plays: after that, hours of music cost no more than any other voice.</remarks>
internal sealed class MusicClip(string path, byte[] header, long fileLength) : SoundClip(path, PacketsOf(header, fileLength) * StretchFrames)
{
    private const int HeaderBytes = 12;
    private const int RunUpPackets = 8;
    private const int MostPackets = 20 * 60 * Rate / StretchFrames;

    /// <summary>
    /// The decoder leaves two megabytes of garbage for each second of music, and collecting it holds up frames. With a pause after this
    /// many packets, it still decodes twenty times as fast as the music plays.
    /// </summary>
    private const int PacketsAtOnce = 10, PauseMilliseconds = 5;

    public static ReadOnlySpan<byte> Mark => "LXMU"u8;

    protected override IEnumerable<short[]> Stretches(byte[] file)
    {
        OpusCodecFactory.AttemptToUseNativeLibrary = false;
        using var decoder = OpusCodecFactory.CreateDecoder(Rate, 2);

        // To decode a packet, the decoder needs those before it. Before the first packet it gets the last ones, so that the loop has no
        // audible seam.
        short[] stretch = Buffer;
        foreach (var packet in PacketsIn(file).TakeLast(RunUpPackets))
            decoder.Decode(packet.Span, stretch, StretchFrames);

        int decoded = 0;
        foreach (var packet in PacketsIn(file))
        {
            decoder.Decode(packet.Span, stretch, StretchFrames);
            yield return stretch;
            if (++decoded % PacketsAtOnce == 0)
                Thread.Sleep(PauseMilliseconds);
        }
    }

    protected override Task StartReading() => Workers.RunSlowly(Read);

    /// <summary>Returns the number of packets, which is also that of stretches.</summary>
    private static int PacketsOf(byte[] header, long fileLength)
    {
        int packets = header.Length < HeaderBytes ? 0 : Number(header, 4);
        return packets is > 0 and <= MostPackets && Number(header, 8) == fileLength - HeaderBytes
            ? packets
            : throw new InvalidDataException("it is not as long as it says");
    }

    private static IEnumerable<ReadOnlyMemory<byte>> PacketsIn(byte[] file)
    {
        for (int at = HeaderBytes, length; at < file.Length; at += length)
        {
            length = BinaryPrimitives.ReadUInt16LittleEndian(file.AsSpan(at));
            at += 2;
            yield return file.AsMemory(at, length);
        }
    }
}
