namespace Lexiglade.Engine.Tests;

/// <summary>Counts what code allocates once its lists have grown.</summary>
internal static class Allocations
{
    public static long InSecondRun(Action code)
    {
        code();
        long before = GC.GetAllocatedBytesForCurrentThread();
        code();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
