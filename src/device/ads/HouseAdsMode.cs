namespace Lexiglade.Device;

/// <summary>The settings with which a script or a test changes the ad network.</summary>
public sealed class HouseAdsMode
{
    public AdTrouble Trouble { get; set; }
    public double LoadSeconds { get; set; }
    public AdValue Pay { get; set; } = AdValue.Nothing;
}

public enum AdTrouble
{
    Ok,

    /// <summary>The network never starts.</summary>
    Down,

    NoFill,

    /// <summary>A loaded ad can no longer be shown.</summary>
    Stale,

    /// <summary>A show fails.</summary>
    Fail,

    /// <summary>A sheet closes without its last event.</summary>
    Silent,
}
