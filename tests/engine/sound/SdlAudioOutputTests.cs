/*
 * Checks the audio output in two situations: with a device, where the whole sound must arrive, and
 * without one, where a sound must still end. SDL chooses its driver from hints when audio starts,
 * so each test sets them before it starts the host. The output opens on its own time, so the tests
 * wait for it in real time, up to a generous limit that only a failure uses up.
 */
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Lexiglade.Engine.Tests;

/// <summary>Plays through SDL, whose "disk" driver writes to a file what a device would play.</summary>
public sealed class SdlAudioOutputTests
{
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    [Fact]
    public void A_sound_reaches_the_device_whole()
    {
        using var host = new HeadlessHost { AudioOutput = new SdlAudioOutput() };
        var recording = Path.Combine(host.DataFolder, "device.raw");
        SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, "disk", SDL_HintPriority.SDL_HINT_OVERRIDE);
        SDL_SetHintWithPriority(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, recording, SDL_HintPriority.SDL_HINT_OVERRIDE);

        // The driver announces itself as an error.
        SDL_SetLogPriority(SDL_LogCategory.SDL_LOG_CATEGORY_AUDIO, SDL_LogPriority.SDL_LOG_PRIORITY_COUNT);

        host.ResourceOverrides["Sounds/steady.wav"] = TestSounds.Steady(0.5f, seconds: 0.1);
        host.Start().Step(frames: 2);
        Assert.True(SpinWait.SpinUntil(() => host.AudioOutput.IsOpen, Patience));

        var voice = Audio.Play("steady");
        Assert.True(SpinWait.SpinUntil(() => !voice.IsPlaying, Patience));
        // The run is closed before the file is read, so that the recording is complete.
        host.Run.Close();

        var heard = MemoryMarshal.Cast<byte, float>(File.ReadAllBytes(recording)).ToArray().Where(sample => sample != 0).ToArray();
        // 0.1 seconds are 4800 frames at 48000 a second, with two channels each. Silence around
        // the sound was dropped above as zeros, which a steady level of 0.5 does not contain.
        Assert.Equal(2 * 4800, heard.Length);
        Assert.All(heard, sample => Assert.Equal(0.5, sample, tolerance: 1e-3));
    }

    [Fact]
    public void No_device_is_one_plain_line_and_sounds_end_by_the_clock()
    {
        using var host = new HeadlessHost { AudioOutput = new SdlAudioOutput() };
        SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, "none", SDL_HintPriority.SDL_HINT_OVERRIDE);
        host.Start().Step(frames: 2);
        Assert.True(SpinWait.SpinUntil(() => host.LogLines.Count > 0, Patience));

        var voice = Audio.Play("btn");
        Assert.True(host.Until(() => !voice.IsPlaying, seconds: 0.5));
        // Single also proves that playing a sound added no second line.
        Assert.Equal(LogKind.Plain, Assert.Single(host.LogLines).Kind);
    }
}
