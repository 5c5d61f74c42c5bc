using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Lexiglade.Engine;

/// <summary>One sound, shared by all voices that play it: 16 bits, left and right in turn, 48,000 pairs a second.</summary>
/// <remarks>Only the length is known until the sound is needed. Then it is kept compressed, and each voice unpacks its part.</remarks>
internal abstract class SoundClip(string path, int frames)
{
    public const int Rate = 48_000;

    /// <summary>The pairs in a stretch; the last one may have fewer.</summary>
    public const int StretchFrames = 960;

    private readonly uint[]?[] stretches = new uint[(frames + StretchFrames - 1) / StretchFrames][];
    private Task? reading;
    private volatile bool isRead;

    /// <summary>The length in pairs of samples.</summary>
    public int Frames => frames;

    /// <summary>Room for a stretch and the pair that follows it.</summary>
    public static short[] Buffer => new short[2 * (StretchFrames + 1)];

    /// <summary>The most bytes that a sound file has in front of the sound itself.</summary>
    public const int LongestHeader = Effect.HeaderBytes;

    /// <exception cref="InvalidDataException">The file is damaged, or of a kind that the build does not make.</exception>
    public static SoundClip Of(string path, byte[] header, long fileLength) =>
        header.AsSpan().StartsWith(MusicClip.Mark) ? new MusicClip(path, header, fileLength) : new Effect(path, header, fileLength);

    /// <summary>Begins to read the sound on a worker, unless it was read. Never called in a run without a loudspeaker.</summary>
    public void Prepare()
    {
        if (!isRead)
            reading ??= StartReading();
    }

    protected virtual Task StartReading() => Workers.Run(Read);

    /// <summary>Reads the sound. A second caller waits for the first.</summary>
    public void Read()
    {
        lock (stretches)
        {
            if (isRead)
                return;

            try
            {
                Pack(Resources.Bytes(path) ?? []);
            }
            catch (Exception broken)
            {
                // Damaged packets make the decoder throw all kinds of exceptions.
                Log.Error($"The sound '{Path.GetFileNameWithoutExtension(path)}' is broken, its rest stays silent: {broken.Message}");
            }

            isRead = true;
        }
    }

    /// <summary>Fills a <see cref="Buffer"/> with a stretch and the pair that follows. Returns false if that is not read yet.</summary>
    public bool TryUnpack(int stretch, short[] buffer)
    {
        if (Volatile.Read(ref stretches[stretch]) is { } packed)
            PackedSamples.Unpack(packed, buffer);
        else if (isRead)
            Array.Clear(buffer);
        else
            return false;

        return true;
    }

    /// <summary>All stretches of the file in order, in a <see cref="Buffer"/> that may be the same each time.</summary>
    protected abstract IEnumerable<short[]> Stretches(byte[] file);

    protected static int Number(byte[] file, int at) => BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(at));

    private void Pack(byte[] file)
    {
        int count = 0;
        short[] last = Buffer, first = Buffer;
        foreach (short[] next in Stretches(file))
        {
            if (count == 0)
                next.CopyTo(first, 0);
            else
                Keep(StretchFrames, next);

            next.CopyTo(last, 0);
            count++;
        }

        // After its end, a loop goes on with its beginning.
        Keep(frames - (count - 1) * StretchFrames, first);

        void Keep(int length, short[] next)
        {
            next.AsSpan(0, 2).CopyTo(last.AsSpan(2 * length));
            Volatile.Write(ref stretches[count - 1], PackedSamples.Pack(last));
        }
    }

    /// <summary>A WAV file.</summary>
    private sealed class Effect(string path, byte[] header, long fileLength) : SoundClip(path, FramesOf(header, fileLength))
    {
        public const int HeaderBytes = 44;

        private const int FrameBytes = 4;

        protected override IEnumerable<short[]> Stretches(byte[] file)
        {
            short[] stretch = Buffer;
            for (int at = HeaderBytes; at < file.Length; at += StretchFrames * FrameBytes)
            {
                file.AsSpan(at, Math.Min(StretchFrames * FrameBytes, file.Length - at)).CopyTo(MemoryMarshal.AsBytes(stretch.AsSpan()));
                yield return stretch;
            }
        }

        private static int FramesOf(byte[] header, long fileLength)
        {
            if (fileLength < HeaderBytes + FrameBytes || !header.AsSpan(8).StartsWith("WAVEfmt "u8))
                throw new InvalidDataException("it is no sound file");
            if (Number(header, 24) != Rate || Number(header, 32) != (16 << 16 | FrameBytes))
                throw new InvalidDataException("it is not 16-bit stereo at 48 kHz");
            if (Number(header, 40) != fileLength - HeaderBytes)
                throw new InvalidDataException("it is not as long as it says");

            return (int)(fileLength - HeaderBytes) / FrameBytes;
        }
    }
}
