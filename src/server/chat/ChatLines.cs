/*
 * Carries chat events between server and clients by HTTP long polling. A GET without a "sid" opens
 * a connection, a GET with one polls it, and a POST brings packets that Take sorts, handing events
 * to ChatRooms. Outgoing packets gather in the connection's outbox through Send, which touches its
 * topic so that a held poll can answer with all of them at once. Tick pings silent connections and
 * drops dead ones. Closing goes through End, which keeps both indexes and the character counts in
 * step.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lexiglade.Server;

/// <summary>The server's side of Socket.IO 5 on Engine.IO 4: long polling, the default namespace, and events with text.</summary>
public sealed class ChatLines(Backend backend) : Service(backend)
{
    private const string Path = "/socket/", Topic = "line:";
    private const string Hangup = "1", Ping = "2", Pong = "3";
    private const char Separator = '\u001e';
    /// <summary>
    /// Send compares the outbox with its limit before it appends. An outbox can therefore pass
    /// 2,097,152 characters by one packet, and the next packet then ends the connection.
    /// </summary>
    private const int LongestPost = 64 << 10, LongestOutbox = 2 << 20;

    /// <summary>How many characters may wait for the connections of one address. Each connection counts too.</summary>
    private const int MostWaiting = 8 << 20, CharactersOfLine = 1 << 10;

    /// <summary>Lower than the number of held requests of an account, so that broken connections never lock a player out.</summary>
    private const int LinesOfPlayer = 4;

    private static readonly TimeSpan PingTimeout = TimeSpan.FromSeconds(20);

    private readonly Dictionary<string, ChatLine> lines = [];
    /// <summary>
    /// Holds the same connections as the dictionary above: Open adds to both and End removes from
    /// both. A player without connections has no entry.
    /// </summary>
    private readonly Dictionary<string, ChatLine[]> byPlayer = [];

    /// <summary>How many characters wait for the connections of each address.</summary>
    private readonly Dictionary<string, int> waiting = [];

    public override IEnumerable<Route> Routes =>
    [
        Route.Get(Path, Who.Player, call => call.Query("sid") == null ? Open(call) : Poll(LineOf(call))),
        Route.Post(Path, Who.Player, Receive) with { LongestBody = LongestPost },
    ];

    private TimeProvider Time => Backend.Setup.Time;
    private TimeSpan PingInterval => Backend.Setup.Heartbeat;

    public override void Erase(string userId) => Array.ForEach(Of(userId), End);

    /// <summary>
    /// Silence counts from the last pong, or from the opening; polls and other packets do not reset
    /// it. With a heartbeat of 25 seconds, the first tick from 25 seconds on sends one ping, and
    /// the first tick after 45 ends the connection if no pong came.
    /// </summary>
    public override void Tick()
    {
        foreach (var line in lines.Values)
        {
            var silence = Time.GetElapsedTime(line.LastPong);
            // Removing entries does not invalidate a Dictionary's enumerator, so End may run
            // inside this loop.
            if (silence > PingInterval + PingTimeout)
                End(line);

            if (silence < PingInterval || line.IsPinged)
                continue;

            line.IsPinged = true;
            Send(line, Ping);
        }
    }

    /// <summary>Returns the packet of an event, so that it is written only once for all receivers.</summary>
    internal static string Event(string name, object payload) => "42" + Json.Write(new[] { name, payload });

    /// <summary>Returns the player's connections, the oldest first. The array does not change when one of them ends.</summary>
    internal ChatLine[] Of(string userId) => byPlayer.GetValueOrDefault(userId, []);

    internal void Emit(ChatLine line, string name, object payload) => Emit(line, Event(name, payload));

    internal void Emit(ChatLine line, string packet)
    {
        if (line.IsConnected)
            Send(line, packet);
    }

    internal void EndAll() => lines.Values.ToList().ForEach(End);

    internal void End(ChatLine line)
    {
        // A repeated call stops here. Otherwise it would subtract the characters twice and pass on
        // the hearts twice.
        if (!lines.Remove(line.Id))
            return;

        line.IsOver = true;
        Count(line, -line.Outbox.Length - CharactersOfLine);
        if (Array.FindAll(Of(line.UserId), other => other != line) is { Length: > 0 } others)
            byPlayer[line.UserId] = others;
        else
            byPlayer.Remove(line.UserId);

        // The list still holds the hearts of the last reply if no later poll confirmed them, so
        // they are passed on as well.
        line.Hearts.ForEach(giver => Backend.Get<Hearts>().Keep(line.UserId, giver));
        // Wakes a held poll, which answers with a hangup because IsOver is already set.
        Backend.Touch(Topic + line.Id);
    }

    private static Reply Packets(string text) => new(200, text, "text/plain; charset=UTF-8");

    private static void CheckTransport(Call call)
    {
        if (call.Method == "HEAD" || call.Query("EIO") != "4" || call.Query("transport") != "polling")
            throw new Refusal("Transport unknown", 400);
    }

    private static (string Name, JObject Payload)? ReadEvent(string json)
    {
        try
        {
            return Json.Read<JToken>(json) is JArray and [JValue { Value: string name }, JObject payload, ..] ? (name, payload) : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private ChatLine LineOf(Call call)
    {
        CheckTransport(call);
        // A session ID works only for the account that opened it. An ended connection is no longer
        // listed, so its ID gets the same refusal.
        return lines.GetValueOrDefault(call.Query("sid") ?? "") is { } line && line.UserId == call.UserId
            ? line
            : throw new Refusal("Session ID unknown", 400);
    }

    private Reply Open(Call call)
    {
        CheckTransport(call);
        if (Of(call.UserId) is { Length: >= LinesOfPlayer } and [var oldest, ..])
            End(oldest);

        var line = new ChatLine(call.UserId, call.From ?? "", Time.GetTimestamp());
        // List the connection before Count runs, because Count searches this dictionary for
        // connections to end.
        lines[line.Id] = line;
        byPlayer[line.UserId] = [.. Of(line.UserId), line];
        Count(line, CharactersOfLine);
        return Packets("0" + Json.Write(new
        {
            sid = line.Id,
            upgrades = Array.Empty<string>(),
            pingInterval = (long)PingInterval.TotalMilliseconds,
            pingTimeout = (long)PingTimeout.TotalMilliseconds,
            maxPayload = LongestPost,
        }));
    }

    private Reply Poll(ChatLine line)
    {
        int number = ++line.Polls;
        line.Hearts.RemoveRange(0, line.HeartsSent);
        line.HeartsSent = 0;
        // Wakes an older poll that is still held. Its number no longer matches Polls, so it
        // answers with a hangup and leaves the outbox to this one.
        Backend.Touch(Topic + line.Id);
        return Reply.When(Topic + line.Id, () =>
        {
            // A newer poll replaces this one.
            if (line.IsOver || number != line.Polls)
                return Packets(Hangup);

            if (line.Outbox.Length == 0)
                return null;

            var reply = Packets(line.Outbox.ToString());
            Count(line, -line.Outbox.Length);
            line.Outbox.Clear();
            line.HeartsSent = line.Hearts.Count;
            return reply;
        });
    }

    private Reply Receive(Call call)
    {
        var line = LineOf(call);
        // TakeWhile is lazy, so IsOver is checked before each packet, and packets after a hangup
        // are ignored.
        foreach (string packet in call.Text.Split(Separator).TakeWhile(_ => !line.IsOver))
            Take(line, packet);

        return new Reply(200, "ok");
    }

    // Do not throw a refusal here. It would undo the rows of earlier packets, which other players have already received.
    private void Take(ChatLine line, string packet)
    {
        switch (packet)
        {
            case Pong:
                (line.LastPong, line.IsPinged) = (Time.GetTimestamp(), false);
                break;
            case Hangup or "41":
                End(line);
                break;
            case "40" or ['4', '0', '{', ..] when !line.IsConnected:
                // Set this first, because Emit sends nothing to a line that is not connected. A
                // second "40" matches no case and is ignored.
                line.IsConnected = true;
                string cid = Secrets.NewId();
                Send(line, "40" + Json.Write(new { sid = cid }));
                Emit(line, "requestInfo", new { cid });
                break;
            case ['4', '2', .. var json] when line.IsConnected && ReadEvent(json) is var (name, payload):
                Backend.Get<ChatRooms>().Handle(line, name, payload);
                break;
        }
    }

    private void Send(ChatLine line, string packet)
    {
        if (line.IsOver)
            return;

        if (line.Outbox.Length > LongestOutbox)
        {
            End(line);
            return;
        }

        int before = line.Outbox.Length;
        (before == 0 ? line.Outbox : line.Outbox.Append(Separator)).Append(packet);
        Backend.Touch(Topic + line.Id);
        // Starting from an empty outbox, packets of 5 and 3 characters count as 5 and then 4, with
        // the separator, which matches the outbox length of 9. End and Poll later subtract that
        // length. Count comes last because it may end this very connection.
        Count(line, line.Outbox.Length - before);
    }

    /// <summary>Counts characters that wait for an address. If there are too many, ends its connection with the most.</summary>
    private void Count(ChatLine line, int characters)
    {
        if ((waiting[line.From] = waiting.GetValueOrDefault(line.From) + characters) == 0)
            waiting.Remove(line.From);

        while (waiting.GetValueOrDefault(line.From) > MostWaiting)
            End(lines.Values.Where(other => other.From == line.From).MaxBy(other => other.Outbox.Length)!);
    }
}
