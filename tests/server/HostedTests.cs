/*
 * Exercises the hosted tree of JSON values and the hosted files with two users: a publisher, who
 * may write, and ann, a plain user. The constructor registers the publisher and fills branch "a",
 * from which most of the path tests start. Put writes as the publisher, while Get, Value and Watch
 * read as ann. A watch is a GET that names the tag it already knows and stays open until the value
 * differs or a heartbeat is due.
 */
namespace Lexiglade.Server.Tests;

public sealed class HostedTests : IDisposable
{
    private readonly TestServer server = new();
    private readonly TestServer.User publisher, ann;

    public HostedTests()
    {
        (publisher, ann) = (server.NewHostedUser(), server.NewHostedUser());
        // This has to come before Put, which is refused for a user who is not a publisher.
        server.Backend.Settings.Publishers.Add(publisher.Id);
        // In ordinal order "b-" and "b0" stand on either side of "b/", so a write to branch "b"
        // that reached too far would hit them. The empty object "gone" is not kept.
        Put("a", """{"b":{"c":1,"d":[1,2]},"b0":"2026-03-01T00:00:00+02:00","b-":true,"gone":{}}""");
    }

    public void Dispose() => server.Dispose();

    private int Put(string path, string json) => server.Send($"PUT /hosted/db/{path}", publisher.Key, json).Status;
    private JObject Get(string path) => TestServer.Read(server.Send($"GET /hosted/db/{path}", ann.Key));
    private string Value(string path) => Json.Write(Get(path)["value"]);

    /// <summary>
    /// The tag is fetched first, so the watch starts from the value as it is now and does not
    /// return at once.
    /// </summary>
    private Task<Reply> Watch(string path, CancellationToken? gone = null) =>
        server.Begin($"GET /hosted/db/{path}?unless={Get(path)["tag"]}", ann.Key, gone: gone);

    /// <summary>
    /// Keys of a PATCH are paths below the branch, and null removes. In the last case "b0" turns
    /// from a text into a branch, and "b" keeps only "c" because "b/d" is removed.
    /// </summary>
    [Theory]
    [InlineData("PUT", "a/b", "null", """{"b-":true,"b0":"2026-03-01T00:00:00+02:00"}""")]
    [InlineData("PUT", "a", """{"x":{"y":null,"z":2}}""", """{"x":{"z":2}}""")]
    [InlineData("PATCH", "a", """{"b/c":5,"b/d":null,"b0/under":1,"b-":null}""", """{"b":{"c":5},"b0":{"under":1}}""")]
    public void A_write_replaces_its_branch_and_nothing_beside_it(string method, string path, string json, string after)
    {
        Assert.Equal(200, server.Send($"{method} /hosted/db/{path}", publisher.Key, json).Status);
        Assert.Equal(after, Value("a"));
    }

    [Fact]
    public void A_write_that_is_late_or_partly_bad_changes_nothing()
    {
        string tag = $"{Get("a/b/c")["tag"]}";
        // The first write changes the value and with it the tag, so the second, with the same tag,
        // comes too late.
        Assert.Equal((200, 412), (Put($"a/b/c?if={tag}", "2"), Put($"a/b/c?if={tag}", "3")));
        // One bad key refuses the whole PATCH, so "b/c" must not become 4.
        Assert.Equal(400, server.Send("PATCH /hosted/db/a", publisher.Key, """{"b/c":4,"..":1}""").Status);
        Assert.All(["[new X(1)]", "[undefined]", new string('[', 63) + new string(']', 63)], json => Assert.Equal(400, Put("a/b/c", json)));
        // The body is small, but 30 names of 100 characters make a path of 3,029, and 50,000
        // leaves below it would spell out about 150 million characters.
        string deep = string.Join('/', Enumerable.Repeat(new string('n', 100), 30));
        Assert.Equal(413, Put(deep, Json.Write(Enumerable.Range(0, 50_000).ToDictionary(i => i, _ => 0))));
        Assert.Equal("2", Value("a/b/c"));
    }

    /// <summary>
    /// Removing "a/nothing" is allowed since nothing is there. A list such as "push" or "groups" is
    /// closed as a whole, though ann's own messages and a single group can be read.
    /// </summary>
    [Theory]
    [InlineData("PUT", "a/b/c", "2", 403)]
    [InlineData("PUT", "a", "null", 403)]
    [InlineData("PUT", "a/nothing", "null", 200)]
    [InlineData("PUT", "push", "null", 403)]
    [InlineData("PUT", "push/OTHER/x", "1", 403)]
    [InlineData("PATCH", "push", """{"OTHER":null}""", 403)]
    [InlineData("GET", "push", "", 403)]
    [InlineData("GET", "push/OTHER", "", 403)]
    [InlineData("GET", "push/OWN", "", 200)]
    [InlineData("GET", "new_rankings", "", 403)]
    [InlineData("GET", "new_rankings/1/groups", "", 403)]
    [InlineData("GET", "new_rankings/1/groups/1", "", 200)]
    [InlineData("GET", "new_rankings/1/info", "", 200)]
    public void A_plain_user_writes_nothing_of_others_and_reads_only_their_own_messages(string method, string path, string json, int status)
    {
        server.Operate("push", publisher.Id, "Title", "Text");
        // The dump is compared after the request, so even the cases answered with 200 must leave
        // the data as it was.
        string before = server.Dump();
        Assert.Equal(status, server.Send($"{method} /hosted/db/{Named(path)}", ann.Key, Named(json)).Status);
        Assert.Equal(before, server.Dump());

        string Named(string text) => text.Replace("OTHER", publisher.Id).Replace("OWN", ann.Id);
    }

    [Fact]
    public void A_watch_is_held_until_a_write_above_or_below_changes_its_value_or_a_heartbeat_has_passed()
    {
        var (above, below, beside) = (Watch("a"), Watch("a/b/c"), Watch("a/b0"));
        // Writing the value that is already there leaves the tags alone and wakes nobody.
        Put("a/b/c", "1");
        Assert.False(above.IsCompleted || below.IsCompleted);
        // This write lies below the watch on "a" and above the one on "a/b/c", and ends both.
        Put("a/b", """{"c":7}""");
        Assert.Contains("\"value\":7", TestServer.Now(below).Text);
        Assert.True(above.IsCompleted);
        // The heartbeat comes after 25 seconds, so 24 are still too few.
        server.Pass(24);
        Assert.False(beside.IsCompleted);
        server.Pass(1);
        Assert.Equal(200, TestServer.Now(beside).Status);
    }

    [Fact]
    public void A_push_from_another_process_ends_a_watch_at_the_next_tick()
    {
        var folder = Directory.CreateTempSubdirectory("lexiglade-server-");
        using (TestServer running = new(folder.FullName), beside = new(folder.FullName))
        {
            var user = running.NewHostedUser();
            string tag = $"{TestServer.Read(running.Send($"GET /hosted/db/push/{user.Id}", user.Key))["tag"]}";
            var watch = running.Begin($"GET /hosted/db/push/{user.Id}?unless={tag}", user.Key);
            running.Pass(1);
            beside.Operate("push", user.Id, "Title", "Text");
            // The other server shares only the folder, so the running one notices the push when
            // its clock next ticks.
            Assert.False(watch.IsCompleted);
            running.Pass(1);
            Assert.Contains("\"Title\"", TestServer.Now(watch).Text);
        }

        folder.Delete(recursive: true);
    }

    [Fact]
    public void A_user_holds_eight_requests_open_and_one_that_has_left_does_not_count()
    {
        using var gone = new CancellationTokenSource();
        var held = Enumerable.Range(0, 8).Select(i => Watch($"w{i}", i == 0 ? gone.Token : null)).ToList();
        Assert.DoesNotContain(held, answer => answer.IsCompleted);
        Assert.Equal(429, TestServer.Now(Watch("more")).Status);
        // Leaving frees one of the eight places, so the next watch is held instead of refused.
        gone.Cancel();
        Assert.False(Watch("more").IsCompleted);
    }

    [Fact]
    public void Only_publishers_write_files_which_come_back_with_their_type()
    {
        byte[] bytes = [0, 255, 7];
        Assert.Equal(403, server.Send("PUT /hosted/files/a/b", ann.Key, bytes).Status);
        Assert.Equal(400, server.Send("PUT /hosted/files/a/b", publisher.Key, bytes, "Content-Type: a\r\nb").Status);
        // Neither refused write may have left a file behind.
        Assert.Equal(404, server.Send("GET /hosted/files/a/b", ann.Key).Status);
        server.Send("PUT /hosted/files/a/b", publisher.Key, bytes, "Content-Type: image/png");
        var reply = server.Send("GET /hosted/files/a/b", ann.Key);
        Assert.Equal(("image/png", "00FF07"), (reply.Type, Convert.ToHexString(reply.Body)));
    }
}
