using Corvella.Promotion;
using Q7RPlatform.Core;

namespace Lexiglade.Shell;

/// <summary>The dark strip behind the advertising banner, at the foot of the screen.</summary>
public sealed class BannerBG : SingletonSceneComponent<BannerBG>
{
    private const float Darkness = .7f;

    private float height;

    private sealed class State
    {
        public bool BannerRunning;
    }

    /// <summary>Whether a banner runs. Set by the classes that make room for it, perhaps before this strip exists.</summary>
    public static bool BannerRunning { get => Run.State<State>().BannerRunning; set => Run.State<State>().BannerRunning = value; }

    public void CreateBannerBG() => height = AdManager.GetBannerHeightInPixel();

    protected override void OnEnabled() => Overlay.Drawing += Draw;
    protected override void OnDisabled() => Overlay.Drawing -= Draw;

    private void Draw(Overlay overlay)
    {
        if (BannerRunning && AdManager.Instance.IsBannerVisible)
            overlay.Fill(new Rect(0, -View.RoomAbove, View.ScreenSize.X, height), Color.Black.WithAlpha(Darkness));
    }
}
