namespace Lexiglade.Content.Sounds;

/// <summary>Moving air: breath, wind, rustling leaves and sliding paper. The note is the colour of the noise, and it may glide.</summary>
public sealed class Air : Instrument
{
    /// <summary>The width of the noise as a share of its frequency; narrow air whistles.</summary>
    public double Width { get; init; } = 0.5;

    /// <summary>From 0 (an even stream) to 1 (single leaves).</summary>
    public double Crackle { get; init; }

    /// <summary>The moment of greatest loudness, as a share of the note.</summary>
    public double Crest { get; init; } = 0.35;

    public override void Play(Note note, Tape tape, Random chance)
    {
        var start = Tape.Samples(note.Start);
        var length = Tape.Samples(note.Length);
        foreach (var side in new[] { tape.Left, tape.Right })
        {
            var (first, second) = (new BandPass(Width), new BandPass(Width));
            double leaf = 0;
            for (var i = 0; i < length && start + i < tape.Length; i++)
            {
                var passed = (double)i / length;
                var frequency = Note.Hertz(note.Pitch + passed * (note.EndPitch - note.Pitch));

                // About 90 leaves a second touch another one, each for a few milliseconds.
                leaf = chance.NextDouble() < 90.0 / Tape.Rate ? 0.4 + chance.NextDouble() : leaf * 0.9965;
                var stream = 1 - Crackle + Crackle * 2 * leaf;
                var level = passed < Crest ? passed / Crest : (1 - passed) / (1 - Crest);
                var now = second.Next(first.Next(Noise(chance) * stream, frequency), frequency);
                side[start + i] += (float)(1.5 * note.Strength * level * level * now / Math.Sqrt(Width));
            }
        }
    }
}
