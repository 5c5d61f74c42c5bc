namespace Q7RPlatform.Base;

/// <summary>Passes the engine's focus, pause, quit and overlay events on to objects that are not components.</summary>
public static class ApplicationEventHelper
{
    private sealed class State
    {
        public readonly List<IApplicationEventListener> Listeners = [];
        public readonly List<IOnGUIListener> GuiListeners = [];
    }

    private static State Own => Run.State<State>();

    /// <summary>Starts the events. Listeners may register earlier, but are not called before this.</summary>
    public static void Initialize()
    {
        Debugger.Verbose("-------- ApplicationEventHelper :: Initialize :: create ApplicationEventSceneComponent");
        var carrier = SceneObject.Create("Q7RPlatformBaseApplicationEventHelper");
        carrier.Add<ApplicationEventSceneComponent>();
        carrier.KeepAcrossScenes();
    }

    public static void AddListener(IApplicationEventListener listener) => AddOnce(Own.Listeners, listener);
    public static void RemoveListener(IApplicationEventListener listener) => Own.Listeners.Remove(listener);
    public static void AddGuiListener(IOnGUIListener listener) => AddOnce(Own.GuiListeners, listener);
    public static void RemoveGuiListener(IOnGUIListener listener) => Own.GuiListeners.Remove(listener);

    /// <summary>Calls a copy of the list, so listeners may come and go meanwhile. An exception skips the remaining listeners.</summary>
    internal static void Dispatch(string what, Action<IApplicationEventListener> tell)
    {
        Debugger.Verbose($"ApplicationEventHelper :: {what} :: start");
        foreach (var listener in Own.Listeners.OrderBy(each => each.callbackOrder).ToList())
        {
            Debugger.Verbose($"ApplicationEventHelper :: {what} :: {listener.GetType().FullName}");
            tell(listener);
        }

        Debugger.Verbose($"ApplicationEventHelper :: {what} :: end");
    }

    internal static void DispatchGuiPass(Overlay overlay)
    {
        foreach (var listener in Own.GuiListeners)
            listener.OnGuiPass(overlay);
    }

    private static void AddOnce<T>(List<T> list, T listener)
    {
        if (!list.Contains(listener))
            list.Add(listener);
    }
}
