namespace Lexiglade.Look;

/// <summary>A thick piece of paper in the rectangle of its object: soft shadow, lower lip and face.</summary>
public sealed class Sheet(float corner, float lip, float shadow) : ArtGraphic
{
    public Tone Tone
    {
        get;
        set
        {
            field = value;
            Invalidate();
        }
    } = Tone.Cream;

    protected override Art MakeArt(Vector2 size) => Arts.Sheet(size, corner, Tone, lip, shadow);
}
