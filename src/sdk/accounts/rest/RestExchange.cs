namespace Lexiglade.Accounts;

/// <summary>One request, for a client's log lines, without the session key. Error and Reply are set when the request has ended.</summary>
public sealed class RestExchange(string url, string body)
{
    public string Url => url;
    public string Body => body;
    public string? Error { get; internal set; }
    public string? Reply { get; internal set; }

    /// <summary>The connection was lost, the time ran out, or the server is out of order.</summary>
    public bool IsOutage { get; internal set; }
}
