namespace Lexiglade.Accounts;

/// <summary>One request as a client's log lines see it. Error and reply are there once it has ended; the session key never is.</summary>
public sealed class RestExchange(string url, string body)
{
    public string Url => url;
    public string Body => body;
    public string? Error { get; internal set; }
    public string? Reply { get; internal set; }

    /// <summary>No server answered: the connection was lost, or the time ran out.</summary>
    public bool IsUnanswered { get; internal set; }
}
