/*
 * Checks the timers that are kept as JSON in the preferences, the labels that count them down and
 * the date helpers beside them. Most tests start a bare App at noon on Tuesday, 10 March 2026, and
 * the expected texts and weekdays are worked out from that moment. A timer is written through
 * TimerManager and read back by its key, in some tests after a restart or with a damaged value
 * stored in its place.
 */
using System.Globalization;
using Lexiglade.Net;
using Lexiglade.Shell;
using Utility;

namespace Lexiglade.Tests.Shell;

public class TimerTests
{
    private static Game Start(string at = "2026-03-10T12:00") => Game.Start(at, app: new App());

    private static DateTime Date(string text) => DateTime.Parse(text, CultureInfo.InvariantCulture);

    [Theory]
    [InlineData("de-DE", "en-US")]
    [InlineData("th-TH", "ar-SA")]
    [InlineData("en-US", "fa-IR")]
    public void Timers_and_marks_written_in_one_culture_are_read_in_another(string written, string read)
    {
        using var game = Start();
        CultureInfo.CurrentCulture = new CultureInfo(written);
        TimerManager.SetTimer("Offer", Date("2026-04-03T05:06:07"), useServerTime: false);
        PlayerPrefsHelper.SetDidToday("Seen");

        // The restart makes the timer come back from the preferences under another culture.
        // Several of these use other calendars, so a date written or read by the current culture
        // would get the wrong year.
        game.Restart();
        CultureInfo.CurrentCulture = new CultureInfo(read);
        Assert.Equal(
            """{"startTimeString":"0001/01/01 00:00:00","destTimeString":"2026/04/03 05:06:07","useServerTime":false}""",
            Preferences.Get("Offer", ""));
        // From 10 March 12:00 to 3 April 05:06:07 are 23 days and a little over 17 hours.
        Assert.Equal("23d 17h", TimerManager.GetTimer("Offer")?.Display);
        Assert.True(PlayerPrefsHelper.GetDidToday("Seen"));
    }

    [Theory]
    [InlineData("1.02:00:00", "1d 2h", "1d 2h ")]
    [InlineData("2.00:00:00", "2d 0h", "2 Day")]
    [InlineData("12:05:00", "12h 5m", "12h 05m")]
    [InlineData("00:59:00", "59m", "59m")]
    [InlineData("00:00:30", "0m", "")]
    public void A_countdown_shows_its_largest_units(string left, string usual, string forReward)
    {
        using var game = Start();
        var timer = new Utility.Timer(Run.Clock.Now + TimeSpan.Parse(left, CultureInfo.InvariantCulture), useServerTime: true);

        Assert.Equal(usual, timer.Display);
        // The format is chosen by the time left: from two days on only the days, below that two
        // units with padded minutes, and under a minute nothing at all, where the usual display
        // says 0m.
        Assert.Equal(forReward, timer.DisplayByFormat(TimerManager.GetRewardTimeFormat(timer.Span)));
    }

    [Theory]
    [InlineData(10, 40)]
    [InlineData(-10, 30)]
    public void Added_time_lengthens_a_running_timer_and_restarts_one_that_is_done(int minutesLeft, int expected)
    {
        using var game = Start();
        TimerManager.SetTimer("Offer", Run.Clock.Now.AddMinutes(minutesLeft), useServerTime: false);
        // A timer with 10 minutes left ends up with 40. One that ended 10 minutes ago counts its
        // 30 from now, not from its old end, which would leave 20.
        TimerManager.AddTimeToTimer("Offer", 30, useServerTime: false);

        Assert.Equal(TimeSpan.FromMinutes(expected), TimerManager.GetTimer("Offer")?.Span);
    }

    [Theory]
    [InlineData("{ broken", 1)]
    [InlineData("""{"startTimeString":"0001/01/01 00:00:00","destTimeString":"soon"}""", 0)]
    [InlineData("null", 0)]
    public void An_unreadable_timer_is_none(string stored, int errors)
    {
        using var game = Start();
        // Only text that is not JSON logs an error. A date that cannot be read and a stored null
        // both give no timer without a word.
        Preferences.Set("Offer", stored);

        Assert.Null(TimerManager.GetTimer("Offer"));
        Assert.Equal(errors, game.TakeErrors().Count);
    }

    [Fact]
    public void A_shown_countdown_ends_once()
    {
        using var game = Start();
        var label = Canvas.Create("Canvas").Owner.Child("Label");
        var text = label.Add<Text>();
        int ends = 0;
        var holder = label.Add(new TimerHolder(text) { prefix = "Ends in " });
        // 61 seconds show as 1m because seconds are dropped. After 62 the label says it has
        // finished, and the callback has run once although the holder goes on being updated.
        holder.SetTimer(new(Run.Clock.Now.AddSeconds(61), false), () => ends++);
        Assert.Equal("Ends in 1m", text.Value);

        game.Wait(62);
        Assert.Equal(("Finished!", 1), (text.Value, ends));

        // A finished holder can be used again: after 1.5 of the 61 seconds, 59.5 are left, and the
        // heart format cuts them to 00:59.
        holder.SetTimer(new(Run.Clock.Now.AddSeconds(61), false), format: TimerManager.GetHeartTimeFormat);
        game.Wait(1.5);
        Assert.Equal("Ends in 00:59", text.Value);
    }

    [Fact]
    public void Coming_back_stamps_the_timers_and_the_stamp_never_goes_back()
    {
        using var game = Start("2026-03-10T12:00+09:00");
        SceneObject.Create("Clock").Add<ServerTimeManager>();
        TimerManager.SetTimer("Offer", Date("2026-04-01"), useServerTime: true);
        game.Step();

        // The second return is at 13:00, before the stamp of 15:00, so the later stamp must stay.
        // It is written in the local time of +09:00.
        foreach (string back in (string[])["2026-03-10T15:00+09:00", "2026-03-10T13:00+09:00"])
        {
            game.Play("pause", $"now {back}", "resume");
            Assert.Equal("2026/03/10 15:00:00", Preferences.Get("Offer_START", ""));
        }
    }

    [Theory]
    [InlineData("2026-03-08", "2026-03-09", false)] // Sunday and Monday
    [InlineData("2026-03-09", "2026-03-15T23:59", true)]
    [InlineData("1999-06-01", "1999-06-01", false)]
    public void A_week_runs_from_Monday_to_Sunday(string a, string b, bool same) =>
        Assert.Equal(same, TimeHelper.AreDatesAreInTheSameWeek(Date(a), Date(b)));

    [Theory]
    [InlineData(DayOfWeek.Tuesday, "2026-03-17", "2026-03-10")]
    [InlineData(DayOfWeek.Wednesday, "2026-03-11", "2026-03-11")]
    [InlineData(DayOfWeek.Sunday, "2026-03-15", "2026-03-15")]
    [InlineData(DayOfWeek.Monday, "2026-03-16", "2026-03-09")]
    public void Weekdays_as_seen_from_a_Tuesday(DayOfWeek day, string next, string thisWeek)
    {
        using var game = Start();

        // The next Tuesday seen from a Tuesday is a week away and not today, while the Tuesday of
        // this week is today.
        Assert.Equal(Date(next), TimeHelper.GetNextDateTo(day, useServerTime: true));
        // The week starts on Monday, so its Monday is yesterday, the 9th, and its Sunday is still
        // to come, on the 15th.
        Assert.Equal(Date(thisWeek), TimeHelper.GetCurrentWeekDateTime(useServerTime: true, day));
    }
}
