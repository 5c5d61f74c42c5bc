/*
 * Runs the ad manager inside a started game and checks its configuration, its start and stop, and
 * the loading of its units. Each test opens its own game under using, changes the device, the
 * network or a stored file, lets game time pass, and then reads the manager's state or the
 * recorded events, calls and complaints. What must affect the first loads goes into the callback
 * given to Start, while a changed configuration or zone file takes a RestartWith.
 */
using Corvella.Promotion;
using Lexiglade.Device;
using Q7RPlatform.Core;
using static Lexiglade.Tests.Ads.AdStage;
using Configuration = Corvella.Promotion.Configuration;

namespace Lexiglade.Tests.Ads;

/// <summary>What the manager makes of its configuration, how it runs and stops, and how its units load.</summary>
public sealed class AdManagerTests
{
    private const string ConfigFile = "adconfig.android.json", ZoneFile = "InterstitialZone.json";

    /// <summary>
    /// Start leaves the manager running, so the first Run only complains. After Stop, modes 0 and
    /// 274 are refused and Running stays false, which shows that a refused mode does not half start
    /// the manager.
    /// </summary>
    [Fact]
    public void Only_a_sound_mode_runs_and_a_stopped_manager_runs_again()
    {
        using var game = Start();
        Assert.Equal(("success", 106), (AdManager.Config!.Validate(), AdManager.GetBannerHeightInPixel()));
        Manager.Run(AdManagerMode.Banner);
        Manager.Stop();
        game.Play("gone AdBanner .1");
        Manager.Run(0);
        Manager.Run(274);
        Assert.Equal(["AdManager.Run Already Running!", "0 is not AdType", "274 is not AdType"], game.TakeComplaints());
        Assert.False(Manager.Running);

        Manager.Run(AdManagerMode.Banner);
        game.Play("until AdBanner 1");
        // Running in banner mode alone makes neither a video nor a card possible. RunVideoAds adds
        // the videos afterwards without another Run.
        Assert.Equal((false, false), (Manager.IsPossibleToShowVideo(), Manager.IsPossibleToShowInterstitial(Zone, isEnter: false)));
        Manager.RunVideoAds().Forget();
        game.Until(Manager.IsPossibleToShowVideo, 1);

        // A hidden banner has to stay away for 125 seconds, so no timed reload may bring it back.
        // Only BannerReload does.
        Manager.HideBanner();
        game.Play("wait 125", "gone AdBanner 0");
        Manager.BannerReload();
        game.Play("until AdBanner 1");
    }

    [Fact]
    public void A_reload_that_is_asked_for_before_the_network_has_started_is_not_lost()
    {
        // Uses a bare App in place of Start, because the test must make the Install, Initialize,
        // Run and BannerReload calls itself with no game time between them.
        using var game = Game.Start(app: new App());
        AdMobMediationHelper.Install();
        Manager.Initialize(Configuration.LoadFromJson(Resources.Text(ConfigFile)));
        Manager.Run(AdManagerMode.Banner);
        Manager.BannerReload();
        game.Until(() => Manager.IsBannerVisible, 1);
        game.TakeLog();
    }

    [Theory]
    [InlineData(AdTrouble.NoFill, true)]
    [InlineData(AdTrouble.Down, false)]
    public void Failed_loads_are_tried_again_but_a_network_that_never_starts_loads_nothing(AdTrouble trouble, bool recovers)
    {
        // The trouble is set in the callback so that the very first loads meet it. With NoFill a
        // load is tried and logged as Fail; with Down no such line appears.
        using var game = Start(() => Trouble(trouble));
        Assert.Equal(recovers, game.Events.Take().Any(line => line.StartsWith("VideoLoadResult v1=AdMob v2=house-riddle-1 v3=Fail")));
        game.Play("ads ok", "wait 25");
        // Nothing is ready 25 seconds after the network recovers. At 25 + 6 = 31 the video and the
        // card are, and the banner follows by 31 + 90 = 121. After Down all three stay false,
        // although the network is ok again.
        Assert.Equal((false, false, false), Ready());
        game.Wait(6);
        Assert.Equal((recovers, recovers, false), Ready());
        game.Wait(90);
        Assert.Equal((recovers, recovers, recovers), Ready());

        static (bool, bool, bool) Ready() =>
            (Manager.IsPossibleToShowVideo(), Manager.IsPossibleToShowInterstitial(Zone, isEnter: false), Manager.IsBannerVisible);
    }

    /// <summary>
    /// With admob in any of the tested spellings, 2049 MB loads three videos at once, while 2048 MB
    /// still counts as little memory and starts with one. Another mediation loads one video
    /// whatever the memory, and the key NONE loads none.
    /// </summary>
    [Theory]
    [InlineData("ADMOB", "unit", 2049, 3, 3)]
    [InlineData("admob", "unit", 2048, 1, 3)] // one after the other
    [InlineData("house", "unit", 4096, 1, 1)]
    [InlineData("admob", "NONE", 4096, 0, 0)]
    public void The_mediation_and_the_memory_decide_how_many_videos_load(string mediation, string key, int memory, int atOnce, int inAll)
    {
        using var game = Start();
        game.Outside.Device = new Facts { MemoryMegabytes = memory };
        // Taking the events empties them, so Loads counts only what follows the restart, and its
        // second call only what came after the first.
        game.Events.Take();
        game.RestartWith(ConfigFile, $$"""{"mediation":"{{mediation}}","networks":0,"order":[{{VideoOrder(key: key)}}]}""");
        Assert.Equal(atOnce, Loads());
        game.Wait(11);
        Assert.Equal(inAll, atOnce + Loads());
        if (inAll < 3)
            return;

        // The next video takes over while the watched one loads again, and stays the current one.
        AskVideo();
        game.Play("wait .5", "key escape", "wait .5");
        // VideoInst is read again after Destroy, so the number 2 belongs to what the manager hands
        // out now and not to a reference kept from before.
        Manager.VideoInst!.Destroy();
        Assert.Equal(2, Manager.VideoInst!.videoNumber);

        int Loads() => game.Events.Take().Count(line => line.StartsWith("VideoLoadResult"));
    }

    /// <summary>
    /// A refusal gives npa=1 in DE and KR but not in US. A null row leaves the agreement unset, and
    /// in KR that gives 0, so no answer is not the same as a refusal.
    /// </summary>
    [Theory]
    [InlineData("US", false, "0")]
    [InlineData("DE", false, "1")]
    [InlineData("DE", true, "0")]
    [InlineData("KR", null, "0")]
    [InlineData("KR", false, "1")]
    [InlineData("KR", true, "0")]
    public void A_request_says_whether_ads_may_be_personal(string country, bool? agreed, string npa)
    {
        using var game = Start(() => Phone.Country = country);
        if (agreed is { } answer)
            Platform.IsTargetingAdsAgreed = answer;

        // The answer is set after the start, so a new banner request is needed to carry it.
        Manager.BannerReload();
        game.Play("wait .3", "ads", $"expect house-banner: showing; npa={npa}");
    }

    [Fact]
    public void A_phone_that_runs_out_of_memory_leaves_lines_in_the_log()
    {
        using var game = Start();
        Debugger.EnableLocalLog = true;
        game.Play("memory critical", "memory warning");
        // Each line is cut before " | Reserved" and after its last " :: ", which leaves the bare
        // message. TakeLast skips earlier lines, so these two must be the last ones logged.
        Assert.Equal(
            ["OnMemoryUsagedChanged : before - Unknown | after - Critical", "OnLowMemory"],
            game.TakeLog().Select(line => line.Text.Split(" | Reserved")[0].Split(" :: ")[^1]).TakeLast(2));
    }

    [Fact]
    public void Limited_data_use_is_asked_for_once_and_muting_reaches_the_network()
    {
        using var game = Start();
        Assert.Contains("[LDU] 0 0", Assert.Single(Calls.Of("audience")));
        Manager.SetAdsMuted(true);
        Assert.Equal(["Volume 0", "Muted True"], Calls.Of("ads")[^2..]);
        // The list is empty after a restart, so recorded calls do not carry over and the second
        // start made no audience call of its own.
        game.Restart();
        Assert.Empty(Calls.Of("audience"));
    }

    /// <summary>
    /// The rows cover no configuration, cut-off JSON, an array in place of an object, and an object
    /// whose parts have the wrong type. Each request must still get exactly one answer, as Single
    /// throws on none or two.
    /// </summary>
    [Theory]
    [InlineData(null, "Configurtaion is null")]
    [InlineData("{\"order\": [", "JsonSerializationException")]
    [InlineData("[]", "JsonSerializationException")]
    [InlineData("""{"order": [7, {"adType": "POSTER", "primaryKey": "k"}], "bannerSize": "3"}""", "POSTER is not AdType")]
    public void A_broken_configuration_leaves_a_game_without_ads(string? json, string complaint)
    {
        using var game = Start();
        game.RestartWith(ConfigFile, json);
        var (video, card) = (AskVideo(), AskCard());
        game.Wait(.1);
        Assert.Contains(game.TakeComplaints(), line => line.Contains(complaint));
        Assert.Equal((Video.Result.NOT_POSSIBLE_TO_SHOW, Interstitial.Result.NOT_POSSIBLE_TO_SHOW), (video.Single(), card.Single()));
        Assert.Null(HouseAds.ShownBanner);
    }

    [Theory]
    [InlineData("5", "\"8\"", 8, 0)]
    [InlineData("5", "\"ten\"", 5, 1)]
    public void The_last_readable_daily_limit_holds(string first, string second, int limit, int errors)
    {
        // The manager is not initialised here, so LoadFromJson itself sets RewardDailyLimit. The
        // text "8" is read as 8 and replaces 5; "ten" leaves 5 in place and logs one error.
        using var game = Game.Start(app: new App());
        var config = Configuration.LoadFromJson($$"""
            {"mediation":"Mix","networks":0,"order":[{{VideoOrder(first, "mix")}},{{VideoOrder(second, "other")}}]}
            """)!;
        Assert.Equal((limit, errors), (Manager.RewardDailyLimit, game.TakeErrors().Count));
        Assert.Equal((null, "Error: zoneList is null"), (config.GetZoneByCondition(Zone, isEnter: false), config.Validate()));
        // Validate reports a missing zone list before it looks at the orders. An empty list lets
        // it go on to the order whose network does not fit the mediation.
        config.zoneList = [];
        Assert.StartsWith("Error: Order AdType:VIDEO, Network:other, Mediation:mix ", config.Validate());
        Assert.Single(config.GetOrdersByFilter(AdManager.AdType.VIDEO, "mix")!);
        // A type without orders gives null and not an empty list, so callers have to check for it.
        Assert.Null(config.GetOrdersByFilter(AdManager.AdType.BANNER));
    }

    [Fact]
    public void The_zones_stay_as_stored_until_an_update_which_brings_those_of_the_country()
    {
        using var game = Start();
        game.RestartWith(ZoneFile, """[{"Name":"A","When":1,"Interval":1}]""");
        // The rewritten zone file is ignored while the version is unchanged. The later restart
        // under version 1.0.1 does read the US file.
        Assert.Equal("Zone (ClearPopup) When (OUT) Interval (1200)", $"{Assert.Single(AdManager.Config!.zoneList!)}");

        game.Outside.Device = new Facts { Version = "1.0.1" };
        game.RestartWith("InterstitialZone_US.json", """[{"Name":"B","When":1,"Interval":1},{"Name":"B","When":2,"Interval":2}]""");
        var config = AdManager.Config!;
        // Both zones are named B, and isEnter: false picks the one with When 2, hence the interval
        // 2. Names are matched by case, so "b" finds nothing.
        Assert.Equal((2, false), (config.GetZoneByCondition("B", isEnter: false)?.Interval, config.IsMatchCondition("b", isEnter: false)));
    }

    /// <summary>
    /// The limit goes into the JSON as it is, so a caller who wants a string must bring the quotes;
    /// network and key are quoted here.
    /// </summary>
    private static string VideoOrder(string limit = "10", string network = "house", string key = "unit") =>
        $$"""{"adNetwork":"{{network}}","adType":"VIDEO","primaryKey":"{{key}}","placementID":[],"dailyVideoViewLimit":{{limit}}}""";
}
