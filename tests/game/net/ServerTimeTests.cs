/*
 * Tests how the server clock gets, keeps and loses its time, and how the network checks report
 * whether a peer can be reached. Each test runs in a simulated game whose device clock starts at
 * 2026-03-10T12:00. It scripts the outside world through game.Outside, picks a time source with
 * one of the Switch calls and lets simulated time pass. Requests collect in asked and state
 * changes in states, so a test can check how often and in which order things happened.
 */
using System.Buffers.Binary;
using System.Net;
using Lexiglade.Net;
using Q7RModule.ConfigurationSystem;
using Q7RPlatform.Base;
using static System.FormattableString;

namespace Lexiglade.Tests;

public sealed class ServerTimeTests : IDisposable
{
    /// <summary>
    /// The field now holds Unix milliseconds: 1704067200000 is 2024-01-01 00:00:00 UTC. The field
    /// diff is one hour, which shows in the time only once IsCheater is set.
    /// </summary>
    private const string NewYear = "{\"now\": 1704067200000, \"diff\": 3600000}";

    private readonly Game game = Game.Start(at: "2026-03-10T12:00", app: new App());
    private readonly List<string> asked = [];
    private readonly List<ServerTimeState> states = [];

    public ServerTimeTests() => ServerTime.onServerTimeStateChangedHandler += states.Add;

    public void Dispose() => game.Dispose();

    private static ServerTime Server => ServerTime.Instance;

    /// <summary>
    /// The request is noted before the body is made, and the body is made anew for each request. A
    /// body may therefore depend on asked.Count or on a variable that the test changes later.
    /// </summary>
    private void Answer(Func<string> body, HttpStatusCode status = HttpStatusCode.OK) => game.Outside.Peer = (request, _) =>
    {
        asked.Add($"{request.Method} {request.RequestUri}");
        return Task.FromResult(new HttpResponseMessage(status) { Content = new StringContent(body()) });
    };

    /// <summary>
    /// Drops the states that are told while the source is being switched, so that a test compares
    /// only those that follow.
    /// </summary>
    private void Use(Action source)
    {
        source();
        states.Clear();
    }

    [Fact]
    public void Without_an_address_nothing_is_asked_and_the_device_clock_is_valid_even_offline()
    {
        Answer(() => NewYear);
        game.Play("offline");
        Server.SwitchToFirebaseAPI("", "");
        Assert.True(Server.TryGetServerTime(out _));
        game.Play("wait 10", "online", "wait 10", "now 2027-01-01T08:00");
        Assert.Equal(new DateTime(2027, 1, 1, 8, 0, 0), Server.GetServerTime());
        Assert.Empty(asked);
    }

    [Fact]
    public void A_fetched_time_follows_real_time_and_jumps_only_for_developers()
    {
        Answer(() => NewYear);
        Configuration.Set("TimeFunctionUrl", "https://time.test/getTime");
        Server.SwitchToFirebaseAPI("db", "");
        Assert.False(Server.IsValidServerTime);
        game.Until(() => Server.IsValidServerTime);
        Assert.Equal(["GET https://time.test/getTime?dbUrl=db&bundleId=lexiglade&dbName="], asked);

        // The 90 seconds pass in the background and must still count, which takes the clock from
        // 00:00:00 to 00:01:30.
        game.Play("pause", "wait 90", "resume");
        ClientTime.JumpSec = 60;
        Assert.Equal("00:01:30 00:01:30", Invariant($"{Server.GetServerTime():HH:mm:ss} {ClientTime.GetClientTime():HH:mm:ss}"));
        Server.IsCheater = true;
        var (real, server, client) = (Server.GetServerTime(withoutJump: true), Server.GetServerTime(), ClientTime.GetClientTime());
        // The real time ignores every shift, the server time adds the hour from diff, and the
        // client time adds the 60 seconds of JumpSec on top of that.
        Assert.Equal("2024 00:01:30 01:01:30 01:02:30", Invariant($"{real:yyyy HH:mm:ss} {server:HH:mm:ss} {client:HH:mm:ss}"));
    }

    /// <summary>
    /// A jump of hours or years causes a second fetch, whose answer wins over the device clock. A
    /// jump of about four seconds is tolerated, so the first answer stays in use.
    /// </summary>
    [Theory]
    [InlineData("2026-03-10T20:00", 8, 2)] // the machine has slept, and real time with it
    [InlineData("2030-01-01T00:00", 0, 2)] // the player has set the device's clock
    [InlineData("2026-03-10T12:00:04", 0, 1)]
    public void When_the_device_clock_has_jumped_the_server_is_asked_again_and_believed(string device, int hoursPassed, int fetches)
    {
        long hours = 0;
        Answer(() => $"{{\"now\": {1704067200000 + hours * 3_600_000}}}");
        Server.SwitchToCustomAPI("https://time.test");
        game.Until(() => Server.IsValidServerTime);
        hours = hoursPassed;
        game.Play($"now {device}", "wait 0.5");
        Assert.Equal($"2024-01-01 {hours:00}:00:00", Invariant($"{Server.GetServerTime():yyyy-MM-dd HH:mm:ss}"));
        // The long wait shows that one jump leads to one more fetch and not to a series of them.
        game.Wait(60);
        Assert.Equal(fetches, asked.Count);
    }

    /// <summary>
    /// The last number fits a long, but read as milliseconds it lies far beyond the year 9999,
    /// where DateTime ends.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("<html>")]
    [InlineData("[1]")]
    [InlineData("{}")]
    [InlineData("{\"now\": \"soon\"}")]
    [InlineData("{\"now\": 9000000000000000000}")]
    public void An_unreadable_reply_is_one_failed_attempt_of_four(string reply)
    {
        Answer(() => reply);
        Use(() => Server.SwitchToCustomAPI("https://time.test"));
        game.Wait(10);
        Assert.Equal([.. Enumerable.Repeat(ServerTimeState.Receiving, 4), ServerTimeState.Invalid], states);
    }

    [Fact]
    public void An_invalid_clock_asks_again_ever_more_seldom_and_at_once_after_the_background()
    {
        string reply = "oops";
        Answer(() => reply);
        ApplicationEventHelper.Initialize();
        Server.SwitchToCustomAPI("https://time.test");
        // Attempts come in rounds of four. Counted from the start, the second round falls between
        // 12 and 18 seconds and the third between 35 and 41, so the pause between rounds grows.
        foreach (var (seconds, attempts) in new[] { (12, 4), (6, 8), (17, 8), (6, 12) })
        {
            game.Wait(seconds);
            Assert.Equal(attempts, asked.Count);
        }

        reply = NewYear;
        game.Play("pause", "resume", "wait 0.1");
        Assert.True(Server.IsValidServerTime);
        // Once the clock is valid, a return from the background asks nothing, so the count stays
        // at the twelve failures and one success.
        game.Play("pause", "resume", "wait 60");
        Assert.Equal(13, asked.Count);
    }

    [Fact]
    public void The_clock_is_distrusted_offline_and_fetched_again_when_the_network_is_back()
    {
        // The first request already sees a count of 1, so it alone gets the unreadable reply and
        // the retry succeeds.
        Answer(() => asked.Count == 1 ? "oops" : NewYear);
        Use(() => Server.SwitchToCustomAPI("https://time.test"));
        game.Play("wait 2", "offline", "wait 1", "online", "wait 1");
        Assert.Equal("Receiving Receiving Valid Invalid Receiving Valid", string.Join(' ', states));
    }

    /// <summary>
    /// The status is 404 in both cases, so the text alone decides: fourteen digits are valid, and a
    /// single trailing line break spoils them.
    /// </summary>
    [Theory]
    [InlineData("20240101000000", true)]
    [InlineData("20240101000000\n", false)]
    public void Our_own_endpoint_is_probed_first_and_read_exactly(string reply, bool valid)
    {
        Answer(() => reply, HttpStatusCode.NotFound);
        Configuration.Set("TimeUrl", "https://api.test/api/time.php");
        Server.SwitchToCorvella();
        game.Wait(5);
        Assert.Equal(["HEAD https://api.test/api/time.php", "GET https://api.test/api/time.php"], asked.Take(2));
        Assert.Equal(valid, Server.IsValidServerTime);
    }

    /// <summary>
    /// NTP counts seconds from 1900, so 3913056000 is 2024-01-01 00:00:00 UTC. A stamp of zero is a
    /// failure, which hands back the device's own time.
    /// </summary>
    [Theory]
    [InlineData(3_913_056_000, true)]
    [InlineData(0, false)]
    public void A_time_server_is_read_from_its_transmit_stamp(uint seconds, bool valid)
    {
        game.Outside.Sockets = new TimeServer(seconds);
        var fetched = game.Await(new GoogleNTPTimeGetter("ntp.test").GetTime());
        Assert.Equal(valid, fetched.success);
        Assert.Equal(valid ? new DateTime(2024, 1, 1, 0, 0, 0, 500) : Run.Clock.UtcNow, fetched.time);
    }

    [Fact]
    public void A_dead_server_is_told_after_five_tries_and_a_late_subscriber_at_once()
    {
        game.Outside.Peer = (request, _) =>
        {
            asked.Add($"{request.Method}");
            throw new HttpRequestException();
        };
        var heard = new List<string>();
        GlobalNetworkChecker.OnNetworkStateChanged += reachable => heard.Add($"{reachable} after {asked.Count}");
        GlobalNetworkChecker.SetCheckerWithHttpHead("https://dead.test", 5, 1, 300);
        game.Wait(8);
        // Subscribing calls the handler with the last known state, without waiting for another
        // check.
        GlobalNetworkChecker.OnNetworkStateChanged += reachable => heard.Add($"late {reachable}");
        Assert.Equal(["False after 5", "late False"], heard);

        asked.Clear();
        GlobalNetworkChecker.SetCheckerWithEngineDefault(5, 2, 600);
        game.Wait(5);
        Assert.Equal(["True after 0", "late True"], heard.Skip(2));
    }

    [Fact]
    public void A_ping_check_passes_when_the_name_resolves_and_a_removed_one_is_silent()
    {
        var heard = new List<bool>();
        int key = NetworkChecker.AddCheckerWithPing("peer.test", 1, 1, 1, heard.Add);
        // No sockets are scripted yet, so the first check fails and reports false.
        game.Wait(.5);
        game.Outside.Sockets = new TimeServer(0);
        game.Wait(1);
        NetworkChecker.RemoveChecker(key);
        game.Play("offline", "wait 2");
        Assert.Equal([false, true], heard);
    }

    private sealed class TimeServer(uint seconds) : Sockets
    {
        public override Task<IPAddress[]> Resolve(string host) =>
            Task.FromResult<IPAddress[]>([IPAddress.IPv6Loopback, IPAddress.Loopback]);
        /// <summary>
        /// Only the IPv4 address answers, though it is listed second, so a check that stopped at
        /// the IPv6 address would fail.
        /// </summary>
        public override Task<int> Ping(IPAddress address, TimeSpan patience) =>
            Task.FromResult(address.Equals(IPAddress.Loopback) ? 7 : -1);

        public override Task<byte[]> Exchange(IPEndPoint peer, byte[] request, TimeSpan patience)
        {
            Assert.Equal((123, 48, 0x1B), (peer.Port, request.Length, request[0]));
            byte[] reply = new byte[48];
            // The transmit stamp starts at byte 40, with whole seconds in the upper 32 bits and
            // the fraction in the lower. The set bit 31 is half a second, hence the 500
            // milliseconds in the expected time.
            BinaryPrimitives.WriteUInt64BigEndian(reply.AsSpan(40), seconds == 0 ? 0 : (ulong)seconds << 32 | 1u << 31);
            return Task.FromResult(reply);
        }
    }
}
