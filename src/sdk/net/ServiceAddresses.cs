using Q7RModule.ConfigurationSystem;

namespace Lexiglade.Net;

/// <summary>Where the game's peers live, from the module settings. A service without an address is never asked.</summary>
public static class ServiceAddresses
{
    public static string? TimeEndpoint => Setting("ApiHost") is { } host ? $"https://{host}/api/time.php" : null;
    public static string? TimeFunctionHost => Setting("TimeFunctionHost");
    public static string? NtpHost => Setting("NtpHost");
    public static string? HostedDatabase => Setting("HostedDatabaseUrl");

    public static string? ControlCenter => Setting("ControlCenterUrl");

    /// <summary>The address that a word is appended to for its definitions.</summary>
    public static string? Definitions => Setting("DefinitionsUrl");

    private static string? Setting(string key) =>
        Configuration.Get(key, "") is { } text && !string.IsNullOrWhiteSpace(text) ? text.Trim() : null;
}
