namespace Q7RPlatform.Orrin;

// Requests and replies of the account service. A type with a password is a class, because a record would print the password in a log.

/// <summary>The common fields of the account service's replies.</summary>
public abstract class Response
{
    public string? result { get; init; }
    public string? reason { get; init; }
}

public sealed class LoginParam
{
    public string? userId { get; init; }
    public string? password { get; init; }
}

public sealed record GetSocialIdParam(string socialType, string? socialId);

/// <param name="previousId">The account that holds the link now; empty when none does.</param>
public sealed record LinkSocialIdParam(string socialType, string? socialId, string? previousId);

public sealed record UnlinkSocialIdParam(string socialType, string? socialId);

public sealed class CreateIdResponse : Response
{
    public string? userId { get; init; }
    public string? password { get; init; }
    public string? session { get; init; }
}

public sealed class LoginResponse : Response
{
    public string? session { get; init; }
}

public sealed class GetSocialIdResponse : Response
{
    public string? userId { get; init; }
    public string? password { get; init; }
}

public sealed class DeleteIdResponse : Response;

public sealed class LinkSocialIdResponse : Response;

public sealed class UnlinkSocialIdResponse : Response;
