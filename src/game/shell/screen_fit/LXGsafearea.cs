using Corvella.Promotion;

namespace Lexiglade.Shell;

/// <summary>Fits its object between most of the screen's notches, and leaves the advertising banner free.</summary>
public sealed class LXGsafearea : Component
{
    private const float TopInsetShare = .65f, BottomInsetShare = .7f;

    private bool bannerRuns;

    public bool TopBanner { get; init; }
    public bool BottomBanner { get; init; }

    /// <summary>The area without notches and banners, in screen points. A bottom banner replaces the inset there.</summary>
    internal static Rect FreeArea(float? topBanner, float? bottomBanner)
    {
        var (height, safe) = (View.ScreenSize.Y, View.SafeArea);
        float top = height - TopInsetShare * (height - safe.Max.Y) - (topBanner ?? 0);
        return Rect.Between(safe.Min with { Y = bottomBanner ?? BottomInsetShare * safe.Min.Y }, safe.Max with { Y = top });
    }

    /// <param name="banner">The banner's height in pixels, or null if there is no banner.</param>
    internal void Fit(float? banner)
    {
        var free = FreeArea(TopBanner ? banner : null, BottomBanner ? banner : null);
        (Owner.AnchorMin, Owner.AnchorMax) = (free.Min / View.ScreenSize, free.Max / View.ScreenSize);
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
