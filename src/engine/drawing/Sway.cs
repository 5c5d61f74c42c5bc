using System.Numerics;

namespace Lexiglade.Engine;

/// <summary>Lets its object swing, drift and pulse around where it stands, for as long as <see cref="Ambient"/> is awake.</summary>
/// <remarks>Sets only the values for which a reach is given below. To move the same value by other code, move a parent instead.</remarks>
public sealed class Sway : Component
{
    private Vector2 position, scale;
    private float rotation;

    /// <summary>How far the object swings or drifts to either side.</summary>
    public float Degrees { get; init; }

    /// <inheritdoc cref="Degrees"/>
    public Vector2 Drift { get; init; }

    /// <summary>How much the object grows and shrinks, as a share of its scale.</summary>
    public float Pulse { get; init; }

    /// <summary>The time of one swing, there and back.</summary>
    public float Seconds { get; init; } = 5;

    /// <summary>Where in the swing the object begins, from 0 to 1. With different values, neighbours do not move in step.</summary>
    public float Phase { get; init; }

    protected override void OnEnabled() => (position, scale, rotation) = (Owner.AnchoredPosition, Owner.Scale, Owner.Rotation);

    protected internal override void OnUpdate() => Swing((float)double.SinPi(2 * (Ambient.Time / Seconds + Phase)) * Ambient.Strength);

    protected override void OnDisabled() => Swing(0);

    private void Swing(float share)
    {
        if (Degrees != 0)
            Owner.Rotation = rotation + Degrees * share;

        if (Drift != Vector2.Zero)
            Owner.AnchoredPosition = position + Drift * share;

        if (Pulse != 0)
            Owner.Scale = scale * (1 + Pulse * share);
    }
}
