using System.Text.RegularExpressions;

namespace Lexiglade.Look;

/// <summary>The styles of the game's texts, and the ways to make a text fit.</summary>
public static partial class Lettering
{
    /// <summary>Headings, names and numbers: the heaviest weight, fattened with round joins.</summary>
    public static readonly TextStyle Heavy = new(Font.ExtraBold) { Fatten = .03f };

    /// <summary>Notes and sentences.</summary>
    public static readonly TextStyle Plain = TextStyle.Default;

    /// <summary>For white words right on a scene or a curtain.</summary>
    public static TextStyle Headline(Color edge) =>
        Heavy with { Outline = edge, OutlineWidth = new(.06f, Plus: 1), Drop = edge, DropBy = new(.07f, Plus: 1) };

    /// <summary>For the small white words of badges and timers.</summary>
    public static TextStyle Tag(Tone tone) => Heavy with { Outline = tone.Shade, OutlineWidth = TextLength.Units(1) };

    /// <summary>Turns {words in braces} into tags that make them stand out.</summary>
    public static string Accented(string text, Color? accent = null) =>
        Braces().Replace(text, $"<color={accent ?? Palette.Accent}>$1</color>");

    extension(Text text)
    {
        /// <summary>Styles the text for paper of this tone: white with a soft edge on colour, ink on cream, faint on stone.</summary>
        public Text On(Tone tone)
        {
            if (tone == Tone.Cream || tone == Tone.Stone)
                return text.Styled(Heavy, tone == Tone.Cream ? Palette.Ink : Palette.Faint);

            var edged = Heavy with { Outline = tone.Shade, OutlineWidth = .03f, Drop = tone.Shade, DropBy = new(.07f, Least: 2) };
            return text.Styled(edged, Color.White);
        }

        /// <summary>Sets the style and the colour, but keeps the line height and the opacity.</summary>
        public Text Styled(TextStyle style, Color color)
        {
            float lineHeight = text.Style.LineHeight;
            text.Style = style.LineHeight == lineHeight ? style : style with { LineHeight = lineHeight };
            text.Color = color.WithAlpha(text.Opacity);
            return text;
        }

        /// <summary>Sets the distance from line to line, in font sizes.</summary>
        public Text Lead(float lineHeight)
        {
            text.Style = text.Style with { LineHeight = lineHeight };
            return text;
        }

        /// <summary>Shrinks the letters if the text is wider than this.</summary>
        public Text Fit(float width)
        {
            text.LeastFontSize = 1;
            return text.Sized(width, 0);
        }

        /// <summary>For names that other players chose: no tags are read, and what is too long ends in three dots.</summary>
        public Text Cut(float width)
        {
            (text.Tags, text.Ellipsis) = (false, true);
            return text.Sized(width, 0);
        }

        /// <summary>Breaks its lines at this width. With a height, the letters also shrink until all lines fit.</summary>
        public Text Wrapped(float width, float height = 0)
        {
            (text.Wrap, text.LeastFontSize) = (true, height > 0 ? 1 : null);
            return text.Sized(width, height);
        }

        /// <summary>
        /// Sets this font size, or a smaller one if the text would be wider than <paramref name="room"/>. Returns the text's width.
        /// </summary>
        internal float Shrink(float size, float room)
        {
            text.FontSize = size;
            if (text.PreferredWidth > room)
                text.FontSize = size * Math.Max(1, room) / text.PreferredWidth;

            return text.PreferredWidth;
        }
    }

    [GeneratedRegex(@"\{([^{}]*)\}")]
    private static partial Regex Braces();
}
