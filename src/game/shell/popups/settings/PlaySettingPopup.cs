/*
 * Moves the puzzle menu in and out and decides which clicks it handles itself. OnWillEnter paints
 * the icons before Lower brings the strips down; Resume and Close run Raise, which hides the popup
 * at its end. Leaving the game and the switches are left to the base class.
 */
using Lexiglade.Look;

namespace Lexiglade.Shell;

/// <summary>The menu of the puzzle screen: sound, music, reminders and the way home. Closes with true to leave the level.</summary>
public sealed partial class PlaySettingPopup : SwitchesPopup
{
    private const float Drop = 175;
    private const double FirstStripMoves = .15, EachLater = .05, ColumnMoves = .3;

    /// <summary>Whether the menu is moving. It cannot be closed meanwhile.</summary>
    private bool isAnimation;

    public override void OnWillEnter(object? param)
    {
        settingIcon.ShowIcon(IsWeekend ? "pause" : "setting");
        ShowSwitches();
        StartRoutine(Lower());
    }

    public override void ButtonAction(string name)
    {
        // During a movement Resume and Close fall through to the base class instead of starting
        // Raise again.
        if (name is "Home" or "Quit")
            LeaveGame(true, weekendResult: "Quit");
        else if (name is "Resume" or "Close" && !isAnimation)
            StartRoutine(Raise());
        else
            base.ButtonAction(name);
    }

    /// <summary>
    /// The icon's name already tells on from off, so isOn is not needed.
    /// </summary>
    protected override void SetToggle(int index, string icon, bool isOn) => switchIcons[index].ShowIcon(icon);

    private IEnumerator<Wait> Lower()
    {
        isAnimation = true;
        foreach (var (i, strip) in strips.Index())
        {
            double seconds = FirstStripMoves + i * EachLater;
            strip.At(0, Drop).Opacity = 0;
            strip.Owner.TweenY(0, seconds).Ease(Ease.OutCirc);
            strip.TweenOpacity(1, seconds);
        }

        yield return Wait.Seconds(ColumnMoves);
        isAnimation = false;
    }

    private IEnumerator<Wait> Raise()
    {
        isAnimation = true;
        curtain.FadeTo(0, ColumnMoves);
        foreach (var (i, strip) in strips.Index())
        {
            // The reverse of Lower: the first strip takes the full .3 seconds and later ones less,
            // so none outlasts the wait below.
            double seconds = ColumnMoves - i * EachLater;
            strip.Owner.TweenY(Drop, seconds).Ease(Ease.InCirc);
            strip.TweenOpacity(0, seconds).Ease(Ease.InQuad);
        }

        yield return Wait.Seconds(ColumnMoves);
        Hide(false);
    }
}
