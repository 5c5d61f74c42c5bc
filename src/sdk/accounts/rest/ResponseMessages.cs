namespace Lexiglade.Accounts;

/// <summary>The words in the back end's replies that every client knows.</summary>
public static class ResponseMessages
{
    /// <summary>Anywhere in a reply: the session key is no longer valid.</summary>
    public const string SessionExpired = "Invalid authentication credentials";

    public const string Success = "success";
    public const string Failure = "failure";
}
