namespace Lexiglade.Server;

/// <summary>Creates all services of the back end, and finds the route for an address.</summary>
internal sealed class Routes(IEnumerable<Service> services)
{
    /// <summary>
    /// Two routes with the same method and path make ToDictionary throw, so a clash shows at
    /// construction.
    /// </summary>
    private readonly Dictionary<(string Method, string Path), Route> table =
        services.SelectMany(service => service.Routes).ToDictionary(route => (route.Method, route.Path));

    public static Service[] Services(Backend backend) =>
    [
        new Accounts(backend),
        new Identities(backend),
        new Saves(backend),
        new SharedValues(backend),
        new Gifts(backend),
        new Teams(backend),
        new TeamMembers(backend),
        new ChatLines(backend),
        new ChatRooms(backend),
        new ChatLog(backend),
        new Hearts(backend),
        new Seasons(backend),
        new Rankings(backend),
        new Boards(backend),
        new Payers(backend),
        new Sheets(backend),
        new Bulletins(backend),
        new Definitions(backend),
        new Profiles(backend),
        new Events(backend),
        new Logs(backend),
        new HostedUsers(backend),
        new HostedTree(backend),
        new HostedStore(backend),
    ];

    public (Route Route, string Tail)? Find(string method, string path)
    {
        method = method == "HEAD" ? "GET" : method;
        if (table.TryGetValue((method, path), out var route))
            return (route, "");

        for (int end = path.Length; end > 0; end = path.LastIndexOf('/', end - 1))
        {
            // The tail is unescaped only after the match, so "%2F" does not count as a separator.
            // It is empty when the route covers the whole path.
            if (table.TryGetValue((method, $"{path[..end]}/*"), out route))
                return (route, Uri.UnescapeDataString(path[Math.Min(end + 1, path.Length)..]));
        }

        return null;
    }
}
