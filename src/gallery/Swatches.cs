using Lexiglade.Look;

namespace Lexiglade.Gallery;

/// <summary>Flat boxes and plain words, for the pages that show how the engine behaves rather than how the game looks.</summary>
internal static class Swatches
{
    public static Figure AddSwatch(this SceneObject thing, Color color, float corner = 14) =>
        thing.Add(new Figure { Color = color, Look = size => Arts.Fill(size, corner, Color.White) });

    public static Text AddWords(this SceneObject thing, string words, TextAlign align = TextAlign.Center) =>
        thing.Add(new Text { Value = words, FontSize = 24, Color = Palette.Ink, Align = align });

    /// <summary>A sheet across the page with a heading above it; the edges are counted from the top of the stage.</summary>
    public static SceneObject Section(this SceneObject page, string heading, float top, float bottom)
    {
        page.Heading(heading, top - 22, x: 30);
        return page.Child(heading.Split(' ')[0]).Span(24, top, 696, bottom).AddSwatch(Tone.Cream.Top).Owner;
    }

    /// <summary>The engine's plain button. Only its tint reacts to the pointer.</summary>
    public static Button TintedButton(this SceneObject parent, string words, Color color)
    {
        var face = parent.Child(words).Sized(200, 64).AddSwatch(color).Owner;
        face.Child("Label").Stretched().AddWords(words);
        return face.Add(new Button { Tints = new Tints() });
    }
}
