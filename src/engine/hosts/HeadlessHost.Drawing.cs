using SkiaSharp;

namespace Lexiglade.Engine;

// Draws pictures of the window in memory, and only when a caller asks for one.
public partial class HeadlessHost
{
    /// <summary>Draws with the same renderer as a real window, but into memory.</summary>
    private sealed class Window : IDisposable
    {
        public readonly Renderer Renderer = new();
        public MemoryScreen? Screen;

        public void Dispose() => Screen?.Dispose();
    }

    /// <summary>The window's size in pixels. If null, a pixel is a layout unit.</summary>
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

    /// <summary>Draws a frame as a real window does: only the changes, and blurred in motion. Returns false if there are none.</summary>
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

    /// <summary>Returns the picture that the player sees once everything is sharp.</summary>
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
