using Corvella.Promotion;
using Lexiglade.Look;
using Lexiglade.Store;

namespace Lexiglade.Shell;

/// <summary>Tells all screens how much of the window the banner and the notches leave, in the frame in which that changes.</summary>
public sealed class BannerRoom : Component
{
    private (bool IsTaken, Rect SafeArea, float RoomAbove)? told;

    /// <summary>Whether the screens leave room for the banner. They do so even while there is no ad to show.</summary>
    public static bool IsTaken => CanvasBannerAnchor.BannerActive && AdManager.Instance.Running;

    /// <summary>Whether a page shows its button that removes the ads for money. This can change while the page is open.</summary>
    public static bool OffersRemoval => IsTaken && !TillMaster.IsRich;

    protected override void OnCreated() => Follow();
    protected override void OnUpdate() => Follow();
    protected override void OnDestroyed() => ScreenRoom.Insets = default;

    private void Follow()
    {
        var now = (IsTaken, View.SafeArea, View.RoomAbove);
        if (now == told)
            return;

        told = now;
        var free = LXGsafearea.FreeArea(topBanner: null, bottomBanner: IsTaken ? AdManager.GetBannerHeightInPixel() : null);
        ScreenRoom.Insets = new Insets(View.ScreenSize.Y - free.Top - View.RoomAbove, free.Bottom - View.RoomAbove);
        CanvasBannerAnchor.RearrangeBanners();
        BannerBG.BannerRunning = IsTaken;
    }
}
