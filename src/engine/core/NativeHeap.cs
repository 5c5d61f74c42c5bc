using System.Runtime.InteropServices;

namespace Lexiglade.Engine;

/// <summary>Gives back the free memory that the C library of most Linux systems hoards. Elsewhere the system's own ways hold.</summary>
/// <remarks>
/// To have it hand back each picture at once (M_MMAP_THRESHOLD) would cost the opening of every popup 15 ms:
/// fresh memory from the system is slow to touch for the first time.
/// </remarks>
internal static unsafe class NativeHeap
{
    private static readonly delegate* unmanaged<nuint, int> Trim =
        OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out nint library)
            && NativeLibrary.TryGetExport(library, "malloc_trim", out nint trim)
            ? (delegate* unmanaged<nuint, int>)trim : null;

    /// <summary>For a worker, now and then: other threads may have to wait for memory meanwhile.</summary>
    /// <param name="all">Also what the runtime keeps for new objects. That stops the whole game for a frame or two.</param>
    public static void GiveBack(bool all)
    {
        if (all)
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);

        if (Trim != null)
            Trim(0);
    }
}
