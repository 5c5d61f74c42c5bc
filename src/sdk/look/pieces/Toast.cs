namespace Lexiglade.Look;

/// <summary>A short message on a dark slip that is as large as its lines need.</summary>
public sealed class Toast : Pill
{
    private const float LineHeight = 34;

    protected override float Height => LineHeight * (Label.LineCount + 1);

    /// <summary>Grows and fades in while it rises, and then fades out. Afterwards it is still there, but invisible.</summary>
    public Sequence Rise()
    {
        var group = Owner.GetOrAdd<CanvasGroup>();
        group.Opacity = 0;
        return new Sequence(Owner.Scaled(.5f))
            .Append(Owner.TweenY(100, 1.3).Relative())
            .Join(Owner.TweenScale(1, .5))
            .Join(group.TweenOpacity(1, .5))
            .Append(group.TweenOpacity(0, .5));
    }
}
