namespace Lexiglade.Device;

public enum AdKind { Banner, Interstitial, Rewarded }

/// <summary>What the network knows of one place for ads: how it stands, its last request, and what it showed in this run.</summary>
public sealed class AdUnit(string id)
{
    public string Id => id;
    public string State { get; internal set; } = "idle";
    public IReadOnlyDictionary<string, string> Extras { get; internal set; } = new Dictionary<string, string>();
    public List<string> Shown { get; } = [];
}
