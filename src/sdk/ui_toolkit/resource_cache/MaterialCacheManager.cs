namespace Q7RModule.ResourceCacheSystem;

/// <summary>Materials that are registered together.</summary>
public sealed record MaterialCacheScriptable(Material[] materials);

/// <summary>Materials by name. Registering a name twice throws an <see cref="ArgumentException"/>.</summary>
public sealed class MaterialCacheManager
{
    private readonly Dictionary<string, Material> materialCache = [];

    public MaterialCacheManager() { }

    public MaterialCacheManager(IEnumerable<MaterialCacheScriptable> scriptables)
    {
        foreach (var scriptable in scriptables)
            AddMaterialCacheScriptable(scriptable);
    }

    public void AddMaterialCacheScriptable(MaterialCacheScriptable scriptable)
    {
        foreach (var material in scriptable.materials)
            materialCache.Add(material.Name, material);
    }

    public void RemoveMaterialCacheScriptable(MaterialCacheScriptable scriptable)
    {
        foreach (var material in scriptable.materials)
            materialCache.Remove(material.Name);
    }

    public Material? GetMaterial(string materialName)
    {
        if (!materialCache.TryGetValue(materialName, out var material))
            Debugger.Error($"<color=red>CANNOT FIND MATERIAL: {materialName}</color>");
        return material;
    }
}
