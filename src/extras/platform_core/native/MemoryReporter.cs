/*
 * Registers itself as the phone's memory listener and logs each report beside the device's memory
 * size.
 */
using Lexiglade.Device;

namespace Q7RPlatform.Core;

/// <summary>Writes to the console when the device runs short of memory.</summary>
public sealed class MemoryReporter : IMemoryListener
{
    private static readonly ArgumentCheck Check = new(nameof(MemoryReporter));

    public static void StartReporting()
    {
        // A second call keeps the present reporter and only warns; a listener of another type is
        // replaced.
        if (Phone.MemoryListener is MemoryReporter)
            Log.Warning("MemoryReporter aleady running...");
        else
            Phone.MemoryListener = new MemoryReporter();
    }

    public void onTrimMemory(int level, string pss)
    {
        Check.AtLeast(0, level);
        Check.NotEmpty(pss);
        Log.Info($"MemoryReporter.OnTrimMemory({level}) : {pss}/{Run.Outside.Facts.MemoryMegabytes}mb");
    }
}
