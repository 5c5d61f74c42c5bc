/*
 * Checks the way of an event from AnalyticsHelper.LogEvent through a SQLite file to the server,
 * including outages, kills, damaged files and limits. Tests compare three views: Stored reads the
 * file, Asked lists the requests that left the game, and Arrived lists what the server has kept.
 * They differ on purpose, since a lost reply means a request that is repeated and an event that
 * the server keeps once. Most tests begin with Drained, so that events of the start do not disturb
 * the counts.
 */
using Lexiglade.Accounts;
using Lexiglade.Analytics;
using Lexiglade.Device;
using Lexiglade.Play;
using Microsoft.Data.Sqlite;
using Q7RPlatform.Core;

namespace Lexiglade.Tests;

public sealed class EventQueueTests
{
    private static string QueueFile => AnalyticsJavelinSender.LogDatabasePath;

    /// <summary>Returns a game on the home page that has sent all events of its start.</summary>
    private static Game Drained()
    {
        var game = Game.StartReturning();
        game.Wait(4);
        Assert.Empty(Stored("EventName"));
        // Drops the requests of the start, so that a later Asked counts only those of the test.
        game.Net.TakeRequests();
        return game;
    }

    /// <summary>
    /// The space after the name keeps events out whose names merely begin with it.
    /// </summary>
    private static string[] Arrived(Game game, string name) =>
        [.. game.Server.Operate(["events"]).Where(line => line.Contains($" event={name} "))];

    private static string[] Asked(Game game) => [.. game.Net.TakeRequests(withEvents: true).Where(line => line.Contains("/events/"))];

    /// <summary>Returns what would survive a kill, read directly from the file.</summary>
    private static List<string> Stored(string columns) => Query($"SELECT {columns} FROM pellucid ORDER BY rowid");

    private static List<string> Query(string sql)
    {
        // Waits for the workers first, because writes to the file may still be under way there.
        Workers.Finish();
        // Without pooling the file is released as soon as the connection is disposed, so no idle
        // connection of the test holds it while the game or another test step uses it.
        using var connection = new SqliteConnection($"Data Source={QueueFile};Pooling=False");
        connection.Open();
        using var command = new SqliteCommand(sql, connection);
        // A reader also runs statements that change something; the UPDATE in the last test goes
        // this way and simply yields no rows.
        using var row = command.ExecuteReader();
        List<string> rows = [];
        while (row.Read())
            rows.Add(string.Join(' ', Enumerable.Range(0, row.FieldCount).Select(row.GetValue)));

        return rows;
    }

    /// <summary>
    /// The number of the event becomes its value v1, by which a test can tell the events apart.
    /// </summary>
    private static void Raise(int count, string name = "probe")
    {
        for (int i = 0; i < count; i++)
            AnalyticsHelper.LogEvent(name, i);
    }

    [Fact]
    public void Events_of_a_run_that_was_played_offline_and_killed_arrive_in_the_next_each_once()
    {
        // Offline must be set before the start, or the first events would already be sent.
        using var game = Game.StartReturning(before: () => ((ScriptedOutside)Run.Outside).Online = false);
        game.Play("open 0 1", "solve", "wait 6");
        // These ids were stored while offline and must be found on the server later.
        var left = Stored("LogSchemaId");
        Assert.Contains("AEO_LEVEL", Stored("EventName"));
        Assert.Empty(game.Server.Operate(["events"]));

        // The first replies are lost, so those events are sent twice.
        game.Play("online", "net lose /events/");
        game.Kill();
        game.UntilFirstPage().Play("wait 2", "net ok", "wait 10");

        Assert.Contains("GET /events/ lost", Asked(game));
        var arrived = game.Server.Operate(["events"]);
        // Exactly one line for each id means both that no event was lost and that the repeated
        // ones were recognised by their log_guid.
        Assert.All(left, id => Assert.Single(arrived, line => line.Contains($"log_guid={id}")));
        Assert.Empty(Stored("EventName"));
    }

    [Fact]
    public void In_a_consent_country_nothing_is_queued_or_sent_before_the_terms_are_agreed()
    {
        using var game = Game.Prepare();
        game.Play("phone DE", "consent ask", "start", "wait 3");
        Raise(1, "early");
        Debugger.Assert(false, "early");
        // Pausing is included because it sends the session event at once, which is forbidden here
        // as well.
        game.Play("pause", "resume", "wait 3");
        Assert.False(File.Exists(QueueFile));
        Assert.Empty(Asked(game));
        Assert.Equal("", game.Play("calls attribution", "calls crash", "calls hosted"));
        game.TakeErrors();

        // The agreement takes effect together with a new start.
        Platform.IsTOSAgreed = Platform.IsTargetingAdsAgreed = true;
        game.Kill();
        game.UntilFirstPage().Wait(3);
        Assert.NotEmpty(Arrived(game, "TOS_Agreed"));
        // The early event was dropped and not merely held back, so it may not turn up after the
        // agreement either.
        Assert.Empty(Arrived(game, "early").Concat(Arrived(game, "session")));
    }

    [Fact]
    public void Nothing_is_opened_or_counted_before_the_first_picture()
    {
        using var game = Game.Start();
        // A single frame: the game is running, but the work that touches files and counters has to
        // wait.
        game.Step();
        Assert.False(File.Exists(QueueFile) || File.Exists(DeviceFile.PathOf(Attribution.Service)));
        Assert.DoesNotContain(Preferences.Keys, key => key.StartsWith("PERFORMANCE") || key == "InstallTime");
        Assert.False(Debugger.IsWanted(LogLevel.Verbose));
    }

    /// <summary>
    /// With 0 the whole file is overwritten; with 4096 the beginning stays intact and the damage
    /// comes only later in the file.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(4096)]
    public void A_damaged_file_is_put_aside_and_events_go_on(int soundBytes)
    {
        using var game = Drained();
        string file = QueueFile;
        // The file must be closed before it is read and overwritten, or the game could still write
        // to it afterwards.
        Assert.True(game.Host.Run.Close());
        byte[] damaged = [.. File.ReadAllBytes(file).Select((each, i) => i < soundBytes ? each : (byte)(i * 7))];
        File.WriteAllBytes(file, damaged);

        game.Kill();
        // Offline keeps the new event in the file, which shows that the fresh file is in use
        // before the event is sent.
        game.UntilFirstPage().Play("offline");
        Raise(1);
        Assert.Contains("probe", Stored("EventName"));
        game.Play("online", "wait 4", "log", "expect analyticsjavelinsender.db was damaged and is put aside");
        Assert.Equal(damaged, File.ReadAllBytes($"{file}.damaged"));
        Assert.Single(Arrived(game, "probe"));
    }

    [Fact]
    public void Without_a_usable_file_events_are_still_sent()
    {
        // A directory in the place of the file makes opening it fail. The events are then sent
        // without being kept, and one log line says so.
        using var game = Game.StartReturning(before: () => Directory.CreateDirectory(QueueFile));
        Raise(1);
        game.Wait(4);
        Assert.Single(Arrived(game, "probe"));
        Assert.Single(game.TakeLog(), line => line.Text.StartsWith("Events cannot be kept"));
    }

    [Fact]
    public void A_request_has_the_facts_in_order_and_then_the_values_escaped()
    {
        using var game = Drained();
        List<string> queries = [];
        game.Outside.Peer = (request, cancellation) =>
        {
            queries.Add(request.RequestUri!.PathAndQuery);
            // Only listens: the request is recorded and goes on its usual way.
            return game.Net.Send(request, cancellation);
        };
        (Profile.Campaign, Platform.TotalPurchaseCount) = ("spring sale", 2);
        game.SetClock("2026-03-10T13:04:05");
        AnalyticsHelper.LogEvent("probe", "a b&c", 7);
        game.Wait(1.2);

        Assert.Equal(
            $"/events/?event=probe&logdate=2026-03-10%2013%3A04%3A05%20GMT&a=lexiglade&b=com.corvella.lexiglade&vid={Profile.VID}&v=1.0.0"
            + $"&dv=1.0.0{Profile.Prefix}&o=Headless&d=Headless&it={Profile.InstallTimeStr}&iv=1.0.0{Profile.Prefix}"
            + $"&orrin_id={OrrinHelper.UserId}&tpc=2&tpa=0&ltv=0&iaa_revenue=0&iaa_reward_revenue=0&iaa_reward_imp=0&af_id=ID"
            + "&c=spring%20sale&af_siteid=&media_source=&af_keywords=&agreed_ad_targeting=False&agreed_tos=True&log_guid=ID"
            + "&platform=ANDROID&v1=a%20b%26c&v2=7",
            SentEvents.RandomId().Replace(Assert.Single(queries), id => id.Value == Profile.VID ? id.Value : "ID"));

        // A parameter with the name of a fixed fact, here vid, is refused with an error and does
        // not enter the queue.
        AnalyticsHelper.LogEvent("clash", ANALYTICS_TYPE.JAVELIN, new EventParameters().Add("vid", "other"));
        Assert.Contains("sender.AnalyticsType_failed", Assert.Single(game.TakeErrors()));
        Assert.Empty(Stored("EventName"));
    }

    [Fact]
    public void The_date_is_the_servers_when_the_devices_clock_is_wrong()
    {
        using var game = Game.StartReturning(before: () => Run.Outside.Arguments = ["--server", "http://127.0.0.1:7420"]);
        game.Wait(4);

        // The clock changes too little for the game to ask the server again. In a test, the server has the same clock.
        var time = Lexiglade.Net.ServerTime.Instance.GetServerTime();
        // Puts the device four seconds ahead of the server. The expected date below is without
        // them. The seven decimals keep the time exact.
        game.SetClock(FormattableString.Invariant($"{time.AddSeconds(4):yyyy-MM-ddTHH:mm:ss.fffffff}"));
        Raise(1);
        game.Wait(2);
        Assert.Contains(FormattableString.Invariant($"logdate={time:yyyy-MM-dd HH:mm:ss}"), Assert.Single(Arrived(game, "probe")));
    }

    /// <summary>
    /// 399 settles the event after one request, while 400 is the first status that is tried again.
    /// After the sixth attempt the event is removed from the file.
    /// </summary>
    [Theory]
    [InlineData(399, 1)]
    [InlineData(400, 6)]
    public void An_event_that_the_server_refuses_is_tried_six_times_and_no_failure_is_an_error(int status, int attempts)
    {
        using var game = Drained();
        game.Net.Set(NetTrouble.Fail, "/events/", status);
        Raise(1);
        game.Wait(30);
        Assert.Equal(attempts, Asked(game).Length);
        Assert.Empty(Stored("EventName"));
    }

    [Theory]
    [InlineData(NetTrouble.Fail, 500)]
    [InlineData(NetTrouble.Fail, 429)] // the players of one address have sent too much in this minute
    [InlineData(NetTrouble.Lose)]
    [InlineData(NetTrouble.Stall)]
    public void An_outage_loses_no_event_asks_ever_more_rarely_and_its_end_is_noticed_within_half_a_minute(NetTrouble trouble, int status = 0)
    {
        using var game = Drained();
        game.Net.Set(trouble, "/events/", status);
        Raise(25);
        game.Wait(300);
        // For 25 events in 300 seconds there are at most 25 requests, so the pauses must grow and
        // the waiting events must not each ask for themselves.
        Assert.InRange(Asked(game).Length, 15, 25);
        // Failures of an outage do not count as tries; otherwise the events would be given up
        // after a few rounds.
        Assert.All(Stored("TryCount"), tries => Assert.Equal("0", tries));

        game.Net.Set(NetTrouble.Ok);
        // At most 30 seconds until the next attempt, and 5 for sending all that has gathered.
        game.Wait(30 + 5);
        Assert.Equal(25, Arrived(game, "probe").Length);
        Assert.Empty(Stored("EventName"));
    }

    [Fact]
    public void Events_that_fail_while_others_arrive_are_given_up_and_hold_up_none()
    {
        using var game = Drained();
        int tries = 0;
        game.Outside.Peer = (request, cancellation) =>
        {
            // Only the broken events fail, so the sender sees successes beside the failures and
            // must not take this for an outage.
            if (!request.RequestUri!.Query.StartsWith("?event=broken&"))
                return game.Net.Send(request, cancellation);

            tries++;
            return Task.FromException<HttpResponseMessage>(new HttpRequestException("The connection broke."));
        };

        Raise(12, "broken");
        // The wait is part of the loop's step, so one good event is raised every two seconds.
        for (int i = 0; i < 60; i++, game.Wait(2))
            Raise(1);

        Assert.Equal(60, Arrived(game, "probe").Length);
        Assert.Empty(Stored("EventName"));
        // At least six tries for each of the 12 broken events. The upper limit allows twice as
        // many, because a failure may fall into a moment without any success.
        Assert.InRange(tries, 12 * 6, 12 * 12);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Ten_are_under_way_at_most_and_those_that_the_end_cuts_off_were_not_tried(bool killed)
    {
        using var game = Drained();
        game.Net.Set(NetTrouble.Stall, "/events/");
        // 7 events and then 5 make 12, of which 10 may be under way. With all requests stalled,
        // the other two have to wait.
        Raise(7);
        game.Wait(1.2);
        Raise(5);
        game.Wait(2);
        Assert.Equal(10, Asked(game).Length);

        if (!killed)
            Assert.True(game.Host.Run.Close());

        game.Kill();
        // Read before the first page, while the file is still as the last run left it. State 1
        // marks the ten under way and 0 the two waiting, and all have no tries. Later rows belong
        // to the new start.
        Assert.Equal([.. Enumerable.Repeat("1 0", 10), "0 0", "0 0"], Stored("State, TryCount").Take(12));
        game.UntilFirstPage().Play("net ok", "wait 8");
        Assert.Equal(12, Arrived(game, "probe").Length);
    }

    [Fact]
    public void The_session_goes_at_once_and_again_in_a_round_and_the_server_keeps_one()
    {
        using var game = Drained();
        game.Play("pause");
        Assert.Single(Arrived(game, "session"));

        game.Play("resume", "wait 2");
        Assert.Single(Arrived(game, "session"));
        // The session is asked for twice, at the pause and again from the queue, hence the 1 on
        // top of the events counted from the session on.
        Assert.Equal(game.Events.Take().SkipWhile(line => !line.StartsWith("session")).Count() + 1, Asked(game).Length);
    }

    [Fact]
    public void What_is_older_than_three_days_at_a_start_is_not_sent()
    {
        using var game = Drained();
        game.Play("offline", "now 2026-03-10T13:00");
        Raise(1, "stale");
        game.Play("now 2026-03-10T14:00");
        Raise(1, "fresh");
        game.Play("online");
        // At this start the stale event is three days and one second old, and the fresh one an
        // hour younger, so the limit lies between them.
        game.Kill("2026-03-13T13:00:01");
        game.UntilFirstPage().Wait(4);
        Assert.Equal((0, 1), (Arrived(game, "stale").Length, Arrived(game, "fresh").Length));
    }

    [Fact]
    public void An_open_window_keeps_no_event_for_longer_than_three_days_and_the_newest_ten_thousand_at_most()
    {
        using var game = Drained();
        game.Play("offline");
        // Raises the values 0 to 10000, one event more than is kept. That the last row still has
        // 10000 shows that the oldest gives way and not the newest.
        Raise(10_001);
        Assert.Equal(("10000", "10000"), (Query("SELECT count(*) FROM pellucid")[0], Stored("Log")[^1].Split("\"v1\":\"")[1].Split('"')[0]));

        game.Play("now 2026-03-12T12:00");
        Raise(1, "fresh");
        // The probes are now older than three days and the fresh event is 25 hours old. There is
        // no restart, so the clearing has to happen while the game runs, and offline too.
        game.Play("now 2026-03-13T13:00", "wait 2");
        Assert.DoesNotContain("probe", Stored("EventName"));
        game.Play("online", "wait 3");
        Assert.Single(Arrived(game, "fresh"));
    }

    [Fact]
    public void Records_that_cannot_be_read_do_not_block_the_others()
    {
        using var game = Drained();
        game.Play("offline");
        // Ten is the number of events that may be under way at once. If unreadable records kept
        // their places, the probe behind them would never be sent.
        Raise(10, "broken");
        Raise(1);
        // A lone bracket is no valid JSON, so these records fail when they are read back.
        Query("UPDATE pellucid SET Log = '[' WHERE EventName = 'broken'");
        game.Play("online");
        game.Kill();
        game.UntilFirstPage().Wait(9);
        Assert.Single(Arrived(game, "probe"));
        Assert.All(game.TakeErrors(), error => Assert.Contains("parsing logdata", error));
    }
}
