using Corvella.Promotion;
using Lexiglade.Analytics;
using Lexiglade.Events;
using Lexiglade.Shell;
using Q7RModule.Core;
using Q7RModule.CXConsent;
using Q7RPlatform.Covey.Database.Mosaic3Server;
using Tessel;

namespace Lexiglade.Accounts;

/// <summary>Deletes the account and ends the game. The next start removes the player's data from the device, before it is read.</summary>
public static class AccountDeletionExtension
{
    private const string DeletedKey = "ACCOUNT_DELETED";
    private const float SecondsWithoutInterstitials = 60;

    public static void CheckAccountDeletion()
    {
        if (Preferences.Get(DeletedKey, 0) != 0)
            OrrinHelper.WipeDevice();
    }

    /// <param name="hideCallback">Closes the settings. Called if the deletion cannot begin.</param>
    public static async Task ShowDeleteAccountPopup(Action<object?> hideCallback)
    {
        if (!Run.Outside.IsReachable || !OrrinHelper.IsSocialLoggedIn)
        {
            string[]? notice = Run.Outside.IsReachable ? ["NOTICE", "Please sign in to your account"] : null;
            TZLPopupManager.Show(nameof(DisconnectedPopup), TZLPageManager.CurrentPage, notice);
            hideCallback(true);
            return;
        }

        await DataSyncManager.LogInAgain();
        if (!await AccountDeletionHelper.Show())
            return;

        var outcome = await DeleteBehindLock();
        if (!outcome.isOk)
        {
            await AccountDeletionHelper.ShowFailPopup(outcome);
            return;
        }

        await AccountDeletionHelper.ShowCompleteAndQuitPopup();
        Run.Quit();
    }

    public static async Task<ErrorReason> ProcessDeleteAccount()
    {
        var ranking = await FirebaseRanking.DeleteRanking();
        if (!ranking.isOk)
        {
            Debugger.Log($"AccountDeletionExtension:: firebase ranking error.reason : {ranking.reason}");
            return ranking;
        }

        // Closes the chat, which the server refuses once the account is deleted. The game would then say that the session has ended. If the
        // deletion fails, the team tab connects the chat again.
        await Q7RChatServerConnector.DisconnectAsync();
        var account = await OrrinHelper.DeleteUser();
        if (!account.isOk)
        {
            Debugger.Log($"AccountDeletionExtension:: remove user login error.reason : {account.reason}");
            return account;
        }

        Preferences.Set(DeletedKey, 1);
        Preferences.Save();
        AnalyticsHelper.LogAccountDeleteSucceed(loginBridgeToken: null);
        return ErrorReason.Ok;
    }

    private static async Task<ErrorReason> DeleteBehindLock()
    {
        AdManager.Instance.SkipInterstitial(SecondsWithoutInterstitials);
        ScreenLock.Lock(enableCurtain: true);
        try
        {
            return await ProcessDeleteAccount();
        }
        finally
        {
            ScreenLock.Unlock();
        }
    }
}
