namespace Lexiglade.Engine;

/// <summary>Where the picture goes: memory, or a window with or without a graphics card. Used on the main thread only.</summary>
internal abstract class Screen : IDisposable
{
    public int Width { get; protected set; }
    public int Height { get; protected set; }

    /// <summary>Takes over a new size of the window, before each frame.</summary>
    public virtual void Fit() { }

    /// <summary>Paints at least the painter's changed tiles, and brings them before the player.</summary>
    public abstract void Show(Painter painter);

    public abstract void Dispose();
}
