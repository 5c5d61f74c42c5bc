using Q7RModule.Quokka;

namespace Q7RPlatform.Covey.UI;

/// <summary>Shows popups of the team screens through <see cref="PopupManager"/>. Each is built for one showing.</summary>
public static class PopupUtility
{
    private sealed class State
    {
        public readonly PopupLoader<BasePopupHandler> Popups = new();
        public bool IsInitialized;
        public int LockCount;
        public double LastAllClosedTime;
    }

    /// <summary>When the last popup was closed, in game time.</summary>
    public static double LastAllClosedTime => Own.LastAllClosedTime;

    public static bool IsChanging => PopupManager.IsChanging || Own.LockCount > 0;
    public static bool IsAllPopupClosed => PopupManager.CurrentPopup == null && !IsChanging;

    private static State Own => Run.State<State>();

    /// <summary>Whether all popups have been closed for more than this many seconds.</summary>
    public static bool IsAllPopupClosedWithin(float sec) => IsAllPopupClosed && Run.Clock.Time - LastAllClosedTime > sec;

    public static Task WaitStable() => Wait.Until(() => !IsChanging).AsTask();

    public static void Show(string name, Action<object?>? closeCallback) => Show(name, null, closeCallback);

    /// <summary>Shows a popup. If it cannot be loaded, logs that and calls back with null.</summary>
    public static void Show(string name, object? param = null, Action<object?>? closeCallback = null) =>
        PopupLoader.Tell(ShowAsync(name, param), closeCallback).Forget();

    /// <summary>Shows a popup, and returns the value that it closes with. Throws if it cannot be loaded.</summary>
    public static async Task<object?> ShowAsync(string name, object? param = null)
    {
        await WaitForManager();
        await LoadOrCreatePopup(name);
        return await PopupManager.ShowAsync(name, param);
    }

    /// <inheritdoc cref="Show(string, object?, Action{object?})"/>
    public static void Queue(string name, object? param = null, Action<object?>? closeCallback = null) =>
        PopupLoader.Tell(QueueAsync(name, param), closeCallback).Forget();

    /// <summary>Closes the top popup, as soon as it has finished opening.</summary>
    public static void Close(object? param = null)
    {
        if (PopupManager.CurrentPopup is not { } popup)
            return;

        string name = popup.GetName();
        WhenStill(() =>
        {
            if (PopupManager.CurrentPopup == popup)
                PopupManager.CloseImmediate(param);
            DestroyPopup(name);
        }).Forget();
    }

    /// <summary>Closes all popups, as soon as none is opening or closing.</summary>
    public static void CloseAll(object? param = null) => WhenStill(() =>
    {
        for (int left = PopupManager.GetPopupStackCount(); left > 0; left--)
            PopupManager.CloseImmediate(param);
        DestroyAllPopups();
    }).Forget();

    /// <summary>Destroys a closed popup. One that is open or queued stays, because a close callback may have shown it again.</summary>
    public static void DestroyPopup(string name)
    {
        if (Own.Popups.Destroy(name) && PopupManager.GetPopupStackCount() == 0)
            Own.LastAllClosedTime = Run.Clock.Time;
    }

    public static void DestroyAllPopups() => Array.ForEach(Own.Popups.Names, DestroyPopup);

    public static void InitializeIfNotInitialized()
    {
        if (!Own.IsInitialized)
            PopupTemplates.Define(TeamPopups.All);
        Own.IsInitialized = true;
    }

    public static async Task LoadOrCreatePopup(string name)
    {
        InitializeIfNotInitialized();
        if (!PopupManager.Contains(name))
            PopupManager.Add(name, Own.Popups.Find(name) ?? await LoadAsync(name, Own.Popups.Parent));
    }

    /// <summary>Creates a popup. This takes no frame, because its template is code.</summary>
    public static async Task<BasePopupHandler> LoadAsync(string name, SceneObject? parent)
    {
        Debugger.Log($"Load popup: {name}");
        return Own.Popups.Load(name, parent);
    }

    /// <summary>Creates a copy of the template, with its name, which is not active yet.</summary>
    public static T InstantiateFromResourceRequest<T>(string name, SceneObject? parent) where T : class =>
        PopupTemplates.Instantiate<T>(name, parent, active: false);

    private static async Task<object?> QueueAsync(string name, object? param)
    {
        await LoadOrCreatePopup(name);
        return await PopupManager.QueueAsync(name, param);
    }

    // While a popup opens or closes, the manager refuses to show one and ignores a close.
    private static async Task WaitForManager()
    {
        while (PopupManager.IsChanging)
            await Wait.NextFrame;
    }

    private static async Task WhenStill(Action close)
    {
        Own.LockCount++;
        try
        {
            await WaitForManager();
            close();
        }
        finally
        {
            Own.LockCount--;
        }
    }
}
