/*
 * Puts the player's stored switches and volumes in front of CXSound and Vibration. Preferences are
 * read again at each request to play or vibrate, so a changed setting counts from the next one.
 * The first call that needs sound or haptics creates State, which readies both. Setters go through
 * Switch or Turn, which save before anything reacts. Stopping and asking what plays ignore the
 * switches.
 */
namespace Q7RModule.CXSound;

/// <summary>Plays effects and music as the player's switches and volumes allow. Stores these settings.</summary>
public static class CXSoundHelper
{
    private const string SfxKey = "Sound.enableSFX", BgmKey = "Sound.enableBGM", HapticKey = "Sound.enableHaptic";
    private const string MasterVolumeKey = "Sound.volumeMaster", SfxVolumeKey = "Sound.volumeSFX", BgmVolumeKey = "Sound.volumeBGM";

    private sealed class State
    {
        public State()
        {
            Haptics.Initialize();
            // Turn applies only changes, so the volume stored earlier must be applied here.
            // VolumeMaster reads just the preferences and does not need this unfinished State.
            Audio.Volume = VolumeMaster;
        }

        public CXSound Sound { get; } = CXSound.Instance;
        public Vibration Haptics { get; } = Vibration.Instance;
    }

    /// <summary>
    /// Switching off only blocks later requests; effects that already sound play on.
    /// </summary>
    public static bool EnableSFX { get => IsOn(SfxKey); set => Switch(SfxKey, value); }
    public static bool EnableHaptic { get => IsOn(HapticKey); set => Switch(HapticKey, value); }

    /// <summary>Setting this to false fades all music out. Setting it to true starts no music.</summary>
    public static bool EnableBGM
    {
        get => IsOn(BgmKey);
        set
        {
            if (Switch(BgmKey, value) && !value)
                StopBGMAll();
        }
    }

    public static float VolumeMaster { get => VolumeOf(MasterVolumeKey); set => Turn(MasterVolumeKey, value, to => Audio.Volume = to); }
    public static float VolumeSFX { get => VolumeOf(SfxVolumeKey); set => Turn(SfxVolumeKey, value, Sound.SetVolumeSFX); }
    public static float VolumeBGM { get => VolumeOf(BgmVolumeKey); set => Turn(BgmVolumeKey, value, Sound.SetVolumeBGM); }

    private static CXSound Sound => Run.State<State>().Sound;

    public static void Play(string clipName, bool loop, float pitch = 1) => Play(clipName, 1, loop, pitch);

    public static void Play(string clipName, float volume = 1, bool loop = false, float pitch = 1)
    {
        // The two volumes multiply: a clip asked for at 0.5 with VolumeSFX at 0.8 starts at 0.4.
        if (EnableSFX)
            Sound.Play(clipName, volume * VolumeSFX, loop, pitch);
    }

    public static void PlayOnce(string clipName, float volume = 1, bool loop = false, float pitch = 1)
    {
        // A playback at volume 0 does not count as playing, so it does not prevent a new one.
        if (EnableSFX && !IsPlaying(clipName))
            Play(clipName, volume, loop, pitch);
    }

    public static void PlayBGM(string clipName, int channel = 0, bool loop = true, bool useFade = true)
    {
        if (EnableBGM)
            Sound.PlayBGM(clipName, VolumeBGM, channel, loop, useFade);
    }

    public static bool IsPlaying(string clipName) => Sound.IsPlaying(clipName);
    public static void Stop(string clipName) => Sound.Stop(clipName);
    public static void StopAll() => Sound.StopAll();
    public static void StopBGM(int channel = 0, bool useFade = true, float fadeTime = .5f) => Sound.StopBGM(channel, useFade, fadeTime);
    public static void StopBGMAll(bool useFade = true) => Sound.StopBGMAll(useFade);
    public static void SetMaxChannelForClip(string clipName, int maxChn) => Sound.SetMaxChannelForClip(clipName, maxChn);

    public static void Vibrate(long androidMillisecs, Vibration.IOSVibrationType iosVibrationType)
    {
        // Getting State comes first because its constructor runs Initialize, and IsHapticSupported
        // is false until then.
        if (Run.State<State>().Haptics is { IsHapticSupported: true } haptics && EnableHaptic)
            haptics.Vibrate(androidMillisecs, iosVibrationType);
    }

    /// <summary>
    /// A switch that was never stored counts as on, so setting it to true at first writes nothing
    /// and Switch returns false.
    /// </summary>
    private static bool IsOn(string key) => Preferences.Get(key, 1) == 1;
    private static float VolumeOf(string key) => Preferences.Get(key, 1f);

    /// <summary>Returns false if nothing changes.</summary>
    private static bool Switch(string key, bool on)
    {
        if (IsOn(key) == on)
            return false;

        Preferences.Set(key, on ? 1 : 0);
        Preferences.Save();
        return true;
    }

    private static void Turn(string key, float volume, Action<float> apply)
    {
        if (VolumeOf(key) == volume)
            return;

        Preferences.Set(key, volume);
        Preferences.Save();
        apply(volume);
    }
}
