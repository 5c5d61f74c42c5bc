namespace Lexiglade.Play;

/// <summary>Plays a player's moves, one command a line, on a game that runs without a display.</summary>
public sealed class Script(HeadlessHost host, TextWriter output)
{
    private readonly Dictionary<string, Command> commands = Commands.All.ToDictionary(command => command.Name);

    public EventRecorder Events { get; } = new(host);

    internal HeadlessHost Host => host;

    /// <summary>What the runs before this one played, as far as no command has printed it.</summary>
    internal List<string> EarlierSounds { get; } = [];

    /// <summary>What the last command that has a result printed; none before the first.</summary>
    internal string? LastResult { get; private set; }

    /// <exception cref="ScriptError">A command failed; the lines after it were not played.</exception>
    public void Play(string text)
    {
        foreach (var (index, line) in text.ReplaceLineEndings("\n").Split('\n').Index())
        {
            try
            {
                PlayLine(WithoutComment(line).Trim());
            }
            catch (Exception error)
            {
                throw new ScriptError($"line {index + 1}: {(error is ScriptError ? error.Message : error)}", error);
            }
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

        if (command.NeedsRun && !host.HasStarted)
            RunCommands.Begin(this);

        if (host.HasStarted)
            host.Run.Enter();

        var words = new Words(line[name.Length..], command.Usage);
        command.Do(this, words);
        words.End();
    }
}
