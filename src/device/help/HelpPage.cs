namespace Lexiglade.Device;

/// <summary>One question of the help desk, with its answer.</summary>
public sealed record HelpPage(string Key, string Icon, string Title, IReadOnlyList<string> Paragraphs)
{
    private const string Head = "page ";

    /// <summary>Reads the pages of <c>help.txt</c>, in the order of the file.</summary>
    public static IReadOnlyList<HelpPage> ReadAll()
    {
        var pages = new List<HelpPage>();
        List<string> paragraphs = [];
        foreach (string line in (Resources.Text("help.txt") ?? "").Split('\n', StringSplitOptions.TrimEntries))
        {
            if (line.StartsWith(Head, StringComparison.Ordinal)
                && line[Head.Length..].Split('|', StringSplitOptions.TrimEntries) is [var key, var icon, var title])
                pages.Add(new HelpPage(key, icon, title, paragraphs = []));
            else if (line is [not '#', ..])
                paragraphs.Add(line);
        }

        return pages;
    }
}
