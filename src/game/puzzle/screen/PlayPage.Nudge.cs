using Lexiglade.Rewards;
using Lexiglade.Store;

namespace Lexiglade.Puzzle;

// When the player seems stuck, the button that would help most hops. After a few hops it pauses while the player does nothing.
public partial class PlayPage
{
    private const int NudgeFromLevel = 3, NudgeAfterMistakes = 3;
    private const float NudgeAfterSeconds = 10, NudgeRest = 5;
    private const int SureNudges = 3;

    /// <summary>With this many spare letters on the board, the wand is worth its price.</summary>
    private const int CrowdedBoard = 5;

    /// <summary>With this many coins, the coins for one video are enough to buy a bulb.</summary>
    private const int NearlyABulb = RoreZururo.answerItemPrice - RewardPopup.Coins;

    private static readonly float[] HopHeights = [40, 30, 10];

    /// <summary>The seconds without a swipe, and the wrong swipes, since the last found answer, used booster or nudge.</summary>
    private float inputTime;

    /// <inheritdoc cref="inputTime"/>
    private int wrongCount;

    private (SceneObject Button, Sequence Hops)? nudge;

    private void UxaItemHintCheck()
    {
        if (levelNumber < NudgeFromLevel)
            return;

        inputTime += Run.Clock.Delta;
        if (inputTime < NudgeAfterSeconds && wrongCount < NudgeAfterMistakes)
            return;

        (inputTime, wrongCount) = (0, 0);
        if (nudge == null && AtHand(Recommended()) is { } button)
            Nudge(button.Owner);
    }

    private Component Recommended()
    {
        int coins = Wallet.GetItemCount(ItemId.Coin);
        bool isCrowded = playBoard.GetNotUseWordList().Count >= CrowdedBoard;
        var hint = BulbTarget != null ? bulbButton : magnifierButton;
        if (coins >= Booster.Wand.Price)
            return isCrowded ? wandButton : hint;

        if (levelNumber < RewardFromLevel)
            return isCrowded ? magnifierButton : bulbButton;

        if (coins < NearlyABulb || coins >= Booster.Bulb.Price)
            return isCrowded ? magnifierButton : hint;

        if (rewardButton.Owner.Active)
            return rewardButton;

        return !isCrowded && BulbTarget != null ? wandButton : magnifierButton;
    }

    /// <summary>Returns the button, or for a booster that cannot be used the cheapest one that can. Null if there is none.</summary>
    private Component? AtHand(Component button) =>
        button is ItemButton { IsUsable: false } ? itemButtons.LastOrDefault(other => other.IsUsable) : button;

    private void Nudge(SceneObject button) =>
        nudge = (button, Hop(button).Loops(SureNudges).OnComplete(() => nudge = (button, Hop(button).LoopsWhileAwake())));

    private static Sequence Hop(SceneObject button)
    {
        var hops = new Sequence(button);
        foreach (float height in HopHeights)
            hops.Append(button.TweenY(height, .1)).Append(button.TweenY(0, .2));

        return hops.Wait(NudgeRest);
    }

    private void StopNudge()
    {
        (inputTime, wrongCount) = (0, 0);
        if (nudge is not var (button, hops))
            return;

        hops.Kill();
        button.TweenY(0, .1);
        nudge = null;
    }
}
