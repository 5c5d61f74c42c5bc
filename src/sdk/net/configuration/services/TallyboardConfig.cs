namespace Q7VXConfig;

/// <summary>The settings of the leaderboards.</summary>
public sealed class TallyboardConfig() : ServiceSettings<TallyboardConfig>(ConfigKey.Tallyboard)
{
    private const int DefaultTimeOut = 15;

    public static TallyboardConfig? Config => Current;
    public static string? Url => Current?.url;
    public static int TimeOutSec => Current?.timeOutSec ?? DefaultTimeOut;

    public string? url { get; set; }
    public int timeOutSec { get; set; } = DefaultTimeOut;
}
