/*
 * Sends requests that must fail and checks that the server refuses them with the right status. The
 * constructor starts a test server with three users, one for each kind of key, and stores some
 * values for the player. Tests that walk the route table pick a fitting key with KeyFor and send
 * through Refused, which also compares a dump of the stored data from before and after the
 * request. The test of single addresses sends directly and looks at the status alone.
 */
namespace Lexiglade.Server.Tests;

/// <summary>Tries all routes in the server's own table, so a new route needs no line here.</summary>
public sealed class BadInputTests : IDisposable
{
    /// <summary>These routes read no body, or accept any.</summary>
    private static readonly string[] Bodiless =
    [
        "/account/CreateId", "/account/DeleteId", "/shared/Create", "/shared/Read", "/gifts/LoadItems", "/hosted/signin", "/hosted/files/*",
        "/teams/members/read", "/rankings/GetRankings",
        "/payers/user/Create",
    ];

    private readonly TestServer server = new();
    private readonly TestServer.User player, hosted, publisher;

    public BadInputTests()
    {
        (player, hosted, publisher) = (server.NewPlayer(), server.NewHostedUser(), server.NewHostedUser());
        // The publisher is made as a hosted user and differs from the other one only by this entry
        // in the settings.
        server.Backend.Settings.Publishers.Add(publisher.Id);
        server.Backend.Settings.Rate = int.MaxValue;
        // Without stored data, a refused request that still deleted or overwrote something would
        // leave the dump unchanged and go unnoticed.
        server.Post("/save/ReplaceDataIfNotEqual", player, "deviceId=a&clientData[wallet]=5");
        server.Post("/shared/Update", player, """{"intDataMap":{"a":1}}""");
        server.Operate("gift", player.Id, "coin", "5");
    }

    public void Dispose() => server.Dispose();

    [Fact]
    public void A_missing_or_foreign_key_opens_no_route()
    {
        foreach (var route in server.Backend.AllRoutes.Where(route => route.Who != Who.Anyone))
        {
            // The last key is valid but of the wrong kind: a player's route gets the hosted user's
            // key, and the other routes get the player's. The id and password of a real player
            // must not pass as a key either.
            foreach (string? key in new[] { null, "", player.Id, player.Password, route.Who == Who.Player ? hosted.Key : player.Key })
            {
                var reply = Refused(route, key, "{}");
                Assert.Equal(401, reply.Status);
                Assert.Contains("Invalid authentication credentials", reply.Text);
            }
        }
    }

    [Fact]
    public void A_body_that_is_too_large_or_badly_packed_is_refused()
    {
        // The zeros pack into very few bytes, so the bomb can only be refused by its unpacked
        // size. A gzip stream ends in eight bytes of checksum and length, so cutting twelve also
        // takes the last four bytes of the packed data.
        byte[] bomb = TestServer.Gzip(new byte[Limits.Body + 1]), whole = TestServer.Gzip([.. "deviceId=a&maps[wallet]=123456789"u8]);
        foreach (var route in server.Backend.AllRoutes)
        {
            // The limit differs by route, so the body is one byte longer than this route's own.
            Assert.Equal(413, Refused(route, KeyFor(route), new byte[route.LongestBody + 1]).Status);
            Assert.Equal(413, Refused(route, KeyFor(route), bomb, "Content-Encoding: gzip").Status);
            Assert.Equal(400, Refused(route, KeyFor(route), "not packed", "Content-Encoding: gzip").Status);
            Assert.Equal(400, Refused(route, KeyFor(route), whole[..^12], "Content-Encoding: gzip").Status);
        }
    }

    public static TheoryData<string> Misshapen =>
    [
        "", "<html>", "{\"a\":", "{} {}", "null", "7", "[]", "{}", "\0\uFFFD", new string('[', 5000),
        """{"userId":{},"name":[],"socialId":{},"deviceId":[1],"itemId":{},"itemIds":7,"intDataMap":{"a":"x"},"platform":[]}""",
        """{"keyCounts":1e99,"intDataMap":{"a":99999999999999999999999},"itemIds":[null],"create":"maybe"}""",
        """{"floatDataMap":{"a":NaN}}""",
    ];

    [Theory]
    [MemberData(nameof(Misshapen))]
    public void A_body_of_the_wrong_shape_changes_nothing(string body)
    {
        // A route other than GET that ignores its body has to be in Bodiless, or Refused expects a
        // failure that it doesn't give.
        foreach (var route in server.Backend.AllRoutes.Where(route => route.Method != "GET" && !Bodiless.Contains(route.Path)))
        {
            // The hosted database accepts any JSON, also these two.
            if (route.Who != Who.HostedUser || body is not ("null" or "{}"))
                Refused(route, KeyFor(route), body);
        }
    }

    /// <summary>
    /// The requests carry a valid key, so a refusal comes from the address. %2F is an escaped
    /// slash, which tries to climb out of a folder after the path has been split.
    /// </summary>
    [Theory]
    [InlineData("GET /", 404)]
    [InlineData("GET /account/Login", 404)]
    [InlineData("POST //account//", 404)]
    [InlineData("GET /hosted/db", 400)]
    [InlineData("GET /hosted/db/a%00b", 400)]
    [InlineData("GET /hosted/db/a/..%2Fpush", 400)]
    [InlineData("GET /hosted/files/..%2F..%2Fserver.db", 404)]
    [InlineData("GET /definitions/qqq", 404)]
    [InlineData("GET /api/v1/profile", 400)]
    [InlineData("GET /api/v1/profile?data=%ZZ", 400)]
    [InlineData("GET /api/v1/profile?data=AAAAAAAAAAAAAAAAAAAAAA%3D%3D", 400)]
    public void An_address_that_leads_nowhere_is_refused(string request, int status) =>
        Assert.Equal(status, server.Send(request, hosted.Key).Status);

    /// <summary>
    /// Routes open to anyone fall into the last case and get the player's key too.
    /// </summary>
    private string KeyFor(Route route) => route.Who switch
    {
        Who.HostedUser => hosted.Key,
        Who.Publisher => publisher.Key,
        _ => player.Key,
    };

    /// <summary>
    /// Success is judged by the failure mark in the text, so a caller who cares about the status
    /// must check it on the returned reply. A wildcard route is sent with x in place of the star,
    /// as in /hosted/files/x.
    /// </summary>
    private Reply Refused(Route route, string? key, object body, string? header = null)
    {
        string before = server.Dump();
        var reply = server.Send($"{route.Method} {route.Path.Replace('*', 'x')}", key, body, header);
        Assert.True(reply.Text.Contains("\"result\":\"failure\""), $"{route.Method} {route.Path} answered {reply.Status} {reply.Text}");
        Assert.Equal(before, server.Dump());
        return reply;
    }
}
