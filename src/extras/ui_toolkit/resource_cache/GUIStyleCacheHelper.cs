namespace Q7RModule.ResourceCacheSystem;

/// <summary>The styles of tools' panels by name.</summary>
public static class GUIStyleCacheHelper
{
    public static GUIStyleCacheManager? GUIStyleCacheManager { get => Slot.Manager; set => Slot.Manager = value; }

    private static CacheSlot<GUIStyleCacheManager> Slot => Run.State<CacheSlot<GUIStyleCacheManager>>();

    /// <summary>Replaces all that is registered. Without any asset nothing changes.</summary>
    public static void InitializeManually(GUIStyleCacheScriptable?[]? scriptables)
    {
        if (scriptables?.OfType<GUIStyleCacheScriptable>().ToArray() is { Length: > 0 } present)
            GUIStyleCacheManager = new GUIStyleCacheManager(present);
    }

    public static GUIStyle? Get(string guiStyleName) =>
        Slot.ManagerOrComplain(nameof(GUIStyleCacheScriptable), "guiStyle")?.GetGUIStyle(guiStyleName);
}
