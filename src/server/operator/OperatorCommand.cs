using System.Globalization;

namespace Lexiglade.Server;

/// <summary>One command of whoever runs the server.</summary>
/// <param name="Usage">Its name and what follows, like "gift USER ITEM COUNT [TEXT]". The bracket comes whole or not at all.</param>
/// <param name="Do">Gets the words after the name, and answers with the lines to print.</param>
public sealed record OperatorCommand(string Usage, Func<IReadOnlyList<string>, IEnumerable<string>> Do)
{
    public string Name => Usage.Split(' ')[0];

    public static OperatorCommand Find(IEnumerable<OperatorCommand> commands, IReadOnlyList<string> words) =>
        commands.FirstOrDefault(command => words.Count > 0 && command.Name == words[0])
        ?? throw new OperatorError($"the commands are: {string.Join(" | ", commands.Select(command => command.Usage))}");

    public static int Number(string word, int least) =>
        int.TryParse(word, CultureInfo.InvariantCulture, out int number) && number >= least
            ? number
            : throw new OperatorError($"'{word}' is no whole number from {least} up");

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

    // Players write some of what is printed, and must not steer the operator's terminal.
    private static string Printable(string line) => string.Concat(
        line.Select(letter => char.GetUnicodeCategory(letter) is UnicodeCategory.Control or UnicodeCategory.Format ? '?' : letter));
}
