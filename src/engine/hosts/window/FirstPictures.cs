using System.Numerics;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>Draws the slowest art of the first frame on other threads while the window opens, with one pixel for a layout unit.</summary>
internal static class FirstPictures
{
    private const int Side = 32;

    /// <summary>Loads Skia and compiles the blitter, by painting a tiny frame that is never shown. Needs no run.</summary>
    public static void WarmUp() => OnItsOwnThread(() =>
    {
        using var picture = new Picture(new Art("warm-up", SKRect.Create(Side, Side), canvas => canvas.Clear(SKColors.White)), Vector2.One);
        picture.Render();

        var painter = new Painter();
        painter.Begin(Side, Side, SKColors.Black);
        painter.Put(new Mark(), picture.ItemAt(Matrix3x2.Identity, Color.White, whole: true));
        painter.Put(new Mark(), picture.ItemAt(Matrix3x2.CreateRotation(.1f), Color.Grey, whole: false));
        painter.End();
        using var screen = new MemoryScreen(Side, Side);
        screen.Show(painter);
        return true;
    });

    /// <summary>Begins to draw the art. The result is null for art that fails.</summary>
    public static Task<Picture?>[] Begin(App app) => [.. app.FirstArt.Select(make => OnItsOwnThread(() => Draw(make)))];

    /// <summary>Waits for the drawings, and stores them where the first frame looks for them.</summary>
    public static void HandOver(Task<Picture?>[] drawings)
    {
        foreach (var drawing in drawings)
        {
            if (drawing.Result is { } picture)
                Run.State<Pictures>().Keep(picture);
        }
    }

    private static Picture? Draw(Func<Art?> make)
    {
        Art? art = null;
        Log.Guard(() => art = make());
        var picture = art == null ? null : new Picture(art, Pictures.Possible(art, Vector2.One)) { IsDraft = art.Opaque };
        picture?.Render();
        return picture;
    }

    private static Task<T> OnItsOwnThread<T>(Func<T> work) => Task.Factory.StartNew(work, TaskCreationOptions.LongRunning);
}
