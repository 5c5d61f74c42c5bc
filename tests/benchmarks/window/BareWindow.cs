using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Lexiglade.Benchmarks;

/// <summary>The least that a program can do with our libraries: open a window and draw one text.</summary>
internal static unsafe class BareWindow
{
    public const string Option = "--bare-window";

    /// <summary>Prints the game's own line when the picture is there, and stays until it is killed.</summary>
    public static int Show()
    {
        var window = Open(720, 1280);
        var pixels = SDL_GetWindowSurface(window);
        using var surface = SKSurface.Create(new SKImageInfo(pixels->w, pixels->h, SKColorType.Bgra8888), pixels->pixels, pixels->pitch);
        using var font = new SKFont(SKTypeface.FromStream(typeof(Run).Assembly.GetManifestResourceStream("Fonts/OpenSans-Bold.ttf")), 60);
        using var paint = new SKPaint { IsAntialias = true };
        surface.Canvas.Clear(SKColors.White);
        surface.Canvas.DrawText("Lexiglade", 100, 300, SKTextAlign.Left, font, paint);
        SDL_UpdateWindowSurface(window);
        Console.WriteLine(WindowProcess.FirstPictureLine);
        Thread.Sleep(Timeout.Infinite);
        return 0;
    }

    public static SDL_Window* Open(int width, int height)
    {
        if (Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 })
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11"u8);

        SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
        if (SDL_GetCurrentVideoDriver() == "x11")
            SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);

        return SDL_CreateWindow("Bare"u8, width, height, 0);
    }
}
