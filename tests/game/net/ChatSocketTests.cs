/*
 * Checks the chat socket's order of events, reconnecting, handling of keys and closing. The
 * constructor creates an account and a team by calling the server directly and builds the socket,
 * which stays closed until a test opens it. When requestInfo arrives, Hear enters the team's chat;
 * from then on chat events fill heard, while changes records each opening and loss of the line.
 */
using System.Text;
using Lexiglade.Device;
using Lexiglade.Net;
using Lexiglade.Server;
using Newtonsoft.Json.Linq;

namespace Lexiglade.Tests;

/// <summary>The chat's client against the real server, as the one member of a team.</summary>
public sealed class ChatSocketTests : IDisposable
{
    private readonly Game game = Game.Start(app: new App());
    private readonly List<bool> changes = [];
    private readonly List<string> heard = [];
    private readonly ChatSocket socket;
    private readonly string userId, teamId;
    private string key = "";

    public ChatSocketTests()
    {
        var account = Post("/account/CreateId", new { });
        (userId, key) = ($"{account["userId"]}", $"{account["session"]}");
        teamId = $"{Post("/teams/create", new { userName = "Ann", name = "Foxes", type = "Open" })["teamId"]}";
        // The key is passed as a function, so a new connection can read the field afresh; the test
        // with a stale key depends on it.
        socket = new ChatSocket($"{ServerAddress.Current}/socket/", () => key, 3, changes.Add, Hear);
    }

    private long Stored => game.Server.Data.Number("SELECT count(*) FROM chat_messages");

    public void Dispose() => game.Dispose();

    [Fact]
    public void Events_keep_their_order_and_their_texts_and_the_line_holds_through_pings()
    {
        Assert.False(Say("Too early"));
        Connect();
        game.Wait(120);

        // Ten messages, which is as many as the server takes at once, and more than one request may hold.
        string circled = string.Concat(Enumerable.Repeat("€" + new string('\u20dd', 7), 400));
        // The first text must not be taken for a date and rewritten, and the control character
        // must not split the second. Each long one has 400 * 8 = 3200 characters of 3 bytes, about
        // 9.6 KB, besides its number.
        string[] texts = ["2026-03-10T12:00:00+02:00", "a\u001eb", .. Enumerable.Range(0, 8).Select(i => i + circled)];
        Assert.All(texts, text => Assert.True(Say(text)));
        game.Wait(1);
        Assert.Equal(texts, heard);
        Assert.Equal([true], changes);
    }

    [Theory]
    [InlineData("offline", "online")]
    [InlineData("net stall", "net ok")]
    [InlineData("net lose", "net ok")]
    [InlineData("net garble", "net ok")]
    [InlineData("net fail 503", "net ok")]
    public void A_line_that_may_have_lost_something_ends_and_a_new_one_follows(string trouble, string mended)
    {
        Connect();
        game.Play(trouble);
        Say("One");
        game.Wait(.5);
        Say("Two");
        game.Until(() => !socket.IsOpen, 4);
        game.Wait(60);
        // "One" and "Two" may or may not have come through, so only what follows on the new line
        // counts.
        heard.Clear();

        game.Play(mended);
        game.Until(() => socket.IsOpen, 3 + 5 + 1);
        game.Wait(1);
        Say("Back");
        game.Wait(1);
        Assert.Equal(["Back"], heard);
        Assert.Equal([true, false, true], changes);
    }

    [Fact]
    public void Only_a_refusal_tells_of_a_stale_key_and_the_next_try_takes_the_new_one()
    {
        (string fresh, key, int refusals) = (key, "stale", 0);
        socket.KeyRefused += () => (key, refusals) = (fresh, refusals + 1);
        Connect();
        // The words of a refusal, sent as a chat text, must not count as one: refusals stays at 1.
        Say("Invalid authentication credentials");
        game.Until(() => heard.Count == 1);
        Assert.Equal(1, refusals);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    [InlineData(30)]
    public void Closing_sends_what_was_emitted_and_leaves_no_request_behind(int framesAfterOpening)
    {
        var opening = socket.Open();
        game.Step(framesAfterOpening);
        int taken = new[] { "One", "Two", "Three" }.Count(Say);
        socket.Close();
        game.Wait(1);

        // Each message that Emit accepted must reach the database although Close follows at once;
        // after 30 frames the line has to take all three.
        Assert.Equal(framesAfterOpening == 30 ? 3 : taken, Stored);
        Assert.True(opening.IsCompletedSuccessfully);
        Assert.DoesNotContain(game.Net.TakeRequests(), request => request.EndsWith("open", StringComparison.Ordinal));
        game.Wait(60);
        Assert.Empty(game.Net.TakeRequests());
        Assert.Empty(heard);
    }

    private void Connect()
    {
        socket.Open().Forget();
        game.Until(() => socket.IsOpen);
        // Leaves time for requestInfo to arrive and for Hear to enter the team's chat.
        game.Wait(1);
    }

    private bool Say(string message) => socket.Emit("chat", new { teamId, type = "n", userId, message });

    private void Hear(string name, JToken payload)
    {
        if (name == "requestInfo")
            socket.Emit("enterTeamChat", new { teamId, userId });
        else if (name == "chat")
            heard.Add($"{payload["context"]}");
    }

    private JObject Post(string path, object body) => JObject.Parse(game.Server.Answer(new Call("POST", new Uri($"http://server{path}"),
        new Dictionary<string, string> { ["apikey"] = key }, Encoding.UTF8.GetBytes(Json.Write(body)))).Result.Text);
}
