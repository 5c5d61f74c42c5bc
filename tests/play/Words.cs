/*
 * Reads the arguments of one script command word by word and turns them into numbers, points,
 * times and sizes. The unread text is the only state: Word, Take and Rest shorten it, and the
 * typed readers go through Word, so the order of calls is the order of the arguments. Any,
 * IsQuoted and NumberFollows look ahead and consume nothing. Input that does not fit ends in a
 * ScriptError, which names the bad word or shows the usage text.
 */
using System.Globalization;

namespace Lexiglade.Play;

/// <summary>What follows the name of a command, read from left to right. Double quotes make one word of several.</summary>
internal sealed class Words(string text, string usage)
{
    private const int LargestWindow = 8192;

    /// <summary>
    /// Never starts with white space: it is trimmed here, and Split trims what it leaves. That is
    /// why Any can simply compare with the empty string.
    /// </summary>
    private string left = text.Trim();

    public bool Any => left != "";
    public bool IsQuoted => left.StartsWith('"');
    /// <summary>
    /// At the end of the line Split gives an empty word, so this is false and throws nothing.
    /// </summary>
    public bool NumberFollows => IsNumber(Split().Word, out _);

    /// <summary>
    /// The invariant culture keeps the point as the decimal sign on every machine. NaN and infinity
    /// parse as floats, so IsFinite has to refuse them.
    /// </summary>
    public static bool IsNumber(string word, out float number) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out number) && float.IsFinite(number);

    public static int ToInteger(string word) =>
        int.TryParse(word, CultureInfo.InvariantCulture, out int number) ? number : throw new ScriptError($"'{word}' is no whole number");

    /// <summary>A time without an offset is UTC; one with an offset also says in which zone the player lives.</summary>
    public static DateTimeOffset ToTime(string word) =>
        DateTimeOffset.TryParse(word, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var time)
            ? time
            : throw new ScriptError($"'{word}' is no time like 2026-03-01T09:30");

    /// <summary>
    /// '720x1280' gives (720, 1280). A side of 0 or 8193 is refused, and so is a third part as in
    /// '1x2x3'.
    /// </summary>
    public static (int Width, int Height) ToSize(string word) =>
        word.Split('x') is [var wide, var high] && IsSide(wide, out int width) && IsSide(high, out int height)
            ? (width, height)
            : throw new ScriptError($"'{word}' is no size like 720x1280");

    public string Word()
    {
        if (!Any)
            throw Misuse();

        (string word, left) = Split();
        return word;
    }

    /// <summary>Takes the next word if it is this one.</summary>
    public bool Take(string word)
    {
        if (!Any || Split().Word != word)
            return false;

        Word();
        return true;
    }

    /// <summary>All the rest of the line, spaces included.</summary>
    public string Rest()
    {
        if (!Any)
            throw Misuse();

        (string rest, left) = (left, "");
        // The quotes go only if they enclose the whole rest: "a b" becomes a b, but "a" "b" stays
        // as written, because there are more quotes inside.
        return rest is ['"', .. var inner, '"'] && !inner.Contains('"') ? inner : rest;
    }

    public int Integer() => ToInteger(Word());

    public float Number()
    {
        string word = Word();
        return IsNumber(word, out float number) ? number : throw new ScriptError($"'{word}' is no number");
    }

    public Vector2 Point() => new(Number(), Number());

    public double Seconds(double? fallback = null)
    {
        // The fallback counts only at the end of the line. A word that is there but is no number
        // still fails.
        double seconds = !Any && fallback != null ? fallback.Value : Number();
        return seconds >= 0 ? seconds : throw new ScriptError("time does not run backwards");
    }

    public void End()
    {
        if (Any)
            throw Misuse();
    }

    public ScriptError Misuse() => new($"usage: {usage}");

    private static bool IsSide(string word, out int pixels) => int.TryParse(word, out pixels) && pixels is > 0 and <= LargestWindow;

    private (string Word, string Others) Split()
    {
        // '"Play now" 3' gives Play now and leaves 3. A quote that is never closed falls through
        // to the split at white space and stays part of the word.
        if (IsQuoted && left.IndexOf('"', 1) is > 0 and var closing)
            return (left[1..closing], left[(closing + 1)..].TrimStart());

        int end = left.AsSpan().IndexOfAny(' ', '\t');
        return end < 0 ? (left, "") : (left[..end], left[end..].TrimStart());
    }
}
