/*
 * Checks what a player's profile keeps between runs of the game: the flag word, the ids, install
 * data, play time, country and frame rate. The tests start a bare platform with
 * BarePlatform.Start, change state through Profile or straight in Preferences, and often begin a
 * further run with Restart or Kill before reading back. Profile is static, so its values are
 * shared by whatever runs in the test, and some of them are right only once BarePlatform.Boot has
 * run in the new run.
 */
using Lexiglade.Device;
using Q7RPlatform.Core;

namespace Lexiglade.Tests.PlatformCore;

public class ProfileTests
{
    /// <summary>
    /// The low part of the word divided by 1024 gives FQ: 3328 gives 3.25, 0x200 (512) gives 0.5
    /// and 0x400 (1024) gives 1. The higher bits switch the flags.
    /// </summary>
    [Theory]
    [InlineData(3328, "SU(False) LL(False) LR(False) EC(False) AT(False) DA(False) EI(False) IW(False) FQ(3.25)")]
    [InlineData(0x5480_0200, "SU(True) LL(False) LR(True) EC(False) AT(True) DA(False) EI(True) IW(False) FQ(0.5)")]
    [InlineData(0x2900_4400, "SU(False) LL(True) LR(False) EC(True) AT(False) DA(True) EI(False) IW(True) FQ(1)")]
    public void The_flag_word_is_back_after_the_start_up_of_the_next_run(int word, string summary)
    {
        using var game = BarePlatform.Start();
        Profile.SetUserLv(word);
        game.Restart();
        // A restart alone leaves the default of 1024. The stored word comes back only with the
        // Boot below.
        Assert.Equal(1024, Profile.UserLv);

        BarePlatform.Boot();
        Assert.Equal(summary, Profile.ToString());
        Assert.Equal(Profile.IsLogLocal ? LogLevel.Verbose : LogLevel.Info, Debugger.CurrentLogLevel);
    }

    [Fact]
    public void A_flag_word_below_one_is_refused()
    {
        using var game = BarePlatform.Start();
        Profile.SetUserLv(-1);

        Assert.Equal(1024, Profile.UserLv);
        Assert.EndsWith($"Profile.SetUserLv out of range set to default : {-1}", Assert.Single(game.TakeErrors()));
    }

    [Fact]
    public void The_option_for_the_whole_log_holds_whatever_flags_the_server_sends_and_is_not_stored()
    {
        using var game = BarePlatform.Start();
        Run.Outside.Arguments = [Profile.VerboseOption];
        Profile.SetUserLv(2048);
        // The level stays verbose although the word was set after the option, and the stored word
        // is the plain 2048, so the option leaves no trace in it.
        Assert.Equal((LogLevel.Verbose, 2048), (Debugger.CurrentLogLevel, Preferences.Get("Profile.userLv", 0)));
    }

    [Theory]
    [InlineData(RuntimePlatform.Android, true)]
    [InlineData(RuntimePlatform.Linux, false)] // has no advertising id
    public void A_wiped_store_is_a_new_install_of_the_same_player(RuntimePlatform platform, bool samePlayer)
    {
        using var game = BarePlatform.Start();
        Phone.Platform = platform;
        var (player, install) = (Profile.VID, Profile.UUID);
        Assert.Matches("^[0-9a-f]{32}$", player);
        Assert.Matches("^[0-9a-f-]{36}_GUID$", install);

        game.Kill();
        Assert.Equal((player, install), (Profile.VID, Profile.UUID));

        Preferences.DeleteAll();
        game.Restart();
        // The platform is set again before the new run first reads an id, since with the store
        // wiped the player id has to be found anew.
        Phone.Platform = platform;
        Assert.Equal(samePlayer, Profile.VID == player);
        Assert.NotEqual(install, Profile.UUID);
    }

    [Fact]
    public void A_zeroed_advertising_id_is_trusted_neither_stored_nor_fresh()
    {
        using var game = BarePlatform.Start();
        Preferences.Set("DeviceUniqueId", Guid.Empty.ToString());
        File.WriteAllText(Path.Combine(Run.DataFolder, AdvertisingId.FileName), Guid.Empty.ToString());

        // Reading VID is what replaces the zeroed id in the store, so this line must come before
        // the next.
        Assert.NotEmpty(Profile.VID);
        Assert.EndsWith("_GUID", Preferences.Get("DeviceUniqueId", ""));
    }

    [Fact]
    public void An_update_is_announced_once_and_freezes_the_install_prefix()
    {
        using var game = BarePlatform.Start();
        Assert.Equal((null, ".A"), RunAs("1.0.0", ".A"));
        Assert.Equal((null, ".B"), RunAs("1.0.0", ".B"));
        // The prefix follows SetPrefix while the version is still the installed one, and stays at
        // .B from the first update on.
        Assert.Equal(("OnAppVersionChanged 1.0.0 1.1.0", ".B"), RunAs("1.1.0", ".C"));
        Assert.Equal((null, ".B"), RunAs("1.1.0", ".C"));
        Assert.Equal("1.0.0", Profile.InstallVersion);

        (string? Message, string InstallPrefix) RunAs(string version, string prefix)
        {
            game.Outside.Device = new Facts { Version = version };
            game.Restart();
            // The receiver has to exist before Boot, or it would miss the broadcast.
            var receiver = SceneObject.Create("Ear").Add<Receiver>();
            Profile.SetPrefix(prefix);
            BarePlatform.Boot();
            return (receiver.Heard, Profile.InstallPrefix);
        }
    }

    [Fact]
    public void Days_after_the_install_count_UTC_midnights()
    {
        // 08:30 at +09:00 is 23:30 UTC of the day before. Half an hour later UTC midnight has
        // passed, so the count is 1 though the local date is the same.
        using var game = BarePlatform.Start(at: "2026-03-02T08:30+09:00");
        Assert.Equal("2026-03-01+23%3A30%3A00+GMT", Profile.InstallTimeStr);

        game.Kill(at: "2026-03-02T09:00+09:00");
        Assert.Equal(1, Profile.DaysAfterInstall);

        Preferences.Set("InstallTime", "yesterday");
        game.Restart();
        Assert.Equal(0, Profile.DaysAfterInstall);
        Assert.EndsWith("Profile.InstallTime parse Error : yesterday", Assert.Single(game.TakeErrors()));
    }

    [Fact]
    public void Play_time_and_sessions_add_up_over_a_day_and_begin_anew_with_the_next()
    {
        using var game = BarePlatform.Start(at: "2026-03-01T20:00");
        BarePlatform.Boot();
        Profile.DailySessionCount++;
        Assert.Equal(3, AfterPlaying(3));
        Assert.Equal(5, AfterPlaying(2));

        game.Kill();
        BarePlatform.Boot();
        Assert.Equal((6, 1), (AfterPlaying(1), Profile.DailySessionCount));

        game.SetClock("2026-03-02T00:00");
        // The two seconds played since the kill still count, one on either side of midnight. The
        // five from before the kill and the session count are gone.
        Assert.Equal((2, 0), (AfterPlaying(1), Profile.DailySessionCount));

        float AfterPlaying(double seconds)
        {
            game.Wait(seconds);
            return MathF.Round(Profile.DailySessionTime, 2);
        }
    }

    [Theory]
    [InlineData("""{ "country": "FR", "latitude": 48.8 }""", "FR")]
    [InlineData("""{ "country": "" }""", "ZZ")]
    [InlineData("""{ "city": "Paris" }""", "KR")]
    [InlineData("<html>Please log in to this network.</html>", "KR")]
    public void Whatever_the_country_reply_says_the_next_look_up_is_made(string reply, string country)
    {
        using var game = BarePlatform.Start();
        Profile.SetUserCountry("KR");

        Assert.Equal(country, LookUp(reply));
        // A second look-up can succeed only if the first one, even with an unreadable reply,
        // cleared its downloading flag.
        Assert.Equal("JP", LookUp("""{ "country": "JP" }"""));

        string LookUp(string text)
        {
            game.Outside.Peer = (_, _) => Task.FromResult(new HttpResponseMessage { Content = new StringContent(text) });
            Profile.GetUserCountry().Forget();
            game.Until(() => !Profile.IsCountryDataDownloading);
            return Profile.UserCountry;
        }
    }

    [Fact]
    public void Only_the_latest_frame_rates_count()
    {
        using var game = BarePlatform.Start();
        Assert.Equal(0, Profile.FPS);

        foreach (float sample in Enumerable.Repeat(30f, 119).Prepend(150).Prepend(1000))
            Profile.UpdateFPSHistory(sample);

        // The last 120 samples are averaged: (150 + 119 * 30) / 120 = 31. The 1000 came first of
        // 121 and has dropped out.
        Assert.Equal(31, Profile.FPS);
    }

    private sealed class Receiver : Component, IBroadcastReceiver
    {
        public string? Heard { get; private set; }

        /// <summary>
        /// Appending instead of assigning makes a second broadcast show up in the text, and Heard
        /// stays null when none came.
        /// </summary>
        public void OnBroadcast(string message, object? argument) => Heard += $"{message} {string.Join(' ', (string[])argument!)}";
    }
}
