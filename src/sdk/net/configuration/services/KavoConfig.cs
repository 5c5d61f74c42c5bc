namespace Q7VXConfig;

/// <summary>The settings of the record of paying players.</summary>
public sealed class KavoConfig() : ServiceSettings<KavoConfig>(ConfigKey.Kavo)
{
    public string? url { get; set; }
    public int timeOutSec { get; set; } = 15;

    public static string? Url => Current?.url;
    public static int TimeOutSec => (Current ?? new()).timeOutSec;
}
