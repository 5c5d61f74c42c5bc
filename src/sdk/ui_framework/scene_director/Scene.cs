/*
 * Finds scenes, popups and overlays by name and sends them their lifecycle messages. Init fills
 * three name caches, which start out empty, from the children of the root objects, so lookups
 * depend on it having run. An overlay is shown through Lookup and then Enter; closing it sends the
 * leave message and deactivates it. The caches, the current scene and popup, the popup base depth
 * and the lock flag live in one State object from Run, which the static members reach through Own.
 */
using Q7RModule.Core;
using Q7RModule.SceneBase;

namespace Lexiglade.UiFramework;

/// <summary>The scene director: one current scene, a stack of popups and any overlays, all found by name under three roots.</summary>
/// <remarks>The game uses only its lock. <see cref="SceneMember"/> tells how a scene, popup or overlay is laid out.</remarks>
public static partial class Scene
{
    private const string kGameSceneName = "GameScene", kPopupWndName = "PopupWnd", kUIOverlayName = "UIOverlay";

    private sealed partial class State
    {
        public readonly Dictionary<string, SceneObject> SceneCache = [], PopupCache = [], OverlayCache = [];
        public SceneObject? CurrentScene, CurrentPopup;
        public int PopupBaseDepth;
        public bool IsLocked;
    }

    /// <summary>
    /// Despite its name, this is tied to OnWillEnter, while the leaving counterpart is tied to
    /// OnDidLeave.
    /// </summary>
    public static event Action onSceneEntered { add => GameSceneEvent.OnWillEnter += value; remove => GameSceneEvent.OnWillEnter -= value; }
    public static event Action onSceneLeaved { add => GameSceneEvent.OnDidLeave += value; remove => GameSceneEvent.OnDidLeave -= value; }
    public static event Action onPopupOpened { add => PopupEvent.OnWillEnter += value; remove => PopupEvent.OnWillEnter -= value; }
    public static event Action onPopupClosed { add => PopupEvent.OnWillLeave += value; remove => PopupEvent.OnWillLeave -= value; }

    public static bool IsLocked => Own.IsLocked;

    private static State Own => Run.State<State>();
    private static SceneObject[] ActiveOverlays => [.. Own.OverlayCache.Values.Where(overlay => overlay.Exists() && overlay.Active)];

    /// <summary>
    /// The stored reference can outlive its object, so callers get null instead of an object that
    /// no longer exists.
    /// </summary>
    public static SceneObject? CurrentScene() => Own.CurrentScene.Exists() ? Own.CurrentScene : null;
    public static SceneObject? CurrentPopup() => Own.CurrentPopup.Exists() ? Own.CurrentPopup : null;

    public static void Lock(string message) => Lock(true, message);

    /// <summary>Blocks the front popup, or else the scene and overlays. <paramref name="enableCurtain"/> also darkens the screen.</summary>
    public static void Lock(bool enableCurtain = false, string message = IndicatorWithMessage.Loading)
    {
        SetFrontCurtains(true);
        ScreenLock.Lock(enableCurtain, message);
        // A flag and not a count: after two calls of Lock, one Unlock sets it back to false.
        Own.IsLocked = true;
    }

    public static void Unlock()
    {
        SetFrontCurtains(false);
        ScreenLock.Unlock();
        Own.IsLocked = false;
    }

    public static void ShowOverlay(string overlayName, object? param = null)
    {
        var overlay = Lookup(Own.OverlayCache, overlayName, "overlay");
        Enter(overlay, nameof(IUIOverlay.OnEnterUIOveray), param);
        SetCurtain(overlay, false);
    }

    public static void CloseOverlay(string overlayName)
    {
        var overlay = Lookup(Own.OverlayCache, overlayName, "overlay");
        // Sent before the overlay is deactivated, so its handler still runs on an active object.
        overlay.Send(nameof(IUIOverlay.OnLeaveUIOveray), options: SendMessageOptions.RequireReceiver);
        overlay.Active = false;
        SetCurtain(overlay, true);
    }

    /// <summary>
    /// Calls a method by name on the scene, the popups and the overlays that have a component T. Returns false if none has one.
    /// </summary>
    public static bool SendMessage<T>(string messageName, object? param, SendMessageOptions options) where T : class
    {
        SceneObject?[] members = [CurrentScene(), .. FromTop.Select(item => item.popup).Where(popup => popup.Active), .. ActiveOverlays];
        // The list is complete before the first message goes out, so a receiver that opens or
        // closes members does not disturb the loop. Having a T is what counts for the result, even
        // if no method takes the message.
        var receivers = members.OfType<SceneObject>().Where(member => member.Get<T>() != null).ToList();
        receivers.ForEach(member => member.Send(messageName, param, options));
        return receivers.Count > 0;
    }

    private static void Init()
    {
        InitCache<IGameScene>(kGameSceneName, Own.SceneCache, StayBelowPopups);
        InitCache<IPopupWnd>(kPopupWndName, Own.PopupCache, null);
        InitCache<IUIOverlay>(kUIOverlayName, Own.OverlayCache, StayBelowPopups);
        // Puts the base one above the deepest scene or overlay: from 0, member depths of 0, 3 and
        // 2 give 3, and then 4.
        Own.PopupBaseDepth++;

        static void StayBelowPopups(SceneObject member) => Own.PopupBaseDepth = Math.Max(Own.PopupBaseDepth, DepthOf(member));
    }

    private static void InitCache<T>(string objName, Dictionary<string, SceneObject> cache, Action<SceneObject>? eachAction) where T : class
    {
        // A name only has to contain the text, so "GameSceneOld" would count as a second root
        // beside "GameScene".
        var roots = SceneObject.Everything().Where(each => each.Name.Contains(objName, StringComparison.Ordinal)).ToList();
        Debugger.Assert(roots.Count == 1, $"Root must be one : {objName}");
        cache.Clear();
        // Without a root the loop runs over an empty array, and the cache stays empty.
        foreach (var member in roots.FirstOrDefault()?.Children.ToArray() ?? [])
        {
            Debugger.Assert(member.Get<T>() != null, $"Cant found handler - {member.Name}");
            // Of two children with the same name, the later one replaces the earlier in the cache,
            // yet both are deactivated.
            cache[member.Name] = member;
            member.Active = false;
            eachAction?.Invoke(member);
        }
    }

    private static SceneObject Lookup(Dictionary<string, SceneObject> cache, string name, string kind)
    {
        AssertKnown(cache, name, kind);
        return cache[name];
    }

    private static void AssertKnown(Dictionary<string, SceneObject> cache, string name, string kind) =>
        Debugger.Assert(cache.ContainsKey(name), $"'{name}' {kind} not found.");

    private static void Enter(SceneObject member, string message, object? param)
    {
        member.Active = true;
        // Goes out before the enter message, because the handler finds its objects here and may
        // need them there.
        member.Send(nameof(IHandlerBase.DoDataExchange), options: SendMessageOptions.RequireReceiver);
        member.Send(message, param ?? member, SendMessageOptions.RequireReceiver);
    }
}
