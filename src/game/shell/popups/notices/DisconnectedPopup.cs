namespace Lexiglade.Shell;

/// <summary>Says that there is no connection, or else the title and the text that it is opened with. Closes with true.</summary>
public sealed class DisconnectedPopup : NoticePopup
{
    public const string DISCONNECT_TITLE = "DISCONNECTED";
    public const string DISCONNECT_CONTENT = "Please check your network\nconnection and try again.";

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<DisconnectedPopup>();
        popup.Build("Close", popup.OnButton, close: false);
        popup.Button.IsPressedByEnter = true;
    }

    public override void OnWillEnter(object? param)
    {
        if (param is object[] and [string title, string text, ..])
            Tell(title, "info", text);
        else
            Tell(DISCONNECT_TITLE, "wifi_off", DISCONNECT_CONTENT);
    }

    public void OnButton() => Answer(true);
}
