namespace Q7VXConfig;

/// <summary>The settings of teams and their chat.</summary>
public sealed class CoveyConfig() : ServiceSettings<CoveyConfig>(ConfigKey.Covey)
{
    private const int DefaultTimeOut = 3;

    public static CoveyConfig? Config => Current;
    public static string? CoveyUrl => Current?.coveyUrl;
    public static string? ChatUrl => Current?.chatUrl;
    public static int TimeOutSecond => Current?.timeOutSec ?? DefaultTimeOut;

    public string? coveyUrl { get; set; }
    public string? chatUrl { get; set; }
    public int timeOutSec { get; set; } = DefaultTimeOut;
}
