namespace Lexiglade.Look;

/// <summary>A title of one or two lines on two folded tails.</summary>
public sealed class Ribbon : TonedPill
{
    protected override float FontSize => Height * (Value.Contains('\n') ? .37f : .54f);

    protected override Art Paint(Vector2 size) => Arts.Ribbon(size, Tone);
    protected override void DressLabel() => Label.On(Tone);
}
