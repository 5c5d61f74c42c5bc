namespace Lexiglade.Content.Sounds;

/// <summary>A string as a loop of sound: the pluck runs round and round, and each round takes a little of its brightness.</summary>
public sealed class PluckedString : Instrument
{
    /// <summary>Seconds until the A of 440 Hz has faded by 60 dB.</summary>
    public double Ring { get; init; } = 2;

    /// <summary>From 0 (wire, plucked with a nail) to 1 (gut, plucked with the thumb).</summary>
    public double Softness { get; init; } = 0.5;

    public override void Play(Note note, Tape tape, Random chance)
    {
        var (left, right) = SeatOf(note);
        var period = Tape.Rate / note.Frequency;
        var dulling = 0.15 + 0.35 * Softness;

        // The dulling filter takes its own share of a round; an all-pass adds the fraction of a sample that a buffer can't hold.
        var length = (int)(period - dulling - 0.3);
        var fraction = period - dulling - length;
        var allPass = (1 - fraction) / (1 + fraction);
        var ring = Ring * Math.Sqrt(440 / note.Frequency);
        var loss = Math.Pow(0.001, 1 / (note.Frequency * ring));

        var loop = Pluck(length, note);
        var start = Tape.Samples(note.Start);

        // After twice its ring a string is 120 dB down; going on would only cost time.
        var end = Math.Min(tape.Length, start + Tape.Samples(2 * ring));
        double lastOut = 0, lastDull = 0, lastPassed = 0;
        for (int i = start, at = 0; i < end; i++, at = at + 1 == length ? 0 : at + 1)
        {
            var now = loop[at];
            var dull = loss * ((1 - dulling) * now + dulling * lastOut);
            var passed = allPass * (dull - lastPassed) + lastDull;
            (lastOut, lastDull, lastPassed) = (now, dull, passed);
            loop[at] = passed;

            tape.Left[i] += (float)now * left;
            tape.Right[i] += (float)now * right;
        }
    }

    /// <summary>
    /// One round of the string as it is let go. Overtones with a node under the finger are missing, and a soft or gentle finger rounds
    /// off the high ones.
    /// </summary>
    private double[] Pluck(int length, Note note)
    {
        const double place = 0.21;
        var rounding = (0.04 + 0.5 * Softness) * (1.5 - 0.5 * note.Strength);
        var shape = new double[length];
        for (var overtone = 1; overtone * note.Frequency < 8000 && overtone * rounding < 9; overtone++)
        {
            var level = 0.5 * note.Strength * Math.Sin(Math.PI * overtone * place) / overtone * Math.Exp(-rounding * (overtone - 1));
            for (var i = 0; i < length; i++)
                shape[i] += level * Math.Sin(2 * Math.PI * overtone * i / length);
        }
        return shape;
    }
}
