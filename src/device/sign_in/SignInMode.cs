namespace Lexiglade.Device;

/// <summary>The fault that a script or a test has chosen for the time after the sign-in sheet has closed.</summary>
public sealed class SignInMode
{
    public SignInTrouble Trouble { get; set; }
}

public enum SignInTrouble
{
    Ok,
    Fail,

    /// <summary>The result has no access token.</summary>
    NoToken,

    /// <summary>There is no answer until the mode changes.</summary>
    Silent,
}
