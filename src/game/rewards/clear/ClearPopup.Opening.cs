/*
 * Runs the animated show of the popup, as one routine for each mode: Opening, DailyOpening and
 * EventOpening. ShowBlock and ResetLevelBlock put the scene into its starting state, from which
 * the tweens depart. Opening then brings in the medal and the chapter row, counts up score and bar
 * on a first clear, opens the gift if the chapter pays a reward, and offers the buttons. Each
 * routine ends with EndShow, which sets the game state to RESULT. The flags isFirst and isReward
 * choose the path and must be set before the reset.
 */
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Rankings;
using Tessel;

namespace Lexiglade.Rewards;

// Shows what the level has earned, step by step, and at the end the button for the next level.
public partial class ClearPopup
{
    private const int ScoreTicks = 40;
    private const double ScoreCountsIn = .4, BarFillsIn = .15, SheetGrowsIn = .2;
    private const float ShutBoxScale = .42f, OpenBoxScale = .66f;

    /// <summary>The block of the mode that is shown.</summary>
    private SceneObject? shownBlock;

    /// <summary>
    /// The score counts up from the points of the level before this one.
    /// </summary>
    private int PreviousPoints => RoreZururo.GetPoint(packIndex, levelIndex - 1);
    private int Points => RoreZururo.GetPoint(packIndex, levelIndex);

    /// <summary>Tells what this level has opened on the home page, or is empty. Players who only press NEXT never see that page.</summary>
    private string News
    {
        get
        {
            if (mode != GAME_MODE.NORMAL || !isFirst)
                return "";

            if (RoreZururo.OpensDailies(packIndex, levelIndex))
                return "The {daily puzzle} and {mission} are open.";

            // Compares the level that comes next, so with an unlock level of 20 the news would
            // appear after level 19.
            return RoreZururo.GetLevel(packIndex, levelIndex) + 1 == GildmoreRushManager.UnlockLevel
                ? "The {rush} and the {teams} await you."
                : "";
        }
    }

    /// <summary>
    /// An index outside the chapter gives null, which counts as not hard.
    /// </summary>
    private bool IsHardLevel => Chapter.levels.ElementAtOrDefault(levelIndex) is { isHardLevel: true };

    private void ShowBlock(SceneObject block, TextButton next)
    {
        // Tweens left from an earlier showing, such as the one in Next that shrinks the block to
        // 0, would otherwise go on working against the new state.
        block.KillTweens();
        next.Owner.KillTweens();
        next.Hidden();
        (shownBlock = block).Scaled(1).Active = true;
    }

    /// <summary>
    /// Undoes everything that an earlier opening has moved, scaled, faded or filled, because the
    /// same scene is used again. An element that a new animation changes needs its starting value
    /// here.
    /// </summary>
    private void ResetLevelBlock()
    {
        sheet.Sized(sheet.Size.X, ShortSheetBottom - SheetTop).Put(360, SheetTop);
        ShowNews(News);
        hardSigns.Scaled(0);
        medal.Scaled(0);
        halo.Hidden();
        (goldenGlade.Opacity, goldenGlade.FillAmount) = (0, 0);
        score.Value = $"{PreviousPoints}";

        progress.Scaled(0).Opacity = 1;
        bar.Steps = Chapter.levels.Length;
        // Leaves out the level just cleared: at index 4 of 10 levels the bar starts at 4/10, and
        // FillBar takes it to 5/10.
        bar.Share = ShareOf(levelIndex);
        bar.Label.Opacity = 1;
        ShowCount(levelIndex);
        gift.Put(BoxX, RowY);
        giftBox.Scaled(ShutBoxScale).Init();
        light.Hidden();

        prize.Put(OpenBoxX, RowY).Scaled(0);
        prizeCount.Put(360, PrizeY).Hidden();
        rewardButton.Hidden();
        levelNext.Put(360, isReward ? ContinueY : NextY).Label.Value = isReward ? "CONTINUE" : "NEXT";
    }

    private IEnumerator<Wait> Opening()
    {
        if (!isFirst)
            ShowAsCleared();

        TZLSound.Play("clear_object");
        levelBlock.PopIn();
        medal.Swell(1.2f, settlesIn: .2);
        yield return Wait.Seconds(.3);

        progress.Owner.Swell(1.25f, settlesIn: .2);
        // A replay skips CountScore and FillBar, so the sheet grows here. On a first clear,
        // FillBar or OpenGift does it.
        if (!isFirst)
            GrowSheet();

        yield return Wait.Seconds(.3);

        TurnLight();
        if (isFirst)
        {
            yield return Wait.Seconds(.2);
            yield return Wait.For(CountScore());
            yield return Wait.For(FillBar());
        }

        if (isReward)
            yield return Wait.For(OpenGift());

        TZLSound.Play("clear_next");
        if (isReward)
            Offer(rewardButton);

        EndShow(levelNext);
        // Comes last, so that its popups open over a finished screen with the buttons in place.
        CollectMissionItems();
    }

    /// <summary>Shows score and progress without counting up, for a level that was cleared before.</summary>
    private void ShowAsCleared()
    {
        ShowHardSigns();
        score.Value = $"{Points}";
        (goldenGlade.Opacity, goldenGlade.FillAmount) = (1, 1);
        bar.Share = ShareOf(levelIndex + 1);
        ShowCount(levelIndex + 1);
    }

    private IEnumerator<Wait> CountScore()
    {
        TZLSound.Play("clear_bulb");
        goldenGlade.Opacity = .6f;
        goldenGlade.TweenFill(1, ScoreCountsIn).Ease(Ease.Linear);

        // The variable shown holds the number on display, so that text and sound change only when
        // the rounded score does.
        int from = PreviousPoints, gain = Points - from, shown = from;
        yield return Tweens.Float(this, 0, ScoreTicks, ScoreCountsIn, tick =>
        {
            // With 100 points before and a gain of 10, tick 20.7 gives 10 * 20 / 40 = 5, so 105 is
            // shown. The last tick, 40, gives the full gain, so the count ends exactly at Points.
            int now = from + (int)Math.Round(gain * Math.Floor(tick) / ScoreTicks);
            if (now == shown)
                return;

            score.Value = $"{shown = now}";
            TZLSound.Play("clear_point");
        }).Ease(Ease.Linear);

        medal.Swell(1.1f, settlesIn: .1);
        sparkles.Play();
        confetti.Play();
        // Runs after .3 seconds, while the routine waits only .25, so the bar starts to fill just
        // before the halo appears.
        goldenGlade.TweenOpacity(1, .3).OnComplete(() =>
        {
            ShowHardSigns();
            halo.Active = true;
            halo.Scaled(.5f).TweenScale(1, .3);
        });
        yield return Wait.Seconds(.25);
    }

    private IEnumerator<Wait> FillBar()
    {
        TZLSound.Play("clear_progress");
        // With a reward the sheet stays short until OpenGift has shown the prize, as the reward
        // button that needs the longer sheet comes after that.
        if (!isReward)
            GrowSheet();

        yield return bar.FillTo(ShareOf(levelIndex + 1), BarFillsIn).Ease(Ease.Linear);

        ShowCount(levelIndex + 1);
        bar.Label.Owner.PunchScale(.3f, .3, swings: 1);
    }

    private IEnumerator<Wait> OpenGift()
    {
        yield return Wait.NextFrame;

        bar.Label.TweenOpacity(0, .2);
        light.Hidden();
        // Takes .1 + 3 * .15 + .1 = .65 seconds, so the wait of .7 lets the box come to rest
        // before it moves and opens.
        giftBox.Rock(10, first: .1, swing: .15).Id("Gift");
        yield return Wait.Seconds(.7);

        // The box moves to the left as it grows. Otherwise its lid would leave the stage.
        gift.TweenPosition(new Vector2(OpenBoxX - BoxX, 12), .2).Relative();
        giftBox.Open(OpenBoxScale);
        giftSparkles.Play();
        TurnLight();
        yield return Wait.Seconds(.35);

        prize.TweenY(prize.LocalPosition.Y + 110, .2);
        prize.TweenScale(1, .2).Ease(Ease.OutBack);
        yield return Wait.Seconds(.3);

        // Fades the box away with its row, while the prize, which lies outside the row, flies on
        // to the middle.
        progress.TweenOpacity(0, .5).OnComplete(() => light.Hidden());
        // The hidden count already stands at the prize's destination, where ResetLevelBlock has
        // put it.
        prize.TweenPosition(prizeCount.Owner.LocalPosition, .5);
        yield return Wait.Seconds(.4);

        ShowPrizeCount(Chapter.reward);
        GrowSheet();
        yield return Wait.Seconds(.3);
    }

    private IEnumerator<Wait> DailyOpening()
    {
        TZLSound.Play("clear_object");
        dailyBlock.Scaled(0).TweenScale(1, .3).Ease(Ease.OutBack);
        confetti.Play();
        yield return Wait.Seconds(.4);

        EndShow(dailyNext);
        CollectMissionItems();
    }

    /// <summary>
    /// Unlike the other two routines, this one does not go on to the mission items.
    /// </summary>
    private IEnumerator<Wait> EventOpening()
    {
        eventItem.Owner.TweenScale(1.3f, .3);
        yield return Wait.Seconds(.4);

        EndShow(eventNext);
    }

    private static void EndShow(TextButton next)
    {
        Offer(next);
        RoreZururo.gameState = GAME_STATE.RESULT;
    }

    /// <summary>
    /// Opens the collected items, and after them the mission popup if the answer is Complete. The
    /// coin bar is set again when that one closes, since the mission may have changed the coins.
    /// Next waits for these popups through UntilOnTop.
    /// </summary>
    private void CollectMissionItems()
    {
        if (!DailyMissionPlay.HasItemsToShow)
            return;

        TZLPopupManager.Show(nameof(CollectItemPopup), TZLPageManager.CurrentPage, result =>
        {
            if (result is CollectItemPopup.Complete)
                TZLPopupManager.Show(nameof(DailyMissionPopup), TZLPageManager.CurrentPage, _ => coinBar.Set());
        });
    }

    /// <summary>Shows the number of coins, which slides out below the coin.</summary>
    private void ShowPrizeCount(int coins)
    {
        prizeCount.Value = Good.PrizeCount(coins, isCoins: true);
        // Put back behind the coin first, so that the slide starts there and ends 62 units lower.
        var count = prizeCount.Put(360, PrizeY).Owner;
        count.Active = true;
        count.TweenY(count.LocalPosition.Y - CountBelowPrize, .2);
        prizeCount.Faded(0).TweenOpacity(1, .2);
    }

    private void ShowCount(int cleared) => bar.Label.Value = $"{cleared}/{Chapter.levels.Length}";

    /// <summary>
    /// The cast prevents integer division, which would give 0 for every unfinished chapter.
    /// </summary>
    private float ShareOf(int cleared) => (float)cleared / Chapter.levels.Length;

    private void ShowHardSigns()
    {
        if (IsHardLevel)
            hardSigns.TweenScale(1, .3).Ease(Ease.OutBack);
    }

    private void ShowNews(string news)
    {
        // Braces in the news mark the words that Lettering accents.
        newsText.Value = news == "" ? "" : Lettering.Accented($"{news}\nFind them at home. The gear leads there.");
        // Placed but transparent, because the short sheet has no room for it yet. GrowSheet fades
        // it in as the sheet grows.
        newsText.Put(360, isReward ? NewsOverRewardY : NewsY).Opacity = 0;
        // Sets the normal size and place too, so that a level without news does not keep the
        // smaller award of an earlier one.
        award.Scaled(news == "" ? 1 : SmallAward).At(0, news == "" ? 0 : SmallAwardRises);
    }

    private void GrowSheet()
    {
        // From 464 units, the sheet grows to 1226 - 540 = 686 for two buttons or to 1140 - 540 =
        // 600 for one.
        sheet.TweenHeight((isReward ? LongSheetBottom : SheetBottom) - SheetTop, SheetGrowsIn);
        newsText.TweenOpacity(1, SheetGrowsIn);
    }

    private void TurnLight()
    {
        light.Active = true;
        light.Scaled(0).TweenScale(1, .3);
    }

    private static void Offer(TextButton button)
    {
        // Scaled to 0 before it is activated, so that the button does not flash up at full size
        // before it swells.
        button.Scaled(0).Owner.Active = true;
        button.Owner.Swell(1.25f, settlesIn: .15);
    }
}
