using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Lexiglade.Net;

/// <summary>A Socket.IO connection by long polling. Uses the run's network and clock, and works on the main thread.</summary>
/// <param name="address">The whole address with its path, such as "http://host/socket/".</param>
/// <param name="sessionKey">Called at every attempt to connect.</param>
/// <param name="timeOut">Seconds for each step of connecting, and for each sending.</param>
/// <param name="changed">Called with true at every connect, and with false when that connection is lost or closed.</param>
/// <param name="received">Called with the name and the payload of each event. A text that looks like a date stays a text.</param>
public sealed class ChatSocket(
    string address, Func<string?> sessionKey, float timeOut, Action<bool> changed, Action<string, JToken> received)
{
    private const char Separator = '\u001e';
    private const string Hangup = "1", Ping = "2", Pong = "3", Nothing = "6", Connect = "40", Disconnect = "41", Event = "42";
    private const double FirstPause = 1, LongestPause = 5, LongestSilence = 7 * 24 * 3600;
    private const float Jitter = .5f;

    private readonly JsonSerializerSettings verbatim = new() { DateParseHandling = DateParseHandling.None };
    private Line? current;
    private bool isStarted, isClosed;

    private sealed record Terms(string? sid, double pingInterval, double pingTimeout, int maxPayload);

    /// <summary>A connection was lost or could not be made, and why. The next try follows by itself.</summary>
    public event Action<string>? Failed;

    /// <summary>The server does not know the session key. The next try calls <c>sessionKey</c> again.</summary>
    public event Action? KeyRefused;

    public bool IsOpen { get; private set; }

    /// <summary>The server's id for this connection, or an empty text without a connection.</summary>
    public string Sid => IsOpen ? current?.Terms?.sid ?? "" : "";

    /// <summary>Connects, and connects again after every loss. The task ends after <see cref="Close"/>.</summary>
    public async Task Open()
    {
        if (isStarted)
            return;

        isStarted = true;
        for (int failures = 0; !isClosed; failures++)
        {
            var line = current = new Line(sessionKey() ?? "");
            await Listen(line);
            if (isClosed)
                return;

            failures = IsOpen ? 0 : failures;
            SetOpen(false);
            Log.Guard(() => Failed?.Invoke(line.Ended.Task.Outcome()));
            double pause = FirstPause * Math.Pow(2, failures) * Run.Random.Range(1 - Jitter, 1 + Jitter);
            await Wait.UnscaledSeconds(Math.Min(LongestPause, pause));
        }
    }

    /// <summary>
    /// Sends an event. Events arrive in order, or the connection ends. Without a connection, drops the event and returns false.
    /// </summary>
    public bool Emit(string name, object? payload)
    {
        if (!IsOpen || current is not { IsOver: false } line)
            return false;

        Send(line, Event + JsonConvert.SerializeObject(new[] { name, payload }));
        return true;
    }

    /// <summary>Sends the events that still wait, and then closes the connection for good. No more events are received.</summary>
    public void Close()
    {
        if (isClosed)
            return;

        isClosed = true;
        if (IsOpen)
            Send(current!, Disconnect);
        else
            current?.End("Closed.");

        SetOpen(false);
    }

    private async Task Listen(Line line)
    {
        try
        {
            string? greeting = await Ask(line, null, timeOut);
            line.Terms = greeting is ['0', .. var json] ? JsonConvert.DeserializeObject<Terms>(json) : null;
            if (line.Terms is not { sid.Length: > 0, pingInterval: > 0, pingTimeout: > 0 } terms)
            {
                line.End("The server's greeting cannot be read.");
                return;
            }

            Send(line, Connect);
            double silence = Math.Min(LongestSilence, (terms.pingInterval + terms.pingTimeout) / 1000);
            while (!isClosed && await Ask(line, null, IsOpen ? silence : timeOut) is { } packets)
            {
                foreach (string packet in packets.Split(Separator).TakeWhile(_ => !isClosed && !line.IsOver))
                    Take(line, packet);
            }
        }
        catch (Exception error) when (error is JsonException or FormatException)
        {
            line.End(error.Message);
        }
    }

    private void Take(Line line, string packet)
    {
        switch (packet)
        {
            case Ping:
                Send(line, Pong);
                break;
            case Nothing:
                break;
            case ['4', '0', ..]:
                SetOpen(true);
                break;
            case ['4', '2', .. var json]
                when JsonConvert.DeserializeObject<JToken>(json, verbatim) is JArray and [JValue { Value: string name }, ..] parts:
                Log.Guard(() => received(name, parts.ElementAtOrDefault(1) ?? JValue.CreateNull()));
                break;
            case Hangup or ['4', '1' or '4', ..]:
                line.End("The server hung up.");
                break;
            default:
                // The packet may have been a chat message. A new connection fetches all messages again.
                line.End("A packet cannot be read.");
                break;
        }
    }

    private void Send(Line line, string packet)
    {
        line.Unsent.Enqueue(packet);
        if (!line.IsSending)
            SendAll(line).Forget();
    }

    // One POST at a time: that keeps the events in order, and a server may hang up on two at once.
    private async Task SendAll(Line line)
    {
        line.IsSending = true;
        while (line.Unsent.Count > 0 && !line.IsOver)
            await Ask(line, line.TakeBatch(), timeOut);

        line.IsSending = false;
        if (!isClosed || line.IsOver)
            return;

        await Ask(line, Hangup, timeOut);
        line.End("Closed.");
    }

    /// <summary>
    /// Sends one request and returns the reply. A failure ends the whole line. Then this request and the other one return null.
    /// </summary>
    private async Task<string?> Ask(Line line, string? packets, double patience)
    {
        if (line.IsOver)
            return null;

        string url = $"{address}?EIO=4&transport=polling{(line.Terms?.sid is { } sid ? $"&sid={Uri.EscapeDataString(sid)}" : "")}";
        var headers = new Dictionary<string, string> { ["apikey"] = line.Key };
        if (packets != null)
            headers["Content-Type"] = "text/plain;charset=UTF-8";

        using var transfer = packets == null
            ? new Transfer(HttpMethod.Get, url, null, headers)
            : new Transfer(HttpMethod.Post, url, Encoding.UTF8.GetBytes(packets), headers);
        var sending = transfer.SendWithin(patience);
        await Task.WhenAny(sending, line.Ended.Task);
        if (line.IsOver)
            return null;

        if (sending.Outcome() is not { text: { } trouble } error)
            return transfer.Text;

        // Search only an error reply for these words, because in a packet a player may have written them.
        if (error.isHttpError && !isClosed && transfer.Text.Contains("Invalid authentication credentials", StringComparison.Ordinal))
            Log.Guard(() => KeyRefused?.Invoke());

        line.End(trouble);
        return null;
    }

    private void SetOpen(bool open)
    {
        if (IsOpen != open)
            Log.Guard(changed, IsOpen = open);
    }

    /// <summary>One connection, from its handshake to its end. Nothing is carried over to the next one.</summary>
    private sealed class Line(string key)
    {
        public string Key => key;
        public Terms? Terms { get; set; }
        public Queue<string> Unsent { get; } = [];
        public bool IsSending { get; set; }
        public TaskCompletionSource<string> Ended { get; } = new();
        public bool IsOver => Ended.Task.IsCompleted;

        public void End(string why) => Ended.TrySetResult(why);

        /// <summary>As many packets as the server takes at once, and at least one.</summary>
        public string TakeBatch()
        {
            List<string> batch = [Unsent.Dequeue()];
            int bytes = Encoding.UTF8.GetByteCount(batch[0]);
            while (Unsent.TryPeek(out string? next) && (bytes += 1 + Encoding.UTF8.GetByteCount(next)) <= Terms?.maxPayload)
                batch.Add(Unsent.Dequeue());

            return string.Join(Separator, batch);
        }
    }
}
