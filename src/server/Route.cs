namespace Lexiglade.Server;

/// <summary>Whose key a route wants in the header "apiKey". A publisher is a hosted user whom the settings name.</summary>
public enum Who { Anyone, Player, HostedUser, Publisher }

/// <summary>One address of the server, and what answers there.</summary>
/// <param name="Path">One that ends in "/*" takes all below it too: see <see cref="Call.Tail"/>.</param>
public sealed record Route(string Method, string Path, Who Who, Func<Call, Reply> Answer)
{
    /// <summary>A megabyte of JSON can keep the lock for a third of a second, so few routes take that much.</summary>
    public int LongestBody { get; init; } = Limits.SmallBody;

    /// <summary>What a request takes of its address's <see cref="Settings.Rate"/>. Each write that needs no key has a cost.</summary>
    public int Cost { get; init; }

    /// <summary>It answers HEAD too.</summary>
    public static Route Get(string path, Who who, Func<Call, Reply> answer) => new("GET", path, who, answer);

    public static Route Post(string path, Who who, Func<Call, Reply> answer) => new("POST", path, who, answer);
}
