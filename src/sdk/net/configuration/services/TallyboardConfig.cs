namespace Q7VXConfig;

/// <summary>The settings of the leaderboards.</summary>
public sealed class TallyboardConfig() : ServiceSettings<TallyboardConfig>(ConfigKey.Tallyboard)
{
    public string? url { get; set; }
    public int timeOutSec { get; set; } = 15;
}
