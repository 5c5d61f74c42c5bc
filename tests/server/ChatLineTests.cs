namespace Lexiglade.Server.Tests;

public sealed class ChatLineTests : IDisposable
{
    private readonly TestTeam team = new();

    private TestServer Server => team.Server;

    public void Dispose() => team.Dispose();

    [Fact]
    public void It_asks_who_is_there_and_hangs_up_on_another_name()
    {
        var line = new TestLine(Server, team["stranger"]);
        Assert.Empty(line.Terms["upgrades"]!);
        Assert.NotEmpty($"{line.TakeOnly("requestInfo")["cid"]}");

        // The name in the answer must be that of the key's owner. Here the stranger claims to be
        // the leader, so the line ends and later posts get 400.
        line.Emit("responseInfo", new { userId = team["leader"].Id });
        line.Take();
        Assert.True(line.IsOver);
        Assert.Equal(400, line.Post("3").Status);
    }

    [Fact]
    public void A_line_lives_as_long_as_it_answers_the_pings()
    {
        var line = team.Connect("member");
        // After 24 seconds nothing has come yet. The ping is fetched at 44 seconds and answering
        // it then is still in time, which starts the next round. A stretch of 46 seconds without
        // an answer ends the line.
        for (int i = 0; i < 3; i++)
        {
            Server.Pass(24);
            Assert.Empty(line.Take());
            Server.Pass(1);
            Server.Pass(19);
            Assert.Equal(["2"], line.Take());
            line.Post("3");
        }

        Server.Pass(46);
        line.Take();
        Assert.True(line.IsOver);
    }

    [Fact]
    public void A_line_is_its_players_alone()
    {
        var line = team.Connect("leader");
        // A valid key of another player gives 400 and a missing key 401. The two addresses after
        // that each have one wrong part, the transport or the protocol version. None of this may
        // disturb the owner's line, as the last checks show.
        Assert.Equal(400, Server.Send($"GET {line.Address}", team["stranger"].Key).Status);
        Assert.Equal(400, Server.Send($"POST {line.Address}", team["stranger"].Key, "1").Status);
        Assert.Equal(401, Server.Send($"POST {line.Address}", null, "1").Status);
        Assert.Equal(400, Server.Send("GET /socket/?EIO=4&transport=websocket", line.User.Key).Status);
        Assert.Equal(400, Server.Send("GET /socket/?EIO=3&transport=polling", line.User.Key).Status);
        Assert.Empty(line.Take());
        Assert.False(line.IsOver);
    }

    [Fact]
    public void Lines_that_broke_unnoticed_make_way_for_a_new_one()
    {
        var lines = Enumerable.Range(0, 20).Select(_ => team.Connect("member")).ToList();
        lines.ForEach(line => line.Take());
        // Of twenty lines of one player, the four newest stay open.
        Assert.Equal(lines[^4..], lines.Where(line => !line.IsOver));
    }

    [Fact]
    public void A_line_that_takes_nothing_is_ended_before_it_fills_the_memory()
    {
        var line = team.Connect("member");
        for (int i = 0; i < 100; i++)
            line.Emit("chat", new { teamId = team.Id, type = "n", userId = line.User.Id, message = new string('x', 500) });

        // Each short request asks for the whole log, thousands of characters long, so one small
        // post makes the server queue a very large answer that nobody fetches.
        line.Post(string.Join('\u001e', Enumerable.Repeat($$"""42["chatlog",{"teamId":"{{team.Id}}"}]""", 500)));
        Assert.Equal(400, line.Post("3").Status);
    }

    [Fact]
    public void Lines_that_take_nothing_share_what_their_address_may_leave()
    {
        var (reader, idle) = (team.Connect("leader"), Array.ConvertAll(["member", "member", "co", "co", "co2"], name => team.Connect(name)));
        for (int i = 0; i < 10; i++)
            reader.Emit("chat", new { teamId = team.Id, type = "n", userId = reader.User.Id, message = new string('x', 500) });

        reader.Take();
        string logs = string.Join('\u001e', Enumerable.Repeat($$"""42["chatlog",{"teamId":"{{team.Id}}"}]""", 250));
        // Each line asks for half as many logs as in the test above, so it stays open on its own
        // and only the sum is too much. The posts still answer 200, because the line that is ended
        // is the first idle one and not the one that asked last. The reader has taken its packets
        // and isn't touched.
        Assert.All(idle, line => Assert.Equal(200, line.Post(logs).Status));
        Assert.Equal([400, 200, 200, 200, 200, 200], from line in idle.Append(reader) select line.Post("3").Status);
    }

    [Fact]
    public void Packets_of_the_wrong_shape_are_dropped_and_those_behind_them_count()
    {
        // The leader sends these, so that packets are dropped for their shape and not for a lack
        // of rank.
        var line = team.Connect("leader");
        string[] names = ["chat", "deleteChat", "kick", "requestHeart", "sendHeart", "checkHeartMessage", "heartMessageReceive", "x"];
        string[] payloads =
        [
            "null", "7", "[]", "{}", "{", """{"teamId":{},"userId":[]}""", "1e999", "0x", "\"\\ud800\"",
            $$"""{"teamId":"{{team.Id}}"}""",
            $$"""{"teamId":"{{team.Id}}","userId":7,"type":"n","message":{},"chatId":[1],"requestUserId":null}""",
        ];
        // The valid request stands last: its answer proves that the packets before it neither
        // ended the line nor stopped the reading, and that none of them was answered.
        string[] packets =
        [
            "", "4", "40", "42", "42[]", "42[7,{}]", "42{}", "9", "bAAAA", "\0", "42" + new string('[', 5000),
            .. from name in names from payload in payloads select $"42[\"{name}\",{payload}]",
            $$"""42["chatlog",{"teamId":"{{team.Id}}"}]""",
        ];
        string before = Server.Dump();

        Assert.Equal("ok", line.Post(string.Join('\u001e', packets)).Text);
        line.TakeOnly("chatlog");
        Assert.Equal(before, Server.Dump());
    }
}
