using Q7RModule.Quokka;
using Q7RPlatform.Diagnostics;

namespace Q7RPlatform.Covey.UI;

/// <summary>The team screens' way to <see cref="PopupManager"/>: a popup is built for each showing, and destroyed after it.</summary>
public static class PopupUtility
{
    private sealed class State
    {
        public readonly PopupLoader<BasePopupHandler> Popups = new();
        public bool IsInitialized;
        public int LockCount;
        public double LastAllClosedTime;
    }

    /// <summary>In game time.</summary>
    public static double LastAllClosedTime => Own.LastAllClosedTime;

    public static bool IsChanging => PopupManager.IsChanging || Own.LockCount > 0;
    public static bool IsAllPopupClosed => PopupManager.CurrentPopup == null && !IsChanging;

    private static State Own => Run.State<State>();

    /// <summary>All are closed, and have been for more than so many seconds.</summary>
    public static bool IsAllPopupClosedWithin(float sec) => IsAllPopupClosed && Run.Clock.Time - LastAllClosedTime > sec;

    public static Task WaitStable() => Wait.Until(() => !IsChanging).AsTask();

    public static void Show(string name, Action<object?>? closeCallback) => Show(name, null, closeCallback);

    /// <summary>A popup that cannot be loaded is logged, and calls back with none.</summary>
    public static void Show(string name, object? param = null, Action<object?>? closeCallback = null) =>
        PopupLoader.Tell(ShowAsync(name, param), closeCallback).Forget();

    /// <summary>Ends with the value that the popup is closed with; fails when it cannot be loaded.</summary>
    public static async Task<object?> ShowAsync(string name, object? param = null)
    {
        await OutlastChange();
        await LoadOrCreatePopup(name);
        return await PopupManager.ShowAsync(name, param);
    }

    /// <inheritdoc cref="Show(string, object?, Action{object?})"/>
    public static void Queue(string name, object? param = null, Action<object?>? closeCallback = null) =>
        PopupLoader.Tell(QueueAsync(name, param), closeCallback).Forget();

    /// <summary>Closes the top popup at once, or as soon as it has finished opening.</summary>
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

    /// <summary>Closes all popups at once, or as soon as none opens or closes.</summary>
    public static void CloseAll(object? param = null) => WhenStill(() =>
    {
        for (int left = PopupManager.GetPopupStackCount(); left > 0; left--)
            PopupManager.CloseImmediate(param);
        DestroyAllPopups();
    }).Forget();

    /// <summary>One that is open or queued stays: a close callback may have shown it again.</summary>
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

    /// <summary>Templates are code, so no frame passes.</summary>
    public static async Task<BasePopupHandler> LoadAsync(string name, SceneObject? parent)
    {
        Debugger.Log($"Load popup: {name}");
        return Own.Popups.Load(name, parent);
    }

    /// <summary>A copy of the template, named like it and switched off.</summary>
    public static T InstantiateFromResourceRequest<T>(string name, SceneObject? parent) where T : class =>
        PopupTemplates.Instantiate<T>(name, parent, active: false);

    private static async Task<object?> QueueAsync(string name, object? param)
    {
        await LoadOrCreatePopup(name);
        return await PopupManager.QueueAsync(name, param);
    }

    // The manager refuses a show and ignores a close while a popup moves.
    private static async Task OutlastChange()
    {
        while (PopupManager.IsChanging)
            await Wait.NextFrame;
    }

    private static async Task WhenStill(Action close)
    {
        Own.LockCount++;
        try
        {
            await OutlastChange();
            close();
        }
        finally
        {
            Own.LockCount--;
        }
    }
}
