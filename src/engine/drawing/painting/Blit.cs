/*
 * Blends rows of 32-bit premultiplied pixels straight in memory, eight or four at a time, with the
 * rest of a row done singly. Copy and Smooth draw pictures, WashRow lays one colour over a row,
 * and FadeRow mixes a drawn row back into its ground. Where blending is needed, the small helpers
 * at the end widen the bytes to 16 bits, multiply, round and pack them again. Rows are raw
 * pointers, so callers must pass clips and widths that lie inside the target.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>Draws pictures and colours over pixels in memory, two to six times as fast as Skia does on the CPU.</summary>
/// <remarks>A pixel gets the same colour whatever the clip. Colours are premultiplied, and factors run from 0 to 256.</remarks>
internal static unsafe class Blit
{
    /// <summary>
    /// Hot has the loops compiled with full optimization at once, instead of starting with a slower
    /// version.
    /// </summary>
    private const MethodImplOptions Inline = MethodImplOptions.AggressiveInlining, Hot = MethodImplOptions.AggressiveOptimization;
    private const uint AlphaBits = 0xFF000000;

    /// <summary>Positions in a picture are counted in this fraction of a pixel.</summary>
    private const int One = 1 << 16;

    /// <summary>The weights of the two upper and the two lower pixels around a point, for 16 x 16 points between them.</summary>
    private static readonly Vector128<ushort>[] Weights = [.. Enumerable.Range(0, 512).Select(Weight)];

    /// <summary>Draws a picture that lies on whole pixels, mirrored or not.</summary>
    [MethodImpl(Hot)]
    public static void Copy(Pixels target, SKRectI clip, Picture picture, in Matrix3x2 place, SKColor tint)
    {
        // The place may only shift by whole pixels and mirror, since nothing but the signs of M11
        // and M22 and the two shifts is read.
        bool mirrored = place.M11 < 0, plain = tint == SKColors.White;
        // A mirrored row counts down through the picture. With M31 = 10 and clip.Left = 6 it
        // starts at column 10 - 1 - 6 = 3 and goes on to 2, 1, 0.
        int x = mirrored ? (int)place.M31 - 1 - clip.Left : clip.Left - (int)place.M31, width = clip.Width;
        var factors = Factors(tint);
        var wideFactors = Vector256.Create(factors, factors);
        for (int y = clip.Top; y < clip.Bottom; y++)
        {
            uint* from = picture.Pixels.At(x, place.M22 < 0 ? (int)place.M32 - 1 - y : y - (int)place.M32), to = target.At(clip.Left, y);
            int i = 0;
            // An untinted opaque row hides its ground completely, so it needs no blending.
            if (plain && picture.IsOpaque && !mirrored)
            {
                NativeMemory.Copy(from, to, (nuint)width * sizeof(uint));
                continue;
            }

            for (; i + 8 <= width && !mirrored; i += 8)
            {
                var eight = Vector256.Load(from + i);
                // Eight opaque pixels replace the ground, and eight empty ones leave it alone.
                // Only the other groups pay for reading the target and blending.
                if (plain && (eight & Vector256.Create(AlphaBits)) == Vector256.Create(AlphaBits))
                {
                    eight.Store(to + i);
                }
                else if (eight != Vector256<uint>.Zero)
                {
                    OverEight(Low(eight) * wideFactors >>> 8, High(eight) * wideFactors >>> 8, to + i);
                }
            }

            for (; i + 4 <= width; i += 4)
            {
                // Mirrored, pixel i comes from from[-i], so the load begins three pixels further
                // left and the shuffle reverses the four.
                var four = mirrored
                    ? Vector128.Shuffle(Vector128.Load(from - i - 3), Vector128.Create(3u, 2, 1, 0))
                    : Vector128.Load(from + i);
                if (plain && (four & Vector128.Create(AlphaBits)) == Vector128.Create(AlphaBits))
                    four.Store(to + i);
                else if (four != Vector128<uint>.Zero)
                    OverFour(Low(four) * factors >>> 8, High(four) * factors >>> 8, to + i);
            }

            for (; i < width; i++)
                OverOne(Wide(from[mirrored ? -i : i]) * factors >>> 8, to + i);
        }
    }

    /// <summary>Draws a picture that is turned, scaled or between pixels, with smoothing.</summary>
    [MethodImpl(Hot)]
    public static void Smooth(Pixels target, SKRectI clip, Picture picture, in Matrix3x2 place, SKColor tint)
    {
        // The comparison is negated so that NaN is refused as well. The limit of 16383 keeps both
        // steps within an int once they are multiplied by One.
        if (!Matrix3x2.Invert(place, out var back) || !(Math.Abs(back.M11) + Math.Abs(back.M12) < short.MaxValue / 2))
            return;

        int stepU = (int)(back.M11 * One), stepV = (int)(back.M12 * One);
        var factors = Factors(tint);
        for (int y = clip.Top; y < clip.Bottom; y++)
        {
            // The position is that of the window's left edge, so that it does not depend on the clip.
            float right = .5f - place.M31, down = y + .5f - place.M32;
            // Half a pixel is taken off so that a whole u means the middle of a picture pixel.
            // Then u >> 16 is the left one of the two pixels to mix, and the lower bits say how
            // far to go towards the right one.
            long u = (long)((back.M11 * right + back.M21 * down - .5f) * One), v = (long)((back.M12 * right + back.M22 * down - .5f) * One);
            int first = clip.Left, last = clip.Right - 1;
            // The limit keeps u >> 16 at Width - 2 or less, because SmoothRow also reads the pixel
            // to the right, and likewise the row below. A picture one pixel wide or high therefore
            // draws nothing.
            KeepWithin(u, stepU, (picture.Bounds.Width - 1) * One - 1, ref first, ref last);
            KeepWithin(v, stepV, (picture.Bounds.Height - 1) * One - 1, ref first, ref last);
            if (first > last)
                continue;

            var start = ((int)(u + (long)stepU * first), (int)(v + (long)stepV * first));
            SmoothRow(target.At(first, y), last - first + 1, picture.Pixels, start, (stepU, stepV), factors);
        }
    }

    [MethodImpl(Hot)]
    public static void WashRow(uint* to, int width, SKColor color)
    {
        // At full alpha the straight colour equals the premultiplied one and can be stored as it
        // is.
        if (color.Alpha == 255)
        {
            new Span<uint>(to, width).Fill((uint)color);
            return;
        }

        var wide = Vector128.Create((ushort)255) * Factors(color) >>> 8;
        var wider = Vector256.Create(wide, wide);
        int i = 0;
        for (; i + 8 <= width; i += 8)
            OverEight(wider, wider, to + i);

        for (; i + 4 <= width; i += 4)
            OverFour(wide, wide, to + i);

        for (; i < width; i++)
            OverOne(wide, to + i);
    }

    /// <summary>Fades what was drawn over a ground. The opacity or the stencil gives the share of each drawn pixel that stays.</summary>
    [MethodImpl(Hot)]
    public static void FadeRow(uint* drawn, uint* ground, int width, byte opacity, uint* stencil, bool outside)
    {
        // Flipping the alpha bits turns a share a into 255 - a.
        var flip = Vector128.Create(outside ? AlphaBits : 0);
        var shares = Vector128.Create((uint)opacity << 24);
        int i = 0;
        for (; i + 4 <= width; i += 4)
        {
            Vector128<uint> above = Vector128.Load(drawn + i), below = Vector128.Load(ground + i);
            // Mixing equal colours changes nothing, so places where nothing was drawn are skipped.
            if (above == below)
                continue;

            // A stencil replaces the opacity; the two are not combined.
            if (stencil != null)
                shares = Vector128.Load(stencil + i) ^ flip;

            Pack(Mix(Low(above), Low(below), Low(shares)), Mix(High(above), High(below), High(shares))).Store(drawn + i);
        }

        for (; i < width; i++)
        {
            var mixed = Mix(Wide(drawn[i]), Wide(ground[i]), stencil == null ? Low(shares) : Wide(stencil[i] ^ flip.ToScalar()));
            drawn[i] = Pack(mixed, mixed).ToScalar();
        }
    }

    [MethodImpl(Hot)]
    private static void SmoothRow(uint* to, int count, Pixels from, (int U, int V) start, (int U, int V) step, Vector128<ushort> factors)
    {
        var (u, v) = start;
        fixed (Vector128<ushort>* weights = Weights)
        {
            for (uint* end = to + count; to < end; to++, u += step.U, v += step.V)
            {
                byte* near = (byte*)from.At(u >> 16, v >> 16);
                // Each read of 8 bytes takes two neighbouring pixels: one pair from this row, one
                // from the row below.
                ulong upper = *(ulong*)near, lower = *(ulong*)(near + from.Pitch);
                if ((upper | lower) == 0)
                    continue;

                // The top four bits of each fraction choose the weights. A quarter across and half
                // down gives x = 4 and y = 8, so entries 264 and 265.
                var weight = weights + ((v >> 12 & 15) << 5 | (u >> 12 & 15) << 1);
                var sides = Wide(upper) * weight[0] + Wide(lower) * weight[1];
                // Each half of the sides holds one column, so adding the swapped halves sums all
                // four pixels. Their weights add up to 256, which the shift takes out again.
                var pixel = (sides + Vector128.Shuffle(sides.AsUInt64(), Vector128.Create(1ul, 0)).AsUInt16()) >>> 8;
                OverOne(pixel * factors >>> 8, to);
            }
        }
    }

    /// <summary>Narrows first..last to the places x where 0 ≤ at + step x ≤ most.</summary>
    private static void KeepWithin(long at, int step, int most, ref int first, ref int last)
    {
        // Measuring from the other limit turns a falling position into a rising one within the
        // same range.
        if (step < 0)
            (at, step) = (most - at, -step);

        // Here no x from 0 on fits, so the range is made empty. Otherwise first is rounded up and
        // last down: at = -5, step = 2 and most = 9 give 3 to 7, the positions 1 to 9.
        if (at > most || (step == 0 && at < 0))
            last = -1;
        else if (step > 0)
            (first, last) = ((int)Math.Clamp((step - 1 - at) / step, first, int.MaxValue), (int)Math.Min(last, (most - at) / step));
    }

    private static Vector128<ushort> Weight(int index)
    {
        // For x = 4 and y = 8, the upper and the lower entry each hold 12 x 8 = 96 for the left
        // pixel and 4 x 8 = 32 for the right one, 256 in all.
        int x = index >> 1 & 15, y = index >> 5, row = index % 2 == 0 ? 16 - y : y;
        return Vector128.Create(Vector64.Create((ushort)((16 - x) * row)), Vector64.Create((ushort)(x * row)));
    }

    [MethodImpl(Inline)]
    private static Vector128<ushort> Factors(SKColor tint)
    {
        var straight = Low(Vector128.Create((uint)tint));
        // The alpha is set to 255 before the product, so that its lane ends up as the tint's own
        // alpha.
        var premultiplied = By255(Low(Vector128.Create((uint)tint | AlphaBits)) * Alphas(straight));
        // Stretches 255 to 256, so that multiplying and dropping 8 bits leaves a colour unchanged
        // under a white tint. The largest product, 255 x 256, still fits into 16 bits.
        return premultiplied + (premultiplied >>> 7);
    }

    [MethodImpl(Inline)]
    private static void OverFour(Vector128<ushort> low, Vector128<ushort> high, uint* to)
    {
        var below = Vector128.Load(to);
        Pack(Over(low, Low(below)), Over(high, High(below))).Store(to);
    }

    [MethodImpl(Inline)]
    private static void OverEight(Vector256<ushort> low, Vector256<ushort> high, uint* to)
    {
        var below = Vector256.Load(to);
        Vector256.NarrowWithSaturation(Over(low, Low(below)), Over(high, High(below))).AsUInt32().Store(to);
    }

    [MethodImpl(Inline)]
    private static void OverOne(Vector128<ushort> pixel, uint* to)
    {
        var result = Over(pixel, Wide(*to));
        *to = Pack(result, result).ToScalar();
    }

    /// <summary>
    /// The ground keeps a share of 255 minus the upper alpha. As no premultiplied channel exceeds
    /// its alpha, the sum stays within 255.
    /// </summary>
    [MethodImpl(Inline)]
    private static Vector128<ushort> Over(Vector128<ushort> above, Vector128<ushort> below) =>
        above + By255(below * (Alphas(above) ^ Vector128.Create((ushort)255)));

    [MethodImpl(Inline)]
    private static Vector256<ushort> Over(Vector256<ushort> above, Vector256<ushort> below)
    {
        var alphas = Vector256.Shuffle(above, Vector256.Create((ushort)3, 3, 3, 3, 7, 7, 7, 7, 11, 11, 11, 11, 15, 15, 15, 15));
        var product = below * (alphas ^ Vector256.Create((ushort)255)) + Vector256.Create((ushort)128);
        return above + ((product + (product >>> 8)) >>> 8);
    }

    /// <summary>
    /// With a share of 64, a drawn 200 over a ground of 100 becomes (200 x 64 + 100 x 191) / 255 =
    /// 125.
    /// </summary>
    [MethodImpl(Inline)]
    private static Vector128<ushort> Mix(Vector128<ushort> above, Vector128<ushort> below, Vector128<ushort> shares) =>
        By255(above * Alphas(shares) + below * (Alphas(shares) ^ Vector128.Create((ushort)255)));

    /// <summary>
    /// Divides by 255 with rounding but without a division: 255 x 128 = 32640 becomes 32768, and
    /// (32768 + 128) &gt;&gt; 8 = 128. Products up to 255 x 255 do not overflow.
    /// </summary>
    [MethodImpl(Inline)]
    private static Vector128<ushort> By255(Vector128<ushort> product)
    {
        product += Vector128.Create((ushort)128);
        return (product + (product >>> 8)) >>> 8;
    }

    [MethodImpl(Inline)]
    private static Vector128<ushort> Alphas(Vector128<ushort> two) =>
        Vector128.Shuffle(two, Vector128.Create((ushort)3, 3, 3, 3, 7, 7, 7, 7));

    /// <summary>
    /// A single pixel may be passed too; the second one is then zero.
    /// </summary>
    [MethodImpl(Inline)]
    private static Vector128<ushort> Wide(ulong two) => Vector128.WidenLower(Vector128.CreateScalarUnsafe(two).AsByte());

    [MethodImpl(Inline)]
    private static Vector128<ushort> Low(Vector128<uint> four) => Vector128.WidenLower(four.AsByte());

    [MethodImpl(Inline)]
    private static Vector128<ushort> High(Vector128<uint> four) => Vector128.WidenUpper(four.AsByte());

    [MethodImpl(Inline)]
    private static Vector256<ushort> Low(Vector256<uint> eight) => Vector256.WidenLower(eight.AsByte());

    [MethodImpl(Inline)]
    private static Vector256<ushort> High(Vector256<uint> eight) => Vector256.WidenUpper(eight.AsByte());

    [MethodImpl(Inline)]
    private static Vector128<uint> Pack(Vector128<ushort> low, Vector128<ushort> high) =>
        Vector128.NarrowWithSaturation(low, high).AsUInt32();
}
