using Q7RModule.Core;

namespace Q7RModule.CXConsent;

/// <summary>Tells the player that the login has run out. The only way on is to quit.</summary>
public static class SessionExpiredHelper
{
    public static void DefineTemplates()
    {
        AccountWindow.Define(SessionExpiredRootPopup.Resource, SessionExpiredRootPopup.Layout);
        AccountWindow.Define(SessionExpiredQuitPopup.Resource, SessionExpiredQuitPopup.Layout);
    }

    /// <summary>Ends when the player has pressed the button; the game is closing by then.</summary>
    public static Task Show()
    {
        if (SessionExpiredRootPopup.Instantiate() is not { } root)
            return Task.CompletedTask;

        var pressed = new TaskCompletionSource();
        root.Owner.KeepAcrossScenes();
        ScreenLock.Lock();
        root.Show(() =>
        {
            Debugger.Assert(root.Exists(), "SessionExpiredHelper.Show root is null");
            root.Owner.Destroy();
            ScreenLock.Unlock();
            pressed.TrySetResult();
        });
        return pressed.Task;
    }
}
