/*
 * Plays the team chat through its screen: typing, sending, the layout of bubbles, scrolling and
 * what happens when the connection fails. InChat starts a returning player and founds a team,
 * since the chat needs one. From there a test either types like a player, which goes through
 * Controller and the server, or hands a list made by Message to UpdateChat, which tests the rows
 * alone. Network commands such as "net stall /socket/" break the line on purpose, and the waits
 * after them are matched to the time after which the chat gives up on a message.
 */
using Q7RModule.UI.Extensions;
using Q7RPlatform.Covey;
using Q7RPlatform.Covey.UI;
using static Lexiglade.Tests.Teams.Screens;

namespace Lexiglade.Tests.Teams;

public class ChatScreenTests
{
    /// <summary>
    /// Single throws unless exactly one chat exists, so use this only while the team page is built.
    /// </summary>
    private static TeamChatUI Chat => SceneObject.FindAll<TeamChatUI>().Single();

    [Theory]
    [InlineData("Hello", "key enter", true, "", null)]
    [InlineData("Hello", "tap Chat/List", false, "Hello", null)]
    [InlineData("\"   \"", "key enter", false, "", null)]
    [InlineData("oh shit", "key enter", false, "", "Your message is inappropriate!")]
    public void Only_enter_sends_and_only_words_that_may_be_said(string typed, string move, bool isSent, string left, string? notice)
    {
        using var game = InChat();

        // Leaving the field is done by a press at a bare point of the screen, which takes the
        // focus away without sending. The quotes in the third case keep the spaces as typed text.
        game.Play("tap Chat/Input", $"type {typed}", move.Replace("tap Chat/List", "press 0 100\nrelease"), "wait .5");

        // The log also holds messages of other kinds, so only a normal one counts as sent.
        Assert.Equal(isSent, Controller.Chats.Exists(message => message.Type == ChatType.Normal));
        // Enter empties the field even when the message is refused.
        Assert.Equal((left, notice), (Chat.Owner.GetBelow<TextInput>()!.Value, Notice));
    }

    [Fact]
    public void A_long_message_is_warned_of_sent_whole_and_wrapped_inside_its_bubble()
    {
        using var game = InChat();
        game.Play("tap Chat/Input", $"type {new string('W', 90)}");
        // 90 letters are allowed without a word; the next one brings the notice.
        Assert.Null(Notice);

        game.Play("type !", "wait .1", "type !", "wait .1");
        // The second "!" comes while the first notice is still up and must not put another on top
        // of it.
        Assert.Single(SceneObject.FindAll<MessageBoxAnim>(), box => box.IsRunning);
        Assert.Equal("The maximum number of characters is 90!", Notice);

        game.Play("key enter", "wait 1");

        var bubble = Chat.Owner.GetBelow<TeamChatNormal>()!.Owner.Find("Bubble")!;
        var words = bubble.Find("Text")!.Get<Text>()!;
        // The limit only warns: 90 letters and two marks arrive as 92.
        Assert.Equal(92, words.PlainValue.Length);
        // At least 100 in height proves that the text wrapped, and the 40 is the room left between
        // text and bubble.
        Assert.InRange(words.PreferredHeight, 100, bubble.Size.Y - 40);
        Assert.All(words.RectsOfCharacters(0, 92), line => Assert.InRange(line.Width, 1, bubble.Size.X - 40));
    }

    [Theory]
    [InlineData("Shall we play the rush together this evening?", 2, 2)]
    [InlineData("Good morning, and a very warm welcome to our little team, Robin!", 2, 2)]
    [InlineData("Everyone-in-this-team-plays-it now", 1, 1)]
    public void The_last_line_of_a_bubble_holds_more_than_one_word(string message, int lines, int leastWords)
    {
        using var game = InChat();
        Chat.UpdateChat([Message(1) with { Type = ChatType.Normal, Message = message }]);
        game.Step(3);

        var words = Chat.Owner.GetBelow<TeamChatNormal>()!.Owner.Find("Bubble/Text")!.Get<Text>()!;
        // Finds the first character of the last line, which is the last one to stand lower than
        // the one before it. With a single line there is none, and the default of 0 takes the
        // whole message.
        int lastBreak = Enumerable.Range(1, message.Length - 1)
            .LastOrDefault(i => words.RectOfCharacter(i).Top < words.RectOfCharacter(i - 1).Top);
        Assert.Equal(lines, words.LineCount);
        Assert.InRange(message[lastBreak..].Split(' ').Length, leastWords, 20);
    }

    [Fact]
    public void Many_spaces_do_not_widen_a_bubble()
    {
        using var game = InChat();
        Chat.UpdateChat([Message(1, $"Hi{new string(' ', 400)}all")]);
        // A width of 200 at most means that the run of spaces was not measured in full.
        Assert.InRange(Chat.Owner.GetBelow<TeamChatNormal>()!.Owner.Find("Bubble")!.Size.X, 1, 200);
    }

    [Theory]
    [InlineData("2026-03-10T00:05", "09:05")]
    [InlineData("2026-03-09T14:59", "1d ago")]
    [InlineData("2026-03-02T20:00", "7d ago")]
    public void Times_go_by_the_players_own_calendar(string sentUtc, string shown)
    {
        // The player is nine hours ahead of UTC. 14:59 UTC on the 9th is 23:59 there, so the
        // message is a day old by the calendar, though only ten hours have passed.
        using var game = Game.StartReturning(at: "2026-03-10T10:00+09:00");

        Assert.Equal(shown, ChatMessageElement.TimeText(DateTime.Parse(sentUtc, System.Globalization.CultureInfo.InvariantCulture)));
    }

    [Fact]
    public void Every_kind_of_message_has_a_row_but_none()
    {
        using var game = InChat();
        var kinds = Enum.GetValues<ChatType>().Reverse();

        // The kinds go in backwards and carry their number as id, so sorting the rows by id gives
        // a fixed order whatever the list does. The player's own id among the heart senders makes
        // the request one that was already helped.
        Chat.UpdateChat([.. kinds.Select(kind => Message((int)kind) with { Type = kind, HeartSenderIdList = [Controller.MyData.UId] })]);

        Assert.Equal(
            ["Normal_Other", "System", "HeartRequest", "JoinRequest", "System", "System", "System"],
            Chat.Owner.GetAllBelow<ChatMessageElement>().OrderBy(row => row.Message.UId).Select(row => row.Name["Covey_Chat".Length..]));
        Assert.Equal("1/5", game.Play("wait 1", "tap Help/Sent", "text Card/Gauge"));
        Assert.Equal("You already helped this team member.", Notice);
    }

    [Fact]
    public void Only_a_new_message_scrolls_to_the_end()
    {
        using var game = InChat();
        var table = Chat.Owner.GetBelow<TableView>()!;
        Chat.UpdateChat(Log(40));
        game.Play("wait .6", "wheel 5 0 100", "wait 2");
        // A row far from the visible part is not built, so null means that the list has been
        // scrolled away from its end.
        Assert.Null(table.GetListItem(39));

        Chat.UpdateChat(Log(40));
        game.Wait(.6);
        // The same 40 messages again are no news and must leave the player's place alone.
        Assert.Null(table.GetListItem(39));

        Chat.UpdateChat(Log(41));
        game.Wait(.6);
        Assert.NotNull(table.GetListItem(40));
        // Only the rows near the visible part may exist, not all 41.
        Assert.InRange(table.Content.GetAllBelow<TeamChatListItem>().Count(), 5, 10);

        static List<ChatMessage> Log(int count) => [.. Enumerable.Range(0, count).Select(number => Message(number))];
    }

    [Fact]
    public void A_message_that_shrinks_while_the_list_scrolls_to_it_is_not_scrolled_past()
    {
        using var game = InChat();
        var table = Chat.Owner.GetBelow<TableView>()!;
        List<ChatMessage> log = [.. Enumerable.Range(0, 20).Select(number => Message(number))];
        Chat.UpdateChat(log);
        game.Wait(1);

        // No font has this letter, and a space is narrower than the room that was left for it.
        Chat.UpdateChat([.. log, Message(20, "Hi " + string.Concat(Enumerable.Repeat("\U0010FFFD", 90)))]);
        for (int frame = 0; frame < 60; frame++)
        {
            game.Step();
            // 0 is the end of the list. Each frame is checked because an overshoot that springs
            // back would be gone by the last one.
            Assert.InRange(table.VerticalPosition, -.001f, 1);
        }

        Assert.InRange(table.VerticalPosition, -.001f, .001f);
    }

    [Fact]
    public void What_was_lost_on_the_way_stands_in_the_field_to_be_sent_again()
    {
        using var game = InChat();
        // Two messages are sent and lost, while "there" is still being typed. The field must join
        // them in this order, with spaces between.
        game.Play("net stall /socket/", "tap Chat/Input", "type Hello", "key enter", "wait .2", "type you", "key enter", "wait .2", "type there");
        game.Wait(10);
        Assert.Equal("Network is unstable.\nPlease try again in a while.", Notice);

        game.Play("net ok", "wait 6", "text Chat/List", "expect not Hello", "tap Chat/Input", "key enter", "wait 1");
        Assert.Contains("Hello you there", game.Play("text Chat/List"));
        Assert.Equal("", Chat.Owner.GetBelow<TextInput>()!.Value);

        game.Play("net stall /socket/", "type Bye", "key enter", "wait .2", "type Hello you there again", "wait 10.5");
        // The lost "Bye" goes before the text typed since, which must not be overwritten.
        Assert.Equal("Bye Hello you there again", Chat.Owner.GetBelow<TextInput>()!.Value);
    }

    [Fact]
    public void A_player_who_was_removed_unnoticed_sees_it_soon_after_writing()
    {
        using var leader = InChat();
        string team = Controller.TeamData.UId;
        var pip = leader.JoinReturning("pip").AtTeams("Pip").Joined(team);
        // Controller speaks for the player whose game is current, so the id is read before Enter
        // goes back to the leader.
        string pipId = Controller.MyData.UId;
        // With the socket failing, the kick reaches the server but no message of it reaches Pip.
        // Only his own unanswered message can lead him to find out.
        leader.Enter().Play("net fail 500 /socket/");
        Controller.KickMemberAsync(pipId, "Pip").Forget();
        leader.Wait(3);

        pip.Play("tap Chat/Input", "type Hello", "key enter", "until TopNode/Join 8");
        Assert.Equal((false, null), (Controller.HasTeam, Notice));
    }

    [Fact]
    public void Several_messages_that_do_not_come_back_make_the_page_read_the_team_once()
    {
        using var game = InChat();
        // The delay of 30 seconds is longer than the whole test, so none of the four messages
        // comes back in time.
        game.Play("net delay 30 /socket/", "tap Chat/Input", "requests");
        for (int message = 1; message <= 4; message++)
            game.Play($"type Hello {message}", "key enter", "wait .8");

        game.Wait(9);
        // Splitting at the path gives one piece more than it occurs, so 2 pieces mean one read.
        Assert.Equal(2, game.Play("requests").Split("/teams/members/read").Length);
    }

    [Fact]
    public void Without_a_line_the_log_stays_and_the_field_keeps_its_text_until_the_team_changes()
    {
        using var game = InChat();
        game.Play("tap Chat/Input", "type Hello", "key enter", "wait 1", "text Chat/Input", "expect not Connecting...");

        // Enter without a line must not use up the text, and turning to another tab and back must
        // lose neither the text nor the log.
        game.Play("offline", "wait 3", "tap Chat/Input", "type Anyone?", "key enter", "tap Tabs/Main", "wait 1", "tap Tabs/Covey", "wait 6");
        game.Play("text Chat/List", "expect Hello", "text Chat/Input", "expect Connecting...", "expect Anyone?");

        game.Play("online", "wait 8", "text Chat/Input", "expect not Connecting...", "expect Anyone?");
        game.Play("tap Chat/Input", "key enter", "wait .5", "text Chat/List", "expect Anyone?", "type Farewell");
        game.Await(Controller.LeaveTeamAsync());
        // "Farewell" was typed but not sent. It belonged to the old team and must not appear in
        // the field of the new one.
        game.Found("Owl Post");
        Assert.DoesNotContain("Farewell", game.Play("text Chat/Input"));
    }

    [Fact]
    public void The_open_chat_at_rest_draws_nothing()
    {
        using var game = InChat();
        game.Play("tap Chat/Input", "type Hello", "key enter", "wait 12");
        // The result is dropped on purpose: these frames let the last changes be drawn before the
        // count that matters.
        DrawnWithin(frames: 10);

        Assert.Equal(0, DrawnWithin(frames: 600));

        int DrawnWithin(int frames) => Enumerable.Range(0, frames).Count(_ =>
        {
            game.Step();
            return game.Host.Draw();
        });
    }

    /// <summary>
    /// The caller owns the game and has to dispose of it.
    /// </summary>
    private static Game InChat()
    {
        var game = Game.StartReturning().AtTeams();
        game.Found();
        return game;
    }

    /// <summary>
    /// Id and time both grow with the number and depend on nothing else within a day, so a list
    /// made twice holds the same messages. The sender is not the player, which gives the row for
    /// others.
    /// </summary>
    private static ChatMessage Message(int number, string? text = null) => new()
    {
        UId = $"{number}",
        SenderId = "pip",
        Sender = "Pip",
        Message = text ?? $"Number {number}",
        Type = ChatType.Normal,
        SendTime = Run.Clock.UtcNow.Date.AddMinutes(number),
    };
}
