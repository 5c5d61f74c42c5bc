namespace Lexiglade.Look;

/// <summary>The letters that are being swiped, on a pill above the board.</summary>
public sealed class TypedWord : TonedPill
{
    /// <summary>The tone of letters that make no word.</summary>
    public static readonly Tone NoWord = Tone.Of(Color.Grey);

    protected override Art Paint(Vector2 size) => Arts.Sheet(size, Kit.Round, Tone, lip: 5, shadow: .3f);

    protected override void DressLabel()
    {
        var spaced = Lettering.Heavy with { Tracking = TextLength.Units(6), Drop = Tone.Shade, DropBy = TextLength.Units(2.5f) };
        Label.Styled(spaced, Color.White);
    }
}
