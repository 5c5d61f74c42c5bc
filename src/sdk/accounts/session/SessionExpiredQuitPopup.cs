namespace Q7RModule.CXConsent;

/// <summary>Says that the session has ended. Its one button closes the game.</summary>
public sealed class SessionExpiredQuitPopup : Component
{
    internal const string Resource = "SessionExpired/SessionExpiredQuit";

    private Action? OnDidClickOk;

    public void Initialize(Action? onOk) => OnDidClickOk += onOk;
    public void Show() => Owner.Open();

    public void OnClickOkButton()
    {
        OnDidClickOk?.Invoke();
        Run.Quit();
    }

    internal static void Layout(SceneObject root) =>
        root.OneButtonNotice("Session ended", "sleep", "You have been signed out.\nPlease start the game again\nto go on playing.", "Quit")
            .OnPress(root.Add<SessionExpiredQuitPopup>().OnClickOkButton);
}
