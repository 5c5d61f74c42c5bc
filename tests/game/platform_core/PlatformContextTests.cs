/*
 * Checks what the platform context keeps and reads at its start: run dates in preferences, the
 * recover point, the configuration table and the frame rate. Start prepares a bare platform and
 * Boot brings up the context, so whatever a test places between the two is found by the start-up.
 * The date tests run in foreign cultures, because dates stored as text must read the same in all
 * of those tried.
 */
using System.Globalization;
using System.Text;
using Q7RPlatform.Core;
using static Q7RPlatform.Core.PlatformContext;

namespace Lexiglade.Tests.PlatformCore;

public class PlatformContextTests
{
    [Theory]
    [InlineData("en-US")]
    [InlineData("th-TH")] // counts its years from 543 BC
    public void The_second_run_knows_the_dates_of_the_first(string culture)
    {
        // Declared before the game and therefore disposed after it, so the game also shuts down in
        // this culture.
        using var speaking = Speak(culture);
        using var game = BarePlatform.Start(at: "2026-03-01T09:00");
        Assert.True(BarePlatform.Boot().isFirstRun);

        game.Wait(5.5);
        game.Restart(at: "2026-03-07T10:00");
        var context = BarePlatform.Boot();
        Assert.False(context.isFirstRun);
        Assert.Equal(new DateTime(2026, 3, 1, 9, 0, 0), context.installed);
        // Dates are stored to the second, so 5.5 seconds of play end at 09:00:05. In Thai culture
        // 2026 would be written as 2569 if the format followed the culture.
        Assert.Equal(new DateTime(2026, 3, 1, 9, 0, 5), context.lastPlayed);
    }

    [Fact]
    public void Dates_of_an_older_version_are_rewritten_or_begun_anew()
    {
        using var speaking = Speak("de-DE");
        using var game = BarePlatform.Start(at: "2026-03-01T09:00");
        // The old text follows the German culture, day first, and becomes 5 February 2024. The
        // unreadable one below is replaced by the present time.
        Preferences.Set("lastPlayed", "05.02.2024 17:04:09");
        Preferences.Set("installed", "long ago");

        Assert.False(BarePlatform.Boot().IsNeedMigration);
        Assert.Equal("2024-02-05 17:04:09", Preferences.Get("lastPlayed", ""));
        Assert.Equal("2026-03-01 09:00:00", Preferences.Get("installed", ""));
    }

    [Fact]
    public void A_recover_point_swallows_one_return_even_when_it_was_set_before_the_start_up()
    {
        using var game = BarePlatform.Start();
        int returns = 0;
        Platform.OnEnterFromApplicationPause += () => returns++;
        Platform.SetRecoverPoint("store");
        BarePlatform.Boot();

        game.Play("wait 3", "pause", "resume");
        // The first return raises no event, and the elapsed time reads zero despite the three
        // seconds waited before. The point is then used up, so the second return counts.
        Assert.Equal((0, 0f), (returns, Profile.ElapseTime));
        game.Play("pause", "resume");
        Assert.Equal(1, returns);
    }

    /// <summary>
    /// The app id is the last part of the bundle, "words" in "com.maker.words". Without a token of
    /// its own the table falls back on the AppsFlyer app id, and broken, null or missing JSON gives
    /// empty values instead of an exception.
    /// </summary>
    [Theory]
    [InlineData("""{ "bundle": "com.maker.words", "storeType": 3, "appsflyer_appid": "id" }""", "words", StoreType.AmazonStore, "id")]
    [InlineData("""{ "bundle": "words", "appsflyer_appid": "id", "appsflyer_sdk_token": "own" }""", "words", StoreType.None, "own")]
    [InlineData("{ broken", "", StoreType.None, null)]
    [InlineData("null", "", StoreType.None, null)]
    [InlineData(null, "", StoreType.None, null)]
    public void The_table_comes_from_the_resource_or_is_empty(string? json, string appId, StoreType store, string? token)
    {
        using var game = BarePlatform.Start();
        game.Host.ResourceOverrides[ConfigurationResource] = json == null ? null : Encoding.UTF8.GetBytes(json);

        Assert.Equal((appId, store, token), (AppID, storeType, PlatformContext.ConfigurationTable.appsflyer_sdk_token));
    }

    [Fact]
    public void The_frame_rate_is_sampled_and_touches_are_echoed_on_request()
    {
        using var game = BarePlatform.Start();
        Profile.SetUserLv(Profile.ECHO_INPUT | Profile.LOG_LOCAL);
        BarePlatform.Boot();

        // 101 frames of a twenty-fifth of a second each give the sample something to measure, and
        // the expected rate is 25.
        game.Host.Step(frames: 101, seconds: 1 / 25.0);
        Assert.Equal(25, Profile.FPS);
        Assert.Contains("EI] Began (360,640)", game.Play("press 0 0", "log"));
    }

    private static DisposeGuard Speak(string culture)
    {
        // The old culture is read before the guard is made, as the guard's first action replaces
        // it.
        var before = CultureInfo.CurrentCulture;
        return new DisposeGuard(() => CultureInfo.CurrentCulture = new CultureInfo(culture), () => CultureInfo.CurrentCulture = before);
    }
}
