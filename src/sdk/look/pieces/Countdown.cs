namespace Lexiglade.Look;

/// <summary>Time left, on a pill with a clock over its left end. The screen writes the time.</summary>
public sealed class Countdown(Figure paper) : TonedPill(paper)
{
    public required Image Clock { get; init; }

    protected override Art Paint(Vector2 size) => Arts.Tag(size, Tone, floats: true);
}
