namespace Lexiglade.Device;

public enum MemoryUsage { Unknown, Low, Medium, High, Critical }

/// <summary>The warnings that a phone sends when its memory is nearly full. A desktop sends none, so only scripts and tests raise them.</summary>
public sealed class MemoryWarnings
{
    public event Action<MemoryUsage>? UsageChanged;
    public event Action? Low;

    public static MemoryWarnings Instance => Run.State<MemoryWarnings>();

    /// <summary>How many bytes the game's heap has reserved, and how many of them are in use.</summary>
    public static (long Reserved, long Allocated) Heap => (GC.GetGCMemoryInfo().TotalCommittedBytes, GC.GetTotalMemory(false));

    public void TellUsage(MemoryUsage usage) => UsageChanged?.Invoke(usage);
    public void TellLow() => Low?.Invoke();
}
