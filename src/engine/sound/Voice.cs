using System.Runtime.CompilerServices;

namespace Lexiglade.Engine;

/// <summary>One playing of a sound, which can be changed while it lasts. Changing one that has ended does nothing.</summary>
public sealed class Voice
{
    private const float Loudest = 4;
    private const float HighestPitch = 8;
    private const float SampleUnit = 1f / short.MaxValue;
    private const float Inaudible = 1e-4f;

    /// <summary>The share of a change in volume that each sample applies. So a jump takes some milliseconds, and does not click.</summary>
    private const float Glide = 1f / 200;

    private readonly Lock mixing;
    private float volume;
    private Fade? fade;

    /// <summary>In frames of the clip.</summary>
    private double position;

    /// <summary>The volume that is really played. Null before the first sample, so that a sound begins at its full volume.</summary>
    private float? heard;

    /// <summary>The part of the clip that is unpacked, and its first frame.</summary>
    private short[]? stretch;
    private int stretchAt = -SoundClip.StretchFrames;

    internal Voice(string name, SoundClip? clip, Lock mixing)
    {
        Name = name;
        Clip = clip;
        this.mixing = mixing;
        IsPlaying = clip is not null;
    }

    public string Name { get; }

    /// <summary>True until the sound has ended or was stopped, also at volume 0 and while all sound is held.</summary>
    public bool IsPlaying { get; private set; }

    public bool Loop { get; set; }

    /// <summary>1 is the sound as it was made. Setting it ends a fade.</summary>
    public float Volume
    {
        get => volume;
        set
        {
            lock (mixing)
                (volume, fade) = (SafeVolume(value), null);
        }
    }

    /// <summary>2 is an octave higher and twice as fast.</summary>
    public float Pitch
    {
        get;
        set => field = float.IsNaN(value) ? 1 : Math.Clamp(value, 0, HighestPitch);
    } = 1;

    /// <summary>Seconds from the beginning of the sound.</summary>
    public float Time => (float)(position / SoundClip.Rate);

    internal SoundClip? Clip { get; }

    /// <summary>Whether nothing more of the voice will be heard.</summary>
    internal bool IsOver => !IsPlaying && !(heard > Inaudible);

    public void Stop() => IsPlaying = false;

    /// <summary>Moves the volume evenly. Like the sound itself, a fade ignores the time scale.</summary>
    public void FadeTo(float target, float seconds) => BeginFade(SafeVolume(target), seconds, stops: false);

    /// <summary>Fades to silence, then stops.</summary>
    public void FadeOut(float seconds) => BeginFade(0, seconds, stops: true);

    internal static float SafeVolume(float volume) => float.IsNaN(volume) ? 0 : Math.Clamp(volume, 0, Loudest);

    /// <summary>Moves on in the sound without playing it.</summary>
    internal void Skip(double frames)
    {
        if (Clip is null)
            return;

        heard = 0;
        AdvanceFade(frames);
        MoveTo(position + frames * Pitch, Clip.Frames);
    }

    /// <summary>Adds the next part of the sound to <paramref name="sum"/>. A held voice fades away and keeps its place.</summary>
    /// <returns>False when it added nothing.</returns>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    internal bool AddTo(Span<float> sum, float overallVolume, bool held)
    {
        if (Clip is not { } clip || ((held || !IsPlaying) && !(heard > Inaudible)))
            return false;

        if (!held)
            AdvanceFade(sum.Length / 2);

        var target = IsPlaying && !held ? volume * overallVolume : 0;
        var gain = heard is { } before && Math.Abs(before - target) > Inaudible ? before : target;
        var (pitch, samples) = (Pitch, stretch ??= SoundClip.Buffer);
        for (var i = 0; i < sum.Length && position < clip.Frames; i += 2)
        {
            var at = (int)position;
            var here = at - stretchAt;
            if ((uint)here >= SoundClip.StretchFrames)
            {
                // If the sound has not been read this far, the voice waits.
                if (!clip.TryUnpack(at / SoundClip.StretchFrames, samples))
                    break;

                here = at % SoundClip.StretchFrames;
                stretchAt = at - here;
            }

            var next = at + 1 < clip.Frames || Loop ? here + 1 : here;
            var between = (float)(position - at);
            gain += (target - gain) * Glide;
            sum[i] += gain * SampleUnit * float.Lerp(samples[2 * here], samples[2 * next], between);
            sum[i + 1] += gain * SampleUnit * float.Lerp(samples[2 * here + 1], samples[2 * next + 1], between);
            MoveTo(position + pitch, clip.Frames);
        }

        heard = position < clip.Frames ? gain : 0;
        return true;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private void MoveTo(double frame, int end)
    {
        position = frame;
        if (position < end)
            return;

        position = Loop ? position % end : end;
        if (!Loop)
            Stop();
    }

    private void BeginFade(float target, float seconds, bool stops)
    {
        lock (mixing)
        {
            fade = new Fade(target, seconds > 0 ? seconds * SoundClip.Rate : 0, stops);
            AdvanceFade(0);
        }
    }

    private void AdvanceFade(double frames)
    {
        if (fade is not { } running)
            return;

        if (frames < running.FramesLeft)
        {
            volume = float.Lerp(volume, running.Target, (float)(frames / running.FramesLeft));
            fade = running with { FramesLeft = running.FramesLeft - frames };
            return;
        }

        (volume, fade) = (running.Target, null);
        if (running.Stops)
            Stop();
    }

    private readonly record struct Fade(float Target, double FramesLeft, bool Stops);
}
