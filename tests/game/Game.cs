using System.Globalization;
using Lexiglade.Play;
using Lexiglade.Shell;

namespace Lexiglade.Tests;

/// <summary>The real game without a display, with its own store. A logged error fails the test, unless the test takes it.</summary>
/// <remarks>Times are written like "2026-03-01T23:59", in UTC unless they have an offset, which then is the player's zone.</remarks>
public sealed partial class Game : IDisposable
{
    private readonly StringWriter output;
    private readonly Script script;
    private readonly bool isFirst;
    private Player player;

    private Game(App app)
    {
        output = new StringWriter { NewLine = "\n" };
        script = new Script(new HeadlessHost(app), output);
        (player, isFirst) = (script.Player, true);
    }

    private Game(Game first, string name) => (output, script, player) = (first.output, first.script, first.script.Find(name));

    public HeadlessHost Host => player.Host;
    public ScriptedOutside Outside => Host.Outside;
    public EventRecorder Events => player.Events;

    /// <summary>Runs the load stages; no frame has run yet.</summary>
    /// <param name="before">Runs once, before the load stages of the first run. Store entries here.</param>
    public static Game Start(string? at = null, Action? before = null, App? app = null)
    {
        var game = Prepare(at, app);
        game.Host.BeforeStart = before;
        game.Host.Start();
        game.Host.BeforeStart = null;
        return game;
    }

    /// <summary>A game that has not started yet, for a test that first sets up <see cref="Host"/>, or lets a script start.</summary>
    public static Game Prepare(string? at = null, App? app = null)
    {
        var game = new Game(app ?? new LexigladeApp());
        game.SetClock(at);
        return game;
    }

    /// <summary>Closes the game as a player would, and opens it again.</summary>
    public void Restart(string? at = null)
    {
        Assert.True(Host.Run.Close(), "The game refused to close.");
        Kill(at);
    }

    /// <summary>Kills the game, and opens it again.</summary>
    public void Kill(string? at = null)
    {
        SetClock(at);
        var before = Host.BeforeStart;
        Host.BeforeStart = (skipsDailies ? DailyCommands.PutTodayBehind : (Action?)null) + before;
        Host.Start();
        Host.BeforeStart = before;
    }

    public void SetClock(string? at)
    {
        if (at != null)
            Host.Time.Set(DateTimeOffset.Parse(at, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal));
    }

    public void Step(int frames = 1) => Host.Step(frames);
    public void Wait(double seconds) => Host.Wait(seconds);

    /// <summary>Runs frames until the condition holds. Fails the test if it still does not after this many seconds.</summary>
    public void Until(Func<bool> condition, double seconds = 10) =>
        Assert.True(Host.Until(condition, seconds), $"Still not so after {seconds} seconds.");

    /// <summary>Waits until everything that sways must have come to rest. Returns how many pictures the next six seconds draw.</summary>
    public int PicturesAtRest()
    {
        const int SettlingFrames = 10, Frames = 360;
        Wait(13);
        int pictures = 0;
        for (int frame = -SettlingFrames; frame < Frames; frame++, Step())
            pictures += Host.Draw() && frame >= 0 ? 1 : 0;

        return pictures;
    }

    /// <summary>Runs frames until the task has ended, and returns its result.</summary>
    public T Await<T>(Task<T> task, double seconds = 10)
    {
        Until(() => task.IsCompleted, seconds);
        return task.GetAwaiter().GetResult();
    }

    /// <summary>Plays lines of a script, and returns what they printed.</summary>
    public string Play(params string[] lines)
    {
        output.GetStringBuilder().Clear();
        script.Player = player;
        script.Play(string.Join('\n', lines));
        player = script.Player;
        return output.ToString().TrimEnd('\n');
    }

    /// <summary>Returns all lines since the last call. Errors among them no longer fail the test.</summary>
    public IReadOnlyList<LogLine> TakeLog() => Host.TakeLogLines();

    /// <summary>Takes the log, and returns the texts of its errors.</summary>
    public IReadOnlyList<string> TakeErrors() => [.. TakeLog().Where(IsError).Select(line => line.Text)];

    public void Dispose()
    {
        if (!isFirst)
            return;

        // The script ends first, because it may hold the store open. Windows deletes no open file.
        script.Dispose();
        script.Players[0].Host.Dispose();
        var errors = script.Players.SelectMany(each => each.Host.TakeLogLines()).Where(IsError).ToList();
        Assert.True(errors.Count == 0, $"The game logged errors:\n{string.Join('\n', errors)}");
    }

    private static bool IsError(LogLine line) => line.Kind is LogKind.Error or LogKind.Exception;
}
