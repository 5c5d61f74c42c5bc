using Lexiglade.Events;
using Lexiglade.Puzzle;
using Lexiglade.Rankings;
using Lexiglade.Shell;
using Q7RModule.Core;
using Q7RPlatform;
using Tessel;

namespace Lexiglade.Tests;

/// <summary>The weekend league on the home page, in a week before it ended.</summary>
public class WeekendTests
{
    private const int Week = 1215;
    private const string WeekEndKey = "PICTOSPRINT_PrevDay_End";

    private static Game InLeague(bool isBuilt = true, bool hasRows = true, string at = "2024-06-05T12:00")
    {
        var game = Game.StartReturning(level: 30, at: at, before: () => Preferences.Set("DAILYREWARD_LastDay", "01/01/2025 00:00:00"));
        game.Wait(1);
        MainScene.PassesForBuilt = _ => isBuilt;
        Root.Data.gameData.record.weekendBestScore = -1;

        var held = FirebaseRanking.Held;
        held.Week = Week;
        if (hasRows)
            held.Rows["fox"] = new RankingInfo("fox", 100, "Fox");

        return game;
    }

    private static void EndLastWeekAsAPlayerOfIt()
    {
        Preferences.Set(WeekEndKey, "06/03/2024 00:00:00");
        Preferences.Set(RoreZururo.GetRankingJoinKey(Week), 1);
    }

    [Fact]
    public void Last_weeks_result_comes_once_and_then_the_invitation_of_the_day()
    {
        using var game = InLeague();
        EndLastWeekAsAPlayerOfIt();
        game.Reenter();
        Assert.Equal(["WeekendResultPopup", "WeekendPopup"], game.PopupsWithin(1));
        Assert.Equal("06/07/2024 00:00:00", Preferences.Get(WeekEndKey, ""));

        game.Reenter();
        Assert.Empty(game.PopupsWithin(1));

        game.Reenter("WeekendPopup");
        Assert.Equal(["WeekendPopup"], game.PopupsWithin(1));
    }

    [Fact]
    public void While_its_popups_are_not_built_the_result_and_the_invitation_are_kept()
    {
        using var game = InLeague(isBuilt: false);
        EndLastWeekAsAPlayerOfIt();
        game.Reenter();

        Assert.Empty(game.PopupsWithin(1));
        Assert.Equal(("06/03/2024 00:00:00", false), (Preferences.Get(WeekEndKey, ""), Preferences.Has("WEEKEND_LastDay")));
        Assert.False(Home.Part("Weekend").IsShown);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_end_of_the_league_is_marked_as_told_when_it_is_told(bool isBuilt)
    {
        using var game = InLeague(at: "2024-07-27T12:00");
        MainScene.PassesForBuilt = popup => isBuilt || popup != "WeekendNoticePopup";
        game.Reenter();

        Assert.Equal((isBuilt, isBuilt), (game.PopupsWithin(1).Contains("WeekendNoticePopup"), WeekendEventMigrationHelper.IsShownNotice));
        Assert.False(Home.Part("Weekend").IsShown);
    }

    [Theory]
    [InlineData("online", "WeekendPopup")]
    [InlineData("offline", "SyncNetworkPopup")]
    public void The_button_tells_the_rank_and_opens_the_league(string network, string popup)
    {
        using var game = InLeague();
        Preferences.Set("PLAYER_RANK_ORDER", 7);
        game.Reenter();
        game.Play("wait 1", "text Weekend/Face/Rank", "expect 7", network, "tap Weekend");

        Assert.Equal([popup], game.PopupsWithin(1));
    }

    [Fact]
    public void Rows_that_never_come_hold_the_page_for_ten_seconds_and_take_the_button_away()
    {
        using var game = InLeague(hasRows: false);
        game.Reenter();
        game.Wait(9.5);
        Assert.True(ScreenLock.IsLock);
        Assert.Empty(game.PopupsWithin(1));
        Assert.Equal((false, Home.ChainEnd), (ScreenLock.IsLock, Home.Page.popupStep));

        game.Play("wait 0.5", "tap Weekend", "wait 9.5", "until Weekend 0", "gone Weekend 1");
        Assert.False(ScreenLock.IsLock);
    }

    [Fact]
    public void Leaving_the_page_ends_the_wait_for_the_rows_and_its_lock()
    {
        using var game = InLeague(hasRows: false);
        game.Reenter();
        game.Until(() => ScreenLock.IsLock);

        TZLPageManager.Change("PlayPage", new object[] { 0, 0, "normal" });

        Assert.False(ScreenLock.IsLock);
    }
}
