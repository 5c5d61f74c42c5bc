using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>What every first picture needs, done on a worker while the window opens: Skia is loaded and the usual fonts are read.</summary>
internal static class WarmUp
{
    public static void Rehearse()
    {
        using var surface = SKSurface.Create(Pixels.Format(32, 32));
        foreach (var font in (ReadOnlySpan<Font>)[Font.Bold, Font.ExtraBold])
            surface.Canvas.DrawText("Ag", 0, 0, 20, Color.White, new TextStyle(font), TextAlign.Left);
    }
}
