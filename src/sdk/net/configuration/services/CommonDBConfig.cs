namespace Q7VXConfig;

/// <summary>The settings of the shared key-value store.</summary>
public sealed class CommonDBConfig() : ServiceSettings<CommonDBConfig>(ConfigKey.CommonDB)
{
    public string? url { get; set; }
    public int timeOutSec { get; set; } = 15;

    public static string? Url => Current?.url;
    public static int TimeOutSec => (Current ?? new()).timeOutSec;
}
