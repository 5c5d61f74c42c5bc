/*
 * Plays the team info popup and its edit popup through scripts of taps, waits and expected texts,
 * with several players at once where ranks or timing matter. Controller is static and speaks for
 * one player at a time, so Enter has to come before a direct Controller call; in
 * leader.Enter().Await(Controller...) C# evaluates Enter first and the argument after it. A
 * member's id is likewise read from Controller.MyData right after that member joined.
 */
using Q7RModule.Core;
using Q7RPlatform.Covey;
using Q7RPlatform.Covey.UI;
using static Lexiglade.Tests.Teams.Screens;

namespace Lexiglade.Tests.Teams;

public class TeamInfoPopupTests
{
    private const string List = "TeamInfoPopup/Form/Panel/List";

    [Fact]
    public void The_menu_offers_what_the_ranks_allow_and_closes_by_itself()
    {
        using var leader = Game.StartReturning(10).AtTeams("Ada");
        string team = leader.Found();
        var second = leader.JoinReturning("ben", 20).AtTeams("Ben").Joined(team);
        string ben = Controller.MyData.UId;
        var third = leader.JoinReturning("cleo", 15).AtTeams("Cleo").Joined(team);
        leader.Enter().Await(Controller.PromoteMemberAsync(ben));
        foreach (var player in new[] { leader, second, third })
            player.Play("wait 1", "tap Header/Info", "wait .6");

        // The score is the sum of the members' levels: 10 + 20 + 15 = 45.
        Assert.Equal("45", leader.Play("text Facts/Score"));
        // Rows stand by level, not by rank: Ben with 20, Cleo with 15, then Ada, who leads with
        // 10. The (?s) lets .* run across line breaks.
        Assert.Matches("(?s)1\nBen\nCoLeader.*2\nCleo\n15.*3\nAda\nLeader", leader.Play($"text {List}"));
        Assert.Equal([true, true, false], new[] { leader, second, third }.Select(player => player.Play("buttons").Contains("Member/Edit")));
        (Game Who, string Whom, string Offered)[] cases =
        [
            (leader, "Ben", "DemoteCoLeader Kick"), (leader, "Cleo", "MakeCoLeader Kick"), (leader, "Ada", ""),
            (second, "Cleo", "Kick"), (second, "Ada", ""), (third, "Ben", ""),
        ];
        // An empty string means a menu without buttons, as on a player's own row or that of a
        // higher rank. No tap closes the menu, so the last step checks that it goes away before
        // the next member is tapped.
        foreach (var (who, whom, offered) in cases)
        {
            who.TapMember(whom);
            var buttons = who.Play("buttons").Split('\n').Where(path => path.Contains("Card/")).Select(path => path.Split('/')[^1]);
            Assert.Equal(offered, string.Join(' ', buttons));
            who.Play("gone Menu/Spot 2.3");
        }

        // Red backs out of a demotion and green carries it out, the reverse of a kick, which red
        // confirms.
        leader.TapMember("Ben");
        leader.Play("tap Card/DemoteCoLeader", "wait .4", "tap Panel/Red", "wait .3", $"text {List}", "expect CoLeader");
        leader.TapMember("Ben");
        leader.Play("tap Card/DemoteCoLeader", "wait .4", "tap Panel/Green", "wait .3", $"text {List}", "expect not CoLeader");
    }

    [Fact]
    public void An_edit_is_sent_only_when_something_changed_and_shows_everywhere_at_once()
    {
        using var game = Game.StartReturning().AtTeams();
        string team = game.Found();
        string[] edit = ["tap Member/Edit", "wait .4"];
        // The result of this requests step is dropped, so that the next one shows only what an
        // unchanged save sends.
        game.Play("tap Header/Info", "wait .5", "tap Facts/Id", "requests");
        Assert.Equal((team, "Copied"), (Run.Outside.Clipboard, Notice));
        Assert.DoesNotContain("/teams/", game.Play([.. edit, "tap Panel/Save", "gone TeamEditPopup 1", "requests"]));

        game.Play([.. edit, "tap Form/Description", "type <size=80>Hi", "tap Form/Browse", "wait .4", "tap Covey_BadgeSelectButton[7]"]);
        // A failed save must leave the edit popup open and the screen unlocked. The second save
        // types nothing anew, so it also proves that the input was kept.
        game.Play("net fail 500 /teams/update", "tap Panel/Save", "wait .3");
        Assert.Equal(("TeamEditPopup", false), (TopPopup, ScreenLock.IsAnyLock));
        game.TakeFailures();

        Assert.Equal("<size=80>Hi", game.Play("net ok", "tap Panel/Save", "wait .3", "text Facts/Description"));
        game.Play("key escape", "gone TeamInfoPopup 1");
        Assert.Equal(7, SceneObject.FindAll<TeamInfoHolder>().Single().Owner.GetBelow<Lexiglade.Look.TeamBadge>()!.Index);
    }

    [Fact]
    public void An_edit_keeps_what_another_leader_changed_before_it_and_during_it()
    {
        using var leader = Game.StartReturning(200).AtTeams("Ada");
        string team = leader.Found();
        var ben = leader.JoinReturning("ben").AtTeams("Ben").Joined(team);
        string benId = Controller.MyData.UId;
        leader.Enter().Await(Controller.PromoteMemberAsync(benId));
        // Ben reads the team once before Ada changes it; his second opening must still show her
        // new text.
        ben.Play("wait 1", "tap Header/Info", "wait .6", "key escape", "gone TeamInfoPopup", "wait 1");
        leader.Enter().Await(Controller.EditTeamAsync(0, "We meet at dusk", true, 0));

        ben.Play("tap Header/Info", "wait .6", "tap Member/Edit", "wait .4", "text Form/Description", "expect We meet at dusk");
        // Ben's open form still holds badge 0, dusk and level 0. He changes only the type, from
        // closed to open, so the team must end with Ada's 7, dawn and 150; saving his whole form
        // would undo them.
        leader.Enter().Await(Controller.EditTeamAsync(7, "We meet at dawn", true, 150));
        ben.Play("tap Type/More", "tap Panel/Save", "gone TeamEditPopup", "wait .3");

        leader.Enter();
        var saved = leader.Await(Controller.GetTeamInfoAsync(team, forceUpdate: true)).data;
        Assert.Equal((7, "We meet at dawn", false, 150), (saved.BadgeIndex, saved.Description, saved.IsClosed, saved.MinLevel));
    }

    [Fact]
    public void Who_has_a_team_cannot_join_another_and_a_team_that_cannot_be_read_does_not_open()
    {
        using var game = Game.StartReturning().AtTeams();
        game.Found();
        string other = game.JoinReturning("pip").AtTeams("Pip").Found("Owl Post");

        game.Play("net fail 500 /teams/read");
        TeamInfoPopup.OpenPopup(other, "ByLeaderboard", null);
        game.Wait(.5);
        Assert.Equal(("Network is unstable.\nPlease try again in a while.", null, false), (Notice, TopPopup, ScreenLock.IsAnyLock));
        game.TakeFailures();

        game.Play("net ok");
        TeamInfoPopup.OpenPopup(other, "ByLeaderboard", null);
        Assert.DoesNotContain("members/create", game.Play("wait 3", "tap Visitor/Join", "wait .3", "requests"));
        Assert.Equal("You must leave your team\nbefore joining a new one!", Notice);
    }

    [Fact]
    public void A_kick_that_comes_too_late_shows_who_is_left_and_who_was_kicked_is_not_asked_back()
    {
        using var leader = Game.StartReturning().AtTeams("Ada");
        string team = leader.Found();
        var ben = leader.JoinReturning("ben").AtTeams("Ben").Joined(team);
        string[] kick = ["tap Card/Kick", "wait .4", "tap Panel/Red", "wait .3", $"text {List}", "expect not Ben"];
        leader.Play("wait 1", "tap Header/Info", "wait .6");
        // Ben leaves while Ada's list is already drawn, so his row is still there to tap although
        // the kick comes too late.
        ben.Enter().Await(Controller.LeaveTeamAsync());
        leader.TapMember("Ben");
        leader.Play(kick);

        // Who left by himself can join again; after a real kick the same team offers him no join
        // button.
        ben.Joined(team);
        leader.Play("key escape", "wait .6", "tap Header/Info", "wait .6");
        leader.TapMember("Ben");
        leader.Play(kick);
        ben.Enter().Wait(1);
        TeamInfoPopup.OpenPopup(team, "ByLeaderboard", null);
        Assert.DoesNotContain("Visitor/Join", ben.Play("until TeamInfoPopup", "wait .6", "buttons"));
    }

    /// <summary>
    /// Higher levels come first and, among equals, more help: level 9 with 0, then level 5 with 4,
    /// then level 5 with 1.
    /// </summary>
    [Fact]
    public void Equal_levels_stand_by_their_help()
    {
        TeamMember[] members = [new() { Level = 5, HelpCount = 1 }, new() { Level = 5, HelpCount = 4 }, new() { Level = 9 }];

        Array.Sort(members, TeamMemberExtension.Compare);

        Assert.Equal([0, 4, 1], members.Select(member => member.HelpCount));
    }

    [Fact]
    public void A_teams_name_is_never_markup()
    {
        using var game = Game.StartReturning().AtTeams();
        game.Found("<size=900>l");

        game.Play("tap Header/Info", "wait 1", "tap Member/Edit", "wait 1", "text FixedName", "expect <size=900>l");
        game.Play("key escape", "gone TeamEditPopup", "wait .3", "key escape", "gone TeamInfoPopup", "tap Tabs/Tallyboard", "wait 2");
        game.Play("tap Group/Teams", "wait .3", "text Board/Table/List", "expect <size=900>l");
    }
}
