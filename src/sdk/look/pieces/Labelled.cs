namespace Lexiglade.Look;

/// <summary>A piece with one text that a screen may change.</summary>
public class Labelled : Component
{
    public required Text Label { get; init; }

    public virtual string Value
    {
        get => Label.Value;
        set => Label.Value = value;
    }
}
