using System.Numerics;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>Shows words in the rectangle of the object. If the rectangle is empty, the words are aligned to its point.</summary>
/// <remarks>All lengths are in units of the object. They are right at any time, even while the object is inactive.</remarks>
public class Text : ArtGraphic, IMeasurable
{
    /// <summary>Letters that lie farther than this outside the rectangle are not drawn, so that no text can need a giant picture.</summary>
    private const float FarthestOverhang = 1500;

    private ShapedText? shaped;
    private TextLayout? layout;
    private Vector2 layoutRoom;
    private float? preferredWidth;
    private (float Width, float Height)? preferredHeight;

    public string Value { get; set => ChangeLetters(ref field, value ?? ""); } = "";
    public TextStyle Style { get; set => ChangeLetters(ref field, value); } = TextStyle.Default;

    public Font Font
    {
        get => Style.Font;
        set => Style = value == Font ? Style : Style with { Font = value };
    }

    /// <summary>Whether tags in the text are obeyed. Always switch this off for text that other people wrote.</summary>
    /// <remarks>
    /// Known are <c>size</c>, <c>color</c>, <c>alpha</c>, <c>sprite</c>, <c>link</c>, <c>line-height</c>, <c>br</c> and <c>lt</c>.
    /// </remarks>
    public bool Tags { get; set => ChangeLetters(ref field, value); } = true;

    /// <summary>Shows all words in capitals, except those with a digit.</summary>
    public bool Capitals { get; set => ChangeLetters(ref field, value); }

    /// <summary>The names of the sprites that the numbers in sprite tags stand for.</summary>
    public IReadOnlyList<string> InlineSprites { get; set => ChangeLetters(ref field, value); } = [];

    public float FontSize { get; set => ChangeLines(ref field, value); } = 30;

    /// <summary>If set, a text that does not fit its rectangle shrinks until it does, but not below this size.</summary>
    public float? LeastFontSize { get; set => ChangeLines(ref field, value); }

    public TextAlign Align { get; set => ChangeLines(ref field, value); }
    public TextVerticalAlign VerticalAlign { get; set => ChangeLines(ref field, value); }

    /// <summary>Breaks lines that are wider than the rectangle.</summary>
    public bool Wrap { get; set => ChangeLines(ref field, value); }

    /// <summary>Cuts what still does not fit after wrapping and shrinking, and ends it with three dots.</summary>
    /// <remarks>With neither a height nor wrapping, only the first line stays.</remarks>
    public bool Ellipsis { get; set => ChangeLines(ref field, value); }

    /// <summary>The colour of the letters. The outline, the drop, sprites and colour tags only use its opacity.</summary>
    public override Color Color
    {
        get => base.Color;
        set
        {
            if (value.WithAlpha(1) != base.Color.WithAlpha(1) && shaped != null && !IsOneColor)
                Invalidate();

            base.Color = value;
        }
    }

    /// <summary>The text without its tags. Indexes of characters refer to this text, in which a sprite is one character.</summary>
    public string PlainValue => Shaped.Plain;

    /// <summary>The font size after shrinking.</summary>
    public float ShownFontSize => Layout.FontSize / FontUnit;

    public int LineCount => Value == "" ? 0 : Layout.Lines.Count;

    /// <summary>The width of the longest line without wrapping or shrinking. Spaces at the end of a line do not count.</summary>
    public float PreferredWidth => preferredWidth ??= TextLayout.Set(Shaped, Unbounded).Width / ArtUnits;

    public float PreferredHeight
    {
        get
        {
            float width = Wrap ? Room.X : 0;
            if (preferredHeight?.Width != width)
                preferredHeight = (width, TextLayout.Set(Shaped, Unbounded with { Room = new(width, 0), Wrap = Wrap }).Height);

            return Value == "" ? 0 : preferredHeight.Value.Height / ArtUnits;
        }
    }

    /// <summary>A text with only one colour is drawn in white and then tinted. So a new colour needs no new picture.</summary>
    protected internal override Color Tint => (IsOneColor ? Color : Color.White.WithAlpha(Opacity)) * Shade;

    /// <summary>Layout units in one unit of font size.</summary>
    protected virtual float FontUnit => 1;

    private bool IsOneColor => Style is { Outline: null, Drop: null } && !Shaped.HasOwnColors;
    private ShapedText Shaped => shaped ??= Shape();
    private TextSetting Unbounded => new(Style, FontSize) { Unit = FontUnit };
    private Vector2 Room => (Owner?.Size ?? default) * ArtUnits;
    private Vector2 Center => Owner?.Rect.Center ?? default;
    private TextLayout Layout => LayoutIn(Room);

    /// <summary>Makes words that other people wrote safe inside a text with tags. They are shown exactly as written.</summary>
    public static string Verbatim(string words) => words.Replace("<", "<lt>", StringComparison.Ordinal);

    /// <summary>Returns a character's rectangle in the object's own space. Past the end, that is where the next one would begin.</summary>
    public Rect RectOfCharacter(int index) => FromLayout(Layout.BoxAt(index));

    /// <summary>Returns the empty rectangle of a caret before a character, in the object's own space.</summary>
    public Rect CaretAt(int index) => FromLayout(Layout.CaretAt(index));

    /// <summary>Returns a rectangle for each line with characters from one index up to another, in the object's own space.</summary>
    public IEnumerable<Rect> RectsOfCharacters(int start, int end) => Layout.BoxesOf(start, end).Select(FromLayout);

    /// <summary>Returns the value of the link tag under a point of the world, or null if there is none.</summary>
    public string? LinkAt(Vector2 world) => Layout.LetterAt(ToLayout(Owner.ToLocal(world)))?.Look.Link;

    /// <summary>Returns the index at which to place the caret for a point of the object's own space.</summary>
    public int IndexNear(Vector2 local) => Layout.GapAt(ToLayout(local));

    /// <summary>Chooses the glyphs again, because there may be more fonts now.</summary>
    internal void SetAgain()
    {
        (shaped, layout, preferredWidth, preferredHeight) = (null, null, null, null);
        Invalidate();
    }

    protected override Art? MakeArt(Vector2 size)
    {
        var set = LayoutIn(size);
        var around = SKRect.Create(-size.X / 2, -size.Y / 2, size.X, size.Y);
        var reach = SKRect.Intersect(TextPainter.ReachOf(set), SKRect.Inflate(around, FarthestOverhang, FarthestOverhang));
        if (!(set.Width > 0 && reach.Width > 0 && reach.Height > 0))
            return null;

        if (IsOneColor)
            return new Art(NameOf(set, null, reach), reach, canvas => TextPainter.DrawWhite(canvas, set));

        var face = Color.WithAlpha(1);
        return new Art(NameOf(set, face, reach), reach, canvas => TextPainter.Draw(canvas, set, face));
    }

    private PictureName NameOf(TextLayout set, Color? face, SKRect reach) => new(
        Style, FontSize, set.FontSize, face, Tags, Capitals, Shaped.Unsearched != null, reach, Place.Of(set.Lines[0]),
        set.Lines.Count > 1 ? string.Join(' ', set.Lines.Skip(1).Select(Place.Of)) : "", string.Join(',', InlineSprites), Value);

    private ShapedText Shape()
    {
        var result = new ShapedText(Value, Font, Tags, Capitals, FindSprite);
        if (result.Unsearched != null)
            Run.State<WaitingTexts>().Add(this, result.Unsearched);

        return result;
    }

    private TextLayout LayoutIn(Vector2 room)
    {
        if (layout != null && layoutRoom == room)
            return layout;

        layoutRoom = room;
        return layout = TextLayout.Set(Shaped, Unbounded with
        {
            Room = room,
            LeastFontSize = LeastFontSize,
            Align = Align,
            VerticalAlign = VerticalAlign,
            Wrap = Wrap,
            Ellipsis = Ellipsis,
        });
    }

    private Vector2 ToLayout(Vector2 local) => (local - Center) * new Vector2(ArtUnits, -ArtUnits);

    private Rect FromLayout(SKRect box) =>
        new(Center + new Vector2(box.Left, -box.Bottom) / ArtUnits, new Vector2(box.Width, box.Height) / ArtUnits);

    private Sprite? FindSprite(int number) => number < InlineSprites.Count ? Sprites.Find(InlineSprites[number]) : null;

    private void ChangeLetters<T>(ref T setting, T value)
    {
        if (ChangeLines(ref setting, value))
            shaped = null;
    }

    private bool ChangeLines<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return false;

        (setting, layout, preferredWidth, preferredHeight) = (value, null, null, null);
        Invalidate();
        return true;
    }

    /// <summary>All that the picture of a text depends on.</summary>
    /// <remarks>Has the places of the lines, but not the rectangle's size. If that grows around the words, their picture stays.</remarks>
    private sealed record PictureName(
        TextStyle Style, float FontSize, float ShownSize, Color? Face, bool Tags, bool Capitals, bool LacksFonts, SKRect Reach,
        Place FirstLine, string OtherLines, string InlineSprites, string Value);

    private readonly record struct Place(int Letters, float Left, float Top, float Width)
    {
        public static Place Of(TextLayout.Line line) => new(line.Letters.Count, line.Left, line.Top, line.Width);
    }
}
