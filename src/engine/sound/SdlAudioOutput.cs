using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Lexiglade.Engine;

/// <summary>The system's default sound device, which SDL follows when headphones come and go.</summary>
public sealed unsafe class SdlAudioOutput : IAudioOutput
{
    /// <summary>
    /// 21 ms, so that the sound of a tap comes with the frame that shows it. With half of that, waking up for sound would take most of the
    /// CPU time of a page at rest.
    /// </summary>
    private const int BufferFrames = 1024;

    private static readonly TimeSpan LongestWaitToClose = TimeSpan.FromSeconds(2);

    private readonly float[] buffer = new float[2 * BufferFrames];
    private SoundSource? source;
    private Task? opening;
    private GCHandle self;
    private SDL_AudioStream* stream;
    private volatile bool isOpen;

    public bool IsOpen => isOpen;

    public void Open(SoundSource source)
    {
        this.source = source;

        // On a worker, because a sound server can take a good part of a second to reply.
        opening = Task.Run(OpenDevice);
    }

    public void Dispose()
    {
        // A device that hangs must not keep the game from closing.
        if (opening?.Wait(LongestWaitToClose) != true || !isOpen)
            return;

        isOpen = false;
        SDL_DestroyAudioStream(stream);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        self.Free();
    }

    private void OpenDevice()
    {
        SilenceAlsa();
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, $"{BufferFrames}");
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            LogMissingDevice();
            return;
        }

        self = GCHandle.Alloc(this);
        var format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 2, freq = SoundClip.Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &OnSamplesNeeded, GCHandle.ToIntPtr(self));
        if (stream is null)
        {
            LogMissingDevice();
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            self.Free();
            return;
        }

        isOpen = true;
        SDL_ResumeAudioStreamDevice(stream);
    }

    /// <summary>Stops ALSA from printing eight lines of errors on a Linux machine without a sound card.</summary>
    private static void SilenceAlsa()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libasound.so.2", out var alsa))
            return;

        if (NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out var setHandler))
            ((delegate* unmanaged<delegate* unmanaged<void>, int>)setHandler)(&Ignore);

        [UnmanagedCallersOnly]
        static void Ignore()
        {
        }
    }

    private static void LogMissingDevice() => Log.Notice($"No sound device, playing in silence: {SDL_GetError()}");

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void OnSamplesNeeded(nint self, SDL_AudioStream* stream, int missingBytes, int wantedBytes) =>
        ((SdlAudioOutput)GCHandle.FromIntPtr(self).Target!).Feed(missingBytes / (2 * sizeof(float)));

    private void Feed(int frames)
    {
        for (; frames > 0; frames -= BufferFrames)
        {
            var samples = buffer.AsSpan(0, 2 * Math.Min(frames, BufferFrames));

            // SDL adds the silence by itself.
            if (!source!(samples))
                return;

            fixed (float* first = samples)
                SDL_PutAudioStreamData(stream, (nint)first, samples.Length * sizeof(float));
        }
    }
}
