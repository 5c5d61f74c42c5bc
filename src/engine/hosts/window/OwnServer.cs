namespace Lexiglade.Engine;

/// <summary>The program's own server. Requests to it contain keys, so they follow no redirects, and plain http uses no proxy.</summary>
/// <param name="Address">What the addresses of its requests begin with, without a slash at the end.</param>
public sealed record OwnServer(string Address)
{
    /// <summary>If set, handles the requests inside the process.</summary>
    public Func<HttpRequestMessage, CancellationToken, Task<HttpResponseMessage>>? Inside { get; init; }

    /// <summary>Whether the server runs on this machine, and so needs no network.</summary>
    public bool IsHere => Inside != null || new Uri(Address).IsLoopback;

    /// <summary>Called in the run once the first picture shows.</summary>
    public Action? Open { get; init; }
}
