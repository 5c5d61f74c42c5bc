namespace Lexiglade.Device;

public enum AdKind { Banner, Interstitial, Rewarded }

/// <summary>One place for ads, as the network knows it: its state, its last request, and the ads that it showed in this run.</summary>
public sealed class AdUnit(string id)
{
    public string Id => id;
    public string State { get; internal set; } = "idle";
    public IReadOnlyDictionary<string, string> Extras { get; internal set; } = new Dictionary<string, string>();
    public List<string> Shown { get; } = [];
}
