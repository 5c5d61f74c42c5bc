using System.Collections.Concurrent;

namespace Lexiglade.Engine;

/// <summary>The sounds of a run by name. Each is opened only once, so a missing or broken one is also logged only once.</summary>
internal sealed class SoundLibrary
{
    private const string Folder = "Sounds";

    private readonly ConcurrentDictionary<string, Lazy<SoundClip?>> clips = [];

    public IReadOnlyList<string> Names => field ??= [.. Resources.List(Folder).Select(path => Path.GetFileNameWithoutExtension(path))];

    /// <summary>Returns null if the sound is missing or broken. Any thread may call this.</summary>
    public SoundClip? Find(string name) => clips.GetOrAdd(name, static name => new Lazy<SoundClip?>(() => Read(name))).Value;

    private static SoundClip? Read(string name)
    {
        string path = $"{Folder}/{name}.wav";
        if (!Resources.Exists(path))
            path = $"{Folder}/{name}.music";

        if (Resources.Start(path, SoundClip.LongestHeader) is not { } file)
        {
            Log.Warning($"There is no sound named '{name}'.");
            return null;
        }

        try
        {
            return SoundClip.Of(path, file.Bytes, file.Length);
        }
        catch (InvalidDataException broken)
        {
            Log.Error($"The sound '{name}' is broken: {broken.Message}.");
            return null;
        }
    }
}
