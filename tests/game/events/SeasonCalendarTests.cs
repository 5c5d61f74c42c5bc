/*
 * Checks the calendar side of the seasons: which one a date selects, how its remaining time is
 * worded, which level is open and when reminders and sales apply. Each test starts a game at a
 * chosen date and reads EventManager, the preferences or BlackFriday, without playing a level.
 */
using Corvella;
using Lexiglade.Events;
using Lexiglade.Puzzle;

namespace Lexiglade.Tests.Events;

public class SeasonCalendarTests
{
    /// <summary>
    /// Time runs to the midnight after the last day, and whole days are cut, not rounded: from
    /// February 12 at 19:00 to the end of the 14th are 2 days and 5 hours, shown as 2 days. Below
    /// one day a clock is shown, and a season just over stays selected with 00:00:00.
    /// </summary>
    [Theory]
    [InlineData("2026-01-20T12:00", EVENT_TYPE.VALENTINE, false, "25 days left")]
    [InlineData("2026-02-12T19:00", EVENT_TYPE.VALENTINE, true, "2 days left")]
    [InlineData("2026-02-13T00:00", EVENT_TYPE.VALENTINE, true, "2 days left")]
    [InlineData("2026-02-14T18:56:51+09:00", EVENT_TYPE.VALENTINE, true, "05:03:09")]
    [InlineData("2026-02-15T00:00:01", EVENT_TYPE.VALENTINE, false, "00:00:00")]
    [InlineData("2026-03-30T00:00", EVENT_TYPE.EASTER, true, "14 days left")]
    [InlineData("2026-05-01T00:00", EVENT_TYPE.HALLOWEEN, false, "184 days left")]
    [InlineData("2026-10-30T19:00", EVENT_TYPE.HALLOWEEN, true, "1 day left")]
    [InlineData("2026-11-01T00:00", EVENT_TYPE.CHRISTMAS, false, "55 days left")]
    [InlineData("2026-12-25T23:59", EVENT_TYPE.CHRISTMAS, true, "00:01:00")]
    public void The_day_picks_the_season_whose_levels_are_closed_as_shipped(string at, EVENT_TYPE type, bool runs, string left)
    {
        using var game = Game.StartReturning(at: at);
        game.SetClock(at);

        Assert.Equal((type, runs), (EventManager.eventInfo!.eventType, EventManager.CheckEvent()));
        Assert.Equal(left, EventManager.GetRemainDate(" left"));
        // Without opened levels even a running season yields -1, and the home page shows no event
        // button.
        Assert.Equal(-1, EventManager.GetLevelIndex());
        game.Play("gone Event 0");
    }

    /// <summary>
    /// With the first level cleared, SEQUENCE goes on to index 1, whereas DAILY counts days from
    /// February 1, so the 5th gives index 4 whatever has been cleared.
    /// </summary>
    [Theory]
    [InlineData("SEQUENCE", 1)]
    [InlineData("DAILY", 4)]
    public void The_play_type_picks_the_level(string type, int level)
    {
        using var game = Game.StartReturning(at: "2026-02-05T12:00");
        Root.Data.events[0].levels[0].SaveState(ProgressState.Cleared);
        game.Play($"season {type}", "restart");
        game.UntilFirstPage();

        Assert.Equal(level, EventManager.GetLevelIndex());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Without_a_sale_a_season_has_no_reminders_and_those_of_an_older_version_are_cancelled(bool areRemindersOn)
    {
        using var game = Game.StartReturning(at: "2026-01-31T23:00");
        var season = EventManager.eventInfo!;
        // These two are registered by hand under the older keys, whose inner space is part of the
        // key and must match for them to be cancelled.
        Alarm.Register("event_push_ valentine_start", "Lexiglade", season.startPushMessage, season.startDate.AddHours(18));
        Alarm.Register("event_push_ valentine_end", "Lexiglade", season.endPushMessage, season.endDate.AddHours(-30));
        // Seeing both reminders first is what gives their absence below a meaning.
        game.Play("reminders", "expect VALENTINE Sale is now on", "expect VALENTINE Sale ends soon");

        Root.Data.gameData.record.isNotification = areRemindersOn;
        // Leaving the game is the moment when the reminders are set up again, and the old ones
        // must go whether the player wants reminders or not.
        game.Play("unfocus", "reminders", "expect not VALENTINE");
        Assert.False(Preferences.Has("CX_ALARM_event_push_ valentine_start") || Preferences.Has("CX_ALARM_event_push_ valentine_end"));
    }

    /// <summary>
    /// The end is the midnight after the last Friday: November 29, 2024 gives the 30th, and
    /// November 30, 2029 gives December 1. The start is 15 days before it, so November 15 in 2024.
    /// </summary>
    [Theory]
    [InlineData("2024-01-01", 11, 30)]
    [InlineData("2029-01-01", 12, 1)] // the 30th is a Friday itself
    [InlineData("2023-01-01", 11, 25)]
    public void Black_Friday_ends_with_the_last_Friday_of_November(string at, int month, int day)
    {
        using var game = Game.Start(at);
        var end = new DateTime(Run.Clock.Now.Year, month, day);
        Assert.Equal((end.AddDays(-15), end), (BlackFriday.GetStartTime(), BlackFriday.GetEndTime()));
    }
}
