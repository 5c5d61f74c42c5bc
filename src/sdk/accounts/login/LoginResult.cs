namespace Lexiglade.Accounts;

/// <summary>How the start-up login, or a sign-in, ended.</summary>
public enum LoginResult
{
    Success,

    /// <summary>The identity belonged to another account, and the device has changed over to that one.</summary>
    SuccessWithResolveDuplicateLogin,

    /// <summary>There is no bridge for this way to sign in.</summary>
    NotSupportedSocial,

    /// <summary>The provider's own sign-in failed or was cancelled.</summary>
    NativeLoginFail,

    /// <summary>A step at the account service failed.</summary>
    Q7RLoginFail,
}
