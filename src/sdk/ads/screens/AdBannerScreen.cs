using Corvella.Promotion;
using Lexiglade.Device;
using Lexiglade.Look;
using Lexiglade.Shell;

namespace Lexiglade.Ads;

/// <summary>The look of the banner: the fox and one line. It is a still picture that takes no press, and fades from card to card.</summary>
public sealed class AdBannerScreen(AdBanner banner) : Component
{
    private const double FadesIn = .3;

    private static readonly Color Accent = Color.Hex("#FFD873");

    private CanvasGroup whole = null!, words = null!;
    private Image fox = null!;
    private Text heading = null!, line = null!;
    private CardText? shown;

    /// <summary>The pages leave a gap beside a banner. The strip fills the gap too, so that nothing dark shows between them.</summary>
    private static float Height => HouseAds.BannerHeight + AdMobMediationHelper.GetBannerAdditionalRequiredHeight();

    public static void Install() => HouseAds.BannerMade += banner =>
    {
        var screen = new AdBannerScreen(banner);
        SceneObject.Build("SystemBanner", parent: null, root => root.Add(screen).Build(root));
        screen.Owner.KeepAcrossScenes();
        banner.Changed += screen.Follow;
    };

    /// <summary>The strip lies on the edge of the window, which may be taller than the stage.</summary>
    protected override void OnLateUpdate() => whole.Owner.Fitting = Fitting.Up(banner.OnBottom ? -View.RoomAbove : View.RoomAbove);

    private void Build(SceneObject root)
    {
        root.Stretched().Add(new Canvas { Overlay = true, Layer = Canvas.SystemLayer, Order = Stacking.OnSystem.Banner });
        var edge = new Vector2(.5f, banner.OnBottom ? 0 : 1);
        var strip = root.Child(nameof(AdBanner)).Sized(Placing.StageWidth, Height).Anchored(edge, edge).Hidden();
        whole = strip.Add<CanvasGroup>();
        strip.Add(new Fill { Gradient = new Gradient(AdLook.Top, AdLook.Bottom) });
        strip.Add<Mask>();
        strip.Glow(130, Palette.Sunlight, .4f).At(-256, 0);
        var card = strip.Child("Card");
        words = card.Add<CanvasGroup>();
        fox = card.Fox("read", 146).At(-238, -97);
        heading = card.Note("Heading", "", 19, AdLook.Mint, TextAlign.Left).At(-160, 21);
        line = card.Lines("Line", "", 26, Color.White, TextAlign.Left).Fit(500).At(-160, -14);
        strip.AdMark(18).At(-331, 28);
    }

    private void Follow()
    {
        if (banner.IsDestroyed)
        {
            Owner.Destroy();
            return;
        }

        bool comes = banner.IsShown && !whole.Owner.Active;
        whole.Owner.Active = banner.IsShown;
        if (comes)
        {
            Write();
            whole.Opacity = 0;
            whole.TweenOpacity(1, FadesIn).Unscaled();
        }
        else if (banner.IsShown && banner.Card != shown)
        {
            shown = banner.Card;
            words.TweenOpacity(0, FadesIn).Unscaled().OnComplete(Write);
            words.TweenOpacity(1, FadesIn).Delay(FadesIn).Unscaled();
        }
    }

    private void Write()
    {
        shown = banner.Card!;
        (fox.Sprite, heading.Value, line.Value) = (Kit.FoxSprite(shown.Pose), shown.Heading, Lettering.Accented(shown.Line, Accent));
    }
}
