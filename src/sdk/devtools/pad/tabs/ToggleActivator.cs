namespace Lexiglade.Devtools;

/// <summary>Shows an object while the toggle beside it is on.</summary>
public sealed class ToggleActivator : Component
{
    public SceneObject? activationObject { get; set; }

    public void OnValueChanged(bool isOn) => activationObject?.Active = isOn;

    protected override void OnCreated()
    {
        var toggle = Owner.Get<Toggle>()!;
        toggle.Changed -= OnValueChanged;
        toggle.Changed += OnValueChanged;
        OnValueChanged(toggle.IsOn);
    }
}
