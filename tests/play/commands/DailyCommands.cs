using Lexiglade.Rewards;
using Lexiglade.Shell;

namespace Lexiglade.Play;

/// <summary>Skips what the home page opens by itself, for a script or a test that is about something else.</summary>
public static class DailyCommands
{
    /// <summary>Marks the home page's first hints as seen, and today's gift and mission as taken.</summary>
    public static void ClearHome()
    {
        SkipFirstHints();
        PutTodayBehind();
    }

    /// <summary>Marks the hints about the daily puzzle and the teams, which come once on the home page, as seen.</summary>
    public static void SkipFirstHints()
    {
        Preferences.Set("DAILYPUZZLE_TUTORIAL_STATE", "DONE");
        Preferences.Set(CoveyPage.TutorialKey, 1);
    }

    /// <summary>Marks today's gift as taken, and today's mission as seen and claimed. Pays nothing for either.</summary>
    public static void PutTodayBehind()
    {
        const string Line = "DailyMissionDailyQuest";
        const int MoreThanAnyGoal = 100;

        // A running mission would not read the store again.
        var running = DailyMissionQuestInstance.IsRegistered ? DailyMissionQuestInstance.DailyQuestInstance : null;
        running?.Reset();

        // The day as the server counts it. The server's clock cannot be asked before the start.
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
