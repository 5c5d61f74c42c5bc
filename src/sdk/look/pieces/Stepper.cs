namespace Lexiglade.Look;

/// <summary>A value with an arrow on each side. The screen handles the clicks, and disables an arrow at the end of the range.</summary>
public sealed class Stepper : Labelled
{
    public required PaperButton Less { get; init; }
    public required PaperButton More { get; init; }
}
