/*
 * Plays sounds through the static `Audio` in a headless run and reads the voices back, while
 * `host.Wait` moves the time on. The one-second sound is put in place before each test starts the
 * host, so lengths and fades can be reckoned exactly. Most checks come in pairs, shortly before
 * and shortly after the moment when something must change.
 */
namespace Lexiglade.Engine.Tests;

/// <summary>Voices as game code sees them, in a run without a loudspeaker.</summary>
public sealed class AudioTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public AudioTests() => host.ResourceOverrides["Sounds/second.wav"] = TestSounds.Steady(0.5f, seconds: 1);

    public void Dispose() => host.Dispose();

    /// <summary>
    /// The length is one second divided by the pitch, so a pitch of 2 lasts 0.5. A pitch that is
    /// not a number counts as 1.
    /// </summary>
    [Theory]
    [InlineData(1, 1, 1, 1)]
    [InlineData(0, 1, 1, 1)] // not heard, but playing
    [InlineData(1, 2, 1, 0.5)]
    [InlineData(1, 0.5, 1, 2)]
    [InlineData(1, 1, 0, 1)] // the time scale is not for sounds
    [InlineData(float.NaN, float.NaN, 1, 1)]
    public void A_sound_ends_by_the_clock(float volume, float pitch, float timeScale, double lasts)
    {
        host.Start();
        Run.Clock.Scale = timeScale;
        var voice = Audio.Play("second", volume, pitch);

        // The two waits look 0.05 seconds before the end and 0.05 after it.
        host.Wait(lasts - 0.05);
        Assert.True(voice.IsPlaying);
        host.Wait(0.1);
        Assert.False(voice.IsPlaying);
        Assert.Empty(Audio.Voices);
    }

    [Fact]
    public void A_loop_that_is_let_go_plays_its_round_to_the_end()
    {
        host.Start();
        var voice = Audio.Play("second", loop: true);
        // After 3.5 seconds the loop is halfway through its fourth round, which ends at 4. It must
        // still play at 3.9 and be over at 4.1.
        host.Wait(3.5);
        voice.Loop = false;

        host.Wait(0.4);
        Assert.True(voice.IsPlaying);
        host.Wait(0.2);
        Assert.False(voice.IsPlaying);
    }

    [Fact]
    public void Held_sounds_keep_their_place()
    {
        host.Start();
        var voice = Audio.Play("second");
        host.Wait(0.5);
        Audio.Hold = true;
        // The wait is five times as long as the sound, so a voice that went on in silence would
        // have ended.
        host.Wait(5);

        Assert.True(voice.IsPlaying);
        Assert.Equal(0.5, voice.Time, tolerance: 0.02);
    }

    [Fact]
    public void A_cross_fade_hands_over_from_one_voice_to_the_next()
    {
        host.Start();
        var old = Audio.Play("bgm", loop: true);
        var next = Audio.CrossFade(old, "fanfare", seconds: 2, volume: 0.8f);

        host.Wait(1);
        // Halfway through, the old voice has fallen from 1 to 0.5 and the next has risen from 0 to
        // half of its 0.8.
        Assert.Equal(0.5, old.Volume, tolerance: 0.02);
        Assert.Equal(0.4, next.Volume, tolerance: 0.02);
        host.Wait(1.1);
        // A voice that has faded out leaves the list by itself. The new one ends on exactly the
        // volume asked for, without a rest from the steps of the fade.
        Assert.Equal([next], Audio.Voices);
        Assert.Equal(0.8f, next.Volume);
        Assert.Equal(["bgm", "fanfare"], Audio.TakePlayed());
        Assert.Empty(Audio.TakePlayed());
    }

    [Fact]
    public void Setting_the_volume_saves_a_voice_that_fades_out()
    {
        host.Start();
        // It loops so that its own end, after one second, cannot be taken for the end of the fade.
        var voice = Audio.Play("second", loop: true);
        voice.FadeOut(1);
        host.Wait(0.5);
        // A volume set by hand replaces the running fade. Otherwise the voice would stop half a
        // second later.
        voice.Volume = 1;
        host.Wait(1);

        Assert.True(voice.IsPlaying);
        Assert.Equal(1, voice.Volume);
    }

    [Theory]
    [InlineData("btn.wav", -1)] // missing
    [InlineData("btn.wav", 0)]
    [InlineData("btn.wav", 30)]
    [InlineData("btn.wav", 1001)]
    [InlineData("bgm.music", 6)]
    [InlineData("bgm.music", 5000)]
    public void A_missing_or_cut_sound_is_silence_and_one_line(string file, int bytesLeft)
    {
        host.Start();
        var (path, name) = ($"Sounds/{file}", Path.GetFileNameWithoutExtension(file));
        // Null hides the file as if it were missing; otherwise only its first bytes are kept, down
        // to none.
        host.ResourceOverrides[path] = bytesLeft < 0 ? null : Resources.Bytes(path)![..bytesLeft];

        Assert.False(Audio.Play(name).IsPlaying);
        Assert.False(Audio.CrossFade(null, name, seconds: 1).IsPlaying);
        host.Step();
        // Two attempts to play the same bad sound leave a single line, and it names the sound.
        Assert.Contains($"'{name}'", Assert.Single(host.LogLines).Text);
    }

    [Fact]
    public void Every_sound_of_the_build_can_be_read()
    {
        host.Start();

        Assert.Contains("play_correct", Audio.Names);
        Assert.All(Audio.Names, name => Assert.InRange(Audio.LengthOf(name), 0.1, 300));
        Assert.Equal(283, Audio.LengthOf("bgm"), tolerance: 1);
    }
}
