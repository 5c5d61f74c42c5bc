/*
 * Measures power by frequency around one moment of a tape. At fades a stretch of samples in and
 * out, packs both sides into one complex signal, lets Transform replace it with its spectrum in
 * place, and then adds up the power of both sides. The size must be a power of two, because
 * Transform halves and doubles its way through it.
 */
namespace Lexiglade.Content.Sounds;

/// <summary>Which frequencies a sound holds, by a fast Fourier transform.</summary>
public static class Spectrum
{
    /// <summary>The power of each frequency from 0 to half the sample rate, of both sides together, around one moment.</summary>
    public static double[] At(Tape tape, int middle, int size)
    {
        var (real, imaginary) = (new double[size], new double[size]);
        for (var i = 0; i < size; i++)
        {
            // Places before the start or after the end of the tape stay zero, so they count as
            // silence.
            var at = middle - size / 2 + i;
            if (at < 0 || at >= tape.Length)
                continue;
            // One transform serves both sides: left as the real part, right as the imaginary one.
            var window = 0.5 - 0.5 * Math.Cos(2 * Math.PI * i / size);
            (real[i], imaginary[i]) = (tape.Left[at] * window, tape.Right[at] * window);
        }

        Transform(real, imaginary);
        var power = new double[size / 2];
        // Bins i and size - i together hold twice the power of both sides, hence the half. The
        // window leaves a full sine a height of size / 4, so 16 / size² brings it to 1 on one
        // side. Bin 0 has no such mirror and stays 0.
        for (var i = 1; i < power.Length; i++)
            power[i] = (Square(real[i], imaginary[i]) + Square(real[size - i], imaginary[size - i])) / 2 * 16 / ((double)size * size);
        return power;
    }

    private static double Square(double a, double b) => a * a + b * b;

    private static void Transform(double[] real, double[] imaginary)
    {
        var size = real.Length;
        // Puts the samples in bit-reversed order, with j as the mirror of i: for size 8, 1 goes to
        // 4 and 3 to 6.
        for (int i = 1, j = 0; i < size; i++)
        {
            var bit = size >> 1;
            for (; (j & bit) != 0; bit >>= 1)
                j ^= bit;
            j ^= bit;
            // Swaps only when i is the smaller, or the second visit would undo the first.
            if (i < j)
                (real[i], real[j], imaginary[i], imaginary[j]) = (real[j], real[i], imaginary[j], imaginary[i]);
        }

        for (var span = 2; span <= size; span <<= 1)
        {
            for (var k = 0; k < span / 2; k++)
            {
                var (sin, cos) = Math.SinCos(-2 * Math.PI * k / span);
                for (var low = k; low < size; low += span)
                {
                    // Both turned values are needed before either place is overwritten.
                    var high = low + span / 2;
                    var turnedReal = real[high] * cos - imaginary[high] * sin;
                    var turnedImaginary = real[high] * sin + imaginary[high] * cos;
                    (real[high], imaginary[high]) = (real[low] - turnedReal, imaginary[low] - turnedImaginary);
                    (real[low], imaginary[low]) = (real[low] + turnedReal, imaginary[low] + turnedImaginary);
                }
            }
        }
    }
}
