/*
 * Checks that progress in the daily puzzles and the yearly event is kept apart for each year.
 * Solve fills the store with progress, and the tests then restart the game at other times and read
 * the records again. Each restart has to reach the first page before anything is read. The levels
 * come from fixed places in Root.Data, so the same level shows another state when the year
 * changes.
 */
using Lexiglade.Events;
using Lexiglade.Puzzle;

namespace Lexiglade.Tests.Puzzle;

public class YearlyProgressTests
{
    /// <summary>
    /// Looked up at each use, so that a check after a restart does not read a level object from
    /// before it.
    /// </summary>
    private static Data.Level NewYearsEve => Root.Data.daily[11].levels[30];
    private static Data.Level Unfinished => Root.Data.daily[11].levels[0];

    [Fact]
    public void Each_year_keeps_its_days_season_levels_and_milestones()
    {
        using var game = Game.StartReturning(at: "2026-12-20T12:00");
        Solve();
        // Going back to 2026 after each wrong year shows that the visit, even to 1970, has not
        // overwritten the real progress.
        foreach (string wrong in (string[])["2031-12-20T12:00", "1970-12-20T12:00", "2027-12-20T12:00"])
        {
            AssertNew(wrong);
            AssertSolved("2026-12-20T12:00");
        }

        // The year is that of the player's local time: a minute after this, at the same offset,
        // the new year begins empty.
        AssertSolved("2026-12-31T23:59+09:00");
        AssertNew("2027-01-01T00:00+09:00");
        // Open differs from the Locked of an untouched year, so the last check can tell that 2027
        // was stored and brought back.
        NewYearsEve.SaveState(ProgressState.Open);
        // 05:01 at -10:00 is 15:01 UTC, and midnight at +09:00 was 15:00 UTC. Time has moved on,
        // yet the local year is 2026 again.
        AssertSolved("2026-12-31T05:01-10:00"); // a minute later, for a player who has flown to the east
        game.Restart("2027-01-02T12:00");
        game.UntilFirstPage();
        Assert.Equal(ProgressState.Open, NewYearsEve.record.state);

        void AssertNew(string at)
        {
            game.Restart(at);
            game.UntilFirstPage();
            Assert.Equal((ProgressState.Locked, 0), (NewYearsEve.record.state, Unfinished.record.bonusWordList.Count));
            Assert.All(Root.Data.events[5].levels, level => Assert.Equal(ProgressState.Locked, level.record.state));
        }

        void AssertSolved(string at)
        {
            game.Restart(at);
            game.UntilFirstPage();
            Assert.Equal((ProgressState.Cleared, "FERN"), (NewYearsEve.record.state, Assert.Single(Unfinished.record.bonusWordList)));
            Assert.True(EventManager.CheckClear());
            // Nothing is owed because Solve has marked all four milestones as paid. If those marks
            // were lost with the year, they would be paid twice.
            Assert.Empty(Milestones.PayOwed(EventManager.eventInfo!, 15));
        }
    }

    /// <summary>The store is written as it was before the progress of other years was kept.</summary>
    [Theory]
    [InlineData(2026, "2026-12-20", true)]
    [InlineData(2030, "2026-12-20", true)] // one start with the clock ahead, and then a year's play
    [InlineData(2025, "2026-12-20", false)]
    public void An_older_store_belongs_to_its_year_or_to_this_one(int noted, string at, bool isOfThisYear)
    {
        using var game = Game.StartReturning(at: at + "T12:00", before: () =>
        {
            Solve();
            // A noted year equal to or later than the current one gives the progress to 2026; an
            // earlier one, such as 2025, does not. Even with 2030 noted, a later start in 2030
            // finds nothing solved.
            Preferences.Set("DAILY_LastDay", $"03/01/{noted} 00:00:00");
            Preferences.Set("Event_LastYear", noted);
        });

        Assert.Equal((isOfThisYear, isOfThisYear), AreSolved(null));
        Assert.Equal((false, false), AreSolved("2027-12-20T12:00"));
        Assert.Equal((false, false), AreSolved("2030-12-20T12:00"));
        Assert.Equal((isOfThisYear, isOfThisYear), AreSolved("2026-12-21T12:00"));

        (bool Day, bool Season) AreSolved(string? later)
        {
            game.Restart(later);
            game.UntilFirstPage();
            return (NewYearsEve.record.state == ProgressState.Cleared, Root.Data.events[5].levels[0].record.state == ProgressState.Cleared);
        }
    }

    [Fact]
    public void An_unfinished_board_belongs_to_its_year()
    {
        using var game = Game.StartReturning(at: "2026-12-31T12:00");
        game.Play("open 11 30 daily", "find reach", "restart", "open 11 29 daily", "find " + Root.Data.daily[11].levels[29].answers[0]);
        // The tuple is evaluated from left to right, so 2027 is opened first and 2026 must survive
        // that visit, as well as the other board played in between.
        Assert.Equal((0, 1), (FoundAt("2027-12-31T12:00"), FoundAt("2026-12-31T12:00")));

        // Splitting at n marks gives n + 1 pieces, hence the minus one.
        int FoundAt(string at) => game.Play($"now {at}", "restart", "open 11 30 daily", "level").Split("[x]").Length - 1;
    }

    [Fact]
    public void Only_the_years_that_were_left_last_are_kept()
    {
        using var game = BareGame.Start();
        for (int year = 2020; year < 2040; year++)
        {
            game.Restart(at: $"{year}-05-05T12:00");
            RoreZururo.InitDailyPuzzleData();
            NewYearsEve.SaveState(ProgressState.Cleared);
        }

        // The loop ends in 2039, which is the current year and not among the others. Of the 19
        // years left behind, the five from 2034 to 2038 remain.
        Assert.Equal(Enumerable.Range(2034, 5), RoreZururo.DailyYears.Others.Select(each => each.Year));
    }

    /// <summary>New Year's Eve, a bonus word on another day, and the whole Christmas event with its milestones.</summary>
    private static void Solve()
    {
        Unfinished.record.bonusWordList.Add("FERN");
        Unfinished.SaveContext();
        NewYearsEve.SaveState(ProgressState.Cleared);
        Array.ForEach(Root.Data.events[5].levels, level => level.SaveState(ProgressState.Cleared));
        for (int i = 0; i < 4; i++)
            Preferences.Set($"EVENT_MILESTONE_PAID_CHRISTMAS_{i}", 1);
    }
}
