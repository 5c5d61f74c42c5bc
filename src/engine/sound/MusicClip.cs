using System.Buffers.Binary;
using Concentus;

namespace Lexiglade.Engine;

/// <summary>A loop of music as the build packs it: a mark, the number of Opus packets, then each packet behind its length.</summary>
/// <remarks>It is unpacked once, far faster than it plays: after that, hours of music cost no more than any other voice.</remarks>
internal sealed class MusicClip : SoundClip
{
    private const int HeaderBytes = 8;
    private const int PacketFrames = 960;
    private const int RunUpPackets = 8;
    private const int MostPackets = 20 * 60 * Rate / PacketFrames;

    private readonly string name;
    private readonly List<ReadOnlyMemory<byte>> packets = [];
    private Task? unpacking;
    private short[] samples = [];
    private volatile int unpacked;

    public MusicClip(string name, byte[] file)
    {
        this.name = name;
        var at = HeaderBytes;
        while (at + 2 <= file.Length)
        {
            int length = BinaryPrimitives.ReadUInt16LittleEndian(file.AsSpan(at));
            at += 2 + length;
            if (at <= file.Length)
                packets.Add(file.AsMemory(at - length, length));
        }

        if (packets.Count is 0 or > MostPackets || packets.Count != BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(Mark.Length)))
            throw new InvalidDataException("it is not as long as it says");

        Frames = packets.Count * PacketFrames;
    }

    public static ReadOnlySpan<byte> Mark => "LXMU"u8;

    public override int Frames { get; }

    public override ReadOnlySpan<short> Samples => unpacked is > 0 and var count ? samples.AsSpan(0, count) : [];

    public override void Prepare() => unpacking ??= Workers.Run(Unpack);

    private void Unpack()
    {
        const int packetSamples = 2 * PacketFrames;
        samples = new short[2 * Frames];
        try
        {
            OpusCodecFactory.AttemptToUseNativeLibrary = false;
            using var decoder = OpusCodecFactory.CreateDecoder(Rate, 2);

            // Each packet leans on those before it, and before the first come the last: so the loop has no seam.
            var runUp = new short[packetSamples];
            foreach (var packet in packets.TakeLast(RunUpPackets))
                decoder.Decode(packet.Span, runUp, PacketFrames);

            foreach (var packet in packets)
            {
                decoder.Decode(packet.Span, samples.AsSpan(unpacked, packetSamples), PacketFrames);
                unpacked += packetSamples;
            }
        }
        catch (Exception broken)
        {
            // Damaged packets make the decoder throw all kinds.
            Log.Error($"The sound '{name}' is broken, its rest stays silent: {broken.Message}");
            unpacked = samples.Length;
        }
    }
}
