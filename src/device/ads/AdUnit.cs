namespace Lexiglade.Device;

public enum AdKind { Banner, Interstitial, Rewarded }

/// <summary>A place for ads in the game, with its state, its last request, and the ads that it has shown in this run.</summary>
public sealed class AdUnit(string id)
{
    public string Id => id;
    public string State { get; internal set; } = "idle";
    public IReadOnlyDictionary<string, string> Extras { get; internal set; } = new Dictionary<string, string>();
    public List<string> Shown { get; } = [];
}
