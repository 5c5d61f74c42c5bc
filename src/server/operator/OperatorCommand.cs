using System.Globalization;

namespace Lexiglade.Server;

/// <summary>A command for the person who runs the server.</summary>
/// <param name="Usage">The command's name and parameters, like "gift USER ITEM COUNT [TEXT]". Those in brackets are given all or not at
/// all.</param>
/// <param name="Do">Gets the words after the name, and returns the lines to print.</param>
public sealed record OperatorCommand(string Usage, Func<IReadOnlyList<string>, IEnumerable<string>> Do)
{
    public string Name => Usage.Split(' ')[0];

    /// <summary>Whether the command writes nothing into the database. It then never holds up the running server.</summary>
    public bool OnlyReads => Name is "players" or "events" or "logs" or "sheet";

    public static OperatorCommand Find(IEnumerable<OperatorCommand> commands, IReadOnlyList<string> words) =>
        commands.FirstOrDefault(command => words.Count > 0 && command.Name == words[0])
        ?? throw new OperatorError($"the commands are: {string.Join(" | ", commands.Select(command => command.Usage))}");

    public static int Number(string word, int least, int most = int.MaxValue) =>
        int.TryParse(word, CultureInfo.InvariantCulture, out int number) && number >= least && number <= most
            ? number
            : throw new OperatorError($"'{word}' is no whole number from {least} to {most}");

    internal IReadOnlyList<string> Run(IReadOnlyList<string> words)
    {
        if (words.Count != Usage.Split(' ').Length && words.Count != Usage.Split(" [")[0].Split(' ').Length)
            throw new OperatorError($"usage: {Usage}");

        try
        {
            return [.. Do([.. words.Skip(1)]).Select(Printable)];
        }
        catch (Refusal)
        {
            throw new OperatorError($"a value is empty or too long; usage: {Usage}");
        }
    }

    // Replace control characters, because players write some of this text, and it could change the operator's terminal.
    private static string Printable(string line) => string.Concat(
        line.Select(letter => char.GetUnicodeCategory(letter) is UnicodeCategory.Control or UnicodeCategory.Format ? '?' : letter));
}
