namespace Lexiglade.Device;

/// <summary>Where the game's server is: inside the game, unless the game was started with <c>--server URL</c>.</summary>
public static class ServerAddress
{
    /// <summary>No name server knows this host: its requests never leave the process.</summary>
    public const string Home = "http://home.invalid";

    public const string Option = "--server";

    private const string Placeholder = "{server}";

    /// <summary>Without a slash at its end.</summary>
    public static string Current => In(Run.Outside.Arguments);

    public static bool IsHome => Current == Home;

    /// <summary>The server's host, for the player to read.</summary>
    public static string Host => new Uri(Current).Host;

    /// <summary>Whether what is sent to it leaves this machine unencrypted.</summary>
    public static bool IsExposed => !IsHome && new Uri(Current) is { Scheme: "http", IsLoopback: false };

    public static string In(IReadOnlyList<string> arguments) =>
        Uri.TryCreate(arguments.SkipWhile(word => word != Option).ElementAtOrDefault(1), UriKind.Absolute, out var address)
            ? address.GetLeftPart(UriPartial.Path).TrimEnd('/')
            : Home;

    /// <summary>Puts the address wherever a setting says <c>{server}</c>.</summary>
    public static string Fill(string setting) => setting.Replace(Placeholder, Current, StringComparison.Ordinal);
}
