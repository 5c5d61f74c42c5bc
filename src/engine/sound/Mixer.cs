namespace Lexiglade.Engine;

/// <summary>Mixes the voices of a run for its loudspeaker. Without one, the game's clock moves them on.</summary>
internal sealed class Mixer : IDisposable
{
    /// <summary>Held by the output's thread for the microseconds that a buffer takes.</summary>
    private readonly Lock mixing = new();
    private readonly List<Voice> voices = [];
    private readonly SoftLimiter limiter = new();
    private readonly IAudioOutput? output = Run.Current.Setup.AudioOutput;
    private bool askedToOpen;
    private bool inBackground;

    public float Volume { get; set => field = Voice.SafeVolume(value); } = 1;
    public bool Hold { get; set; }

    /// <summary>Whether there is a loudspeaker, which may still be opening.</summary>
    public bool HasOutput => output != null;

    public Voice Start(string name, SoundClip? clip, float volume, float pitch, bool loop)
    {
        var voice = new Voice(name, clip, mixing) { Volume = volume, Pitch = pitch, Loop = loop };
        Prepare(clip);
        lock (mixing)
            voices.Add(voice);

        return voice;
    }

    public void Prepare(SoundClip? clip)
    {
        if (output?.IsOpen == true)
            clip?.Prepare();
    }

    public Voice[] Playing()
    {
        lock (mixing)
            return [.. voices.Where(voice => voice.IsPlaying)];
    }

    public void Step()
    {
        // Opening the device loads libraries, which would delay the first picture. Later, the host has also set up what it shares with
        // them.
        if (!askedToOpen && Run.Clock.Frame > 1)
        {
            askedToOpen = true;
            output?.Open(Mix);
        }

        lock (mixing)
        {
            voices.RemoveAll(static voice => voice.IsOver);
            var isHeard = output?.IsOpen == true;
            foreach (var voice in voices)
            {
                if (isHeard)
                    voice.Clip?.Prepare();
                else if (!Hold)
                    voice.Skip(Run.Clock.UnscaledDelta * SoundClip.Rate);
            }
        }
    }

    public void Pause(bool paused) => inBackground = paused;

    public void Dispose() => output?.Dispose();

    private bool Mix(Span<float> sum)
    {
        sum.Clear();
        var anyHeard = false;
        lock (mixing)
        {
            foreach (var voice in voices)
                anyHeard |= voice.AddTo(sum, Volume, Hold || inBackground);
        }

        if (anyHeard)
            limiter.Apply(sum);

        return anyHeard;
    }
}
