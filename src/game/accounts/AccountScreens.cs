using Lexiglade.Shell;

namespace Lexiglade.Accounts;

/// <summary>Signing in and out, and the choice between two copies of the progress.</summary>
public static class AccountScreens
{
    public static Screens All => new()
    {
        Popups =
        [
            new(nameof(SyncChoicePopup), SyncChoicePopup.Layout),
            new(nameof(SyncDataPopup), SyncDataPopup.Layout),
            new(nameof(SyncResultPopup), SyncResultPopup.Layout),
            new(nameof(SyncSignOutPopup), SyncSignOutPopup.Layout),
            new(nameof(SyncTryagainPopup), SyncTryagainPopup.Layout),
        ],
    };
}
