namespace Q7RModule.ResourceCacheSystem;

/// <summary>Atlases and loose sprites that are registered together.</summary>
public sealed record SpriteCacheScriptable(SpriteAtlas[] atlases, Sprite[] sprites);

/// <summary>Sprites by name: the loose ones, then the atlases in the order of their registration.</summary>
/// <remarks>Registering a name or an atlas twice throws an <see cref="ArgumentException"/>. Those before it stay registered.</remarks>
public sealed class SpriteCacheManager
{
    private readonly OrderedDictionary<SpriteAtlas, List<string>> atlasCache = [];
    private readonly Dictionary<string, Sprite> spriteCache = [];

    public SpriteCacheManager() { }

    public SpriteCacheManager(SpriteCacheScriptable[] scriptables) => AddSpriteCacheScriptables(scriptables);

    public void AddSpriteCacheScriptables(SpriteCacheScriptable[] scriptables)
    {
        foreach (var sprite in scriptables.SelectMany(scriptable => scriptable.sprites))
            spriteCache.Add(sprite.Name, sprite);
        foreach (var atlas in scriptables.SelectMany(scriptable => scriptable.atlases))
            atlasCache.Add(atlas, []);
    }

    public void AddSpriteCacheScriptable(SpriteCacheScriptable scriptable) => AddSpriteCacheScriptables([scriptable]);

    public void RemoveSpriteCacheScriptable(SpriteCacheScriptable scriptable)
    {
        foreach (var sprite in scriptable.sprites)
            spriteCache.Remove(sprite.Name);
        foreach (var atlas in scriptable.atlases)
        {
            if (atlasCache.Remove(atlas, out var fetched))
                fetched.ForEach(name => spriteCache.Remove(name));
        }
    }

    public Sprite? GetSprite(string spriteName)
    {
        if (spriteCache.TryGetValue(spriteName, out var known))
            return known;

        foreach (var (atlas, fetched) in atlasCache)
        {
            if (atlas.GetSprite(spriteName) is not { } sprite)
                continue;

            fetched.Add(spriteName);
            return spriteCache[spriteName] = sprite;
        }

        Debugger.Info($"<color=red> CANNOT FIND SPRITE: {spriteName}</color>");
        return null;
    }
}
