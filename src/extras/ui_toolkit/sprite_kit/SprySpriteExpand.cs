using Lexiglade.UiToolkit;

namespace Lexiglade.SpriteKit;

/// <summary>Cuts the plain sprite on its object into nine, so that its borders keep their size when the object is scaled.</summary>
public sealed class SprySpriteExpand : Component
{
    private SprySprite? sprite;

    /// <summary>The sprite's mesh as it was at the first frame. Every rebuild begins with it.</summary>
    private MeshData? plain;

    /// <summary>The middle that stretches, in shares of the sprite.</summary>
    public Rect marginRate { get; set; } = new(.1f, .1f, .8f, .8f);

    /// <summary>The part of the sprite's picture to show, in shares of it.</summary>
    public Rect uvRate { get; set; } = new(0, 0, 1, 1);

    /// <summary>Call it after the object's scale or the rates have changed.</summary>
    public void Commit()
    {
        if (sprite == null || plain is not { Vertices.Length: >= 4 } || Owner.Scale.X * Owner.Scale.Y == 0)
            return;

        Vector2[] uvs = [.. SprySpriteGeomGen.Corners.Select(at => SprySpriteGeomGen.Within(plain.Uvs, uvRate.Min + at * uvRate.Size))];
        sprite.Mesh = SprySpriteGeomGen.NineSlices(plain.Vertices, uvs, marginRate, Vector2.Abs(Owner.Scale));
    }

    protected override void OnFirstFrame()
    {
        sprite = Owner.Get<SprySprite>();
        plain = sprite?.Mesh;
        Commit();
    }
}
