namespace Lexiglade.Content.Sounds;

/// <summary>One way in which a bar, tine or bell swings.</summary>
/// <param name="Ratio">Its frequency, as a multiple of the note.</param>
/// <param name="Level">How much of a sharp blow goes into it.</param>
/// <param name="Ring">Seconds until it has faded by 60 dB, for the A of 440 Hz.</param>
public readonly record struct Partial(double Ratio, double Level, double Ring);

/// <summary>
/// Bars, tines, glasses and bells: each partial is a resonator, and one soft push from the mallet sets them all swinging.
/// </summary>
public sealed class StruckBar : Instrument
{
    public required Partial[] Partials { get; init; }

    /// <summary>How long the mallet touches, in periods of the note. A longer touch leaves the high partials asleep.</summary>
    public double Softness { get; init; } = 0.25;

    /// <summary>The dry sound of the mallet itself: loudness and frequency.</summary>
    public double Knock { get; init; }
    public double KnockFrequency { get; init; } = 900;

    public override void Play(Note note, Tape tape, Random chance)
    {
        var (left, right) = SeatOf(note);
        var start = Tape.Samples(note.Start);
        var push = Push(Softness * (1.5 - 0.5 * note.Strength) / note.Frequency, note.Strength);

        foreach (var partial in Partials)
        {
            var frequency = note.Frequency * partial.Ratio;
            if (frequency > 16000)
                continue;

            // Small bars lose their swing faster than big ones.
            var ring = partial.Ring * Math.Pow(440 / note.Frequency, 0.6);
            var turn = 2 * Math.PI * frequency / Tape.Rate;
            var decay = Math.Pow(0.001, 1 / (ring * Tape.Rate));
            var (feedback1, feedback2) = (2 * decay * Math.Cos(turn), decay * decay);
            var drive = partial.Level * Math.Sin(turn);
            var end = Math.Min(tape.Length, start + Tape.Samples(1.4 * ring) + push.Length);

            double last = 0, beforeLast = 0;
            for (var i = start; i < end; i++)
            {
                var force = i - start < push.Length ? push[i - start] * drive : 0;
                var now = force + feedback1 * last - feedback2 * beforeLast;
                (last, beforeLast) = (now, last);
                tape.Left[i] += (float)now * left;
                tape.Right[i] += (float)now * right;
            }
        }

        if (Knock > 0)
            AddKnock(note, tape, chance, start, left, right);
    }

    /// <summary>The mallet's force over time, a smooth hump whose sum is the strength of the blow.</summary>
    private static double[] Push(double seconds, double strength)
    {
        var push = new double[Math.Max(3, Tape.Samples(seconds))];
        for (var i = 0; i < push.Length; i++)
            push[i] = strength * (1 - Math.Cos(2 * Math.PI * (i + 0.5) / push.Length)) / push.Length;
        return push;
    }

    private void AddKnock(Note note, Tape tape, Random chance, int start, float left, float right)
    {
        const double seconds = 0.03;
        var filter = new BandPass(0.9);
        var end = Math.Min(tape.Length, start + Tape.Samples(seconds));
        for (var i = start; i < end; i++)
        {
            var passed = (i - start) / (seconds * Tape.Rate);
            // Rises for a moment as well: noise that starts at once would tick.
            var shape = Math.Min(1, passed * 20) * Math.Pow(1 - passed, 4);
            var now = (float)(Knock * note.Strength * shape * filter.Next(Noise(chance), KnockFrequency));
            tape.Left[i] += now * left;
            tape.Right[i] += now * right;
        }
    }
}
