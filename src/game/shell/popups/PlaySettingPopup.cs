/*
 * Runs the puzzle screen's menu from its entry to its close. Opening picks the corner icon, paints
 * the switches and lets the strips slide down. A click arrives at OnButton, whose object's name
 * tells ButtonAction what to do. Resume and Close raise the strips and then hide the menu with
 * false, while the way home depends on the game mode. The flag isAnimation, set by both routines,
 * holds back a second closing.
 */
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Lexiglade.Rewards;
using Tessel;

namespace Lexiglade.Shell;

/// <summary>The menu of the puzzle screen: sound, music, reminders and the way home. Closes with true to leave the level.</summary>
public sealed partial class PlaySettingPopup : TZLPopupHandler
{
    private const float Drop = 175;
    /// <summary>
    /// In seconds. Strip i takes .15 + i * .05 to come down and .3 - i * .05 to go up, so strip 3
    /// needs .3 and then .15. A seventh strip (i = 6) would have no time left for going up.
    /// </summary>
    private const double FirstStripMoves = .15, EachLater = .05, ColumnMoves = .3;

    /// <summary>The column is moving, and cannot be sent back meanwhile.</summary>
    private bool isAnimation;

    private static Data.GameData Progress => Root.Data.gameData;
    private static bool IsWeekend => RoreZururo.gameMode == GAME_MODE.WEEKEND;

    public override void OnWillEnter(object? param)
    {
        settingIcon.ShowIcon(IsWeekend ? "pause" : "setting");
        ShowSwitches();
        StartRoutine(Lower());
    }

    /// <summary>
    /// The reminder switch only changes the record in memory, so its new state is saved here, once,
    /// when the menu goes.
    /// </summary>
    public override void OnWillLeave()
    {
        Progress.SaveContext();
        Preferences.Save();
    }

    public void OnButton(SceneObject button)
    {
        // The action comes before the click sound, so the sound is requested under the setting
        // that the player has just chosen.
        ButtonAction(button.Name);
        TZLSound.Play("btn");
    }

    public void ButtonAction(string name)
    {
        switch (name)
        {
            case "Sound":
                TZLSound.EnableSFX = !TZLSound.EnableSFX;
                break;
            case "Music":
                SwitchMusic();
                break;
            case "Noti":
                SwitchReminders();
                break;
            // While the strips move, these names match no case and the click only repaints the
            // switches. Without the guard, a second Raise could start and hide the popup twice.
            case "Resume" or "Close" when !isAnimation:
                StartRoutine(Raise());
                break;
            case "Home" or "Quit":
                GoHome();
                break;
        }

        ShowSwitches();
    }

    private static void SwitchMusic()
    {
        // The flag is turned first. Switching off ends there, and switching on stops "bgm" and
        // starts it again.
        TZLSound.EnableBGM = !TZLSound.EnableBGM;
        if (!TZLSound.EnableBGM)
            return;

        TZLSound.Stop("bgm");
        TZLSound.PlayBGM("bgm");
    }

    private static void SwitchReminders()
    {
        Progress.record.isNotification = !Progress.record.isNotification;
        if (Progress.record.isNotification)
            LocalPush.RegisterDailyPush();
        else
            LocalPush.UnregisterDailyPush();
    }

    /// <summary>
    /// An ordinary level closes with true at once. A weekend game asks first, and closes with
    /// "Quit" only if the answer is true; after another answer this menu stays open.
    /// </summary>
    private void GoHome()
    {
        if (!IsWeekend)
        {
            Hide(true);
            return;
        }

        TZLPopupManager.Show("WeekendQuitPopup", TZLPageManager.CurrentPage, Progress.record.isClearWeekend ? 4 : 2, quits =>
        {
            if (quits is true)
                Hide("Quit");
        });
    }

    private void ShowSwitches()
    {
        soundIcon.ShowIcon(TZLSound.EnableSFX ? "sound_on" : "sound_off");
        musicIcon.ShowIcon(TZLSound.EnableBGM ? "music_on" : "music_off");
        remindersIcon.ShowIcon(Progress.record.isNotification ? "noti_on" : "noti_off");
    }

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

        // The wait is as long as the fourth strip's fall. A strip added after it would still be
        // moving when closing is allowed again.
        yield return Wait.Seconds(ColumnMoves);
        isAnimation = false;
    }

    private IEnumerator<Wait> Raise()
    {
        // Stays set to the end of this routine. The next Lower clears it.
        isAnimation = true;
        curtain.FadeTo(0, ColumnMoves);
        foreach (var (i, strip) in strips.Index())
        {
            double seconds = ColumnMoves - i * EachLater;
            strip.Owner.TweenY(Drop, seconds).Ease(Ease.InCirc);
            strip.TweenOpacity(0, seconds).Ease(Ease.InQuad);
        }

        yield return Wait.Seconds(ColumnMoves);
        Hide(false);
    }
}
