using Lexiglade.Device;
using Lexiglade.Look;
using Lexiglade.Shell;
using Tessel;

namespace Lexiglade.Accounts;

/// <summary>Says who is signed in, and offers to sign out. Closes with true either way.</summary>
public sealed class SyncSignOutPopup : NoticePopup
{
    private static bool CanSignOut =>
        OrrinHelper.CurrentState == LoginState.Connected && OrrinHelper.IsSocialLoggedIn && Run.Outside.IsReachable;

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<SyncSignOutPopup>();
        popup.Build("LogOut", popup.OnClickLogOut);
        (popup.Button.Label.Value, popup.Button.Tone) = ("Sign out", Tone.Coral);

        // The text contains the player's name, in which tags must have no effect.
        popup.Content.Tags = false;
    }

    public override void OnWillEnter(object? param) =>
        Tell("Account", "door_exit", SignIn.Current is { } who ? $"Signed in as {who.Name}" : "You are signed in.");

    public void OnClickLogOut()
    {
        TZLSound.Play("btn");
        if (CanSignOut)
            DataSyncManager.Instance.AskAndSignOut().Forget();
        else
            TZLPopupManager.Show(nameof(SyncNetworkPopup), TZLPageManager.CurrentPage, SyncNetworkPopup.TRYAGAIN_TYPE.INTERNET);

        Hide(true);
    }

    public void OnClickClose() => Answer(true);

    protected override void OnClose() => OnClickClose();
}
