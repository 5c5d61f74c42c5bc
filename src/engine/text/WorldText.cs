namespace Lexiglade.Engine;

/// <summary>A text outside any canvas, measured in world units: at a font size of 10 it is one unit high.</summary>
public class WorldText : Text
{
    public WorldText() => FontSize = 3;

    public override float ArtUnits => 100;

    protected override float FontUnit => 10;
}
