namespace Lexiglade.Look;

/// <summary>One letter of a word in the daily passage. While it is hidden, a dash takes its place.</summary>
public sealed class PassageLetter(SceneObject dash) : Labelled
{
    /// <summary>The colour of a letter that the bulb has revealed.</summary>
    public static readonly Color Revealed = Tone.Marigold.Top;

    public static readonly Color Found = Color.Hex("#B6EC74");

    /// <summary>The dashes of a word overlap. Separate dashes would show how wide each letter is, and so help to guess it.</summary>
    private const float DashOverlap = 2;

    public override string Value
    {
        set
        {
            base.Value = value;
            Owner.Sized(Label.PreferredWidth, Owner.Size.Y);
            dash.Sized(Label.PreferredWidth + DashOverlap, dash.Size.Y);
        }
    }

    /// <summary>Shows the letter in this colour, or its dash if the colour is null.</summary>
    public void Show(Color? color) => (Label.Color, dash.Active) = (color ?? Revealed.WithAlpha(0), color == null);
}
