using Lexiglade.Device;
using Q7RModule.ConfigurationSystem;

namespace Lexiglade.Net;

/// <summary>
/// The addresses of the services that the game calls, from the module settings. A service without an address is never called.
/// </summary>
public static class ServiceAddresses
{
    public static string? TimeEndpoint => Away("TimeUrl");
    public static string? TimeFunction => Away("TimeFunctionUrl");
    public static string? NtpHost => Setting("NtpHost");
    public static string? HostedDatabase => Setting("HostedDatabaseUrl");
    public static string? ControlCenter => Setting("ControlCenterUrl");
    public static string? StoreUpdate => Setting("StoreUpdateUrl");
    public static string? StoreUpdateTest => Setting("StoreUpdateTestUrl");
    public static string? Events => Setting("JavelinLogUrl");
    public static string? Logs => Setting("LogUploadUrl");
    public static string? LogsTest => Setting("LogUploadTestUrl");
    public static string? EcpmCap => Setting("EcpmCapUrl");
    public static string? AttributionClicks => Setting("AttributionClickUrl");
    public static string? AttributionImpressions => Setting("AttributionImpressionUrl");
    public static string? Geolocation => Setting("GeolocationUrl");
    public static string? SolverLog => Setting("SolverLogUrl");
    public static string? Sheets => Setting("SheetsUrl");

    /// <summary>A word's definitions are at this address, a slash and the word.</summary>
    public static string? Definitions => Away("DefinitionsUrl");

    /// <summary>Returns null for the server inside the game, whose clock and word lists are the device's own.</summary>
    private static string? Away(string key) =>
        Setting(key) is { } address && !address.StartsWith(ServerAddress.Home, StringComparison.Ordinal) ? address : null;

    private static string? Setting(string key) =>
        Configuration.Get(key, "") is { } text && !string.IsNullOrWhiteSpace(text) ? ServerAddress.Fill(text.Trim()) : null;
}
