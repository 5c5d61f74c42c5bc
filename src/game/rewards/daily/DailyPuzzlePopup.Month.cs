/*
 * Shows a month of the calendar and marks the picked day in it. The month on show, pageMonth, is
 * separate from the picked month and day, so turning the pages keeps the pick. Set rebuilds the
 * day cells and the progress. ShowPickedDay then marks the pick on the new cells and updates the
 * buttons, so it has to follow Set.
 */
using System.Globalization;
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Q7RPlatform.Core;
using static Lexiglade.Rewards.DayObject;

namespace Lexiglade.Rewards;

// Shows a month: its days, and the progress towards its prizes.
public partial class DailyPuzzlePopup
{
    private const int Week = 7;
    private const float BoxScale = .4f;

    private readonly List<DayObject> dayList = [];
    private int pageMonth = 1;

    private DailyMonth ShownMonth => new(today.Year, pageMonth);

    private void TurnTo(int number)
    {
        // The days slide in from the side that the month comes from.
        sheetOfDays.At(36 * Math.Sign(number - pageMonth), 0).TweenX(0, .18).Ease(Ease.OutCubic);
        // Comes after the slide, whose direction depends on the old pageMonth: from 3 to 4 it
        // starts at 36, from 4 to 3 at -36.
        Set(number, isReward: false);
        ShowPickedDay();
    }

    /// <param name="isReward">True if the progress lacks the day just cleared, which <see cref="Celebrate"/> adds.</param>
    private void Set(int number, bool isReward)
    {
        pageMonth = number;
        (prevButton.Active, nextButton.Active) = (number > 1, number < 12);
        monthText.Value = ((DAILY_MONTH)number).ToString();
        ShowDays();
        // With 9 days cleared, a celebration starts from 8, so the marker of the 9-day milestone
        // is still there to be paid.
        ShowProgress(ShownMonth.ClearCount - (isReward ? 1 : 0));
    }

    private void ShowDays()
    {
        Pooled.ReleaseAll(dayList);
        var shown = ShownMonth;
        int first = (int)shown.Date(1).DayOfWeek;
        for (int i = 1; i <= shown.Days; i++)
        {
            // The empty places before day 1 count too. If the month starts on a Wednesday, first
            // is 3, and day 5 has index 7: row 1, column 0.
            var (row, column) = Math.DivRem(first + i - 1, Week);
            var cell = ObjectPoolManager.Take<DayObject>(dayRoot).At(column * Pitch, -row * Pitch);
            cell.Init();
            cell.Set(i, StateOf(shown.Date(i)), OnDayPicked);
            cell.SetClear(shown.IsCleared(i));
            dayList.Add(cell);
        }

        // 31 days from a Friday need 5 + 31 = 36 places, one more than five weeks hold.
        bool hasSixWeeks = first + shown.Days > 5 * Week;
        weekRoot.At(0, hasSixWeeks ? 180 : 150);
        dayRoot.At(-3 * Pitch, hasSixWeeks ? 120 : 75);
    }

    private DayState StateOf(DateOnly date) => date < today ? DayState.Past : date == today ? DayState.Today : DayState.Future;

    private void ShowProgress(int clearCount)
    {
        // At least 1, so that a month without puzzles does not divide by zero.
        float days = Math.Max(1, ShownMonth.Days);
        foreach (var (marker, milestone) in rewardObjs.Zip(DailyPrize.Milestones))
            marker.At(BarWidth * (milestone.Days / days - .5f), MarkerHeight).Active = clearCount < milestone.Days;

        progress.Owner.KillTweens();
        progress.Share = clearCount / days;
        PutBoxBack(isTaken: clearCount == ShownMonth.Days);
    }

    private void PutBoxBack(bool isTaken)
    {
        giftBox.Owner.KillTweens();
        giftBox.Init();
        giftBox.Owner.SetParent(boxPlace);
        giftBox.At(0, 0).Scaled(BoxScale);
        if (isTaken)
            giftBox.Clear();
    }

    private void OnDayPicked(int picked)
    {
        // The day cells do not go through OnButton, so the lock is checked here.
        if (!isLock)
            SelectDay(picked);
    }

    private void SelectDay(int picked)
    {
        (month, day) = (pageMonth, picked);
        ShowPickedDay();
    }

    /// <summary>Updates the buttons for the picked day. If that day is in another month, the Play button names its date.</summary>
    private void ShowPickedDay()
    {
        bool isShown = month == pageMonth, isCleared = PickedMonth.IsCleared(day);
        dayList.ForEach(cell => cell.SetSelect(isShown && cell.index == day));

        playButton.Owner.Active = !isCleared && PickedMonth.Puzzle(day) != null;
        playButton.Label.Value = isShown ? "Play" : string.Create(CultureInfo.InvariantCulture, $"Play {PickedMonth.Date(day):MMM d}");
        playButton.Price!.Value = IsFree ? "" : EarlierDay.Price.ToString(CultureInfo.InvariantCulture);
        reviewButton.Active = isCleared;
        cheatButton.Active = isCleared && Profile.IsEnableCheat;
    }
}
