/*
 * Turns command line arguments into one played script and an exit code. Run first parses the
 * options and reads the script, so that a misuse is reported before any host exists. It then sets
 * up the host, hands it to a Script, and plays either the whole text or the input line by line.
 * Options is an immutable record that Parse replaces word by word.
 */
using Lexiglade.Gallery;
using Lexiglade.Shell;
using Q7RPlatform.Core;

namespace Lexiglade.Play;

/// <summary>The command line of the script runner.</summary>
public static class PlayProgram
{
    /// <summary>
    /// Program returns these as the exit code of the process. Misused means that the arguments or
    /// the script file could not be read, Failed that a command failed or the store was in use.
    /// </summary>
    public const int Passed = 0, Failed = 1, Misused = 2;

    private const string Live = "--live";
    private const string Usage =
        "usage: play [--store DIR] [--now ISO-TIME] [--seed N] [--size WxH] [--tester] [--gallery [PAGE]] SCRIPT|-|--live";

    public static int Run(IReadOnlyList<string> arguments, TextReader input, TextWriter output, TextWriter errors)
    {
        Options options;
        string? text;
        try
        {
            options = Options.Parse(arguments);
            // Null stands for live play, where the input must not be read ahead. With "-" it is
            // read to its end before the game is set up.
            text = options.Script switch { Live => null, "-" => input.ReadToEnd(), var file => File.ReadAllText(file) };
        }
        catch (Exception error) when (error is ScriptError or IOException or UnauthorizedAccessException)
        {
            errors.WriteLine(error.Message);
            errors.WriteLine(Usage);
            return Misused;
        }

        using var host = new HeadlessHost(options.Gallery ?? (App)new LexigladeApp(), options.Store);
        (host.Seed, host.WindowPixels) = (options.Seed, options.Size);
        host.Outside.Arguments = options.IsTester ? [Profile.TesterOption] : [];
        if (options.Now is { } now)
            host.Time.Set(now);

        // Declared after the host, so it is disposed before it; the finally block below runs
        // before both.
        using var script = new Script(host, output, options.Store == null ? null : Path.Combine(options.Store, "server"));
        try
        {
            // PlayLive prints the error of a failed command and goes on, so a live session can
            // return Passed after failures. Play throws at the first one.
            if (text == null)
                script.PlayLive(input);
            else
                script.Play(text);

            return Passed;
        }
        catch (Exception error) when (error is ScriptError or StoreInUseException)
        {
            errors.WriteLine(error.Message);
            return Failed;
        }
        finally
        {
            // The player leaves in good order, so that the next script over this store finds all that this one did.
            if (host.IsRunning)
                host.Run.Close();
        }
    }

    private sealed record Options(string Script)
    {
        public string? Store { get; init; }
        public DateTimeOffset? Now { get; init; }
        public int Seed { get; init; } = 1;
        public (int Width, int Height)? Size { get; init; }
        public bool IsTester { get; init; }
        public GalleryApp? Gallery { get; init; }

        public static Options Parse(IReadOnlyList<string> arguments)
        {
            var left = new Queue<string>(arguments);
            var options = new Options("");
            while (left.TryDequeue(out string? word))
            {
                // Only the chosen arm runs, so Value takes a word from the queue just for options
                // that have one. The order of the arms counts: "--live" and "-" may come together
                // in either order and mean live play, and they must be matched before the arms for
                // unknown options and second scripts.
                options = word switch
                {
                    "--store" => options with { Store = Value() },
                    "--now" => options with { Now = Words.ToTime(Value()) },
                    "--seed" => options with { Seed = Words.ToInteger(Value()) },
                    "--size" => options with { Size = Words.ToSize(Value()) },
                    Profile.TesterOption => options with { IsTester = true },
                    "--gallery" => options with { Gallery = RunCommands.GalleryOn(PageFollows() ? Value() : null) },
                    Live when options.Script is "" or "-" => options with { Script = Live },
                    "-" when options.Script == Live => options,
                    _ when word.StartsWith("--", StringComparison.Ordinal) => throw new ScriptError($"unknown option {word}"),
                    _ when options.Script != "" => throw new ScriptError("only one script can be played"),
                    _ => options with { Script = word },
                };

                string Value() =>
                    left.TryDequeue(out string? value) && value != "" ? value : throw new ScriptError($"{word} needs a value");
            }

            // In "--gallery a.txt" the only word left is the script, so no page is taken. In
            // "--gallery Fonts a.txt" two are left, and Fonts is the page.
            return options.Script != "" ? options : throw new ScriptError("no script was named");

            // The last word is the script, unless that came before.
            bool PageFollows() => left.TryPeek(out string? next) && !next.StartsWith('-') && (left.Count > 1 || options.Script != "");
        }
    }
}
