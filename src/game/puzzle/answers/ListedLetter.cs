using Lexiglade.Look;

namespace Lexiglade.Puzzle;

/// <summary>One letter of an answer in the list: hidden, then perhaps revealed by the bulb, and at last found.</summary>
public abstract class ListedLetter : Pooled
{
    private const float HintFadesIn = .2f;

    private Tween? hintEffect;

    public string letter { get; private set; } = "";

    /// <summary>Whether the letter is shown as found. Hints then change nothing.</summary>
    public bool IsFound { get; private set; }

    public bool IsRevealed { get; private set; }

    protected abstract Labelled Face { get; }

    public override void Init()
    {
        Tweens.Kill(Face);
        Tweens.Kill(Face.Owner);
        Face.Owner.Scaled(1);
        IsFound = false;
        SetHintEffect(false);
        SetLetter("");
        SetHint(false, isLoad: false);
    }

    public void SetLetter(string text)
    {
        letter = text;
        SetLetterText(text);
    }

    /// <summary>Shows a text in place of the letter, which stays the same.</summary>
    public void SetLetterText(string text) => Face.Value = text;

    /// <summary>Lets the bulb shine over the letter for a moment, or puts it out early.</summary>
    public void SetHintEffect(bool isState)
    {
        hintEffect?.Complete();
        hintEffect = isState ? Flourish.Bulb(Owner) : null;
    }

    /// <param name="isLoad">Shows the letter at once, without the bulb.</param>
    public virtual void SetHint(bool isState, bool isLoad)
    {
        IsRevealed = isState;
        Refresh();
        if (!isState || isLoad || IsFound)
            return;

        SetHintEffect(true);
        Face.Label.Opacity = 0;
        Face.Label.TweenOpacity(1, HintFadesIn).Delay(Flourish.BulbShines);
    }

    public void SetFound()
    {
        IsFound = true;
        Refresh();
    }

    /// <summary>Shows the letter as found after a delay, when the letter that flies here from the board lands.</summary>
    public void LandIn(float seconds) =>
        new Sequence(Face.Owner).Wait(seconds).Call(Land).Append(Face.Owner.TweenScale(1, .14));

    private void Land()
    {
        SetFound();
        Face.Owner.Scaled(1.25f);
    }

    /// <summary>Gives the face the look of its state.</summary>
    protected abstract void Dress();

    protected void Refresh()
    {
        Tweens.Kill(Face.Label);
        Dress();
    }
}
