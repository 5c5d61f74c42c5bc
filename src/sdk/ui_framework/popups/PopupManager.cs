namespace Q7RModule.Quokka;

/// <summary>The SDK's stack of popups: it opens them by name, one change at a time, over the game's pages and popups.</summary>
/// <remarks>Every close callback is called. It gets null if the popup was refused, dropped or could not be loaded.</remarks>
public static partial class PopupManager
{
    private sealed class State
    {
        public readonly Dictionary<string, IPopupHandler> Popups = [];

        /// <summary>From the bottom to the top.</summary>
        public readonly List<PopupItem> Stack = [];

        /// <summary>Popups that are no longer on the stack, but still move out or call their close callbacks.</summary>
        public readonly List<PopupItem> Leaving = [];

        public IGlobalPopupAnimation? GlobalAnimation;
        public IPopupMemoryPolicy? MemoryPolicy = new PopupInstantiatePolicy();
        public Change? Change;
    }

    public static IGlobalPopupAnimation? GlobalAnimation { get => Own.GlobalAnimation; set => Own.GlobalAnimation = value; }
    public static IPopupMemoryPolicy? MemoryPolicy { get => Own.MemoryPolicy; set => Own.MemoryPolicy = value; }

    /// <summary>A popup is opening or closing. Shows are refused meanwhile, and closes ignored.</summary>
    public static bool IsChanging => Own.Change != null;

    public static IPopupHandler? CurrentPopup => Top?.popup;

    private static State Own => Run.State<State>();
    private static PopupItem? Top => Own.Stack is [.., var top] ? top : null;

    public static int GetPopupStackCount() => Own.Stack.Count;
    public static int GetPopupCount() => Own.Popups.Count;
    public static bool Contains(string popupName) => Own.Popups.ContainsKey(popupName);
    public static void Add(string popupName, IPopupHandler popup) => Own.Popups.Add(popupName, popup);
    public static void Remove(string popupName) => Own.Popups.Remove(popupName);
    public static void ClearPopups() => Own.Popups.Clear();

    /// <summary>The popup is open, closing or queued: it must not be destroyed.</summary>
    public static bool IsInUse(string popupName) =>
        Own.Stack.Concat(Own.Leaving).SelectMany(item => item.Chain).Any(item => item.popup.GetName() == popupName);

    /// <summary>The popup is on its way out, or a close waits for the end of the present show.</summary>
    public static bool IsClosing(string popupName) =>
        Own.Change?.CloseAfterwards != null || Own.Leaving.Exists(item => item.popup.GetName() == popupName);

    public static void Show(string popupName, Action<object?>? closeCallback) => Show(popupName, null, closeCallback);

    public static void Show(string popupName, object? param = null, Action<object?>? closeCallback = null) =>
        Request(popupName, param, closeCallback, ShowInternal).Forget();

    /// <summary>Opens the popup, and returns the value that it is closed with. Throws if the popup cannot be loaded.</summary>
    public static Task<object?> ShowAsync(string popupName, object? param = null) => ResultOf(popupName, param, ShowInternal);

    /// <summary>Opens the popup when the top one has closed; at once when there is none.</summary>
    public static void Queue(string popupName, object? param = null, Action<object?>? closeCallback = null) =>
        Request(popupName, param, closeCallback, QueueInternal).Forget();

    /// <inheritdoc cref="ShowAsync"/>
    public static Task<object?> QueueAsync(string popupName, object? param = null) => ResultOf(popupName, param, QueueInternal);

    public static void Close(object? param = null, bool destroy = true) => WhenIdle(() => CloseInternalAsync(Top, param, destroy).Forget());

    public static void CloseByName(string popupName, object? param = null, bool destroy = true) =>
        WhenIdle(() => CloseInternalAsync(Own.Stack.Find(item => item.popup.GetName() == popupName), param, destroy).Forget());

    /// <summary>Closes all popups, from the top. A queued popup opens in its turn, and is closed with the same value.</summary>
    public static void CloseAll(object? param = null, bool destroy = true) => WhenIdle(() => CloseAllAsync(param, destroy).Forget());

    /// <summary>
    /// Closes the top popup without its animation. Popups that are queued behind it do not open, and nothing is destroyed.
    /// </summary>
    public static void CloseImmediate(object? param = null) => WhenIdle(() => CloseTopAtOnce(1, param, destroy: false));

    public static void CloseAllImmediate(object? param = null, bool destroy = true) =>
        WhenIdle(() => CloseTopAtOnce(Own.Stack.Count, param, destroy));

    /// <summary>For a change of scene: ends all requests and forgets the stack, but hides nothing.</summary>
    public static void Clear()
    {
        if (Top is { } top)
        {
            InvokeOnWillLeave(top);
            InvokeOnDidLeave(top);
        }

        // Empty the stack before the callbacks run, so that a popup that one of them opens stays on it.
        PopupItem[] dropped = [.. Own.Stack];
        Own.Stack.Clear();
        Own.Change = null;
        foreach (var item in dropped)
            item.CallCloseCallback(null);
    }

    private static async Task<object?> ResultOf(string popupName, object? param, Func<PopupItem, Task> open)
    {
        var closed = new TaskCompletionSource<object?>();
        await LoadOrCreatePopup(popupName);
        Open(popupName, param, result => closed.TrySetResult(result), open).Forget();
        return await closed.Task;
    }

    private static async Task Request(string popupName, object? param, Action<object?>? closeCallback, Func<PopupItem, Task> open)
    {
        try
        {
            await LoadOrCreatePopup(popupName);
        }
        catch
        {
            Log.Guard(closeCallback, null);
            throw;
        }

        await Open(popupName, param, closeCallback, open);
    }

    private static Task Open(string popupName, object? param, Action<object?>? closeCallback, Func<PopupItem, Task> open)
    {
        if (Own.Popups.TryGetValue(popupName, out var popup))
            return open(new PopupItem(popup, param, closeCallback));

        Log.Error($"POPUP NOT EXIST: {popupName}");
        Log.Guard(closeCallback, null);
        return Task.CompletedTask;
    }

    private static async Task LoadOrCreatePopup(string popupName)
    {
        if (Contains(popupName) || MemoryPolicy == null)
            return;

        // Two requests may load the same popup at the same time. Only the first adds it.
        if (await MemoryPolicy.LoadPopup(popupName) is { } popup)
            Own.Popups.TryAdd(popupName, popup);
        else
            Log.Error("LoadOrCreatePopup: PopupHandler == null");
    }

    private static void DestroyPopup(string popupName)
    {
        if (!IsInUse(popupName) && MemoryPolicy?.DestroyPopup(popupName) == true)
            Remove(popupName);
    }
}
