/*
 * Shows one cheat and calls its method when clicked. The button is pooled, so Initialize binds it
 * to a cheat at each use, and disabling it drops that binding.
 */
using Lexiglade.Look;

namespace Lexiglade.Devtools;

/// <summary>The button of one cheat.</summary>
public sealed class CheatPadButton(PlainButton button) : CheatPadElement
{
    public override bool Interactable { get => button.Interactable; set => button.Interactable = value; }

    public static void Layout(SceneObject root) => root.Add(new CheatPadButton(root.Sized(296, 72).Add(new PlainButton("", Tone.Birch))));

    public void Initialize(CheatInfo info)
    {
        Owner.Scaled(1).Depth = 0;
        Owner.Name = button.Label.Value = info.attribute.ButtonName;
        // Without this, a reused button could also call an earlier cheat.
        button.RemoveListeners();
        // Null passes no arguments, so the method must take none. Its result is ignored.
        button.OnClick(() => info.method.Invoke(info.caller, null));
    }

    protected override void OnDisabled() => button.RemoveListeners();
}
