using Lexiglade.Look;
using Lexiglade.Shell;

namespace Q7RModule.ResourceCacheSystem;

/// <summary>
/// The sprites whose names begin with the prefix. Also finds them by their <see cref="SpriteNames"/>. Reads a sprite at its first use.
/// </summary>
public sealed record SpriteAtlas(string Name, string Prefix = "")
{
    public Sprite? GetSprite(string name) =>
        !name.StartsWith(Prefix, StringComparison.Ordinal) ? null
        : SpriteNames.ArtOf(name) is { } art ? Sprites.Find(art)
        : Arts.TeamBadgeSprite(name);
}
