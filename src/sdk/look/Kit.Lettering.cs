namespace Lexiglade.Look;

// Texts. The position of a text is its middle, at half the height of its capitals. If it is aligned to a side, the position is that end.
public partial class Kit
{
    /// <summary>Heavy letters in ink.</summary>
    public static Text Text(
        this SceneObject parent, string name, string value, float size, Color? color = null, TextAlign align = TextAlign.Center)
    {
        var child = parent.Child(name).Anchored(Anchors.Center, PivotFor(align));
        return child.Add(new Text { Value = value, FontSize = size, Style = Lettering.Heavy, Color = color ?? Palette.Ink, Align = align });
    }

    /// <summary>Words on a coloured piece of paper.</summary>
    public static Text Label(
        this SceneObject parent, string name, string value, float size, Tone tone, TextAlign align = TextAlign.Center) =>
        parent.Text(name, value, size, align: align).On(tone);

    /// <summary>White words right on a scene or a curtain: page titles, prizes, headlines.</summary>
    public static Text Headline(
        this SceneObject parent, string name, string value, float size, TextAlign align = TextAlign.Center, Color? edge = null) =>
        parent.Text(name, value, size, align: align).Styled(Lettering.Headline(edge ?? Palette.Forest), Color.White);

    /// <summary>Lighter letters in soft ink.</summary>
    public static Text Note(
        this SceneObject parent, string name, string value, float size = 22, Color? color = null, TextAlign align = TextAlign.Center) =>
        parent.Text(name, value, size, align: align).Styled(Lettering.Plain, color ?? Palette.Soft);

    /// <summary>Sentences in ink, the block centred on its place. {Words in braces} stand out.</summary>
    public static Text Lines(
        this SceneObject parent, string name, string value, float size, Color? color = null, TextAlign align = TextAlign.Center) =>
        parent.Note(name, Lettering.Accented(value), size, color ?? Palette.Ink, align);

    /// <param name="size">The font size.</param>
    public static Figure Logo(this SceneObject parent, float size) => parent.Figure("Logo", size * 5.4f, size * 1.5f, _ => Arts.Logo(size));

    /// <summary>One letter on its own small piece of paper.</summary>
    public static Labelled LetterTile(this SceneObject parent, string name, string letter, float size, Color color)
    {
        var tile = parent.Sheet(name, size, size, size * .26f, lip: size * .09f, shadow: .3f).Owner;
        return tile.Add(new Labelled { Label = tile.Text("Letter", letter, size * .64f, color.Mix(Palette.Depth, .2f)) });
    }

    private static Vector2 PivotFor(TextAlign align) => align switch
    {
        TextAlign.Left => Anchors.Left,
        TextAlign.Right => Anchors.Right,
        _ => Anchors.Center,
    };

    /// <summary>Places a part at this distance from the left edge of its piece, where it stays when the piece grows.</summary>
    private static T FromLeft<T>(this T part, float x, float y = 0) where T : Component =>
        part.Anchored(Anchors.Left, part.Owner.Pivot).At(x, y);

    private static T FromRight<T>(this T part, float x, float y = 0) where T : Component =>
        part.Anchored(Anchors.Right, part.Owner.Pivot).At(-x, y);
}
