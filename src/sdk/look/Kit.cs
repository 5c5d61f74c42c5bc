namespace Lexiglade.Look;

/// <summary>The pieces that every screen is put together from. This file holds paper and pictures.</summary>
/// <remarks>
/// Each method adds one child in the middle of its parent, and returns the part that a screen needs. <see cref="Placing"/> moves it.
/// Pieces lie on each other in the order in which they are made. All sizes are layout units, as inside a canvas.
/// </remarks>
public static partial class Kit
{
    /// <summary>A corner so round that the piece is a pill or a disc.</summary>
    public const float Round = float.PositiveInfinity;

    /// <summary>An empty child as large as the stage, for what is shown, faded or moved together.</summary>
    public static SceneObject Layer(this SceneObject parent, string name) =>
        parent.Child(name).Sized(View.ScreenSize.X, View.ScreenSize.Y).Put(Placing.StageWidth / 2, Placing.StageHeight / 2);

    /// <summary>Any art that is painted in code, for whatever size the piece has.</summary>
    public static Figure Figure(this SceneObject parent, string name, float width, float height, Func<Vector2, Art?> look) =>
        parent.Child(name).Sized(width, height).Add(new Figure { Look = look });

    /// <summary>A thick piece of paper, cream unless it is given a tone. Without a size, give it one with <c>Span</c>.</summary>
    public static Sheet Sheet(
        this SceneObject parent, string name, float width = 0, float height = 0, float corner = 28, Tone? tone = null, float lip = 7,
        float shadow = .28f) =>
        parent.Child(name).Sized(width, height).Add(new Sheet(corner, lip, shadow) { Tone = tone ?? Tone.Cream });

    /// <summary>A flat well in a sheet, for rows and pictures.</summary>
    public static Figure Well(
        this SceneObject parent, string name, float width = 0, float height = 0, float corner = 26, float opacity = .8f) =>
        parent.Flat(name, width, height, corner, Palette.Inset.WithAlpha(opacity));

    /// <summary>Translucent paper that lets any scene through.</summary>
    public static Figure Vellum(this SceneObject parent, string name, float width = 0, float height = 0) =>
        parent.Figure(name, width, height, Arts.Vellum);

    /// <summary>Flat, in one colour or from one at the top to another at the bottom.</summary>
    public static Figure Flat(
        this SceneObject parent, string name, float width, float height, float corner, Color top, Color? bottom = null) =>
        parent.Figure(name, width, height, size => Arts.Fill(size, corner, top, bottom));

    /// <summary>A line along the inside of its rectangle.</summary>
    public static Figure Edge(this SceneObject parent, string name, float width, float height, float corner, Color color, float line) =>
        parent.Figure(name, width, height, size => Arts.Edge(size, corner, color, line));

    /// <summary>The soft shadow of something that has none of its own.</summary>
    public static Figure Shadow(this SceneObject parent, float width, float height, float corner, float opacity = .28f) =>
        parent.Figure("Shadow", width, height, size => Arts.Shadow(size, corner, opacity));

    /// <summary>A sprite fitted into a box, its proportions kept.</summary>
    public static Image Picture(this SceneObject parent, string name, string sprite, float width, float height) =>
        parent.Child(name).Sized(width, height).Add(new Image { Sprite = sprite });

    /// <param name="icon">The sprite's name without "icon_".</param>
    public static Image Icon(this SceneObject parent, string name, string icon, float size) =>
        parent.Picture(name, $"icon_{icon}", size, size);

    /// <summary>Changes an image to another icon.</summary>
    public static void ShowIcon(this Image image, string icon) => image.Sprite = $"icon_{icon}";

    /// <summary>The scene behind a page, over the whole window.</summary>
    public static Backdrop Backdrop(this SceneObject page, string scene) => page.Layer("Backdrop").Unmoved().Add(new Backdrop(scene));

    /// <summary>The pale wash that calms the scene behind the lists of the main menu.</summary>
    public static Fill Haze(this SceneObject page) =>
        page.Layer("Haze").Add(new Fill { Color = Color.Hex("#E9F7EC").WithAlpha(.3f), CoversWindow = true });

    /// <summary>Sets the opacity, from 0 to 1.</summary>
    public static T Faded<T>(this T graphic, float opacity) where T : Graphic
    {
        graphic.Opacity = opacity;
        return graphic;
    }
}
