/*
 * Runs the home page in a simulated game and checks what its buttons, offer cards and tabs show,
 * open and cost when idle. Each test starts a game of its own, drives it with short text commands
 * through Play, and reads the outcome from static game state or through the helpers of Home. What
 * the first entry of the page must already find goes into `before`, which is handed over at the
 * start. What is changed later takes effect through Reenter or a direct call such as InitBySync.
 */
using Lexiglade.Puzzle;
using Lexiglade.Store;

namespace Lexiglade.Tests;

public class MainPageTests
{
    /// <summary>
    /// LevelInfo counts months and days from zero, so 29 February is (1, 28) and 31 December is
    /// (11, 30). The leap day is tried in two leap years, since its index exists only there.
    /// </summary>
    [Theory]
    [InlineData("2028-02-29T12:00", "Feb. 29", 1, 28)]
    [InlineData("2024-02-29T12:00", "Feb. 29", 1, 28)]
    [InlineData("2026-06-05T12:00", "Jun. 5", 5, 4)]
    [InlineData("2026-12-31T23:00", "Dec. 31", 11, 30)]
    public void The_daily_button_shows_today_and_plays_its_puzzle(string at, string label, int month, int day)
    {
        using var game = Game.StartReturning(level: 21, at: at, before: Events.League.DeclineInvitation);
        Assert.Equal(label, game.Play("text Daily/Face/Date").Trim());

        game.Play("tap Daily", "wait 1.5");

        Assert.Equal((GAME_MODE.DAILY, new LevelInfo(month, day)), (RoreZururo.gameMode, RoreZururo.GetCurrLevelInfo()));
    }

    [Fact]
    public void With_today_cleared_the_daily_button_opens_the_calendar_whose_day_is_played()
    {
        // The data is indexed from zero as well: month 2, day 9 is 10 March, which has to be the
        // day on which the game starts by default.
        using var game = Game.StartReturning(level: 21);
        Root.Data.daily[2].levels[9].record.state = ProgressState.Cleared;

        game.Play("tap Daily");
        // The popup's result counts from one and LevelInfo from zero, so { 2, 7 }, 7 February, is
        // played as (1, 6).
        game.Answer("DailyPuzzlePopup", new object[] { 2, 7 });
        game.Wait(2);

        Assert.Equal((GAME_MODE.DAILY, new LevelInfo(1, 6)), (RoreZururo.gameMode, RoreZururo.GetCurrLevelInfo()));
    }

    [Fact]
    public void Escape_asks_whether_to_quit_only_on_the_bare_page()
    {
        using var game = Game.StartReturning();
        // The empty half second shows that the Escape which closed the settings did not also ask
        // about quitting.
        game.Play("tap Setting", "until SettingPopup", "wait 0.5", "key escape", "gone SettingPopup");
        Assert.Empty(game.PopupsWithin(.5));

        game.Play("key escape");
        game.Answer("QuitPopup", false);
        // Escape comes right after the tap on Play, when the page is already being left, and must
        // open nothing.
        game.Play("gone QuitPopup", "tap Play", "key escape");
        Assert.Empty(game.PopupsWithin(.4));
    }

    [Fact]
    public void A_far_player_has_all_buttons_of_the_page()
    {
        using var game = Game.StartReturning(level: 100, at: Home.Saturday);
        game.Play("until RushPlate/Rush");
        // The query is lazy and runs inside Assert.Equal, which compares in sequence. The order in
        // which the buttons are found therefore counts as much as their names.
        var buttons = Home.Page.Owner.GetAllBelow<Button>().Where(button => button.IsInteractable).Select(button => button.Name);
        string[] shown =
        [
            "Play", "Daily", "Rush", "Starter", "DataSync", "Setting", "RemoveAds", "CoinBar",
            "Shop", "Package", "Main", "Covey", "Tallyboard",
        ];
        Assert.Equal(shown, buttons);
    }

    /// <summary>
    /// The tags are remaining times a few seconds after the start. Saturday 23:00 plus a day and an
    /// hour is Monday 00:00, the end of the weekend offer, and Sunday 23:00 leaves one hour of it.
    /// </summary>
    [Theory]
    [InlineData(Home.Saturday, false, "Starter", "Starter", "StarterBundle")]
    [InlineData(Home.Saturday, true, "Weekly", @"^1D 00:59:5\d", "WeekendBundle")]
    [InlineData("2026-03-15T23:00", true, "Weekly", @"^00:59:5\d", "WeekendBundle")]
    [InlineData("2026-03-16T12:00", true, "WordMaster", @"^01:59:5\d", "WordMaster")]
    public void One_offer_is_shown_with_its_time_and_the_next_card_stands_across(
        string at, bool ownsStarter, string offer, string tag, string bundle)
    {
        using var game = Game.StartReturning(at: at, before: () =>
        {
            // The start lies one hour back and the tag shows just under two hours left, so this
            // sale runs for three.
            Preferences.Set(Sale.WordMasterStartKey, Run.Clock.Now.AddHours(-1).ToExactString());
            Preferences.Set(Sale.WordMasterOpenKey, 1);
            Preferences.Set("wallet_inventory", $"[\"starter\", {(ownsStarter ? 1 : 0)}]");
        });
        game.Reenter();
        game.Wait(1);

        var cards = Home.Part("Banners").Children.Where(card => card.Active).Select(card => (card.Name, card.AnchoredPosition));
        Assert.Equal([(offer, new(-250, -170)), ("DataSync", new(250, -170))], cards);
        Assert.Matches(tag, game.Play($"text {offer}"));

        // Popups that are due would lie over the card, so they are closed before it is tapped.
        game.PopupsDismissedWithin(1);
        game.Play($"tap Banners/{offer}", $"until PurchasePopup/Form/Offer/Panel/{bundle}");
    }

    [Fact]
    public void After_a_sync_the_page_shows_the_new_progress_and_spares_a_far_player_the_hint()
    {
        using var game = Game.StartReturning(before: () => Preferences.Delete("DAILYPUZZLE_TUTORIAL_STATE"));
        // Only the progress is moved here; the page is told of it by InitBySync, as after a real
        // sync.
        RoreZururo.AdvanceTo(51);

        Home.Page.InitBySync(isBtnCheck: false);

        game.Play("text Play", "expect LEVEL 51", "until Daily 0", "tap Package", "until PackageObject5/Rows/LevelObject6/Next");
        // The state was deleted before the start, so DONE was written without anyone answering a
        // hint.
        Assert.Equal(("DONE", 5), (Preferences.Get("DAILYPUZZLE_TUTORIAL_STATE", ""), Preferences.Get("BG_Index", 0)));
    }

    [Fact]
    public void The_page_at_rest_allocates_nothing()
    {
        using var game = Game.StartReturning(level: 51);

        // By now the chain has ended and the art is prepared; the play time is next stored at the full minute.
        game.Wait(40);
        game.Net.StopTicking();

        // What the page itself allocates is in every stretch; what a busy machine delivers late is in one.
        Assert.Contains(0, (long[])[Allocated(), Allocated(), Allocated()]);

        // Steps 300 frames, five seconds at 60 a second, and returns the bytes allocated
        // meanwhile. The counter belongs to this thread, so work on other threads is left out.
        long Allocated()
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            game.Step(300);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    [Theory]
    [InlineData("Main")]
    [InlineData("Package")]
    [InlineData("Covey")]
    [InlineData("Shop")]
    public void A_tab_at_rest_draws_nothing(string tab)
    {
        using var game = Game.StartReturning(level: 51);
        game.TurnTo(tab);
        game.Wait(12);
        // Drawing and stepping in turn lets late changes reach the screen, so that the last Draw
        // can report that nothing is left to draw.
        for (int frame = 0; frame < 10; frame++, game.Step())
            game.Host.Draw();

        game.Wait(2);

        Assert.False(game.Host.Draw());
        Assert.NotEqual(0, Run.Current.IdleFor);
    }
}
