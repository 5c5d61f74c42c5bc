using Q7RModule.ResourceCacheSystem;

namespace Q7RModule.SdfTextCacheSystem;

/// <summary>One of the program's fonts, under the name that string tables call it by.</summary>
public sealed record FontAsset(string Name, Font Font);

/// <summary>Fonts that are registered together.</summary>
public sealed record FontAssetCacheScriptable(FontAsset[] fontAssets);

/// <summary>Fonts by name. Registering a name twice throws an <see cref="ArgumentException"/>.</summary>
public sealed class FontAssetCacheManager
{
    private readonly NamedAssets<FontAsset> materialCache = new("FONT ASSET", static font => font.Name);

    public FontAssetCacheManager() { }

    public FontAssetCacheManager(FontAssetCacheScriptable[] scriptables) => Array.ForEach(scriptables, AddFontAssetCacheScriptable);

    public void AddFontAssetCacheScriptable(FontAssetCacheScriptable scriptable) => materialCache.Add(scriptable.fontAssets);
    public void RemoveFontAssetCacheScriptable(FontAssetCacheScriptable scriptable) => materialCache.Remove(scriptable.fontAssets);
    public FontAsset? GetFontAsset(string materialName) => materialCache.Find(materialName);
}
