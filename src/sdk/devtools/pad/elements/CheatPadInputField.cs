/*
 * Wraps a text field and keeps its text in the preferences under the element's key. The base class
 * calls Load on creation, so only a key that is set by then restores the text.
 */
using Lexiglade.Look;

namespace Lexiglade.Devtools;

/// <summary>A text field of the pad.</summary>
public sealed class CheatPadInputField(PlainField input) : CheatPadElement
{
    public PlainField inputField => input;
    public string Text { get => input.Value; set => input.Value = value; }
    public override bool Interactable { get => input.Interactable; set => input.Interactable = value; }

    public override void Load()
    {
        // With nothing stored, the field keeps the text it has.
        if (IsStored)
            Text = Preferences.Get(key, "");
    }

    public override void Save()
    {
        if (HasKey)
            Preferences.Set(key, Text);
    }
}
