/*
 * Reads two addresses and a time-out from the current settings. Without settings the addresses are
 * null, but a fresh instance supplies 3 seconds.
 */
namespace Q7VXConfig;

/// <summary>The settings of teams and their chat.</summary>
public sealed class CoveyConfig() : ServiceSettings<CoveyConfig>(ConfigKey.Covey)
{
    public static string? CoveyUrl => Config?.coveyUrl;
    public static string? ChatUrl => Config?.chatUrl;
    public static int TimeOutSecond => (Config ?? new()).timeOutSec;

    public string? coveyUrl { get; set; }
    public string? chatUrl { get; set; }
    public int timeOutSec { get; set; } = 3;
}
