namespace Lexiglade.Look;

/// <summary>One letter of a word in the daily passage: a dash of its own width while it is hidden.</summary>
public sealed class PassageLetter(SceneObject dash) : Labelled
{
    /// <summary>Of a letter that the bulb has revealed.</summary>
    public static readonly Color Revealed = Tone.Marigold.Top;

    public static readonly Color Found = Color.Hex("#B6EC74");

    private const float DashGap = 2.4f;

    public override string Value
    {
        set
        {
            base.Value = value;
            Owner.Sized(Label.PreferredWidth, Owner.Size.Y);
            dash.Sized(Math.Max(0, Label.PreferredWidth - DashGap), dash.Size.Y);
        }
    }

    /// <summary>Shows the letter in this colour, or its dash for none.</summary>
    public void Show(Color? color) => (Label.Color, dash.Active) = (color ?? Revealed.WithAlpha(0), color == null);
}
