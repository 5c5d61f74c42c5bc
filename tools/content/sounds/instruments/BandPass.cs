namespace Lexiglade.Content.Sounds;

/// <summary>Lets the neighbourhood of one frequency through. It stays steady while the frequency glides.</summary>
public struct BandPass(double width)
{
    private double low, band;

    /// <summary><paramref name="frequency"/> in hertz; the width given at the start is a share of it.</summary>
    public double Next(double input, double frequency)
    {
        var g = Math.Tan(Math.PI * Math.Min(frequency, 20000) / Tape.Rate);
        var high = (input - (width + g) * band - low) / (1 + g * (width + g));
        var middle = g * high + band;
        band = middle + g * high;
        var bottom = g * middle + low;
        low = bottom + g * middle;
        return middle * width;
    }
}
