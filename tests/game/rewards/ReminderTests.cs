/*
 * Tests which reminders wait, when they fall due and what cancels them. A test starts a simulated
 * game at a chosen time, moves it through pauses, kills and restarts or calls LocalPush and Alarm
 * directly, and then compares the waiting list, the stored preferences or the notifications shown
 * outside. Many cases sit on both sides of a boundary, such as 10:59 and 11:00, so the exact times
 * matter.
 */
using Corvella;
using Lexiglade.Device;
using Lexiglade.Events;
using Lexiglade.Puzzle;
using Lexiglade.Rewards;
using Lexiglade.Tests.PlatformCore;

namespace Lexiglade.Tests;

public class ReminderTests
{
    /// <summary>
    /// The format has no month, so "Tue 7" after "Tue 31" is a day in April. The invariant culture
    /// keeps the English day names on every machine.
    /// </summary>
    private static string Dates =>
        string.Join(", ", Reminders.Waiting.Select(each => FormattableString.Invariant($"{each.Date:ddd d H:mm}")));

    /// <summary>
    /// The reminders go by local time, so two zones 25 hours apart must give the same dates. 14 and
    /// 15 March are a Saturday and a Sunday, hence the step from Fri 13 to Mon 16.
    /// </summary>
    [Theory]
    [InlineData("-11:00")]
    [InlineData("+14:00")]
    public void The_first_week_skips_the_weekend_and_keeps_its_dates(string zone)
    {
        using var game = Game.StartNew(at: $"2026-03-11T13:00{zone}");
        Assert.Equal("Thu 12 11:00, Fri 13 11:00, Mon 16 11:00, Wed 18 11:00", Dates);

        // At 13:00 on the 12th that day's 11:00 reminder has passed. The new start must keep the
        // other three dates and not count a week afresh.
        game.Kill(at: $"2026-03-12T13:00{zone}");
        game.UntilFirstPage();
        Assert.Equal("Fri 13 11:00, Mon 16 11:00, Wed 18 11:00", Dates);

        // The player switches the reminders off and on again.
        LocalPush.UnregisterDailyPush();
        Assert.Equal("", Dates);
        LocalPush.RegisterDailyPush();
        Assert.Equal("Fri 13 11:00, Mon 16 11:00, Wed 18 11:00", Dates);
    }

    /// <summary>
    /// One minute decides: a start at 10:59 on Thursday removes the key of push3, while a start at
    /// 11:00 leaves it. The key of push2 stays in both cases.
    /// </summary>
    [Theory]
    [InlineData("2026-03-12T10:59", false)]
    [InlineData("2026-03-12T11:00", true)]
    public void A_start_in_the_morning_cancels_a_reminder_of_the_first_week(string at, bool stays)
    {
        using var game = Game.StartReturning(at: "2026-03-09T12:00");
        game.Restart(at);
        game.UntilFirstPage();
        Assert.Equal((stays, true), (Preferences.Has("CX_ALARM_Daily_push3"), Preferences.Has("CX_ALARM_Daily_push2")));
    }

    /// <summary>
    /// The game starts on 10 March, and the first reminder falls due at 11:00 on the 11th. "wait 2"
    /// carries the second case from 10:59:59 past that moment; in the last case the player switches
    /// reminders off before leaving.
    /// </summary>
    [Theory]
    [InlineData("unfocus|now 2026-03-11T11:00", "☀Start your day with Lexiglade☀")]
    [InlineData("pause|now 2026-03-11T10:59:59|wait 2", "☀Start your day with Lexiglade☀")]
    [InlineData("pause|now 2026-03-12T11:30|wait 1", "✨Stay sharp✨ by playing Lexiglade!")] // the newest of three
    [InlineData("kill|wait 3|unfocus|now 2026-03-11T11:00", "☀Start your day with Lexiglade☀")]
    [InlineData("unfocus|now 2026-03-11T10:59|wait 1", null)]
    [InlineData("now 2026-03-11T11:00|unfocus|wait 1", null)]
    [InlineData("pause|resume|tap Setting|wait .3|tap Noti|unfocus|now 2026-03-11T18:00", null)]
    public void A_reminder_shows_once_and_only_to_a_player_who_is_away_and_wants_it(string moves, string? shown)
    {
        using var game = Game.StartReturning();
        game.Play(moves.Split('|'));
        // A second run that loses focus must add nothing. The next line compares the whole list,
        // so a repeated notification would fail it.
        game.Play("kill", "wait 3", "unfocus", "wait 1");
        Assert.Equal(shown == null ? [] : [("Lexiglade", shown)], game.Outside.Notifications);
    }

    [Fact]
    public void What_passed_while_the_game_was_closed_is_dropped()
    {
        using var game = Game.StartReturning();
        // The reminder of 11 March falls due while the game is closed. Losing focus on the 12th
        // must not show it late.
        game.Restart(at: "2026-03-12T12:00");
        game.UntilFirstPage().Play("unfocus", "wait 1");
        Assert.Empty(game.Outside.Notifications);
    }

    [Theory]
    [InlineData("pause", true)]
    [InlineData("pause", false)]
    [InlineData("unfocus", true)]
    public void Leaving_always_notes_the_day_but_reminds_only_a_player_who_wants_it(string leave, bool on)
    {
        using var game = Game.StartReturning();
        Root.Data.gameData.record.isNotification = on;
        game.Play(leave);
        // The day is stored as its midnight, whether reminders are on or off. The reminder for
        // 18:00 on the following day waits only when they are on.
        Assert.Equal((on, "03/10/2026 00:00:00"), (Dates.Contains("Wed 11 18:00"), Preferences.Get("WELCOMEBACK_DAY", "")));
    }

    /// <summary>
    /// Only 13 February is refused; the days just before and after it register the gift's reminder
    /// as usual.
    /// </summary>
    [Theory]
    [InlineData("2026-02-12T12:00", true)]
    [InlineData("2026-02-13T12:00", false)]
    [InlineData("2026-02-14T12:00", true)]
    public void Around_a_seasons_end_the_gift_is_not_reminded_of(string at, bool registered)
    {
        using var game = Game.StartReturning(at: at);
        LocalPush.DailyRewardPush();
        Assert.Equal(registered, Preferences.Has("CX_ALARM_Daily_reward"));
    }

    [Theory]
    [InlineData(308, true)]
    [InlineData(309, false)] // no level is left
    public void The_next_puzzle_is_named_only_if_it_is_not_cleared(int level, bool isNamed)
    {
        using var game = Game.StartReturning(level);
        // Any stops at the first try that names the puzzle. Level 308 therefore needs one hit in
        // up to 40 tries, while 309 needs all 40 to miss.
        Assert.Equal(isNamed, Enumerable.Range(0, 40).Any(_ =>
        {
            LocalPush.DailyRewardPush();
            return Reminders.Waiting.Any(each => each.Text.Contains("today’s puzzle"));
        }));
    }

    [Theory]
    [InlineData("READY", "Your welcome gift is ready")]
    [InlineData("DONE", "Refresh your mind")]
    public void Comeback_reminders_come_only_while_the_calendar_holds_no_season(string gift, string afterTwoWeeks)
    {
        using var game = Puzzle.BareGame.Start();
        Preferences.Set("WELCOMEBACK_STATE", gift);
        LocalPush.DormantPush();
        // Counted from Tuesday 10 March, these are 3, 7, 14, 21 and 28 days. Index 2 is thus the
        // reminder after two weeks, whose text depends on the state of the gift.
        Assert.Equal("Fri 13 18:00, Tue 17 18:00, Tue 24 18:00, Tue 31 18:00, Tue 7 18:00", Dates);
        Assert.Contains(afterTwoWeeks, Reminders.Waiting[2].Text);

        // Until here no event calendar was set up. Once it is, the same call must register
        // nothing; DeletePush first clears the five from above, which would otherwise still wait.
        EventManager.Init();
        LocalPush.DeletePush();
        LocalPush.DormantPush();
        Assert.Empty(Reminders.Waiting);
    }

    /// <summary>
    /// 6 June 2024 is a Thursday. The opening is announced for Friday 18:00 and the results for
    /// Monday 10:00, the latter only with a best score above 0. On Saturday the next opening is not
    /// yet announced, on Sunday it is.
    /// </summary>
    [Theory]
    [InlineData("2024-06-06T20:00", 5, "Fri 7 18:00, Mon 10 10:00")]
    [InlineData("2024-06-06T20:00", 0, "Fri 7 18:00")]
    [InlineData("2024-06-08T20:00", 5, "Mon 10 10:00")]
    [InlineData("2024-06-09T20:00", 5, "Mon 10 10:00, Fri 14 18:00")]
    public void The_league_reminds_of_its_opening_and_those_who_played_of_its_results(string at, int best, string dates)
    {
        using var game = Game.StartReturning(level: 30, at: at);
        // Clears what the start itself may have registered, so that Dates holds the league's
        // reminders alone.
        Alarm.AllUnregister();
        Root.Data.gameData.record.weekendBestScore = best;
        LocalPush.WeekendPlayPush();
        Assert.Equal(dates, Dates);
    }

    [Fact]
    public void Keys_take_the_smallest_free_index_and_a_later_run_can_cancel_them()
    {
        using var game = BarePlatform.Start();
        foreach (string key in (string[])["a", "b", "c"])
            Alarm.Register(key, "T", key, 1);

        game.Kill();
        // The keys a, b and c hold the indexes 0, 1 and 2. Cancelling b after a new start frees 1,
        // which c then takes when it is registered again.
        Alarm.Unregister("b");
        Alarm.Register("c", "T", "again", .5);
        // A time in the past is refused and leaves the earlier reminder of the same key in place:
        // a keeps its index 0 and its text.
        Alarm.Register("a", "T", "too late", Run.Clock.Now.AddSeconds(-1));
        Assert.Equal(
            """[{"key":"CX_ALARM_a","index":0,"title":"T","msg":"a"},{"key":"CX_ALARM_c","index":1,"title":"T","msg":"again"}]""",
            Preferences.Get("Alarm", ""));
        // A number as the last argument counts hours from now: from 12:00, .5 gives 12:30 and 1
        // gives 13:00.
        Assert.Equal("Tue 10 12:30, Tue 10 13:00", Dates);

        Alarm.AllUnregister();
        Assert.Equal((0, "", "[]", false), (Alarm.AlarmCount, Dates, Preferences.Get("Alarm", ""), Preferences.Has("CX_ALARM_a")));
    }

    [Theory]
    [InlineData("[{ broken")]
    [InlineData("[null]")]
    [InlineData("")]
    public void An_unreadable_list_counts_as_empty_and_its_keys_cancel_no_new_reminder(string text)
    {
        using var game = BarePlatform.Start();
        Alarm.Register("old", "T", "old", 1);
        Alarm.Register("older", "T", "older", 1);
        Preferences.Set("Alarm", text);
        game.Restart();
        Alarm.Register("new", "T", "new", 2);
        // With an empty list, "new" gets the smallest index, 0, which "old" had before. Cancelling
        // "old" must not reach "new" through that index.
        Alarm.Unregister("old");
        Assert.Equal("new", Assert.Single(Reminders.Waiting).Text);
        Assert.Contains(game.TakeLog(), line => line.Text.Contains("unreadable"));
    }
}
