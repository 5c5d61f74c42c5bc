namespace Q7RPlatform.Covey.UI;

/// <summary>Fills a picture, and shows the value in a text such as "3/5".</summary>
public sealed class GaugeWithText(ArtGraphic fillImage, Text gaugeText) : Component
{
    private float current;

    public int MaxValue { get; private set; }

    public bool IsFull =>
        Math.Abs(MaxValue - current) < Math.Max(1e-6f * Math.Max(Math.Abs(current), Math.Abs(MaxValue)), 8 * float.Epsilon);

    /// <summary>Sets the value. Returns the tween that does so, or null if the gauge was set at once.</summary>
    public Tween? UpdateGauge(int value, int maxValue, bool instant, float duration = .5f)
    {
        Tweens.Kill(Id);
        MaxValue = maxValue;
        if (maxValue == 0)
        {
            fillImage.FillAmount = 0;
            UpdateText(0, 0);
            return null;
        }

        if (!instant)
            return Tweens.Float(this, () => current, Show, value, duration).Id(Id);

        Show(value);
        return null;
    }

    public void UpdateText(int current, int max) => gaugeText.Value = $"{current}/{max}";

    private void Show(float value)
    {
        current = value;
        fillImage.FillAmount = value / MaxValue;
        UpdateText((int)MathF.Round(value, MidpointRounding.ToEven), MaxValue);
    }
}
