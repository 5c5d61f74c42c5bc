using Corvella.Promotion;
using Q7RModule.Core;
using Q7RModule.SceneBase;
using Q7RPlatform.Core;

namespace Lexiglade.UiFramework;

// The director's own stack of popups.
public partial class Scene
{
    private const string AnotherIsClosing = "Scene.ClosePopup : Another popup is closing.";

    private sealed partial class State
    {
        public readonly List<PopupItem> PopupStack = [];
        public int PopupShowAnimationCount;
        public bool IsPopupClosing;
    }

    public static bool IsPopupClosing => Own.IsPopupClosing;
    public static bool IsPopupShowing => Own.PopupShowAnimationCount > 0;

    /// <summary>The open popups, with the top one last. Popups that were destroyed with their engine scene are removed here.</summary>
    private static List<PopupItem> Stack
    {
        get
        {
            Own.PopupStack.RemoveAll(static item => item.popup.IsDestroyed);
            return Own.PopupStack;
        }
    }

    private static IEnumerable<PopupItem> FromTop => Enumerable.Reverse(Stack);
    private static PopupItem? Top => Stack.LastOrDefault();

    public static bool IsPopupOpen() => CurrentPopup() != null;

    /// <summary>Returns false for a popup that is only queued.</summary>
    public static bool IsPopupOpen(string popupName) => Stack.Exists(item => item.popup.Name == popupName);

    /// <summary>Adds a popup to those that can be opened, until the first <see cref="ChangeTo"/> in the next engine scene.</summary>
    public static bool RegistPopup(SceneObject popupRoot)
    {
        if (Own.PopupCache.GetValueOrDefault(popupRoot.Name).Exists())
        {
            Debugger.Error($"'{popupRoot.Name}' is already registered.");
            return false;
        }

        Own.PopupCache[popupRoot.Name] = popupRoot;
        popupRoot.Active = false;
        return true;
    }

    /// <param name="onClose">Gets the value that was passed to <see cref="ClosePopup"/>.</param>
    public static bool ShowPopup(string popupName, object? param = null, Action<object?>? onClose = null)
    {
        var item = Request(popupName, param, onClose);
        Own.CurrentPopup = item.popup;
        Stack.Add(item);
        ShowPopupInternal(item);
        PopupEvent.PublishOnWillEnter();
        return true;
    }

    /// <summary>Opens the popup when the top one has closed, or at once if there is none.</summary>
    public static void QueuePopup(string popupName, object? param = null, Action<object?>? onClose = null)
    {
        if (Top is { } top)
            top.Append(Request(popupName, param, onClose));
        else
            ShowPopup(popupName, param, onClose);
    }

    /// <summary>Closes the top popup, whatever the name. Returns false while a popup opens or closes.</summary>
    public static bool ClosePopup(string popupName, object? param = null)
    {
        Debugger.Assert(Own.PopupCache.ContainsKey(popupName), $"'{popupName}' is not exist.");
        if (IsPopupClosing || IsPopupShowing)
        {
            Debugger.Warning(IsPopupClosing ? AnotherIsClosing : "Scene.ClosePopup : Another popup is showing.");
            return false;
        }

        if (CurrentPopup() is not { } current)
            return false;

        Debugger.Assert(current.Name == popupName, $"'{popupName}' is not current popup. Current is {current.Name}");
        Debugger.Assert(current == Top?.popup, "Popup stack piled wrong.");
        if (Top is not { } top)
            return false;

        var closed = new PopupItem(top);
        top.awaitedAd = null;
        if (top.HasNext)
            top.Next();
        else
            Stack.Remove(top);

        Own.CurrentPopup = Top?.popup;
        ClosePopupInternal(closed.popup, () =>
        {
            Log.Guard(closed.callback, param);
            if (Top is { hasShown: false } follower)
                ShowPopupInternal(follower);
        });
        PopupEvent.PublishOnWillLeave();
        return true;
    }

    private static PopupItem Request(string popupName, object? param, Action<object?>? onClose)
    {
        var popup = Lookup(Own.PopupCache, popupName, "popup");
        foreach (var item in Stack)
            Debugger.Assert(item.popup != popup, $"'{popupName}' popup aleady shown.");

        return new PopupItem(popup, param, onClose);
    }

    /// <summary>Shows the popup on top of the stack.</summary>
    private static void ShowPopupInternal(PopupItem item)
    {
        var (popup, prevPopup) = (item.popup, FromTop.ElementAtOrDefault(1)?.popup);
        item.hasShown = true;
        Debugger.Verbose($">>>>>>>>>>>>>>> [ {popup.Name} ]");

        // Set the depth before the ad. Another popup may open during the ad, and takes its depth from this one.
        GetCamera(popup)?.Layer = prevPopup.Exists() ? DepthOf(prevPopup) + 1 : Own.PopupBaseDepth;
        if (!IsAdDue(popup.Name, isEnter: true))
        {
            TaskManager.StartCoroutine(CoShowPopupInternal(popup, item.param, prevPopup, skipAnim: false));
            return;
        }

        object ad = item.awaitedAd = new object();
        AdManager.Instance.ShowInterstitial(popup.Name, isEnter: true, _ =>
        {
            // A popup that was closed or dropped during the ad must not appear, because nothing could close it.
            if (item.awaitedAd == ad && Stack.Contains(item))
                TaskManager.StartCoroutine(CoShowPopupInternal(popup, item.param, prevPopup, skipAnim: true));
        });
    }

    private static IEnumerator<Wait> CoShowPopupInternal(SceneObject popup, object? param, SceneObject? prevPopup, bool skipAnim)
    {
        Own.PopupShowAnimationCount++;
        Debugger.Assert(popup.Exists(), "popup is null");
        var cam = GetCamera(popup);
        Debugger.Assert(cam != null, "popupCamera is null");
        if (cam != null && GetCurtain(popup) is { } curtain)
            SceneMember.Hang(curtain, cam);

        if (prevPopup.Exists())
            SetCurtain(prevPopup, true);
        else
            SetGroundCurtains(true);

        Enter(popup, nameof(IPopupWnd.OnEnterPopup), param);
        if (!skipAnim && popup.Get<IAnimationHandler>() is { } animation)
            yield return Played(animation.CoShowAnimation());
        if (popup == CurrentPopup())
            SetCurtain(popup, false);

        Own.PopupShowAnimationCount--;
        popup.Send("OnDidEnterPopup");
        PopupEvent.PublishOnDidEnter();
    }

    private static void ClosePopupInternal(SceneObject popup, Action callback)
    {
        Debugger.Assert(!IsPopupClosing, AnotherIsClosing);
        Debugger.Verbose($"<<<<<<<<<<<<<<< [ {popup.Name} ]");
        if (IsAdDue(popup.Name, isEnter: false))
            AdManager.Instance.ShowInterstitial(popup.Name, isEnter: false, _ => Close(skipAnim: true));
        else
            Close(skipAnim: false);

        void Close(bool skipAnim) => TaskManager.StartCoroutine(CoClosePopupInternal(popup, skipAnim, callback));
    }

    private static IEnumerator<Wait> CoClosePopupInternal(SceneObject popup, bool skipAnim, Action callback)
    {
        Own.IsPopupClosing = true;

        // A popup that is closed during its opening ad was never shown, so it has nothing to leave.
        if (popup.Active)
        {
            SetCurtain(popup, true);
            popup.Send("OnWillLeavePopup");
            if (!skipAnim && popup.Get<IAnimationHandler>() is { } animation)
                yield return Played(animation.CoHideAnimation());

            popup.Send(nameof(IPopupWnd.OnLeavePopup));
        }

        Log.Guard(PopupEvent.PublishOnDidLeave);

        // Do not hide a popup that was opened again meanwhile. The curtains would stay on, and the player could not close it.
        if (!Stack.Exists(item => item.popup == popup && item.hasShown))
            popup.Active = false;
        if (Top is { } top)
            SetCurtain(top.popup, false);
        else
            SetGroundCurtains(false);

        Own.IsPopupClosing = false;
        callback();
    }

    /// <summary>Runs the animation as a separate routine. If it throws, the popup still finishes opening or closing.</summary>
    private static Wait Played(IEnumerator<Wait> animation) => TaskManager.StartCoroutine(animation)?.Finished ?? Task.CompletedTask;

    private static void ClearQueuePopup()
    {
        foreach (var item in FromTop.Where(item => item.HasNext))
        {
            Debugger.Assert(false, $"Deleted Queue Popup!{NamesOf(item.queue)}");
            item.queue.Clear();
        }
    }

    private static void ClearPopupStack()
    {
        Debugger.Assert(Stack.Count == 0, $"UnClosed Popup!{NamesOf(FromTop)}");
        Stack.Clear();
    }

    private static string NamesOf(IEnumerable<PopupItem> items) => string.Concat(items.Select(item => $" {item.popup.Name}"));

    /// <summary>A place on the stack: the popup that has it, and the popups that are queued for it.</summary>
    private sealed class PopupItem(SceneObject popup, object? param, Action<object?>? callback)
    {
        public readonly Queue<PopupItem> queue = new();
        public SceneObject popup = popup;
        public bool hasShown;
        public object? param = param;
        public Action<object?>? callback = callback;

        /// <summary>Identifies the ad after which the popup opens. A close sets it to null.</summary>
        public object? awaitedAd;

        public PopupItem(PopupItem other) : this(other.popup, other.param, other.callback) => hasShown = other.hasShown;

        public bool HasNext => queue.Count > 0;

        public void Append(PopupItem item) => queue.Enqueue(item);
        public void Next() => queue.Dequeue().CopyTo(this);
        public void CopyTo(PopupItem item) => (item.popup, item.param, item.callback, item.hasShown) = (popup, param, callback, hasShown);
    }
}
