namespace Corvella.Promotion;

/// <summary>A place in the game where an interstitial may come, and how many seconds after the last full-screen ad.</summary>
public sealed class InterstitialZone
{
    /// <summary>Whether the ad comes when the place opens (IN) or when it closes (OUT).</summary>
    public enum WHEN { NONE, IN, OUT }

    public string? Name { get; set; }
    public WHEN When { get; set; }
    public int Interval { get; set; }

    public bool IsStatusMatch(string condition, WHEN when) => Name == condition && When == when;

    public override string ToString() => FormattableString.Invariant($"Zone ({Name}) When ({When}) Interval ({Interval})");
}

/// <summary>Zones as one JSON object. The resources hold a bare array instead.</summary>
public sealed record InterstitialZoneList(InterstitialZone[] list);
