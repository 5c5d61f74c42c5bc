using System.Numerics;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>A text set into lines: where each letter stands, in layout units from the centre of its room, y downwards.</summary>
/// <remarks>It never changes once it is made, so any thread may draw it.</remarks>
internal sealed class TextLayout
{
    private const char EllipsisMark = '\u2026';

    // A rectangle that was fitted to a text must hold it, whatever the rounding.
    private const float Slack = .02f;
    private const int ShrinkSteps = 9;
    private const float HeightWithTails = 1.2f;

    private readonly ShapedText text;
    private readonly TextSetting setting;
    private readonly float scale;
    private readonly float tracking;
    private bool splitsWord;

    private TextLayout(ShapedText text, TextSetting setting, float shrink)
    {
        (this.text, this.setting, scale) = (text, setting, shrink * setting.Unit);
        FontSize = setting.FontSize * scale;
        tracking = setting.Style.Tracking.At(FontSize);
        BreakLines();
    }

    /// <summary>A letter with its left edge and its font size.</summary>
    public sealed record Placed(Letter Letter, float Size)
    {
        public float X { get; set; }
        public float Width => Letter.Shape.Advance * Size;

        /// <summary>Whether the next letter stands to the left, as in Hebrew and Arabic.</summary>
        public bool IsTurned { get; set; }

        public float Start => IsTurned ? X + Width : X;
        public float End => IsTurned ? X : X + Width;
    }

    /// <summary>One line, with the spaces and the break at its end, which its width leaves out.</summary>
    public sealed record Line(List<Placed> Letters, float Width, float Size, float Height)
    {
        public float Left { get; set; }
        public float Top { get; set; }
        public float Baseline { get; set; }

        public SKRect BoxOf(Placed letter) => SKRect.Create(letter.X, Top, letter.Width, Height);
    }

    public List<Line> Lines { get; } = [];
    public TextStyle Style => setting.Style;

    /// <summary>After shrinking, in layout units.</summary>
    public float FontSize { get; }

    public float Width { get; private set; }
    public float Height { get; private set; }

    private float RoomWidth => setting.Room.X > 0 ? setting.Room.X + Slack : float.PositiveInfinity;
    private float RoomHeight => setting.Room.Y > 0 ? setting.Room.Y + Slack : float.PositiveInfinity;
    private bool Fits => !splitsWord && Width <= RoomWidth && Height - Air <= RoomHeight;

    /// <summary>The empty part of a line's height, which may lie outside the room. With several lines, the tails must fit in.</summary>
    private float Air => Math.Max(0, Lines[0].Height - Lines[0].Size * (Lines.Count > 1 ? HeightWithTails : 1));

    public static TextLayout Set(ShapedText text, TextSetting setting)
    {
        var layout = new TextLayout(text, setting, 1);
        if (!layout.Fits && setting.LeastFontSize is { } least && least < setting.FontSize)
            layout = Shrunk(text, setting, least / setting.FontSize);

        if (setting.Ellipsis)
            layout.Cut();

        layout.Place();
        return layout;
    }

    /// <summary>The box of the letter that holds a character. Past the last one it is an empty box where the next would begin.</summary>
    public SKRect BoxAt(int index) => Find(index) is (var line, { } placed) ? line.BoxOf(placed) : CaretAt(index);

    /// <summary>An empty box where a caret before a character stands. In Hebrew and Arabic, that is at the character's right side.</summary>
    public SKRect CaretAt(int index)
    {
        var (line, placed) = Find(index);
        float x = placed?.Start ?? (line.Letters is [.., var last] ? last.End : line.Left);
        return SKRect.Create(x, line.Top, 0, line.Height);
    }

    /// <summary>One box for each line that has letters from the range.</summary>
    public IEnumerable<SKRect> BoxesOf(int start, int end) => Lines
        .Select(line => line.Letters.Where(placed => placed.Letter.Index >= start && placed.Letter.Index < end).Select(line.BoxOf))
        .Where(boxes => boxes.Any())
        .Select(boxes => boxes.Aggregate(SKRect.Union));

    public Letter? LetterAt(Vector2 point)
    {
        var line = LineAt(point.Y);
        return line.Letters.Find(placed => line.BoxOf(placed).Contains(point.X, point.Y))?.Letter;
    }

    /// <summary>The index of the gap between two letters that lies nearest to a point.</summary>
    public int GapAt(Vector2 point)
    {
        var line = LineAt(point.Y);
        int end = line == Lines[^1] ? text.Plain.Length : line.Letters[^1].Letter.Index;

        // A point right of all letters means their end, in Hebrew and Arabic too.
        if (!line.Letters.Exists(placed => point.X < placed.X + placed.Width))
            return end;

        var next = line.Letters.MinBy(placed => Math.Abs(point.X - placed.Start))!;
        return Math.Abs(point.X - line.Letters[^1].End) < Math.Abs(point.X - next.Start) ? end : next.Letter.Index;
    }

    /// <summary>Returns the letter that holds a character, and its line. The letter is null past the end.</summary>
    private (Line Line, Placed? Letter) Find(int index)
    {
        if (index >= text.Plain.Length || Lines[0].Letters.Count == 0)
            return (Lines[^1], null);

        index = Math.Max(0, index);
        var line = Lines.FindLast(line => line.Letters is [var first, ..] && first.Letter.Index <= index)!;
        return (line, line.Letters.FindLast(placed => placed.Letter.Index <= index));
    }

    private Line LineAt(float y) => Lines.Find(line => y < line.Top + line.Height) ?? Lines[^1];

    private static TextLayout Shrunk(ShapedText text, TextSetting setting, float least)
    {
        var best = new TextLayout(text, setting, least);
        float tooLarge = 1;
        for (int step = 0; step < ShrinkSteps && best.Fits; step++)
        {
            float between = (least + tooLarge) / 2;
            var tried = new TextLayout(text, setting, between);
            if (tried.Fits)
                (best, least) = (tried, between);
            else
                tooLarge = between;
        }

        return best;
    }

    private float SizeOf(Letter letter) => (letter.Look.Size?.At(setting.FontSize) ?? setting.FontSize) * scale;

    private void BreakLines()
    {
        var letters = text.Letters;
        for (int first = 0, end; first < letters.Count; first = end)
        {
            end = EndOfLine(first);
            var line = new List<Placed>(end - first);
            for (int i = first; i < end; i++)
                line.Add(new Placed(letters[i], SizeOf(letters[i])));

            Lines.Add(LineOf(line));
        }

        if (letters is [] or [.., { IsLineBreak: true }])
            Lines.Add(LineOf([]));

        Measure();
    }

    private int EndOfLine(int first)
    {
        var letters = text.Letters;
        int afterWord = first;
        float x = 0;
        for (int i = first; i < letters.Count; i++)
        {
            var letter = letters[i];
            if (letter.IsLineBreak)
                return i + 1;

            x += letter.Shape.Advance * SizeOf(letter);
            if (setting.Wrap && x > RoomWidth && i > first && !letter.IsSpace)
            {
                splitsWord |= afterWord == first;
                return afterWord == first ? i : afterWord;
            }

            x += tracking;
            bool isDash = letter.First is '-' or '\u2013' or '\u2014' && i > first && !letters[i - 1].IsSpace;
            bool needsNoSpace = letter.NeedsNoSpace && i + 1 < letters.Count && !char.IsPunctuation(letters[i + 1].First);
            if (letter.IsSpace || isDash || needsNoSpace)
                afterWord = i + 1;
        }

        return letters.Count;
    }

    private Line LineOf(List<Placed> letters)
    {
        float x = 0, width = 0, size = 0;
        foreach (var placed in letters)
        {
            placed.X = x;
            x += placed.Width + tracking;
            if (!placed.Letter.IsSpace)
                (width, size) = (x - tracking, Math.Max(size, placed.Size));
        }

        size = size > 0 ? size : FontSize;
        var tagged = letters is [.., var last] ? last.Letter.Look.LineHeight : null;
        return new Line(letters, width, size, tagged?.At(setting.FontSize) * scale ?? size * setting.Style.LineHeight);
    }

    private void Measure()
    {
        (Width, Height) = (0, 0);
        foreach (var line in Lines)
            (Width, Height) = (Math.Max(Width, line.Width), Height + line.Height);
    }

    private void Cut()
    {
        // A label with one line has no height. Without this, a name with line breaks would cover the label's neighbours.
        float room = !setting.Wrap && setting.Room.Y <= 0 ? 0 : RoomHeight;
        int kept = 1;
        for (float height = Lines[0].Height - Air; kept < Lines.Count && height + Lines[kept].Height <= room; kept++)
            height += Lines[kept].Height;

        bool dropsLines = kept < Lines.Count;
        Lines.RemoveRange(kept, Lines.Count - kept);
        for (int i = 0; i < kept; i++)
        {
            if (Lines[i].Width > RoomWidth || dropsLines && i == kept - 1)
                Lines[i] = WithEllipsis(Lines[i].Letters);
        }

        Measure();
    }

    private Line WithEllipsis(List<Placed> letters)
    {
        var dots = text.Face.ShapeOf(EllipsisMark);
        int kept = 1 + letters.FindLastIndex(
            placed => !placed.Letter.IsSpace && placed.X + placed.Width + tracking + dots.Advance * placed.Size <= RoomWidth);
        var before = letters[Math.Max(0, kept - 1)];
        int index = letters[Math.Min(kept, letters.Count - 1)].Letter.Index;
        return LineOf([.. letters[..kept], new Placed(new Letter(index, EllipsisMark, dots, before.Letter.Look), before.Size)]);
    }

    private void Place()
    {
        float top = (int)setting.VerticalAlign * (setting.Room.Y - Height) / 2 - Height / 2;
        foreach (var line in Lines)
        {
            line.Left = (int)setting.Align * (setting.Room.X - line.Width) / 2 - line.Width / 2;
            (line.Top, line.Baseline) = (top, top + (line.Height + text.Face.CapHeight * line.Size) / 2);
            top += line.Height;
            foreach (var placed in line.Letters)
                placed.X += line.Left;

            TurnLeftwardRuns(line.Letters);
        }
    }

    /// <summary>Lets lines in Hebrew and Arabic run to the left.</summary>
    /// <remarks>In a line with other words too, only the parts between those words do. This is enough for a chat.</remarks>
    private static void TurnLeftwardRuns(List<Placed> letters)
    {
        int first = letters.FindIndex(placed => placed.Letter.RunsLeftwards);
        if (first >= 0 && !letters.Exists(placed => placed.Letter.RunsRightwards))
        {
            TurnRun(letters, 0, letters.Count - 1);
            return;
        }

        while (first >= 0)
        {
            int end = letters.FindIndex(first, placed => placed.Letter is { RunsRightwards: true } or { IsBracket: true });
            int last = letters.FindLastIndex(
                (end < 0 ? letters.Count : end) - 1, placed => placed.Letter is { RunsLeftwards: true } or { IsOfNumber: true });
            TurnRun(letters, first, last);
            first = letters.FindIndex(last + 1, placed => placed.Letter.RunsLeftwards);
        }
    }

    /// <summary>Reverses letters, but not the numbers among them: 12:30 runs to the right in all scripts.</summary>
    private static void TurnRun(List<Placed> letters, int from, int to)
    {
        Turn(letters, from, to);
        for (int first = from; first <= to; first++)
        {
            if (!letters[first].Letter.IsOfNumber)
                continue;

            int end = letters.FindIndex(first, to + 1 - first, placed => placed.Letter is { RunsLeftwards: true } or { IsSpace: true });
            int last = letters.FindLastIndex(end < 0 ? to : end - 1, placed => placed.Letter.IsOfNumber);
            Turn(letters, first, last);
            first = last;
        }
    }

    /// <summary>Reverses letters. Spaces at the end come to lie left of the last word, where the next one will appear.</summary>
    private static void Turn(List<Placed> letters, int first, int last)
    {
        var (one, other) = (letters[first], letters[letters.FindLastIndex(last, placed => !placed.Letter.IsSpace)]);
        float mirror = Math.Min(one.X, other.X) + Math.Max(one.X + one.Width, other.X + other.Width);
        for (int i = first; i <= last; i++)
        {
            var placed = letters[i];
            letters[i] = placed with
            {
                Letter = placed.Letter.Mirrored,
                X = mirror - placed.X - placed.Width,
                IsTurned = !placed.IsTurned,
            };
        }
    }
}
