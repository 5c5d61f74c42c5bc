namespace Lexiglade.Accounts;

/// <summary>The way to delete an account. There are no accounts so far, so it stops before it begins.</summary>
public static class AccountDeletionExtension
{
    /// <param name="closeOpener">Closes the popup that asked, with a result.</param>
    public static void ShowDeleteAccountPopup(Action<object?> closeOpener) => closeOpener(true);
}
