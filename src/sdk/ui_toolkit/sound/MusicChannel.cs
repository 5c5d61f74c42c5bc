namespace Q7RModule.CXSound;

/// <summary>Plays one piece of music at a time, and fades from one to the next.</summary>
internal sealed class MusicChannel
{
    public const float FadeSeconds = .5f;

    private const float PauseSeconds = .3f;

    /// <summary>A fade begins at this share of the volume, not at 0: from its first moment the music counts as playing.</summary>
    private const float Whisper = .01f;

    private Voice? playing, leaving;
    private Tween? comingStart;

    /// <summary>The clip that was last requested, also after the music has stopped.</summary>
    public CXSound.ClipInfo? Clip { get; private set; }

    public float Volume
    {
        get;
        set
        {
            field = value;
            playing?.Volume = value;
        }
    }

    public void Play(CXSound.ClipInfo clip, float volume, bool loop, bool useFade)
    {
        Clip = clip;
        if (useFade && (playing ?? leaving) is { IsPlaying: true } same && same.Name == clip.Name)
        {
            KeepPlaying(same, volume, loop);
            return;
        }

        Stop(useFade ? FadeSeconds : 0);
        Volume = volume;
        if (leaving == null)
            Start(clip, loop, useFade);
        else
            comingStart = Tweens.After(FadeSeconds + PauseSeconds, () => Start(clip, loop, useFade)).Unscaled();
    }

    /// <summary>Stops the music. During a change of pieces, the old piece stops and the new one does not begin.</summary>
    public void Stop(float fadeSeconds)
    {
        comingStart?.Kill();
        leaving?.Stop();
        (leaving, playing) = (playing, null);
        if (fadeSeconds > 0 && leaving is { IsPlaying: true, Volume: > 0 })
        {
            leaving.FadeOut(fadeSeconds);
            return;
        }

        leaving?.Stop();
        leaving = null;
    }

    private void KeepPlaying(Voice voice, float volume, bool loop)
    {
        comingStart?.Kill();

        // Set the volume while playing is null. The voice then fades to it instead of jumping.
        playing = null;
        Volume = volume;
        if (leaving == voice)
            leaving = null;

        (playing, voice.Loop) = (voice, loop);
        voice.FadeTo(volume, FadeSeconds);
    }

    private void Start(CXSound.ClipInfo clip, bool loop, bool useFade)
    {
        playing = clip.Play(useFade ? Volume * Whisper : Volume, loop);
        if (useFade)
            playing?.FadeTo(Volume, FadeSeconds);
    }
}
