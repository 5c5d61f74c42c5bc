/*
 * Builds three banners when the component is attached: a chapter title, a band for hard levels and
 * a clue. The first two each sit in a layer with a CanvasGroup, so one opacity fades the whole
 * layer. Init and the show routines use the objects stored here, so OnAttached must run before
 * them.
 */
using Lexiglade.Look;

namespace Lexiglade.Puzzle;

public partial class LevelBanners
{
    private const string HardLevel = "HARD LEVEL";

    /// <summary>The band runs through the whole window, however wide that is.</summary>
    private const float BandWidth = TickerWords * TickerPitch, TickerPitch = 270;

    private const int TickerWords = 22;

    private CanvasGroup chapter = null!, hardLevel = null!;
    private Text chapterText = null!, clue = null!;
    private SceneObject band = null!, ticker = null!, chestnut = null!;

    protected override void OnAttached()
    {
        chapter = Owner.Layer("Chapter").Add<CanvasGroup>();
        chapter.Owner.Glow(360, Color.Hex("#FFFDE6"), .6f).Put(360, 640);
        chapter.Owner.Sprigs(apart: 236, size: 140).Put(360, 730);
        chapterText = chapter.Owner.Headline("Name", "", 72).Lead(1.6f).Fit(660).Put(360, 650);

        hardLevel = Owner.Layer("HardLevel").Add<CanvasGroup>();
        band = hardLevel.Owner.Child("Band");
        // The strips leave no gap: the face ends at -90, the lip covers -88 to -100, and the
        // shadow goes on to -124.
        Strip("Shadow", 24, Palette.Forest.WithAlpha(.3f), Palette.Forest.WithAlpha(0)).At(0, -112);
        Strip("Lip", 12, Tone.Coral.Lip, Tone.Coral.Lip).At(0, -94);
        Strip("Face", 180, Tone.Coral.Top, Tone.Coral.Face);
        Strip("Middle", 88, Tone.Coral.Face, Tone.Coral.Face);
        ticker = band.Child("Ticker");
        for (int i = 0; i < TickerWords; i++)
        {
            // With 22 words, x runs from -2970 to 2700. The upper row is shifted by 135, half a
            // pitch, so the two rows are staggered.
            float x = (i - TickerWords / 2) * TickerPitch;
            ticker.Text("Above", HardLevel, 25, Color.White).Faded(.42f).At(x + TickerPitch / 2, 67).BeyondStage = true;
            ticker.Text("Below", HardLevel, 25, Color.White).Faded(.42f).At(x, -67).BeyondStage = true;
        }

        band.Label("Label", HardLevel, 66, Tone.Coral);
        // Kept outside the band, so that the band's flattened height does not squash it and it can
        // grow on its own.
        chestnut = hardLevel.Owner.Icon("Chestnut", "hard", 190).Put(360, 486).Owner;

        clue = Owner.Headline("Clue", "", 56).Wrapped(620, 150);
    }

    private Fill Strip(string name, float height, Color top, Color bottom) =>
        band.Child(name).Sized(BandWidth, height).Add(new Fill { Gradient = new Gradient(top, bottom), BeyondStage = true });
}
