/*
 * Moves Root between its rest position, an anchored zero, and a point one whole window width or
 * height away. Both animations go through Slide, which puts Root at the start before it tweens,
 * and Beyond turns a direction into an offset. In a window 800 wide, LEFT gives (-800, 0).
 */
namespace Q7RModule.Quokka;

/// <summary>The window slides in from beyond an edge, and out to one. It rests at its anchors.</summary>
public sealed class SlideAnimation : Component, IPopupAnimation
{
    /// <summary>
    /// The order matters: RANDOM is 0 and so the default of both directions, and Beyond draws from
    /// LEFT to DOWN, which leaves RANDOM out.
    /// </summary>
    public enum DIRECTION { RANDOM, LEFT, RIGHT, UP, DOWN }

    public required SceneObject Root { get; init; }
    public DIRECTION InDirection { get; init; }
    public float InDuration { get; init; } = .5f;
    public Ease InEaseType { get; init; } = Ease.OutBack;
    public DIRECTION OutDirection { get; init; }
    public float OutDuration { get; init; } = .5f;
    public Ease OutEaseType { get; init; } = Ease.InBack;

    public Task AnimationIn() => Slide(Beyond(InDirection), Vector2.Zero, InDuration, InEaseType).Finished;

    public async Task AnimationOut()
    {
        await Slide(Vector2.Zero, Beyond(OutDirection), OutDuration, OutEaseType);
        // The slide ends a window away, so Root is put back at rest.
        Root.AnchoredPosition = Vector2.Zero;
    }

    // Measured each time: the player may have resized the window.
    private static Vector2 Beyond(DIRECTION direction) => direction switch
    {
        DIRECTION.RANDOM => Beyond((DIRECTION)Run.Random.Range((int)DIRECTION.LEFT, (int)DIRECTION.DOWN + 1)),
        DIRECTION.LEFT => new(-View.WindowSize.X, 0),
        DIRECTION.RIGHT => new(View.WindowSize.X, 0),
        DIRECTION.UP => new(0, View.WindowSize.Y),
        DIRECTION.DOWN => new(0, -View.WindowSize.Y),
        _ => Vector2.Zero,
    };

    private ValueTween Slide(Vector2 from, Vector2 to, float seconds, Ease ease)
    {
        Root.AnchoredPosition = from;
        return Root.TweenPosition(to, seconds, Space.Anchored).Ease(ease).Unscaled();
    }
}
