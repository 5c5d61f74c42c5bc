namespace Lexiglade.Engine;

/// <summary>With this, a test or a script imitates power cuts and failing disks.</summary>
public sealed class DiskMode
{
    /// <summary>Called on a worker with the name of each file that is about to be flushed. If it throws, the flush fails.</summary>
    public Action<string>? Flushing { get; set; }
}
