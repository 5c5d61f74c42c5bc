namespace Lexiglade.Engine;

/// <summary>A figure outside any canvas: its object's size is in world units, its look still in layout units.</summary>
public class WorldFigure : Figure
{
    public override float ArtUnits => View.UnitsPerWorld;
}
