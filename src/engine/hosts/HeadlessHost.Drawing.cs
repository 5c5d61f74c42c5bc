using SkiaSharp;

namespace Lexiglade.Engine;

// The window that is not there. Nothing is drawn unless someone asks.
public partial class HeadlessHost
{
    /// <summary>A run's window: the same renderer as on a display, over pixels in memory.</summary>
    private sealed class Window : IDisposable
    {
        public readonly Renderer Renderer = new();
        public MemoryScreen? Screen;

        public void Dispose() => Screen?.Dispose();
    }

    /// <summary>The window's size in pixels; without one, a pixel is a layout unit.</summary>
    public (int Width, int Height)? WindowPixels
    {
        get;
        set
        {
            field = value;
            if (run is { HasEnded: false })
                FitWindow();
        }
    }

    /// <summary>What <see cref="Draw"/> has painted so far.</summary>
    internal MemoryScreen? Screen => Run.Get<Window>().Screen;

    /// <summary>Draws one frame as a real window does: only what changed, and soft where it moves. False when nothing changed.</summary>
    public bool Draw(bool everything = false)
    {
        var fit = FitWindow();
        var window = Run.Get<Window>();
        if (window.Screen?.Width != fit.Width || window.Screen.Height != fit.Height)
        {
            window.Screen?.Dispose();
            window.Screen = new MemoryScreen(fit.Width, fit.Height);
        }

        return window.Renderer.Draw(window.Screen, everything);
    }

    /// <summary>The window as the player sees it once all is sharp.</summary>
    public SKBitmap Shot()
    {
        using var image = TakeShot();
        return SKBitmap.FromImage(image);
    }

    public void Shot(string pngFile)
    {
        using var image = TakeShot();
        image.SavePng(pngFile);
    }

    private SKImage TakeShot()
    {
        var fit = FitWindow();
        return Snapshot.OfWindow(fit.Width, fit.Height);
    }

    private StageFit FitWindow()
    {
        Run.Enter();
        var (width, height) = WindowPixels ?? ((int)View.WindowSize.X, (int)View.WindowSize.Y);
        var fit = new StageFit(width, height);
        if (WindowPixels != null)
            fit.Apply();

        return fit;
    }
}
