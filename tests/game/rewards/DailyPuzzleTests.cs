/*
 * Drives a running game through the daily puzzle and its calendar, then checks coins, boosters,
 * popups and logged events. Two starting points matter: AtHome leaves the number of cleared days
 * to the test, while InCalendar clears today as well, and that decides whether Daily leads to the
 * puzzle or to the calendar. From an uncleared day, ClearToday and then ReturnToCalendar walk the
 * path to a prize. Wallet, pages and progress are static state shared with the running game, so
 * tests read them directly, and Kill followed by UntilFirstPage shows what was really saved.
 */
using Lexiglade.Puzzle;
using Lexiglade.Rewards;
using Lexiglade.Store;
using Lexiglade.Tests.Ads;
using Lexiglade.Tests.Puzzle;
using Tessel;
using static Lexiglade.Tests.Puzzle.Playing;

namespace Lexiglade.Tests;

public class DailyPuzzleTests
{
    private const string Calendar = "DailyPuzzlePopup";

    /// <summary>
    /// Coins come first, then the "board" and "answer" counts, so "200 1 1" means 200 coins and one
    /// of each booster.
    /// </summary>
    private static string Goods => $"{Coins} {Wallet.GetItemCount("board")} {Wallet.GetItemCount("answer")}";
    private static string? Popup => TZLPopupManager.CurrentPopup?.Name;

    /// <summary>A player on the home page who has cleared so many days from the first of this month on.</summary>
    private static Game AtHome(string at, int clearedDays, int coins = 100) => Game.StartReturning(level: 40, coins, at, () =>
    {
        SkipLessons();
        // Has to precede ClearDays, which walks the month's levels in Root.Data.daily.
        RoreZururo.InitDailyPuzzleData();
        ClearDays(clearedDays);
    });

    private static void ClearDays(int count)
    {
        // The month is taken from the game's clock at the time of the call, and the levels are in
        // day order, so a count of 3 clears the 1st to the 3rd. Zero clears nothing.
        foreach (var puzzle in Root.Data.daily[Run.Clock.LocalDate.Month - 1].levels.Take(count))
        {
            puzzle.record.state = ProgressState.Cleared;
            puzzle.SaveContext();
        }
    }

    private static Game InCalendar(string at, int coins = 100)
    {
        // The day of the month doubles as the number of cleared days: starting on the 2nd clears
        // the 1st and the 2nd. With today cleared, Daily opens the calendar instead of the puzzle.
        var game = AtHome(at, clearedDays: DateTime.Parse(at, System.Globalization.CultureInfo.InvariantCulture).Day, coins);
        game.Play("tap Daily", $"until {Calendar}", "wait .3");
        return game;
    }

    /// <summary>
    /// Needs a today that is not yet cleared; otherwise Daily opens the calendar and the wait for
    /// PlayPage cannot end.
    /// </summary>
    private static void ClearToday(Game game)
    {
        game.Play("tap Daily", "until PlayPage", "wait 1");
        game.ClearLevel();
    }

    /// <summary>
    /// Follows ClearToday, since it begins at the result's Next button. It returns as soon as
    /// Cleared appears, while the prize may still be unpaid, so callers wait further before they
    /// look at coins.
    /// </summary>
    private static void ReturnToCalendar(Game game) => game.Play("until Next", "wait .5", "tap Next", $"until {Calendar}/Cleared");

    /// <summary>
    /// Starting from 100 coins, the video adds 25 and the purchase adds 200. In the buying case the
    /// final popup must be the calendar itself, which shows that no video offer was laid over it.
    /// </summary>
    [Theory]
    [InlineData(false, 125)]
    [InlineData(true, 300)]
    public void The_calendars_shop_is_followed_by_a_video_unless_something_was_bought(bool buys, int coins)
    {
        using var game = InCalendar("2026-03-02T12:00");
        game.Play($"tap {Calendar}/CoinBar", "until NewShopPopup", "wait .3");
        if (buys)
            game.Play("tap 200coins", "until StoreSheet", "wait .5", "tap StoreSheet/Buy", "wait 2.5");

        game.Play("key escape", "wait .5");
        if (!buys)
        {
            game.Play("tap Watch");
            game.WatchRiddle();
            game.Play("gone RewardPopup");
        }

        game.Play($"text {Calendar}/CoinBar", $"expect {coins}");
        Assert.Equal((Calendar, coins), (Popup, Coins));
    }

    [Theory]
    [InlineData(2, "100 0 0", null)]
    [InlineData(3, "115 0 0", "v2=15")]
    [InlineData(9, "150 0 0", "v2=50")]
    [InlineData(21, "300 0 0", "v2=200")]
    public void A_milestone_pays_when_the_clear_reaches_it(int day, string goods, string? logged)
    {
        // One day short of the milestone, so that clearing today is what reaches it.
        using var game = AtHome($"2026-04-{day:00}T10:00", clearedDays: day - 1);
        ClearToday(game);
        ReturnToCalendar(game);
        game.Play("wait 4", $"text {Calendar}/CoinBar/Coins", $"expect {goods.Split(' ')[0]}");
        game.Play($"tree {Calendar}", $"expect not Milestone{day}/");

        Assert.Equal(goods, Goods);
        // The third word of the logged event holds the amount, as in "v2=15" on day 3. With
        // nothing logged there is no third word and ElementAtOrDefault gives null, which day 2
        // expects.
        Assert.Equal(logged, game.Happened("Get_Coin").Split(' ').ElementAtOrDefault(2));
    }

    /// <summary>
    /// Month lengths of 30, 28 and, in a leap year, 29 days. The gift adds 100 coins and one of
    /// each booster to the starting 100 coins.
    /// </summary>
    [Theory]
    [InlineData("2026-04-30T10:00", 29)]
    [InlineData("2026-02-28T10:00", 27)]
    [InlineData("2028-02-29T10:00", 28)]
    public void The_last_day_of_a_month_opens_its_gift(string at, int clearedDays)
    {
        using var game = AtHome(at, clearedDays);
        ClearToday(game);
        ReturnToCalendar(game);
        game.Play("until Claim", "wait .3");
        Assert.Equal("200 1 1", Goods);

        // Goods are compared before and after the gift is closed, so closing it must not pay a
        // second time.
        game.Play("key escape", "key escape", "gone MonthPrize", "until GiftBox/Cleared", $"text {Calendar}/CoinBar/Coins", "expect 200");
        Assert.Equal(("200 1 1", Calendar), (Goods, Popup));
    }

    [Theory]
    [InlineData(-1)] // on the puzzle's result
    [InlineData(.2)] // under the stamp
    [InlineData(2)] // among the flying coins
    public void A_prize_is_paid_once_wherever_the_game_is_killed(double secondsInCalendar)
    {
        using var game = AtHome("2026-04-09T10:00", clearedDays: 8);
        ClearToday(game);
        if (secondsInCalendar >= 0)
        {
            ReturnToCalendar(game);
            game.Wait(secondsInCalendar);
        }

        // The second round catches a prize that is paid again at each start: day 9 pays 50 once,
        // so both rounds must read 150.
        for (int i = 0; i < 2; i++)
        {
            game.Kill();
            game.UntilFirstPage().Wait(5);
            Assert.Equal(150, Coins);
        }
    }

    [Fact]
    public void A_prize_that_is_still_owed_is_paid_before_the_next_one()
    {
        using var game = AtHome("2026-04-09T10:00", clearedDays: 3);
        // Three cleared days earn the 15 coins of day 3, which stay owed because no calendar is
        // open to pay them. Earning again at nine days pays those first: 100 + 15 = 115, with the
        // 50 of day 9 still outstanding.
        DailyPrize.Earn(month: 4);
        ClearDays(9);
        DailyPrize.Earn(month: 4);
        Assert.Equal((115, 1), (Coins, DailyPrize.Owed));
    }

    [Fact]
    public void The_month_cannot_be_turned_under_a_celebration_and_closing_keeps_the_prize()
    {
        using var game = AtHome("2026-04-03T10:00", clearedDays: 2);
        ClearToday(game);
        ReturnToCalendar(game);
        // Prev is tapped while the celebration runs, so the title must stay on April and the 15
        // coins must not be in yet. Leaving the calendar then pays them.
        game.Play($"gone {Calendar}/Curtain", "tap Prev", "text Month", "expect April");
        Assert.Equal(100, Coins);

        game.Play("key escape", $"gone {Calendar}", "text CoinBar/Coins", "expect 115");
    }

    /// <summary>
    /// The price is 25 coins, tested at exactly enough and at one too few. The logged values are
    /// the month and the day, 2 and 14.
    /// </summary>
    [Theory]
    [InlineData(25, 0, "PlayPage", "DailyPuzzle v1=2 v2=14")]
    [InlineData(24, 24, "MainPage", "")]
    public void An_earlier_day_costs_coins(int coins, int left, string page, string logged)
    {
        using var game = InCalendar("2026-03-02T10:00", coins);
        game.Play("tap Prev", "wait .2", "tap Day14", "text Foot/Play", "expect 25", "tap Foot/Play", "wait 1.5");
        Assert.Equal((page, logged), (TZLPageManager.CurrentPage?.Name, game.Happened("DailyPuzzle")));

        // The balance is read after a restart, so the charge must have been saved and not only
        // shown.
        game.Kill();
        game.UntilFirstPage();
        Assert.Equal(left, Coins);
    }

    /// <summary>
    /// The 25 coins buy the day until the player leaves it. A kill right after the tap or during
    /// play keeps it paid (75), but going to MainPage first ends that, and the second visit costs
    /// another 25 (50).
    /// </summary>
    [Theory]
    [InlineData("wait 0", 75)]
    [InlineData("wait 2", 75)]
    [InlineData("wait 2, page MainPage, wait 1", 50)]
    public void An_earlier_day_costs_nothing_more_until_it_was_left(string beforeKill, int coins)
    {
        using var game = InCalendar("2026-03-02T10:00");
        string[] play = ["tap Prev", "wait .2", "tap Day14", "tap Foot/Play"];
        game.Play([.. play, .. beforeKill.Split(", ")]);
        game.Kill();
        game.UntilFirstPage().Play(["tap Daily", $"until {Calendar}", "wait .3", .. play, "until PlayPage"]);
        Assert.Equal(coins, Coins);
    }

    [Fact]
    public void A_day_that_a_kill_interrupted_stays_paid_while_another_is_played()
    {
        using var game = InCalendar("2026-03-02T10:00");
        // Day 14 costs 25, day 13 another 25, and returning to day 14 costs nothing, because the
        // kill interrupted it without the player leaving.
        foreach (var (day, coins) in (ReadOnlySpan<(int, int)>)[(14, 75), (13, 50), (14, 50)])
        {
            game.Play("tap Prev", "wait .2", $"tap Day{day}", "tap Foot/Play", "until PlayPage");
            Assert.Equal(coins, Coins);
            game.Kill();
            game.UntilFirstPage().Play("tap Daily", $"until {Calendar}", "wait .3");
        }
    }

    [Fact]
    public void In_another_month_the_button_names_the_day_that_it_plays()
    {
        using var game = InCalendar("2026-03-02T10:00");
        // The pick stays on February 14 while January is shown, so no January cell is marked and
        // the button has to name the month. Back in February the mark says it and the date
        // disappears from the button.
        game.Play("tap Prev", "wait .2", "tap Day14", "tap Prev", "wait .2", "tree Form", "expect not Picked");
        Assert.Contains("Feb 14", game.Play("text Foot/Play"), StringComparison.OrdinalIgnoreCase);
        game.Play("tap Panel/Next", "wait .2", "tree Form", "expect Day14/Picked");
        Assert.DoesNotContain("14", game.Play("text Foot/Play"));
    }

    [Fact]
    public void A_calendar_that_is_closing_takes_no_coins()
    {
        using var game = InCalendar("2026-03-02T10:00");
        game.Play("tap Prev", "wait .2", "tap Day14");
        // Escape and click are called directly with no game time between them, so the click lands
        // while the calendar is still closing.
        TZLPopupManager.CurrentPopup!.OnEscape();
        SceneObject.FindAnywhere("Foot/Play")!.Get<Button>()!.Click();
        game.Wait(1.5);
        Assert.Equal((100, "MainPage"), (Coins, TZLPageManager.CurrentPage?.Name));
    }

    [Fact]
    public void Later_days_are_locked_and_cleared_ones_can_be_read()
    {
        using var game = InCalendar("2026-12-02T10:00");
        game.Host.Tap(HeadlessHost.CenterOf(SceneObject.FindAnywhere("Day3")!));
        // Today stays picked after the tap on day 3. The current month has no Next, and a cleared
        // day has no Play button, only Review.
        game.Play("tree Form", "expect Day2/Picked", "expect not Panel/Next", "expect not Foot/Play");
        game.Play("tap Review", "wait .3", "text ReviewCard", "expect Cinnamon is the bark of a tree.", "expect Warm Spice");

        game.Play("key escape", "gone ReviewCard");
        Assert.Equal(Calendar, Popup);
        game.Play("key escape", $"gone {Calendar}");
    }

    /// <summary>
    /// Columns are 72.5 apart with Sunday at -217.5, so a month that begins on a Tuesday starts at
    /// -217.5 + 2 × 72.5 = -72.5. August begins on a Saturday and needs six rows, which lifts its
    /// first row from 75 to 120.
    /// </summary>
    [Theory]
    [InlineData("2026-02-01T10:00", "February", 28, -217.5, 75)]
    [InlineData("2028-02-01T10:00", "February", 29, -72.5, 75)]
    [InlineData("2026-06-01T10:00", "Jun", 30, -145, 75)]
    [InlineData("2026-08-01T10:00", "August", 31, 217.5, 120)]
    public void A_month_is_laid_out_by_its_weeks(string at, string title, int days, float firstX, float firstY)
    {
        using var game = InCalendar(at);
        var cells = SceneObject.FindAll<DayObject>().ToList();
        var first = cells.Single(cell => cell.index == 1).Owner;

        Assert.Equal(title, game.Play("text Month").Trim());
        Assert.Equal(days, cells.Count);
        // A cell is placed relative to its parent, so both offsets are added to get its place in
        // the grid.
        Assert.Equal(new Vector2(firstX, firstY), first.AnchoredPosition + first.Parent!.AnchoredPosition);
    }

    [Fact]
    public void At_midnight_an_open_calendar_moves_on_even_into_a_new_year()
    {
        using var game = InCalendar("2026-12-31T23:59");
        game.Play("now 2027-01-01T00:00", "wait .1", "text Month", "expect January", "tree Form", "expect Day1/Picked");
        // All 31 days of the old December were cleared, yet the same month of the new year must
        // count none of them.
        Assert.Equal(0, new DailyMonth(2027, 12).ClearCount);
    }

    [Fact]
    public void Last_years_clear_does_not_keep_this_years_puzzle_shut()
    {
        // Levels are looked up by month without a year, so January 1st of the next year meets the
        // record that was cleared here.
        using var game = AtHome("2026-01-05T10:00", clearedDays: 5);
        game.Play("now 2027-01-01T10:00", "tap Daily", "until PlayPage");
    }

    [Fact]
    public void A_month_finished_as_the_year_ends_is_still_paid()
    {
        using var game = AtHome("2026-12-31T23:50", clearedDays: 30);
        ClearToday(game);
        // ReturnToCalendar does not fit here: the calendar opens on January, so the wait is for
        // the calendar itself and not for its Cleared mark.
        game.Play("now 2027-01-01T00:01", "until Next", "wait .5", "tap Next", $"until {Calendar}", "wait 1");
        game.Play("text Month", "expect January");
        Assert.Equal("200 1 1", Goods);
    }
}
