/*
 * Passes sounds, music, switches and volumes on to CXSoundHelper and keeps no state of its own.
 * Only music adds steps: a log line, a check by name, and the volume, which is set before the
 * track starts.
 */
using Q7RModule.CXSound;

namespace Tessel;

/// <summary>Plays sounds and music for the game's screens.</summary>
public static class TZLSound
{
    public static bool EnableBGM { get => CXSoundHelper.EnableBGM; set => CXSoundHelper.EnableBGM = value; }
    public static bool EnableSFX { get => CXSoundHelper.EnableSFX; set => CXSoundHelper.EnableSFX = value; }

    /// <summary>
    /// The helper takes loop before pitch, the other way round from here, so keep the two orders
    /// apart.
    /// </summary>
    public static void Play(string soundName, float volume = 1, float pitch = 1, bool loop = false) =>
        CXSoundHelper.Play(soundName, volume, loop, pitch);

    /// <summary>Does nothing if this music is already playing.</summary>
    public static void PlayBGM(string soundName, float volume = 1, int channel = 0, bool loop = true, bool useFade = true)
    {
        Log.Info($"playbgm : {soundName}");
        // A repeated request returns before the volume is set, so a new volume for the running
        // track needs SetBGMVolume.
        if (IsPlaying(soundName))
            return;

        SetBGMVolume(volume);
        CXSoundHelper.PlayBGM(soundName, channel, loop, useFade);
    }

    public static bool IsPlaying(string clipName) => CXSoundHelper.IsPlaying(clipName);
    public static void SetBGMVolume(float volume) => CXSoundHelper.VolumeBGM = volume;
    public static void SetVolume(float vol) => CXSoundHelper.VolumeSFX = vol;
    public static void Stop(string soundName) => CXSoundHelper.Stop(soundName);
    public static void StopByName(string soundName) => Stop(soundName);
    public static void StopBGM() => CXSoundHelper.StopBGM(channel: 0, useFade: false, fadeTime: 0);
}
