/*
 * Paints a tape into one array of pixels, column by column, and saves it as a PNG. Each column
 * stands for an equal share of the tape and writes only pixels with its own x, so the columns can
 * run in parallel without a lock. The wave fills the upper rows, and the spectrum around the
 * column's middle fills the rest.
 */
using SkiaSharp;

namespace Lexiglade.Content.Sounds;

/// <summary>Draws a sound: its wave above, below it which tones sound when. Lines mark the Gs, the key note of the game.</summary>
public static class SoundPicture
{
    private const int Width = 1400, WaveHeight = 90, TonesHeight = 560;
    private const double LowestPitch = 31, HighestPitch = 127;

    public static void Draw(Tape tape, string path)
    {
        var pixels = new SKColor[(WaveHeight + TonesHeight) * Width];
        Array.Fill(pixels, SKColors.Black);
        Parallel.For(0, Width, x =>
        {
            DrawWave(tape, pixels, x);
            DrawTones(tape, pixels, x);
        });

        using var bitmap = new SKBitmap(Width, WaveHeight + TonesHeight) { Pixels = pixels };
        using var file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    private static void DrawWave(Tape tape, SKColor[] pixels, int x)
    {
        // A column ends where the next begins, so no sample is skipped or counted twice. The
        // product needs a long: a minute has 2,880,000 samples, and times 1399 that overflows an
        // int.
        var (start, end) = ((int)((long)x * tape.Length / Width), (int)((long)(x + 1) * tape.Length / Width));
        double peak = 0;
        for (var i = start; i < end; i++)
            peak = Math.Max(peak, Math.Max(Math.Abs(tape.Left[i]), Math.Abs(tape.Right[i])));
        for (var y = WaveHeight - (int)(peak * WaveHeight); y < WaveHeight; y++)
            pixels[y * Width + x] = new SKColor(93, 185, 54);
    }

    private static void DrawTones(Tape tape, SKColor[] pixels, int x)
    {
        const int size = 8192;
        // Short sounds get 2048 samples, about 43 ms, to show quick changes; the price is bins of
        // 23 Hz instead of 6.
        var power = Spectrum.At(tape, (int)((x + 0.5) * tape.Length / Width), tape.Length < 4 * Tape.Rate ? size / 4 : size);
        var hertzPerBin = Tape.Rate / 2.0 / power.Length;
        for (var y = 0; y < TonesHeight; y++)
        {
            var pitch = HighestPitch - (HighestPitch - LowestPitch) * y / TonesHeight;
            var bin = Math.Min(power.Length - 1, (int)Math.Round(Note.Hertz(pitch) / hertzPerBin));
            var light = Math.Clamp(1 + 10 * Math.Log10(power[bin] + 1e-12) / 85, 0, 1); // 0 to -85 dB
            // Rows lie 0.17 of a pitch step apart, so a reach of 0.09 to either side hits at least
            // one row for each G.
            var line = Math.Abs(pitch - 12 * Math.Round((pitch - 31) / 12) - 31) < 0.09 ? 40 : 0;
            pixels[(WaveHeight + y) * Width + x] = new SKColor(
                (byte)Math.Max(line, 255 * Math.Min(1, light * 1.6)),
                (byte)Math.Max(line, 255 * light * light),
                (byte)Math.Max(line, 255 * Math.Max(0, 0.5 - Math.Abs(light - 0.4))));
        }
    }
}
