using Lexiglade.Device;
using Lexiglade.Server;

namespace Lexiglade.Play;

/// <summary>What can go wrong between a player and the server.</summary>
public enum NetTrouble { Ok, Delay, Fail, Stall, Drip, Lose, Garble, Expire }

/// <summary>A player's connection to the real server. Everything runs on the main thread, so a script always has the same result.</summary>
public sealed class ScriptedNet
{
    private readonly HeadlessHost host;
    private readonly ScriptedServers servers;
    private readonly List<Rule> rules = [];
    private readonly List<Exchange> open = [];
    private readonly List<Exchange> untold = [];

    internal ScriptedNet(HeadlessHost host, ScriptedServers servers)
    {
        (this.host, this.servers) = (host, servers);
        host.Outside.Peer = Send;
        host.BeforeFrame += Deliver;
    }

    private sealed record Rule(NetTrouble Trouble, string Path, double Amount);

    private sealed record Exchange(Call Call, Rule Rule, Task<Reply> Answer, double Due, CancellationTokenSource Hold)
    {
        public TaskCompletionSource<HttpResponseMessage> Waiter { get; } = new();
        public string Outcome { get; set; } = "open";
    }

    /// <summary>The server that this player's game is pointed at.</summary>
    public Backend Server => servers.At(Address);

    private string Address => ServerAddress.In(host.Outside.Arguments);
    private double Seconds => host.Time.GetElapsedTime(0).TotalSeconds;

    /// <summary>Stops the server's regular work, which the server inside the window does not do either.</summary>
    public void StopTicking() => servers.AreTicked = false;

    /// <summary>Sets what goes wrong with later requests whose path contains this text. The latest setting that fits counts.</summary>
    /// <param name="amount">The seconds of a delay, or the status of a failure.</param>
    public void Set(NetTrouble trouble, string path = "", double amount = 0) => rules.Add(new Rule(trouble, path, amount));

    /// <summary>The requests since the last time: method, path and outcome. Queries, headers and bodies hold secrets.</summary>
    /// <param name="withEvents">Analytics events go out at any time, and would bury the others.</param>
    public IReadOnlyList<string> TakeRequests(bool withEvents = false)
    {
        untold.RemoveAll(exchange => !withEvents && exchange.Call.Address.AbsolutePath == "/events/");
        string[] lines = [.. untold.Select(exchange => $"{exchange.Call.Method} {exchange.Call.Address.AbsolutePath} {exchange.Outcome}")];
        untold.Clear();
        return lines;
    }

    /// <summary>Sends a request to the server. For a test that replies to some requests itself.</summary>
    public Task<HttpResponseMessage> Send(HttpRequestMessage request, CancellationToken cancellation)
    {
        if (!request.RequestUri!.AbsoluteUri.StartsWith($"{Address}/", StringComparison.Ordinal))
            return Task.FromException<HttpResponseMessage>(
                new HttpRequestException(HttpRequestError.NameResolutionError, "Cannot resolve the host."));

        var call = request.ToCall();
        var rule = rules.LastOrDefault(rule => call.Address.AbsolutePath.Contains(rule.Path, StringComparison.Ordinal))
            ?? new Rule(NetTrouble.Ok, "", 0);
        var hold = new CancellationTokenSource();
        var answer = rule.Trouble switch
        {
            NetTrouble.Fail => Task.FromResult(new Reply((int)rule.Amount, "Failed")),
            NetTrouble.Stall => new TaskCompletionSource<Reply>().Task,
            NetTrouble.Expire => Task.FromResult(Reply.Expired),
            _ => Server.Answer(call, hold.Token),
        };

        var exchange = new Exchange(call, rule, answer, Seconds + (rule.Trouble == NetTrouble.Delay ? rule.Amount : 0), hold);
        open.Add(exchange);
        untold.Add(exchange);
        cancellation.Register(() =>
        {
            Close(exchange, "given up");
            exchange.Waiter.TrySetCanceled(cancellation);
        });
        return exchange.Waiter.Task;
    }

    private void Deliver()
    {
        // While the server holds a request, this must not allocate anything, because tests count the allocations of frames.
        if (host.Outside.Online ? !open.Exists(static exchange => exchange.Answer.IsCompleted) : open.Count == 0)
            return;

        foreach (var exchange in open.ToArray())
        {
            if (!host.Outside.Online)
                Break(exchange, "cut off");
            else if (exchange.Answer.IsCompletedSuccessfully && Seconds >= exchange.Due)
                Hand(exchange, exchange.Answer.Result);
        }
    }

    private void Hand(Exchange exchange, Reply reply)
    {
        if (exchange.Rule.Trouble == NetTrouble.Lose)
        {
            Break(exchange, "lost");
            return;
        }

        bool garbles = exchange.Rule.Trouble == NetTrouble.Garble;
        var sent = garbles ? reply with { Body = [.. "<"u8, .. reply.Body.AsSpan(0, reply.Body.Length / 2), 0xFF] } : reply;
        Close(exchange, $"{reply.Status}{(garbles ? " garbled" : "")}");
        Run.Post(() =>
        {
            var response = sent.ToResponse(exchange.Call);
            if (exchange.Rule.Trouble == NetTrouble.Drip)
                response.Content = Dripping();

            exchange.Waiter.TrySetResult(response);
        });
    }

    private static HttpContent Dripping() => new StreamContent(new Drip());

    private void Break(Exchange exchange, string outcome)
    {
        Close(exchange, outcome);
        Run.Post(() => exchange.Waiter.TrySetException(new HttpRequestException(HttpRequestError.ResponseEnded, "The connection broke.")));
    }

    private void Close(Exchange exchange, string outcome)
    {
        if (!open.Remove(exchange))
            return;

        exchange.Outcome = outcome;
        exchange.Hold.Cancel();
    }

    /// <summary>A reply that never ends, and sends a space now and then.</summary>
    private sealed class Drip : MemoryStream
    {
        private const double Pause = 1;

        public override async ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken cancellationToken = default)
        {
            await Wait.RealSeconds(Pause).AsTask(cancellationToken);
            buffer.Span[0] = (byte)' ';
            return 1;
        }
    }
}
