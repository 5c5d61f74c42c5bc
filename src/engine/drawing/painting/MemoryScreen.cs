using System.Runtime.InteropServices;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>Pixels in memory, painted tile by tile by a few threads: its own, or those of a window's surface.</summary>
internal unsafe class MemoryScreen : Screen
{
    private readonly Crew crew = new();
    private readonly TileBrush?[] brushes;
    private readonly Action<int, int> paintChanged;
    private Painter? painting;
    private nint own;

    public MemoryScreen(int width, int height) : this() =>
        Use(own = (nint)NativeMemory.AllocZeroed((nuint)width * (nuint)height, sizeof(uint)), width * sizeof(uint), width, height);

    /// <summary>A screen without pixels, until <see cref="Use"/> gives it some.</summary>
    protected MemoryScreen()
    {
        brushes = new TileBrush[crew.Size];
        paintChanged = (who, index) => BrushOf(who).PaintTile(painting!, painting!.Changed[index]);
    }

    public Pixels Pixels { get; private set; }

    public override void Show(Painter painter)
    {
        painting = painter;
        if (crew.Share(paintChanged, painter.Changed.Length) is { } error)
            Log.Exception(error);
    }

    /// <summary>A copy of what it shows.</summary>
    public SKImage ToImage() => SKImage.FromPixelCopy(Pixels.Format(Width, Height), Pixels.Address, Pixels.Pitch);

    public override void Dispose()
    {
        crew.Dispose();
        Use(0, 0, 0, 0);
        NativeMemory.Free((void*)own);
        own = 0;
    }

    /// <summary>Paints into these pixels from now on: blue, green, red and a fourth byte.</summary>
    protected void Use(nint pixels, int pitch, int width, int height)
    {
        (Pixels, Width, Height) = (new Pixels(pixels, pitch), width, height);
        foreach (var brush in brushes)
            brush?.Dispose();

        Array.Clear(brushes);
    }

    private TileBrush BrushOf(int who) => brushes[who] ??= new TileBrush(Pixels, Width, Height);
}
