using Lexiglade.Shell;
using Q7RModule.Core;
using Q7RModule.Quokka;
using SkiaSharp;

namespace Lexiglade.UiFramework;

/// <summary>An iris: black over the whole window, with a shaped hole that shrinks and grows. Destroyed with its engine scene.</summary>
public static class GUISceneSpotlight
{
    public const string Circle = "Spotlight", Star = "StarSpotlight", Hexagon = "HexagonSpotlight", Custom = "Custom";

    /// <summary>The template of the custom hole: a picture that reaches one unit from its middle.</summary>
    public const string CustomImage = "transition/spotImg";

    private const string kSpotlightTag = "spotlightTransition";
    private const float ImageSharpness = 4;

    private sealed class State
    {
        public SceneObject? Mask;
        public (PlaneShape Quad, SKBitmap Texture)? Image;
        public SceneObject Spot = null!;

        /// <summary>The scale at which any hole is larger than the window.</summary>
        public float Amount;
    }

    /// <summary>Closes the iris. An unknown mode keeps the last shape.</summary>
    public static void Show(float sec, string? mode)
    {
        var own = SInit();
        own.Mask!.Active = true;
        SetShape(own, mode);
        own.Spot.TweenScale(own.Amount, sec).From();
    }

    /// <summary>Opens the iris, and then puts it away.</summary>
    public static void Hide(float sec, string? mode)
    {
        var own = SInit();
        SetShape(own, mode);
        var (mask, spot) = (own.Mask!, own.Spot);
        spot.TweenScale(own.Amount, sec).Ease(Ease.InQuad).OnComplete(() => (mask.Active, spot.Scale) = (false, Vector2.Zero));
    }

    private static State SInit()
    {
        var own = Run.State<State>();
        if (own.Mask.Exists())
            return own;

        own.Mask = SceneObject.Create(kSpotlightTag).Add(new Canvas { Overlay = true, Order = Stacking.Overlay.Fade }).Owner;
        own.Mask.Child("plane").Stretched().Add<CutoutMaskUI>();
        own.Spot = own.Mask.Child("spot").Scaled(0).Add<SpriteMask>().Owner;
        own.Amount = 2 * View.WindowSize.Length();
        return own;
    }

    private static void SetShape(State own, string? mode)
    {
        var shape = mode switch
        {
            Circle => PlaneShape.Fan(30, _ => 1),
            Star => PlaneShape.Fan(10, corner => corner % 2 == 0 ? 1 : .5f),
            Hexagon => PlaneShape.Fan(6, _ => 1),
            _ => null,
        };
        if (shape != null)
            shape.GiveTo(own.Spot.GetOrAdd<Mesh>());
        else if (mode == Custom && (own.Image ??= DrawImage()) is var (quad, texture))
            quad.GiveTo(own.Spot.GetOrAdd<Mesh>(), texture);
        else
            return;

        own.Spot.Rotation = mode == Hexagon ? 30 : 0;
    }

    /// <summary>
    /// Draws the image once, into a texture. As a sprite, it would be drawn again and again at several times the window's size.
    /// </summary>
    private static (PlaneShape, SKBitmap)? DrawImage()
    {
        var image = Resources.Template(CustomImage)?.Make().Scaled(1);
        Debugger.Assert(image != null, $"Not Find Resource \"{CustomImage}\"");
        if (image == null)
            return null;

        using var picture = Snapshot.Of(image, ImageSharpness);
        var quad = PlaneShape.Quad(image.Rect, new Rect(0, 0, 1, 1));
        image.Destroy();
        return (quad, SKBitmap.FromImage(picture));
    }
}
