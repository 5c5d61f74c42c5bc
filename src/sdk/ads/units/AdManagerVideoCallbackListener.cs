namespace Corvella.Promotion;

/// <summary>Where a video keeps the manager's callbacks.</summary>
public sealed class AdManagerVideoCallbackListener
{
    public Action<bool>? OnAdLoad { get; set; }
    public Action? OnAdShown { get; set; }
    public Action<bool>? OnAdClosed { get; set; }
    public Action<Video.Result>? OnRewarded { get; set; }
}
