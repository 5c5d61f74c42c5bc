using Newtonsoft.Json.Linq;
using Q7RPlatform.Core;

namespace Q7RModule.CXSound;

/// <summary>All clips of the game with their playbacks, and the channels that music plays on.</summary>
public sealed partial class CXSound
{
    private readonly Dictionary<string, ClipInfo> clips;
    private readonly List<MusicChannel> channels = [];

    /// <param name="Limits">How often a clip may sound at once; one that is not named has no limit.</param>
    /// <param name="RingsOutAfter">In seconds. If a clip is at its limit, a new playback may replace one that is older than this.</param>
    internal sealed record Settings(bool WarnOnSkip, float? RingsOutAfter, JToken? Limits);

    public CXSound()
    {
        // Read by hand: binding it by reflection would cost the first click a few frames.
        var read = Resources.Data("CXSoundSettings.json", JObject.Parse) ?? [];
        var settings = new Settings((bool?)read["warnOnSkip"] ?? true, (float?)read["ringsOutAfter"], read["limits"]);
        clips = Audio.Names.ToDictionary(name => name, name => new ClipInfo(name, settings));
    }

    public static CXSound Instance => Run.State<CXSound>();

    /// <summary>The volume of channel 0. Setting it changes all channels.</summary>
    public float VolumeOfBGM { get => channels.FirstOrDefault()?.Volume ?? 0; set => SetVolumeBGM(value); }

    /// <summary>Loads the clips whose names begin with one of these texts.</summary>
    public void Preload(params string[] beginnings)
    {
        foreach (string name in clips.Keys.Where(name => beginnings.Any(start => name.StartsWith(start, StringComparison.Ordinal))))
            Audio.Preload(name);
    }

    public ClipInfo? FindClipInfoByName(string clipName)
    {
        if (!clips.TryGetValue(clipName, out var clip))
            Debugger.Assert(false, $"Can't found audio clip - {clipName}");

        return clip;
    }

    public void Play(string clipName, float volume = 1, bool loop = false, float pitch = 1) =>
        FindClipInfoByName(clipName)?.Play(volume, loop, pitch);

    public bool IsPlaying(string clipName) => FindClipInfoByName(clipName)?.IsPlaying ?? false;
    public void Stop(string clipName) => FindClipInfoByName(clipName)?.Stop();
    public void SetMaxChannelForClip(string clipName, int maxChn) => FindClipInfoByName(clipName)?.SetMaxChannel(maxChn);

    public void SetPitch(string clipName, float amount, bool useFade = true) =>
        FindClipInfoByName(clipName)?.SetPitch(amount, useFade ? MusicChannel.FadeSeconds : 0);

    public void StopAll()
    {
        channels.ForEach(channel => channel.Stop(0));
        foreach (var clip in clips.Values)
            clip.Stop();
    }

    public void SetVolumeSFX(float volume)
    {
        foreach (var clip in clips.Values.Except(channels.Select(channel => channel.Clip)))
            clip?.SetVolume(volume);
    }

    public void SetVolumeBGM(float volume) => channels.ForEach(channel => channel.Volume = volume);

    public bool IsPlayingBGM(int channel = 0) => channels.ElementAtOrDefault(channel)?.Clip?.IsPlaying ?? false;

    public void PlayBGM(string clipName, float volume = 1, int channel = 0, bool loop = true, bool useFade = true)
    {
        if (NativeInterface.IsMusicPlaying())
            return;

        while (channels.Count <= channel)
            channels.Add(new MusicChannel());

        if (FindClipInfoByName(clipName) is { } clip)
            channels[channel].Play(clip, volume, loop, useFade);
        else
            Debugger.LogError($"CXSound.PlayBGM fail : clip not found {clipName}");
    }

    public void StopBGM(int channel = 0, bool useFade = true, float fadeTime = MusicChannel.FadeSeconds)
    {
        if (channels.ElementAtOrDefault(channel) is not { } music)
            return;

        Debugger.Assert(music.Clip != null);
        music.Stop(useFade ? fadeTime : 0);
    }

    public void StopBGMAll(bool useFade = true)
    {
        for (int channel = 0; channel < channels.Count; channel++)
            StopBGM(channel, useFade);
    }
}
