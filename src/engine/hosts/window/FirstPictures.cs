using System.Numerics;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>Draws the dearest art of the first frame on other cores while the window opens, one pixel to the unit.</summary>
internal static class FirstPictures
{
    private const int Side = 32;

    /// <summary>It needs no run. It loads Skia and compiles the blitter, by painting a tiny frame that no one sees.</summary>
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

    /// <summary>Art that fails is none.</summary>
    public static Task<Picture?>[] Begin(App app) => [.. app.FirstArt.Select(make => OnItsOwnThread(() => Draw(make)))];

    /// <summary>Waits for them, and puts them where the first frame looks.</summary>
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
