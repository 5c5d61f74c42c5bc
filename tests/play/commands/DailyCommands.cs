using Lexiglade.Rewards;
using Lexiglade.Shell;

namespace Lexiglade.Play;

/// <summary>A short cut past what every day brings, for a script or a test that is about something else.</summary>
public static class DailyCommands
{
    /// <summary>Today's gift has been taken, and today's mission seen and claimed. Nothing is paid for either.</summary>
    public static void PutTodayBehind()
    {
        const string Line = "DailyMissionDailyQuest";
        const int MoreThanAnyGoal = 100;

        // A mission that is under way would not look at the store again.
        var running = DailyMissionQuestInstance.IsRegistered ? DailyMissionQuestInstance.DailyQuestInstance : null;
        running?.Reset();

        // The server's day; its clock cannot be asked ahead of the start.
        var today = Run.Clock.UtcNow.AddHours(-8).Date;
        foreach (string key in (string[])[DailyGift.LastDayKey, MainPage.MissionDayKey, DailyMissionPlay.BegunDayKey])
            Preferences.SetDate(key, today);

        Preferences.SetDate($"{Line}_LASTUPDATE_KEY", today);
        Preferences.Set($"{Line}_REMAINCOUNT_KEY", MoreThanAnyGoal);
        Preferences.Set($"{Line}_CLAIMED_KEY", "1");
        Preferences.Delete(DailyMissionPlay.KeptItemsKey);
        Preferences.Save();
        running?.RefreshCurrentQuest();
    }
}
