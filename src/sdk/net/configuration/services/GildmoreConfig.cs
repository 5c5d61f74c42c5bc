namespace Q7VXConfig;

/// <summary>The settings of the ranking events.</summary>
public sealed class GildmoreConfig() : ServiceSettings<GildmoreConfig>(ConfigKey.Gildmore)
{
    public string? url { get; set; }
    public int timeOutSec { get; set; } = 15;
    public bool usePreInit { get; set; }
}
