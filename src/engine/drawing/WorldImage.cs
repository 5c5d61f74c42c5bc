namespace Lexiglade.Engine;

/// <summary>A sprite outside any canvas: its object's size is in world units.</summary>
public class WorldImage : Image
{
    public override float ArtUnits => View.UnitsPerWorld;
}
