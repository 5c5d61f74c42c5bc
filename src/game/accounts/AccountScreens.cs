using Lexiglade.Shell;

namespace Lexiglade.Accounts;

/// <summary>Signing in and out, and the choice between two copies of the progress.</summary>
public static class AccountScreens
{
    public static Screens All => new()
    {
        NotBuilt =
        [
            NotBuiltPopup.Named("SyncChoicePopup", result: null),
            NotBuiltPopup.Named("SyncDataPopup", result: false),
            NotBuiltPopup.Named("SyncResultPopup", result: false),
            NotBuiltPopup.Named("SyncSignOutPopup", result: false),
            NotBuiltPopup.Named("SyncTryagainPopup", result: false),
        ],
    };
}
