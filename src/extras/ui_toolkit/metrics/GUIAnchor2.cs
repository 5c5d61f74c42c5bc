using Lexiglade.Device;

namespace Lexiglade.UiToolkit;

/// <summary>Once, when it is created, moves and scales a world object that was laid out for a 3:2 screen to suit the real one.</summary>
public sealed class GUIAnchor2 : Component
{
    /// <summary>ALL and HORIZON follow the width. The other two follow the height, on a screen narrower than 3:2 or 2:3.</summary>
    public enum eScaleType { NONE, ALL, HORIZON, ORTH_ALL, ORTH_HORIZON }

    /// <summary>The object is adapted only if the screen's aspect lies between these two.</summary>
    public sealed record Range(float min = 0, float max = 2)
    {
        public override string ToString() => FormattableString.Invariant($"min({min}), max({max})");
    }

    /// <summary>One side pushes the object towards it; two opposite sides spread it from the view's middle.</summary>
    public sealed record Anchor(bool left = false, bool right = false, bool top = false, bool bottom = false);

    private const float Landscape = 1.5f, Portrait = 2 / 3f;

    public Range range { get; init; } = new();
    public Anchor anchor { get; init; } = new();
    public eScaleType scale { get; init; }
    public float rate { get; init; } = 1;

    protected override void OnCreated()
    {
        if (anchor is { left: true, right: true } or { top: true, bottom: true })
            Log.Warning("Invalid Camera !!!");

        float laidOut = Rotation.IsLandscape ? Landscape : Portrait;
        float aspect = View.Aspect > 1 == laidOut > 1 ? View.Aspect : 1 / View.Aspect;
        if (aspect == laidOut || aspect <= range.min || aspect >= range.max)
            return;

        var (position, middle) = (Owner.Position, View.Position);
        float wider = rate * aspect / laidOut, push = rate * View.HalfHeight * (laidOut - aspect);
        if (anchor.left || anchor.right)
            Owner.Position = position with { X = Moved(position.X, middle.X, anchor.left, anchor.right, wider, push) };

        Owner.Scale *= scale switch { eScaleType.ALL => new(wider), eScaleType.HORIZON => new(wider, 1), _ => Vector2.One };
        if (aspect > laidOut)
            return;

        // From the first position again: an object that is anchored both ways keeps only this move.
        float higher = rate * laidOut / aspect, lift = rate * View.HalfHeight * (laidOut / aspect - 1);
        if (anchor.top || anchor.bottom)
            Owner.Position = position with { Y = Moved(position.Y, middle.Y, anchor.top, anchor.bottom, higher, lift) };

        Owner.Scale *= scale switch { eScaleType.ORTH_ALL => new(higher), eScaleType.ORTH_HORIZON => new(1, higher), _ => Vector2.One };
    }

    private static float Moved(float at, float middle, bool forwards, bool backwards, float spread, float push) =>
        forwards && backwards ? middle + (at - middle) * spread : forwards ? at + push : at - push;
}
