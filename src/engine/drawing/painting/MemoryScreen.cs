using System.Runtime.InteropServices;
using SkiaSharp;

namespace Lexiglade.Engine;

/// <summary>A screen of pixels in memory, its own or that of a window's surface. A few threads paint it tile by tile.</summary>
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

    /// <summary>Returns a copy of the present picture.</summary>
    public SKImage ToImage() => SKImage.FromPixelCopy(Pixels.Format(Width, Height), Pixels.Address, Pixels.Pitch);

    public override void Dispose()
    {
        crew.Dispose();
        Use(0, 0, 0, 0);
        NativeMemory.Free((void*)own);
        own = 0;
    }

    /// <summary>Sets the pixels to paint into. Each has a byte for blue, green and red, and a fourth byte.</summary>
    protected void Use(nint pixels, int pitch, int width, int height)
    {
        (Pixels, Width, Height) = (new Pixels(pixels, pitch), width, height);
        foreach (var brush in brushes)
            brush?.Dispose();

        Array.Clear(brushes);
    }

    private TileBrush BrushOf(int who) => brushes[who] ??= new TileBrush(Pixels, Width, Height);
}
