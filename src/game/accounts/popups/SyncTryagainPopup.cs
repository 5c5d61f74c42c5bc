/*
 * Keeps the kind of sign-in that failed from the popup's opening until its button is pressed, and
 * then starts the same kind again through DataSyncManager, while closing the popup starts nothing.
 */
using System.Globalization;
using Lexiglade.Shell;
using Tessel;

namespace Lexiglade.Accounts;

/// <summary>Offers to sign in again after a failure. Open it with the <see cref="LoginBridge.TYPE"/>. Closes with true.</summary>
public sealed class SyncTryagainPopup : NoticePopup
{
    private LoginBridge.TYPE bridgeType;

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<SyncTryagainPopup>();
        popup.Build("SignIn", popup.OnClickSignIn);
        popup.Button.Label.Value = "Sign in";
    }

    public override void OnWillEnter(object? param)
    {
        // The conversion takes a boxed enum value as well as a plain number. Null becomes 0.
        bridgeType = (LoginBridge.TYPE)Convert.ToInt32(param, CultureInfo.InvariantCulture);
        Tell("Try again", "key", "You are not signed in yet.\nWould you like to try again?");
    }

    public void OnClickSignIn()
    {
        TZLSound.Play("btn");
        DataSyncManager.Instance.Login(bridgeType);
        Hide(true);
    }

    public void OnClickClose() => Answer(true);

    protected override void OnClose() => OnClickClose();
}
