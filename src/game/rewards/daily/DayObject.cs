/*
 * Keeps the state of one calendar day and derives its whole look from the state, the cleared flag
 * and the picked flag. Set, SetClear and SetSelect each store their input and end in Dress, so
 * they can be called in any order after Init. A click only reports the day through the callback,
 * and the ring appears when the receiver calls SetSelect. Init prepares a pooled object, but does
 * not repaint it, so Set has to follow.
 */
using System.Globalization;
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Q7RPlatform.Core;
using Tessel;

namespace Lexiglade.Rewards;

/// <summary>One day of the calendar: blue for today, ringed when picked, stamped with a paw when cleared.</summary>
public sealed partial class DayObject : Pooled
{
    private static readonly Color Ahead = Color.Hex("#B9A878"), Stamped = Color.Hex("#B5650F");

    private Action<int>? action;
    private bool isCleared, isSelected;

    public enum DayState { Past, Today, Future }

    /// <summary>The day of the month, from 1.</summary>
    public int index { get; private set; }

    public DayState state { get; private set; }

    private bool CanBePicked => state != DayState.Future || Profile.IsEnableCheat;

    public override void Init()
    {
        // Tweens are stopped before the scales are reset, because a running swell or stamp would
        // overwrite the new scale.
        Owner.KillTweens();
        clearSprite.KillTweens();
        Owner.Scaled(1);
        clearSprite.Scaled(1);
        (action, isCleared, isSelected) = (null, false, false);
    }

    /// <summary>
    /// Leaves the cleared and picked flags as they are, so a reused day needs Init first.
    /// </summary>
    public void Set(int day, DayState state, Action<int> action)
    {
        (index, this.state, this.action) = (day, state, action);
        dayText.Value = day.ToString(CultureInfo.InvariantCulture);
        Owner.Name = $"Day{dayText.Value}";
        button.Interactable = CanBePicked;
        Dress();
    }

    public void SetClear(bool on)
    {
        isCleared = on;
        Dress();
    }

    public void SetSelect(bool on)
    {
        isSelected = on;
        Dress();
    }

    /// <summary>Marks the day as cleared, with an animated paw.</summary>
    public void Stamp()
    {
        // The paw must be active before it shrinks from double to normal size.
        SetClear(true);
        clearSprite.Scaled(2).TweenScale(1, .25).Ease(Ease.OutBack);
    }

    public void OnSelect()
    {
        if (!CanBePicked)
            return;

        TZLSound.Play("btn");
        Owner.Swell(1.08f, .06, .14);
        action?.Invoke(index);
    }

    private void Dress()
    {
        // Example: today, once picked, is raised but not blue, so it shows the ring and shadow, an
        // ink number if not cleared, and a sky line.
        bool isToday = state == DayState.Today, isBlue = isToday && !isSelected, isRaised = isToday || isSelected;
        (selectSprite.Active, todaySprite.Active, shadow.Active, clearSprite.Active) = (isSelected, isBlue, isRaised, isCleared);
        // At most one of ring, blue sheet, cleared paper and well is active. A future day that is
        // neither picked nor cleared has none of them, only its number.
        clearedPaper.Active = isCleared && !isRaised;
        well.Active = state == DayState.Past && !isCleared && !isRaised;

        dayText.At(isCleared ? -15 : 0, isCleared ? 17 : 0).FontSize = isCleared ? 19 : 26;
        // The order matters: today stays white on blue even when cleared, and the stamped colour
        // wins over the future one.
        dayText.Color = isBlue ? Color.White : isCleared ? Stamped : state == DayState.Future ? Ahead : Palette.Ink;
        todayLine.Owner.Active = isToday && !isCleared;
        todayLine.Color = isBlue ? Color.White : Tone.Sky.Face;
    }
}
