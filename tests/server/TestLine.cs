/*
 * Plays the client of a polling chat connection against TestServer. The constructor shakes hands,
 * opens a poll and then sends the connect packet. Post and Emit send packets; Take and the methods
 * built on it gather what the open poll has brought and open the next. Nothing waits for a reply,
 * so a test makes the server act first and takes afterwards.
 */
namespace Lexiglade.Server.Tests;

/// <summary>The client's side of a chat connection. Like a real client, it always has a poll open.</summary>
public sealed class TestLine
{
    public const string Handshake = "/socket/?EIO=4&transport=polling";

    private readonly TestServer server;
    private Task<Reply> poll;

    public TestLine(TestServer server, TestServer.User user)
    {
        (this.server, User) = (server, user);
        // The reply is a packet whose first character is its type, so the JSON starts at index 1.
        Terms = JObject.Parse(server.Send($"GET {Handshake}", user.Key).Text[1..]);
        Address = $"{Handshake}&sid={Terms["sid"]}";
        poll = server.Begin($"GET {Address}", user.Key);
        Post("40");
    }

    public TestServer.User User { get; }
    public JObject Terms { get; }
    public string Address { get; }
    public bool IsOver { get; private set; }

    public Reply Post(string packets) => server.Send($"POST {Address}", User.Key, packets);
    public void Emit(string name, object payload) => Post("42" + Json.Write(new[] { name, payload }));

    /// <summary>The packets since the last time.</summary>
    public List<string> Take()
    {
        List<string> packets = [];
        while (!IsOver && poll.IsCompleted)
        {
            var reply = TestServer.Now(poll);
            // A failed poll or a lone close packet "1" ends the line for good: later calls return
            // an empty list.
            IsOver = reply.Status != 200 || reply.Text == "1";
            if (IsOver)
                break;

            packets.AddRange(reply.Text.Split('\u001e'));
            // The new poll may complete at once, so the loop runs until one is held.
            poll = server.Begin($"GET {Address}", User.Key);
        }

        return packets;
    }

    public List<(string Name, JToken Payload)> TakeEvents() =>
    [
        .. from packet in Take()
           where packet.StartsWith("42", StringComparison.Ordinal)
           let parts = Json.Read<JArray>(packet[2..])!
           select ($"{parts[0]}", parts[1]),
    ];

    /// <summary>The payload of the one event since the last time.</summary>
    public JToken TakeOnly(string name)
    {
        var only = Assert.Single(TakeEvents());
        Assert.Equal(name, only.Name);
        return only.Payload;
    }
}
