/*
 * Listens to the samples that the mixer hands to an output. `Ear` takes the place of the
 * loudspeaker and has to be set before the host starts; after that, sound is mixed only when a
 * test calls `Listen`, so the test decides how much of it passes. `Play` first waits for the
 * workers, as a sound still being read would be missing from the samples. Many tests use a steady
 * level instead of a tone, because any jump or wrong volume then shows directly in the numbers.
 */
namespace Lexiglade.Engine.Tests;

/// <summary>What comes out of the loudspeaker.</summary>
public sealed class MixerTests : IDisposable
{
    private readonly Ear ear = new();
    private readonly HeadlessHost host = new();

    public MixerTests()
    {
        host.AudioOutput = ear;
        host.ResourceOverrides["Sounds/steady.wav"] = TestSounds.Steady(0.25f, seconds: 1);
        host.ResourceOverrides["Sounds/tone.wav"] = TestSounds.Tone(hertz: 100, 0.5f, seconds: 1);
    }

    public void Dispose() => host.Dispose();

    /// <summary>Plays a sound, and waits until it has been read.</summary>
    private static Voice Play(string name, float volume = 1, float pitch = 1, bool loop = false)
    {
        var voice = Audio.Play(name, volume, pitch, loop);
        Workers.Finish();
        return voice;
    }

    [Fact]
    public void Quiet_voices_add_up_exactly_from_their_first_sample_to_their_last()
    {
        host.Start().Step(frames: 2);
        Audio.Volume = 0.5f;
        var voice = Play("steady");
        Play("steady", volume: 0.5f);

        // The first voice gives 0.25 * 0.5 = 0.125 and the second half of that, 0.0625. All
        // samples of the second must match, so a voice may neither fade in at its start nor lose
        // its last samples.
        Assert.All(ear.Listen(1), sample => Assert.Equal(0.1875, sample, tolerance: 1e-4));
        Assert.False(voice.IsPlaying);
        Assert.All(ear.Listen(0.1), sample => Assert.Equal(0, sample));
    }

    [Fact]
    public void The_loudest_noise_is_kept_to_the_last_bit()
    {
        // The fixed seed makes a failure come back in the next run.
        var chance = new Random(1);
        // The short lengths, zero among them, cover empty input and blocks that are not full.
        for (int length = 0; length < 200; length++)
        {
            // Random values over all 16 bits are mixed with pairs of the lowest one. Neighbours
            // can then differ by up to 65535, which does not fit into a short.
            short[] noise = [.. Enumerable.Range(0, length).Select(i => i % 7 < 5 ? (short)chance.Next(1 << 16) : short.MinValue)];
            var kept = new short[length];
            PackedSamples.Unpack(PackedSamples.Pack(noise), kept);
            Assert.Equal(noise, kept);
        }
    }

    [Theory]
    [InlineData(1, 100)]
    [InlineData(1.5, 150)]
    [InlineData(0.37, 37)]
    public void A_looped_tone_keeps_its_pitch_and_has_no_seam(float pitch, int hertz)
    {
        host.Start().Step(frames: 2);
        Play("tone", pitch: pitch, loop: true);

        var heard = ear.Listen(3);
        // Each cycle passes from above zero to zero or below just once, so the count is the number
        // of cycles: 300 in three seconds at pitch 1. A seam in the loop would add or lose some,
        // or show as a large step.
        Assert.Equal(3 * hertz, heard.Zip(heard.Skip(1)).Count(pair => pair is ( > 0, <= 0)));
        Assert.InRange(LargestStep(heard), 0, 0.01);
    }

    [Theory]
    [InlineData("volume")]
    [InlineData("volume of all")]
    [InlineData("stop")]
    [InlineData("fade")]
    [InlineData("hold")]
    [InlineData("background")]
    public void Falling_silent_does_not_click(string way)
    {
        host.Start().Step(frames: 2);
        var voice = Play("steady");
        // Listening first gives the level before the change, so that the step into the silence is
        // measured too.
        var before = ear.Listen(0.1);
        Action silence = way switch
        {
            "volume" => () => voice.Volume = 0,
            "volume of all" => () => Audio.Volume = 0,
            "stop" => voice.Stop,
            "fade" => () => voice.FadeOut(0.03f),
            "hold" => () => Audio.Hold = true,
            _ => () => host.Run.Pause(true),
        };
        silence();
        host.Step();

        var after = ear.Listen(0.1);
        // From 0.25 down in steps of at most 0.002 takes at least 125 samples, so a sudden cut
        // fails. The last sample must be exactly zero, not just quiet.
        Assert.InRange(LargestStep([.. before, .. after]), 0, 0.002);
        Assert.Equal(0, after[^1]);
    }

    [Fact]
    public void After_the_background_a_sound_goes_on_where_it_was()
    {
        host.Start().Step(frames: 2);
        var voice = Play("steady");
        ear.Listen(0.5);
        host.Run.Pause(true);
        var away = ear.Listen(2);
        host.Run.Pause(false);

        var back = ear.Listen(0.1);
        // The last silent sample is put in front, so a return at full level in one jump would be
        // found.
        Assert.InRange(LargestStep([away[^1], .. back]), 0, 0.002);
        Assert.Equal(0.25, back[^1], tolerance: 1e-3);
        // 0.5 seconds before and 0.1 after make 0.6. The rest allows for the short fade into the
        // pause; the two seconds away do not count.
        Assert.InRange(voice.Time, 0.6, 0.65);
    }

    [Fact]
    public void Many_loud_voices_are_turned_down_and_not_cut_off()
    {
        host.Start().Step(frames: 2);
        for (var i = 0; i < 10; i++)
            Play("tone");

        // Ten equal tones add up to far more than 1, yet the peak must stay within the range and
        // close to its top from the first moment on.
        Assert.InRange(ear.Listen(0.1).Max(Math.Abs), 0.9, 1);

        // The mean square of a sine wave is half the square of its peak. If the wave were cut off, it would be nearly all of it.
        var settled = ear.Listen(0.5);
        Assert.Equal(0.5, settled.Average(sample => sample * sample) / Math.Pow(settled.Max(), 2), tolerance: 0.05);
    }

    [Fact]
    public void The_music_comes_out_at_its_level_and_loops_without_a_seam()
    {
        host.Start().Step(frames: 2);
        host.ResourceOverrides["Sounds/brief.music"] = TestSounds.EndsOf(Resources.Bytes("Sounds/bgm.music")!, packets: 1000);
        var voice = Play("brief", loop: true);

        // At normal pitch, the number of frames is also the index of the first sample of the
        // second round.
        var seam = voice.Clip!.Frames;
        var heard = ear.Listen(Audio.LengthOf("brief") + 1);
        Assert.InRange(10 * Math.Log10(heard.Average(sample => sample * sample)), -29, -22);

        // A tick is a sharp bend in the wave.
        float Bend(int at) => Math.Abs(heard[at - 1] - 2 * heard[at] + heard[at + 1]);
        // Both bends include samples from either side of the seam. They may be at most twice the
        // sharpest bend in the music shortly before it, so the limit follows the music itself.
        Assert.InRange(Math.Max(Bend(seam - 1), Bend(seam)), 0, 2 * Enumerable.Range(seam - 500, 490).Max(Bend));
    }

    [Fact]
    public void Music_with_damaged_packets_is_one_line()
    {
        host.Start().Step(frames: 2);

        // Two packets that each announce more frames than Opus allows.
        host.ResourceOverrides["Sounds/noise.music"] = [.. "LXMU"u8, 2, 0, 0, 0, 8, 0, 0, 0, 2, 0, 255, 255, 2, 0, 255, 255];
        var voice = Play("noise");

        Assert.All(ear.Listen(0.1), sample => Assert.Equal(0, sample));
        Assert.False(voice.IsPlaying);
        Assert.Contains("'noise'", Assert.Single(host.LogLines).Text);
    }

    /// <summary>
    /// Needs at least two samples, as there is no largest step among none.
    /// </summary>
    private static float LargestStep(float[] samples) => samples.Zip(samples.Skip(1), (a, b) => Math.Abs(a - b)).Max();

    /// <summary>
    /// It has no thread or clock of its own and only keeps the source that the host gives it in
    /// `Open`.
    /// </summary>
    private sealed class Ear : IAudioOutput
    {
        private SoundSource? source;

        public bool IsOpen => source is not null;

        public void Open(SoundSource source) => this.source = source;

        public void Dispose() => source = null;

        /// <summary>Returns the left side of the sound, taken in buffers as small as a device's.</summary>
        public float[] Listen(double seconds)
        {
            const int buffer = 960;
            // Left and right samples alternate, so there are two for each frame, and the left ones
            // are at the even places.
            var both = new float[2 * (int)Math.Round(seconds * SoundClip.Rate)];
            for (var at = 0; at < both.Length; at += buffer)
                source!(both.AsSpan(at, Math.Min(buffer, both.Length - at)));

            return [.. both.Where((_, i) => i % 2 == 0)];
        }
    }
}
