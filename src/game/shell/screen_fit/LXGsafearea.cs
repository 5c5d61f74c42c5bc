using Corvella.Promotion;

namespace Lexiglade.Shell;

/// <summary>Fits its object between most of the screen's notches, and leaves the advertising banner free.</summary>
public sealed class LXGsafearea : Component
{
    private const float TopInsetShare = .65f, BottomInsetShare = .7f;

    private bool bannerRuns;

    public bool TopBanner { get; init; }
    public bool BottomBanner { get; init; }

    /// <param name="banner">Its height in pixels; none while there is no banner.</param>
    internal void Fit(float? banner)
    {
        var (screen, safe) = (View.ScreenSize, View.SafeArea);
        float top = screen.Y - TopInsetShare * (screen.Y - safe.Max.Y) - (TopBanner ? banner ?? 0 : 0);
        float bottom = BottomBanner && banner is { } height ? height : BottomInsetShare * safe.Min.Y;
        Owner.AnchorMin = new Vector2(safe.Min.X, bottom) / screen;
        Owner.AnchorMax = new Vector2(safe.Max.X, top) / screen;
    }

    protected override void OnFirstFrame() => UpdateAnchors();

    protected override void OnUpdate()
    {
        if (bannerRuns != AdManager.Instance.Running)
            UpdateAnchors();
    }

    private void UpdateAnchors()
    {
        bannerRuns = AdManager.Instance.Running;
        Fit(bannerRuns ? AdManager.GetBannerHeightInPixel() : null);
    }
}
