using System.Net;

namespace Lexiglade.Device;

/// <summary>The address of the game's server. It runs inside the game, unless the game was started with <c>--server URL</c>.</summary>
public static class ServerAddress
{
    /// <summary>Stands for the server inside the game. No name server knows this host, and its requests never leave the process.</summary>
    public const string Home = "http://home.invalid";

    public const string Option = "--server";

    private const string Placeholder = "{server}";

    /// <summary>The address without a slash at its end.</summary>
    public static string Current => In(Run.Outside.Arguments);

    public static bool IsHome => Current == Home;

    /// <summary>The name of the server's host, to show to the player.</summary>
    public static string Host => new Uri(Current).Host;

    /// <summary>Whether data for the server leaves this machine without encryption.</summary>
    public static bool IsExposed => Exposes(Current);

    public static bool Exposes(string address) => address != Home && new Uri(address) is { Scheme: "http", IsLoopback: false };

    /// <summary>Returns why an address cannot be used, or null. Passwords go there, so http is only allowed in the local network.</summary>
    public static string? Complaint(string text)
    {
        if (!Uri.TryCreate(text, UriKind.Absolute, out var address)
            || address is not { Scheme: "http" or "https", UserInfo: "", Query: "", Fragment: "" })
            return "a server's address is like https://example.org or http://192.168.1.20:7420";

        return address.Scheme == "https" || address.IsLoopback || (IPAddress.TryParse(address.IdnHost, out var ip) && IsPrivate(ip))
            ? null
            : "plain http is only for this machine or a private IP address; any other server needs https";
    }

    public static string In(IReadOnlyList<string> arguments) =>
        Uri.TryCreate(arguments.SkipWhile(word => word != Option).ElementAtOrDefault(1), UriKind.Absolute, out var address)
            ? address.GetLeftPart(UriPartial.Path).TrimEnd('/')
            : Home;

    /// <summary>Replaces <c>{server}</c> in a setting by the address.</summary>
    public static string Fill(string setting) => setting.Replace(Placeholder, Current, StringComparison.Ordinal);

    private static bool IsPrivate(IPAddress ip) => ip.IsIPv6UniqueLocal || ip.IsIPv6LinkLocal
        || ip.GetAddressBytes() is [10, _, _, _] or [172, >= 16 and <= 31, _, _] or [192, 168, _, _] or [169, 254, _, _];
}
