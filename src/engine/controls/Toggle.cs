namespace Lexiglade.Engine;

/// <summary>A control that a click switches on and off.</summary>
public class Toggle : Control, IClickHandler
{
    private bool isOn;

    public event Action<bool>? Changed;

    /// <summary>Raised whenever the toggle changes, even silently. Update the look of the toggle here.</summary>
    public event Action<bool>? Shown;

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (value == isOn)
                return;

            SetSilently(value);
            Changed.Raise(value);
        }
    }

    /// <summary>Active while the toggle is on.</summary>
    public SceneObject? Mark
    {
        get;
        set
        {
            field = value;
            field?.Active = isOn;
        }
    }

    bool IClickHandler.TakesClick => IsInteractable;

    /// <summary>Sets the value without raising <see cref="Changed"/>.</summary>
    public void SetSilently(bool on)
    {
        if (on == isOn)
            return;

        isOn = on;
        Mark?.Active = on;
        Shown.Raise(on);
    }

    void IClickHandler.OnClick(PointerEvent pointer) => IsOn = !IsOn;
}
