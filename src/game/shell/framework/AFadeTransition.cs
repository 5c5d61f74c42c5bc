using Lexiglade.Shell;

namespace Tessel;

/// <summary>Changes pages through a colour that covers the whole window.</summary>
public sealed class AFadeTransition(float duration) : IPageTransition
{
    private Fill? cover;

    /// <summary>Seconds for both fades of a change together.</summary>
    public float Duration { get; set; } = duration;

    public Color FadeColor
    {
        get;
        set
        {
            field = value;
            Cover.Color = value.WithAlpha(Cover.Opacity);
        }
    } = Color.Black;

    private Fill Cover => cover.Exists() ? cover : cover = MakeCover();

    public IEnumerator<Wait> TransitionOut(TZLPageHandler page) => Fade(from: 0, to: 1);
    public IEnumerator<Wait> TransitionIn(TZLPageHandler page) => Fade(from: 1, to: 0);

    private IEnumerator<Wait> Fade(float from, float to)
    {
        Cover.Opacity = from;
        Cover.Owner.Active = true;
        yield return Cover.TweenOpacity(to, Duration / 2).Ease(Ease.Linear);

        // The full cover is drawn once more, so that the work of entering a page happens unseen.
        yield return Wait.NextFrame;
        Cover.Owner.Active = false;
    }

    private Fill MakeCover()
    {
        var canvas = SceneObject.Create("[AFadeTransition]").Add(new Canvas { Overlay = true, Order = Stacking.Overlay.Fade });
        var image = canvas.Owner.Child("Image").Stretched();
        image.Active = false;
        return image.Add(new Fill { Color = FadeColor, CoversWindow = true });
    }
}
