using Lexiglade.Shell;

namespace Lexiglade.Accounts;

/// <summary>Tells the player that they are signed in or out. Open it with one of the texts. Closes with true.</summary>
public sealed class SyncResultPopup : NoticePopup
{
    public const string SignedIn = " <size=45>You’ve successfully\n signed in!</size>";
    public const string SignedInOnly = "<size=45>You’re signed in. Your\nprogress will be synced when\nthe server answers.</size>";
    public const string SignedOut = " <size=45>You’ve successfully\n signed out!</size>";

    protected override float WrittenSize => 45;

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<SyncResultPopup>();
        popup.Build("OK", popup.OnClickClose);
        popup.Button.IsPressedByEnter = true;
    }

    public override void OnWillEnter(object? param)
    {
        if (param is string message)
            Tell(message == SignedOut ? "Signed out" : "Signed in", "check", message);
    }

    public void OnClickClose() => Answer(true);

    protected override void OnClose() => OnClickClose();
}
