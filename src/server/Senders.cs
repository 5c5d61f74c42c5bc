using System.Diagnostics;
using System.Net;
using Microsoft.AspNetCore.Connections;

namespace Lexiglade.Server;

/// <summary>Limits what each address has open and in progress, so that no sender uses up the server. Thread-safe.</summary>
internal sealed class Senders(Backend backend)
{
    private const int CallsAtOnce = 2;

    /// <summary>A sender waits this many times as long as its last call had the lock, so that costly calls do not keep it.</summary>
    private const int PauseFactor = 9;

    private static readonly TimeSpan ShortWork = TimeSpan.FromMilliseconds(1);

    private readonly Lock gate = new();
    private readonly Dictionary<string, Queue> queues = [];
    private readonly Dictionary<string, long> shares = [];

    /// <summary>Whether the peer is the trusted proxy, which passes on the requests of many senders.</summary>
    public bool IsProxy(IPAddress peer) =>
        backend.Settings.Proxy is { Length: > 0 } proxy && Plain(peer).Equals(Plain(IPAddress.Parse(proxy)));

    /// <summary>Returns the name under which a sender's requests are counted.</summary>
    /// <param name="forwarded">The header X-Forwarded-For. Senders can write it too, but its last address comes from the proxy.</param>
    public string NameOf(IPAddress peer, string forwarded = "")
    {
        if (IsProxy(peer) && IPEndPoint.TryParse(forwarded.Split(',')[^1].Trim(), out var reported))
            peer = reported.Address;

        // A single customer usually has a whole /64 network of IPv6.
        byte[] bytes = Plain(peer).GetAddressBytes();
        return Convert.ToHexString(bytes.AsSpan(0, Math.Min(bytes.Length, 8)));
    }

    /// <summary>Serves a connection, or cuts it off if its sender has too many.</summary>
    public async Task Admit(ConnectionContext connection, ConnectionDelegate serve)
    {
        var peer = ((IPEndPoint)connection.RemoteEndPoint!).Address;
        using var place = TryTake("connections", NameOf(peer), 1, IsProxy(peer) ? long.MaxValue : backend.Settings.Connections);
        if (place == null)
            connection.Abort();
        else
            await serve(connection);
    }

    /// <summary>Reserves a part of the sender's limit until the result is disposed. Returns null if that would be too much.</summary>
    public IDisposable? TryTake(string what, string sender, long amount, long most)
    {
        string name = $"{what} {sender}";
        lock (gate)
        {
            long sum = shares.GetValueOrDefault(name) + amount;
            if (sum > most)
                return null;

            shares[name] = sum;
        }

        return new Share(() => GiveBack(name, amount));
    }

    /// <summary>Answers the call as soon as fewer than two others of its sender are running.</summary>
    public async Task<Task<Reply>> Answer(Call call, CancellationToken cancellation)
    {
        Queue? queue;
        lock (gate)
        {
            if (!queues.TryGetValue(call.From!, out queue))
                queues[call.From!] = queue = new Queue();

            queue.Length++;
        }

        try
        {
            await queue.Turns.WaitAsync(cancellation);
            try
            {
                var work = new Stopwatch();
                var answer = backend.Answer(call with { Work = work }, cancellation);
                if (work.Elapsed > ShortWork)
                    await Task.Delay(PauseFactor * work.Elapsed, CancellationToken.None);

                return answer;
            }
            finally
            {
                queue.Turns.Release();
            }
        }
        finally
        {
            lock (gate)
            {
                if (--queue.Length == 0)
                    queues.Remove(call.From!);
            }
        }
    }

    private static IPAddress Plain(IPAddress address) => address.IsIPv4MappedToIPv6 ? address.MapToIPv4() : address;

    private void GiveBack(string name, long amount)
    {
        lock (gate)
        {
            if ((shares[name] -= amount) == 0)
                shares.Remove(name);
        }
    }

    private sealed class Queue
    {
        public SemaphoreSlim Turns { get; } = new(CallsAtOnce);
        public int Length { get; set; }
    }

    private sealed class Share(Action giveBack) : IDisposable
    {
        public void Dispose() => giveBack();
    }
}
