using Lexiglade.Analytics;
using Lexiglade.Device;
using Lexiglade.Net;
using Lexiglade.Store;
using Q7RPlatform.Core;
using Q7RPlatform.Orrin;

namespace Lexiglade.Accounts;

// The end of an account: asked for on this device, or found out at a login.
public static partial class OrrinHelper
{
    public const string DeletedKey = "ACCOUNT_DELETED_BY_ORRIN";

    private const string DeletedMessage = "Your account has been deleted.\n"
        + "This game will be automatically closed after tapping the 'Quit Game' button.\n\n"
        + "When you open the app again, it will start with the tutorial.";

    /// <summary>Wipes the preference store if the last run found its account deleted. Call this before anything reads the store.</summary>
    public static void CheckAccountDeletion()
    {
        if (Preferences.Get(DeletedKey, 0) != 0)
            WipeDevice();
    }

    /// <summary>
    /// Removes all data of the player from the device, including their name in the sign-in sheet. The notes of <see cref="WalletLedger"/>
    /// for other accounts stay.
    /// </summary>
    public static void WipeDevice()
    {
        SignIn.SignOut();
        WalletLedger.KeepNotesOfOthers(StoredRecord.Read<LoginInfo>(LoginInfoKey)?.userId, ServerEntries.WipeStore);
    }

    /// <summary>Deletes the account on the server. The caller must clear the device.</summary>
    public static async Task<ErrorReason> DeleteUser()
    {
        Debugger.Log($"OrrinHelper.DeleteUser type:{LoggedInType}");
        var outcome = await DeleteUserInternal(GetLoginBridge(LoggedInType));
        if (!outcome.isOk)
            AnalyticsHelper.LogAccountDeleteFailed(outcome.reason);

        return outcome;
    }

    private static async Task<ErrorReason> DeleteUserInternal(LoginBridge? bridge)
    {
        if (!IsReady)
            return new(false, "Not Logined");

        try
        {
            if (LoggedInType == LoginBridge.TYPE.APPLE)
                bridge?.Reset();

            if (bridge != null && !await AnswerOf<bool>(bridge.Login))
                return new(false, "Login Failed");

            return await Backend.DeleteId(SessionKey) switch
            {
                null => new(false, "DeleteId response is null"),
                { result: ResponseMessages.Success } => ErrorReason.Ok,
                var refused => new(false, refused.reason ?? ""),
            };
        }
        catch (AggregateException errors)
        {
            return new(false, Report(errors));
        }
        catch (Exception error)
        {
            return new(false, error.Message);
        }
    }

    private static string Report(AggregateException errors)
    {
        string reason = errors.Message;
        foreach (var error in errors.InnerExceptions)
        {
            reason += $"{error.GetType()}. {error.Message}\n";
            Debugger.Error($"OrrinHelper.DeleteUser failed exception {error.Message}, {error.StackTrace}.");
        }

        Debugger.Error($"OrrinHelper.DeleteUser failed exception {reason}.");
        return reason;
    }

    private static async Task QuitAsDeleted()
    {
        Preferences.Set(DeletedKey, 1);
        Preferences.Save();
        await NativeInterface.AskAsync("Account Deleted", DeletedMessage, "Quit Game");
        Run.Quit();
    }
}
