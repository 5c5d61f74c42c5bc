using Lexiglade.Look;

namespace Lexiglade.Puzzle;

// The daily puzzle: a passage of a few lines, whose answers stand between asterisks and are shown as gaps.
public partial class AnswerBoard
{
    public const float PassageSize = 25;

    private const float PassageLead = 41;

    /// <summary>The room on the panel in layout units, and the scale up to which a short passage grows to fill it.</summary>
    private const float PassageWidth = 592, PassageHeight = 184, MostPassageZoom = 1.3f;

    public void SetDailyBoard(string clue, string daily, IReadOnlyList<string> answers)
    {
        daily = daily.ReplaceLineEndings("\n");

        // The answers stay in the text, but transparent, so that they keep their room.
        var parts = daily.Split('*').Select((part, i) => i % 2 == 1 && IsAnswer(part) ? $"<alpha=#00>{part}<alpha=#FF>" : part);
        dailyText.Value = string.Concat(parts);

        string[] lines = daily.Split('\n');
        float fit = Math.Min(PassageWidth / dailyText.PreferredWidth, PassageHeight / (lines.Length * PassageLead));
        float zoom = Math.Min(fit, MostPassageZoom);
        Begin(clue, dailyBg, zoom);
        dailyText.Scaled(zoom).Owner.Active = true;

        int lineStart = 0;
        foreach (var (number, line) in lines.Index())
        {
            foreach (string answer in answers)
                AddGap(answer, line, lineStart, y: ((lines.Length - 1) / 2f - number) * PassageLead);

            lineStart += PlainLength(line) + 1;
        }

        bool IsAnswer(string part) => answers.Contains(part, StringComparer.OrdinalIgnoreCase);
    }

    /// <summary>Hides the letter count of each answer that the bulb has revealed completely.</summary>
    public void SetDailyHintBg() => answerObjectList.ForEach(answer => answer.SetDailyHintBg());

    private static int PlainLength(ReadOnlySpan<char> marked) => marked.Length - marked.Count('*');

    /// <param name="lineStart">How many characters of the passage come before the line.</param>
    private void AddGap(string answer, string line, int lineStart, float y)
    {
        int mark = line.LastIndexOf($"*{answer}*", StringComparison.OrdinalIgnoreCase);
        if (mark < 0)
            return;

        int first = lineStart + PlainLength(line.AsSpan(0, mark));
        var room = dailyText.RectsOfCharacters(first, first + answer.Length).First();
        AddAnswer(new Vector2(room.Center.X, y)).SetDaily(line.Substring(mark + 1, answer.Length), room.Width);
    }
}
