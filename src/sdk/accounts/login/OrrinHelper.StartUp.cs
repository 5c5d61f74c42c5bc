using Lexiglade.Analytics;
using Lexiglade.Net;
using Lexiglade.Store;
using Q7RPlatform.Orrin;
using static Lexiglade.Accounts.ResponseMessages;

namespace Lexiglade.Accounts;

// The login that every run begins with. To learn of its end, use the event OnCompleteInit or await WaitReady. A login that fails is
// repeated in the background, and the state stays Disconnected until a try succeeds.
public static partial class OrrinHelper
{
    private const string Deleted = "deleted";
    private const string UnknownUser = "unknown user";

    public static event Action OnBeforeInit
    {
        add => Own.BeforeInit.Add(value);
        remove => Own.BeforeInit.Remove(value);
    }

    /// <summary>Raised after the first try, and again when a later one succeeds. Not raised if a deleted account ends the game.</summary>
    public static event Action<LoginResult, LoginBridge.TYPE> OnCompleteInit
    {
        add => Own.InitEnded.Add(value);
        remove => Own.InitEnded.Remove(value);
    }

    public static bool IsInitFinished => Own.IsInitFinished;

    /// <param name="mayConnect">No request is sent until this returns true.</param>
    public static void Init(Func<bool>? mayConnect = null) => InitAsync(mayConnect).Forget();

    /// <summary>Repeats a failed login at once, for a screen that needs the account. The task ends with this try.</summary>
    public static async Task RetryInitAsync()
    {
        if (CurrentState != LoginState.Disconnected)
            return;

        if (Own.RepeatedLogin.IsCompleted)
            Own.RepeatedLogin = LogInOrCreateGuest();

        Own.Retry.Hurry();
        await Own.RepeatedLogin;
    }

    private static async Task InitAsync(Func<bool>? mayConnect)
    {
        Raise(Own.BeforeInit, handler => handler());
        CurrentState = LoginState.TryConnect;
        await AccountWarmUp.AfterFirstPicture();
        if (mayConnect != null)
            await Wait.Until(mayConnect);

        await LogInOrCreateGuest();
    }

    private static async Task LogInOrCreateGuest()
    {
        // Try to read the password again.
        if (Own.Info is { password: null })
            Own.Info = null;

        if (Info is not { } saved)
            await CreateGuest(LoggedInType);
        else if (saved.password == null)
            DealWithRequestError("Login fail. The password cannot be read", LoggedInType);
        else
            await LogIn(saved, LoggedInType);
    }

    private static async Task LogIn(LoginInfo saved, LoginBridge.TYPE startType)
    {
        AnalyticsHelper.SetUserProperty("OrrinId", saved.userId);
        switch (await RequestLogin(saved))
        {
            case null:
                DealWithRequestError("Login fail. Backend.Login response is null", startType);
                break;
            case { result: Deleted } when startType != LoginBridge.TYPE.NONE:
                await QuitAsDeleted();
                break;

            // The deleted account's player has signed out here. By now, the progress may be another player's.
            case { result: Deleted }:
            case { result: not Success, reason: UnknownUser }:
                ForgetAccount();
                await CreateGuest(LoginBridge.TYPE.NONE);
                break;
            case { result: not Success } refused:
                DealWithRequestError($"Login fail. {refused.reason}", startType);
                break;
            case { session: null or "" }:
                Debugger.Log("Login fail. empty SessionKey");
                CompleteInit(LoginState.Disconnected, LoginResult.Q7RLoginFail, startType);
                break;
            case { session: var key }:
                SessionKey = key;
                await ConfirmSocialLink(startType);
                break;
        }
    }

    private static async Task CreateGuest(LoginBridge.TYPE startType)
    {
        var made = await Backend.CreateId();
        if (made is not { result: Success, userId.Length: > 0, password.Length: > 0 })
        {
            DealWithRequestError($"CreateId fail. {(made == null ? "Backend.CreateId response is null" : made.reason)}", startType);
            return;
        }

        SaveInfo(new LoginInfo { userId = made.userId, password = made.password }).Forget();
        SessionKey = made.session;
        AnalyticsHelper.SetUserProperty("OrrinId", made.userId);
        if (startType != LoginBridge.TYPE.NONE)
        {
            Debugger.Log("you are old login-base user. will logout");
            await SocialLogout();
        }

        CompleteInit(LoginState.Connected, LoginResult.Success, startType);
    }

    /// <summary>Removes an account that the server has deleted or does not know. Keeping it would lock the player out for good.</summary>
    private static void ForgetAccount()
    {
        Debugger.Info("The server no longer has this account: a new one is made.");
        using var oneSave = Preferences.SaveTogether();
        foreach (var bridge in Own.Bridges.Values)
            bridge.Logout();

        WalletLedger.KeepNotesOfOthers(UserId, ServerEntries.Empty);
        Own.Info = null;
    }

    /// <summary>Checks that the sign-in still belongs to this account. Another device may have linked it to its own.</summary>
    private static async Task ConfirmSocialLink(LoginBridge.TYPE startType)
    {
        if (startType == LoginBridge.TYPE.NONE)
        {
            CompleteInit(LoginState.Connected, LoginResult.Success, startType);
            return;
        }

        if (GetLoginBridge(startType) is not { } bridge)
        {
            await FinishInitWithSocialLogout();
            return;
        }

        // A request without a reply says nothing about the sign-in, so the login begins anew instead of signing the player out.
        var linked = await RequestLinkedAccount(bridge);
        bool isOwn = linked is { result: Success } && linked.userId == UserId;
        bool? isResolved = linked is { result: Success } && !isOwn ? await MeetOtherAccount(startType, linked) : isOwn;
        if (linked == null || isResolved == null)
            DealWithRequestError("Login fail. The sign-in could not be confirmed", startType);
        else if (isResolved == false)
            await FinishInitWithSocialLogout();
        else
            CompleteInit(LoginState.Connected, isOwn ? LoginResult.Success : LoginResult.SuccessWithResolveDuplicateLogin, startType);
    }

    private static async Task FinishInitWithSocialLogout()
    {
        await LeaveProvider();
        CompleteInit(LoginState.Connected, LoginResult.Success, LoginBridge.TYPE.NONE);
    }

    private static void DealWithRequestError(string reason, LoginBridge.TYPE startType)
    {
        Debugger.Log($"Orrin Init Fail. type : {startType} / reason : {reason}");
        CompleteInit(LoginState.Disconnected, LoginResult.Q7RLoginFail, startType);
    }

    private static void CompleteInit(LoginState state, LoginResult result, LoginBridge.TYPE type)
    {
        bool isFirst = !IsInitFinished;
        Enter(state);
        Own.IsInitFinished = true;
        if (CurrentState == LoginState.Disconnected)
            Own.Retry.Begin();

        if (isFirst || state == LoginState.Connected)
            Raise(Own.InitEnded, handler => handler(result, type));
    }

    private static Task<LoginResponse?> RequestLogin(LoginInfo info) =>
        Backend.Login(new LoginParam { userId = info.userId, password = info.password });
}
