/*
 * Stores a switch in Preferences as 1 or 0 under the element's key, and reads any number but 0
 * back as on.
 */
namespace Lexiglade.Devtools;

/// <summary>A switch of the pad.</summary>
public sealed class CheatPadToggle(Toggle toggle) : CheatPadElement
{
    public bool IsOn { get => toggle.IsOn; set => toggle.IsOn = value; }
    public override bool Interactable { get => toggle.Interactable; set => toggle.Interactable = value; }

    public override void Load()
    {
        // With nothing stored, the switch keeps its present state.
        if (IsStored)
            IsOn = Preferences.Get(key, 0) != 0;
    }

    public override void Save()
    {
        if (HasKey)
            Preferences.Set(key, IsOn ? 1 : 0);
    }
}
