using Lexiglade.Look;

namespace Lexiglade.Puzzle;

// How a cell appears and disappears, reacts to a swipe, and shows the effects of the boosters.
public partial class LetterBlock
{
    private const string SelectedId = "LetterBox_Selected", OverlapId = "LetterBox_Overlap", FailId = "LetterBox_Fail";
    private const float ShakeReach = 10;

    /// <summary>How long the wand moves over the board before letters vanish, in seconds.</summary>
    private const float WandTakes = 1;

    private const float FallTakes = 1, FallSideways = 200, FallDown = 1000, FallHop = 800;

    /// <summary>Ends the motions with which cells still react to the last swipe.</summary>
    public static void CompleteFeedback()
    {
        Tweens.Complete(FailId);
        Tweens.Complete(OverlapId);
        Tweens.Complete(SelectedId);
    }

    public void Appear() => letterText.TweenOpacity(1, PlayBoard.AppearsIn);
    public void Hide() => letterText.TweenOpacity(0, PlayBoard.HidesIn);

    public void Selected() => root.Swell(1.2f).Id(SelectedId);
    public void OverlapAnimation() => root.Swell(1.1f).Id(OverlapId);

    /// <param name="step">From one cell of the swipe to the next.</param>
    public void FailAnimation(Point step) => root.Shake(new Vector2(step.X, step.Y) * ShakeReach).Id(FailId);

    /// <summary>Shows the magnifier's mark, or takes away a mark of either kind.</summary>
    public void SetHintSprite(bool isState)
    {
        Mark(isState ? CellLook.Marked : CellLook.Letter);
        if (!isState)
            return;

        paper.Owner.TweenScale(1, .3).From(.5f).Ease(Ease.OutBack);
        Selected();
        Flourish.Magnifier(Owner);
    }

    /// <summary>Shows a mark from an earlier visit without motion, or takes a mark away.</summary>
    public void SetLoadHintSprite(bool isState) => Mark(isState ? CellLook.MarkedEarlier : CellLook.Letter);

    /// <summary>The letter vanishes under the wand.</summary>
    public void UseMagicItem()
    {
        letter = "";
        root.TweenScale(1.2f, .3).Delay(WandTakes);
        letterText.TweenOpacity(0, .5).Delay(WandTakes).OnStart(() =>
        {
            paper.Look = CellLook.Empty;
            Flourish.Stardust(Owner);
        });
    }

    /// <summary>Shows the cell as empty, because its letter had left before the board was saved.</summary>
    public void LoadEmptyWord()
    {
        (letter, paper.Look) = ("", CellLook.Empty);
        letterText.Faded(0).Hidden();
    }

    /// <summary>The letter hops out of its cell, turns over and falls off the board to one side.</summary>
    public void SetEmptyWord(float delay)
    {
        LeaveCell();
        int side = Run.Random.Range(0, 2) == 0 ? 1 : -1;
        var falling = letterText.Owner;
        new Sequence(this).Id("Word_Empty").Wait(delay)
            .Append(falling.TweenJump(new Vector2(FallSideways * side, -FallDown), FallHop, FallTakes).Ease(Ease.OutQuad))
            .Join(falling.TweenRotation(180 * side, FallTakes, wholeTurns: true))
            .OnComplete(() => falling.Active = false);
    }

    private void LeaveCell()
    {
        (letter, paper.Look) = ("", CellLook.Empty);
        Owner.BringToFront();

        // A pale edge keeps the falling letter readable over other letters and the background.
        letterText.Styled(Lettering.Heavy with { Font = CurrentFont, Outline = Tone.Cream.Top, OutlineWidth = .06f }, Palette.Ink);
    }

    private void Mark(CellLook look)
    {
        paper.Look = look;
        Deselect();
    }

    private void StopMoving()
    {
        Tweens.Kill(this);
        Tweens.Kill(root);
        Tweens.Kill(letterText);
        Tweens.Kill(paper.Owner);
        paper.Scaled(1);
        root.At(0, 0).Scaled(1);
        letterText.At(0, 0).Turned(0).Owner.Active = true;
    }
}
