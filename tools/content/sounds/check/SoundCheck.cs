namespace Lexiglade.Content.Sounds;

/// <summary>Shows an author what recipes sound like: a line of measurements, a picture and a WAV file for each.</summary>
public static class SoundCheck
{
    private const int Window = 8192;

    /// <summary>Checks the named sounds, or all when none is named; false when a recipe has a mistake.</summary>
    public static bool Run(string folder, string[] names)
    {
        var work = new StepWork(Repository.Root, folder, Console.Out);
        var recipes = SoundStep.ReadRecipes(work).Where(recipe => names.Length == 0 || names.Contains(recipe.Name));

        Console.WriteLine("                         length  loudness  peak     DC  edges |  -120 Hz      -2k     2-5k      5k- (dB)");
        foreach (var recipe in recipes)
        {
            var tape = Orchestra.Play(recipe);
            work.Write(recipe.Name + ".wav", WavFile.From(tape));
            SoundPicture.Draw(tape, Path.Combine(folder, recipe.Name + ".png"));
            Console.WriteLine($"{recipe.Name,-24}{Levels(tape, recipe.IsMusic)} |{Bands(tape)}");
        }
        return !work.Failed;
    }

    private static string Levels(Tape tape, bool isMusic)
    {
        var offset = Math.Abs(tape.Left.Average());

        // The step from the last to the first sample of a loop; for an effect, from and to silence.
        var edge = isMusic ? Math.Abs(tape.Left[0] - tape.Left[^1]) : Math.Max(Math.Abs(tape.Left[0]), Math.Abs(tape.Left[^1]));
        return $"{(double)tape.Length / Tape.Rate,7:0.00}{Loudness.Of(tape, isMusic),10:0.0}{Decibels.FromGain(tape.Peak),6:0.0}"
            + $"{Decibels.FromGain(offset),7:0}{Decibels.FromGain(edge),7:0}";
    }

    private static string Bands(Tape tape)
    {
        var bands = new double[4];
        for (var middle = 0; middle < tape.Length; middle += Window / 2)
        {
            var power = Spectrum.At(tape, middle, Window);
            for (var i = 1; i < power.Length; i++)
                bands[((double)i * Tape.Rate / Window) switch { < 120 => 0, < 2000 => 1, < 5000 => 2, _ => 3 }] += power[i];
        }
        return string.Concat(bands.Select(band => $"{10 * Math.Log10(band / bands.Sum() + 1e-9),9:0.0}"));
    }
}
