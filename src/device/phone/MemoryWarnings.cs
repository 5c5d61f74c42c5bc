namespace Lexiglade.Device;

public enum MemoryUsage { Unknown, Low, Medium, High, Critical }

/// <summary>What a phone says as its memory fills. The desktop never does, so only a test can speak.</summary>
public sealed class MemoryWarnings
{
    public event Action<MemoryUsage>? UsageChanged;
    public event Action? Low;

    public static MemoryWarnings Instance => Run.State<MemoryWarnings>();

    /// <summary>The bytes that the game's heap has taken from the system, and how many of them are in use.</summary>
    public static (long Reserved, long Allocated) Heap => (GC.GetGCMemoryInfo().TotalCommittedBytes, GC.GetTotalMemory(false));

    public void TellUsage(MemoryUsage usage) => UsageChanged?.Invoke(usage);
    public void TellLow() => Low?.Invoke();
}
