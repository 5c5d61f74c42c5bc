namespace Q7RModule.SdfTextCacheSystem;

/// <summary>One of the program's fonts, under the name that string tables call it by.</summary>
public sealed record FontAsset(string Name, Font Font);

/// <summary>Fonts that are registered together.</summary>
public sealed record FontAssetCacheScriptable(FontAsset[] fontAssets);

/// <summary>Fonts by name. Registering a name twice throws an <see cref="ArgumentException"/>.</summary>
public sealed class FontAssetCacheManager
{
    private readonly Dictionary<string, FontAsset> materialCache = [];

    public FontAssetCacheManager() { }

    public FontAssetCacheManager(FontAssetCacheScriptable[] scriptables) => Array.ForEach(scriptables, AddFontAssetCacheScriptable);

    public void AddFontAssetCacheScriptable(FontAssetCacheScriptable scriptable)
    {
        foreach (var font in scriptable.fontAssets)
            materialCache.Add(font.Name, font);
    }

    public void RemoveFontAssetCacheScriptable(FontAssetCacheScriptable scriptable)
    {
        foreach (var font in scriptable.fontAssets)
            materialCache.Remove(font.Name);
    }

    public FontAsset? GetFontAsset(string materialName)
    {
        if (!materialCache.TryGetValue(materialName, out var font))
            Debugger.Error($"<color=red>CANNOT FIND FONT ASSET: {materialName}</color>");
        return font;
    }
}
