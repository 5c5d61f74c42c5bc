using System.Diagnostics;
using System.Net;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Connections;

namespace Lexiglade.Server;

/// <summary>Limits what each address has open and in progress, so that no sender uses up the server. Thread-safe.</summary>
internal sealed class Senders(Backend backend) : IDisposable
{
    /// <summary>
    /// How many turns a sender has. A slow disk can make two calls in a row long: the call that empties the database's log, and the next,
    /// which begins the log anew. The third turn answers the sender's other calls during the pauses of these two.
    /// </summary>
    private const int CallsAtOnce = 3;

    /// <summary>A turn ends this many times as long after its call as the call had the lock, so that costly calls do not keep it.</summary>
    private const int PauseFactor = 9;

    private static readonly TimeSpan ShortWork = TimeSpan.FromMilliseconds(1), LongestPause = TimeSpan.FromSeconds(3);

    private readonly PartitionedRateLimiter<Share> shares = PartitionedRateLimiter.Create<Share, Share>(share =>
        RateLimitPartition.GetConcurrencyLimiter(share, _ => new() { PermitLimit = share.Most, QueueLimit = int.MaxValue }));

    /// <summary>A limit on the things that one sender has open or in progress.</summary>
    /// <param name="Most">Part of the key, so that a changed setting holds at once.</param>
    private readonly record struct Share(string What, string Sender, int Most);

    /// <summary>Whether the peer is the trusted proxy, which passes on the requests of many senders.</summary>
    public bool IsProxy(IPAddress peer) => Plain(peer).Equals(Plain(IPAddress.Parse(backend.Settings.Proxy)));

    /// <summary>Returns the name under which a sender's requests are counted.</summary>
    /// <param name="forwarded">The header X-Forwarded-For. Senders can write it too, but its last address comes from the proxy.</param>
    public string NameOf(IPAddress peer, string forwarded = "")
    {
        if (IsProxy(peer) && IPEndPoint.TryParse(forwarded.Split(',')[^1].Trim(), out var reported))
            peer = reported.Address;

        // A home often has a whole /56 network of IPv6. All link-local addresses begin alike, so they count one by one.
        byte[] bytes = Plain(peer).GetAddressBytes();
        return Convert.ToHexString(bytes.Length == 16 && !peer.IsIPv6LinkLocal ? bytes.AsSpan(0, 56 / 8) : bytes);
    }

    /// <summary>Serves a connection, or cuts it off if its sender has too many.</summary>
    public async Task Admit(ConnectionContext connection, ConnectionDelegate serve)
    {
        var peer = ((IPEndPoint)connection.RemoteEndPoint!).Address;
        using var place = TryTake("connections", NameOf(peer), 1, IsProxy(peer) ? int.MaxValue : backend.Settings.Connections);
        if (place == null)
            connection.Abort();
        else
            await serve(connection);
    }

    /// <summary>Reserves a part of the sender's limit until the result is disposed. Returns null if that would be too much.</summary>
    public IDisposable? TryTake(string what, string sender, int amount, int most) =>
        amount <= most && shares.AttemptAcquire(new Share(what, sender, most), amount) is { IsAcquired: true } part ? part : null;

    /// <summary>Answers the call as soon as its sender has a turn left.</summary>
    public async Task<Task<Reply>> Answer(Call call, CancellationToken cancellation)
    {
        var turn = await shares.AcquireAsync(new Share("turns", call.From!, CallsAtOnce), 1, cancellation);
        var work = new Stopwatch();
        try
        {
            return backend.Answer(call with { Work = work }, cancellation);
        }
        finally
        {
            _ = EndAfterPause(turn, PauseFactor * work.Elapsed);
        }
    }

    public void Dispose() => shares.Dispose();

    /// <summary>Returns the IPv4 form if there is one. A proxy that connects to "localhost" can come from ::1 too.</summary>
    private static IPAddress Plain(IPAddress address) =>
        address.Equals(IPAddress.IPv6Loopback) ? IPAddress.Loopback : address.IsIPv4MappedToIPv6 ? address.MapToIPv4() : address;

    /// <summary>Ends the turn later than the reply leaves, so that only the sender's next calls wait.</summary>
    private static async Task EndAfterPause(IDisposable turn, TimeSpan pause)
    {
        if (pause > PauseFactor * ShortWork)
            await Task.Delay(pause < LongestPause ? pause : LongestPause);

        turn.Dispose();
    }
}
