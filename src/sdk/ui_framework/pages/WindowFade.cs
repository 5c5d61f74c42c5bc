using Lexiglade.Shell;

namespace Q7RModule.Quokka;

/// <summary>The colour that covers the whole window between two pages, for the transitions of either kind of page.</summary>
/// <param name="name">The name of the object that covers the window. It is made at the first use.</param>
public abstract class WindowFade(string name, float duration)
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
            FadeImage.Color = value.WithAlpha(FadeImage.Opacity);
        }
    } = Color.Black;

    private SceneObject Cover => FadeImage.Owner.Parent!;

    /// <summary>
    /// Starts one half of the fade. Call <see cref="End"/> one frame after the tween's end, so that its last step is drawn.
    /// </summary>
    protected Tween Begin(float from, float to)
    {
        FadeImage.Opacity = from;
        Cover.Active = true;
        return FadeImage.TweenOpacity(to, Duration / 2).Ease(Ease.Linear);
    }

    protected void End() => Cover.Active = false;

    private Fill Build()
    {
        var canvas = SceneObject.Create(name).Add(new Canvas { Overlay = true, Order = Stacking.Overlay.Fade }).Owner;
        canvas.Active = false;
        return canvas.Child("Image").Stretched().Add(new Fill { Color = FadeColor, CoversWindow = true });
    }
}
