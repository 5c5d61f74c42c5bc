/*
 * Holds a window, a host and a renderer for timing one frame at a time. Frame runs the game's step
 * and draws it, and Copy puts a ready picture into the same pixels as a measure to compare with.
 * The constructor draws a first frame, so both can be called in any order afterwards.
 */
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Lexiglade.Benchmarks;

/// <summary>Runs single frames into a window without a graphics card. Can also copy a ready picture into it, for comparison.</summary>
internal sealed unsafe class WindowBench : IDisposable
{
    private const int Width = 720, Height = 1280;

    private readonly SDL_Window* window = BareWindow.Open(Width, Height);
    /// <summary>
    /// Src overwrites the pixels instead of blending with them, so Copy is a plain copy.
    /// </summary>
    private readonly SKPaint replace = new() { BlendMode = SKBlendMode.Src };
    private readonly SurfaceScreen screen;
    private readonly Renderer renderer;
    private readonly SKSurface surface;
    private SKImage? ready;

    public WindowBench(HeadlessHost host)
    {
        host.WindowPixels = (Width, Height);
        Host = host.Start();
        (screen, renderer) = (new SurfaceScreen(window), new Renderer());
        Frame();
        // This surface has no pixels of its own but draws into the screen's, so it is made only
        // once the screen exists and has had a frame.
        surface = SKSurface.Create(Pixels.Format(screen.Width, screen.Height), screen.Pixels.Address, screen.Pixels.Pitch);
    }

    public HeadlessHost Host { get; }
    public string Size => $"{screen.Width} x {screen.Height}";
    public bool RepaintsAll { get; set; }

    public void Frame()
    {
        SDL_PumpEvents();
        Ambient.Wake();
        Host.Run.Frame(HeadlessHost.FrameSeconds);
        renderer.Draw(screen, RepaintsAll);
    }

    /// <summary>Copies one ready picture, that of the first call, into the window.</summary>
    public void Copy()
    {
        SDL_PumpEvents();
        // Only the first call takes the picture, so that call costs more than later ones.
        surface.Canvas.DrawImage(ready ??= screen.ToImage(), 0, 0, SKSamplingOptions.Default, replace);
        SDL_UpdateWindowSurface(window);
    }

    /// <summary>
    /// The surface goes before the screen whose pixels it uses, and the window after all that draws
    /// into it. SDL_Quit ends SDL for the whole process, so no other window may be in use then.
    /// </summary>
    public void Dispose()
    {
        ready?.Dispose();
        surface.Dispose();
        replace.Dispose();
        screen.Dispose();
        Host.Dispose();
        SDL_DestroyWindow(window);
        SDL_Quit();
    }
}
