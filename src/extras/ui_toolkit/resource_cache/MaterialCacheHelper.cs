/*
 * Hands lookups and registrations to one MaterialCacheManager, held in a slot of the run's state.
 * InitializeManually puts a new manager into that slot, and adding an asset creates one if the
 * slot is empty. Get answers null if the slot yields no manager.
 */
namespace Q7RModule.ResourceCacheSystem;

/// <summary>Materials by name, whichever asset registered them.</summary>
public static class MaterialCacheHelper
{
    public static MaterialCacheManager? MaterialCacheManager { get => Slot.Manager; set => Slot.Manager = value; }

    private static CacheSlot<MaterialCacheManager> Slot => Run.State<CacheSlot<MaterialCacheManager>>();

    /// <summary>Replaces all that is registered. Without any asset nothing changes.</summary>
    public static void InitializeManually(MaterialCacheScriptable?[]? scriptables)
    {
        // OfType drops null entries, so an array of nulls alone leaves the present manager in
        // place.
        if (scriptables?.OfType<MaterialCacheScriptable>().ToArray() is { Length: > 0 } present)
            MaterialCacheManager = new MaterialCacheManager(present);
    }

    public static void AddMaterialCacheScriptable(MaterialCacheScriptable scriptable) =>
        (MaterialCacheManager ??= new()).AddMaterialCacheScriptable(scriptable);

    public static void RemoveMaterialCacheScriptable(MaterialCacheScriptable scriptable) =>
        MaterialCacheManager?.RemoveMaterialCacheScriptable(scriptable);

    public static Material? Get(string materialName) =>
        Slot.ManagerOrComplain(nameof(MaterialCacheScriptable), "material")?.GetMaterial(materialName);
}
