namespace Lexiglade.Devtools;

/// <summary>A text between the controls of the cheat pad. It cannot be clicked.</summary>
public sealed class CheatPadLabel : CheatPadElement
{
    public override bool Interactable { get => false; set { } }
}
