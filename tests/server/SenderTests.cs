/*
 * Speaks HTTP over raw sockets, because the tests need requests that stop halfway, replies that
 * nobody reads and a choice of source address. InitializeAsync starts the host, and Status then
 * opens a connection, sends a head and perhaps a body, and returns the status code of the first
 * reply. It leaves the connection open in a shared list, so that a request stays under way while
 * the next ones are sent. DisposeAsync closes them all at the end of the test.
 */
using System.Diagnostics;
using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Lexiglade.Server.Tests;

/// <summary>The limits on the requests that one address has under way, over real Kestrel.</summary>
/// <remarks>All of 127.0.0.0/8 is this machine. A Mac has only 127.0.0.1, and skips the tests with other addresses.</remarks>
public sealed class SenderTests : IAsyncLifetime
{
    /// <summary>
    /// The nine bytes announced are the length of "not a log". Sent without a body, the request
    /// stays under way. Heads end after their last header line, since Status adds the Host header
    /// and the blank line.
    /// </summary>
    private const string Upload = "POST /log/lexiglade/v1/files/upload HTTP/1.1\r\nContent-Length: 9\r\n";

    /// <summary>The server answers this with the status 100 when it begins to wait for the body.</summary>
    private const string Slowly = "Expect: 100-continue\r\n";

    private readonly TestServer server = new();
    private readonly List<Socket> open = [];
    private WebHost host = null!;

    private static CancellationToken Stop => TestContext.Current.CancellationToken;

    /// <summary>
    /// Port 0 lets the system pick a free port. Status reads the real one from the host's address.
    /// </summary>
    public async ValueTask InitializeAsync() => host = await WebHost.Start(server.Backend, "http://127.0.0.1:0");

    public async ValueTask DisposeAsync()
    {
        // The clients hang up first, then the host stops, and the server whose backend it uses
        // goes last.
        open.ForEach(socket => socket.Dispose());
        await host.DisposeAsync();
        server.Dispose();
    }

    [Theory]
    [InlineData("PUT /hosted/files/a", "Content-Length: 33554432\r\n", 0, 401)]
    [InlineData("POST /save/UpdateData", "Content-Length: 70000\r\n", 0, 401)]
    [InlineData("POST /save/UpdateData", "Transfer-Encoding: chunked\r\n", 70_000, 401)]
    [InlineData("POST /account/Login", "Content-Length: 70000\r\n", 0, 429)]
    [InlineData("POST /account/Login", "Content-Length: 9\r\n", 9, 400)]
    public async Task A_large_body_is_not_awaited_without_key_and_rate(string request, string length, int sent, int status)
    {
        // A rate of 0 refuses at once, which tells the 429 for a large body apart from the 400
        // that a small, readable one gets.
        server.Backend.Settings.Rate = status == 429 ? 0 : 1200;
        // A chunk starts with its size in hexadecimal, 11170 for 70,000 bytes. The closing chunk
        // is left out, so the body never ends, just as the rows with 0 bytes sent announce a body
        // that never comes.
        string body = length[0] == 'T' ? $"{sent:x}\r\n{new string('x', sent)}\r\n" : new string('x', sent);
        Assert.Equal(status, await Status("127.0.0.1", $"{request} HTTP/1.1\r\n{length}", body));
    }

    [Fact]
    public async Task Of_one_address_the_rest_of_one_refused_body_is_read()
    {
        // The calls run one after another. The first uses up what the address is granted, the
        // second is cut off, and another address has a grant of its own.
        Assert.Equal((true, false, true), (await IsReadOn("127.0.0.1"), await IsReadOn("127.0.0.1"), await IsReadOn("127.0.0.2")));

        async Task<bool> IsReadOn(string from)
        {
            await Status(from, "PUT /hosted/files/a HTTP/1.1\r\nContent-Length: 33554432\r\n");
            try
            {
                // A send can succeed into the system's buffers even after the other side has
                // closed, so one is not enough to notice. Eight pieces of 1 MiB show it, and stay
                // well below the 32 MiB announced.
                for (int i = 0; i < 8; i++)
                    await open[^1].SendAsync(new byte[1 << 20], Stop);

                return true;
            }
            catch (SocketException)
            {
                return false;
            }
        }
    }

    [Fact]
    public async Task An_address_sends_one_log_at_a_time()
    {
        // Status 100 proves that the server is already waiting for this body. Without it, the next
        // request could overtake the first.
        Assert.Equal(100, await Status("127.0.0.1", Upload + Slowly));
        Assert.Equal((429, 400), (await Status("127.0.0.1", Upload, "not a log"), await Status("127.0.0.2", Upload, "not a log")));
        open.ForEach(socket => socket.Send("not a log"u8));
        // Waiting for this reply makes sure that the first upload has ended before the address
        // tries again.
        Assert.Equal(400, await Read(open[0]));
        Assert.Equal(400, await Status("127.0.0.1", Upload, "not a log"));
    }

    [Fact]
    public async Task An_address_keeps_few_long_replies_waiting()
    {
        server.Backend.Data.Run("INSERT INTO hosted_files VALUES ('film', 'video/x', zeroblob(25000000))");
        string request = $"GET /hosted/files/film HTTP/1.1\r\napiKey: {server.NewHostedUser().Key}\r\n";
        // Status takes at most 4096 bytes of the 25 million, so the first reply is still being
        // sent when the second request arrives. All three requests carry the same key, so it is
        // the address that counts.
        Assert.Equal((200, 429), (await Status("127.0.0.1", request), await Status("127.0.0.1", request)));
        Assert.Equal(200, await Status("127.0.0.2", request));
    }

    /// <summary>
    /// The trigger counts 1500 times 1500 pairs, 2.25 million, whenever an account is inserted,
    /// which makes that call slow on purpose. The time is compared with the measured duration of
    /// such calls, not with fixed seconds, so that the test holds on machines of different speed.
    /// </summary>
    [Fact]
    public async Task A_sender_gets_slow_replies_at_once_and_then_waits_for_the_next_turn()
    {
        // A new account takes 0.1 seconds.
        server.Backend.Data.Run("""
            CREATE TABLE many AS WITH RECURSIVE n (n) AS (VALUES (1) UNION ALL SELECT n + 1 FROM n WHERE n < 1500) SELECT n FROM n;
            CREATE TRIGGER slow BEFORE INSERT ON accounts BEGIN SELECT count(*) FROM many a, many b WHERE a.n + b.n > 0; END
            """);
        Task<int> Create() => Status("127.0.0.1", "POST /account/CreateId HTTP/1.1\r\nContent-Length: 0\r\n");
        var clock = Stopwatch.StartNew();
        // Both calls start before either is awaited, so they are under way together.
        int[] made = await Task.WhenAll(Create(), Create());
        Assert.Equal([200, 200], made);
        var slow = clock.Elapsed;

        // The pause is nine times as long as one call. Two slow calls in a row, as a slow disk makes them, leave a turn for the next.
        Assert.Equal(200, await Status("127.0.0.1", "GET /getTime HTTP/1.1\r\n"));
        Assert.True(clock.Elapsed - slow < 2 * slow);

        Assert.Equal(200, await Create());
        // From here the variable holds the whole time since the start. With three calls of 0.1
        // seconds in a row that is about 0.3, so the next request must take longer than 0.075
        // seconds.
        slow = clock.Elapsed;
        Assert.Equal(200, await Status("127.0.0.1", "GET /getTime HTTP/1.1\r\n"));

        // A pause ends after 3 seconds at the latest. On a very slow machine, the calls above have taken longer.
        Assert.True(slow.TotalSeconds > 3 || clock.Elapsed - slow > slow / 4);
    }

    [Fact]
    public async Task An_address_has_a_few_connections_or_requests_by_way_of_the_proxy()
    {
        (server.Backend.Settings.Connections, server.Backend.Settings.Proxy) = (2, "127.0.0.3");
        // Because of the Expect header and the missing body, accepted requests stay open and
        // count. A direct address has its third connection cut off, seen as 0. The proxy's own
        // connections are not cut; there the third request for the same reported address gets 429.
        List<int> seen = [];
        foreach (var (peer, reported) in new[]
        {
            ("127.0.0.1", ""), ("127.0.0.1", ""), ("127.0.0.1", ""), ("127.0.0.2", ""),
            ("127.0.0.3", "10.0.0.1"), ("127.0.0.3", "10.0.0.1"), ("127.0.0.3", "10.0.0.1"), ("127.0.0.3", "10.0.0.2"),
        })
            seen.Add(await Status(peer, $"POST /account/Login HTTP/1.1\r\nContent-Length: 9\r\n{Slowly}X-Forwarded-For: {reported}\r\n"));

        Assert.Equal([100, 100, 0, 100, 100, 100, 429, 100], seen);
    }

    [Fact]
    public async Task An_address_is_what_the_proxy_reports_last_and_a_network_in_IPv6()
    {
        (server.Backend.Settings.Proxy, server.Backend.Settings.Rate) = ("127.0.0.2", 20);
        const string Create = "POST /account/CreateId HTTP/1.1\r\nContent-Length: 0\r\n";
        foreach (var (peer, reported, status) in new[]
        {
            ("127.0.0.2", "8.8.8.8, 10.0.0.1", 200),
            ("127.0.0.2", "9.9.9.9, 10.0.0.1", 429),
            ("127.0.0.2", "10.0.0.2", 200),
            ("127.0.0.2", "::ffff:10.0.0.2", 429),
            ("127.0.0.2", "2001:db8:1:2::1", 200),
            ("127.0.0.2", "2001:db8:1:ff:3::4", 429),
            ("127.0.0.2", "2001:db8:1:100::1", 200),
            ("127.0.0.2", "fe80::1", 200),
            ("127.0.0.2", "fe80::2", 200),
            ("127.0.0.3", "10.0.0.3", 200),
            ("127.0.0.3", "10.0.0.4", 429),
        })
            Assert.Equal(status, await Status(peer, $"{Create}X-Forwarded-For: {reported}\r\n"));
    }

    private static async Task<int> Read(Socket socket)
    {
        byte[] reply = new byte[4096];
        int count = await socket.ReceiveAsync(reply, Stop);
        // In a reply such as "HTTP/1.1 200 OK" the code stands at positions 9 to 11. No bytes at
        // all mean that the server has closed the connection.
        return count > 0 ? int.Parse(reply.AsSpan(9, 3), CultureInfo.InvariantCulture) : 0;
    }

    /// <summary>Returns 0 if the connection is cut off, and else leaves it open.</summary>
    private async Task<int> Status(string from, string head, string body = "")
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        // Listed before anything can fail, so that DisposeAsync closes it in any case. Tests also
        // reach the latest socket as the last entry.
        open.Add(socket);
        try
        {
            // Binding chooses the source address that the server sees; port 0 leaves the port to
            // the system.
            socket.Bind(new IPEndPoint(IPAddress.Parse(from), 0));
            await socket.ConnectAsync(IPEndPoint.Parse(new Uri(host.Address).Authority), Stop);
            await socket.SendAsync(Encoding.ASCII.GetBytes($"{head}Host: server\r\n\r\n{body}"), Stop);
            return await Read(socket);
        }
        catch (SocketException error)
        {
            Assert.SkipWhen(error.SocketErrorCode == SocketError.AddressNotAvailable, $"This machine has no address {from}.");
            return 0;
        }
    }
}
