namespace Q7RModule.Core;

/// <summary>Reads comma-separated UTF-8 text, one line a call. A backslash and an n stand for a line break.</summary>
public sealed class CsvFileReader(Stream stream) : StreamReader(stream)
{
    /// <summary>False at the end of the input and on an empty line; the row then keeps its cells.</summary>
    public bool ReadRow(CsvRow row)
    {
        string? line = row.LineText = ReadLine()?.Replace(@"\n", "\n");
        if (string.IsNullOrEmpty(line))
            return false;

        row.Clear();
        for (int start = 0; start < line.Length;)
        {
            bool quoted = line[start] == '"';
            int end = quoted ? ClosingQuote(line, start + 1) : NextComma(line, start);
            row.Add(quoted ? line[(start + 1)..end].Replace("\"\"", "\"") : line[start..end]);
            start = NextComma(line, end) + 1;
        }

        return true;
    }

    private static int NextComma(string line, int from) => line.IndexOf(',', from) is >= 0 and var at ? at : line.Length;

    private static int ClosingQuote(string line, int from)
    {
        int at = line.IndexOf('"', from);
        while (at >= 0 && at + 1 < line.Length && line[at + 1] == '"')
            at = line.IndexOf('"', at + 2);
        return at < 0 ? line.Length : at;
    }
}
