namespace Lexiglade.Shell;

/// <summary>A family of sprites: the art whose names begin alike.</summary>
public sealed record SpriteAtlas(string Name, string Prefix)
{
    /// <summary>The name to give to an image; none when the family has no such member.</summary>
    public string? GetSprite(string name) => SpriteNames.ArtOf(Prefix + name);
}
