namespace Lexiglade.Events;

/// <summary>Fills a picture between two bounds, and counts along in a text such as "15/20".</summary>
public class GaugeWithText(ArtGraphic fillImage, Text gaugeText) : Component
{
    private float current;

    /// <summary>Sets the gauge. Returns the tween that moves it, or null if <paramref name="instant"/> is true.</summary>
    /// <param name="maxValue">Must be greater than <paramref name="minValue"/>.</param>
    public virtual Tween? UpdateGauge(int value, int maxValue, bool instant, float duration, int minValue)
    {
        Tweens.Kill(Id);
        int range = maxValue - minValue;
        float target = (float)(value - minValue) / range;
        if (instant)
        {
            Show(target, value);
            return null;
        }

        return Tweens.Float(this, current, target, duration, fill => Show(fill, minValue + (int)MathF.Round(fill * range)))
            .Id(Id).OnComplete(() => Show(target, value));

        void Show(float fill, int count) => (current, fillImage.FillAmount, gaugeText.Value) = (fill, fill, $"{count}/{maxValue}");
    }
}
