using Lexiglade.UiToolkit;

namespace Lexiglade.SpriteKit;

/// <summary>Cuts the plain sprite on its object off, picture and all, to show how far a value has come.</summary>
public sealed class SprySpriteProgress : Component
{
    /// <summary>From left to right, or from the bottom up.</summary>
    public enum eSTYLE { eLANDSCAPE, ePORTRATE }

    private SprySprite? sprite;

    /// <summary>The sprite's mesh as it was at the first frame. Every rebuild begins with it.</summary>
    private MeshData? whole;

    public eSTYLE eStyle { get; set; }
    public float min { get; set; }
    public float max { get; set; } = 10;
    public float value { get; set; } = 10;

    /// <summary>Call it after the value has changed.</summary>
    public void Commit()
    {
        if (sprite == null || whole == null || max == min)
            return;

        float share = Math.Clamp((value - min) / (max - min), 0, 1);
        int step = eStyle == eSTYLE.eLANDSCAPE ? 1 : 2;
        var cut = whole with { Vertices = [.. whole.Vertices], Uvs = [.. whole.Uvs] };

        // Each far corner moves towards the near one, along whichever axis of the texture joins them.
        foreach (int far in Enumerable.Range(0, whole.Vertices.Length / 4 * 4).Where(corner => (corner & step) != 0))
        {
            cut.Vertices[far] = Vector3.Lerp(whole.Vertices[far - step], whole.Vertices[far], share);
            cut.Uvs[far] = Vector2.Lerp(whole.Uvs[far - step], whole.Uvs[far], share);
        }

        sprite.Mesh = cut;
    }

    protected override void OnFirstFrame()
    {
        sprite = Owner.Get<SprySprite>();
        whole = sprite?.Mesh;
        Commit();
    }
}
