/*
 * Registers materials in groups and looks them up by name. One NamedAssets store does all the work
 * behind both constructors and the methods, so they share its rules for taken and missing names.
 */
namespace Q7RModule.ResourceCacheSystem;

/// <summary>Materials that are registered together.</summary>
public sealed record MaterialCacheScriptable(Material[] materials);

/// <summary>Materials by name. Registering a name twice throws an <see cref="ArgumentException"/>.</summary>
public sealed class MaterialCacheManager
{
    private readonly NamedAssets<Material> materialCache = new("MATERIAL", static material => material.Name);

    public MaterialCacheManager() { }

    public MaterialCacheManager(IEnumerable<MaterialCacheScriptable> scriptables)
    {
        foreach (var scriptable in scriptables)
            AddMaterialCacheScriptable(scriptable);
    }

    public void AddMaterialCacheScriptable(MaterialCacheScriptable scriptable) => materialCache.Add(scriptable.materials);
    /// <summary>
    /// Goes by name alone and skips names that are not registered.
    /// </summary>
    public void RemoveMaterialCacheScriptable(MaterialCacheScriptable scriptable) => materialCache.Remove(scriptable.materials);
    public Material? GetMaterial(string materialName) => materialCache.Find(materialName);
}
