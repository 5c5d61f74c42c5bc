/*
 * Covers the league's result, invitation, closing notice and button on the home page, and the lock
 * that is held while its rows load. League.Start gives the running game, and preferences set
 * afterwards decide what the next entry finds due. A stalled network request stands for rows that
 * never arrive, so the tests can measure how long the page stays locked.
 */
using Lexiglade.Events;
using Lexiglade.Play;
using Lexiglade.Puzzle;
using Lexiglade.Rankings;
using Lexiglade.Tests.Events;
using Q7RModule.Core;
using Tessel;

namespace Lexiglade.Tests;

/// <summary>The weekend league on the home page, in a week before it ended.</summary>
public class WeekendTests
{
    private const string WeekEndKey = FirebaseRankingDate.WindowEndKey;

    /// <summary>The day's invitation is due at the next entry, and the league's rows do not come.</summary>
    private static Game WithoutRows()
    {
        // The stall comes after the start, so only the requests of the coming entry hang. The
        // day's key and the best score have to be set before Reenter begins that entry.
        var game = League.Start();
        game.Net.Set(NetTrouble.Stall, "/hosted/db/new_rankings");
        Preferences.Delete("WEEKEND_LastDay");
        Root.Data.gameData.record.weekendBestScore = -1;
        game.Reenter();
        return game;
    }

    [Fact]
    public void Last_weeks_result_comes_once_and_then_the_invitation_of_the_day()
    {
        using var game = League.Start().Joined();
        RoreZururo.Join();
        Preferences.Delete("WEEKEND_LastDay");
        // An end that lies before the current one makes last week's result due. Showing it stores
        // the current end, 06/07, which is why the next entry stays quiet.
        Preferences.Set(WeekEndKey, "06/03/2024 00:00:00");
        game.Reenter();
        game.Play("until WeekendResultPopup", "wait .5", "key escape", "until WeekendPopup", "wait .5", "key escape", "gone WeekendPopup");
        Assert.Equal("06/07/2024 00:00:00", Preferences.Get(WeekEndKey, ""));

        game.Reenter();
        Assert.Empty(game.PopupsWithin(1));

        // With the popup's name as parameter it opens although the invitation of the day is
        // already used up.
        game.Reenter("WeekendPopup");
        Assert.Equal(["WeekendPopup"], game.PopupsWithin(1));
    }

    [Fact]
    public void The_end_of_the_league_is_told_once()
    {
        using var game = League.Start(at: "2024-07-27T12:00");
        game.Play("until WeekendNoticePopup", "key escape", "gone WeekendNoticePopup");
        game.Reenter();

        Assert.DoesNotContain("WeekendNoticePopup", game.PopupsWithin(1));
        // The button is gone together with the league.
        Assert.Equal((true, false), (WeekendEventMigrationHelper.IsShownNotice, Home.Part("Weekend").IsShown));
    }

    [Theory]
    [InlineData("online", "WeekendPopup")]
    [InlineData("offline", "SyncNetworkPopup")]
    public void The_button_tells_the_rank_and_opens_the_league(string network, string popup)
    {
        using var game = League.Start();
        Preferences.Set("PLAYER_RANK_ORDER", 7);
        game.Reenter();
        game.Play("wait 1", "text Weekend/Face/Rank", "expect 7", network, "tap Weekend");

        Assert.Equal([popup], game.PopupsWithin(1));
    }

    [Fact]
    public void Rows_that_never_come_hold_the_page_for_five_seconds_and_take_the_button_away()
    {
        using var game = WithoutRows();
        // Locked after three seconds and free after two more, which makes five, and the chain
        // still reaches its end.
        game.Wait(3);
        Assert.True(ScreenLock.IsLock);
        Assert.Empty(game.PopupsWithin(2));
        Assert.Equal((false, true), (ScreenLock.IsLock, Home.Page.IsChainDone));

        // The tap asks for the rows once more. When they fail again, the button disappears and no
        // lock remains.
        game.Play("wait 0.5", "tap Weekend", "wait 4", "until Weekend 0", "gone Weekend 1");
        Assert.False(ScreenLock.IsLock);
    }

    [Fact]
    public void Leaving_the_page_ends_the_wait_for_the_rows_and_its_lock()
    {
        using var game = WithoutRows();
        game.Until(() => ScreenLock.IsLock);

        TZLPageManager.Change("PlayPage", new object[] { 0, 0, "normal" });

        // No frame runs in between, so the lock must be released within Change itself.
        Assert.False(ScreenLock.IsLock);
    }
}
