/*
 * Times the platform's warm-up and the start of its initialisation in a minimal app, then the
 * allocations of a suppressed log line. The steps depend on their order: preferences are touched
 * before the start is timed, and logging is measured only once the platform reports that it is
 * initialised.
 */
using Lexiglade.Shell;
using Q7RPlatform.Core;
using Q7RPlatform.Diagnostics;

namespace Lexiglade.Benchmarks;

/// <summary>What the platform costs the main thread: its start-up in a fresh process, and a log line that no one reads.</summary>
internal static class PlatformStartUp
{
    /// <summary>The platform with its own module only.</summary>
    private sealed class PlatformAlone : App
    {
        public override void RegisterSubsystems() => Debugger.DebuggerInitializer = new DebuggerInitializer();
        public override void BeforeSceneLoad() => Module.AddModuleContext(new PlatformContext());
    }

    public static void Measure(Table table)
    {
        using var host = new HeadlessHost(new PlatformAlone()).Start();
        table.Figure("warm-up, on a worker as the window shows", Timing.Milliseconds(new LexigladeApp().WarmUp), null, "ms");
        Preferences.Has("opened");

        // Forget does not wait, so the time covers only what runs before the sequence first
        // yields. The rest happens in the frames that Until runs.
        table.Figure("start-up sequence of a first run", Timing.Milliseconds(() => Platform.InitAsync().Forget()), goal: 30, "ms");
        if (!host.Until(() => Platform.IsInitialized))
            throw new InvalidOperationException("The platform has not started.");

        table.Figure("allocated by a log line below the level", AllocatedByLine(), goal: 0, "B");
    }

    private static double AllocatedByLine()
    {
        const int Lines = 1000;
        // Counts this thread alone, so workers cannot disturb it. The average keeps even a single
        // allocation visible: 500 bytes over 1,000 lines show as .5 B and miss the goal.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < Lines; i++)
            Debugger.Verbose($"line {i} of {Lines}");

        return (GC.GetAllocatedBytesForCurrentThread() - before) / (double)Lines;
    }
}
