namespace Lexiglade.Accounts;

/// <summary>The social kit's reply to a request: a JSON text, or an error.</summary>
public sealed record SocialReply(string RawResult, string? Error = null)
{
    public SocialProfile? Profile { get; init; }
}

public sealed record SocialProfile(string UserId, string? ImageUrl);
