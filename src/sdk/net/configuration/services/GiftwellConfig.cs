namespace Q7VXConfig;

/// <summary>The settings of the gifts that wait on the server.</summary>
public sealed class GiftwellConfig() : ServiceSettings<GiftwellConfig>(ConfigKey.Giftwell)
{
    public string? url { get; set; }
    public int timeOutSec { get; set; } = 15;

    public static string? Url => Current?.url;
    public static int TimeOutSec => (Current ?? new()).timeOutSec;
}
