/*
 * Tests how log lines are captured, written to zip files and uploaded. The capture depends on a
 * profile flag that the server hands out, so Capturing sets it there and starts the game again
 * before a test uploads. Upload goes through Director and collects the answers, while Dumps shows
 * which files are left in the folder. Two tests use LogFileUploadHelper and LogWriter directly, to
 * reach file names and the line limit without the flag.
 */
using Lexiglade.Accounts;
using Lexiglade.Analytics;
using Lexiglade.Shell;
using Q7RPlatform.Core;

namespace Lexiglade.Tests;

public sealed class LogDumpTests
{
    /// <summary>
    /// Sorted by ordinal comparison, because the order in which a folder lists its files is not
    /// fixed.
    /// </summary>
    private static string[] Dumps =>
        [.. LogStorageBase.FindLogFiles().Select(path => Path.GetFileName(path)).Order(StringComparer.Ordinal)];

    private static Game Capturing(string? at = null)
    {
        // The flag is set on the server while the game runs, so a new run is needed to pick it up.
        // The wait gives the capture time to begin.
        var game = Game.StartReturning(at: at);
        game.Play($"server flags me {Profile.LOG_REMOTE | Profile.DEFAULT_USER_LV}");
        game.Kill();
        game.UntilFirstPage().Wait(5);
        return game;
    }

    private static void PutDumps(int count)
    {
        // Numbering starts at 00, so the first file is the oldest by name.
        for (int i = 0; i < count; i++)
            File.WriteAllText(Path.Combine(ILogHandler.Folder(), $"lexiglade__202501{i:00}.zip"), "earlier");
    }

    private static List<string> Upload(Game game)
    {
        // A list rather than one value, so that a callback that comes twice, or not at all, shows
        // up in the test.
        List<string> answers = [];
        Director.Instance.UploadLog(answers.Add);
        game.Wait(.2);
        return answers;
    }

    [Fact]
    public void The_three_newest_dumps_reach_the_operator_and_the_caller_hears_once()
    {
        using var game = Capturing("2026-03-10T13:05+09:00");
        PutDumps(30);
        Debugger.Verbose("a quiet line");
        Log.Warning("a loud line");
        Assert.Equal([""], Upload(game));
        // Thirty earlier dumps and the new one make 31. One is dropped to get back to 30, and it
        // is the oldest: 00 is gone and 01 comes first.
        Assert.Equal((30, "lexiglade__20250101.zip"), (Dumps.Length, Dumps.First(name => name.Contains("__"))));

        string folder = Path.Combine(Run.DataFolder, "out");
        var logs = game.Server.Operate(["logs", folder]);
        Assert.Equal(3, logs.Count);
        game.Play("requests", "expect POST /log/lexiglade/v1/files/upload 200");
        string own = Assert.Single(logs, line => line.Contains($" {OrrinHelper.UserId} lexiglade_{OrrinHelper.UserId}_202603101305"));
        Assert.EndsWith("+09.zip", own);
        // Warnings come first in a block of their own, then all lines from the newest to the
        // oldest, which is why the loud line stands above the quiet one that was written before
        // it.
        Assert.Matches(
            @"^Warning \| a loud line\n\nWarning \| a loud line\nVerbose \| M\|\d+\|a quiet line\n",
            Compressor.DecompressFromBytes(File.ReadAllBytes(Path.Combine(folder, own.Split(' ')[0]))));
    }

    [Theory]
    [InlineData("lose", "The connection broke.", false)]
    [InlineData("fail 500", "500", true)]
    public void A_failed_upload_is_told_once_and_only_a_refusal_is_an_error(string net, string told, bool isError)
    {
        using var game = Capturing();
        PutDumps(2);
        game.Play($"net {net} /log/");
        Assert.Contains(told, Assert.Single(Upload(game)));
        // The two earlier dumps and the new one are still there, so a failed upload deletes
        // nothing.
        Assert.Equal((3, isError), (Dumps.Length, game.TakeErrors().Count > 0));
    }

    [Fact]
    public void No_key_of_any_service_reaches_a_dump()
    {
        using var game = Game.Prepare();
        var (capture, keys) = (new LogWriter(), new HashSet<string>());
        // Subscribed before the game starts, so that the requests of the start are captured too.
        game.Host.Watching += capture.StartToWrite;
        game.Outside.Peer = (request, cancellation) =>
        {
            keys.UnionWith(request.Headers.TryGetValues("apikey", out var sent) ? sent.Where(key => key != "") : []);
            return game.Net.Send(request, cancellation);
        };
        game.Play("claimed", "open 0 2", "restart", "until MainTab/Play", "wait 2", "tap Tabs/Covey", "until JoinView/Invitation");
        game.Play("net garble", "restart", "wait 5");
        game.TakeErrors();

        string dump = string.Join('\n', capture.GetTargetLogData());
        // The next three assertions keep the last one honest: an empty dump or an empty set of
        // keys would let it pass without showing anything.
        Assert.Contains("/teams/", dump);
        Assert.Contains(OrrinHelper.UserId!, dump);
        Assert.True(keys.Count >= 2);
        Assert.All(keys, key => Assert.DoesNotContain(key, dump));
    }

    [Fact]
    public void Without_the_flag_nothing_is_captured_or_sent()
    {
        using var game = Game.StartReturning();
        PutDumps(1);
        game.Wait(6);
        Assert.NotEqual("", Assert.Single(Upload(game)));
        game.Play("requests", "expect not /log/");

        // The flag is now set within the running session, and the folder still holds just the dump
        // placed above.
        Profile.SetUserLv(Profile.LOG_REMOTE);
        game.Wait(6);
        Upload(game);
        Assert.Single(Dumps);
    }

    [Fact]
    public void An_upload_rolls_the_capture_over_and_no_dump_overwrites_another_or_leaves_the_folder()
    {
        using var game = Game.StartReturning(at: "2026-03-10T13:05");
        Profile.SetUserLv(Profile.LOG_REMOTE);
        game.SetClock("2026-03-10T13:05");
        // The user id of Hostile holds dots, a slash and an underscore. Each becomes a hyphen, so
        // "../a_b" turns into "---a-b", which can neither climb out of the folder nor be taken for
        // two parts of the name.
        var helper = new LogFileUploadHelper(new Hostile(), new LogStorage(), new LogWriter(), Director.Instance);
        helper.StartLogging();
        string? failure = null;
        helper.DispatchLog(error => failure = error.text);
        Assert.Equal(("There is no log to send.", true), (failure, helper.IsLogging));

        helper.StopLogging();
        // DispatchLog and StopLogging each write a dump at the same clock reading. The second name
        // moves on by one second instead of replacing the first file.
        Assert.Equal(["r_---a-b_20260310130500+00.zip", "r_---a-b_20260310130501+00.zip"], Dumps);
    }

    [Fact]
    public void The_capture_keeps_the_newest_hundred_thousand_lines_of_all_threads()
    {
        using var game = Game.Start();
        var writer = new LogWriter();
        writer.StartToWrite();
        // A repeated start must not record lines twice; the doubled lines would push "second" out
        // of the capture.
        writer.StartToWrite();
        Debugger.Verbose("first");
        Debugger.Verbose("second");
        Parallel.For(0, 99_999, _ => Debugger.Verbose("more"));

        string[] lines = writer.GetTargetLogData();
        Assert.Equal(100_000, lines.Length);
        // 100,001 lines were written, one more than is kept, so "first" has dropped out. The
        // newest line comes first, which puts "second" at the end.
        Assert.EndsWith("second", lines[^1]);
        Assert.Empty(writer.GetTargetLogData());
    }

    private sealed class Hostile : IAddressData
    {
        public string? GetURL() => null;
        public string GetRepoId() => "r";
        public string GetOrrinId() => "../a_b";
    }
}
