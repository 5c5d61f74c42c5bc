/*
 * Follows log lines on their two ways out: to the console, read with TakeLog or TakeErrors, and to
 * the sink behind OnSendAllowedLog, gathered in a list. Listen starts the platform in a given
 * country and subscribes the list. The current level decides what is printed, while consent
 * decides what the sink hears. Lines of the main thread start with "M", the frame and the text,
 * and those of a worker with "T" and its thread id.
 */
using Lexiglade.Device;
using Q7RPlatform.Core;

namespace Lexiglade.Tests.PlatformCore;

public class DebuggerTests
{
    private readonly List<(LogLevel Level, string Text)> heard = [];

    /// <summary>
    /// With the level at Info, a Verbose line is not printed but is still heard as Verbose. Once it
    /// is printed, the sink hears it as Info.
    /// </summary>
    [Theory]
    [InlineData(LogLevel.Info, LogLevel.Verbose, null, LogLevel.Verbose)]
    [InlineData(LogLevel.Info, LogLevel.Info, LogKind.Plain, LogLevel.Info)]
    [InlineData(LogLevel.Info, LogLevel.Warning, LogKind.Warning, LogLevel.Warning)]
    [InlineData(LogLevel.Info, LogLevel.Error, LogKind.Error, LogLevel.Error)]
    [InlineData(LogLevel.Verbose, LogLevel.Verbose, LogKind.Plain, LogLevel.Info)] // the console knows only plain lines
    [InlineData(LogLevel.Silent, LogLevel.Error, null, LogLevel.Error)]
    public void Every_line_reaches_the_sink_once_printed_or_not(LogLevel current, LogLevel level, LogKind? printedAs, LogLevel heardAs)
    {
        using var game = Listen();
        game.Step(3);
        Debugger.SetCurrentLogLevel(current);
        Debugger.Log(level, "hello");

        Assert.Equal([(heardAs, "M|3|hello")], heard);
        // SingleOrDefault also fails when the line was printed twice; null means that it was not
        // printed.
        Assert.Equal(printedAs, game.TakeLog().SingleOrDefault(line => line.Text == "M|3|hello")?.Kind);
    }

    [Fact]
    public void A_line_of_a_worker_carries_its_thread()
    {
        using var game = Listen();
        // The worker returns its own thread id, since the pool's choice of thread is not known
        // beforehand.
        int thread = game.Await(Workers.Run(() =>
        {
            Debugger.Verbose($"far {"away"}");
            return Environment.CurrentManagedThreadId;
        }));

        Assert.Equal([(LogLevel.Verbose, $"T{thread}|far away")], heard);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_long_line_is_cut_at_a_thousand_characters(bool isVerbose)
    {
        using var game = Listen();
        string reply = new('x', 1001);
        // An interpolated string and a plain one may bind to different overloads, so both are cut
        // here.
        if (isVerbose)
            Debugger.Log($"{reply}");
        else
            Debugger.Info(reply);

        // The limit includes the prefix: four characters of "M|0|" leave room for 996 of the 1001.
        Assert.Equal("M|0|".PadRight(1000, 'x'), Assert.Single(heard).Text);
    }

    [Fact]
    public void A_failed_assertion_is_heard_twice_and_names_its_caller()
    {
        using var game = Listen();
        Debugger.Assert(true, "fine");
        Debugger.Assert(false, "user is null");

        // One failed assertion reaches the sink as an Error and as an Assert, but is printed as a
        // single error whose spaces became underscores and whose second line names the caller.
        Assert.Equal([LogLevel.Error, LogLevel.Assert], heard.Select(line => line.Level));
        string[] lines = Assert.Single(game.TakeErrors()).Split('\n');
        Assert.Equal("[ASSERT]_user_is_null", lines[0]);
        Assert.Contains(nameof(A_failed_assertion_is_heard_twice_and_names_its_caller), lines[1]);
    }

    [Fact]
    public void A_stack_is_printed_for_the_level_that_asks_and_never_reaches_the_sink()
    {
        using var game = Listen();
        Debugger.SetStackTraceLogType(LogLevel.Warning, StackTraceKind.Full);
        Debugger.Info("plain");
        Debugger.Warning("traced");

        Assert.Equal(["M|0|plain", "M|0|traced"], heard.Select(line => line.Text));
        // The stack is part of the printed text only. This class's name appears in a line just
        // when a stack was added, so exactly one line may contain it.
        Assert.StartsWith("M|0|traced", Assert.Single(game.TakeLog(), line => line.Text.Contains(nameof(DebuggerTests))).Text);
    }

    [Fact]
    public void In_a_consent_country_the_sink_opens_with_the_terms()
    {
        // The country needs consent, so even a printed line stays away from the sink until the
        // terms are accepted. Lines from before are not expected to follow later.
        using var game = Listen(country: "DE");
        Debugger.Info("printed");
        Debugger.Verbose("not printed");
        Assert.Empty(heard);

        Platform.IsTOSAgreed = true;
        Debugger.Verbose("now");
        Assert.Equal("M|0|now", heard[^1].Text);
    }

    [Fact]
    public void Neither_the_policy_nor_a_sink_that_logs_goes_round_in_circles()
    {
        using var game = Listen();
        // This handler logs from inside the sink. Were that line sent on as well, it would call
        // the handler again without end.
        Debugger.OnSendAllowedLog += (_, _) => Debugger.Verbose("echo");
        Log.Info("first");
        Debugger.Verbose("second");

        Assert.Equal(["first", "M|0|second"], heard.Select(line => line.Text));
        // The policy logs the locale itself while it is being asked about the first line. That
        // line is printed once and is missing from the sink's list.
        Assert.Equal(["first", "Current Locale : US"], game.TakeLog().Select(line => line.Text));
    }

    [Fact]
    public void A_line_that_no_one_reads_is_not_even_put_together()
    {
        using var game = BarePlatform.Start();
        int holesFilled = 0;
        // The increment sits inside the interpolation, so it runs only if the string handler
        // decides to build the text. Without a sink or local logging it does not, and the counter
        // stays 0.
        Debugger.Verbose($"{++holesFilled}");
        Assert.Equal(0, holesFilled);

        Profile.SetUserLv(Profile.LOG_LOCAL);
        Debugger.Verbose($"{++holesFilled}");
        Assert.Equal("M|0|1", game.TakeLog()[^1].Text);
    }

    private Game Listen(string country = "US")
    {
        // The country is set before the start, so that code running during the start sees it too.
        var game = BarePlatform.Start(before: () => Phone.Country = country);
        Debugger.OnSendAllowedLog += (level, text) => heard.Add((level, text));
        return game;
    }
}
