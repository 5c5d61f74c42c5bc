using Lexiglade.Look;

namespace Lexiglade.Gallery;

/// <summary>Helpers for the pages that show the game's look.</summary>
internal static class Showcase
{
    /// <summary>A calm ground that every piece stands out from.</summary>
    public static void Meadow(this SceneObject page) =>
        page.Layer("Meadow").Add(new Fill { Gradient = new Gradient(Color.Hex("#BFE6DF"), Color.Hex("#E9F4CF")), CoversWindow = true });

    public static void Heading(this SceneObject page, string text, float y, float x = 40) =>
        page.Text("Heading", text, 26, Palette.Forest, TextAlign.Left).Put(x, y);
}
