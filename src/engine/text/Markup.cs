/*
 * Parses tagged text in one pass from left to right, through a parser that Read creates for each
 * call. Read hands each possible tag to Take, which adds a character, or lets Open or Close change
 * the current look. When Take refuses a tag, its characters go into the plain text like others.
 * The look in force is stored with each character, so both results have the same length and share
 * their indexes.
 */
using System.Globalization;
using System.Text;

namespace Lexiglade.Engine;

/// <summary>Separates the tags from a text. A tag that is not closed applies to the end, and an unknown one stays in the text.</summary>
internal sealed class Markup
{
    /// <summary>Stands in the plain text for an inline sprite.</summary>
    public const char SpriteMark = '\uFFFC';

    private const int LongestTag = 256;
    private const float LargestNumber = 1000;

    private readonly StringBuilder plain = new();
    private readonly List<Tagged> looks = [];
    /// <summary>
    /// The tags in force, innermost last, each with the look from just before it.
    /// </summary>
    private readonly List<(string Name, Tagged Before)> open = [];
    private Tagged now = Tagged.None;

    /// <summary>Returns the text without its tags, and what they set for each of its characters.</summary>
    public static (string Plain, List<Tagged> Looks) Read(string text)
    {
        var markup = new Markup();
        for (int at = 0; at < text.Length; at++)
        {
            // The length is -1 without a '>' in reach and 0 for "<>"; both leave the '<' as text.
            // The limit keeps a text full of '<' from being searched to its end each time.
            int length = text[at] == '<' ? text.AsSpan(at + 1, Math.Min(LongestTag, text.Length - at - 1)).IndexOf('>') : 0;
            // For "<br>" at 0 the length is 2, so the index moves to the '>' at 3 and the loop
            // steps past it. A refused tag adds only its '<', so "<<br>" still gives a '<' and a
            // line break.
            if (length > 0 && markup.Take(text.Substring(at + 1, length)))
                at += length + 1;
            else
                markup.Add(text[at], markup.now);
        }

        return (markup.plain.ToString(), markup.looks);
    }

    private void Add(char character, Tagged look)
    {
        plain.Append(character);
        looks.Add(look);
    }

    private bool Take(string tag)
    {
        // Only the first '=' separates, so a link may contain others.
        string[] parts = tag.Split('=', 2);
        string name = parts[0].ToLowerInvariant(), value = parts is [_, var given] ? given.Trim('"', '\'') : "";
        switch (name)
        {
            case ['/', .. var closed]:
                return Close(closed);
            case "br":
                Add('\n', now);
                return true;
            case "lt":
                Add('<', now);
                return true;
            // Accepts digits only. The sprite is set for this one character, and the current look
            // stays as it was.
            case "sprite" or "sprite index" when int.TryParse(value, NumberStyles.None, null, out int sprite):
                Add(SpriteMark, now with { Sprite = sprite });
                return true;
            default:
                return Open(name, value);
        }
    }

    private bool Open(string name, string value)
    {
        // A value that can't be read gives null, as an unknown name does. A colour also replaces
        // the alpha, which is kept apart so that an alpha tag can change it alone.
        var next = name switch
        {
            "size" when Length(value) is { } size => now with { Size = size },
            "line-height" when Length(value) is { } height => now with { LineHeight = height },
            "color" when ColorOf(value) is { } color => now with { Color = color.WithAlpha(1), Alpha = color.A },
            "alpha" when value.Length == 3 && Color.TryParse($"#000000{value[1..]}", out var color) => now with { Alpha = color.A },
            "link" when value != "" => now with { Link = value },
            _ => null,
        };
        if (next == null)
            return false;

        open.Add((name, now));
        now = next;
        return true;
    }

    private bool Close(string name)
    {
        // Restores only what the named tag set, so tags may overlap: after
        // "<size=40><color=red></size>" the text is still red. A known closing tag without an
        // opening one changes nothing, but is still removed from the text.
        int opened = open.FindLastIndex(tag => tag.Name == name);
        var before = opened < 0 ? now : open[opened].Before;
        var next = name switch
        {
            "size" => now with { Size = before.Size },
            "line-height" => now with { LineHeight = before.LineHeight },
            "color" => now with { Color = before.Color, Alpha = before.Alpha },
            "alpha" => now with { Alpha = before.Alpha },
            "link" => now with { Link = before.Link },
            _ => null,
        };
        if (opened >= 0)
            open.RemoveAt(opened);

        now = next ?? now;
        return next != null;
    }

    /// <summary>Reads a length: "40" is a size, "80%" a share of the text's own size, and "+4" or "-4" a difference from it.</summary>
    private static TextLength? Length(string value)
    {
        const NumberStyles Plain = NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint;
        bool isNumber = float.TryParse(value.TrimEnd('%'), Plain, CultureInfo.InvariantCulture, out float number);
        // Written as a negated range so that NaN, which TryParse accepts, is refused too.
        if (!isNumber || number is not (>= -LargestNumber and <= LargestNumber))
            return null;

        // The percent sign is tested first, so "+50%" is a share of 0.5 and not a difference.
        return value switch
        {
            [.., '%'] => new TextLength(number / 100, Least: 0),
            ['+' or '-', ..] => new TextLength(1, number, Least: 0),
            _ => TextLength.Units(number),
        };
    }

    private static Color? ColorOf(string value)
    {
        string hex = value.ToLowerInvariant() switch
        {
            "black" => "#000000",
            "white" => "#FFFFFF",
            "grey" or "gray" => "#808080",
            "red" => "#FF0000",
            "green" or "lime" => "#00FF00",
            "blue" => "#0000FF",
            "yellow" => "#FFEB04",
            "orange" => "#FF8000",
            "purple" => "#A020F0",
            "cyan" => "#00FFFF",
            "magenta" => "#FF00FF",
            _ => value,
        };
        return Color.TryParse(hex, out var color) ? color : null;
    }
}
