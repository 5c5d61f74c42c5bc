using Q7RModule.Core;
using Q7RPlatform.Orrin;
using static Lexiglade.Accounts.ResponseMessages;

namespace Lexiglade.Accounts;

// Signing in and out: a bridge says who the player is, and the back end links the account to that identity.
public static partial class OrrinHelper
{
    public const string LoggedInTypeKey = "LH_LOGGEDIN_TYPE";

    private const string NotFound = "not found";
    private const int BridgeWaitSeconds = 15;

    public static event Action<LoginResult, LoginBridge.TYPE> OnCompleteSocialLogin
    {
        add => Own.SocialLoginEnded.Add(value);
        remove => Own.SocialLoginEnded.Remove(value);
    }

    public static event Action OnCompleteSocialLogout
    {
        add => Own.SocialLogoutEnded.Add(value);
        remove => Own.SocialLogoutEnded.Remove(value);
    }

    public static LoginBridge.TYPE LoggedInType
    {
        get => (LoginBridge.TYPE)Preferences.Get(LoggedInTypeKey, 0);
        internal set
        {
            Debugger.Log($"OrrinHelper :: LoggedInType : {value}");
            Preferences.Set(LoggedInTypeKey, (int)value);

            // Otherwise a power cut could bring back the last player's account under this player's name.
            Preferences.TrySaveToDisk().Forget();
        }
    }

    public static bool IsSocialLoggedIn => LoggedInType != LoginBridge.TYPE.NONE;
    public static bool IsReadyToSocialLogin => IsReady && !IsSocialLoggedIn;

    /// <summary>True if the player cancelled the last <see cref="SocialLogin"/>, which needs no notice.</summary>
    public static bool WasSignInCancelled => Own.WasSignInCancelled;

    /// <exception cref="ArgumentException">There is a bridge of this type already.</exception>
    [ReceiveInterfaceMethod(ReceiveInterfaceLoadType.AfterCodeLoad)]
    public static void AddLoginBridge(LoginBridge loginBridge)
    {
        Debugger.Assert(loginBridge != null, "OrrinHelper.AddLoginBridge loginBridge is null");
        if (loginBridge != null)
            Own.Bridges.Add(loginBridge.Type, loginBridge);
    }

    public static LoginBridge? GetLoginBridge(LoginBridge.TYPE type) =>
        type == LoginBridge.TYPE.NONE ? null : Own.Bridges.GetValueOrDefault(type);

    public static bool IsCurrentPlatformSupported(LoginBridge.TYPE type)
    {
        try
        {
            return GetLoginBridge(type) is { IsCurrentPlatformSupported: true };
        }
        catch (Exception error)
        {
            Debugger.Log($"LoginHelper::{error.Message}");
            return false;
        }
    }

    /// <summary>Signs in, and links the account to the identity. Check <see cref="IsReadyToSocialLogin"/> first.</summary>
    public static async Task<LoginResult> SocialLogin(LoginBridge.TYPE type)
    {
        Own.WasSignInCancelled = false;
        var result = GetLoginBridge(type) is { } bridge ? await SignInThrough(bridge) : LoginResult.NotSupportedSocial;
        Raise(Own.SocialLoginEnded, handler => handler(result, type));
        return result;
    }

    /// <summary>Only this device signs out: the link stays on the back end.</summary>
    public static async Task SocialLogout()
    {
        await LeaveProvider();
        Raise(Own.SocialLogoutEnded, handler => handler());
    }

    /// <summary>Signs out, and removes the link on the back end too.</summary>
    public static async Task<bool> DisconnectSocialLogin()
    {
        if (!IsReady)
        {
            Debugger.Log("OrrinHelper :: fail DisconnectSocialLogin : IsReady is false");
            return false;
        }

        if (GetLoginBridge(LoggedInType) is not { } bridge)
            return false;

        var reply = await Backend.UnlinkSocialId(SessionKey, new(WireName(bridge), bridge.UniqueId));
        if (reply is not { result: Success })
        {
            string? reason = reply == null ? "UnlinkSocialId response is null" : reply.reason;
            Debugger.Log($"OrrinHelper::DisconnectSocialLogin fail. reason : {reason}");
            return false;
        }

        bridge.Logout();
        LoggedInType = LoginBridge.TYPE.NONE;
        return true;
    }

    public static async Task<List<string>> GetFriends()
    {
        try
        {
            return GetLoginBridge(LoggedInType) is { } bridge ? await AnswerOf<List<string>>(bridge.GetFriends) : [];
        }
        catch (Exception error)
        {
            Debugger.Log($"LoginHelper::{error.Message}");
            return [];
        }
    }

    private static async Task<LoginResult> SignInThrough(LoginBridge bridge)
    {
        if (string.IsNullOrEmpty(SessionKey))
        {
            Debugger.Log("OrrinHelper :: SocialLogin : SessionKey is null");
            return LoginResult.Q7RLoginFail;
        }

        // A sign-in that failed or was cut off has left its identity, which would let the next player in without a password.
        if (LoggedInType != bridge.Type)
            bridge.Reset();

        if (!await AnswerOf<bool>(bridge.Login))
        {
            Debugger.Log("OrrinHelper :: SocialLogin : fail bridge login");
            Own.WasSignInCancelled = bridge.WasCancelled;
            return LoginResult.NativeLoginFail;
        }

        var result = await LinkIdentity(bridge);
        if (result != LoginResult.Q7RLoginFail)
            LoggedInType = bridge.Type;

        return result;
    }

    private static async Task<LoginResult> LinkIdentity(LoginBridge bridge)
    {
        var linked = Own.OtherAccount is { } found && (found.Type, found.SocialId) == (bridge.Type, bridge.UniqueId)
            ? found.Linked
            : await RequestLinkedAccount(bridge);
        if (linked is null or { result: Failure })
            return LoginResult.Q7RLoginFail;

        if (linked.result == NotFound)
            return await RequestLink(bridge) ? LoginResult.Success : LoginResult.Q7RLoginFail;

        if (linked is not { userId.Length: > 0, password.Length: > 0 })
        {
            Debugger.Log(string.IsNullOrEmpty(linked.userId) ? "linkedUserId is null" : "linkedPassword is null");
            return LoginResult.Q7RLoginFail;
        }

        if (linked.userId == UserId)
            return LoginResult.Success;

        // The server may have come back while the player was typing the password. A slow line has no time for more than this one request.
        await Q7RPlatform.Transferra.TransferraHelper.RepeatFailedUpload();
        await MeetOtherAccount(bridge.Type, linked);
        Enter(LoginState.Connected);
        return linked.userId == UserId ? LoginResult.SuccessWithResolveDuplicateLogin : LoginResult.Q7RLoginFail;
    }

    /// <summary>Signs out of the provider. A bridge that does not get ready in time only forgets the player.</summary>
    private static async Task LeaveProvider()
    {
        if (GetLoginBridge(LoggedInType) is { } bridge)
        {
            double limit = Run.Clock.RealTime + BridgeWaitSeconds;
            await LockOut.Until(() => bridge.IsReady || Run.Clock.RealTime >= limit);
            if (bridge.IsReady)
                bridge.Logout();
            else
                bridge.Reset();
        }

        LoggedInType = LoginBridge.TYPE.NONE;
    }

    /// <summary>Returns the value that a bridge passes to its callback, after that call has returned.</summary>
    private static async Task<T> AnswerOf<T>(Action<Action<T>> ask)
    {
        var answer = new TaskCompletionSource<T>();
        ask(value => answer.TrySetResult(value));
        await Wait.Until(() => answer.Task.IsCompleted);
        return answer.Task.Outcome();
    }

    private static string WireName(LoginBridge bridge) => bridge.Type.ToString().ToUpperInvariant();

    private static Task<GetSocialIdResponse?> RequestLinkedAccount(LoginBridge bridge) =>
        Backend.GetSocialId(SessionKey, new(WireName(bridge), bridge.UniqueId));

    private static async Task<bool> RequestLink(LoginBridge bridge) =>
        await Backend.LinkSocialId(SessionKey, new(WireName(bridge), bridge.UniqueId, previousId: "")) is { result: Success };
}
