namespace Lexiglade.Content.Sounds;

/// <summary>A soft choir of three slightly different voices that swells and fades.</summary>
public sealed class Pad : Instrument
{
    private const int CycleLength = 2048;

    // The middle voice leads; with three equal ones the chord would throb.
    private static readonly (double Cents, double Pan, double Level)[] Choir = [(-4.5, -0.9, 0.35), (0, 0, 1), (5.1, 0.9, 0.35)];

    public double Swell { get; init; } = 0.9;
    public double Fade { get; init; } = 1.6;

    /// <summary>How quickly the overtones get weaker; 1 is a reed organ, 3 a flute.</summary>
    public double Darkness { get; init; } = 2;

    public override void Play(Note note, Tape tape, Random chance)
    {
        var cycle = Cycle(note.Frequency);
        var start = Tape.Samples(note.Start);
        var end = Math.Min(tape.Length, start + Tape.Samples(note.Length + Fade));
        var swell = Math.Min(Swell, note.Length);

        foreach (var (cents, pan, loudness) in Choir)
        {
            var (left, right) = Tape.Seat(pan);
            var step = Note.Hertz(note.Pitch + cents / 100) * CycleLength / Tape.Rate;
            var at = chance.NextDouble() * CycleLength;
            for (var i = start; i < end; i++)
            {
                var whole = (int)at;
                var sample = cycle[whole] + (at - whole) * (cycle[whole + 1] - cycle[whole]);
                at += step;
                if (at >= CycleLength)
                    at -= CycleLength;

                var seconds = (i - start) / (double)Tape.Rate;
                var level = Smooth(seconds / swell) * Smooth((note.Length + Fade - seconds) / Fade);
                var now = (float)(0.12 * loudness * note.Strength * level * sample);
                tape.Left[i] += now * left;
                tape.Right[i] += now * right;
            }
        }
    }

    /// <summary>One period of the tone. Overtones above 4 kHz are left out: they would hiss, or fold back as false notes.</summary>
    private double[] Cycle(double frequency)
    {
        var cycle = new double[CycleLength + 1];
        for (var overtone = 1; overtone * frequency < 4000 && overtone <= 12; overtone++)
            for (var i = 0; i <= CycleLength; i++)
                cycle[i] += Math.Sin(2 * Math.PI * overtone * i / CycleLength) / Math.Pow(overtone, Darkness);
        return cycle;
    }

    private static double Smooth(double share) =>
        share >= 1 ? 1 : share <= 0 ? 0 : share * share * (3 - 2 * share);
}
