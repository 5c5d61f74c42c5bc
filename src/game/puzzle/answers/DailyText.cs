using Lexiglade.Look;

namespace Lexiglade.Puzzle;

/// <summary>One letter of an answer in the daily passage, a dash until it is known.</summary>
public sealed class DailyText(PassageLetter text) : ListedLetter
{
    protected override Labelled Face => text;

    public static void Layout(SceneObject letter) => letter.Add(new DailyText(letter.PassageLetter("Letter", AnswerBoard.PassageSize)));

    public float GetTextWidth() => text.Label.PreferredWidth;

    public override void SetHint(bool isState, bool isLoad)
    {
        Debugger.Verbose($"DailyText.SetHint : {isState}");
        base.SetHint(isState, isLoad);
    }

    protected override void Dress() => text.Show(IsFound ? PassageLetter.Found : IsRevealed ? PassageLetter.Revealed : null);
}
