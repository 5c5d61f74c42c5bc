namespace Lexiglade.Server;

/// <summary>Whose key a route needs in the header "apiKey". A publisher is a hosted user who is listed in the settings.</summary>
public enum Who { Anyone, Player, HostedUser, Publisher }

/// <summary>One address of the server, and the method that answers there.</summary>
/// <param name="Path">A path that ends in "/*" also includes all paths below it. See <see cref="Call.Tail"/>.</param>
public sealed record Route(string Method, string Path, Who Who, Func<Call, Reply> Answer)
{
    /// <summary>The largest body in bytes. Reading a megabyte of JSON can take the lock for a third of a second.</summary>
    public int LongestBody { get; init; } = Limits.SmallBody;

    /// <summary>How much a request uses of its sender's <see cref="Settings.Rate"/>. Every write without a key has a cost.</summary>
    public int Cost { get; init; }

    /// <summary>Creates a route for GET. It answers HEAD too.</summary>
    public static Route Get(string path, Who who, Func<Call, Reply> answer) => new("GET", path, who, answer);

    public static Route Post(string path, Who who, Func<Call, Reply> answer) => new("POST", path, who, answer);
}
