namespace Q7RModule.ResourceCacheSystem;

/// <summary>Sprites by name, whichever asset registered them: <c>image.Sprite = SpriteCacheHelper.Get(name)?.Name</c>.</summary>
public static class SpriteCacheHelper
{
    private const string CommonResources = "CommonResourcesSCS";

    public static SpriteCacheManager? SpriteCacheManager { get => Slot.Manager; set => Slot.Manager = value; }

    private static CacheSlot<SpriteCacheManager> Slot => Run.State<CacheSlot<SpriteCacheManager>>();

    /// <summary>Registers the atlas of all the game's art. Once a run, at its start.</summary>
    public static void PrepareResources() =>
        Slot.AtFirstUse(() => InitializeManually([CacheAssets.Load<SpriteCacheScriptable>(CommonResources)]));

    /// <summary>Adds to what is registered. Without any asset nothing changes.</summary>
    public static void InitializeManually(SpriteCacheScriptable?[]? scriptables)
    {
        if (scriptables?.OfType<SpriteCacheScriptable>().ToArray() is { Length: > 0 } present)
            (SpriteCacheManager ??= new()).AddSpriteCacheScriptables(present);
    }

    public static void AddSpriteCacheScriptable(SpriteCacheScriptable scriptable) =>
        (SpriteCacheManager ??= new()).AddSpriteCacheScriptable(scriptable);

    public static void RemoveSpriteCacheScriptable(SpriteCacheScriptable scriptable) =>
        SpriteCacheManager?.RemoveSpriteCacheScriptable(scriptable);

    public static Sprite? Get(string spriteName) =>
        Slot.ManagerOrComplain(nameof(SpriteCacheScriptable), nameof(SpriteAtlas))?.GetSprite(spriteName);
}
