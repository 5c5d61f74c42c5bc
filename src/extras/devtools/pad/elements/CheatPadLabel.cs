namespace Lexiglade.Devtools;

/// <summary>Stands among the pad's controls, and answers to nothing.</summary>
public sealed class CheatPadLabel : CheatPadElement
{
    public override bool Interactable { get => false; set { } }
}
