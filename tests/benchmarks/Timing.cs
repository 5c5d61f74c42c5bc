using System.Diagnostics;

namespace Lexiglade.Benchmarks;

/// <summary>Measures times on a machine that does other things too. Both pieces of code take turns, and the median counts.</summary>
internal static class Timing
{
    /// <summary>Long enough for the runtime to have compiled the hot code a second time, optimised.</summary>
    private static readonly TimeSpan WarmUp = TimeSpan.FromSeconds(1);

    /// <summary>The median milliseconds of one call of each.</summary>
    public static (double Ours, double Bare) ByTurns(Action ours, Action bare, int turns = 15, int callsATurn = 20)
    {
        for (var warming = Stopwatch.StartNew(); warming.Elapsed < WarmUp;)
        {
            ours();
            bare();
        }

        List<double> ourTimes = [], bareTimes = [];
        for (int turn = 0; turn < turns; turn++)
        {
            ourTimes.AddRange(Enumerable.Range(0, callsATurn).Select(_ => Milliseconds(ours)));
            bareTimes.AddRange(Enumerable.Range(0, callsATurn).Select(_ => Milliseconds(bare)));
        }

        return (Median(ourTimes), Median(bareTimes));
    }

    public static double Milliseconds(Action work)
    {
        long start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>The bytes that one call allocates on all threads, on average.</summary>
    public static double Allocated(Action work, int calls = 300)
    {
        long before = GC.GetTotalAllocatedBytes(precise: true);
        for (int i = 0; i < calls; i++)
            work();

        return (GC.GetTotalAllocatedBytes(precise: true) - before) / (double)calls;
    }

    public static double Median(IReadOnlyCollection<double> values) => values.Order().ElementAt(values.Count / 2);
}
