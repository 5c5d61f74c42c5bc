using Lexiglade.Look;

namespace Lexiglade.Puzzle;

partial class LevelBanners
{
    private const string HardLevel = "HARD LEVEL";
    private const int TickerWords = 8;
    private const float TickerPitch = 270;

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
        band = hardLevel.Owner.Sheet("Band", corner: 0, tone: Tone.Coral, lip: 10, shadow: .35f).Span(-20, 550, 740, 730).Owner;
        ticker = band.Child("Ticker");
        for (int i = 0; i < TickerWords; i++)
        {
            float x = (i - TickerWords / 2) * TickerPitch;
            ticker.Text("Above", HardLevel, 25, Color.White).Faded(.42f).At(x + TickerPitch / 2, 67);
            ticker.Text("Below", HardLevel, 25, Color.White).Faded(.42f).At(x, -67);
        }

        band.Flat("Middle", 760, 88, corner: 0, Tone.Coral.Face);
        band.Label("Label", HardLevel, 66, Tone.Coral);
        chestnut = hardLevel.Owner.Icon("Chestnut", "hard", 190).Put(360, 486).Owner;

        clue = Owner.Headline("Clue", "", 56).Wrapped(620, 150);
    }
}
