using System.Runtime.InteropServices;

namespace Lexiglade.Engine;

/// <summary>Returns free memory to the system, which most Linux systems do not do by themselves. Does nothing elsewhere.</summary>
/// <remarks>
/// With a small M_MMAP_THRESHOLD the library would return each picture at once. But opening a popup would then take 15 ms longer, because
/// new memory from the system is slow at its first use.
/// </remarks>
internal static unsafe class NativeHeap
{
    private const int TopPad = -2, MmapThreshold = -3, MostArenas = -8;

    /// <summary>How many free bytes the library may keep at the end of a heap while the game is busy.</summary>
    private const int MostAtEnd = 8 << 20;

    /// <summary>Larger pieces come directly from the system. The library only chooses this size if no setting is changed.</summary>
    private const int LargestPiece = 32 << 20;

    /// <summary>When a piece of this many bytes is freed, the library checks the end of its heap.</summary>
    private const int Probe = 128 << 10;

    /// <summary>How many threads to use. It is more than there are heaps: the runtime has made about six before the game begins.</summary>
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

    /// <summary>Returns free memory to the system. Call it on a worker and not often, because other threads may have to wait.</summary>
    /// <param name="all">Whether to return the free ends of the heaps too, which a busy game would need again at once.</param>
    public static void GiveBack(bool all)
    {
        if (Trim != null)
            Trim(0);
        if (all && Set != null)
            TrimEnds();
    }

    /// <summary>
    /// Returns the free ends of all heaps. The library trims each heap but the first only when a larger piece of it is freed. It gives its
    /// heaps to new threads in turn, so enough threads at once reach them all.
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
