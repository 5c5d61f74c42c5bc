using Lexiglade.Net;
using Q7RPlatform;
using Q7RPlatform.Core;

namespace Lexiglade.Accounts;

/// <summary>The player's account on the back end: a guest's at first, linked to a sign-in when they wish. For the main thread.</summary>
/// <remarks>This file holds the session, which every other client of the back end reads.</remarks>
public static partial class OrrinHelper
{
    private sealed class State
    {
        public readonly Multicast<Action> BeforeInit = new();
        public readonly Multicast<Action<LoginResult, LoginBridge.TYPE>> InitEnded = new();
        public readonly Multicast<Action<LoginResult, LoginBridge.TYPE>> SocialLoginEnded = new();
        public readonly Multicast<Action> SocialLogoutEnded = new();
        public readonly Multicast<Action> SessionExpired = new();
        public readonly Multicast<Action<bool, ResolveDuplicateLoginResult>> ResolutionEnded = new();
        public readonly Dictionary<LoginBridge.TYPE, LoginBridge> Bridges = [];
        public LoginState Login = LoginState.TryConnect;
        public string? SessionKey;
        public string? ExpiredKey;
        public readonly Retry Retry = new(RetryInitAsync);
        public Task RepeatedLogin = Task.CompletedTask;
        public bool IsInitFinished;
        public bool WasSignInCancelled;
        public LoginInfo? Info;
        public IDuplicateLoginResolver? Resolver;
        public LoginInfo? ServerInfo;
        public string? ServerSessionKey;
        public OtherAccount? OtherAccount;
    }

    /// <summary>Raised once when the session expires, before <see cref="CurrentState"/> changes.</summary>
    public static event Action OnSessionExpired
    {
        add => Own.SessionExpired.Add(value);
        remove => Own.SessionExpired.Remove(value);
    }

    public static LoginState CurrentState
    {
        get => Own.Login;
        internal set
        {
            if (value == LoginState.SessionExpired && Own.Login != value)
            {
                Own.ExpiredKey = SessionKey;
                Raise(Own.SessionExpired, handler => handler());
            }

            Own.Login = value;
        }
    }

    public static LoginState currentState { get => CurrentState; internal set => CurrentState = value; }

    /// <summary>A secret: it lives in memory only, and goes into no log.</summary>
    public static string? SessionKey { get => Own.SessionKey; internal set => Own.SessionKey = value; }

    public static bool IsReady
    {
        get
        {
            if (CurrentState != LoginState.Connected)
                Debugger.Log($"OrrinHelper :: IsReady is false : because CurrentState : {CurrentState}");
            else if (string.IsNullOrEmpty(SessionKey))
                Debugger.Log("OrrinHelper :: IsReady is false : because SessionKey is nullor empty");
            else
                return true;

            return false;
        }
    }

    private static State Own => Run.State<State>();

    public static void SetSessionExpire()
    {
        Debugger.Log("--------------------------------- call SetSessionExpire !!");
        CurrentState = LoginState.SessionExpired;
    }

    /// <summary>
    /// Waits out the start-up login and any choice between two copies, but not the tries that follow a failed login. Returns true
    /// when the account is connected then.
    /// </summary>
    public static async Task<bool> WaitReady()
    {
        await Wait.Until(static () => IsInitFinished);
        if (CurrentState == LoginState.DuplicateLogin)
        {
            Debugger.Log("OrrinHelper :: more wait WaitReady because DuplicateLogin");
            await Wait.Until(static () => CurrentState != LoginState.DuplicateLogin);
        }

        if (CurrentState == LoginState.Connected)
            return true;

        Debugger.Log($"OrrinHelper :: fail end WaitReady : CurrentState == {CurrentState}");
        return false;
    }

    public static void AfterAssembliesLoaded()
    {
        OnCompleteInit += SetUserPropertyWhenCompleteInit;
        OnCompleteSocialLogin += SetUserPropertyWhenCompleteInit;
    }

    /// <summary>Changes the state. An expired session stays expired until there is a new key.</summary>
    private static void Enter(LoginState state)
    {
        if (CurrentState != LoginState.SessionExpired || SessionKey != Own.ExpiredKey)
            CurrentState = state;
    }

    /// <summary>Calls each listener, and logs its exception. So a listener that fails stops neither the others nor the login.</summary>
    private static void Raise<T>(Multicast<T> listeners, Action<T> call) where T : Delegate
    {
        foreach (var handler in Delegate.EnumerateInvocationList(listeners.Handlers))
            Log.Guard(call, handler);
    }

    private static void SetUserPropertyWhenCompleteInit(LoginResult result, LoginBridge.TYPE type)
    {
        if (result is not (LoginResult.Success or LoginResult.SuccessWithResolveDuplicateLogin))
        {
            Debugger.Log($"OrrinHelper :: could not set userId to user property. because login result : {result} / {type}");
            if (UserId is { } known)
                Help.SetCustomMetaData("orrin_fail_user_id", known);

            return;
        }

        if (UserId is not { } id)
        {
            Debugger.Log("OrrinHelper :: could not set userId to user property. because userId is null");
            return;
        }

        FirebaseInitializer.SetUserPropertyWithInitSafety("orrin_user_id", id);
        Help.SetCustomMetaData("orrin_user_id", id);
    }
}
