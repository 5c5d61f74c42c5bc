namespace Lexiglade.Look;

/// <summary>A value with an arrow on each side. The screen answers the arrows, and switches one off at its end.</summary>
public sealed class Stepper : Labelled
{
    public required PaperButton Less { get; init; }
    public required PaperButton More { get; init; }
}
