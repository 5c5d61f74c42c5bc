/*
 * Checks the game's rules one by one: level numbers and points, packs and cursors, swipes and
 * board positions, rewards, the weekend and what opens when. Most of them are static methods of
 * RoreZururo that read shared state, such as Root.Data, Preferences, the clock or the game mode.
 * Such tests start a bare game first and then set that state. Rules that depend only on their
 * arguments are called without a game.
 */
using System.Globalization;
using Lexiglade.Puzzle;

namespace Lexiglade.Tests.Puzzle;

public class RuleTests
{
    /// <summary>
    /// Chapters have 4, 8, 8 and then 12 levels, so level 3 of pack 2 is number 4 + 8 + 3 + 1 = 16.
    /// Points add up, with pack + 2 for a level: 4 x 2 + 8 x 3 + 4 x 4 = 48. Pack 40 comes after
    /// all 308 levels, which are worth 4816, and adds 42.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1, 2)]
    [InlineData(1, 0, 5, 11)]
    [InlineData(2, 3, 16, 48)]
    [InlineData(40, 0, 309, 4858)] // beyond the last chapter
    public void Levels_are_numbered_and_scored_through_the_chapters(int pack, int level, int number, int points)
    {
        using var game = BareGame.Start();
        Assert.Equal((number, points), (RoreZururo.GetLevel(pack, level), RoreZururo.GetPoint(pack, level)));
    }

    /// <summary>
    /// The lengths cover packs 0 to 12, and a pack beyond the last has length 0. The cursor fields
    /// hold different numbers, so a mode that read another mode's fields would fail. The weekend
    /// has no packs, and its cursor is (0, 1) here with isClearWeekend set.
    /// </summary>
    [Theory]
    [InlineData(GAME_MODE.NORMAL, "4 8 8 12 12 12 12 12 12 12 12 12 12", 1, 2)]
    [InlineData(GAME_MODE.DAILY, "31 29 31 30 31 30 31 31 30 31 30 31 0", 3, 4)]
    [InlineData(GAME_MODE.EVENT, "16 14 1 1 1 15 0 0 0 0 0 0 0", 5, 6)]
    [InlineData(GAME_MODE.WEEKEND, "0 0 0 0 0 0 0 0 0 0 0 0 0", 0, 1)]
    public void Each_mode_has_its_own_packs_and_cursor(GAME_MODE mode, string lengths, int pack, int level)
    {
        using var game = BareGame.Start();
        Root.Data.gameData.LoadContextFromJson("""
            { "currPackIndex": 1, "currLevelIndex": 2, "currDailyMonthIndex": 3, "currDailyDayIndex": 4,
              "currEventPackIndex": 5, "currEventLevelIndex": 6, "isClearWeekend": true }
            """);
        RoreZururo.gameMode = mode;
        Assert.Equal(lengths, string.Join(' ', Enumerable.Range(0, 13).Select(RoreZururo.GetPackLevelCount)));
        Assert.Equal(new LevelInfo(pack, level), RoreZururo.GetCurrLevelInfo());
    }

    /// <summary>
    /// Five answers in ten swipes leave half of them missed: 50 for a cleared level, -50 for one
    /// given up. Without swipes the result is -100, not a division by zero.
    /// </summary>
    [Theory]
    [InlineData(true, 5, 10, 50)]
    [InlineData(false, 5, 10, -50)]
    [InlineData(true, 5, 0, -100)]
    [InlineData(true, 0, 3, 100)]
    public void Quality_is_the_share_of_missed_swipes(bool cleared, int answers, int swipes, float quality) =>
        Assert.Equal(quality, RoreZururo.GetLevelQuality(cleared, answers, swipes));

    /// <summary>
    /// With 4 as the current level, 5 is simply the next one and opens for everybody. Level 6 needs
    /// a build that is not deployed, or cheats.
    /// </summary>
    [Theory]
    [InlineData(5, true, false, true)]
    [InlineData(6, true, false, false)]
    [InlineData(6, false, false, true)]
    [InlineData(6, true, true, true)]
    public void Only_testers_open_levels_ahead(int level, bool deployed, bool cheats, bool opens) =>
        Assert.Equal(opens, DefineInternal.CanOpenLevelInternal(level, 4, isEngineEditor: true, deployed, cheats));

    [Fact]
    public void The_action_of_a_fade_runs_once_for_each_graphic()
    {
        using var game = BareGame.Start();
        var thing = Canvas.Create("Thing").Owner;
        foreach (string name in new[] { "A", "B", "Hidden" })
            thing.Child(name).Add<Fill>();

        // An inactive child is left out, so three graphics give two runs. The wait is twice as
        // long as the fade.
        thing.Find("Hidden")!.Active = false;
        int runs = 0;
        RoreZururo.Fade(thing, 0, .1f, () => runs++);
        game.Wait(.2);
        Assert.Equal(2, runs);
    }

    [Fact]
    public void The_third_chapter_opens_the_daily_puzzle()
    {
        using var game = BareGame.Start();
        Root.Data.packs[1].record.state = ProgressState.Cleared;
        // An open third chapter is not enough; it must be cleared.
        Root.Data.packs[2].record.state = ProgressState.Open;
        Assert.False(RoreZururo.CheckDailyPuzzle());
        Root.Data.packs[2].record.state = ProgressState.Cleared;
        Assert.True(RoreZururo.CheckDailyPuzzle());
    }

    /// <summary>
    /// With nothing stored, the count starts at 10 for "store" and 5 for "play". The result is held
    /// between 0 and the limit: 40 becomes 10, and int.MinValue must not wrap round to a large
    /// number when one is taken off.
    /// </summary>
    [Theory]
    [InlineData("store", null, 9)]
    [InlineData("play", null, 4)]
    [InlineData("store", 0, 0)]
    [InlineData("store", 40, 10)]
    [InlineData("play", int.MinValue, 0)]
    public void Videos_count_down_within_their_limit(string place, int? stored, int left)
    {
        using var game = BareGame.Start();
        if (stored is { } count)
            Preferences.Set($"{place}_ad_reward_count", count);

        RoreZururo.RewardAdCountDown(place);
        Assert.Equal(left, Preferences.Get($"{place}_ad_reward_count", -1));
        Assert.Equal(left > 0, RoreZururo.CheckRewardPopupState(place));
    }

    /// <summary>
    /// Only one hour passes between the two checks, so it is the calendar day that counts and not a
    /// span of 24 hours.
    /// </summary>
    [Fact]
    public void The_reward_popup_stays_away_until_the_next_day()
    {
        using var game = BareGame.Start(at: "2026-03-01T23:00");
        RoreZururo.SetRewardPopupState();
        Assert.False(RoreZururo.CheckRewardPopupState("play"));
        game.Kill(at: "2026-03-02T00:00");
        Assert.True(RoreZururo.CheckRewardPopupState("play"));
    }

    /// <summary>
    /// The cases stand on both sides of each limit, 50 and 100. A record without a weekend score
    /// holds -1 and belongs to the lowest group.
    /// </summary>
    [Theory]
    [InlineData(-1, 1_000_000)]
    [InlineData(50, 1_000_000)]
    [InlineData(51, 2_000_000)]
    [InlineData(100, 2_000_000)]
    [InlineData(101, 3_000_000)]
    public void The_best_score_decides_the_league(int best, int group)
    {
        using var game = BareGame.Start();
        Root.Data.gameData.record.weekendBestScore = best;
        Assert.Equal(group, RoreZururo.GetRankingGroupIndex());
    }

    /// <summary>
    /// Days are rounded down, so one second short of two days is still "1 day left". Below one day
    /// the clock takes over, and a time already past shows as zero.
    /// </summary>
    [Theory]
    [InlineData("2.03:00:00", "2 days left")]
    [InlineData("1.23:59:59", "1 day left")]
    [InlineData("05:04:03", "05:04:03")]
    [InlineData("-00:00:01", "00:00:00")]
    public void The_week_counts_down_in_days_and_then_by_the_second(string left, string text) =>
        Assert.Equal(text, RoreZururo.FormatTimeLeft(TimeSpan.Parse(left, CultureInfo.InvariantCulture)));

    /// <summary>
    /// 10 January 2026 is a Saturday. American weeks begin on Sunday and German ones on Monday, yet
    /// the number may change only on Monday the 12th. Week 1 is here the first full week, from the
    /// 5th to the 11th, which ISO numbering would call week 2.
    /// </summary>
    [Theory]
    [InlineData("en-US")]
    [InlineData("de-DE")]
    public void Saturday_and_sunday_are_one_weekend_wherever_the_week_begins(string culture)
    {
        using var game = BareGame.Start();
        CultureInfo.CurrentCulture = new CultureInfo(culture);
        (int, bool) On(int day)
        {
            game.SetClock($"2026-01-{day}T12:00");
            return (RoreZururo.GetWeekOfYear(), RoreZururo.CheckWeekend());
        }

        Assert.Equal([(1, true), (1, true), (2, false)], new[] { On(10), On(11), On(12) });
    }

    /// <summary>
    /// Each direction owns 45 degrees, 22.5 to either side, so 22.4 is still E and 22.6 is NE. E
    /// also takes the end of the circle, from 337.5 on.
    /// </summary>
    [Theory]
    [InlineData(0, SWIPE_DIRECTION.E)]
    [InlineData(22.4, SWIPE_DIRECTION.E)]
    [InlineData(22.6, SWIPE_DIRECTION.NE)]
    [InlineData(90, SWIPE_DIRECTION.N)]
    [InlineData(135, SWIPE_DIRECTION.NW)]
    [InlineData(180, SWIPE_DIRECTION.W)]
    [InlineData(225, SWIPE_DIRECTION.SW)]
    [InlineData(270, SWIPE_DIRECTION.S)]
    [InlineData(337.4, SWIPE_DIRECTION.SE)]
    [InlineData(337.6, SWIPE_DIRECTION.E)]
    public void A_swipe_takes_the_nearest_direction_and_steps_that_way(double degrees, SWIPE_DIRECTION direction)
    {
        var (y, x) = Math.SinCos(double.DegreesToRadians(degrees));
        // Starting away from the origin shows that the difference between the points counts, not
        // the end point alone.
        Assert.Equal(direction, RoreZururo.GetSwipeDirection(Vector3.One, Vector3.One + new Vector3((float)x, (float)y, 0)));

        // The step for a direction must lead back to that direction, which keeps the two methods
        // in agreement.
        var step = RoreZururo.GetSwipeDirectionValue(direction);
        Assert.Equal(direction, RoreZururo.GetSwipeDirection(Vector3.Zero, new Vector3(step.X, step.Y, 0)));
    }

    [Theory]
    [InlineData(3, 1f)]
    [InlineData(10, .93f)]
    public void A_cell_reaches_half_a_cell_around_its_centre(int size, float rate)
    {
        using var game = BareGame.Start();
        // The scale must be set first, since the conversions between cells and positions depend on
        // the board's size.
        RoreZururo.SetLetterBlockScale(size);
        // The board is 6 units wide at rate 1: a cell measures 2 units for size 3, and .6 x .93 =
        // .558 for size 10.
        float cell = 6f / size * rate;
        var centre = RoreZururo.GetIndexToBoardPos(new Point(2, 0)) * rate;

        Assert.Equal(new Point(2, 0), RoreZururo.GetBoardIndex(centre + new Vector3(.49f, -.49f, 0) * cell, rate));
        // Just over half a cell leads to the next one on both axes. The row -1 lies off the board,
        // so the index is not clamped and callers must check it.
        Assert.Equal(new Point(3, -1), RoreZururo.GetBoardIndex(centre + new Vector3(.51f, -.51f, 0) * cell, rate));
    }
}
