using System.Numerics;

namespace Lexiglade.Puzzle;

/// <summary>The answers of a level in one to four centred rows, the shortest first, and the scale at which they fit.</summary>
public sealed class AnswerRows
{
    public const float PlateHeight = 37;

    /// <summary>The room in the panel, in layout units, and how far a short list may be enlarged to fill it.</summary>
    private const float MostWidth = 604, MostHeight = 176, MostZoom = 1.25f, MostScale = 1.4f;

    /// <summary>How far a plate reaches beyond its tiles' pitch, both ends together.</summary>
    private const float PlateRim = 6;

    /// <summary>How many letters a gap between two words counts as, when a row is compared with its budget.</summary>
    private const float GapWeight = .38f;

    /// <summary>A row with this many words exceeds its share by one more word only up to <see cref="Form.LongRow"/> letters.</summary>
    private const int ManyWords = 4;

    /// <param name="Budget">How many letters fit into a row at this scale.</param>
    /// <param name="LongRow">The most letters in a row of many words that exceeds its share of the letters.</param>
    private sealed record Form(float Scale, int Rows, int Budget, int LongRow = 0);

    public AnswerRows(IEnumerable<string> answers)
    {
        List<string> words = [.. answers.OrderBy(word => word.Length).ThenBy(word => word, StringComparer.OrdinalIgnoreCase)];
        int sum = Letters(words) + (words.Count - 1) / 2;
        var form = (words.Count, sum) switch
        {
            (2, _) => new Form(1.4f, Rows: 1, Budget: 10),
            (_, <= 20) => new Form(1.4f, Rows: 2, Budget: 10),
            (_, <= 43) => new Form(1, Rows: 3, Budget: 14, LongRow: 20),
            _ => new Form(.8f, Rows: 4, Budget: 18, LongRow: 22),
        };

        Rows = [.. Break(words, form, share: (sum + form.Rows - 1) / form.Rows).Where(row => row.Count > 0)];
        Scale = form.Scale * Rows.Select(row => form.Budget / (Letters(row) + GapWeight * (row.Count - 1))).Append(1).Min();

        float height = (Rows.Count - 1) * Pitch.Y + PlateHeight;
        ShownScale = Rows.Select(row => MostWidth / WidthOf(row)).Concat([MostHeight / height, Scale * MostZoom, MostScale]).Min();
    }

    /// <summary>From tile to tile and from row to row, in layout units at scale 1.</summary>
    public static Vector2 Pitch => new(38, 45);

    /// <summary>The rows from top to bottom. No row is empty.</summary>
    public IReadOnlyList<IReadOnlyList<string>> Rows { get; }

    /// <summary>The scale that suits the number of letters.</summary>
    public float Scale { get; }

    /// <summary><see cref="Scale"/>, fitted to the panel: a short list grows a little, and a long one shrinks.</summary>
    public float ShownScale { get; }

    public static float PlateWidth(int letters) => letters * Pitch.X + PlateRim;

    /// <summary>The middle of each word at scale 1, from the middle of the list. Neighbours are one tile apart.</summary>
    public IEnumerable<(string Answer, Vector2 Place)> Places()
    {
        foreach (var (number, row) in Rows.Index())
        {
            float left = -TilesOf(row) / 2f;
            foreach (string word in row)
            {
                yield return (word, new Vector2(left + word.Length / 2f, (Rows.Count - 1) / 2f - number) * Pitch);
                left += word.Length + 1;
            }
        }
    }

    private static int Letters(IEnumerable<string> words) => words.Sum(word => word.Length);
    private static int TilesOf(IReadOnlyList<string> row) => Letters(row) + row.Count - 1;
    private static float WidthOf(IReadOnlyList<string> row) => PlateWidth(TilesOf(row));

    private static IEnumerable<IReadOnlyList<string>> Break(List<string> words, Form form, int share)
    {
        var left = new Queue<string>(words);
        for (int rowsBelow = form.Rows - 1; rowsBelow > 0; rowsBelow--)
        {
            List<string> row = [];
            while (left.TryPeek(out string? next) && Letters(row) + next.Length < share)
                row.Add(left.Dequeue());

            if (left.Count > 1 && TakesOneMore(row, rowsBelow))
                row.Add(left.Dequeue());

            yield return row;
        }

        yield return [.. left];

        bool TakesOneMore(List<string> row, int rowsBelow) => row.Count < ManyWords
            ? row.Count < (rowsBelow == 1 ? left.Count : left.Count - 1)
            : Letters(row) + left.Peek().Length <= form.LongRow;
    }
}
