using System.Diagnostics;
using System.Globalization;

namespace Lexiglade.Benchmarks;

/// <summary>The game as players run it, in its own process and window. A <see cref="Player"/> plays it and measures times.</summary>
internal sealed class TimedGame(string visit) : AgreedGame
{
    public const string Option = "--timed-game";

    private Player player = null!;

    /// <summary>For a visit that needs a second player.</summary>
    public static OwnServer? Server { get; private set; }

    public static int Play(string visit, string store)
    {
        var home = new HomeServer();
        Server = home.Connection;
        var options = new WindowOptions("Lexiglade") { DataFolder = store, Graphics = GraphicsPath.Cpu, Server = Server };
        int exitCode = WindowHost.Play(new TimedGame(visit), options);
        home.DisposeAsync().AsTask().Wait();
        return exitCode;
    }

    /// <summary>Reports a figure to the process that started this one.</summary>
    public static void Tell(string what, double figure) => Console.WriteLine(FormattableString.Invariant($"{Option}\t{what}\t{figure}"));

    /// <summary>Only the game's own output folder holds the assemblies as players run them, compiled ahead.</summary>
    public static string CopyBesideTheGame(string scratch)
    {
        string folder = Path.Combine(scratch, "game");
        foreach (string file in Directory.GetFiles(WindowProcess.GameFolder, "*", SearchOption.AllDirectories))
        {
            var copy = new FileInfo(Path.Combine(folder, Path.GetRelativePath(WindowProcess.GameFolder, file)));
            copy.Directory!.Create();
            File.Copy(file, copy.FullName);
        }

        string ours = typeof(TimedGame).Assembly.Location, program = Path.Combine(folder, Path.GetFileName(ours));
        File.Copy(ours, program);
        File.Copy(Path.Combine(folder, "Lexiglade.runtimeconfig.json"), Path.ChangeExtension(program, "runtimeconfig.json"));
        return program;
    }

    /// <summary>Runs the copied program through one of the <see cref="Visits"/>, and returns all figures that it reported.</summary>
    public static List<(string What, double Figure)> Start(string program, string visit, string store)
    {
        var start = new ProcessStartInfo("dotnet", [program, Option, visit, store]) { RedirectStandardOutput = true };

        // Music must also be mixed on a machine without a sound card, but need not be heard.
        start.Environment["SDL_AUDIO_DRIVER"] = "dummy";
        using var game = Process.Start(start)!;
        var told = game.StandardOutput.ReadToEnd().Split('\n').Select(line => line.Split('\t')).Where(words => words is [Option, _, _]);
        game.WaitForExit();
        return game.ExitCode == 0
            ? [.. told.Select(words => (words[1], double.Parse(words[2], CultureInfo.InvariantCulture)))]
            : throw new InvalidOperationException($"The visit '{visit}' failed.");
    }

    // The player must exist before the first picture, because it counts from there.
    public override void RegisterSubsystems()
    {
        player = new Player();
        base.RegisterSubsystems();
    }

    public override void AfterSceneLoad()
    {
        base.AfterSceneLoad();
        Visit().Forget();
    }

    private async Task Visit()
    {
        try
        {
            await Visits.Named(visit)(player);
            Run.Quit();
        }
        catch (Exception error)
        {
            Log.Exception(error);
            Environment.Exit(1);
        }
    }
}
