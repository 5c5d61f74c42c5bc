using System.Runtime.InteropServices;

namespace Lexiglade.Engine;

/// <summary>Has the C library of most Linux systems give back what is free. Elsewhere it does nothing, and the system's own ways hold.</summary>
/// <remarks>
/// Left alone, the library learns from the first large picture that is dropped to keep the memory of all later ones, and each thread
/// hoards some of its own: after an hour that was more than a hundred megabytes.
/// </remarks>
internal static unsafe class NativeHeap
{
    /// <summary>Settings of mallopt, by their numbers in malloc.h.</summary>
    private const int MapThreshold = -3, MostArenas = -8;

    /// <summary>Blocks from this size on go back to the system by themselves.</summary>
    private const int LargeBlock = 256 * 1024;

    /// <summary>Fewer would have the threads that draw wait for each other.</summary>
    private const int Arenas = 4;

    private static readonly nint Library = OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out nint found) ? found : 0;
    private static readonly delegate* unmanaged<nuint, int> Trim = (delegate* unmanaged<nuint, int>)Find("malloc_trim");

    /// <summary>Before the other threads begin.</summary>
    public static void SetUp()
    {
        var set = (delegate* unmanaged<int, int, int>)Find("mallopt");
        if (set == null)
            return;

        set(MapThreshold, LargeBlock);
        set(MostArenas, Arenas);
    }

    /// <summary>For a worker, after much was freed: it takes longer than a frame.</summary>
    public static void GiveBack()
    {
        if (Trim != null)
            Trim(0);
    }

    private static nint Find(string function) => Library != 0 && NativeLibrary.TryGetExport(Library, function, out nint found) ? found : 0;
}
