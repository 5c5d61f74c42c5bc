/*
 * Checks the arithmetic from a moment to its league week and to the window within that week. Times
 * are given in UTC, while the expected starts and ends are dates on the reference clock.
 */
using System.Globalization;
using static Lexiglade.Events.FirebaseRankingDate;

namespace Lexiglade.Tests.Events;

public class RankingWeekTests
{
    // The reference clock is eight hours behind UTC.
    [Theory]
    [InlineData("2020-04-20T07:59", NotStarted, "0001-01-01", "0001-01-01")]
    [InlineData("2020-04-20T08:00", 1000, "2020-04-20", "2020-04-22")]
    [InlineData("2020-04-22T07:59", 1000, "2020-04-20", "2020-04-22")]
    [InlineData("2020-04-27T07:59", 1000, "2020-04-24", "2020-04-27")]
    [InlineData("2024-07-18T23:00", 1221, "2024-07-17", "2024-07-19")]
    public void A_moment_has_its_week_and_its_window(string utc, int week, string start, string end)
    {
        using var game = Game.StartNew(utc);
        game.SetClock(utc);

        Assert.Equal(week, GetRankingIndexByNow());
        Assert.Equal((Day(start), Day(end)), (GetRankingStartTime(week), GetRankingEndTime(week)));
    }

    [Fact]
    public void Only_the_first_window_is_stored_and_only_a_week_to_come_is_invalid()
    {
        using var game = Game.StartNew("2024-07-18T23:00");
        // Clearing the stored end makes the game store a window anew; the later call for week 1222
        // must not overwrite that of July 17 to 19.
        Preferences.SetDate(WindowEndKey, DateTime.MinValue);
        GetRankingEndTime(-1);
        GetRankingEndTime(1221);
        GetRankingEndTime(1222);

        Assert.Equal((Day("2024-07-17"), Day("2024-07-19")), (Preferences.GetDate(WindowStartKey), Preferences.GetDate(WindowEndKey)));
        Assert.Equal([true, true, false, false], new[] { 1000, 1221, 1222, int.MaxValue }.Select(IsValidRankingIndex));
    }

    private static DateTime Day(string text) => DateTime.Parse(text, CultureInfo.InvariantCulture);
}
