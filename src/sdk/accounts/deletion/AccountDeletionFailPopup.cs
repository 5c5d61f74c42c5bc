/*
 * Reports a failed deletion with one button, which shares Cancel with the back key; Cancel only
 * invokes the callbacks, so hiding the popup is left to the handler that Initialize received
 * before Show.
 */
using Lexiglade.Look;

namespace Q7RModule.CXConsent;

/// <summary>Says that the account could not be deleted.</summary>
public sealed class AccountDeletionFailPopup : AccountDeletionPopupBase
{
    internal const string Resource = "AccountDeletion/AccountDeletionFail";

    private Action? OnDidClickOk;

    public void Initialize(Action onOk) => OnDidClickOk += onOk;
    public void Show() => Owner.Open();
    public override void Cancel() => OnDidClickOk?.Invoke();

    internal static void Layout(SceneObject root) =>
        root.OneButtonNotice("Not deleted", "sad", "Something went wrong, and\nyour account is still there.\nPlease try again later.", "OK")
            .PressedByEnter().OnPress(root.Add<AccountDeletionFailPopup>().Cancel);
}
