/*
 * Swells a popup's root to 1.015 and then .995 of its resting scale and back, in .3 seconds
 * altogether.
 */
using Q7RModule.Quokka;

namespace Q7RPlatform.Covey.UI;

/// <summary>Opens a popup by growing it a little, and closes it at once.</summary>
public sealed class CustomScaleAnimation(SceneObject root) : Component, IPopupAnimation
{
    private readonly SceneObject _root = root;
    private Vector2? originScale;

    public Task AnimationIn()
    {
        // Starts from the remembered scale, so a replay begun in mid-swell does not take a swollen
        // size for the resting one.
        var rest = _root.Scale = originScale ??= _root.Scale;
        return new Sequence(_root)
            .Append(_root.TweenScale(rest * 1.015f, .16).Ease(Ease.OutSine))
            .Append(_root.TweenScale(rest * .995f, .08).Ease(Ease.OutSine))
            .Append(_root.TweenScale(rest, .06).Ease(Ease.OutSine))
            .Finished;
    }

    public Task AnimationOut() => Task.CompletedTask;

    protected override void OnCreated() => originScale ??= _root.Scale;
}
