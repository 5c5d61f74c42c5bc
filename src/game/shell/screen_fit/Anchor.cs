/*
 * Offsets its owner while enabled and returns it to zero when disabled; CanvasBannerAnchor also
 * uses Nudge while no ads run.
 */
namespace Lexiglade.Shell;

/// <summary>Moves its object a little up or down on very tall screens.</summary>
public sealed class Anchor : Component
{
    private const float TallBelow = .4736f;

    public bool IsUp { get; init; }
    public float Value { get; init; } = 50;

    internal static void Nudge(SceneObject thing, bool isUp, float value)
    {
        if (View.Aspect >= TallBelow)
            return;

        // With value 50 and aspect .45, this is 50 + .0236 * 50 * .2 = 50.236.
        float shift = value + (TallBelow - View.Aspect) * value * .2f;
        thing.LocalPosition = new Vector3(0, isUp ? shift : -shift, 0);
    }

    protected override void OnEnabled() => Nudge(Owner, IsUp, Value);
    protected override void OnDisabled() => Owner.LocalPosition = Vector3.Zero;
}
