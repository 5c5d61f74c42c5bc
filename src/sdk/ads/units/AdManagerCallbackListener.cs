namespace Corvella.Promotion;

/// <summary>Where a banner keeps the manager's callbacks.</summary>
public sealed class AdManagerCallbackListener
{
    public Action<bool>? OnAdLoad { get; set; }
    public Action? OnAdShown { get; set; }
    public Action<bool>? OnAdClosed { get; set; }
    public Action<bool>? OnRewarded { get; set; }
}
