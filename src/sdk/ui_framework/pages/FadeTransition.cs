/*
 * Fades a window-wide image in, then out, each half lasting Duration / 2, on a canvas that is
 * built at first use and switched on for each half.
 */
using Lexiglade.Shell;

namespace Q7RModule.Quokka;

/// <summary>Changes the SDK's pages through a colour that covers the whole window.</summary>
public sealed class FadeTransition(float duration = 1) : IPageTransition
{
    private Fill? fadeImage;

    /// <summary>Seconds for both halves together.</summary>
    public float Duration { get; set; } = duration;

    public Fill FadeImage => fadeImage.Exists() ? fadeImage : fadeImage = Build();

    public Color FadeColor
    {
        get;
        set
        {
            field = value;
            // Keeps the present opacity, so a new colour does not disturb a running fade. The
            // initializer skips this setter, so construction builds nothing.
            FadeImage.Color = value.WithAlpha(FadeImage.Opacity);
        }
    } = Color.Black;

    public Task TransitionOut(IPageHandler page) => Fade(from: 0, to: 1);
    public Task TransitionIn(IPageHandler page) => Fade(from: 1, to: 0);

    private async Task Fade(float from, float to)
    {
        var canvas = FadeImage.Owner.Parent!;
        // Set before the canvas is switched on, so the previous opacity never shows.
        FadeImage.Color = FadeColor.WithAlpha(from);
        canvas.Active = true;
        await FadeImage.TweenOpacity(to, Duration / 2).Ease(Ease.Linear);

        // So that the last step is drawn too.
        await Wait.NextFrame;
        canvas.Active = false;
    }

    private Fill Build()
    {
        var canvas = SceneObject.Create("[FadeTransition]").Add(new Canvas { Overlay = true, Order = Stacking.Overlay.Fade }).Owner;
        canvas.Active = false;
        // Fade reaches the canvas as this image's direct parent, so keep that nesting.
        return canvas.Child("Image").Stretched().Add(new Fill { Color = FadeColor, CoversWindow = true });
    }
}
