namespace Lexiglade.Engine;

/// <summary>The layout step of the frame: rows, columns, grids and fitting.</summary>
internal sealed class LayoutSystem
{
    public void Step() { }
}
