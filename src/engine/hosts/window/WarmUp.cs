using System.Numerics;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>Work that the first picture needs, done on other cores while the window opens.</summary>
internal static class WarmUp
{
    private const int Side = 32;

    /// <summary>It needs no run, and keeps no result. A failure is left to the real use, which meets it again and tells of it.</summary>
    public static void Begin() => Task.Factory.StartNew(PaintFrame, TaskCreationOptions.LongRunning);

    /// <summary>Paints a tiny frame that no one sees: that loads Skia, reads the usual fonts and compiles the blitter.</summary>
    private static void PaintFrame()
    {
        using var picture = new Picture(new Art("warm-up", SKRect.Create(Side, Side), DrawLetters), Vector2.One);
        picture.Render();

        var painter = new Painter();
        painter.Begin(Side, Side, SKColors.Black);
        painter.Put(new Mark(), picture.ItemAt(Matrix3x2.Identity, Color.White, whole: true));
        painter.Put(new Mark(), picture.ItemAt(Matrix3x2.CreateRotation(.1f), Color.Grey, whole: false));
        painter.End();
        Snapshot.Paint(painter).Dispose();
    }

    private static void DrawLetters(SKCanvas canvas)
    {
        foreach (var font in (ReadOnlySpan<Font>)[Font.Bold, Font.ExtraBold])
            canvas.DrawText("Ag", 0, Side / 2, 20, Color.White, new TextStyle(font), TextAlign.Left);
    }
}
