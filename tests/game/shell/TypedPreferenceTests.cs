/*
 * Checks the typed helper over the raw preferences: counts that belong to a day or a week, values
 * it keeps in a cache, and marks that hold for a span of time. Each test fixes what is stored and,
 * where time matters, the clock.
 */
using Lexiglade.Shell;

namespace Lexiglade.Tests.Shell;

public class TypedPreferenceTests
{
    [Theory]
    [InlineData("2026-03-10T23:59", 3, 7)]
    [InlineData("2026-03-11T00:00", 0, 7)]
    [InlineData("2026-03-16T00:00", 0, 0)]
    public void Counts_start_anew_with_their_day_or_week(string asked, int today, int thisWeek)
    {
        using var game = Game.Start("2026-03-10T12:00", app: new App());
        PlayerPrefsHelper.AddCountToday("Day", 3);
        // Reading a count with a default also stores it, which is why 7 comes back after the
        // restart. 16 March is a Monday and begins a new week.
        PlayerPrefsHelper.GetCountThisWeek("Week", 7);
        game.Restart(asked);

        Assert.Equal((today, thisWeek), (PlayerPrefsHelper.GetCountToday("Day"), PlayerPrefsHelper.GetCountThisWeek("Week")));
    }

    [Fact]
    public void A_cached_value_follows_only_the_helpers_own_writes()
    {
        using var game = Game.Start(app: new App());
        // The default of 4 goes into the cache, so the later raw write of 5 is seen only by a read
        // without it.
        Assert.Equal(4, PlayerPrefsHelper.GetInt("Key", 4, checkCache: true));

        Preferences.Set("Key", 5);
        Assert.Equal((4, 5), (PlayerPrefsHelper.GetInt("Key", 9, checkCache: true), PlayerPrefsHelper.GetInt("Key")));

        PlayerPrefsHelper.SetInt("Key", 6);
        Assert.Equal(6, PlayerPrefsHelper.GetInt("Key", checkCache: true));
    }

    [Theory]
    [InlineData("2026/03/10 11:30:00", true)]
    [InlineData("2026-03-10T11:30:00.0000000", true)]
    [InlineData("2026/03/10 11:00:00", false)]
    [InlineData("9999/12/31 23:59:59", true)]
    [InlineData("never", false)]
    public void A_mark_holds_for_its_span(string stored, bool holds)
    {
        using var game = Game.Start("2026-03-10T12:00", app: new App());
        Preferences.Set("Mark", stored);

        // At exactly one hour the mark no longer holds. One in the future does, and one that
        // cannot be read does not.
        Assert.Equal(holds, PlayerPrefsHelper.GetDidWithinTime("Mark", TimeSpan.FromHours(1)));
    }
}
