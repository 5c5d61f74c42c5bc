using System.Numerics;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>Where the stage lies in a window of this many pixels: in the middle, as large as fits.</summary>
public readonly record struct StageFit(int Width, int Height)
{
    public float PixelsPerUnit => Math.Min(Width / View.ScreenSize.X, Height / View.ScreenSize.Y);

    /// <summary>In layout units.</summary>
    public Vector2 WindowSize => new Vector2(Width, Height) / PixelsPerUnit;

    internal Matrix3x2 ScreenToPixels =>
        Matrix3x2.CreateTranslation(-View.ScreenSize / 2) * new Matrix3x2(PixelsPerUnit, 0, 0, -PixelsPerUnit, Width / 2f, Height / 2f);

    internal Matrix3x2 WorldToPixels
    {
        get
        {
            float scale = PixelsPerUnit / View.WorldPerScreen;
            return Matrix3x2.CreateTranslation(-View.Position) * new Matrix3x2(scale, 0, 0, -scale, Width / 2f, Height / 2f);
        }
    }

    /// <summary>The pixels that graphics on the stage may cover. In a tall window they include the room above and below the stage.</summary>
    internal SKRectI Stage
    {
        get
        {
            var stage = PixelBox.Nearest(new Rect(Vector2.Zero, View.ScreenSize), ScreenToPixels);
            return new SKRectI(stage.Left, 0, stage.Right, Height);
        }
    }

    /// <summary>Sets the window size of the run, and the scale for art that is drawn ahead.</summary>
    public void Apply() => (View.WindowSize, Run.State<Pictures>().WindowScale) = (WindowSize, PixelsPerUnit);

    /// <summary>From a pixel of the window, counted from its upper left corner, to a screen point.</summary>
    public Vector2 ToScreen(Vector2 pixel) =>
        new Vector2(pixel.X - Width / 2f, Height / 2f - pixel.Y) / PixelsPerUnit + View.ScreenSize / 2;

    public Vector2 ToPixel(Vector2 screen) => Vector2.Transform(screen, ScreenToPixels);
}
