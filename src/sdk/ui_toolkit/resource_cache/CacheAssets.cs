/*
 * Parses a JSON text, chooses the asset type by its "kind" member and fills it from the arrays
 * that this type uses. The local function All walks an array and hands each entry to one of the
 * small readers below. Absent arrays and unknown kinds are tolerated, but a bad entry throws, so
 * no partly filled asset is returned.
 */
using Newtonsoft.Json.Linq;
using Q7RModule.Localization;
using Q7RModule.SdfTextCacheSystem;

namespace Q7RModule.ResourceCacheSystem;

/// <summary>Reads the assets that feed the caches. Each is a JSON object whose member "kind" names its type.</summary>
public static class CacheAssets
{
    /// <summary>Returns null if there is no such resource, or if it is of another kind.</summary>
    public static T? Load<T>(string name) where T : class => Resources.Data($"{name}.json", Read) as T;

    internal static object? Read(string json)
    {
        var asset = JObject.Parse(json);
        // The kinds are matched against class names, so renaming one of these classes also changes
        // the text that the JSON must contain. A missing kind ends in the last case, like an
        // unknown one.
        return (string?)asset["kind"] switch
        {
            nameof(SpriteCacheScriptable) => new SpriteCacheScriptable(All("atlases", ReadAtlas), All("sprites", ReadSprite)),
            nameof(SpriteCacheInfo) => new SpriteCacheInfo(All("atlases", ReadAtlas), All("sprites", ReadSprite)),
            nameof(MaterialCacheScriptable) => new MaterialCacheScriptable(All("materials", ReadMaterial)),
            nameof(MaterialCacheInfo) => new MaterialCacheInfo(All("materials", ReadMaterial)),
            nameof(FontAssetCacheScriptable) => new FontAssetCacheScriptable(All("fontAssets", ReadFont)),
            nameof(FontCacheInfo) => new FontCacheInfo(All("fonts", ReadFont)),
            nameof(GUIStyleCacheScriptable) => new GUIStyleCacheScriptable(All("guiStyles", ReadGUIStyle)),
            _ => null,
        };

        // An absent member gives an empty array. The spread runs the reader on all entries at
        // once, so a bad entry fails here and not at a later use.
        T[] All<T>(string member, Func<JToken, T> read) => [.. asset[member]?.Select(read) ?? []];
    }

    private static SpriteAtlas ReadAtlas(JToken atlas) => new(NameOf(atlas), (string?)atlas["prefix"] ?? "");

    /// <summary>
    /// Sprite entries are plain names, not objects like the other entries.
    /// </summary>
    private static Sprite ReadSprite(JToken name) => Sprites.Find((string)name!) ?? throw new FormatException($"'{name}' is no sprite.");

    /// <summary>
    /// Without a "font" member, the entry's own name must parse as a Font value, or Enum.Parse
    /// throws.
    /// </summary>
    private static FontAsset ReadFont(JToken font) => new(NameOf(font), Enum.Parse<Font>((string?)font["font"] ?? NameOf(font)));

    private static Material ReadMaterial(JToken material) => new(NameOf(material), ReadStyle(material["style"]));

    /// <summary>
    /// A missing style becomes the default here, whereas a material keeps null.
    /// </summary>
    private static GUIStyle ReadGUIStyle(JToken style) => new(NameOf(style), ReadStyle(style["style"]) ?? TextStyle.Default);

    /// <summary>Colours are hex texts, lengths are shares of the font size.</summary>
    private static TextStyle? ReadStyle(JToken? style) => style == null ? null : new TextStyle
    {
        Fatten = (float?)style["fatten"] ?? 0,
        Outline = (string?)style["outline"] is { } outline ? Color.Hex(outline) : null,
        OutlineWidth = (float?)style["outlineWidth"] ?? 0,
        Drop = (string?)style["drop"] is { } drop ? Color.Hex(drop) : null,
        DropBy = (float?)style["dropBy"] ?? 0,
    };

    private static string NameOf(JToken thing) => (string?)thing["name"] ?? throw new FormatException("An entry has no name.");
}
