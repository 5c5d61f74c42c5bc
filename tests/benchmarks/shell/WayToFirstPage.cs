/*
 * Starts a copy of this program as a timed game in processes of their own and puts the medians of
 * their figures into the table. Measure copies the game's folder once, then plays twice per turn
 * on one store. Play reads a single line of output, whose first figure is the time to the page and
 * whose second is the longest frame.
 */
using System.Diagnostics;
using System.Globalization;

namespace Lexiglade.Benchmarks;

/// <summary>From the first picture in the window to a page that takes clicks, each time in a fresh process.</summary>
internal static class WayToFirstPage
{
    /// <summary>
    /// Odd, so that the median is the figure of a real run.
    /// </summary>
    private const int Turns = 7;

    /// <summary>The bar's 0.9 s and the fade's 0.5 s, and 0.3 s for all else.</summary>
    private const double MostMilliseconds = 1700;

    public static void Measure(Table table) => Display.Use(table, () =>
    {
        using var scratch = new HeadlessHost();
        string program = CopyBesideTheGame(Path.Combine(scratch.DataFolder, "game"));
        List<double[]> first = [], later = [];
        for (int turn = 0; turn < Turns; turn++)
        {
            // Each turn has a new folder. The first run finds it empty and comes to level 1, the
            // second finds what the first left and comes to the home page, so their order matters.
            string store = Path.Combine(scratch.DataFolder, $"{turn}");
            first.Add(Play(program, store));
            later.Add(Play(program, store));
        }

        foreach (var (page, runs) in new[] { ("level 1", first), ("the home page", later) })
        {
            table.Figure($"from the first picture to {page}", Timing.Median([.. runs.Select(run => run[0])]), MostMilliseconds, "ms");
            table.Figure($"longest frame on the way to {page}", Timing.Median([.. runs.Select(run => run[1])]), goal: 50, "ms");
        }
    });

    /// <summary>Only the game's own output folder holds the assemblies as players run them, compiled ahead.</summary>
    private static string CopyBesideTheGame(string folder)
    {
        foreach (string file in Directory.GetFiles(WindowProcess.GameFolder, "*", SearchOption.AllDirectories))
        {
            var copy = new FileInfo(Path.Combine(folder, Path.GetRelativePath(WindowProcess.GameFolder, file)));
            copy.Directory!.Create();
            File.Copy(file, copy.FullName);
        }

        string ours = typeof(WayToFirstPage).Assembly.Location, program = Path.Combine(folder, Path.GetFileName(ours));
        File.Copy(ours, program);
        // The dotnet command looks for a runtime configuration named after the program it starts,
        // so the game's is copied under that name.
        File.Copy(Path.Combine(folder, "Lexiglade.runtimeconfig.json"), Path.ChangeExtension(program, "runtimeconfig.json"));
        return program;
    }

    private static double[] Play(string program, string store)
    {
        var start = new ProcessStartInfo("dotnet", [program, TimedGame.Option, store]) { RedirectStandardOutput = true };
        using var game = Process.Start(start)!;
        // Reads to the end before waiting for the exit, since a process blocks once its output
        // pipe is full.
        string[] lines = game.StandardOutput.ReadToEnd().Split('\n');
        // Throws unless exactly one line begins with the option, so a run that failed to report
        // can't pass as a figure.
        string result = lines.Single(line => line.StartsWith(TimedGame.Option, StringComparison.Ordinal));
        game.WaitForExit();
        // Drops the option itself: after it, "1234.5 48" becomes the two numbers 1234.5 and 48.
        return [.. result.Split(' ').Skip(1).Select(figure => double.Parse(figure, CultureInfo.InvariantCulture))];
    }
}
