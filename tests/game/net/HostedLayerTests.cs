/*
 * Runs the hosted database, sign-in, files, values and pushes against a server, through bad lines,
 * lost replies and kills. Tasks finish only while the game is stepped, which Await, Until and Wait
 * do. The Hosted classes are static and act for the player entered last, so tests with a second
 * player call Enter before they use them.
 */
using Lexiglade.Device;
using Lexiglade.Play;
using Newtonsoft.Json.Linq;

namespace Lexiglade.Tests;

/// <summary>The device's hosted services, against the real server.</summary>
public sealed class HostedLayerTests : IDisposable
{
    private readonly Game game = Game.Start(app: new App());

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Gives compact JSON, so that whole values can be compared as text, and "none" where nothing
    /// is stored.
    /// </summary>
    private string Read(string path) => game.Await(HostedDatabase.Read(path), 60)?.ToString(Newtonsoft.Json.Formatting.None) ?? "none";

    /// <summary>
    /// Null means success. A failed task must hold exactly a HostedException; a cancelled one has
    /// no exception and fails the assertion.
    /// </summary>
    private HostedError? Outcome(Task task)
    {
        game.Until(() => task.IsCompleted, 60);
        return task.IsCompletedSuccessfully ? null : Assert.IsType<HostedException>(task.Exception?.InnerException).Kind;
    }

    [Theory]
    [InlineData("offline", "online")]
    [InlineData("net stall", "net ok")]
    [InlineData("net lose", "net ok")]
    [InlineData("net garble", "net ok")]
    [InlineData("net expire", "net ok")]
    [InlineData("net fail 503", "net ok")]
    public void Reads_and_writes_wait_out_a_bad_line_and_keep_their_order(string trouble, string mended)
    {
        // Signing in comes before the trouble, so that only the reads and writes have to cope with
        // it.
        game.Await(HostedSignIn.SignIn());
        game.Play(trouble);
        var first = HostedDatabase.Set("a b/c", 1);
        // The key "d/e" is a path and creates a nested object. If the two writes changed places, c
        // would end as 1. The time must come back with its own offset, not converted as a date.
        var second = HostedDatabase.Update("a b", new JObject { ["c"] = 2, ["d/e"] = "2026-03-01T00:00:00+02:00" });
        // After 45 seconds neither write may have given up or claimed success.
        game.Wait(45);
        Assert.False(first.IsCompleted || second.IsCompleted);
        game.Play(mended);
        Assert.Equal("""{"c":2,"d":{"e":"2026-03-01T00:00:00+02:00"}}""", Read("a b"));
    }

    [Fact]
    public void Transactions_of_two_players_each_count_once_even_when_a_reply_is_lost()
    {
        var bob = game.Join("bob");
        // Both transactions start before either is awaited, so both may see the missing value. The
        // one that comes second must then be worked out again, or the result would be 1.
        Task<bool>[] both = [Raise(game), Raise(bob)];
        game.Until(() => both.All(task => task.IsCompleted));
        Assert.Equal("2", Read("n"));

        // The line is broken inside the callback, after the value was read and before the result
        // is sent, so it is the reply to the write that gets lost. Applying the write again would
        // give 4 instead of 3.
        var unlucky = HostedDatabase.Transact("n", value =>
        {
            game.Net.Set(NetTrouble.Lose);
            return (int)value! + 1;
        });
        game.Wait(.5);
        game.Net.Set(NetTrouble.Ok);
        Assert.True(game.Await(unlucky));
        // A callback that returns null gives the transaction up: the result is false and the value
        // stays 3.
        Assert.False(game.Await(HostedDatabase.Transact("n", _ => null)));
        Assert.Equal("3", Read("n"));

        static Task<bool> Raise(Game player)
        {
            player.Enter();
            return HostedDatabase.Transact("n", value => ((int?)value ?? 0) + 1);
        }
    }

    [Fact]
    public void A_watch_tells_each_change_once_through_heartbeats_and_a_cut_line()
    {
        var bob = game.Join("bob");
        List<string> seen = [];
        // The watch has to belong to the first player, since the second one does the writing.
        game.Enter();
        var watch = HostedDatabase.Watch("group", value => seen.Add($"{value?["bob"]}"));
        // A quiet minute lets heartbeats pass; they must not repeat the first value, which is
        // empty because nothing is stored yet.
        game.Wait(60);
        Score(1);
        game.Play("offline");
        // This score is written while the watcher is offline and has to reach it after the line is
        // back. The third comes after Dispose and must not be heard.
        Score(2);
        game.Play("online", "wait 5");
        watch.Dispose();
        Score(3);
        Assert.Equal(["", "1", "2"], seen);

        void Score(int score)
        {
            bob.Enter();
            HostedDatabase.Set("group/bob", score).Forget();
            game.Wait(1);
        }
    }

    [Fact]
    public void A_write_that_is_kept_survives_a_kill_and_goes_before_newer_ones()
    {
        HostedDatabase.KeepUnsent();
        string uid = game.Await(HostedSignIn.SignIn());
        game.Play("net stall");
        HostedDatabase.Set("row", new JObject { ["name"] = "Ann", ["score"] = 1 }).Forget();
        // The write was started on a stalled line and is unconfirmed at the kill. It has to go out
        // before the newer score, or the whole row would overwrite 2 with 1.
        game.Play("wait 1", "net ok", "kill");
        // KeepUnsent is called again after each kill, because a restarted game does not remember
        // the call.
        HostedDatabase.KeepUnsent();
        HostedDatabase.Set("row/score", 2).Forget();
        Assert.Equal(("""{"name":"Ann","score":2}""", uid), (Read("row"), HostedSignIn.UserId));

        game.Play("requests", "kill");
        HostedDatabase.KeepUnsent();
        // No request after the last restart means that confirmed writes are no longer kept.
        Assert.Equal("", game.Play("wait 1", "requests"));
    }

    [Fact]
    public void Away_from_home_only_a_publisher_writes_and_a_refusal_holds_nothing_up()
    {
        string file = Path.Combine(game.Host.DataFolder, "bundle"), copy = $"{file}.copy";
        // The size is more than 65,536 bytes, so that the download reports its progress in two
        // steps.
        File.WriteAllBytes(file, new byte[100_000]);
        game.Outside.Arguments = ["--server", "https://friends.test"];
        Assert.Equal(HostedError.NotAllowed, Outcome(HostedDatabase.Set("catalog", 1)));
        Assert.Equal(HostedError.Invalid, Outcome(HostedDatabase.Read("../config")));
        Assert.Equal(HostedError.NotAllowed, Outcome(HostedFiles.Upload("a/b", file, "application/zip")));
        // NotFound shows that the refused upload left nothing behind.
        Assert.Equal(HostedError.NotFound, Outcome(HostedFiles.Download("a/b", copy, null, Run.Ending)));
        Assert.Equal("none", Read("catalog"));

        // The test never signs in itself; the calls above did so, which is why the user id is
        // known here.
        game.Server.Settings.Publishers.Add(HostedSignIn.UserId!);
        Assert.Null(Outcome(HostedFiles.Upload("a/b", file, "application/zip")));
        List<(long, long)> progress = [];
        Assert.Null(Outcome(HostedFiles.Download("a/b", copy, (got, all) => progress.Add((got, all)), Run.Ending)));
        Assert.Equal([(65_536, 100_000), (100_000, 100_000)], progress);
        Assert.Equal(100_000, new FileInfo(copy).Length);
    }

    [Fact]
    public void Fetched_values_count_once_activated_and_outlast_a_failed_fetch()
    {
        HostedValues.SetDefaults(new Dictionary<string, string> { ["a"] = "default", ["b"] = "default" });
        game.Server.Settings.HostedValues["a"] = "remote";
        Assert.Null(Outcome(HostedValues.Fetch()));
        // A fetched value waits until Activate; until then the default is still given.
        Assert.Equal("default", HostedValues.Get("a"));
        Assert.True(HostedValues.Activate());

        game.Play("net garble");
        Assert.Equal(HostedError.NoConnection, Outcome(HostedValues.Fetch()));
        // After a failed fetch there is nothing new to activate, and the value activated earlier
        // stays in force.
        Assert.False(HostedValues.Activate());
        Assert.Equal((HostedFetch.Failure, "remote", "default"), (HostedValues.LastOutcome, HostedValues.Get("a"), HostedValues.Get("b")));
        Assert.Null(HostedValues.ThrottleEnd);

        game.Play("net fail 429");
        Assert.Equal(HostedError.NoConnection, Outcome(HostedValues.Fetch()));
        // Only the 429 reply sets a throttle, of up to a minute. The lower bound leaves room for
        // the time the test itself takes.
        Assert.InRange(HostedValues.ThrottleEnd!.Value - Run.Clock.UtcNow, TimeSpan.FromSeconds(50), TimeSpan.FromMinutes(1));
    }

    [Fact]
    public void A_push_comes_once_and_still_comes_when_the_server_has_lost_its_users()
    {
        List<string> heard = [];
        Listen();
        game.Play("wait 1", "server push me One more", "server push me Two again", "wait 1", "restart");
        // The restart drops the handler, so it is added again. The list belongs to the test and
        // goes on, so a push delivered twice would show in it.
        Listen();
        game.Wait(1);
        game.Server.Data.Run("DELETE FROM hosted_users");
        // The server no longer knows this user, and the wait gives the client time to register
        // anew before the next push.
        game.Play("wait 30", "server push me Three anew", "wait 1");
        Assert.Equal(["One more", "Two again", "Three anew"], heard);

        void Listen()
        {
            // The handler is added before Listen, so a push that is already waiting cannot slip
            // past it.
            HostedPush.MessageReceived += message => heard.Add($"{message.Title} {message.Text}");
            HostedPush.Listen();
        }
    }
}
