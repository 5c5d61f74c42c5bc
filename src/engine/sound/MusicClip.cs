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
    /// The decoder drops two megabytes for each second of music, and collecting them stops the frames.
    /// With a pause after so many packets it is still twenty times ahead of the ear.
    /// </summary>
    private const int PacketsAtOnce = 10, PauseMilliseconds = 5;

    public static ReadOnlySpan<byte> Mark => "LXMU"u8;

    protected override IEnumerable<short[]> Stretches(byte[] file)
    {
        OpusCodecFactory.AttemptToUseNativeLibrary = false;
        using var decoder = OpusCodecFactory.CreateDecoder(Rate, 2);

        // Each packet leans on those before it, and before the first come the last: so the loop has no seam.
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

    /// <summary>A packet is a stretch.</summary>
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
