namespace Lexiglade.Engine;

/// <summary>Makes its object a panel that lies over the whole game, as a window of the system would.</summary>
/// <remarks>
/// Only one panel gets keys and typed text: the newest of those with the highest rank. Meanwhile, code that polls sees no new press.
/// Controls still get the pointer, so the panel must cover the others.
/// </remarks>
/// <param name="onKey">Called for each key that goes down, after the panel's selected control.</param>
public sealed class Modal(Action<KeyStroke> onKey, int rank = 0) : Component
{
    internal int Rank => rank;

    protected override void OnEnabled() => Run.State<InputSystem>().Add(this);
    protected override void OnDisabled() => Run.State<InputSystem>().Remove(this);

    internal void Take(in InputEvent written)
    {
        var writer = Input.Selected is { } selected && selected.Owner.IsWithin(Owner) ? selected : null;
        bool belongsToInputMethod = writer is TextInput { IsComposing: true };
        writer?.Take(written);
        if (written is { Kind: InputEvent.Kinds.KeyDown, Stroke.IsRepeat: false } && !belongsToInputMethod)
            onKey(written.Stroke);
    }
}
