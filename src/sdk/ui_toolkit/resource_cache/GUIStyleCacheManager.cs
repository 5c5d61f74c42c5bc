namespace Q7RModule.ResourceCacheSystem;

/// <summary>A named look for the words of a tool's panel.</summary>
public sealed record GUIStyle(string Name, TextStyle Style);

/// <summary>Styles that are registered together.</summary>
public sealed record GUIStyleCacheScriptable(GUIStyle[] guiStyles);

/// <summary>Styles by name. A name that comes twice throws an <see cref="ArgumentException"/>.</summary>
public sealed class GUIStyleCacheManager
{
    private readonly NamedAssets<GUIStyle> guiStyleCache = new("GUISTYLE", static style => style.Name);

    public GUIStyleCacheManager(GUIStyleCacheScriptable[] scriptables) =>
        guiStyleCache.Add(scriptables.SelectMany(scriptable => scriptable.guiStyles));

    public GUIStyle? GetGUIStyle(string guiStyleName) => guiStyleCache.Find(guiStyleName);
}
