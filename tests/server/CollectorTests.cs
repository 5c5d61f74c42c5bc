/*
 * Sends requests for events, log uploads and ad caps to a test server and checks the replies, then
 * reads what was stored through operator commands. xUnit makes a new instance for each test, so
 * the server and the temporary folder are not shared. The server's clock moves only when a test
 * calls Pass, which takes seconds.
 */
using System.Text;

namespace Lexiglade.Server.Tests;

public sealed class CollectorTests : IDisposable
{
    private readonly TestServer server = new();
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("lexiglade-");

    public void Dispose()
    {
        folder.Delete(recursive: true);
        server.Dispose();
    }

    [Fact]
    public void An_event_is_kept_once_for_its_id_and_printed_without_control_characters()
    {
        // The second query repeats log_guid=1, so it is answered with 200 but not kept. The last
        // two are alike but carry no log_guid, so both stay, with the escape character printed as
        // "?".
        foreach (string query in new[] { "event=a&log_guid=1", "event=again&log_guid=1", "event=b&v1=x%20%1By", "event=b&v1=x%20%1By" })
            Assert.Equal(200, server.Send($"GET /events/?{query}").Status);

        Assert.Equal(400, server.Send("GET /events/").Status);
        Assert.Equal(413, server.Send($"GET /events/?v1={new string('x', 9000)}").Status);
        Assert.Equal(
            ["event=a log_guid=1", "event=b v1=x ?y", "event=b v1=x ?y"],
            server.Backend.Operate(["events"]).Select(line => line.Replace("2026-03-10T12:00:00 /events/ ", "")));
    }

    [Fact]
    public void The_rate_allows_for_a_game_at_full_pace_and_the_newest_ten_thousand_stay()
    {
        // Ten events for each second of server time must not meet the rate limit. Of the 10,010,
        // the oldest ten (n=0 to n=9) drop out.
        for (int i = 0; i < 10_010; i++)
        {
            Assert.Equal(200, server.Send($"GET /events/?n={i}").Status);
            if (i % 10 == 9)
                server.Pass(1);
        }

        var kept = server.Backend.Operate(["events"]);
        Assert.Equal((10_000, "n=10"), (kept.Count, kept[0].Split(' ')[^1]));
        // The clock stands still here, so these requests count against one moment.
        Assert.Contains(429, Enumerable.Range(0, 1300).Select(_ => server.Send("GET /events/?n=more").Status));
    }

    [Fact]
    public void The_newest_fifty_logs_come_out_as_they_went_in_and_no_name_is_a_path()
    {
        // The bytes include a line that looks like a multipart boundary, which must not end the
        // file early.
        byte[] dump = [0x1F, 0x8B, 0, .. "\r\n--\r\n\r\n"u8, 0xFF];
        server.Backend.Settings.Rate = int.MaxValue;
        for (int i = 0; i < 51; i++)
            Assert.Equal(200, Upload(dump, "../../out.zip", "robin").Status);

        // From a/b the uploaded name would lead to the test's own folder, which the count below
        // covers.
        string into = Path.Combine(folder.FullName, "a", "b");
        Assert.StartsWith("log-2.gz 2026-03-10T12:00:00 robin ../../out.zip\n", server.Operate("logs", into));
        Assert.Equal(50, folder.GetFiles("*", SearchOption.AllDirectories).Length);
        Assert.Equal(dump, File.ReadAllBytes(Path.Combine(into, "log-51.gz")));
        // Without its last 12 bytes the form lacks its full closing boundary.
        Assert.Equal(400, Upload(dump, "cut.zip", "robin", cut: 12).Status);
    }

    [Fact]
    public void A_deleted_account_takes_its_events_and_logs_along_and_late_ones_are_dropped()
    {
        var player = server.NewPlayer();
        SendBoth();
        server.Send("GET /events/?event=other&orrin_id=someone");
        server.Post("/account/DeleteId", player);
        SendBoth(); // the game reports the end of its session when it closes

        Assert.Contains("event=other", Assert.Single(server.Backend.Operate(["events"])));
        Assert.Equal("", server.Operate("logs", folder.FullName));

        void SendBoth()
        {
            // An event belongs to a player by orrin_id, a log by its username field.
            Assert.Equal(200, server.Send($"GET /events/?event=theirs&orrin_id={player.Id}").Status);
            Assert.Equal(200, Upload([1], "a.zip", player.Id).Status);
        }
    }

    [Theory]
    [InlineData("platform=android&adtype=video&geo=de", "1.5")]
    [InlineData("platform=android&adtype=video&geo=us", "20")]
    [InlineData("platform=android&adtype=banner&geo=de", "300")]
    [InlineData("platform=ios&adtype=video&geo=de", "1000")]
    public void The_closest_cap_counts(string query, string cap)
    {
        var settings = server.Backend.Settings;
        // The longest matching key wins: "us" falls back to android/video, "banner" to android,
        // and ios, with no key, gets 1000.
        settings.EcpmCaps = new() { ["android"] = 300, ["android/video"] = 20, ["android/video/de"] = 1.5 };
        string data = Uri.EscapeDataString(new Channel(settings.ChannelKey).Seal(query));
        Assert.Equal(cap, server.Send($"GET /api/v1/ecpm_cap?data={data}").Text);
    }

    private Reply Upload(byte[] dump, string name, string user, int cut = 0)
    {
        using var form = new MultipartFormDataContent
        {
            { new ByteArrayContent(dump), "file", name },
            { new ByteArrayContent(Encoding.UTF8.GetBytes(user)), "username" },
        };
        using var body = new MemoryStream();
        form.CopyTo(body, null, default);
        // The header carries the boundary that the form made up, without which the body cannot be
        // split.
        return server.Send(
            "POST /log/lexiglade/test/files/upload", null, body.ToArray()[..^cut], $"Content-Type: {form.Headers.ContentType}");
    }
}
