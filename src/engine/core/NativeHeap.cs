using System.Runtime.InteropServices;

namespace Lexiglade.Engine;

/// <summary>Gives back the free memory that the C library of most Linux systems hoards. Elsewhere the system's own ways hold.</summary>
/// <remarks>
/// To have it hand back each picture at once (M_MMAP_THRESHOLD) would cost the opening of every popup 15 ms:
/// fresh memory from the system is slow to touch for the first time.
/// </remarks>
internal static unsafe class NativeHeap
{
    private const int TopPad = -2, MmapThreshold = -3, MostArenas = -8;

    /// <summary>What may lie free at the end of a heap while the game is busy.</summary>
    private const int MostAtEnd = 8 << 20;

    /// <summary>Larger ones come straight from the system. The library would find a size by itself, if the other settings were its own.</summary>
    private const int LargestPiece = 32 << 20;

    /// <summary>Whoever frees a piece of this size has the library look at the end of the heap that it lay in.</summary>
    private const int Probe = 128 << 10;

    /// <summary>More than there are heaps: the runtime has made half a dozen before the game begins.</summary>
    private const int Probes = 16;

    private static readonly nint Library =
        OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out nint library) ? library : 0;

    private static readonly delegate* unmanaged<nuint, int> Trim = (delegate* unmanaged<nuint, int>)Export("malloc_trim");
    private static readonly delegate* unmanaged<int, int, int> Set = (delegate* unmanaged<int, int, int>)Export("mallopt");

    /// <summary>
    /// Has all threads share a few heaps. Otherwise each gets its own, and no thread can use the room that another has freed:
    /// after some dozen levels that is 40 MB. Call it before there are many threads.
    /// </summary>
    public static void Share()
    {
        if (Set == null)
            return;

        Set(MostArenas, 2);
        Set(MmapThreshold, LargestPiece);
        Set(TopPad, MostAtEnd);
    }

    /// <summary>For a worker, now and then: other threads may have to wait for memory meanwhile.</summary>
    /// <param name="all">Also what lies at the ends of the heaps, and would be wanted again at once by a busy game.</param>
    public static void GiveBack(bool all)
    {
        if (Trim != null)
            Trim(0);
        if (all && Set != null)
            TrimEnds();
    }

    /// <summary>
    /// Of all heaps but the first the library trims the end only when a larger piece of that heap is freed.
    /// It deals its heaps out to new threads in turn, so enough threads at once reach them all.
    /// </summary>
    private static void TrimEnds()
    {
        Set(TopPad, 0);
        using var allAtOnce = new Barrier(Probes);
        var threads = Enumerable.Range(0, Probes).Select(_ => new Thread(() =>
        {
            NativeMemory.Free(NativeMemory.Alloc(Probe));
            allAtOnce.SignalAndWait();
        }) { IsBackground = true }).ToList();
        threads.ForEach(static thread => thread.Start());
        threads.ForEach(static thread => thread.Join());
        Set(TopPad, MostAtEnd);
    }

    private static nint Export(string name) => Library != 0 && NativeLibrary.TryGetExport(Library, name, out nint export) ? export : 0;
}
