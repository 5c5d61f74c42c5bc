/*
 * Checks the game's sound calls on a simulated device: each test makes requests through TZLSound
 * or CXSoundHelper, lets game time pass with Wait where fades or limits need it, and then reads
 * the device. Heard gives the voices sounding now with their volumes, while Audio.TakePlayed gives
 * the clips started since it was last called and empties that list. xUnit builds a new instance
 * for each case, so each one starts with its own game.
 */
using Lexiglade.Device;
using Newtonsoft.Json.Linq;
using Q7RModule.CXSound;
using Tessel;

namespace Lexiglade.Tests;

public sealed class SoundTests : IDisposable
{
    private readonly Game game = FrameStage.Start();

    private static string Heard =>
        string.Join(' ', Audio.Voices.Select(voice => FormattableString.Invariant($"{voice.Name}:{voice.Volume:0.##}")));

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_sound_of_the_game_plays_and_every_limit_belongs_to_one()
    {
        foreach (string name in Audio.Names)
            TZLSound.Play(name);

        // The clips must have started in the order they were asked for, with none held back by a
        // limit.
        Assert.Equal(Audio.Names, Audio.TakePlayed());
        var limits = JObject.Parse(Resources.Text("CXSoundSettings.json")!)["limits"]!.ToObject<Dictionary<string, int>>()!;
        Assert.Empty(limits.Keys.Except(Audio.Names));
    }

    [Fact]
    public void Switches_and_volumes_survive_a_kill_and_are_obeyed()
    {
        (CXSoundHelper.VolumeSFX, CXSoundHelper.VolumeMaster, TZLSound.EnableBGM) = (.5f, .8f, false);
        game.Kill();
        TZLSound.PlayBGM("bgm");
        TZLSound.Play("btn", volume: .5f);
        TZLSound.EnableSFX = false;
        TZLSound.Play("coin_get");
        // The clip's .5 times the effects volume of .5 gives .25, while the master volume of .8
        // stays apart on the device. Neither the music, off since before the kill, nor coin_get
        // adds a voice.
        Assert.Equal(("btn:0.25", .8f), (Heard, Audio.Volume));
    }

    [Fact]
    public void A_clip_at_its_limit_drops_a_fast_repeat_but_a_mere_echo_gives_way()
    {
        TZLSound.Play("item_bulb");
        game.Wait(.1);
        TZLSound.Play("item_bulb");
        // The repeat after .1 s did not start. Taking the list here empties it, so the next count
        // covers only the third request.
        Assert.Single(Audio.TakePlayed());

        game.Wait(.5);
        TZLSound.Play("item_bulb");
        game.Wait(.2);
        Assert.Single(Audio.TakePlayed());
        Assert.Equal("item_bulb:1", Heard);
    }

    [Fact]
    public void A_missing_clip_is_told_of_and_the_music_goes_on()
    {
        CXSoundHelper.PlayBGM("bgm", useFade: false);
        CXSoundHelper.PlayBGM("nothing");
        game.Wait(2);
        Assert.Equal("bgm:1", Heard);
        Assert.Contains(game.TakeErrors(), line => line.Contains("CXSound.PlayBGM fail : clip not found nothing"));
    }

    [Theory]
    [InlineData("play_correct", "play_correct:1", "play_correct")]
    [InlineData("bgm", "bgm:1", "")]
    [InlineData("play_correct play_bonus_find", "play_bonus_find:1", "play_bonus_find")]
    [InlineData("play_correct bgm", "bgm:1", "")]
    [InlineData("play_correct play_correct", "play_correct:1", "play_correct")]
    [InlineData("stop bgm", "bgm:1", "")]
    [InlineData("play_correct stop", "", "")]
    [InlineData("play_correct quieter", "play_correct:0.4", "play_correct")]
    [InlineData("off quieter", "", "")]
    [InlineData("off on", "", "")]
    public void However_fades_cross_only_the_music_last_asked_for_remains(string requests, string heard, string started)
    {
        TZLSound.PlayBGM("bgm");
        game.Wait(1);
        // Drops the first start of bgm, so the last column lists only clips begun by the requests.
        // That is why "stop bgm" expects an empty one: the fading voice is taken up again, not
        // started anew.
        Audio.TakePlayed();
        foreach (string request in requests.Split(' '))
        {
            Ask(request);
            game.Wait(.2);
        }

        game.Wait(2);
        Assert.Equal((heard, started), (Heard, string.Join(' ', Audio.TakePlayed())));
    }

    [Fact]
    public void Music_that_was_just_begun_is_not_begun_again_nor_turned_down()
    {
        TZLSound.PlayBGM("bgm");
        TZLSound.PlayBGM("bgm", volume: .2f);
        game.Wait(1);
        Assert.Equal("bgm:1", Heard);
    }

    [Theory]
    [InlineData(true, true, 40)]
    [InlineData(true, false, 0)]
    [InlineData(false, true, 0)]
    public void A_device_vibrates_if_it_can_and_may(bool present, bool allowed, long milliseconds)
    {
        (Vibrator.IsPresent, CXSoundHelper.EnableHaptic) = (present, allowed);
        CXSoundHelper.Vibrate(40, Vibration.IOSVibrationType.LIGHT);
        Assert.Equal(milliseconds, Vibrator.Milliseconds);
    }

    private static void Ask(string request)
    {
        if (request is "on" or "off")
            TZLSound.EnableBGM = request == "on";
        else if (request == "stop")
            CXSoundHelper.StopBGM();
        else if (request == "quieter")
            TZLSound.SetBGMVolume(.4f);
        else
            CXSoundHelper.PlayBGM(request);
    }
}
