/*
 * Tests the team chat between two players, from sending and reconnecting to hearts and malformed
 * events. The constructor puts Ada and Ben into one team, so the log begins with their two join
 * messages. Most tests act through a Mate's controller; some call the static Chat connector
 * directly to enter rooms, cut the connection or inject an event as if the server had sent it.
 * Static calls concern the run that was entered last, so the order in which ada and ben are used
 * matters.
 */
using Lexiglade.Accounts;
using Newtonsoft.Json.Linq;
using Q7RPlatform.Covey;
using static Q7RPlatform.Covey.DBErrorCode;
using Chat = Q7RPlatform.Covey.Database.Mosaic3Server.Q7RChatServerConnector;

namespace Lexiglade.Tests.Teams;

/// <summary>Two members of a team and their chat, with hooks that have hearts.</summary>
public sealed class TeamChatTests : IDisposable
{
    /// <summary>
    /// Ada's hooks only; Ben gets an instance of his own, so this list records nothing that Ben
    /// receives.
    /// </summary>
    private readonly Lives lives = new();
    private readonly Mate ada, ben;
    private readonly string owls;

    public TeamChatTests()
    {
        ada = Mate.Start("Ada", hooks: lives);
        owls = ada.Found("Owls");
        ben = ada.Meet("Ben", hooks: new Lives());
        ben.Join(owls);
    }

    public void Dispose() => ada.Game.Dispose();

    [Fact]
    public void A_message_is_told_to_the_others_within_a_fifth_of_a_second()
    {
        List<string> told = [];
        // The events are static, so Ben's run must be entered before a listener is added.
        ben.Game.Enter();
        TeamDBController.OnMyChatValueChanged.AddListener(chats => told.Add(chats[^1].Message));

        ada.Teams.SendNormalChatMessageAsync("One").Forget();
        ada.Teams.SendNormalChatMessageAsync("Two").Forget();
        ada.Game.Wait(.2);

        // Two messages sent back to back cause a single notification, whose newest entry is the
        // second message.
        Assert.Equal(["Two"], told);
    }

    [Fact]
    public void Who_was_offline_comes_back_to_the_whole_log()
    {
        List<string> told = [];
        ben.Game.Enter();
        TeamDBController.OnSocketDisconnectedAction += () => told.Add("lost");
        TeamDBController.OnSocketConnectedAction += () => told.Add("back");

        ben.SetOnline(false);
        Assert.Equal(NoInternetConnection, ben.Say("Unheard"));
        ada.Say("Missed");
        // The first entry is Ada's own join message. Deleting it while Ben is away shows that he
        // gets the current log on return rather than additions to his old one.
        string first = ada.Teams.Chats[0].UId;
        ada.Do(teams => teams.DeleteChatMessageAsync(owls, first));
        ben.SetOnline(true);
        ada.Say("Heard");

        Assert.Equal(["Ben joined the team!", "Missed", "Heard"], ben.Chat);
        Assert.Equal(ada.Chat, ben.Chat);
        Assert.Equal(["lost", "back"], told);
    }

    [Fact]
    public void Without_the_chats_server_a_message_fails_after_three_seconds_and_is_not_sent_later()
    {
        // The socket is blocked before Ben goes offline, so when the network returns his other
        // requests work but the chat cannot reconnect.
        ben.Game.Play("net fail 503 /socket");
        ben.SetOnline(false);
        ben.Game.Play("online", "wait .1");

        var sending = ben.Teams.SendNormalChatMessageAsync("Unheard");
        // Still open after 2.9 seconds and done within the next 0.2, which places the timeout at
        // about three seconds.
        ben.Game.Wait(2.9);
        Assert.False(sending.IsCompleted);
        Assert.Equal(TransactionFail, ben.Game.Await(sending, .2).error);
        Assert.False(ben.Do(teams => teams.ManuallyConnectSocketAsync()));

        ben.Game.Play("net ok");
        ben.SetOnline(true);
        // A message that failed must not be queued, or it would turn up once the socket is back.
        Assert.DoesNotContain("Unheard", ada.Chat);
    }

    [Fact]
    public void A_key_that_the_chat_refuses_ends_the_session_once()
    {
        ben.Game.Play("net expire /socket");
        ben.Say("Hello");
        // Twelve seconds leave room for reconnection attempts, yet only one error may be logged.
        ben.Game.Wait(12);

        Assert.Equal(LoginState.SessionExpired, OrrinHelper.CurrentState);
        Assert.Contains("OnError", Assert.Single(ben.Game.TakeErrors()));
    }

    [Fact]
    public void A_room_is_entered_and_its_log_fetched_once_unless_forced()
    {
        // Entering a room again and leaving an unknown one both succeed without effect, whereas a
        // second request for the log is refused.
        Assert.True(ben.Do(_ => Chat.EnterTeamChatAsync(owls)));
        Assert.True(ben.Do(_ => Chat.LeaveTeamChatAsync("never entered")));
        Assert.False(ben.Do(_ => Chat.RequestAllChatLogAsync(owls)));
        Assert.Equal([owls], Chat.EnteredTeamList);

        // Only the local list is emptied; the controller's own request is the forced kind, so it
        // enters the room again and the list then names it twice.
        ben.Teams.Chats.Clear();
        ben.Teams.RequestAllChatLog();
        ben.Game.Wait(.3);
        Assert.Equal([owls, owls], Chat.EnteredTeamList);
        Assert.Equal(2, ben.Chat.Length);

        // One leave removes both entries, and also allows the log to be requested again.
        Assert.True(ben.Do(_ => Chat.LeaveTeamChatAsync(owls)));
        Assert.Empty(Chat.EnteredTeamList);
        Assert.True(ben.Do(_ => Chat.RequestAllChatLogAsync(owls)));
        Assert.True(ben.Do(_ => Chat.DisconnectAsync()));
        Assert.False(Chat.EnterTeamChatAsync(owls).Outcome());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_heart_reaches_its_asker_once_at_the_latest_when_they_are_back(bool isThere)
    {
        ada.Do(teams => teams.RequestHeartAsync());
        // The repeated request must not add a second message, since Only fails on two.
        ada.Do(teams => teams.RequestHeartAsync());
        if (!isThere)
            ada.Do(_ => Chat.DisconnectAsync());

        Assert.Equal(None, ben.Do(teams => teams.SendHeartAsync(ben.Only(ChatType.HeartRequest))).error);
        // The first restart lets a heart that was missed arrive; the second shows that it is not
        // delivered again.
        ada.Restart();
        ada.Restart();

        // The second entry is the heart's sender id: empty for a heart received live, Ben's id for
        // one collected after the restart.
        Assert.Equal(["Ben", isThere ? "" : ben.Id], lives.Received);
        Assert.Equal([ben.Id], ada.Only(ChatType.HeartRequest).HeartSenderIdList);
        Assert.Equal(1, ada.Teams.TeamData.Members![ben.Id].HelpCount);

        ada.Do(teams => teams.LeaveTeamAsync());
        Assert.DoesNotContain(ben.Teams.Chats, message => message.Type == ChatType.HeartRequest);
    }

    [Fact]
    public void A_heart_that_is_not_confirmed_counts_after_two_seconds()
    {
        ada.Do(teams => teams.RequestHeartAsync());
        var own = ada.Only(ChatType.HeartRequest);

        // Ada answers her own request, a heart for which no confirmation comes, so the call waits
        // for its timeout.
        var sending = ada.Teams.SendHeartAsync(own);
        ada.Game.Wait(1.9);
        Assert.False(sending.IsCompleted);

        // 1.9 seconds were too few and 2.1 suffice; the result is still None and the help is
        // counted locally.
        Assert.Equal((None, 1), (ada.Game.Await(sending, .2).error, ada.Teams.MyData.HelpCount));
        Assert.Equal([ada.Id], own.HeartSenderIdList);
        ada.Game.Wait(.3);
        // The message in the chat, looked up anew, no longer lists the sender, although the object
        // held since before the call did.
        Assert.Empty(ada.Only(ChatType.HeartRequest).HeartSenderIdList!);
    }

    [Fact]
    public void A_request_closes_with_its_fifth_heart()
    {
        ada.Do(teams => teams.RequestHeartAsync());
        string asker = ada.Id;
        // The givers are invented and injected as events: four keep the request open with four
        // senders, and the fifth removes it.
        foreach (string giver in new[] { "a", "b", "c", "d" })
            Chat.Receive("raiseHeartCount", JObject.FromObject(new { requestUserId = asker, senderUserId = giver }));
        Assert.Equal(4, ada.Only(ChatType.HeartRequest).HeartSenderIdList?.Count);

        Chat.Receive("raiseHeartCount", JObject.FromObject(new { requestUserId = asker, senderUserId = "e" }));
        Assert.Equal(default, ada.Teams.GetHeartMessage(asker));
    }

    /// <summary>
    /// A single chat event takes its hearts from senders ("1:c"), a log entry from extra ("1:ab").
    /// An unknown type is kept but reported, a missing id drops the message, and event names are
    /// case-sensitive. A log is read in order up to the first broken entry: of 1, 2 and 3 with 2
    /// damaged, only 1 remains.
    /// </summary>
    [Theory]
    [InlineData("chat", """{"_id":"1","teamId":"other","type":"n"}""", "", "")]
    [InlineData("chat", """{"_id":"1","teamId":"OWLS","type":"h","senders":["c"],"extra":"{'sender':['a']}"}""", "1:c", "")]
    [InlineData("chat", """{"_id":"1","teamId":"OWLS","type":"N"}""", "1:", "ChatType_is_not_expected_type")]
    [InlineData("chat", """{"teamId":"OWLS","type":"n"}""", "", "UId_can't_be_null")]
    [InlineData("chat", "[1]", "", "OnChatEvent error")]
    [InlineData("Chat", """{"_id":"1","teamId":"OWLS","type":"n"}""", "", "")]
    [InlineData("chatlog", """[{"_id":"1","type":"h","senders":["c"],"extra":"{'sender':['a','b']}"},{"_id":"2","type":"n"}]""",
        "1:ab 2:", "")]
    [InlineData("chatlog", """[{"_id":"1","type":"n"},{"_id":"2","type":"h","extra":"{"},{"_id":"3","type":"n"}]""", "1:", "Occured")]
    [InlineData("chatlog", "null", "", "chatLogDataList_is_null")]
    [InlineData("kick", """{"userId":"another"}""", "", "")]
    [InlineData("heartMessage", "null", "", "")]
    public void What_a_strange_server_says_is_taken_as_far_as_it_fits(string name, string payload, string chats, string complaint)
    {
        // Removes the two join messages, so that what is left came from the payload.
        ben.Teams.Chats.Clear();

        Chat.Receive(name, JToken.Parse(payload.Replace("OWLS", owls)));

        Assert.Equal(chats, string.Join(' ', ben.Teams.Chats.Select(each => $"{each.UId}:{string.Concat(each.HeartSenderIdList!)}")));
        Assert.Equal([owls], Chat.EnteredTeamList);
        // An expected complaint must be the only error line; without one, no error may be logged.
        Assert.Equal(complaint == "" ? [] : [true], ben.Game.TakeErrors().Select(line => line.Contains(complaint)));
    }

    private sealed class Lives : Covey
    {
        public List<string> Received { get; } = [];

        public override void AfterReceiveHeart(string senderName) => Received.Add(senderName);
        public override void AfterReceiveHeart(Heart heart) => Received.Add(heart.SenderUserId);
    }
}
