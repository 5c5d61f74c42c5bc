using Corvella.Promotion;
using Q7RModule.CXConsent;
using Q7RPlatform.Core;

namespace Lexiglade.Shell;

/// <summary>Lifts its object above the advertising banner. Without a banner, moves it only a little on very narrow screens.</summary>
public sealed class CanvasBannerAnchor : Component
{
    private const float StageHeight = 1280, StageAspect = .5625f;

    private sealed class State
    {
        public readonly List<CanvasBannerAnchor> Anchors = [];
        public bool BannerActive = true;
    }

    /// <summary>Whether there is room for a banner. A change rearranges all anchors, whose place depends on the ad manager.</summary>
    public static bool BannerActive
    {
        get => Own.BannerActive;
        set
        {
            if (Own.BannerActive == value)
                return;

            Own.BannerActive = value;
            RearrangeBanners();
        }
    }

    public bool IsUp { get; init; }
    public float UpValue { get; init; } = 50;

    private static State Own => Run.State<State>();

    public static void RearrangeBanners()
    {
        Debugger.Log("Anchor.RearrangeBanners");
        Own.Anchors.ForEach(anchor => anchor.Arrange());
    }

    /// <summary>Rearranges the object in the next frame, because the size of a turned screen is not known before.</summary>
    public void UpdatePosition(ScreenOrientation orientation) => StartRoutine(ArrangeNextFrame());

    public void UpdatePosition()
    {
        Debugger.Log("Anchor.UpdatePosition");
        UpdatePosition(OrientationObserver.Orientation);
    }

    /// <summary>Converts the height of a banner from pixels to layout units.</summary>
    internal static float ShiftFor(float bannerPixels, Vector2 screen, bool isTablet) =>
        bannerPixels * StageHeight / screen.Y * (isTablet ? 1 : StageAspect / (screen.X / screen.Y));

    protected override void OnEnabled()
    {
        Own.Anchors.Add(this);
        RearrangeBanners();
        OrientationObserver.onChange += UpdatePosition;
    }

    protected override void OnDisabled()
    {
        Owner.LocalPosition = Vector3.Zero;
        OrientationObserver.onChange -= UpdatePosition;
        Own.Anchors.Remove(this);
    }

    private IEnumerator<Wait> ArrangeNextFrame()
    {
        yield return Wait.NextFrame;
        Arrange();
    }

    private void Arrange()
    {
        BannerBG.BannerRunning = AdManager.Instance.Running;
        if (!AdManager.Instance.Running)
        {
            Debugger.Log("Anchor.SetNotBannerPosition !!!!!!!");
            Anchor.Nudge(Owner, IsUp, UpValue);
            return;
        }

        int pixels = AdManager.GetBannerHeightInPixel();
        var screen = View.ScreenSize;
        float shift = ShiftFor(pixels, screen, NativeInterface.IsTablet());
        Debugger.Log($"Anchor.SetBannerPosition  {pixels}  {pixels * StageHeight / screen.Y}  {StageAspect}  {View.Aspect}  "
            + $"{screen.X}  {screen.Y}  {shift}  {StageAspect / View.Aspect}");
        Owner.LocalPosition = new Vector3(0, shift, 0);
    }
}
