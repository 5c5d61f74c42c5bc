using Corvella.Promotion;
using Q7RPlatform.Core;

namespace Lexiglade.Shell;

/// <summary>The dark strip behind the advertising banner, at the foot of the screen.</summary>
public sealed class BannerBG : SingletonSceneComponent<BannerBG>
{
    private const float Darkness = .7f;

    /// <summary>So much of the strip shows above the banner, as a dark line.</summary>
    private const float Rim = 6;

    private float height;

    private sealed class State
    {
        public bool BannerRunning;
    }

    /// <summary>Told by the banner layout, which may come before the strip does.</summary>
    public static bool BannerRunning { get => Run.State<State>().BannerRunning; set => Run.State<State>().BannerRunning = value; }

    public static float Height => AdManager.GetBannerHeightInPixel() + Rim;

    public void CreateBannerBG() => height = Height;

    protected override void OnEnabled() => Overlay.Drawing += Draw;
    protected override void OnDisabled() => Overlay.Drawing -= Draw;

    private void Draw(Overlay overlay)
    {
        if (BannerRunning && AdManager.Instance.IsBannerVisible)
            overlay.Fill(new Rect(0, 0, View.ScreenSize.X, height), Color.Black.WithAlpha(Darkness));
    }
}
