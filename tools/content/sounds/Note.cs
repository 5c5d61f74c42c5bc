namespace Lexiglade.Content.Sounds;

/// <summary>One touch of an instrument. Pitches count semitones, 69 is the A of 440 Hz; strength runs from 0 to 1.</summary>
public readonly record struct Note(double Start, double Length, double Pitch, double EndPitch, double Strength)
{
    public double Frequency => Hertz(Pitch);

    public static double Hertz(double pitch) => 440 * Math.Pow(2, (pitch - 69) / 12);

    /// <summary>Reads a name such as G4, F#3 or Eb5.</summary>
    public static bool TryPitch(string name, out int pitch)
    {
        pitch = 0;
        var step = name.Length < 2 ? -1 : "C D EF G A B".IndexOf(char.ToUpperInvariant(name[0]));
        if (step < 0 || !char.IsAsciiDigit(name[^1]))
            return false;

        var bend = name[1..^1] switch { "" => 0, "#" => 1, "b" => -1, _ => 99 };
        pitch = 12 * (name[^1] - '0' + 1) + step + bend;
        return bend != 99;
    }
}
