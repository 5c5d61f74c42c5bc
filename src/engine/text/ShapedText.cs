using System.Globalization;
using System.Text;

namespace Lexiglade.Engine;

/// <summary>A text as a row of letters with their glyphs, before it has a size or is broken into lines. It never changes.</summary>
internal sealed class ShapedText
{
    /// <summary>The height of an inline sprite, in font sizes.</summary>
    private const float SpriteHeight = 1.3f;

    /// <summary>The rest of a longer text is not shown. Nobody could read it, and its layout would freeze the screen.</summary>
    private const int MostCharacters = 30_000;

    private const int SpacesInTab = 4;

    /// <summary>The room for a letter while a worker looks for its font, in font sizes. Most emoji are this wide.</summary>
    private const float RoomOfUnsearched = 1.25f;

    /// <summary>Makes an emoji of the digit before it: a key with this digit.</summary>
    private const char KeycapMark = '\u20E3';

    /// <param name="sprite">Finds the picture for the number in a sprite tag.</param>
    public ShapedText(string text, Font font, bool tags = false, bool capitals = false, Func<int, Sprite?>? sprite = null)
    {
        text = text[..Math.Min(text.Length, MostCharacters)];
        List<Tagged>? looks = null;
        if (tags && text.Contains('<'))
            (text, looks) = Markup.Read(text);

        Face = Fonts.Face(font);
        Plain = capitals ? InCapitals(text) : text;
        for (int at = 0, end; at < Plain.Length; at = end)
        {
            end = at + LengthOfLetter(Plain.AsSpan(at));
            var look = looks?[at] ?? Tagged.None;
            Letters.Add(look.Sprite is { } number
                ? SpriteLetter(at, look, sprite?.Invoke(number))
                : new Letter(at, Plain[at], ShapeOf(Plain.AsSpan(at..end)), look));
            HasOwnColors |= look.Color != null || look.Sprite != null;
        }

        // Our fonts have all letters up to this one. Most texts have no others, and HarfBuzz is not even loaded for them.
        if (!Plain.AsSpan().ContainsAnyExceptInRange('\0', '\u017F'))
            return;

        ShapeMissing();
        ShapeWords();
    }

    public FontFace Face { get; }

    /// <summary>The text as the player reads it: without tags, and in capitals if so set.</summary>
    public string Plain { get; }

    public List<Letter> Letters { get; } = [];

    /// <summary>Whether parts of the text have a colour of their own, which the text's colour does not change.</summary>
    public bool HasOwnColors { get; private set; }

    /// <summary>Letters that our fonts lack, and that must still be looked for in the system's fonts. Null if there are none.</summary>
    public HashSet<string>? Unsearched { get; private set; }

    /// <summary>Words with a digit stay as they are: x3, 2nd.</summary>
    private static string InCapitals(string text)
    {
        char[] result = text.ToUpperInvariant().ToCharArray();
        foreach (var word in text.AsSpan().SplitAny(" \n"))
        {
            if (text.AsSpan(word).ContainsAnyInRange('0', '9'))
                text.AsSpan(word).CopyTo(result.AsSpan(word));
        }

        return new string(result);
    }

    private static int LengthOfLetter(ReadOnlySpan<char> rest) =>
        rest is [< FontFace.FirstMark] or [< FontFace.FirstMark, < FontFace.FirstMark, ..] ? 1 : StringInfo.GetNextTextElementLength(rest);

    private Shape ShapeOf(ReadOnlySpan<char> letter)
    {
        // Half a surrogate pair comes out as the replacement character.
        Rune.DecodeFromUtf16(letter, out var first, out _);
        if (first.Value == '\t')
            return new Shape(Face, [], Face.ShapeOf(' ').Advance * SpacesInTab);

        if (Rune.GetUnicodeCategory(first) is UnicodeCategory.Control or UnicodeCategory.Format)
            return new Shape(Face, [], 0);

        var shape = Face.ShapeOf(first.Value);
        bool isKeycap = letter[^1] == KeycapMark;
        if (!isKeycap && !shape.IsMissing)
            return shape;

        return Borrow(isKeycap ? $"{first}{KeycapMark}" : $"{first}", first) ?? shape;
    }

    /// <summary>Takes a letter that our fonts lack from the system's fonts. Returns null if no font has it.</summary>
    private Shape? Borrow(string letter, Rune first)
    {
        if (Run.State<SystemFonts>().Knows(letter, out var font))
        {
            HasOwnColors |= font is { IsColored: true };
            return font?.ShapeOf(first.Value);
        }

        (Unsearched ??= []).Add(letter);
        return new Shape(Face, [], RoomOfUnsearched);
    }

    private Letter SpriteLetter(int index, Tagged look, Sprite? sprite)
    {
        float width = sprite == null ? 0 : SpriteHeight * sprite.Size.X / sprite.Size.Y;
        return new Letter(index, Markup.SpriteMark, new Shape(Face, [], width), look, sprite);
    }

    private int EndOf(int letter) => letter + 1 < Letters.Count ? Letters[letter + 1].Index : Plain.Length;

    /// <summary>
    /// Returns whether a letter has accents of its own, or belongs to a script in which neighbours change each other's shape. Those are the
    /// scripts from Hebrew to Khmer.
    /// </summary>
    private bool NeedsShaping(int letter) => Letters[letter].Shape is { IsMissing: false, Glyphs.Length: > 0 }
        && (EndOf(letter) - Letters[letter].Index > 1 || Letters[letter].First is >= '\u0590' and < '\u1D00');

    /// <summary>Makes spaces of letters that no font has. A text of nothing else gets boxes, or it would look empty.</summary>
    private void ShapeMissing()
    {
        bool isAll = Letters.TrueForAll(letter => letter.IsSpace || letter.Shape.IsMissing);
        var shape = isAll ? Fonts.Face(Font.RobotoBold).ShapeOf('\uFFFF') : new Shape(Face, [], Face.ShapeOf(' ').Advance);
        for (int i = 0; i < Letters.Count; i++)
        {
            if (Letters[i].Shape.IsMissing)
                Letters[i] = Letters[i] with { Shape = shape };
        }
    }

    private void ShapeWords()
    {
        for (int first = 0; first < Letters.Count; first++)
        {
            if (!NeedsShaping(first))
                continue;

            int last = first;
            while (last + 1 < Letters.Count && NeedsShaping(last + 1) && Letters[last + 1].Shape.Face == Letters[first].Shape.Face)
                last++;

            ShapeTogether(first, last);
            first = last;
        }
    }

    private void ShapeTogether(int first, int last)
    {
        var face = Letters[first].Shape.Face;
        int start = Letters[first].Index;
        var shaped = face.ShapeTogether(Plain.AsSpan(start..EndOf(last))).ToLookup(glyph => start + glyph.Index);
        for (int i = first; i <= last; i++)
        {
            List<Glyph> glyphs = [];
            float advance = 0;
            var characters = Enumerable.Range(Letters[i].Index, EndOf(i) - Letters[i].Index);

            // An accent that the font lacks would leave a gap.
            foreach (var (_, glyph, step) in characters.SelectMany(index => shaped[index]).Where(part => part.Glyph.Id != 0))
            {
                glyphs.Add(glyph with { X = advance + glyph.X });
                advance += step;
            }

            Letters[i] = Letters[i] with { Shape = new Shape(face, [.. glyphs], advance) };
        }
    }
}
