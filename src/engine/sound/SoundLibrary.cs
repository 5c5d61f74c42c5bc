namespace Lexiglade.Engine;

/// <summary>The sounds of a run by name, each read once: so a missing or broken one is also told of only once.</summary>
internal sealed class SoundLibrary
{
    private const string Folder = "Sounds";

    private readonly Dictionary<string, SoundClip?> clips = [];

    public IReadOnlyList<string> Names => field ??= [.. Resources.List(Folder).Select(path => Path.GetFileNameWithoutExtension(path))];

    public SoundClip? Find(string name)
    {
        if (!clips.TryGetValue(name, out var clip))
            clips[name] = clip = Read(name);

        return clip;
    }

    private static SoundClip? Read(string name)
    {
        if ((Resources.Bytes($"{Folder}/{name}.wav") ?? Resources.Bytes($"{Folder}/{name}.music")) is not { } file)
        {
            Log.Warning($"There is no sound named '{name}'.");
            return null;
        }

        try
        {
            return SoundClip.Read(name, file);
        }
        catch (InvalidDataException broken)
        {
            Log.Error($"The sound '{name}' is broken: {broken.Message}.");
            return null;
        }
    }
}
