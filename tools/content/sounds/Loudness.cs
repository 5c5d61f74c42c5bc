namespace Lexiglade.Content.Sounds;

/// <summary>Loudness as people hear it, in LUFS, after ITU-R BS.1770.</summary>
public static class Loudness
{
    private const double BlockSeconds = 0.4;
    private const int StepsPerBlock = 4;

    /// <summary>Returns the loudness of all the music, but of an effect's loudest moment only, because most effects are short.</summary>
    public static double Of(Tape tape, bool isMusic) => isMusic ? Overall(tape) : ToLufs(Blocks(tape).Max());

    /// <summary>Silence and very soft moments between phrases are left out.</summary>
    private static double Overall(Tape tape)
    {
        var heard = Blocks(tape).Where(power => ToLufs(power) > -70).ToArray();
        if (heard.Length == 0)
            return double.NegativeInfinity;
        var gate = ToLufs(heard.Average()) - 10;
        return ToLufs(heard.Where(power => ToLufs(power) > gate).Average());
    }

    private static double ToLufs(double power) => -0.691 + 10 * Math.Log10(power + 1e-12);

    private static double[] Blocks(Tape tape)
    {
        var step = Tape.Samples(BlockSeconds / StepsPerBlock);
        var steps = new double[tape.Length / step + StepsPerBlock];
        foreach (var side in new[] { tape.Left, tape.Right })
        {
            // The first filter raises high tones, as a listener's head does. The second lowers the deepest ones, as the ear does.
            var head = new Filter(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585);
            var ear = new Filter(1, -2, 1, -1.99004745483398, 0.99007225036621);
            for (var i = 0; i < side.Length; i++)
            {
                var heard = ear.Next(head.Next(side[i]));
                steps[i / step] += heard * heard / (step * StepsPerBlock);
            }
        }
        return [.. Enumerable.Range(0, steps.Length - StepsPerBlock + 1).Select(i => steps[i..(i + StepsPerBlock)].Sum())];
    }

    private struct Filter(double b0, double b1, double b2, double a1, double a2)
    {
        private double first, second;

        public double Next(double input)
        {
            var output = b0 * input + first;
            first = b1 * input - a1 * output + second;
            second = b2 * input - a2 * output;
            return output;
        }
    }
}
