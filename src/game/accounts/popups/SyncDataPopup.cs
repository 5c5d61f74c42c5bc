using Lexiglade.Device;
using Lexiglade.Look;
using Tessel;

namespace Lexiglade.Accounts;

/// <summary>Invites the player to sign in. Closes with false if the player declines, and otherwise with null.</summary>
public sealed class SyncDataPopup : TZLPopupHandler
{
    public static void Layout(SceneObject root)
    {
        var popup = root.Add<SyncDataPopup>();
        var panel = popup.Dialog(330, 948, "Sign in").Owner;
        panel.Well("Well", corner: 30).Span(112, 418, 608, 654);
        panel.Icon("Cloud", "cloud_save", 190).Put(360, 530);
        panel.Sprigs(164, 76).Put(360, 560);
        string text = ServerAddress.IsHome
            ? "Sign in to keep a second copy\non this computer."
            : "Sign in to keep your levels\nand coins safe.";
        panel.Lines("Text", text, 28).Put(360, 725);

        // The desktop has one way to sign in, so the other has no button.
        panel.TextButton("SignIn", "Sign in", Tone.Sky, icon: "key").Put(360, 864).OnClick(popup.OnClickConnectFacebook);
    }

    public void OnClickConnectFacebook() => Connect(LoginBridge.TYPE.FACEBOOK);
    public void OnClickConnectApple() => Connect(LoginBridge.TYPE.APPLE);
    public void OnClickClose() => Answer(false);

    protected override void OnClose() => OnClickClose();

    private void Connect(LoginBridge.TYPE type)
    {
        TZLSound.Play("btn");
        DataSyncManager.Instance.Login(type);
        Hide();
    }
}
