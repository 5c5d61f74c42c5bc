using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Lexiglade.Benchmarks;

/// <summary>A whole frame of a busy moving page without a graphics card, beside copying one ready picture into the same window.</summary>
internal static unsafe class BusyFrame
{
    /// <summary>By then unused pictures are thrown away, and every tween has been round many times.</summary>
    private const int FramesToSettle = 30 * 60;

    public static void Measure(Table table) => Display.Use(table, () =>
    {
        Measure(table, width: 720, height: 1280);
        SDL_Quit();
    });

    private static void Measure(Table table, int width, int height)
    {
        var window = BareWindow.Open(width, height);
        using var host = new HeadlessHost { WindowPixels = (width, height) }.Start();
        using var screen = new SurfaceScreen(window);
        var renderer = new Renderer();
        bool repaintsAll = false;
        BusyPage.SetMoving(BusyPage.Build());
        for (int i = 0; i < FramesToSettle; i++)
            Frame();

        using var ready = screen.ToImage();
        using var surface = SKSurface.Create(Pixels.Format(screen.Width, screen.Height), screen.Pixels.Address, screen.Pixels.Pitch);
        using var replace = new SKPaint { BlendMode = SKBlendMode.Src };
        var (ours, bare) = Timing.ByTurns(Frame, Copy);
        table.Ratio($"{screen.Width} x {screen.Height}: one frame", ours, bare, goal: 4);
        table.Figure($"{screen.Width} x {screen.Height}: allocated in one frame", Timing.Allocated(Frame), goal: 0, "B");

        repaintsAll = true;
        (ours, bare) = Timing.ByTurns(Frame, Copy);
        table.Ratio($"{screen.Width} x {screen.Height}: if all of it were painted anew", ours, bare, goal: null);
        SDL_DestroyWindow(window);

        void Frame()
        {
            SDL_PumpEvents();
            Ambient.Wake();
            host.Run.Frame(HeadlessHost.FrameSeconds);
            renderer.Draw(screen, repaintsAll);
        }

        void Copy()
        {
            SDL_PumpEvents();
            surface.Canvas.DrawImage(ready, 0, 0, SKSamplingOptions.Default, replace);
            SDL_UpdateWindowSurface(window);
        }
    }
}
