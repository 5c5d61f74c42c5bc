namespace Lexiglade.UiFramework;

/// <summary>Squashes and stretches its object softly, once or for as long as it is shown.</summary>
public sealed class PuddingAnimation : Component
{
    /// <summary>The scale at the strongest point. It does not depend on the object's scale at rest.</summary>
    public Vector2 targetScale = new(1.02f, .97f);

    /// <summary>Seconds there and back.</summary>
    public float duration = 1.2f;

    public bool playOnce;
    public float yDelay = .1f;
    public Ease ease = Ease.InOutCubic;

    private Vector2 originalScale;

    public static void Do(SceneObject target) => target.GetOrAdd<PuddingAnimation>().Restart();

    protected override void OnCreated() => originalScale = Owner.Scale;
    protected override void OnEnabled() => Restart();

    protected override void OnDisabled()
    {
        Stop();
        Owner.Scale = originalScale;
    }

    private void Restart()
    {
        Stop();
        StartRoutine(Wobble());
    }

    private void Stop()
    {
        StopRoutines();
        Tweens.Kill(Owner);
    }

    private IEnumerator<Wait> Wobble()
    {
        var (half, rounds) = (duration * .5f, playOnce ? 1 : Tween.Endless);
        Owner.TweenScaleX(targetScale.X, half).Ease(ease).Loops(rounds, LoopKind.BackAndForth);
        yield return Wait.Seconds(yDelay);
        var squash = Owner.TweenScaleY(targetScale.Y, half).Ease(ease).Loops(rounds, LoopKind.BackAndForth);
        if (playOnce)
            squash.OnComplete(() => Owner.TweenScale(originalScale, half));
    }
}
