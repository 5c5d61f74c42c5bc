/*
 * Moves root between its resting place, Vector2.Zero, and a point one full stage width or height
 * away. AnimationIn and AnimationOut only choose the two ends; Slide does the moving once a
 * routine steps through it.
 */
namespace Tessel;

/// <summary>A popup's body slides in from an edge of the stage, and out to one.</summary>
public sealed class SlideAnimationByTessel(SceneObject root) : Component, IPopupAnimationByTessel
{
    public enum DIRECTION { RANDOM, LEFT, RIGHT, UP, DOWN }

    public DIRECTION InDirection { get; init; }
    public float InDuration { get; init; } = .5f;
    public Ease InEase { get; init; } = Ease.OutBack;
    public DIRECTION OutDirection { get; init; }
    public float OutDuration { get; init; } = .5f;
    public Ease OutEase { get; init; } = Ease.InBack;

    public IEnumerator<Wait> AnimationIn() => Slide(Offset(InDirection), Vector2.Zero, InDuration, InEase);
    public IEnumerator<Wait> AnimationOut() => Slide(Vector2.Zero, Offset(OutDirection), OutDuration, OutEase);

    /// <summary>
    /// The cast relies on the order of DIRECTION: RANDOM is 0, and so the default of both
    /// directions, while LEFT to DOWN are 1 to 4.
    /// </summary>
    private static Vector2 Offset(DIRECTION direction) => direction switch
    {
        DIRECTION.RANDOM => Offset((DIRECTION)Run.Random.Range(1, 5)),
        DIRECTION.LEFT => new Vector2(-View.ScreenSize.X, 0),
        DIRECTION.RIGHT => new Vector2(View.ScreenSize.X, 0),
        DIRECTION.UP => new Vector2(0, View.ScreenSize.Y),
        DIRECTION.DOWN => new Vector2(0, -View.ScreenSize.Y),
        _ => Vector2.Zero,
    };

    private IEnumerator<Wait> Slide(Vector2 from, Vector2 to, float seconds, Ease ease)
    {
        // Set outright, so a popup that is closed while still sliding in jumps to its resting
        // place first.
        root.AnchoredPosition = from;
        yield return root.TweenPosition(to, seconds, Space.Anchored).Ease(ease);
    }
}
