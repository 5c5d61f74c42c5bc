using Q7RModule.Core;
using Q7RPlatform.Core;

namespace Lexiglade.UiFramework;

/// <summary>Slides a popup of the director in from an edge of the screen with an elastic swing, and out again.</summary>
public sealed class PopupAnimation : Component, IAnimationHandler
{
    private const float timeAdjustment = .625f, Amplitude = .8f;

    /// <summary>The random choices: the first two count in heights of the screen, the others in widths.</summary>
    public Vector3[] directions = [Vector3.UnitY, -Vector3.UnitY, -Vector3.UnitX, Vector3.UnitX];

    private Vector3 originalPos;
    private Vector2 screenSize;

    /// <summary>The way in which it moves.</summary>
    public enum DIRECTION { NONE, UP, DOWN, LEFT, RIGHT, RANDOM }

    public required Canvas Cam { get; set; }

    /// <summary>The object that slides. It lies on <see cref="Cam"/>.</summary>
    public required SceneObject Target { get; set; }

    /// <summary>The background. Active from the start of the opening to the start of the closing.</summary>
    public SceneObject? BG { get; set; }

    public DIRECTION ShowDirection { get; set; }
    public DIRECTION CloseDirection { get; set; }
    public float ShowDuration { get; set; } = .7f;
    public float CloseDuration { get; set; } = .3f;
    public Ease ShowEase { get; set; } = Ease.OutElastic;
    public Ease CloseEase { get; set; } = Ease.InElastic;

    private float AdjustedShowTime => ShowDuration * timeAdjustment;
    private float AdjustedCloseTime => CloseDuration + CloseDuration * timeAdjustment;

    public IEnumerator<Wait> CoShowAnimation() => Awaited(AnimateShow);
    public IEnumerator<Wait> CoHideAnimation() => Awaited(AnimateClose);

    public void AnimateShow(Action? onComplete)
    {
        PutInPlace();
        if (ShowDirection == DIRECTION.NONE)
        {
            onComplete?.Invoke();
            return;
        }

        var start = ShowDirection == DIRECTION.RANDOM ? RandomEdge() : -Edge(ShowDirection);
        Play(Target.TweenPosition(start, ShowDuration).From(), ShowEase, AdjustedShowTime, () =>
        {
            bool isAstray = Vector3.Distance(Target.LocalPosition, originalPos) > .1f * screenSize.Length();
            if (isAstray)
                Debugger.Verbose("FIXME : PopupAnimation Wait 2 frame");

            TaskManager.DoNextFrame(() => onComplete?.Invoke(), isAstray ? 2 : 0);
        });
    }

    public void AnimateClose(Action? onComplete)
    {
        BG?.Active = false;
        Tweens.Kill(Id);
        if (CloseDirection == DIRECTION.NONE)
        {
            onComplete?.Invoke();
            return;
        }

        var end = CloseDirection == DIRECTION.RANDOM ? RandomEdge() : Edge(CloseDirection);
        Play(Target.TweenPosition(end, CloseDuration), CloseEase, AdjustedCloseTime, () => onComplete?.Invoke());
    }

    protected override void OnCreated() => (screenSize, originalPos) = (Cam.Owner.Size, Target.LocalPosition);

    /// <summary>
    /// Resets the position. After an ad the popup opens without its slide, and it would still lie where the last close left it.
    /// </summary>
    protected override void OnEnabled() => PutInPlace();

    private void PutInPlace()
    {
        BG?.Active = true;
        Tweens.Kill(Id);
        Target.LocalPosition = originalPos;
    }

    private void Play(Tween move, Ease ease, float period, Action then) =>
        new Sequence(this).Id(Id).Append(move.Ease(ease with { Strength = Amplitude, Period = period })).Call(then);

    /// <summary>Waits for the end of the slide, also if it was cut short, such as by a change of the engine's scene.</summary>
    private IEnumerator<Wait> Awaited(Action<Action> animate)
    {
        const int FramesOfGrace = 2;
        bool done = false;
        animate(() => done = true);
        yield return Wait.Until(() => done || !Tweens.IsPlaying(Id));
        for (int frame = 0; frame < FramesOfGrace && !done; frame++)
            yield return Wait.NextFrame;
    }

    /// <summary>One screen height away, also to the left and right.</summary>
    private Vector3 Edge(DIRECTION way) => screenSize.Y * way switch
    {
        DIRECTION.UP => Vector3.UnitY,
        DIRECTION.DOWN => -Vector3.UnitY,
        DIRECTION.LEFT => -Vector3.UnitX,
        _ => Vector3.UnitX,
    };

    private Vector3 RandomEdge()
    {
        int index = Run.Random.Range(0, directions.Length);
        return directions[index] * (index < 2 ? screenSize.Y : screenSize.X);
    }
}
