using Lexiglade.Look;
using Lexiglade.Shell;

namespace Q7RModule.ResourceCacheSystem;

/// <summary>The art whose names begin alike, also under its <see cref="SpriteNames"/>. It reads a sprite only when asked for it.</summary>
public sealed record SpriteAtlas(string Name, string Prefix = "")
{
    public Sprite? GetSprite(string name) =>
        !name.StartsWith(Prefix, StringComparison.Ordinal) ? null
        : SpriteNames.ArtOf(name) is { } art ? Sprites.Find(art)
        : Arts.TeamBadgeSprite(name);
}
