namespace Lexiglade.Device;

/// <summary>What a script or a test lets go wrong after the sign-in sheet has closed.</summary>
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

    /// <summary>The answer waits until the mode is another.</summary>
    Silent,
}
