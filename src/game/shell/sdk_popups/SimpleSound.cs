using Newtonsoft.Json.Linq;
using Q7RModule.CXSound;

namespace Lexiglade.Shell;

/// <summary>Plays the clips that its resource file lists. Sound and music are switched on and off in <see cref="CXSoundHelper"/>.</summary>
public sealed class SimpleSound
{
    private const string ResourceName = "SimpleSound.json";

    private readonly HashSet<string> bgm, sfx;
    private readonly Dictionary<string, double> lastPlayTime = [];
    private readonly List<Voice> music = [], effects = [];

    public SimpleSound() => (bgm, sfx) = Resources.Data(ResourceName, Clips.Read) ?? new Clips([], []);

    public static SimpleSound Instance => Run.State<SimpleSound>();

    /// <summary>The voices that play, and those that have ended and were not replaced yet.</summary>
    public static IReadOnlyList<Voice> bgmAudios => Instance.music;

    /// <inheritdoc cref="bgmAudios"/>
    public static IReadOnlyList<Voice> sfxAudios => Instance.effects;

    /// <param name="min_interval">How many seconds must lie between two starts of the same clip. An earlier start is ignored.</param>
    /// <param name="volume">The volume of this clip. The general volume of effects does not change it.</param>
    public static void Play(string name, bool loop = false, float min_interval = .02f, float volume = 1)
    {
        var (own, now) = (Instance, Run.Clock.RealTime);
        if (!IsListed(own.sfx, name) || !CXSoundHelper.EnableSFX || now - own.lastPlayTime.GetValueOrDefault(name) < min_interval)
            return;

        own.lastPlayTime[name] = now;
        Start(own.effects, name, loop, volume);
    }

    /// <summary>Starts music, unless it is playing already.</summary>
    public static void PlayBGM(string name, bool loop = true, float volume = 1)
    {
        if (IsListed(Instance.bgm, name) && CXSoundHelper.EnableBGM && !bgmAudios.Any(voice => voice.Name == name && voice.IsPlaying))
            Start(Instance.music, name, loop, volume);
    }

    public static void Stop(string name)
    {
        bool isMusic = Instance.bgm.Contains(name);
        if (!isMusic && !IsListed(Instance.sfx, name))
            return;

        // Stop a voice that still plays rather than one that has ended.
        var voices = (isMusic ? bgmAudios : sfxAudios).Where(voice => voice.Name == name).OrderBy(voice => !voice.IsPlaying);
        if (voices.FirstOrDefault() is { } first)
            first.Stop();
        else
            Log.Error($"해당 사운드가 재생 중이 아님: {name}");
    }

    public static void StopBGM(float fadeSec = 0)
    {
        foreach (var voice in bgmAudios.Where(voice => voice.IsPlaying))
        {
            if (Math.Abs(fadeSec) > float.Epsilon)
                voice.FadeOut(Math.Abs(fadeSec));
            else
                voice.Stop();
        }
    }

    /// <summary>Returns the name by which <see cref="Audio"/> plays this effect, or null if the resource file does not list it.</summary>
    public static string? GetClip(string name)
    {
        if (Instance.sfx.Contains(name))
            return name;

        Log.Error($"해당 클립을 찾을 수 없음: {name}");
        return null;
    }

    private static bool IsListed(HashSet<string> clips, string name)
    {
        if (!clips.Contains(name))
            Log.Error($"해당 사운드를 찾을 수 없음: {name}");

        return clips.Contains(name);
    }

    private static void Start(List<Voice> pool, string name, bool loop, float volume)
    {
        var voice = Audio.Play(name, volume, loop: loop);
        int idle = pool.FindIndex(each => !each.IsPlaying);
        if (idle < 0)
            pool.Add(voice);
        else
            pool[idle] = voice;
    }

    private sealed record Clips(HashSet<string> Bgm, HashSet<string> Sfx)
    {
        public static Clips Read(string text)
        {
            var lists = JObject.Parse(text);
            return new Clips(Names(lists["bgm"]), Names(lists["sfx"]));
        }

        private static HashSet<string> Names(JToken? list) => [.. list?.Select(name => name.ToString()) ?? []];
    }
}
