namespace Lexiglade.Shell;

/// <summary>A family of sprites: the art whose names begin alike.</summary>
public sealed record SpriteAtlas(string Name, string Prefix)
{
    /// <summary>Returns the name to give to an image, or null if the family has no such sprite.</summary>
    public string? GetSprite(string name) => SpriteNames.ArtOf(Prefix + name);
}
