/*
 * Shows a one-button notice whose OK button and the back key both run Cancel, which invokes the
 * callbacks given to Initialize; Initialize adds a handler, so a second call would make one press
 * run both.
 */
using Lexiglade.Look;

namespace Q7RModule.CXConsent;

/// <summary>Says goodbye when the account is gone.</summary>
public sealed class AccountDeletionCompletePopup : AccountDeletionPopupBase
{
    internal const string Resource = "AccountDeletion/AccountDeletionComplete";

    private Action? OnDidClickOk;

    public void Initialize(Action onOk) => OnDidClickOk += onOk;
    public void Show() => Owner.Open();
    public override void Cancel() => OnDidClickOk?.Invoke();

    internal static void Layout(SceneObject root) =>
        root.OneButtonNotice("Account deleted", "", "Thank you for the time\nyou spent in the glade.\nThe game will close now.", "OK")
            .PressedByEnter().OnPress(root.Add<AccountDeletionCompletePopup>().Cancel);
}
