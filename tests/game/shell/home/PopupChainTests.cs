/*
 * Checks the chain of popups that the home page works through at each entry: gifts, offers,
 * missions and hints, one at a time. A test makes something due by deleting or back-dating its
 * preference, enters the page again to begin a new chain, and then lists or answers what opens.
 * Setting isServerTimeValid to false holds a chain at its wait for the time, which lets a test
 * change the scene before it goes on. IsChainDone tells whether the present entry's chain has
 * reached its end.
 */
using Lexiglade.Accounts;
using Lexiglade.Puzzle;
using Lexiglade.Rewards;
using Lexiglade.Shell;
using Q7RModule.Core;
using Q7RPlatform.Core;
using Tessel;

namespace Lexiglade.Tests;

public class PopupChainTests
{
    /// <summary>
    /// Counts back from midnight of the server's date, not from the player's clock, so only whole
    /// calendar days matter: 14 days before 10 March 2026 is 24 February. It reads the running
    /// game's time and is called after the start.
    /// </summary>
    private static string DaysAgo(int days) => ServerTimeRef.GetServerTime().Date.AddDays(-days).ToExactString();

    [Fact]
    public void The_popups_that_are_due_come_one_after_the_other_and_then_the_page_is_refreshed()
    {
        using var game = Game.StartReturning(level: 30, at: Home.Saturday);
        Preferences.Delete("SORRYREWARD_STATE");
        Preferences.Delete("DAILYREWARD_LastDay");
        Preferences.Delete("DAILYMISSION_DAY");
        DailyMissionQuestInstance.DailyQuestInstance.Reset();
        Preferences.Set("WELCOMEBACK_DAY", DaysAgo(20));
        bool wasDoneAtLastRefresh = false;
        // Each refresh overwrites the flag, so it ends with the answer of the last one. A refresh
        // that came only before the end of the chain would leave it false.
        MainPage.OnRefreshCallback += () => wasDoneAtLastRefresh = Home.Page.IsChainDone;

        game.Reenter();

        // The order is part of the check. The PurchasePopup in it is the weekend offer, due
        // because the game starts on a Saturday.
        Assert.Equal(
            ["SendRewardPopup", "WelcomeBackPopup", "DailyRewardPopup", "PurchasePopup", "DailyMissionPopup"],
            game.PopupsDismissedWithin(2));
        Assert.True(wasDoneAtLastRefresh);
        Assert.DoesNotContain(game.TakeLog(), line => line.Kind == LogKind.Warning);
    }

    /// <summary>
    /// The rows stand on both sides of each limit: 13 days away is too few for the welcome and 14
    /// is enough, while the daily reward needs one day. With null the preference stays as the start
    /// left it.
    /// </summary>
    [Theory]
    [InlineData("WELCOMEBACK_DAY", 13, "WelcomeBackPopup", false)]
    [InlineData("WELCOMEBACK_DAY", 14, "WelcomeBackPopup", true)]
    [InlineData("WELCOMEBACK_DAY", null, "WelcomeBackPopup", false)]
    [InlineData("DAILYREWARD_LastDay", 0, "DailyRewardPopup", false)]
    [InlineData("DAILYREWARD_LastDay", 1, "DailyRewardPopup", true)]
    public void A_dated_gift_comes_after_its_days(string key, int? daysAgo, string popup, bool opens)
    {
        using var game = Game.StartReturning();
        if (daysAgo is { } days)
            Preferences.Set(key, DaysAgo(days));

        // The player can turn to another window before the gift opens.
        game.Play("unfocus", "focus");
        game.Reenter();

        Assert.Equal(opens, game.PopupsWithin(1).Contains(popup));
    }

    [Fact]
    public void A_player_who_comes_every_day_is_never_welcomed_back()
    {
        // The player's day is ahead of the server's until 17:00.
        using var game = Game.StartReturning(at: "2026-03-10T09:00+09:00");
        // Sixteen days in a row go past the limit of 14. If the stored day did not move along with
        // the visits, the popup would come before the loop ends.
        for (int day = 10; day <= 25; day++)
        {
            game.Play($"now 2026-03-{day}T09:00+09:00", "unfocus", "focus");
            game.Reenter();
            Assert.DoesNotContain("WelcomeBackPopup", game.PopupsDismissedWithin(1));
        }
    }

    [Fact]
    public void The_weekend_sale_is_offered_at_the_second_entry_of_a_run_and_never_again()
    {
        using var game = Game.StartReturning(at: Home.Saturday);
        int[] offers = new int[3];
        foreach (int entry in Enumerable.Range(0, offers.Length))
        {
            game.Wait(1);
            // Take also empties the list, so each count covers one entry only. The start itself is
            // entry 0, and the first Reenter is the second entry, which makes the offer.
            offers[entry] = game.Events.Take().Count(line => line.StartsWith("Weekend_Popup_Impression"));
            game.Reenter();
        }

        Assert.Equal([0, 1, 0], offers);
    }

    [Fact]
    public void Paid_items_fly_into_the_play_button_before_the_chain_goes_on_or_a_button_answers()
    {
        using var game = Game.StartReturning();
        Preferences.Delete("SORRYREWARD_STATE");
        Preferences.Delete("DAILYREWARD_LastDay");
        game.Reenter();
        // The result names the items that were paid out, here two, and `Item[1]` below is the
        // second of them in flight.
        game.Answer("SendRewardPopup", new List<string> { "img_glass", "img_hint" });

        game.Play("until Item[1]", "tap Play");
        // For one second neither the tap on Play nor the next gift shows, and the gift then comes
        // within the following second. The page is still the same, so the tap was dropped and not
        // kept for later.
        Assert.Empty(game.PopupsWithin(1));
        Assert.Equal(["DailyRewardPopup"], game.PopupsWithin(1));
        Assert.Same(Home.Page, TZLPageManager.CurrentPage);
        Assert.False(Home.Part("Item").IsShown);
    }

    [Fact]
    public void Escape_rests_while_paid_items_fly()
    {
        using var game = Game.StartReturning();
        Preferences.Delete("SORRYREWARD_STATE");
        game.Reenter();
        game.Answer("SendRewardPopup", new List<string> { "img_glass", "img_hint" });

        // Two seconds outlast the flight, so an Escape that was merely delayed would have opened
        // the QuitPopup by then. The second Escape proves that the key works again.
        game.Play("until Item[1]", "key escape", "wait 2");
        Assert.Null(TZLPopupManager.CurrentPopup);
        game.Play("key escape", "until QuitPopup");
    }

    [Theory]
    [InlineData("settings")]
    [InlineData("a popup of the SDK")]
    [InlineData("two alerts")]
    [InlineData("a lock")]
    public void A_gift_that_is_late_opens_over_nothing(string cover)
    {
        using var game = Game.StartReturning();
        // The gift is due, but the chain cannot reach it without server time. That leaves room to
        // put the cover on first and only then let the time arrive.
        Preferences.Delete(DailyGift.LastDayKey);
        Director.Instance.isServerTimeValid = false;
        game.Reenter();
        game.Wait(1);
        Action uncover = Cover();

        Director.Instance.isServerTimeValid = true;

        // The cover can be a popup itself, so the check is for this one name and not for an empty
        // list.
        Assert.DoesNotContain("DailyRewardPopup", game.PopupsWithin(2));
        uncover();
        Assert.Contains("DailyRewardPopup", game.PopupsWithin(1));

        // Puts the cover over the page and returns the action that takes it away again.
        Action Cover()
        {
            switch (cover)
            {
                case "settings":
                    game.Play("tap Setting");
                    return () => game.Play("key escape");
                case "a popup of the SDK":
                    Q7RPlatform.Covey.UI.PopupUtility.Show(nameof(Q7RPlatform.Covey.UI.InputNamePopup));
                    return () => PopupUtility.Close();
                case "two alerts":
                    // Both alerts are asked for without awaiting, since nobody has answered yet.
                    // Closing the first uncovers the second, and the gift has to wait for that one
                    // too.
                    NativeInterface.AskAsync("One", "text", "OK").Forget();
                    NativeInterface.AskAsync("Two", "text", "OK").Forget();
                    return () =>
                    {
                        game.Play("alert OK");
                        Assert.DoesNotContain("DailyRewardPopup", game.PopupsWithin(1));
                        game.Play("alert OK");
                    };
                default:
                    ScreenLock.Lock();
                    return ScreenLock.Unlock;
            }
        }
    }

    [Fact]
    public void An_offer_that_the_player_looks_at_stays_the_same_when_another_is_due()
    {
        using var game = Game.StartReturning(at: Home.Saturday);
        // The first entry of a run does not offer the weekend sale. The second one would, but it
        // is held by the missing server time while the player opens the starter offer.
        game.Wait(1);
        Director.Instance.isServerTimeValid = false;
        game.Reenter();
        game.Play("wait 1", "tap Starter", "wait .5", "text PurchasePopup", "expect 1.99");

        Director.Instance.isServerTimeValid = true;

        // The open popup keeps its 1.99 although the sale is now due. Only after Escape does the
        // sale open, in a popup of its own with 4.99.
        game.Play("wait 2", "text PurchasePopup", "expect 1.99", "expect not 4.99", "key escape", "wait 1", "text PurchasePopup", "expect 4.99");
    }

    [Fact]
    public void Without_server_time_the_chain_goes_on_as_if_offline_after_ten_seconds_in_all()
    {
        using var game = Game.StartReturning();
        Director.Instance.isServerTimeValid = false;
        game.Reenter();

        // Still waiting after 9.5 seconds and done at 10.5, so the limit of ten holds for the
        // whole chain and does not start again at each step that needs the time.
        Assert.Empty(game.PopupsWithin(9.5));
        Assert.False(Home.Page.IsChainDone);
        Assert.Empty(game.PopupsWithin(1));
        Assert.True(Home.Page.IsChainDone);
    }

    /// <summary>
    /// In the first row the player turns away twice and returns twice, which leaves three chains
    /// begun, yet one popup comes. In the others the player is elsewhere when the time arrives, so
    /// nothing opens and the chain stays unfinished.
    /// </summary>
    [Theory]
    [InlineData(1, "tap Tabs/Package", "wait 0.3", "tap Tabs/Main", "wait 0.3", "tap Tabs/Covey", "wait 0.3", "tap Tabs/Main")]
    [InlineData(0, "tap Tabs/Package")]
    [InlineData(0, "tap Play")]
    public void Only_the_chain_of_the_present_entry_goes_on(int popups, params string[] moves)
    {
        using var game = Game.StartReturning();
        Preferences.Delete("DAILYREWARD_LastDay");
        Director.Instance.isServerTimeValid = false;
        TZLPageManager.Change("MainPage");
        game.Wait(1.2);
        game.Play(moves);
        // One more frame lets the last move take effect before the time becomes valid.
        game.Step();

        Director.Instance.isServerTimeValid = true;

        Assert.Equal(popups, game.PopupsDismissedWithin(2).Count);
        Assert.Equal(popups == 1, Home.Page.IsChainDone);
    }

    /// <summary>
    /// The lock lasts five seconds if the login stays away, and ends at once when the page is left.
    /// </summary>
    [Theory]
    [InlineData(false, 5)]
    [InlineData(true, 0)]
    public void The_lock_of_the_first_entry_is_released_when_the_login_never_comes_or_the_page_is_left(bool leaves, double heldFor)
    {
        using var game = Game.StartNew();
        OrrinHelper.currentState = LoginState.Disconnected;
        game.Reenter();
        Assert.True(ScreenLock.IsLock);
        double since = Run.Clock.Time;

        if (leaves)
            TZLPageManager.Change("PlayPage", new object[] { 0, 0, "normal" });

        game.Until(() => !ScreenLock.IsLock);
        // The tolerance covers the frames between the release and the moment it is noticed.
        Assert.Equal(heldFor, Run.Clock.Time - since, tolerance: .2);
    }

    [Fact]
    public void The_wait_for_a_ranking_that_cannot_come_releases_its_lock()
    {
        using var game = Game.StartReturning(before: () => Run.Outside.Mode<Device.HostedCheck.Modes>().IsDown = true);
        string? outcome = null;

        // The text is made inside the failure callback, so it records that the lock was already
        // free when the callback ran. No frame is stepped, so the routine fails at once.
        Home.Page.StartRoutine(MainPage.WaitRankingInfo(1, () => outcome = "rows", () => outcome = $"failed, locked: {ScreenLock.IsLock}"));

        Assert.Equal("failed, locked: False", outcome);
    }

    [Theory]
    [InlineData("tap Tutorial_Ok")]
    [InlineData("key escape")]
    public void The_daily_hint_holds_the_page_once(string answer)
    {
        using var game = Game.StartReturning(level: 21, before: () => Preferences.Delete("DAILYPUZZLE_TUTORIAL_STATE"));
        // The swipe would turn the tab if the hint let it through.
        game.Play("until DailyHint", "swipe 0 300 300 300", "wait 0.5");
        Assert.Equal(("Main", false), (Home.Tab, Home.Page.IsChainDone));

        game.Play(answer, "gone DailyHint");
        Assert.Empty(game.PopupsWithin(.5));
        Assert.True(Home.Page.IsChainDone);

        // The hint is not made due again, so the chain of this entry ends without it.
        game.Reenter();
        game.Wait(.5);
        Assert.True(Home.Page.IsChainDone);
        Assert.True(Home.Part("Daily").IsShown);
    }

    [Theory]
    [InlineData("AllClear", "AllClearPopup", false)]
    [InlineData("DailyPuzzleReward", "DailyPuzzlePopup", false)]
    [InlineData("DailyPuzzleReward", "DailyPuzzlePopup", true)]
    public void What_is_due_waits_for_the_popup_of_a_return_and_stays_behind_when_a_day_is_chosen(string reason, string popup, bool plays)
    {
        using var game = Game.StartReturning(level: 30);
        Preferences.Delete("DAILYREWARD_LastDay");
        game.Reenter(reason);
        // Three seconds with nothing but this popup show that the daily reward, though due, waits
        // behind it.
        Assert.Equal([popup], game.PopupsWithin(3));

        // Null closes the popup without a choice, and the chain goes on. A chosen day is played,
        // the page is left, and the reward does not come.
        game.Answer(popup, plays ? new object[] { 3, 2 } : null);

        Assert.Equal(!plays, game.PopupsWithin(3).Contains("DailyRewardPopup"));
    }

    [Fact]
    public void The_player_who_cleared_the_last_level_is_told_so()
    {
        using var game = Game.StartReturning(level: 308);
        game.Reenter("AllClear");
        game.Wait(1);
        Assert.Equal("AllClearPopup", TZLPopupManager.CurrentPopup?.Name);
    }
}
