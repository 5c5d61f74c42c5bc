namespace Lexiglade.Engine;

/// <summary>Plays sounds by name, any number at once. For the main thread.</summary>
public static class Audio
{
    private const int RememberedNames = 1000;
    private const int MillisecondsBetweenSounds = 60;

    private sealed class State
    {
        public readonly Queue<string> Played = [];
    }

    /// <summary>The volume by which all voices are multiplied.</summary>
    public static float Volume
    {
        get => Mixer.Volume;
        set => Mixer.Volume = value;
    }

    /// <summary>While true all voices, new ones too, are silent and keep their place. In the background they do so anyway.</summary>
    public static bool Hold
    {
        get => Mixer.Hold;
        set => Mixer.Hold = value;
    }

    /// <summary>The names of all sounds, in name order.</summary>
    public static IReadOnlyList<string> Names => Library.Names;

    /// <summary>The voices that play now, oldest first.</summary>
    public static IReadOnlyList<Voice> Voices => Mixer.Playing();

    private static Mixer Mixer => Run.State<Mixer>();
    private static SoundLibrary Library => Run.State<SoundLibrary>();

    /// <summary>Plays a sound. If it is missing or broken, returns a voice that has already ended.</summary>
    public static Voice Play(string name, float volume = 1, float pitch = 1, bool loop = false)
    {
        var clip = Library.Find(name);
        if (clip is not null)
            Remember(name);

        return Mixer.Start(name, clip, volume, pitch, loop);
    }

    /// <summary>Fades a new sound in while the old voice, if there is one, fades out and stops.</summary>
    public static Voice CrossFade(Voice? old, string name, float seconds, float volume = 1, bool loop = true)
    {
        old?.FadeOut(seconds);
        var voice = Play(name, volume: 0, loop: loop);
        voice.FadeTo(volume, seconds);
        return voice;
    }

    public static void StopAll()
    {
        foreach (var voice in Voices)
            voice.Stop();
    }

    /// <summary>Seconds at pitch 1; 0 for a sound that is missing or broken.</summary>
    public static float LengthOf(string name) => (float)(Library.Find(name)?.Frames ?? 0) / SoundClip.Rate;

    /// <summary>Reads a sound now, so that its first playing does not touch the disk.</summary>
    public static void Preload(string name) => Mixer.Prepare(Library.Find(name));

    /// <summary>Reads all sounds but the music on a worker, so that none waits for the disk when it is first played.</summary>
    public static void PreloadAll()
    {
        if (Mixer.HasOutput)
            Workers.RunSlowly(ReadAll).Forget();
    }

    /// <summary>For tests: returns the names of the sounds that were started since the last call, in order.</summary>
    public static IReadOnlyList<string> TakePlayed()
    {
        var played = Run.State<State>().Played;
        string[] names = [.. played];
        played.Clear();
        return names;
    }

    private static void ReadAll()
    {
        foreach (string name in Names)
        {
            if (Library.Find(name) is { } clip and not MusicClip)
                clip.Read();

            // Without pauses, this would leave so much garbage that collecting it holds up a frame.
            Thread.Sleep(MillisecondsBetweenSounds);
        }
    }

    private static void Remember(string name)
    {
        var played = Run.State<State>().Played;
        if (played.Count == RememberedNames)
            played.Dequeue();

        played.Enqueue(name);
    }
}
