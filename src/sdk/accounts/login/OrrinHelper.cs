using Q7RPlatform.Core;

namespace Lexiglade.Accounts;

/// <summary>The player's account. With no account service so far it is local: connected from the start, with no social sign-in.</summary>
public static class OrrinHelper
{
    private const int IdLength = 10;

    private sealed class State
    {
        public readonly Multicast<Action<LoginResult, LoginBridge.TYPE>> LoginEnded = new();
        public readonly Multicast<Action> SessionExpired = new();
        public LoginState Login;
        public LoginBridge.TYPE SocialLogin;
    }

    public static event Action<LoginResult, LoginBridge.TYPE> OnCompleteInit
    {
        add => Own.LoginEnded.Add(value);
        remove => Own.LoginEnded.Remove(value);
    }

    public static event Action OnSessionExpired
    {
        add => Own.SessionExpired.Add(value);
        remove => Own.SessionExpired.Remove(value);
    }

    public static LoginState currentState
    {
        get => Own.Login;
        internal set
        {
            bool expires = value == LoginState.SessionExpired && Own.Login != value;
            Own.Login = value;
            if (expires)
                Own.SessionExpired.Handlers?.Invoke();
        }
    }

    public static LoginBridge.TYPE LoggedInType { get => Own.SocialLogin; internal set => Own.SocialLogin = value; }
    public static bool IsSocialLoggedIn => LoggedInType != LoginBridge.TYPE.NONE;

    /// <summary>The beginning of the installation's id, so it lasts as long as the progress does.</summary>
    public static string? UserId => string.Concat(Profile.UUID.Where(char.IsAsciiHexDigit).Take(IdLength));

    private static State Own => Run.State<State>();

    public static void Initialize() => Own.LoginEnded.Handlers?.Invoke(LoginResult.Success, LoggedInType);
}
