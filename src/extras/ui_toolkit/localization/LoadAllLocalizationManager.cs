/*
 * Fills the string tables and the sprite, font and material caches from JSON resources. Initialize
 * reads and sorts the files first, loads the tables, hands the assets to Register, and then lets
 * the base class finish. Register passes an asset to the cache helper for its type.
 */
using Q7RModule.ResourceCacheSystem;
using Q7RModule.SdfTextCacheSystem;

namespace Q7RModule.Localization;

/// <summary>The usual manager: it loads every string table and every cache asset of the resource folder "Localization".</summary>
public class LoadAllLocalizationManager : BaseLocalizationManager
{
    private const string Folder = "Localization";

    public override void Initialize()
    {
        // A table is a JSON array, an asset a JSON object.
        var isAsset = Resources.List(Folder)
            .Where(path => path.EndsWith(".json", StringComparison.Ordinal))
            .Select(path => (Path: path, Text: Resources.Text(path) ?? ""))
            .ToLookup(file => file.Text.AsSpan().TrimStart() is ['{', ..]);
        // A file without text counts as a table, since an empty text has no opening brace.
        foreach (var table in isAsset[false])
            localizationString.LoadStringInfosFromJson(table.Text);
        foreach (var asset in isAsset[true])
            Register(Resources.Data(asset.Path, CacheAssets.Read));
        base.Initialize();
    }

    private static void Register(object? asset)
    {
        // Null and types not listed match no case and are skipped without a message.
        switch (asset)
        {
            // An older form is wrapped in its newer type and sent through the switch once more.
            case FontCacheInfo older:
                Register(new FontAssetCacheScriptable(older.fonts));
                break;
            case MaterialCacheInfo older:
                Register(new MaterialCacheScriptable(older.materials));
                break;
            case SpriteCacheInfo older:
                Register(new SpriteCacheScriptable(older.atlases, older.sprites));
                break;
            case FontAssetCacheScriptable fonts:
                FontAssetCacheHelper.AddFontAssetCacheScriptable(fonts);
                break;
            case MaterialCacheScriptable materials:
                MaterialCacheHelper.AddMaterialCacheScriptable(materials);
                break;
            case SpriteCacheScriptable sprites:
                SpriteCacheHelper.AddSpriteCacheScriptable(sprites);
                break;
        }
    }
}
