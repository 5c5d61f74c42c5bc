using Lexiglade.Events;
using Lexiglade.Puzzle;
using Lexiglade.Rewards;
using Tessel;

namespace Lexiglade.Shell;

/// <summary>What the settings and the puzzle's menu share: the switches for sound, music and reminders, and leaving a game.</summary>
public abstract class SwitchesPopup : TZLPopupHandler
{
    /// <summary>The button's name, its label, and the icon without "_on" or "_off".</summary>
    protected static readonly IReadOnlyList<(string Name, string Label, string Icon)> Switches =
        [("Sound", "Sound", "sound"), ("Music", "Music", "music"), ("Noti", "Reminders", "noti")];

    protected static bool IsWeekend => RoreZururo.gameMode == GAME_MODE.WEEKEND;

    private static Data.GameData Progress => Root.Data.gameData;

    public void OnButton(SceneObject button)
    {
        ButtonAction(button.Name);
        TZLSound.Play("btn");
    }

    public virtual void ButtonAction(string name)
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
            default:
                return;
        }

        // Save at once, because the player may close the window while the popup is open.
        Preferences.Save();
        ShowSwitches();
    }

    protected abstract void SetToggle(int index, string icon, bool isOn);

    protected void ShowSwitches()
    {
        bool[] states = [TZLSound.EnableSFX, TZLSound.EnableBGM, Progress.record.isNotification];
        foreach (var (i, isOn) in states.Index())
            SetToggle(i, Switches[i].Icon + (isOn ? "_on" : "_off"), isOn);
    }

    /// <summary>Closes the popup with a result. A weekend game asks first, and has a result of its own.</summary>
    protected void LeaveGame(object result, string weekendResult)
    {
        if (!IsWeekend)
        {
            Hide(result);
            return;
        }

        int question = Progress.record.isClearWeekend ? WeekendQuitPopup.Quit : WeekendQuitPopup.QuitPractice;
        TZLPopupManager.Show(nameof(WeekendQuitPopup), TZLPageManager.CurrentPage, question, quits =>
        {
            if (quits is true)
                Hide(weekendResult);
        });
    }

    private static void SwitchMusic()
    {
        TZLSound.EnableBGM = !TZLSound.EnableBGM;
        if (!TZLSound.EnableBGM)
            return;

        TZLSound.Stop(Director.Music);
        TZLSound.PlayBGM(Director.Music);
    }

    private static void SwitchReminders()
    {
        Progress.record.isNotification = !Progress.record.isNotification;
        Progress.SaveContext();
        if (Progress.record.isNotification)
            LocalPush.RegisterDailyPush();
        else
            LocalPush.UnregisterDailyPush();
    }
}
