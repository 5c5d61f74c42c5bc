namespace Lexiglade.Engine;

/// <summary>How a tween speeds up and slows down: the share of the way for a share of the duration. The default is quadratic out.</summary>
public readonly record struct Ease
{
    private const float UsualOvershoot = 1.70158f;

    private readonly Curve curve;
    private readonly Side side;

    private Ease(Curve curve, Side side) => (this.curve, this.side) = (curve, side);

    private enum Curve { Quad, Linear, Cubic, Quint, Sine, Expo, Circ, Back, Elastic, Bounce }
    private enum Side { Out, In, InOut }

    /// <summary>The overshoot of a back ease, the amplitude of an elastic one.</summary>
    public float? Strength { get; init; }

    /// <summary>Seconds of one swing of an elastic ease; without it, three tenths of the duration.</summary>
    public float? Period { get; init; }

    public static Ease Linear => new(Curve.Linear, Side.In);
    public static Ease InQuad => new(Curve.Quad, Side.In);
    public static Ease OutQuad => new(Curve.Quad, Side.Out);
    public static Ease InOutQuad => new(Curve.Quad, Side.InOut);
    public static Ease InCubic => new(Curve.Cubic, Side.In);
    public static Ease OutCubic => new(Curve.Cubic, Side.Out);
    public static Ease InOutCubic => new(Curve.Cubic, Side.InOut);
    public static Ease InQuint => new(Curve.Quint, Side.In);
    public static Ease OutQuint => new(Curve.Quint, Side.Out);
    public static Ease InOutQuint => new(Curve.Quint, Side.InOut);
    public static Ease InSine => new(Curve.Sine, Side.In);
    public static Ease OutSine => new(Curve.Sine, Side.Out);
    public static Ease InOutSine => new(Curve.Sine, Side.InOut);
    public static Ease InExpo => new(Curve.Expo, Side.In);
    public static Ease OutExpo => new(Curve.Expo, Side.Out);
    public static Ease InOutExpo => new(Curve.Expo, Side.InOut);
    public static Ease InCirc => new(Curve.Circ, Side.In);
    public static Ease OutCirc => new(Curve.Circ, Side.Out);
    public static Ease InOutCirc => new(Curve.Circ, Side.InOut);
    public static Ease InBack => new(Curve.Back, Side.In);
    public static Ease OutBack => new(Curve.Back, Side.Out);
    public static Ease InOutBack => new(Curve.Back, Side.InOut);
    public static Ease InElastic => new(Curve.Elastic, Side.In);
    public static Ease OutElastic => new(Curve.Elastic, Side.Out);
    public static Ease InOutElastic => new(Curve.Elastic, Side.InOut);
    public static Ease InBounce => new(Curve.Bounce, Side.In);
    public static Ease OutBounce => new(Curve.Bounce, Side.Out);
    public static Ease InOutBounce => new(Curve.Bounce, Side.InOut);

    public static IEnumerable<Ease> All => Enum.GetValues<Curve>()
        .Where(each => each != Curve.Linear)
        .SelectMany(each => new[] { Side.In, Side.Out, Side.InOut }.Select(way => new Ease(each, way)))
        .Prepend(Linear);

    /// <summary>Exactly 0 at 0 and exactly 1 at 1. Only an elastic ease with a period needs the duration.</summary>
    public float At(float share, float seconds = 1) => share switch
    {
        <= 0 => 0,
        >= 1 => 1,
        _ when side == Side.In => In(share, seconds),
        _ when side == Side.Out => 1 - In(1 - share, seconds),
        < .5f => In(2 * share, seconds) / 2,
        _ => 1 - In(2 - 2 * share, seconds) / 2,
    };

    public override string ToString() => curve == Curve.Linear ? nameof(Linear) : $"{side}{curve}";

    private float In(float t, float seconds) => curve switch
    {
        Curve.Linear => t,
        Curve.Quad => t * t,
        Curve.Cubic => t * t * t,
        Curve.Quint => t * t * t * t * t,
        Curve.Sine => 1 - float.CosPi(t / 2),
        Curve.Expo => float.Exp2(10 * (t - 1)),
        Curve.Circ => 1 - MathF.Sqrt(1 - t * t),
        Curve.Back => t * t * (t + (Strength ?? UsualOvershoot) * (t - 1)),
        Curve.Elastic => Swing(t, Period / seconds ?? .3f, Math.Max(1, Strength ?? 1)),
        _ => 1 - Drop(1 - t),
    };

    private static float Swing(float t, float period, float amplitude) =>
        amplitude * float.Exp2(10 * (t - 1)) * MathF.Sin(MathF.Asin(1 / amplitude) - (t - 1) * MathF.Tau / period);

    /// <summary>The height of a ball that falls and hops three times, each hop a quarter as high as the last.</summary>
    private static float Drop(float t)
    {
        float x = t * 2.75f;
        var (top, height) = x switch { < 1 => (0, 1), < 2 => (1.5f, 1 / 4f), < 2.5f => (2.25f, 1 / 16f), _ => (2.625f, 1 / 64f) };
        return 1 - height + (x - top) * (x - top);
    }
}
