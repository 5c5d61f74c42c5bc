using Lexiglade.Accounts;
using Lexiglade.Analytics;
using Lexiglade.Events;
using Lexiglade.Rewards;
using Q7RPlatform.Core;

namespace Lexiglade.Shell;

// What runs during and at the end of a session: the play time, a key for developers, and the reminders for a player who leaves.
public partial class Director
{
    public const string USER_PLAYTIME_KEY = "ACCUM_PLAYTIME";

    private static readonly int[] MilestoneMinutes = [8, 19, 32];

    private int prevMinutes;

    /// <summary>The day on which the reminders were last made anew.</summary>
    private DateTime remindersDay;

    protected override void OnUpdate()
    {
        if (OrrinHelper.currentState == LoginState.SessionExpired)
            return;

        CountPlayTime();
        if (Input.KeyPressed(Key.A) && Profile.IsEnableCheat && Input.TextArea == null)
            LogDailyProgress();
    }

    protected override void OnPause(bool paused)
    {
        if (paused)
            RefreshReminders();
    }

    /// <summary>Makes the reminders anew, because a player who turns to another window may stay away. Once a day is enough.</summary>
    protected override void OnFocus(bool focused)
    {
        if (!focused && InitEnd && remindersDay != Run.Clock.Now.Date)
            RefreshReminders();
    }

    protected override void OnQuit() => RefreshReminders();

    private static void RestorePlayTime() => lifetimePlayTimeSec = Preferences.Get(USER_PLAYTIME_KEY, 0f);

    private void CountPlayTime()
    {
        lifetimePlayTimeSec += Run.Clock.Delta;
        int minutes = (int)(lifetimePlayTimeSec / 60);
        if (minutes <= prevMinutes)
            return;

        Preferences.Set(USER_PLAYTIME_KEY, (float)lifetimePlayTimeSec);
        prevMinutes = minutes;
        if (MilestoneMinutes.Contains(minutes))
            SendMilestone(minutes);
    }

    private static void SendMilestone(int minutes)
    {
        string sentKey = $"PLAYTIME_LOG_SEND_CHECK_KEY_{minutes}";
        if (Preferences.Get(sentKey, 0) != 0)
            return;

        Preferences.Set(sentKey, 1);
        Preferences.Save();
        WordCustomLogger.Instance.SendEvent($"playtime_{minutes}min");
    }

    private static void LogDailyProgress() => Debugger.Error(UserDailyQuestData.Current().ToJsonStr());

    private void RefreshReminders()
    {
        remindersDay = Run.Clock.Now.Date;
        LocalPush.DeletePush();
        LocalPush.DailyRewardPush();
        LocalPush.DormantPush();
        LocalPush.WeekendPlayPush();
        EventManager.RegisterPush();
    }
}
