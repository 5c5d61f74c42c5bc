using Lexiglade.Shell;
using Lexiglade.UiToolkit;
using Q7RModule.Core;

namespace Q7RModule.CXConsent;

/// <summary>The canvas of the popup that ends a session, above everything of the game.</summary>
public sealed class SessionExpiredRootPopup : Component
{
    internal const string Resource = "SessionExpired/SessionExpiredRoot";

    private Action? quitCallback;

    /// <summary>Updates before everything else that reacts to Escape.</summary>
    protected override int UpdateOrder => -1000;

    public static SessionExpiredRootPopup? Instantiate() =>
        AccountWindow.Make<SessionExpiredRootPopup>(Resource, null, "SessionExpiredRootPopup.Instantiate");

    public static ScreenOrientation GetOrientation() => AccountWindow.Orientation;

    public void Show(Action? quitCallback)
    {
        this.quitCallback = quitCallback;
        ShowQuitPopup();
    }

    public void ShowQuitPopup()
    {
        var popup = AccountWindow.Make<SessionExpiredQuitPopup>(
            SessionExpiredQuitPopup.Resource, Owner, "SessionExpiredRootPopup.ShowQuitPopup");
        popup?.Initialize(quitCallback);
        popup?.Show();
    }

    public void UpdateUIWithOrientation(ScreenOrientation orientation) =>
        this.SetReferenceResolution(AccountWindow.ReferenceResolution(orientation));

    internal static void Layout(SceneObject root)
    {
        root.Stretched().Add(new Canvas { Overlay = true, Order = Stacking.Overlay.SessionEnded });
        root.Add<CanvasScaler>();
        root.Add<SessionExpiredRootPopup>();
    }

    protected override void OnEnabled() => UpdateUIWithOrientation(GetOrientation());

    protected override void OnUpdate()
    {
        Input.UseBack();

        // The operation whose request was refused unlocks the screen when it ends. The board below would then take swipes again.
        if (!ScreenLock.IsLock)
            ScreenLock.Lock();
    }
}
