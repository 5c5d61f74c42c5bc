namespace Lexiglade.Engine;

/// <summary>Where the picture goes: memory, or a window with or without a graphics card. Used on the main thread only.</summary>
internal abstract class Screen : IDisposable
{
    public int Width { get; protected set; }
    public int Height { get; protected set; }

    /// <summary>Adapts to the present size of the window. Called before each frame.</summary>
    public virtual void Fit() { }

    /// <summary>Paints at least the painter's changed tiles, and shows them to the player.</summary>
    public abstract void Show(Painter painter);

    public abstract void Dispose();
}
