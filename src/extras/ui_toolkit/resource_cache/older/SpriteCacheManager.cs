using Q7RModule.ResourceCacheSystem;
using Q7RPlatform.Core;

namespace Q7RModule.Utility;

/// <summary>
/// Finds sprites by name for older code: in a fixed list first, and then in atlases. Keeps the sprites that it has found.
/// </summary>
public sealed class SpriteCacheManager : SingletonSceneComponent<SpriteCacheManager>
{
    private readonly Dictionary<string, Sprite> spriteCache = [];

    public IReadOnlyList<SpriteAtlas> atlases { get; init; } = [];
    public IReadOnlyList<Sprite> sprites { get; init; } = [];

    public override void Init()
    {
        foreach (var sprite in sprites)
            spriteCache.TryAdd(sprite.Name, sprite);
    }

    public Sprite? GetSprite(string name)
    {
        if (spriteCache.TryGetValue(name, out var known))
            return known;
        if (atlases.Select(atlas => atlas.GetSprite(name)).FirstOrDefault(sprite => sprite != null) is { } found)
            return spriteCache[name] = found;

        Log.Info($"<color=red> CANNOT FIND SPRITE: {name}</color>");
        return null;
    }
}
