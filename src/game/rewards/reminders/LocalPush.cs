using Corvella;
using Lexiglade.Device;
using Lexiglade.Events;
using Lexiglade.Puzzle;
using Lexiglade.Rankings;
using Lexiglade.Shell;
using Q7RPlatform.Core;

namespace Lexiglade.Rewards;

/// <summary>Schedules the reminders to play the game.</summary>
public static class LocalPush
{
    public const string Title = "Lexiglade";

    /// <summary>The device's day on which the player last left the game.</summary>
    public const string LastSeenKey = "WELCOMEBACK_DAY";

    private const string FirstWeekKey = "Daily_Push_Check";
    private const string RewardId = "Daily_reward", LeagueOpensId = "Weekend_Play_1", LeagueResultsId = "Weekend_Play_2";
    private const int MorningHour = 11, EveningHour = 18, ResultsHour = 10;

    private static (int Day, string Message)[] FirstWeek =>
    [
        (1, "☀Start your day with Lexiglade☀"),
        (2, "✨Stay sharp✨ by playing Lexiglade!"),
        (3, "Activate your brain with Lexiglade!"),
        (5, "Find the daily glade✨✨ and start your day!"),
        (7, "✨The Simplest Way to Keep Your Brain Sharp✨"),
    ];

    /// <summary>The reminders for a player who stays away. The later ones have another text if a welcome gift is waiting.</summary>
    /// <remarks>
    /// These reminders are only for a time without a season. Every month belongs to a season, so the game schedules them only for a player
    /// who leaves while it starts.
    /// </remarks>
    private static (int Day, string Message, string? WithGift)[] Comeback =>
    [
        (3, "⏰Don’t forget to exercise your brain⏰ Play now!", null),
        (7, "Train your brain and find the glade✨✨", null),
        (14, "⭐Refresh your mind with Lexiglade!⭐", "❤Surprise! Your welcome gift is ready! ❤"),
        (21, "Come back to find more words with us❣", "☘Don’t miss the chance to get your Welcome gift!"),
        (28, "⭐Light up your brain with Lexiglade!⭐", "\u200DNew puzzles and big rewards are waiting for you!"),
    ];

    private static Data.GameData.Record Progress => Root.Data.gameData.record;
    private static DateTime Today => Run.Clock.Now.Date;
    private static DateTime InstallDay => Run.Clock.ToLocal(Profile.InstallTime).Date;

    /// <summary>Lets the player's setting decide whether reminders appear, also those that are registered already.</summary>
    public static void Install() => Reminders.Install(areWanted: () => Director.InitEnd && Progress.isNotification);

    /// <summary>Schedules the reminders of the first week, once after the installation.</summary>
    public static void DailyPush()
    {
        if (!Progress.isNotification || Preferences.Get(FirstWeekKey, 0) != 0)
            return;

        Preferences.Set(FirstWeekKey, 1);
        RegisterFirstWeek(Today);
    }

    public static void RegisterDailyPush() => RegisterFirstWeek(InstallDay);

    public static void UnregisterDailyPush()
    {
        foreach (var (day, _) in FirstWeek)
            Alarm.Unregister(FirstWeekId(day));
    }

    /// <summary>Cancels today's reminder of the first week if the player starts the game before it appears.</summary>
    public static void DailyPushDelete()
    {
        int days = (Today - InstallDay).Days;
        if (Run.Clock.Now.Hour < MorningHour && FirstWeek.Any(each => each.Day == days))
            Alarm.Unregister(FirstWeekId(days));
    }

    public static void DailyRewardPush()
    {
        if (!Progress.isNotification)
            return;

        // The last day of a seasonal event has no reminder of the gift.
        var time = Today.AddDays(1).AddHours(EveningHour);
        if (EventManager.eventInfo is { } season && (season.endDate - time.AddHours(6)).Days == 0)
            return;

        // The player may have cleared the next puzzle before: during replays, and when no level is left.
        var next = Root.Data.packs.ElementAtOrDefault(Progress.currPackIndex)?.levels.ElementAtOrDefault(Progress.currLevelIndex);
        string[] messages =
        [
            "Don't miss out on your Daily Reward✔",
            .. next is { record.state: not ProgressState.Cleared } ? (string[])[$"Come and play today’s puzzle: {next.clue}"] : [],
            "Make your mind sharper in only 5 minutes! Play now!",
            "✨Play to activate your brain now✨",
        ];
        Alarm.Register(RewardId, Title, Run.Random.Pick(messages), time);
    }

    public static void DormantPush()
    {
        // Note the day even if reminders are off. Otherwise a player who comes every day would be welcomed back after two weeks.
        // Keep the old day while the welcome gift is due. Otherwise a player who leaves the game before taking the gift would lose it.
        if (!WelcomeBackPopup.IsDue)
            Preferences.Set(LastSeenKey, DateTimeCustomExtension.ToExactString(Today));

        if (!Progress.isNotification || EventManager.eventInfo != null)
            return;

        bool giftWaits = Preferences.Get(WelcomeBackPopup.StateKey, "READY") == "READY";
        foreach (var (day, message, withGift) in Comeback)
            Alarm.Register(ComebackId(day), Title, giftWaits ? withGift ?? message : message, Today.AddDays(day).AddHours(EveningHour));
    }

    public static void WeekendPlayPush()
    {
        if (!Progress.isNotification || WeekendEventMigrationHelper.IsShownNotice || FirebaseRanking.GetRankingIndex() < 0)
            return;

        var today = ServerTimeRef.GetServerTime().Date;
        int toFriday = DayOfWeek.Friday - today.DayOfWeek;
        if (toFriday > 0)
        {
            Alarm.Register(LeagueOpensId, Title, "⏰It’s PICTO SPRINT time! Come and compete with other players!",
                today.AddDays(toFriday).AddHours(EveningHour));
        }

        if (!RoreZururo.CheckWeekendMode() || Progress.weekendBestScore <= 0)
            return;

        int toMonday = today.DayOfWeek == DayOfWeek.Sunday ? 1 : 8 - (int)today.DayOfWeek;
        Alarm.Register(
            LeagueResultsId, Title, "⭐The results are out! The winner goes to...", today.AddDays(toMonday).AddHours(ResultsHour));
    }

    /// <summary>Cancels the reminders that are scheduled again each time the player leaves the game.</summary>
    public static void DeletePush()
    {
        foreach (string id in (string[])[RewardId, .. Comeback.Select(each => ComebackId(each.Day)), LeagueOpensId, LeagueResultsId])
            Alarm.Unregister(id);
    }

    private static string FirstWeekId(int day) => FormattableString.Invariant($"Daily_push{day}");
    private static string ComebackId(int day) => FormattableString.Invariant($"Dormant_{day}");

    private static void RegisterFirstWeek(DateTime from)
    {
        foreach (var (day, message) in FirstWeek)
        {
            var time = from.AddDays(day).AddHours(MorningHour);
            if (time.DayOfWeek is not (DayOfWeek.Saturday or DayOfWeek.Sunday))
                Alarm.Register(FirstWeekId(day), Title, message, time);
        }
    }
}
