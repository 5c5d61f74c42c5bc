using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Lexiglade.Engine;

/// <summary>The samples of one sound, shared by all voices that play it: 16 bits, left and right in turn, 48,000 pairs a second.</summary>
internal abstract class SoundClip
{
    public const int Rate = 48_000;

    /// <summary>The length in pairs of samples.</summary>
    public abstract int Frames { get; }

    /// <summary>All samples that can be played so far; music grows to its length while it is unpacked.</summary>
    public abstract ReadOnlySpan<short> Samples { get; }

    /// <summary>Begins whatever has to be done before the sound can be heard. A run without a loudspeaker never asks for it.</summary>
    public virtual void Prepare()
    {
    }

    /// <exception cref="InvalidDataException">The file is damaged, or of a kind that the build does not make.</exception>
    public static SoundClip Read(string name, byte[] file) =>
        file.AsSpan().StartsWith(MusicClip.Mark) ? new MusicClip(name, file) : new Effect(file);

    /// <summary>A WAV file, played from the bytes as they were read.</summary>
    private sealed class Effect : SoundClip
    {
        private const int HeaderBytes = 44;
        private const int FrameBytes = 4;

        private readonly byte[] file;

        public Effect(byte[] file)
        {
            if (file.Length < HeaderBytes + FrameBytes || !file.AsSpan(8).StartsWith("WAVEfmt "u8))
                throw new InvalidDataException("it is no sound file");
            if (Number(file, 24) != Rate || Number(file, 32) != (16 << 16 | FrameBytes))
                throw new InvalidDataException("it is not 16-bit stereo at 48 kHz");
            if (Number(file, 40) != file.Length - HeaderBytes)
                throw new InvalidDataException("it is not as long as it says");

            this.file = file;
        }

        public override int Frames => (file.Length - HeaderBytes) / FrameBytes;

        public override ReadOnlySpan<short> Samples => MemoryMarshal.Cast<byte, short>(file.AsSpan(HeaderBytes, Frames * FrameBytes));

        private static int Number(byte[] file, int at) => BinaryPrimitives.ReadInt32LittleEndian(file.AsSpan(at));
    }
}
