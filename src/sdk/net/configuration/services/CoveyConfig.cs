namespace Q7VXConfig;

/// <summary>The settings of teams and their chat.</summary>
public sealed class CoveyConfig() : ServiceSettings<CoveyConfig>(ConfigKey.Covey)
{
    public string? coveyUrl { get; set; }
    public string? chatUrl { get; set; }
    public int timeOutSec { get; set; } = 3;
}
