namespace Lexiglade.Content.Sounds;

/// <summary>The instruments that recipes can name. The ratios are those of the real bars, tines and bells.</summary>
public static class Orchestra
{
    private static readonly Dictionary<string, Instrument> Players = new()
    {
        // Rosewood bars are carved until their second tone is two octaves up and their third lies above three.
        ["marimba"] = new StruckBar
        {
            Partials = [new(1, 0.42, 1.1), new(3.98, 0.18, 0.30), new(9.6, 0.10, 0.10)],
            Softness = 0.14, Knock = 0.35, KnockFrequency = 700,
        },
        // A steel tine held at one end. The near twin of the first tone makes it float a little.
        ["kalimba"] = new StruckBar
        {
            Partials = [new(1, 0.36, 1.9), new(1.0012, 0.08, 2.6), new(2, 0.04, 0.9), new(6.27, 0.11, 0.22), new(17.5, 0.05, 0.06)],
            Softness = 0.07, Knock = 0.30, KnockFrequency = 420,
        },
        // The kalimba's tine with the thumb still near, which keeps quick runs clear.
        ["tine"] = new StruckBar
        {
            Partials = [new(1, 0.42, 1.0), new(2, 0.045, 0.5), new(6.27, 0.11, 0.18), new(17.5, 0.05, 0.06)],
            Softness = 0.07, Knock = 0.30, KnockFrequency = 420,
        },
        // A hollow block: a free bar's tones, stopped at once by the wood around it.
        ["wood"] = new StruckBar
        {
            Partials = [new(1, 0.45, 0.13), new(2.76, 0.16, 0.07), new(5.40, 0.05, 0.03)],
            Softness = 0.14, Knock = 0.30, KnockFrequency = 1200,
        },
        // A rim that swings like a wine glass.
        ["glass"] = new StruckBar
        {
            Partials = [new(1, 0.34, 2.2), new(1.0016, 0.10, 2.4), new(2.32, 0.06, 0.9), new(4.25, 0.02, 0.4)],
            Softness = 0.35,
        },
        // Hand bells are tuned to a twelfth; the minor third of church bells would sadden every chord of G major.
        ["bell"] = new StruckBar
        {
            Partials = [new(1, 0.28, 1.7), new(1.002, 0.08, 2.0), new(3, 0.07, 0.7), new(5.4, 0.02, 0.25)],
            Softness = 0.16, Knock = 0.08, KnockFrequency = 2500,
        },
        ["harp"] = new PluckedString { Ring = 2.2, Softness = 0.2 },
        ["bass"] = new PluckedString { Ring = 1.1, Softness = 1 },
        ["pad"] = new Pad { Darkness = 2.1 },
        // Comes and goes so slowly that nobody notices when.
        ["mist"] = new Pad { Darkness = 2.4, Swell = 2.8, Fade = 3.6 },
        ["breath"] = new Air { Width = 0.22 },
        ["leaves"] = new Air { Width = 0.9, Crackle = 0.8 },
        ["paper"] = new Air { Width = 1.1, Crackle = 0.25, Crest = 0.25 },
    };

    public static bool Has(string instrument) => Players.ContainsKey(instrument);

    /// <summary>Plays a recipe and brings it to its loudness: the finished sound.</summary>
    public static Tape Play(Recipe recipe)
    {
        const double ceiling = -3;
        var tape = Perform(recipe);
        tape.Scale(Decibels.ToGain(recipe.Loudness - Loudness.Of(tape, recipe.IsMusic)));
        Limiter.Apply(tape, Decibels.ToGain(ceiling), recipe.IsMusic);
        return tape;
    }

    /// <summary>Plays a recipe in its room, without setting the loudness.</summary>
    private static Tape Perform(Recipe recipe)
    {
        // No effect rings for longer than two seconds and a half; the harps and bells of the music do.
        var tail = recipe.IsMusic ? 7 : 3;
        var chance = new Random(recipe.Name.Aggregate(7, (seed, letter) => unchecked(seed * 31 + letter)));
        var length = Tape.Samples(recipe.Length + tail);
        var (tape, sent, played) = (new Tape(length), new Tape(length), new Tape(length));

        foreach (var (voice, notes) in recipe.Staves)
        {
            played.Clear();
            foreach (var note in notes)
                Players[voice.Instrument].Play(recipe.IsMusic ? ByHand(note, chance) : note, played, chance);

            var (left, right) = Tape.Seat(voice.Pan);
            var level = (float)Decibels.ToGain(voice.Level);
            var near = level * (1 - (float)voice.Far * 0.5f);
            var far = level * (float)voice.Far;
            tape.Add(played, left * near, right * near);
            sent.Add(played, left * far, right * far);
        }
        Room.Answer(sent, tape, recipe.Room);
        return recipe.IsMusic ? tape.Loop(MusicFile.LoopLength(recipe.Length)) : tape.Trim();
    }

    /// <summary>Changes a note's start and strength a little, because no person plays as exactly as a machine.</summary>
    private static Note ByHand(Note note, Random chance) => note with
    {
        Start = note.Start + 0.012 * chance.NextDouble(),
        Strength = note.Strength * (0.9 + 0.2 * chance.NextDouble()),
    };
}
