namespace Q7RModule.Recorder;

/// <summary>A recorder that knows its own keys, and counts its saves.</summary>
public interface IDocument : IRecorder
{
    int Version { get; }

    IEnumerable<string> GetKeys();
}
