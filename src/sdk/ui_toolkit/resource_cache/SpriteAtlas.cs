namespace Q7RModule.ResourceCacheSystem;

/// <summary>All the art whose names begin alike. It reads a sprite only when asked for it.</summary>
public sealed record SpriteAtlas(string Name, string Prefix = "")
{
    public Sprite? GetSprite(string name) =>
        name.StartsWith(Prefix, StringComparison.Ordinal) && Sprites.Exists(name) ? Sprites.Find(name) : null;
}
