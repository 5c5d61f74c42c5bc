/*
 * Plays the teams tab from its start to founding, joining, searching, scoring and leaving, mostly
 * with a network that fails, stalls or loses replies at a chosen path. Group/Header stands for the
 * page of a member and TopNode for that of a player without a team, so most tests wait for one of
 * them. Several players share one server; Enter or a script makes a player the current one, for
 * whom the static Controller then speaks. A net setting holds until the next one, so its place in
 * a script matters.
 */
using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Lexiglade.Store;
using Lexiglade.Teams;
using Q7RModule.Core;
using Q7RPlatform.Tallyboard;
using static Lexiglade.Tests.Teams.Screens;

namespace Lexiglade.Tests.Teams;

public class TeamTabTests
{
    [Fact]
    public void The_start_of_the_teams_locks_the_screen_only_in_their_tab()
    {
        using var game = Game.StartReturning();
        // The first page has to be free while the teams are still not initialized; otherwise the
        // lock seen in the tab would prove nothing.
        game.Until(() => !ScreenLock.IsAnyLock);
        Assert.False(Controller.Initialized);

        game.TurnTo("Covey");
        Assert.Equal((true, "Loading the team..."), (ScreenLock.IsAnyLock, IndicatorWithMessage.Text));

        // With no reply coming, the lock must give up by itself within six seconds.
        game.Play("net stall /teams", "wait 6");
        Assert.False(ScreenLock.IsAnyLock);
    }

    [Fact]
    public void Teams_start_as_soon_as_there_is_a_connection_and_read_my_team()
    {
        using var game = Game.StartReturning().AtTeams();
        game.Found();
        game.Play("offline", "restart", "until MainTab/Play", "wait 2");
        // Nothing is tapped after "online", so the page must notice the connection and leave
        // NoConnection on its own.
        game.Play("tap Tabs/Covey", "until Teams/NoConnection", "online", "until Group/Header 10");
        Assert.Equal("Fern Friends", game.Play("text Header/Name"));
    }

    [Fact]
    public void A_kick_while_the_tab_is_out_of_sight_shows_on_return()
    {
        using var game = Game.StartReturning().AtTeams();
        string team = game.Found();
        var pip = game.JoinReturning("pip").AtTeams("Pip").Joined(team);
        string id = Controller.MyData.UId;
        pip.TurnTo("Main");

        game.Enter().Await(Controller.KickMemberAsync(id, "Pip"));

        // The stall comes before the tap, so the tab cannot ask the server. TopNode within .3
        // seconds means that the kick was already known when the player returned.
        pip.Play("wait .5", "net stall /teams", "tap Tabs/Covey", "until TopNode .3");
    }

    [Fact]
    public void A_kick_while_the_line_was_down_shows_when_it_is_back()
    {
        using var game = Game.StartReturning().AtTeams();
        string team = game.Found();
        var pip = game.JoinReturning("pip").AtTeams("Pip").Joined(team);
        string id = Controller.MyData.UId;
        // The chat's line is down before the kick, so the news cannot arrive over it. Pip still
        // sees the team's page until the net is back, and then must lose it without a tap.
        pip.Play("net fail 502 /socket", "tap Chat/Input", "type Hello", "key enter", "wait 1");

        game.Enter().Await(Controller.KickMemberAsync(id, "Pip"));

        pip.Play("wait 1", "until Group/Header 0", "net ok", "until TopNode 7");
    }

    /// <summary>
    /// One case refuses only the reading of the members, the other leaves every teams request
    /// unanswered. Neither may be taken for having no team: TopNode would let the player join or
    /// found another. Once the net is back, the team must return without a tap.
    /// </summary>
    [Theory]
    [InlineData("net fail 502 /teams/members/read")]
    [InlineData("net stall /teams")]
    public void A_member_whose_team_cannot_be_read_is_not_offered_another_and_gets_it_back(string trouble)
    {
        using var game = Game.StartReturning().AtTeams();
        game.Found();

        game.Play(trouble, "restart", "until MainTab/Play", "wait 3", "tap Tabs/Covey", "until Teams/NoConnection 5", "gone TopNode 0");

        game.Play("net ok", "until Group/Header 9");
        game.TakeFailures();
    }

    [Fact]
    public void A_visit_tries_a_login_again_that_the_server_did_not_answer()
    {
        using var game = Game.StartReturning().AtTeams();
        game.Found();
        game.Play("net lose /account", "restart", "until MainTab/Play", "wait 30", "tap Tabs/Covey", "until Teams/NoConnection", "wait 5");

        // The net alone is not enough here: leaving the tab and coming back is what starts the
        // login again.
        game.Play("net ok", "tap Tabs/Main", "wait 2", "tap Tabs/Covey", "until Group/Header 5");
    }

    /// <summary>
    /// A lost reply means that the server may have done the work while the player was told nothing.
    /// The second try then asks to join a team he is already in, or to leave one he has left, and
    /// both must end as a success.
    /// </summary>
    [Fact]
    public void Joining_and_leaving_work_at_the_second_try_when_the_replies_were_lost()
    {
        using var game = Game.StartReturning().AtTeams();
        game.Found();
        var pip = game.JoinReturning("pip").AtTeams("Pip");
        string[] leave = ["tap Member/Leave", "wait .5", "tap Panel/Red", "wait 1"];

        pip.Play("tap Covey_TeamListItem", "wait .5", "net lose /teams", "tap Visitor/Join", "wait 4");
        pip.Play("net ok", "tap Visitor/Join", "gone TeamInfoPopup 1", "until Group/Header 1");

        pip.Play(["tap Header/Info", "wait .5", "net lose /teams", .. leave, "wait 3"]);
        pip.Play(["net ok", .. leave, "gone TeamInfoPopup 0", "until TopNode 0"]);
    }

    [Fact]
    public void Each_level_counts_for_the_team_from_the_next_visit_or_start_on()
    {
        using var game = Game.StartReturning(10).AtTeams();
        string team = game.Found();
        string[] visit = ["tap Tabs/Main", "wait .5", "tap Tabs/Covey", "wait .5"];

        // An old level that is replayed takes nothing away.
        RoreZururo.AdvanceTo(14);
        // The score follows the highest level reached, 14, and not the current index, which is set
        // back to 0 here.
        Root.Data.gameData.record.currLevelIndex = 0;
        Assert.Equal("14", game.Play([.. visit, "text Header/Score"]));

        // The tab is not opened after this restart, and the score is read from the server itself,
        // so the start alone must have sent 16.
        RoreZururo.AdvanceTo(16);
        game.Play("restart", "until MainTab/Play", "wait 3");
        Assert.Equal(16, game.Server.Get<Server.Teams>().Find(team)!.Score);

        // A visit to the tallyboard has to send the level too, before the board is read: 17
        // instead of the 16 from the start.
        RoreZururo.AdvanceTo(17);
        game.Play("tap Tabs/Tallyboard", "wait 2");
        Assert.Equal(17, game.Await(TallyboardHelper.GetGlobalTeamItemDataCollection())!.MyItemData?.Score);
    }

    [Fact]
    public void A_score_that_the_team_knows_is_sent_again_after_ten_minutes()
    {
        using var game = Game.StartReturning(10).AtTeams();
        game.Found();
        // The script ends in "requests", so each run returns what was sent. Right after founding
        // the team knows level 10, and a visit sends no score.
        string[] visit = ["tap Tabs/Main", "wait .5", "tap Tabs/Covey", "wait .5", "requests"];
        Assert.DoesNotContain("updateScore", game.Play(visit));

        RoreZururo.AdvanceTo(12);
        // 11 * 60 = 660 seconds, more than the 600 of ten minutes. The level has gone from 10 to
        // 12, and 12 must be remembered once it is sent.
        game.Host.Time.Advance(11 * 60);

        Assert.Contains("updateScore", game.Play(["wait 5", .. visit]));
        Assert.Equal(12, ((CoveyCustom)Controller.GetCovey()).RememberedLevel);
    }

    [Fact]
    public void An_invitation_to_sign_in_lets_the_player_follow_the_hint_first()
    {
        // The key is deleted before the game starts, so that the hint counts as not yet seen.
        using var game = Game.StartReturning(24, before: () => Preferences.Delete(CoveyPage.TutorialKey));
        // The invitation falls due while the hint is open. It must not cover the page the hint
        // leads to, and appears only when the player is back in Main.
        game.Play("until CoveyTutorialPopup", "wait .5", "prefs NeedInviteSync = 1", "tap CoveyTutorialPopup/Icon", "wait 2");

        game.Play("tap Welcome/GotIt", "until TopNode", "tap Tabs/Main", "until SyncDataPopup");
    }

    /// <summary>
    /// The hint may be followed to its end, left halfway for another tab, or closed by escape or by
    /// a click beside it. After each of these a restart must show no popup.
    /// </summary>
    [Theory]
    [InlineData("tap CoveyTutorialPopup/Icon", "wait 2", "tap Welcome/GotIt", "until TopNode")]
    [InlineData("tap CoveyTutorialPopup/Icon", "wait 2", "until Welcome/GotIt", "tap Tabs/Main")]
    [InlineData("key escape")]
    [InlineData("press 0 0", "release", "until CoveyTutorialPopup 0", "wait 1", "tap 0 0")] // the first click was meant for the page
    public void The_hint_comes_once_however_it_is_ended(params string[] moves)
    {
        using var game = Game.StartReturning(24, before: () => Preferences.Delete(CoveyPage.TutorialKey));

        game.Play(["until CoveyTutorialPopup", .. moves, "gone CoveyTutorialPopup 0", "wait 1"]);

        game.Restart();
        Assert.Empty(game.UntilFirstPage().PopupsWithin(3));
    }

    [Fact]
    public void The_hint_never_comes_to_a_member()
    {
        using var game = Game.StartReturning(24).AtTeams();
        game.Found();

        // As on a new device, which then loses its connection.
        Preferences.Delete(CoveyPage.TutorialKey);
        game.Restart();
        Assert.Empty(game.UntilFirstPage().PopupsWithin(4));

        // This time the server cannot be asked, so membership has to be known without it.
        game.Play("offline");
        game.Restart();
        Assert.Empty(game.UntilFirstPage().PopupsWithin(4));
    }

    /// <summary>
    /// A failed request also leaves no teams to show, but must not pass for an empty list, or a
    /// player would be invited to found a team while others exist.
    /// </summary>
    [Theory]
    [InlineData("net ok", true)]
    [InlineData("net fail 500 /teams/list", false)]
    public void Only_a_list_that_really_is_empty_invites_to_found_a_team(string net, bool isEmpty)
    {
        using var game = Game.StartReturning();
        game.Play(net);

        Assert.Equal(isEmpty, game.AtTeams().Play("wait 1", "buttons").Contains("Invitation/Found"));

        game.Play("tap TopNode/Search", "tap SearchView/Text", "type ow", "key enter");
        Assert.Equal("At least three characters needed!", Notice);
        // The wait lets the first notice go, since the failing case expects none at all. Adding
        // "l" to "ow" makes three characters, enough for a search.
        game.Play("wait 3", "type l", "key enter", "wait .5");
        Assert.Equal(isEmpty ? "No Results!" : null, Notice);
        game.TakeFailures();
    }

    [Fact]
    public void A_list_that_failed_offers_another_try_and_what_was_found_stays_while_the_chats_line_comes_and_goes()
    {
        using var game = Game.StartReturning();
        game.JoinReturning("pip").AtTeams("Pip").Found();
        game.Enter().Play("net fail 500 /teams/list");
        // The first TryAgain fails as well and must offer itself once more; only the second one
        // meets a working net.
        game.AtTeams().Play("until JoinView/Failure", "tap TryAgain", "wait .5", "until TryAgain", "net ok", "tap TryAgain");
        game.Play("until Covey_TeamListItem 1", "gone JoinView/Failure 0", "net fail 500 /teams/list");

        game.Play("tap TopNode/Search", "tap SearchView/Text", "type fern", "key enter", "until SearchView/Failure 1");
        game.Play("net ok", "tap SearchView/Failure/TryAgain", "until Covey_TeamListItem 1", "gone SearchView/Failure 0");

        // Only the chat's line drops here, for 30 seconds, and comes back. Neither change may
        // clear the search result, so the row must be there at once.
        game.Play("net fail 500 /socket", "wait 30", "net ok", "wait 6", "until Covey_TeamListItem 0");
        game.TakeFailures();
    }

    [Fact]
    public void A_co_leader_who_was_demoted_or_kicked_meets_no_dead_button()
    {
        using var leader = Game.StartReturning().AtTeams("Ada");
        string team = leader.Found(isClosed: true);
        var ben = leader.JoinReturning("ben").AtTeams("Ben").Joined(team);
        string benId = Controller.MyData.UId;
        // The team is closed, so Ben's joining was only a request and he has to be accepted before
        // he can be promoted.
        leader.Play("wait .5", "tap Accept", "wait 1");
        leader.Await(Controller.PromoteMemberAsync(benId));
        // Cy's request stays open on purpose: it gives Ben the card with Accept that he taps after
        // his demotion.
        leader.JoinReturning("cy").AtTeams("Cy").Joined(team);
        ben.Play("tap Tabs/Main", "wait 1", "tap Tabs/Covey", "wait 1", "until Card/Accept");

        leader.Enter().Await(Controller.DemoteMemberAsync(benId));
        ben.Play("tap Card/Accept", "wait 1", "gone Card/Accept 0");
        Assert.Equal("Only leaders can do this.", Notice);

        // Ben needs his rank back to open the edit popup. The kick then comes while he has an
        // unsaved change, and saving must close both popups rather than leave him on a form he
        // cannot use.
        leader.Enter().Await(Controller.PromoteMemberAsync(benId));
        ben.Play("tap Header/Info", "wait 1", "tap Member/Edit", "wait 1", "tap Type/More");
        leader.Enter().Await(Controller.KickMemberAsync(benId, "Ben"));
        ben.Play("tap TeamEditPopup/Form/Panel/Save", "wait 1", "gone TeamEditPopup 0", "gone Member/Edit 0");
    }

    [Fact]
    public void A_pending_row_opens_its_team_only_from_the_search_and_a_refused_player_may_ask_again()
    {
        using var game = Game.StartReturning().AtTeams();
        string team = game.Found(isClosed: true);
        var pip = game.JoinReturning("pip").AtTeams("Pip").Joined(team);

        // In the join view a pending row gives only a notice, while the same row in the search
        // opens the popup, where the join label reads pending and is no button.
        pip.Play("tap TopNode/Join", "wait .5", "tap Covey_TeamListItem", "wait .5");
        Assert.Equal(("Your request is pending approval", null), (Notice, TopPopup));

        pip.Play("tap TopNode/Search", "tap SearchView/ShowAll", "wait .5", "tap Covey_TeamListItem", "wait .5");
        Assert.Equal("PENDING", pip.Play("text Visitor/Join").ToUpperInvariant());
        Assert.DoesNotContain("Visitor/Join", pip.Play("buttons"));

        // Pip's popup is still open, so the refusal must reach it and turn the label back into a
        // button.
        game.Play("tap Card/Decline", "wait 1");
        Assert.Contains("Visitor/Join", pip.Play("buttons"));

        pip.Play("key escape", "wait .3", "tap TopNode/Search", "until SearchView/Suggestion 0", "gone Covey_TeamListItem 0");
    }

    /// <summary>
    /// Founding costs 100 coins: 99 are too few and stay untouched, 100 leave 0. Each refused row
    /// has a single fault and must cost nothing. The invisible name has three characters, so it
    /// passes the length and fails on its content.
    /// </summary>
    [Theory]
    [InlineData(99, "Fern", "Hello", "Insufficient coins!\nYou need more coins to\ncreate your team.", 99)]
    [InlineData(100, "Fe", "Hello", "Team name should be at least three characters!", 100)]
    [InlineData(100, "\u3164\u3164\u3164", "Hello", "A name needs letters, digits or signs, in one line.", 100)]
    [InlineData(100, "Fern shit", "Hello", "Invalid name. Please type another one.", 100)]
    [InlineData(100, "Fern", "oh shit", "Invalid description. Please type another one.", 100)]
    [InlineData(100, "Fern", "Hello", null, 0)]
    public void The_form_founds_a_team_or_tells_why_not(int coins, string name, string description, string? notice, int left)
    {
        using var game = Game.StartReturning(coins: coins).AtTeams();

        game.Play("tap TopNode/Create", "tap Form/Name", $"type {name}", "tap Form/Description", $"type {description}");
        // Going to the join view and back must not empty the form, as the values typed before are
        // the ones that are sent.
        game.Play("tap TopNode/Join", "tap TopNode/Create", "tap CreateView/Create", "wait .5");

        Assert.Equal((notice, left, notice == null), (Notice, Wallet.GetItemCount("coin"), Controller.HasTeam));
    }

    [Fact]
    public void The_required_level_rises_by_fifty_up_to_the_players_own_and_keeps_lower_players_out()
    {
        using var game = Game.StartReturning(120).AtTeams();
        game.Play("tap TopNode/Create", "tap Form/Name", "type Fern");

        // After Less the value is 0. Three times More gives 50, then 100, and then asks for 150,
        // which a player of level 120 has not reached, so it stays at 100.
        Assert.Equal("100", game.Play("tap Level/Less", "tap Level/More", "tap Level/More", "tap Level/More", "text Level/Value"));
        Assert.Equal("You have to reach level 150\nto increase the required level.", Notice);

        game.Play("tap CreateView/Create", "until Group/Header");
        // Pip's level is below the required 100. The refusal comes only on the tap, and the popup
        // stays open.
        game.JoinReturning("pip").AtTeams("Pip").Play("tap Covey_TeamListItem", "wait .5", "tap Visitor/Join", "wait .5");
        Assert.Equal(("Your level is not high enough for this team!", "TeamInfoPopup"), (Notice, TopPopup));
    }
}
