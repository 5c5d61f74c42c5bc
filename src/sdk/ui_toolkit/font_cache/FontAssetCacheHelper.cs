/*
 * Looks up fonts by name through one manager, held in a slot of the run's state. InitializeOnLoad
 * fills that slot from the program's own asset, and later calls add to the manager, take from it
 * or replace it. Get searches whatever manager the slot then holds.
 */
using Q7RModule.ConfigurationSystem;
using Q7RModule.ResourceCacheSystem;

namespace Q7RModule.SdfTextCacheSystem;

/// <summary>Fonts by name, whichever asset registered them.</summary>
public static class FontAssetCacheHelper
{
    public const string AutoLoadKey = "autoLoadFontAsset";

    public static FontAssetCacheManager? FontAssetCacheManager { get => Slot.Manager; set => Slot.Manager = value; }

    private static CacheSlot<FontAssetCacheManager> Slot => Run.State<CacheSlot<FontAssetCacheManager>>();

    /// <summary>Registers the program's own fonts, unless the configuration forbids it. Once a run, at its start.</summary>
    public static void InitializeOnLoad() => Slot.AtFirstUse(() =>
    {
        // If the asset can't be loaded, the slot is left as it was.
        if (Configuration.Get(AutoLoadKey, true) && CacheAssets.Load<FontAssetCacheScriptable>(nameof(FontAssetCacheScriptable)) is { } own)
            InitializeManually([own]);
    });

    /// <summary>Replaces all that is registered.</summary>
    public static void InitializeManually(FontAssetCacheScriptable[] scriptables) => FontAssetCacheManager = new(scriptables);

    /// <summary>
    /// Makes an empty manager if there is none, so this works even when automatic loading is off.
    /// </summary>
    public static void AddFontAssetCacheScriptable(FontAssetCacheScriptable scriptable) =>
        (FontAssetCacheManager ??= new()).AddFontAssetCacheScriptable(scriptable);

    public static void RemoveFontAssetCacheScriptable(FontAssetCacheScriptable scriptable) =>
        FontAssetCacheManager?.RemoveFontAssetCacheScriptable(scriptable);

    /// <summary>
    /// Returns null if the slot yields no manager.
    /// </summary>
    public static FontAsset? Get(string materialName) =>
        Slot.ManagerOrComplain(nameof(FontAssetCacheScriptable), "material")?.GetFontAsset(materialName);
}
