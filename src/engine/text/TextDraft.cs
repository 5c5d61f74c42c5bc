using System.Globalization;

namespace Lexiglade.Engine;

/// <summary>A text that is being written, with its caret and selection. The caret never stands inside a letter.</summary>
internal sealed class TextDraft
{
    public string Value { get; private set; } = "";
    public int Caret { get; private set; }

    /// <summary>The other end of the selection. The same as <see cref="Caret"/> if nothing is selected.</summary>
    public int Anchor { get; private set; }

    public int SelectionStart => Math.Min(Caret, Anchor);
    public int SelectionEnd => Math.Max(Caret, Anchor);
    public bool HasSelection => Caret != Anchor;
    public string Selection => Value[SelectionStart..SelectionEnd];

    /// <summary>Returns the longest beginning of a text that has at most this many characters and ends with a whole letter.</summary>
    public static string Shortened(string text, int most)
    {
        if (text.Length <= most)
            return text;

        int end = 0;
        for (int next; (next = end + StringInfo.GetNextTextElementLength(text, end)) <= most;)
            end = next;

        return text[..end];
    }

    /// <summary>Replaces the whole text. A caret at the end stays at the end, and any other stays where it is.</summary>
    public void Set(string value)
    {
        int caret = Caret == Value.Length ? value.Length : Shortened(value, Caret).Length;
        Value = value;
        MoveTo(caret);
    }

    public void MoveTo(int index, bool selecting = false)
    {
        Caret = Math.Clamp(index, 0, Value.Length);
        Anchor = selecting ? Anchor : Caret;
    }

    public void SelectWord()
    {
        MoveTo(Value.AsSpan(0, Caret).LastIndexOfAny(' ', '\n') + 1);
        MoveTo(After(word: true), selecting: true);
    }

    /// <summary>Writes over the selection, or at the caret.</summary>
    public void Replace(string text)
    {
        int start = SelectionStart;
        Value = string.Concat(Value.AsSpan(0, start), text, Value.AsSpan(SelectionEnd));
        MoveTo(start + text.Length);
    }

    /// <summary>Returns the index at which the letter, or the word, before the caret begins.</summary>
    public int Before(bool word)
    {
        var head = Value.AsSpan(0, Caret);
        return word ? head.TrimEnd().LastIndexOfAny(' ', '\n') + 1 : Shortened(Value, Math.Max(0, Caret - 1)).Length;
    }

    /// <summary>Returns the index at which the letter, or the word, after the caret ends.</summary>
    public int After(bool word)
    {
        if (!word)
            return Caret + StringInfo.GetNextTextElementLength(Value, Caret);

        var tail = Value.AsSpan(Caret).TrimStart();
        return tail.IndexOfAny(' ', '\n') is >= 0 and var end ? Value.Length - tail.Length + end : Value.Length;
    }
}
