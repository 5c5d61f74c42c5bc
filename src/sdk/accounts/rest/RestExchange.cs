namespace Lexiglade.Accounts;

/// <summary>
/// One request, for a client's log lines. Error and Reply are set when the request has ended. The session key is never included.
/// </summary>
public sealed class RestExchange(string url, string body)
{
    public string Url => url;
    public string Body => body;
    public string? Error { get; internal set; }
    public string? Reply { get; internal set; }

    /// <summary>The connection was lost, the time ran out, or the server is out of order.</summary>
    public bool IsOutage { get; internal set; }
}
