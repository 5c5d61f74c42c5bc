using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>Rows of pixels in memory that someone else owns; <paramref name="Pitch"/> is in bytes.</summary>
internal readonly unsafe record struct Pixels(nint Address, int Pitch)
{
    /// <summary>The only format for which Skia has quick loops on the CPU.</summary>
    public static SKImageInfo Format(int width, int height) => new(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);

    public uint* At(int x, int y) => (uint*)(Address + (nint)y * Pitch) + x;

    /// <summary>Returns the first pixels as a span. The rows must follow each other without a gap.</summary>
    public Span<uint> All(int count) => new((void*)Address, count);

    /// <summary>Returns the same memory, with its first pixel as the upper left corner of a box.</summary>
    public Pixels For(in SKRectI box) => this with { Address = (nint)At(-box.Left, -box.Top) };
}
