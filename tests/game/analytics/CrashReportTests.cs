/*
 * Checks the crash report files that the game leaves in the help desk's folder after exceptions,
 * failed assertions and the end of the process. Tests cause a failure, call TakeErrors to collect
 * the errors it logged, and then read the files through Reports. Reports wait for the hosted
 * services, so a test that needs one has to bring the game past that check first, as
 * Game.StartReturning does.
 */
using Lexiglade.Device;
using Q7RPlatform.Core;

namespace Lexiglade.Tests;

public sealed class CrashReportTests
{
    /// <summary>
    /// A folder that does not exist yet counts as no reports. The names are sorted, so the oldest
    /// date comes first.
    /// </summary>
    private static string[] Reports => Directory.Exists(HelpDesk.Folder) ? [.. Directory.GetFiles(HelpDesk.Folder, "crash-*").Order()] : [];

    /// <summary>
    /// A method of its own, so that its name can be looked for in the reported stack.
    /// </summary>
    private static void Stumble() => throw new InvalidOperationException("a root");

    [Fact]
    public void An_exception_leaves_a_report_with_its_stack_the_keys_and_the_last_lines()
    {
        using var game = Game.StartReturning();
        Debugger.Verbose("just before");
        // The exception is thrown on a worker, so the report also has to work away from the main
        // thread.
        Workers.Run(() => Log.Guard(Stumble));
        game.Step();
        game.TakeErrors();

        string report = File.ReadAllText(Assert.Single(Reports));
        Assert.StartsWith("non-fatal: System.InvalidOperationException: a root", report);
        Assert.All(
            [nameof(Stumble), $"user: {Profile.VID}", $"it: {Profile.InstallTimeStr}", "iv: 1.0.0", "|just before"],
            piece => Assert.Contains(piece, report));
    }

    /// <summary>
    /// Frames 0 and 2 both lie before the end of the check. If the hosted services are down, the
    /// waiting report is never written.
    /// </summary>
    [Theory]
    [InlineData(0, "ok", 1)]
    [InlineData(2, "ok", 1)]
    [InlineData(2, "down", 0)]
    public void An_early_assertion_waits_for_the_hosted_services_behind_the_keys(int frame, string hosted, int reports)
    {
        using var game = Game.Prepare();
        game.Play($"hosted {hosted}", "start");
        game.Step(frame);
        Debugger.Assert(false, "too soon");
        game.TakeErrors();
        Assert.Empty(Reports);

        game.Until(() => Q7RPlatform.FirebaseInitializer.FinishedCheckFirebase);
        Assert.Equal(reports, Reports.Length);
        // The option (?s) lets the dot match line breaks, so one pattern can check the order of
        // the parts over the whole file.
        Assert.All(Reports, file => Assert.Matches(@"(?s)^non-fatal: .*too_soon.*user: .*log:.*too_soon", File.ReadAllText(file)));
    }

    [Fact]
    public void A_run_leaves_five_reports_at_most_and_the_newest_twenty_are_kept()
    {
        using var game = Game.StartReturning();
        Directory.CreateDirectory(HelpDesk.Folder);
        // 18 old reports, for the days 10 to 27. Five of the eight failures below add a file,
        // which makes 23; keeping 20 removes the days 10, 11 and 12, so day 13 is the oldest left.
        // The help file is no crash report and must survive.
        foreach (string name in Enumerable.Range(10, 18).Select(day => $"crash-2026-01-{day}.txt").Append("help-1.txt"))
            File.WriteAllText(Path.Combine(HelpDesk.Folder, name), "");

        for (int i = 0; i < 8; i++)
            Log.Guard(Stumble);

        game.TakeErrors();
        Assert.Equal((20, "crash-2026-01-13.txt"), (Reports.Length, Path.GetFileName(Reports[0])));
        Assert.True(File.Exists(Path.Combine(HelpDesk.Folder, "help-1.txt")));
    }

    /// <summary>
    /// Both rows end the process, so the type of the exception alone decides the first word.
    /// </summary>
    [Theory]
    [InlineData(typeof(Exception), "non-fatal: ")]
    [InlineData(typeof(InvalidOperationException), "fatal: ")]
    public void What_ends_the_process_leaves_one_report(Type type, string begin)
    {
        using var game = Game.StartReturning();
        CrashReporter.OnUnhandled(this, new UnhandledExceptionEventArgs(Activator.CreateInstance(type)!, isTerminating: true));
        Assert.StartsWith(begin, File.ReadAllText(Assert.Single(Reports)));
    }

    [Fact]
    public void A_report_that_cannot_be_written_is_one_warning()
    {
        using var game = Game.StartReturning();
        // A file with the name of the folder makes it impossible to create the folder.
        File.WriteAllText(HelpDesk.Folder, "in the way");
        game.TakeLog();
        Debugger.Assert(false, "once");
        // The error is the assertion itself and the warning is the failed writing, which must not
        // cause a report in turn.
        Assert.Equal([LogKind.Error, LogKind.Warning], game.TakeLog().Select(line => line.Kind));
    }
}
