namespace Lexiglade.Content.Sounds;

/// <summary>Keeps peaks below a ceiling. Lowers the volume smoothly around them, which does not distort the wave.</summary>
public static class Limiter
{
    private const double LeanSeconds = 0.006;

    public static void Apply(Tape tape, double ceiling, bool loops)
    {
        if (tape.Peak <= ceiling)
            return;

        var volume = new float[tape.Length];
        Array.Fill(volume, 1);
        var lean = Tape.Samples(LeanSeconds);
        for (var i = 0; i < tape.Length; i++)
        {
            var peak = Math.Max(Math.Abs(tape.Left[i]), Math.Abs(tape.Right[i]));
            if (peak <= ceiling)
                continue;

            var cut = 1 - ceiling / peak;
            for (var offset = -lean; offset <= lean; offset++)
            {
                // In a loop, the lower volume around a peak at the end continues at the beginning.
                var at = loops ? (i + offset + tape.Length) % tape.Length : i + offset;
                if (at < 0 || at >= tape.Length)
                    continue;
                var dent = 0.5 + 0.5 * Math.Cos(Math.PI * offset / lean);
                volume[at] = Math.Min(volume[at], (float)(1 - cut * dent));
            }
        }

        for (var i = 0; i < tape.Length; i++)
        {
            tape.Left[i] *= volume[i];
            tape.Right[i] *= volume[i];
        }
    }
}
