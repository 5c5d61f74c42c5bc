namespace Q7RPlatform.Covey.UI;

/// <summary>Fills a picture, between two marks of it.</summary>
public sealed class Gauge(ArtGraphic gaugeMask) : Component
{
    private const double FillSeconds = .5;

    public float minValue, maxValue = 1;

    public float GetValue(float value) => minValue + (maxValue - minValue) * value;

    /// <summary>At once, the value is the fill itself and there is no tween; otherwise it counts between the marks.</summary>
    public Tween? UpdateGauge(float value, bool instant)
    {
        Tweens.Kill(Id);
        if (!instant)
            return gaugeMask.TweenFill(GetValue(value), FillSeconds).Id(Id);

        gaugeMask.FillAmount = value;
        return null;
    }
}
