/*
 * Tests how Director reacts to changes in play: what it uploads, how it moves the player forward,
 * what it says when no video can be shown, and what it keeps across starts. The upload tests allow
 * syncing before the start, begin to watch, trigger one change and wait a moment before they
 * compare. Tests of lasting effects kill or restart the game and read the state again.
 */
using Lexiglade.Accounts;
using Lexiglade.Device;
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Lexiglade.Store;
using Q7RPlatform.Core;
using Tessel;

namespace Lexiglade.Tests.Shell;

public class DirectorTests
{
    /// <summary>
    /// Only the first clear of a normal level uploads the game data. A daily puzzle uploads its own
    /// data even when it is not the first clear, and an event level uploads nothing.
    /// </summary>
    [Theory]
    [InlineData(GAME_MODE.NORMAL, true, "usergamedata")]
    [InlineData(GAME_MODE.NORMAL, false, "")]
    [InlineData(GAME_MODE.DAILY, false, "userdailyquestdata")]
    [InlineData(GAME_MODE.EVENT, true, "")]
    public void A_clear_uploads_what_it_changed(GAME_MODE mode, bool isFirst, string uploaded)
    {
        using var game = Game.StartReturning(before: Cloud.AllowSync);
        var uploads = game.WatchUploads();
        Director.Instance.LevelDataChange(new object[] { 0, 1, mode, isFirst });
        game.Wait(.1);

        Assert.Equal(uploaded, string.Join(' ', uploads));
    }

    /// <summary>
    /// NeedInviteSync starts at 2. Buying the starter bundle sets it to 1 when signed out, and to 0
    /// with an upload when signed in. Other products and a failed purchase leave it at 2 and upload
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData(true, "starter", false, "", 1)]
    [InlineData(true, "coin3", false, "", 2)]
    [InlineData(true, "adfree", false, "", 2)]
    [InlineData(true, "starter", true, "userbundledata", 0)]
    [InlineData(true, "adfree", true, "", 2)]
    [InlineData(false, "starter", true, "", 2)]
    public void A_bought_bundle_is_uploaded_or_invites_to_sign_in(bool bought, string bundle, bool signedIn, string uploaded, int invite)
    {
        using var game = Game.StartReturning(before: Cloud.AllowSync);
        var uploads = game.WatchUploads();
        Preferences.Set("NeedInviteSync", 2);
        OrrinHelper.LoggedInType = signedIn ? LoginBridge.TYPE.FACEBOOK : LoginBridge.TYPE.NONE;
        Director.Instance.BundleChange(bought, bundle);
        game.Wait(.1);

        Assert.Equal((uploaded, invite), (string.Join(' ', uploads), Preferences.Get("NeedInviteSync", -1)));
    }

    [Fact]
    public void A_change_of_the_wallet_uploads_it_with_the_game()
    {
        using var game = Game.StartReturning(before: Cloud.AllowSync);
        var uploads = game.WatchUploads();
        Wallet.Use("coin", 75, "test");
        Wallet.Gain("answer", 1, "test");
        game.Wait(.1);

        // Two changes made together give one upload with all three parts, not one for each change.
        Assert.Equal(["userwalletdata+usergamedata+userledgerdata"], uploads);
    }

    /// <summary>
    /// The gift is the number of the level to reach, not a count to add: from 2, a gift of 6 leads
    /// to 6 with 5 cleared. A lower target changes nothing, and a huge one stops at 308, which
    /// stays open.
    /// </summary>
    [Theory]
    [InlineData(2, 6, 6)] // into the second chapter
    [InlineData(2, 5, 5)] // its very first level
    [InlineData(9, 3, 9)] // never back
    [InlineData(9, 9, 9)]
    [InlineData(2, int.MaxValue, 308)]
    public void A_gift_of_levels_only_moves_the_player_forward(int from, int gift, int to)
    {
        using var game = Game.StartReturning(level: from);
        Director.Instance.OnMsgItemChange(new InventoryItem { id = "GainLevel" }, gift);
        game.Kill();
        game.UntilFirstPage();

        var cursor = Root.Data.gameData.record;
        // Reads the chapters up to the first locked one. Those before the cursor's must be
        // cleared, its own open and the next still locked.
        var states = Root.Data.packs.Select(pack => pack.record.state).TakeWhile(state => state != ProgressState.Locked);
        Assert.Equal((to, to - 1), (RoreZururo.GetLevel(cursor.currPackIndex, cursor.currLevelIndex), Director.GetClearCount()));
        Assert.Equal(ProgressState.Open, Root.Data.packs[cursor.currPackIndex].levels[cursor.currLevelIndex].record.state);
        Assert.Equal([.. Enumerable.Repeat(ProgressState.Cleared, cursor.currPackIndex), ProgressState.Open], states);
    }

    /// <summary>
    /// The ad service has no video in either case. When the network is down as well, that is the
    /// cause to be reported.
    /// </summary>
    [Theory]
    [InlineData("online", "ad_queue")]
    [InlineData("offline", "network_connection")]
    public void Without_a_video_the_player_is_told_why(string network, string cause)
    {
        using var game = Game.StartReturning(before: () => Run.Outside.Mode<HouseAdsMode>().Trouble = AdTrouble.NoFill);
        game.Play(network, "events");

        Assert.True(Director.Instance.CheckAdManager("ClearPopup"));
        Assert.Equal("SyncNetworkPopup", TZLPopupManager.CurrentPopup?.Name);
        Assert.Matches($"impression_fail.*{cause}.*ClearPopup", game.Play("events"));
    }

    [Fact]
    public void A_play_time_milestone_is_sent_once_an_install()
    {
        using var game = Game.Prepare();
        // The stored 477.5 seconds are 2.5 short of the 480 that make 8 minutes. The start must
        // not reach them, and waiting 3 seconds must.
        game.Play("prefs lastPlayed = never", "prefs ACCUM_PLAYTIME = 477.5", "start");
        game.UntilFirstPage();
        Assert.DoesNotContain("playtime_8min", game.Play("events"));
        Assert.Contains("playtime_8min", game.Play("wait 3", "events"));

        game.Kill();
        game.UntilFirstPage();
        // The total has been saved above the milestone, so this start would send the event again
        // if the sending were not remembered.
        Assert.InRange(Director.lifetimePlayTimeSec, 480, 482);
        Assert.DoesNotContain("playtime_8min", game.Play("events"));
    }

    [Fact]
    public void Reminders_are_renewed_when_the_player_leaves_and_not_when_they_return()
    {
        using var game = Game.StartReturning();
        Assert.DoesNotContain("2026-03-11T18:00", game.Play("reminders"));
        Assert.Contains("waiting 2026-03-11T18:00", game.Play("pause", "resume", "reminders"));
        // The game is left on the 10th and resumed on the 11th, which must not yet plan the 12th.
        // Only the restart below replaces the 11th with the 12th.
        Assert.DoesNotContain("2026-03-12T18:00", game.Play("pause", "now 2026-03-11T09:00", "resume", "reminders"));

        game.Play("restart", "reminders", "expect waiting 2026-03-12T18:00", "expect not 2026-03-11T18:00");
    }

    [Fact]
    public void The_key_A_logs_the_daily_puzzles_only_for_a_developer()
    {
        using var game = Game.StartReturning();
        game.Play("key a");
        Assert.Empty(game.TakeErrors());

        // Sets the cheat flag with OR so that the other flags of the level stay as they are.
        Profile.SetUserLv(Profile.UserLv | Profile.ENABLE_CHEAT);
        Root.Data.daily[0].levels[1].record.state = ProgressState.Cleared;
        game.Play("key a");
        // The second entry of the first row is the level changed above; a cleared state is written
        // as 2.
        Assert.Contains("\"dailyStates\":[[0,2,0,", Assert.Single(game.TakeErrors()));
    }

    [Fact]
    public void The_sample_ranking_is_made_once()
    {
        using var game = Game.StartReturning();
        var rows = Director.Instance.GetDummyData();
        Assert.Equal(10, rows.Count);
        Assert.InRange(rows[^1].score, 101, 110);
        Assert.All(rows, row => Assert.Matches(@"^Player\d{4}$", row.name));

        game.Restart();
        game.UntilFirstPage();
        // Equal rows after a restart show that the list is stored and not drawn anew.
        Assert.Equal(rows, Director.Instance.GetDummyData());
    }
}
