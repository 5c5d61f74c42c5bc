using Lexiglade.Look;

namespace Lexiglade.Puzzle;

/// <summary>One letter of an answer on an event's picture, a dash until it is known.</summary>
public sealed class EventText(Labelled text, SceneObject dash) : ListedLetter
{
    private const float Size = 26, LeastWidth = 16, DashGap = 6;

    protected override Labelled Face => text;

    public static void Layout(SceneObject letter)
    {
        var face = letter.Child("Letter");
        var dash = letter.Flat("Dash", 0, 4, corner: 1, Color.White).At(0, -12).Owner;
        letter.Add(new EventText(face.Add(new Labelled { Label = face.Text("Label", "", Size, Color.White) }), dash));
    }

    /// <summary>The width of the letter, or of the dash in its place, in layout units.</summary>
    public float GetTextWidth() => Math.Max(LeastWidth, text.Label.PreferredWidth + 1.5f);

    public override void SetHint(bool isState, bool isLoad)
    {
        base.SetHint(isState, isLoad);
        if (isState)
            Owner.GetAbove<AnswerObject>()?.EventHint(isLoad);
    }

    protected override void Dress()
    {
        bool isKnown = IsFound || IsRevealed;
        text.Label.Opacity = isKnown ? 1 : 0;
        dash.Sized(GetTextWidth() - DashGap, dash.Size.Y).Active = !isKnown;
    }
}
