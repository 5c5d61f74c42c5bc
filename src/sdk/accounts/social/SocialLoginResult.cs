namespace Lexiglade.Accounts;

/// <summary>How a login of the social kit ended. Without a token it has failed.</summary>
public sealed class SocialLoginResult
{
    public AccessToken? AccessToken { get; init; }
    public AuthenticationToken? AuthenticationToken { get; init; }
    public bool Cancelled { get; init; }
}

/// <summary>Contains the player's id, but gives access to nothing.</summary>
public sealed record AccessToken(string UserId, DateTime ExpirationTime, IReadOnlyList<string> Permissions);

public sealed record AuthenticationToken(string TokenString, string Nonce, IReadOnlyList<string> Permissions);
