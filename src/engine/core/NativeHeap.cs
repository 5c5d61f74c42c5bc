using System.Runtime.InteropServices;

namespace Lexiglade.Engine;

/// <summary>Gives back the free memory that the C library of most Linux systems hoards. Elsewhere the system's own ways hold.</summary>
/// <remarks>
/// To have it hand back each picture at once (M_MMAP_THRESHOLD) would cost the opening of every popup 15 ms:
/// fresh memory from the system is slow to touch for the first time.
/// </remarks>
internal static unsafe class NativeHeap
{
    private const int MostArenas = -8;

    private static readonly nint Library =
        OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out nint library) ? library : 0;

    private static readonly delegate* unmanaged<nuint, int> Trim = (delegate* unmanaged<nuint, int>)Export("malloc_trim");

    /// <summary>
    /// Has all threads share two heaps. Otherwise each gets its own, and no thread can use the room that another has freed:
    /// after some dozen levels that is 40 MB. Call it before there are many threads.
    /// </summary>
    public static void Share()
    {
        if (Export("mallopt") is not 0 and var set)
            ((delegate* unmanaged<int, int, int>)set)(MostArenas, 2);
    }

    /// <summary>For a worker, now and then: other threads may have to wait for memory meanwhile.</summary>
    /// <param name="all">Also what the runtime keeps for new objects. That stops the whole game for a frame or two.</param>
    public static void GiveBack(bool all)
    {
        if (all)
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);

        if (Trim != null)
            Trim(0);
    }

    private static nint Export(string name) => Library != 0 && NativeLibrary.TryGetExport(Library, name, out nint export) ? export : 0;
}
