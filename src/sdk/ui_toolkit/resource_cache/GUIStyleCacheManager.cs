namespace Q7RModule.ResourceCacheSystem;

/// <summary>A named look for the words of a tool's panel.</summary>
public sealed record GUIStyle(string Name, TextStyle Style);

/// <summary>Styles that are registered together.</summary>
public sealed record GUIStyleCacheScriptable(GUIStyle[] guiStyles);

/// <summary>Styles by name. A name that comes twice throws an <see cref="ArgumentException"/>.</summary>
public sealed class GUIStyleCacheManager(GUIStyleCacheScriptable[] scriptables)
{
    private readonly Dictionary<string, GUIStyle> guiStyleCache =
        scriptables.SelectMany(scriptable => scriptable.guiStyles).ToDictionary(style => style.Name);

    public GUIStyle? GetGUIStyle(string guiStyleName)
    {
        if (!guiStyleCache.TryGetValue(guiStyleName, out var style))
            Debugger.Error($"<color=red>CANNOT FIND GUISTYLE: {guiStyleName}</color>");
        return style;
    }
}
