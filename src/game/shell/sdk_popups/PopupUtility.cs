using Q7RModule.Quokka;

namespace Lexiglade.Shell;

/// <summary>Builds, opens, closes and destroys the game's popups on the SDK's stack, the <see cref="PopupManager"/>.</summary>
public static class PopupUtility
{
    private sealed class State
    {
        public readonly PopupLoader<BasePopupHandler> Popups = new();
        public int LockCount;

        /// <summary>Ends with the scene. Every wait for a popup's result then ends too.</summary>
        public TaskCompletionSource SceneEnd = new();
    }

    public static IPopupHandler? CurrentPopup => PopupManager.CurrentPopup;
    public static int CurrentPopupCount => PopupManager.GetPopupStackCount();

    /// <summary>Whether no popup is open, opening or closing. Code that polls the pointer beneath popups must check this.</summary>
    public static bool IsNoPopup => CurrentPopup == null && !PopupManager.IsChanging;

    /// <summary>How many popups are being closed.</summary>
    public static int LockCount => Own.LockCount;

    public static bool IsLocked => LockCount > 0;

    private static State Own => Run.State<State>();

    public static void Show(string name, Action<object?>? closeCallback) => Show(name, null, closeCallback);

    /// <summary>Opens a popup. If it cannot be loaded, logs an error and calls back with null.</summary>
    public static void Show(string name, object? param = null, Action<object?>? closeCallback = null) =>
        PopupLoader.Tell(ShowAsync(name, param), closeCallback).Forget();

    /// <inheritdoc cref="Show(string, object?, Action{object?})"/>
    public static void Queue(string name, object? param = null, Action<object?>? closeCallback = null) =>
        PopupLoader.Tell(QueueAsync(name, param), closeCallback).Forget();

    /// <summary>Opens a popup as soon as no other is moving. Returns its result. Throws if the popup cannot be loaded.</summary>
    public static async Task<object?> ShowAsync(string name, object? param = null)
    {
        var sceneEnd = Own.SceneEnd.Task;
        while (PopupManager.IsChanging && !sceneEnd.IsCompleted)
            await Wait.NextFrame;

        return sceneEnd.IsCompleted ? null : await Open(name, param, PopupManager.Show);
    }

    public static async Task<object?> QueueAsync(string name, object? param = null) =>
        Own.SceneEnd.Task.IsCompleted ? null : await Open(name, param, PopupManager.Queue);

    public static void Close(object? param = null, bool destroy = true)
    {
        if (CurrentPopup is { } popup)
            CloseAsync(popup.GetName(), () => PopupManager.Close(param), destroy).Forget();
    }

    public static void CloseByName(string name, object? param = null, bool destroy = true) =>
        CloseAsync(name, () => PopupManager.CloseByName(name, param), destroy).Forget();

    /// <summary>Closes all popups at once, without animations.</summary>
    public static void CloseAll(object? param = null, bool destroy = true)
    {
        PopupManager.CloseAllImmediate(param, destroy: false);
        if (destroy)
            DestroyAllPopups();
    }

    /// <summary>Destroys the object of a popup, unless the popup is open or queued.</summary>
    public static void DestroyPopup(string name) => Own.Popups.Destroy(name);

    public static void DestroyAllPopups() => Array.ForEach(Own.Popups.Names, DestroyPopup);

    /// <summary>Makes sure that <see cref="PopupManager"/> knows a popup. One that was added by other code is used as it is.</summary>
    public static async Task LoadOrCreatePopup(string name)
    {
        if (!PopupManager.Contains(name))
            PopupManager.Add(name, Own.Popups.Find(name) ?? await LoadAsync(name, Own.Popups.Parent));
    }

    /// <summary>Builds a popup from its template. The task is complete at once.</summary>
    public static async Task<BasePopupHandler> LoadAsync(string name, SceneObject? parent)
    {
        var popup = Own.Popups.Load(name, parent);
        Log.Info($"Already loaded: {name}");
        return popup;
    }

    /// <summary>Makes the parent object of all popups. The first popup would do so too.</summary>
    public static void InitializeIfNotInitialized() => _ = Own.Popups.Parent;

    /// <summary>Ends every popup, and every wait for a result. No popup opens until <see cref="OnSceneChangeCompleted"/>.</summary>
    public static void OnSceneChange()
    {
        Own.SceneEnd.TrySetResult();
        CloseAll();
        PopupManager.Clear();

        // Popups that were just opening or closing could not be closed.
        Array.ForEach(Own.Popups.Names, name => Own.Popups.Drop(name));
    }

    public static void OnSceneChangeCompleted()
    {
        if (Own.SceneEnd.Task.IsCompleted)
            Own.SceneEnd = new TaskCompletionSource();
    }

    /// <summary>Waits until no popup was open for one frame and for this many more in a row.</summary>
    public static async Task WaitPopupClosed(int extraFrames = 0)
    {
        for (int bare = 0; bare <= Math.Max(0, extraFrames);)
        {
            bare = IsNoPopup ? bare + 1 : 0;
            await Wait.NextFrame;
        }
    }

    public static Task WaitForPopupsToCloseAsync() => Wait.Until(() => IsNoPopup).AsTask();

    public static T InstantiateFromResourceRequest<T>(string name, SceneObject? parent) where T : class =>
        PopupTemplates.Instantiate<T>(name, parent, active: true);

    public static T InstantiatePopupFromResourceRequest<T>(string name, SceneObject? parent) where T : class =>
        PopupTemplates.Instantiate<T>(name, parent, active: false);

    private static async Task<object?> Open(string name, object? param, Action<string, object?, Action<object?>?> open)
    {
        var (closed, sceneEnd) = (new TaskCompletionSource<object?>(), Own.SceneEnd.Task);
        await LoadOrCreatePopup(name);
        open(name, param, result => closed.TrySetResult(result));
        await Task.WhenAny(closed.Task, sceneEnd);
        return closed.GetResultOrDefault();
    }

    private static async Task CloseAsync(string name, Action close, bool destroy)
    {
        Own.LockCount++;
        try
        {
            close();
            if (!destroy || Own.Popups.Find(name) == null)
                return;

            await Wait.Until(() => !PopupManager.IsClosing(name));
            DestroyPopup(name);
        }
        finally
        {
            Own.LockCount--;
        }
    }
}
