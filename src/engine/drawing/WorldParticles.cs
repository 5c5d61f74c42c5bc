namespace Lexiglade.Engine;

/// <summary>Particles outside any canvas: their object is in world units, their effect still in layout units.</summary>
public sealed class WorldParticles : Particles
{
    public override float ArtUnits => View.UnitsPerWorld;
}
