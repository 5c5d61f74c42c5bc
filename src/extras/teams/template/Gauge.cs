namespace Q7RPlatform.Covey.UI;

/// <summary>Fills a picture between a lowest and a highest fill.</summary>
public sealed class Gauge(ArtGraphic gaugeMask) : Component
{
    private const double FillSeconds = .5;

    public float minValue, maxValue = 1;

    public float GetValue(float value) => minValue + (maxValue - minValue) * value;

    /// <summary>
    /// Moves the fill to a value between the limits. If <paramref name="instant"/>, sets it to the value itself and returns null.
    /// </summary>
    public Tween? UpdateGauge(float value, bool instant)
    {
        Tweens.Kill(Id);
        if (!instant)
            return gaugeMask.TweenFill(GetValue(value), FillSeconds).Id(Id);

        gaugeMask.FillAmount = value;
        return null;
    }
}
