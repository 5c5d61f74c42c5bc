namespace Lexiglade.Play;

/// <summary>Plays a player's moves, one command a line, on a game that runs without a display.</summary>
public sealed class Script : IDisposable
{
    /// <summary>The name of the first player, unless the script gives one before it starts the game.</summary>
    public const string FirstName = "me";

    private readonly Dictionary<string, Command> commands = Commands.All.ToDictionary(command => command.Name);
    private readonly List<Player> players = [];
    private readonly ScriptedServers servers;
    private readonly TextWriter output;

    /// <param name="serverFolder">If null, the server keeps everything in memory.</param>
    public Script(HeadlessHost host, TextWriter output, string? serverFolder = null)
    {
        (this.output, servers) = (output, new ScriptedServers(host, serverFolder));
        players.Add(Player = new Player(FirstName, host, servers));
    }

    /// <summary>The player to whom the next command applies.</summary>
    public Player Player { get; set; }

    public IReadOnlyList<Player> Players => players;
    public EventRecorder Events => Player.Events;

    internal HeadlessHost Host => Player.Host;
    internal List<string> EarlierSounds => Player.EarlierSounds;

    /// <summary>What the last command with a result printed. Null before the first.</summary>
    internal string? LastResult { get; private set; }

    /// <exception cref="ScriptError">A command failed; the lines after it were not played.</exception>
    /// <exception cref="StoreInUseException">The game is open over the same store.</exception>
    public void Play(string text)
    {
        foreach (var (index, line) in text.ReplaceLineEndings("\n").Split('\n').Index())
        {
            try
            {
                PlayLine(WithoutComment(line).Trim());
            }
            catch (Exception error) when (error is not StoreInUseException)
            {
                throw new ScriptError($"line {index + 1}: {(error is ScriptError ? error.Message : error)}", error);
            }
        }
    }

    /// <summary>Returns the player of that name. A new name makes another device, which has not started yet.</summary>
    public Player Find(string name)
    {
        if (players.Find(player => player.Name == name) is { } known)
            return known;

        var host = players[0].Host.Beside(players[0].Host.App);
        host.WindowPixels = players[0].Host.WindowPixels;
        host.Outside.Arguments = players[0].Host.Outside.Arguments;
        players.Add(new Player(name, host, servers));
        return players[^1];
    }

    /// <summary>Ends the devices that the script added, and the server. The first host belongs to the caller.</summary>
    public void Dispose()
    {
        foreach (var player in players)
            player.FullDisk?.Dispose();

        foreach (var player in players.Skip(1))
            player.Host.Dispose();

        servers.Dispose();
    }

    internal void SwitchTo(string name)
    {
        if (players is [{ Name: FirstName, Host.HasStarted: false } first])
            first.Name = name;

        Player = Find(name);
        if (Host.HasStarted)
            Host.Run.Enter();
    }

    /// <summary>Plays each line as it comes, and prints "ok" or one line with the error. Goes on after an error.</summary>
    public void PlayLive(TextReader input)
    {
        while (input.ReadLine() is { } line)
        {
            try
            {
                PlayLine(WithoutComment(line).Trim());
                output.WriteLine("ok");
            }
            catch (Exception error) when (error is not StoreInUseException)
            {
                output.WriteLine($"failed: {(error is ScriptError ? error.Message : error.ToString()).ReplaceLineEndings(@"\n")}");
            }

            output.Flush();
        }
    }

    /// <summary>Prints the whole result of a command. No lines at all are a result too.</summary>
    internal void Print(params IEnumerable<string> lines)
    {
        string[] result = [.. lines];
        LastResult = string.Join('\n', result);
        foreach (string line in result)
            output.WriteLine(line);
    }

    // After a command only a '#' that stands alone begins a comment: colours and team codes have one too.
    private static string WithoutComment(string line)
    {
        if (line.TrimStart().StartsWith('#'))
            return "";

        int comment = $"{line} ".Replace('\t', ' ').IndexOf(" # ", StringComparison.Ordinal);
        return comment < 0 ? line : line[..comment];
    }

    private void PlayLine(string line)
    {
        if (line == "")
            return;

        string name = line.Split(' ', '\t')[0];
        if (!commands.TryGetValue(name, out var command))
            throw new ScriptError($"unknown command '{name}'");

        if (command.NeedsRun && !Host.HasStarted)
            RunCommands.Begin(this);

        if (Host.HasStarted)
            Host.Run.Enter();

        var words = new Words(line[name.Length..], command.Usage);
        command.Do(this, words);
        words.End();
    }
}
