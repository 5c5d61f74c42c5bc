using Lexiglade.Look;
using SkiaSharp;

namespace Lexiglade.Tests.Look;

/// <summary>An empty page in a program that does nothing else, to try pieces of the look on.</summary>
internal sealed class BarePage : IDisposable
{
    public BarePage((int Width, int Height)? window = null)
    {
        Game = Game.Prepare(app: new App());
        Game.Host.WindowPixels = window;
        Game.Host.Start();
        Page = Canvas.Create("Page").Owner;
    }

    public Game Game { get; }
    public HeadlessHost Host => Game.Host;
    public SceneObject Page { get; }

    /// <summary>Where the middle of an object is seen, in stage coordinates.</summary>
    public static Vector2 SeenAt(SceneObject thing)
    {
        var point = HeadlessHost.CenterOf(thing);
        return Vector2.Round(new Vector2(point.X, Placing.StageHeight - point.Y));
    }

    public static int Distance(SKColor a, SKColor b) =>
        Math.Max(Math.Abs(a.Red - b.Red), Math.Max(Math.Abs(a.Green - b.Green), Math.Abs(a.Blue - b.Blue)));

    /// <summary>Lets a frame pass, and takes a picture of the window.</summary>
    public SKBitmap Shot()
    {
        Game.Step();
        return Host.Shot();
    }

    public void Dispose() => Game.Dispose();
}
