namespace Q7VXConfig;

/// <summary>The settings of the ranking events.</summary>
public sealed class GildmoreConfig() : ServiceSettings<GildmoreConfig>(ConfigKey.Gildmore)
{
    public static GildmoreConfig? Config => Current;
    public static string? Url => Current?.url;
    public static int TimeOutSec => Current?.timeOutSec ?? 15;

    /// <summary>The client starts with the account, not at its first use.</summary>
    public static bool UsePreInit => Current?.usePreInit ?? false;

    public string? url { get; set; }
    public int timeOutSec { get; set; } = 15;
    public bool usePreInit { get; set; }
}
