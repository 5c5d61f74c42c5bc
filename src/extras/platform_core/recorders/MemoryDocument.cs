namespace Q7RModule.Recorder;

/// <summary>A document in memory; its version is one of its records.</summary>
public class MemoryDocument : MemoryRecorder, IDocument
{
    private const string VersionKey = "MemoryDocument_Version";

    public int Version => Get(VersionKey, 0);

    public IEnumerable<string> GetKeys() => Records.Keys;
    public override void SaveAll() => Set(VersionKey, Version + 1);
}
