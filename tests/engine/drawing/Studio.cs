using SkiaSharp;

namespace Lexiglade.Engine.Tests;

/// <summary>A headless run with a canvas, plain art to put on it, and ways to look at the pixels.</summary>
internal sealed class Studio : IDisposable
{
    public static readonly Color Red = new(1, 0, 0), Green = new(0, 1, 0), Blue = new(0, 0, 1);

    public Studio(int width = 720, int height = 1280)
    {
        Host = new HeadlessHost { WindowPixels = (width, height) };
        Host.ResourceOverrides["Art/halves.skp"] = Halves(100, 100);
        Host.ResourceOverrides["Art/scene.skp"] = Halves(720, 1280);
        Host.Start();
        Page = Canvas.Create("Page").Owner;
    }

    public HeadlessHost Host { get; }
    public SceneObject Page { get; }
    public Pictures Pictures => Host.Run.Get<Pictures>();

    /// <summary>A white ellipse that fills its rectangle.</summary>
    public static Art Oval(Vector2 size) => new($"oval {size}", Art.Box(size), canvas =>
    {
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        canvas.DrawOval(Art.Box(size), paint);
    });

    public static Fill Square(SceneObject parent, Color color, float size = 100) =>
        parent.Child($"{color}").Sized(size, size).Add(new Fill { Color = color });

    public static Figure Disc(SceneObject parent, Color color, float size = 100) =>
        parent.Child($"{color}").Sized(size, size).Add(new Figure { Look = Oval, Color = color });

    public static byte[] BytesOf(SKImage image)
    {
        using (image)
        using (var pixels = image.PeekPixels())
            return pixels.GetPixelSpan().ToArray();
    }

    /// <summary>Runs and draws frames. Returns how many of them changed the picture.</summary>
    public int Frames(int count = 1)
    {
        int drawn = 0;
        for (int i = 0; i < count; i++)
        {
            Host.Step();
            drawn += Host.Draw() ? 1 : 0;
        }

        return drawn;
    }

    /// <summary>Returns the present picture of the window.</summary>
    public byte[] Window() => BytesOf(Host.Screen!.ToImage());

    /// <summary>Takes a picture and checks the colours of points, in layout units from the centre.</summary>
    public void Expect(params (float X, float Y, Color Color)[] points)
    {
        using var shot = Host.Shot();
        foreach (var (x, y, color) in points)
        {
            var pixel = new StageFit(shot.Width, shot.Height).ToPixel(new Vector2(x, y) + View.ScreenSize / 2);
            SKColor seen = shot.GetPixel((int)pixel.X, (int)pixel.Y), wanted = color;
            int off = Math.Abs(seen.Red - wanted.Red) + Math.Abs(seen.Green - wanted.Green) + Math.Abs(seen.Blue - wanted.Blue);
            Assert.True(off <= 6, $"At ({x}, {y}) is {seen}, not {wanted}.");
        }
    }

    public void Dispose()
    {
        var unexpected = Host.TakeLogLines();
        Host.Dispose();
        Assert.Empty(unexpected);
    }

    /// <summary>A sprite whose left half is red and whose right half is green.</summary>
    private static byte[] Halves(float width, float height)
    {
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(width, height));
        using var paint = new SKPaint { Color = Red };
        canvas.DrawRect(0, 0, width, height, paint);
        paint.Color = Green;
        canvas.DrawRect(width / 2, 0, width / 2, height, paint);
        using var picture = recorder.EndRecording();
        using var data = picture.Serialize();
        return data.ToArray();
    }
}
