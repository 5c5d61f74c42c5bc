/*
 * Wraps a slider so that its value moves in tenths or whole numbers and shows beside it as text
 * such as x1.5 or x3. Row builds the slider, attaches this element to the slider's object and
 * subscribes OnChangeSlider, which rounds the value and redraws the text. Load and Save carry the
 * value to and from Preferences under the element's key.
 */
using Lexiglade.Look;

namespace Lexiglade.Devtools;

/// <summary>A slider of the pad, which moves in tenths or in whole numbers.</summary>
public sealed class CheatPadSliderField(Slider control, Text? sliderText, bool isInteger) : CheatPadElement
{
    public Slider slider => control;
    public float Value { get => control.Value; set => control.Value = value; }
    public override bool Interactable { get => control.Interactable; set => control.Interactable = value; }

    /// <summary>Adds a slider across the pad's sheet, with its caption and its value.</summary>
    public static CheatPadSliderField Row(
        SceneObject page, string name, float y, string caption, float min, float max, float value, bool isInteger = false)
    {
        var slider = page.SliderRow(name, y, caption, min, max, value, shown => Written(shown, isInteger));
        var field = slider.Owner.Add(new CheatPadSliderField(slider, page.Find($"{name}Value")?.Get<Text>(), isInteger));
        slider.Changed += field.OnChangeSlider;
        return field;
    }

    public void OnChangeSlider(float value)
    {
        // Rounds to the nearest tenth, so 2.34 becomes 23.4, then 23, then 2.3. The value is
        // written back silently because this method itself handles Changed.
        control.SetSilently(MathF.Round(value * 10, MidpointRounding.ToEven) / 10);
        Redraw();
    }

    public override void Load()
    {
        // With nothing stored, the slider keeps the value that Row gave it.
        if (IsStored)
            Value = Preferences.Get(key, Value);
    }

    public override void Save()
    {
        if (HasKey)
            Preferences.Set(key, Value);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        control.WholeNumbers = isInteger;
        Redraw();
    }

    private static string Written(float value, bool isInteger) =>
        isInteger ? FormattableString.Invariant($"x{(int)value}") : FormattableString.Invariant($"x{value:0.0}");

    private void Redraw() => sliderText?.Value = Written(Value, isInteger);
}
