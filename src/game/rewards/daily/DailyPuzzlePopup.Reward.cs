/*
 * Runs the celebration as routines that wait for one another. Celebrate stamps the day, fills the
 * bar, pays the owed prize into the wallet, and then shows it with PayMilestone or OpenMonthPrize.
 * What follows the payment is display: the coin bar catches up once the coins have flown. The gift
 * for a whole month stays open until the player claims it, which starts Claim. isLock is set
 * during Celebrate and Claim, but not between them, or the claim would be refused.
 */
using Lexiglade.Look;
using Tessel;

namespace Lexiglade.Rewards;

// Celebrates a cleared puzzle: a paw flies to the bar, the bar grows, and a prize that it reaches is paid.
public partial class DailyPuzzlePopup
{
    /// <summary>
    /// The stamp has size 320, so at .19 it lands at about 61, close to the 62 of the paw on the
    /// bar.
    /// </summary>
    private const float FadeSeconds = .2f, FlightSeconds = .5f, LandedPawScale = .19f, OpenBoxScale = .66f;

    private IEnumerator<Wait> Celebrate()
    {
        isLock = true;
        yield return Wait.For(StampDay());

        TZLSound.Play("clear_progress");
        progress.FillTo((float)ShownMonth.ClearCount / ShownMonth.Days, .2).Ease(Ease.Linear);
        yield return Wait.Seconds(.2);

        clearPopup.Active = false;
        yield return Wait.Seconds(.2);

        // Read before PayOwed, which deletes the stored number. As the payment comes before the
        // animation, closing the calendar during it costs the player nothing.
        int? prize = DailyPrize.Owed;
        DailyPrize.PayOwed();
        if (prize is { } reached)
            yield return Wait.For(reached == DailyPrize.WholeMonth ? OpenMonthPrize() : PayMilestone(rewardObjs[reached]));

        isLock = false;
    }

    private IEnumerator<Wait> PayMilestone(SceneObject marker)
    {
        marker.PunchScale(.15f, .5, swings: 5);
        yield return Wait.For(coinBar.Collect(marker));
        marker.Active = false;
        coinBar.Set();
    }

    private IEnumerator<Wait> StampDay()
    {
        // OnWillEnter has just drawn the picked month, so the cell of a day is at index day - 1.
        // Its mark is taken off until the stamp lands.
        var cell = dayList[day - 1];
        cell.SetClear(false);

        // Waits until the home page and the calendar have opened. Otherwise the player would miss the beginning.
        yield return Wait.NextFrame;
        yield return Wait.Until(() => !TZLPageManager.IsPlayingTransition && !IsPlayingAnimation);
        TZLSound.Play("clear_confetti");
        OpenCurtain();
        clearDateText.Value = $"{PickedMonth.Name} {day}";
        (clearPopup.Active, clearRibbonObj.Opacity) = (true, 0);
        clearRibbonObj.TweenOpacity(1, FadeSeconds);
        clearIconObj.KillTweens();
        clearIconObj.Put(360, 485).Scaled(0).TweenScale(1, FadeSeconds).Ease(Ease.OutBack);
        yield return Wait.Seconds(.5);

        CloseCurtain();
        clearRibbonObj.TweenOpacity(0, FadeSeconds);
        // The stamp moves in the space of clearPopup, but its target lies on the panel, so the
        // position is converted.
        var barStart = clearPopup.ToLocal(pawSparkles.Owner.Position.XY());
        clearIconObj.TweenPosition(barStart, FlightSeconds).Ease(Ease.InOutSine);
        clearIconObj.TweenScale(LandedPawScale, FlightSeconds);
        yield return Wait.Seconds(FlightSeconds);

        cell.Stamp();
        pawSparkles.Play();
    }

    private IEnumerator<Wait> OpenMonthPrize()
    {
        rewardNote.Value = $"Every day of {PickedMonth.Name} cleared!";
        rewardEffect.Owner.Active = rewardWords.Owner.Active = rewardPopupButton.Owner.Active = false;
        foreach (var good in rewardGoods.Children)
            good.Active = false;

        OpenCurtain();
        (rewardPopup.Owner.Active, rewardPopup.Opacity) = (true, 1);
        // keepPlace leaves the box where it is on the screen, so that its flight begins at the
        // bar.
        giftBox.Owner.SetParent(rewardRoot, keepPlace: true);
        giftBox.Owner.TweenPosition(new Vector2(0, 10), FlightSeconds);
        giftBox.Owner.TweenScale(OpenBoxScale, FlightSeconds);
        yield return Wait.Seconds(.6);

        giftBox.Open(OpenBoxScale);
        yield return Wait.Seconds(.35);

        FadeIn(rewardEffect);
        foreach (var (i, good) in rewardGoods.Children.Index())
        {
            good.Scaled(0).Position = giftBox.Owner.Position;
            good.Active = true;
            good.TweenPosition(goodPlaces[i], FadeSeconds).Ease(Ease.OutBack);
            good.TweenScale(1, FadeSeconds).Ease(Ease.OutBack);
            yield return Wait.Seconds(.2);
        }

        yield return Wait.Seconds(.1);
        FadeIn(rewardWords);
        yield return Wait.Seconds(FadeSeconds);
        FadeIn(rewardPopupButton.Owner.GetOrAdd<CanvasGroup>());
    }

    /// <summary>Shows the coins flying to the coin bar. The prize is in the wallet already.</summary>
    private IEnumerator<Wait> Claim()
    {
        isLock = true;
        rewardPopupButton.Owner.Active = false;
        yield return Wait.For(coinBar.Collect(rewardGoods.Find("coin")!));

        coinBar.Set();
        // Takes the box out of the overlay before that fades, or the box would vanish with it.
        PutBoxBack(isTaken: true);
        CloseOverlay(rewardPopup);
        isLock = false;
    }

    private static void FadeIn(CanvasGroup group)
    {
        // Stops a fade-out that CloseOverlay may have begun, which would hide the group at its
        // end.
        group.Owner.KillTweens();
        (group.Owner.Active, group.Opacity) = (true, 0);
        group.TweenOpacity(1, FadeSeconds);
    }
}
