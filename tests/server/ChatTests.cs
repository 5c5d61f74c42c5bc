/*
 * Tests the team chat as its players see it: who hears an event, what the log keeps, and whether
 * chat events agree with the ranks that the HTTP routes have set. A test starts from a TestTeam
 * with members of several ranks, an asker whose request still waits, a kicked player and the rival
 * of another team. Connect opens a line and enters the room unless told not to. Events go out
 * through Emit, Say or AskForHearts, and taking them empties the line, so earlier events must be
 * taken before a test looks for a new one.
 */
using static Lexiglade.Server.Tests.TestTeam;

namespace Lexiglade.Server.Tests;

public sealed class ChatTests : IDisposable
{
    private readonly TestTeam team = new();

    private TestServer Server => team.Server;

    public void Dispose() => team.Dispose();

    [Fact]
    public void A_message_reaches_the_members_in_the_room_once_under_the_name_that_the_server_knows()
    {
        var (member, leader, outside) = (team.Connect("member"), team.Connect("leader"), team.Connect("co", enter: false));
        var (asker, stranger) = (team.Connect("asker"), team.Connect("stranger"));
        leader.Emit("enterTeamChat", new { teamId = team.Id, userId = leader.User.Id });
        Assert.True((bool)leader.TakeOnly("enterTeamResult")["result"]!);

        // Json.NET turns a string that looks like a date into a date unless told otherwise, and
        // would write it back in another form. The text must arrive as it was typed.
        const string Text = "2026-03-10T12:00:00+02:00";
        Say(member, Text);
        var heard = leader.TakeOnly("chat");
        Assert.Equal(Json.Write(heard), Json.Write(member.TakeOnly("chat")));
        // Say sends the name "Forged", so "member" here can only come from the server.
        Assert.Equal($"{team.Id} n {member.User.Id} member {Text}",
            $"{heard["teamId"]} {heard["type"]} {heard["userId"]} {heard["userName"]} {heard["context"]}");
        // The co is a member but has not entered the room, while the asker and the stranger are no
        // members. Neither kind may hear the message.
        Assert.All([outside, asker, stranger], line => Assert.Empty(line.Take()));

        leader.Emit("leaveTeamChat", new { teamId = team.Id });
        Say(member, "Gone?");
        // The result has to be the only event, which shows that "Gone?" did not reach the leader.
        leader.TakeOnly("leaveTeamResult");
    }

    [Fact]
    public void In_a_full_log_of_a_hundred_the_busiest_member_loses_their_oldest_message_and_no_request_goes()
    {
        var (line, leader) = (team.Connect("member"), team.Connect("leader"));
        Say(leader, "first");
        // With "first" there are 131 messages, 31 too many, so 0 to 30 go and 31 to 129 stay. The
        // asker's request is kept beside the hundred. A second between messages stays below the
        // sending limit and gives each its own time, and the "3" keeps the line alive for the 130
        // seconds.
        for (int i = 0; i < 130; i++)
        {
            Say(line, $"{i}");
            Server.Pass(1);
            line.Post("3");
        }

        var log = LogOf(line);
        Assert.Equal(["asker wants to join the team!", "first", .. Enumerable.Range(31, 99).Select(i => $"{i}")], Texts(log));
        Assert.All(log.Zip(log.Skip(1)), pair => Assert.True((DateTime)pair.First["createdAt"]! < (DateTime)pair.Second["createdAt"]!));
        // The asker's own request is in this log, but whoever still waits for an answer gets an
        // empty one.
        Assert.Empty(LogOf(team.Connect("asker")));
    }

    [Fact]
    public void An_account_sends_ten_messages_in_ten_seconds_over_all_its_lines_beside_the_notices_of_who_got_in()
    {
        Server.Pass(60);
        var (first, second, member) = (team.Connect("co"), team.Connect("co"), team.Connect("member"));
        // Twelve messages are tried and ten arrive, alternating between the lines, so both lines
        // use up one allowance. Join notices count as well, and the request for hearts that
        // follows is dropped.
        for (int i = 0; i < 6; i++)
        {
            Say(first, "1");
            Say(second, "2", "s", "join");
        }

        AskForHearts(first);
        Assert.Equal("1212121212", string.Concat(Heard()));

        // The allowance is spent, but the notice of a true acceptance and the one of the joining
        // still pass. The second joining notice does not.
        Must(team.SetRank("co", "asker", "Member"));
        Say(first, "accepted", "s", "accept", about: "asker");
        Say(first, "joined", "s", "join");
        Say(first, "joined again", "s", "join");
        Assert.Equal(["accepted", "joined"], Heard());

        Server.Pass(10);
        Say(first, "later");
        Assert.Equal(["later"], Heard());

        // Taking the events empties the line, so each call gives what has arrived since the call
        // before.
        List<string> Heard() => Texts(new JArray(member.TakeEvents().Where(each => each.Name == "chat").Select(each => each.Payload)));
    }

    [Fact]
    public void A_flood_of_requests_pushes_no_message_out_of_the_log()
    {
        var line = team.Connect("member");
        Say(line, "first");
        // With the asker's there are now a hundred requests, and "first" must still be there,
        // since requests take no message's place.
        for (int i = 1; i < 100; i++)
            Must(team.Join($"stranger{i}"));

        Assert.Contains("first", Texts(LogOf(line)));
    }

    [Theory]
    [InlineData("co", null)]
    [InlineData("member", "Awaiting")]
    public void A_request_ends_with_its_row(string deleter, string? rank)
    {
        var line = team.Connect(deleter);

        // Single holds because the log of a new team has just the asker's request. Deleted by co,
        // the request also loses its row in the team; a plain member's attempt leaves the asker
        // waiting.
        line.Emit("deleteChat", new { teamId = team.Id, chatId = (string?)LogOf(line).Single()["_id"] });

        Assert.Equal(rank, (string?)team.RecordOf("asker")?["rank"]);
    }

    [Fact]
    public void The_server_posts_one_row_for_a_request_however_often_it_comes()
    {
        var leader = team.Connect("leader");
        // The second request finds the first one waiting and posts nothing, so the leader gets one
        // event. After a refusal the old row is deleted and a new request posts a new one.
        // Accepting removes the row again, which leaves the asker's.
        Must(team.Join("ann"));
        Must(team.Join("ann"));
        var row = leader.TakeOnly("chat");
        Assert.Equal($"j {team["ann"].Id} ann", $"{row["type"]} {row["userId"]} {row["userName"]}");

        Must(team.Refuse("leader", "ann"));
        Must(team.Join("ann"));
        Assert.Equal(["deleteChat", "chat"], leader.TakeEvents().Select(each => each.Name));
        Must(team.SetRank("leader", "ann", "Member"));
        Assert.Equal(["asker wants to join the team!"], Texts(LogOf(leader)));
    }

    [Fact]
    public void The_accepted_hear_it_on_every_line_and_the_kicked_hear_only_the_kick()
    {
        var (co, inRoom, outside) = (team.Connect("co"), team.Connect("asker"), team.Connect("asker", enter: false));
        Must(team.SetRank("co", "asker", "Member"));
        // The result of the acceptance also reaches the line that is not in the room. Other events
        // may come with it, so it is searched for, and taking them all clears both lines for the
        // next check.
        Assert.All([inRoom, outside], line => Assert.Contains(line.TakeEvents(), IsAcceptance));
        Say(co, "Welcome", "s", "accept", about: "asker");
        Assert.All([inRoom, outside], line => Assert.Equal("asker", $"{line.TakeOnly("chat")["userName"]}"));
        Say(co, "Hello");
        inRoom.TakeOnly("chat");

        Must(team.Remove("co", "asker", "Kick"));
        co.Take();
        // The kick event comes after the removal, because it is passed on only once the kick is
        // true.
        co.Emit("kick", new { teamId = team.Id, userId = team["asker"].Id });
        Say(co, "Out", "s", "kicked");
        Say(inRoom, "Bye", "s", "leave");
        // As the kick is the only event, the line outside did not hear "Hello", and neither line
        // heard "Out". In the same way co hears "Out" but no "Bye" from the kicked player.
        Assert.All([inRoom, outside], line => Assert.Equal(team["asker"].Id, $"{line.TakeOnly("kick")["userId"]}"));
        Assert.Equal("Out", $"{co.TakeOnly("chat")["context"]}");

        bool IsAcceptance((string Name, JToken Payload) each) =>
            each.Name == "joinPrivateTeamResult" && (bool)each.Payload["result"]! && $"{each.Payload["teamId"]}" == team.Id;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_has_left_may_tidy_up_and_say_so_once_until_they_leave_the_room(bool leftTheRoom)
    {
        var (member, leader) = (team.Connect("member"), team.Connect("leader"));
        Say(member, "Mine");
        Say(leader, "Not mine");
        var log = LogOf(member);
        Must(team.Remove("member", "member", "Leave"));
        if (leftTheRoom)
            member.Emit("leaveTeamChat", new { teamId = team.Id });

        // The player tries to delete the whole log, including the leader's message and the asker's
        // request. Only their own message may go, and only while they are still in the room.
        foreach (var message in log)
            member.Emit("deleteChat", new { teamId = team.Id, chatId = message["_id"] });

        Say(member, "Still here");
        Say(member, "Bye", "s", "leave");
        Say(member, "Bye again", "s", "leave");
        // Skip leaves out the asker's request at the top of the log. Still in the room, the
        // player's message is gone and one "Bye" is added; after leaving it, neither the deletion
        // nor the notice has an effect.
        Assert.Equal(leftTheRoom ? ["Mine", "Not mine"] : ["Not mine", "Bye"], Texts(LogOf(leader)).Skip(1));
    }

    [Fact]
    public void The_last_one_to_leave_writes_into_no_log()
    {
        var line = team.Connect("rival");
        Must(Server.Outcome("/teams/members/delete", line.User,
            new { targetUserId = line.User.Id, teamId = team.OtherId, deleteType = "Leave" }));
        // A leave notice is what a player may still send after leaving a team. With its last
        // member gone the team no longer exists, so the notice must not start a log under its id.
        line.Emit("chat", new { teamId = team.OtherId, type = "s", subType = "leave", userId = line.User.Id, message = "Bye" });
        Assert.DoesNotContain(team.OtherId, Server.Dump());
    }

    [Theory]
    [InlineData("member", true)]
    [InlineData("co", true)]
    [InlineData("member2", false)]
    public void A_message_is_deleted_by_its_writer_or_a_leader(string by, bool goes)
    {
        // In the first case both lines belong to the same player, and the deletion must be told to
        // the line that didn't ask for it.
        var (member, deleter) = (team.Connect("member"), team.Connect(by));
        Say(member, "Oops");
        var chatId = member.TakeOnly("chat")["_id"];
        deleter.Emit("deleteChat", new { teamId = team.Id, chatId });
        Assert.Equal(goes ? [$"deleteChat {chatId}"] : [], member.TakeEvents().Select(each => $"{each.Name} {each.Payload["chatId"]}"));
        Assert.Equal(!goes, Texts(LogOf(member)).Contains("Oops"));
    }

    [Theory]
    [InlineData("stranger")]
    [InlineData("asker")]
    [InlineData("kicked")]
    [InlineData("rival")]
    public void An_outsiders_forged_events_change_nothing_and_tell_nothing(string who)
    {
        var (member, kicked, forger) = (team.Connect("member"), team.Connect("kicked"), team.Connect(who));
        // The request gives the forged hearts something real to hit, and its row supplies a chatId
        // that exists.
        AskForHearts(member);
        var chatId = member.TakeOnly("chat")["_id"];
        string before = Server.Dump();

        // Eight events, four claimed users and six kinds make 192 forgeries. Splitting "n/" gives
        // type "n" with an empty subType. For sendHeart the request named is the member's, as that
        // is the one that waits.
        var forgeries =
            from name in "enterTeamChat chatlog chat deleteChat kick joinPrivateTeamResult requestHeart sendHeart".Split(' ')
            from userId in new[] { who, "leader", "member", "kicked" }.Select(name => team[name].Id)
            from kind in "n/ j/ s/join s/leave s/accept s/kicked".Split(' ').Select(kind => kind.Split('/'))
            select (name, new
            {
                teamId = team.Id, userId, type = kind[0], subType = kind[1], message = "Forged", chatId, result = true,
                requestUserId = name == "sendHeart" ? member.User.Id : userId, senderUserId = userId,
            });
        foreach (var (name, payload) in forgeries)
            forger.Emit(name, payload);

        // The leader of another team, who names that team.
        forger.Emit("deleteChat", new { teamId = team.OtherId, chatId });
        forger.Emit("kick", new { teamId = team.OtherId, userId = kicked.User.Id });

        Assert.Equal(before, Server.Dump());
        Assert.All([member, kicked], line => Assert.Empty(line.Take()));
        // This is said after the forged attempts to enter, so it would reach the forger if one had
        // worked. The forger may hear no more than results of entering and empty logs.
        Say(member, "Secret");
        Assert.All(forger.TakeEvents(), heard => Assert.True(heard is ("enterTeamResult", _) or ("chatlog", JArray { Count: 0 })));
    }

    /// <summary>
    /// These cases are speaking for someone else, accepting without the rank or a person who was
    /// not let in, telling of a kick that did not happen, types and subtypes that are not for
    /// players to send, and a message that is one character over 500.
    /// </summary>
    [Theory]
    [InlineData("member", "n", "", "leader", 5)]
    [InlineData("leader", "n", "accept", "member", 5)]
    [InlineData("member", "s", "accept", "member2", 5)]
    [InlineData("leader", "s", "accept", "asker", 5)]
    [InlineData("leader", "s", "accept", "rival", 5)]
    [InlineData("member", "s", "kicked", "member", 5)]
    [InlineData("member", "k", "", "member", 5)]
    [InlineData("leader", "j", "", "leader", 5)]
    [InlineData("member", "h", "", "member", 5)]
    [InlineData("member", "s", "what", "member", 5)]
    [InlineData("member", "n", "", "member", 501)]
    public void A_member_cannot_say_everything(string by, string type, string subType, string about, int length)
    {
        var (speaker, named) = (team.Connect(by), team.Connect(about));
        string before = Server.Dump();
        Say(speaker, new string('x', length), type, subType, about);
        Assert.Equal(before, Server.Dump());
        Assert.Empty(named.Take());
    }

    /// <summary>
    /// The member is still in the team and the stranger was not kicked from it, so the leader's
    /// word is untrue. The kicked player really was, but a plain member may not say so.
    /// </summary>
    [Theory]
    [InlineData("leader", "member")]
    [InlineData("leader", "stranger")]
    [InlineData("member", "kicked")]
    public void A_kick_is_told_only_by_a_leader_and_only_when_it_is_true(string by, string target)
    {
        var line = team.Connect(target);
        team.Connect(by).Emit("kick", new { teamId = team.Id, userId = line.User.Id });
        Assert.Empty(line.Take());
    }

    [Fact]
    public void Five_team_mates_give_one_heart_each_and_those_for_who_is_away_wait_until_confirmed()
    {
        // Five givers are needed beside the asker, and the team starts with four.
        team.Admit("fifth");
        var asker = team.Connect("member");
        var givers = new[] { "leader", "co", "co2", "member2", "fifth" }.Select(name => team.Connect(name)).ToArray();
        void Give(TestLine line) =>
            line.Emit("sendHeart", new { teamId = team.Id, requestUserId = asker.User.Id, senderUserId = line.User.Id });

        AskForHearts(asker);
        AskForHearts(asker);
        asker.Take();
        // The asker's heart for themselves is dropped and the leader's second one doesn't count,
        // so one heart is raised and received, although the request was sent twice.
        Array.ForEach([asker, givers[0], givers[0]], Give);
        Assert.Equal([$"raiseHeartCount {givers[0].User.Id}", "heartReceive leader"],
            asker.TakeEvents().Select(each => $"{each.Name} {each.Payload["senderUserId"] ?? each.Payload["userName"]}"));
        Assert.Equal([givers[0].User.Id], LogOf(asker).Single(row => $"{row["type"]}" == "h")["senders"]!.Values<string>());

        // The connection ends before the client has fetched the first of these.
        Give(givers[1]);
        // The packet "1" closes the connection. The heart from co was not fetched before that, so
        // it must wait together with the three that follow. The fifth heart completes the request
        // and takes it out of the log.
        asker.Post("1");
        Array.ForEach(givers[2..], Give);
        Assert.DoesNotContain("Hearts?", Texts(LogOf(givers[0])));

        var back = team.Connect("member", enter: false);
        IEnumerable<string> Waiting()
        {
            back.Emit("checkHeartMessage", new { userId = back.User.Id });
            return back.TakeOnly("heartMessage").Select(heart => $"{heart["senderName"]}");
        }

        // A confirmation that comes before the hearts were shown must not discard them. One from
        // another player has no effect either, and asking again leaves all four in place. They go
        // when their owner confirms after seeing them.
        back.Emit("heartMessageReceive", new { userId = back.User.Id });
        Assert.Equal(["co", "co2", "member2", "fifth"], Waiting());
        givers[0].Emit("heartMessageReceive", new { userId = back.User.Id });
        Assert.Equal(4, Waiting().Count());
        back.Emit("heartMessageReceive", new { userId = back.User.Id });
        Assert.Empty(Waiting());
    }

    [Theory]
    [InlineData("member")]
    [InlineData("asker")]
    [InlineData("kicked")]
    public void A_deleted_account_leaves_nothing_in_team_and_chat(string who)
    {
        var line = team.Connect(who);
        Say(line, "Remember me");
        Must(Server.Outcome("/account/DeleteId", line.User));

        line.Take();
        Assert.True(line.IsOver);
        // The dump has one row to a line, starting with its table. The id may remain in the tables
        // of accounts and passwords but not in those of team and chat.
        Assert.All(Server.Dump().Split('\n').Where(row => row.Contains(line.User.Id)), row => Assert.Matches("^(accounts|passwords)", row));
    }

    private static List<string> Texts(JToken log) => [.. log.Select(message => $"{message["context"]}")];

    private void AskForHearts(TestLine line) =>
        line.Emit("requestHeart", new { teamId = team.Id, type = "h", requestUserId = line.User.Id, message = "Hearts?" });

    /// <summary>
    /// With about, the message carries another player's id, which is needed for notices of
    /// accepting and for forgeries.
    /// </summary>
    private void Say(TestLine line, string message, string type = "n", string subType = "", string? about = null) => line.Emit("chat",
        new { teamId = team.Id, type, subType, userId = about == null ? line.User.Id : team[about].Id, userName = "Forged", message });

    private JToken LogOf(TestLine line)
    {
        // Earlier events are dropped first, because the log must be the only event when it is
        // taken. A caller who needs those events has to take them before.
        line.Take();
        line.Emit("chatlog", new { teamId = team.Id });
        return line.TakeOnly("chatlog");
    }
}
