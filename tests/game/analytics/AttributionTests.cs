/*
 * Checks what the game tells its attribution service: the order of calls at a start, install data,
 * the seventh day, consent, held events, ad revenue and ads for other games. A test prepares or
 * starts a Game, drives it with script lines or direct calls, and then reads the recorded calls
 * through Told or catches log lines and requests. Whatever must hold during the start, such as
 * configuration or a log handler, has to be in place before it, through the before callback or
 * between Game.Prepare and the start line.
 */
using Corvella.Promotion;
using Lexiglade.Analytics;
using Lexiglade.Device;
using Lexiglade.Tests.Puzzle;
using Q7RPlatform.Core;

namespace Lexiglade.Tests;

public sealed class AttributionTests
{
    /// <summary>
    /// Asks for the recorded calls anew at every read, so a test sees what was added since its last
    /// look.
    /// </summary>
    private static string[] Told => Calls.Of(Attribution.Service);

    [Fact]
    public void The_service_starts_in_order_keeps_its_id_and_calls_only_the_first_start_organic()
    {
        List<string> lines = [];
        using var game = Game.StartReturning(before: () =>
        {
            PlatformContext.ConfigurationTable.appsflyer_appid = "hush";
            // Attached before the start, because the later check for the secret value is only
            // worth something if the lines of the set-up were collected too.
            Debugger.OnSendAllowedLog += (_, line) => lines.Add(line);
        });
        string id = Attribution.Id;
        // Repeated calls are collapsed and only the first six different ones are compared, so
        // later calls do not matter here.
        Assert.Equal(
            [
                "init com.corvella.lexiglade", "ad revenue starts generic", "collects the consent string", $"start {id}",
                """didReceiveConversionData {"af_status":"Organic"}""", "uninstall token",
            ],
            Told.Distinct().Take(6));
        Assert.Equal(id, AnalyticsHelper.GetUserProperty("af_id", ANALYTICS_TYPE.JAVELIN));
        Assert.DoesNotContain(lines, line => line.Contains("hush"));

        // The second start must use the same id and must not deliver the organic result again.
        game.Restart();
        game.UntilFirstPage().Play("calls attribution", $"expect start {id}", "expect not Organic");
    }

    [Fact]
    public void What_led_to_the_install_goes_into_the_profile_and_into_every_event()
    {
        using var game = Game.Prepare();
        // The stored site id has no counterpart in the install line, so it shows that a stored
        // value survives while campaign and media source come from the install.
        game.Play("prefs AFSiteID = earlier", "install campaign=spring media_source=leaflet", "start", "wait 2");
        Assert.Equal(("spring", "earlier", "leaflet"), (Profile.Campaign, Profile.AFSiteID, Profile.MediaSource));
        AnalyticsHelper.LogEvent("probe");
        game.Play("wait 4", "server events", "expect c=spring af_siteid=earlier media_source=leaflet");
    }

    /// <summary>
    /// The rows bracket a window of one day: still closed at 11:59 on the 17th, open at 12:01, and
    /// closed again at 12:01 on the 18th.
    /// </summary>
    [Theory]
    [InlineData("2026-03-17T11:59", false)]
    [InlineData("2026-03-17T12:01", true)]
    [InlineData("2026-03-18T12:01", false)]
    public void The_seventh_day_is_reported(string at, bool isReported)
    {
        using var game = Game.StartReturning();
        game.Kill(at);
        game.UntilFirstPage();
        Assert.Equal(isReported, Told.Any(call => call.StartsWith("event af_d7 af_d7=1 ")));
        Assert.Equal(isReported, game.Events.Take().Contains("d7 v1=1"));
    }

    [Fact]
    public void A_withdrawn_consent_stops_the_service_for_the_run()
    {
        using var game = Game.StartReturning();
        // Consent is withdrawn and given again at once. Neither the new consent nor the event
        // logged later may add a call, so "stop" has to stay the last one.
        Platform.IsTargetingAdsAgreed = false;
        Platform.IsTargetingAdsAgreed = true;
        game.Step(5);
        AnalyticsHelper.LogEvent("probe", ANALYTICS_TYPE.APPSFLYER);
        Assert.Equal("stop", Told[^1]);
    }

    [Fact]
    public void The_newest_thousand_events_from_before_the_set_up_go_ahead_of_the_next()
    {
        using var game = Game.Start();
        // Raises 1001 events, held0 to held1000, which is one more than is kept. The oldest,
        // held0, is the one that must be missing below.
        for (int i = 0; i <= 1000; i++)
            AnalyticsHelper.LogEvent($"held{i}", ANALYTICS_TYPE.APPSFLYER);

        game.UntilFirstPage();
        List<string> sent = [];
        // One log line may hold several events, so it is split at the marker. The piece before the
        // first marker is no event and is skipped.
        Debugger.OnSendAllowedLog += (_, line) => sent.AddRange(line.Split("SendLogInternal::eventName:").Skip(1));
        AnalyticsHelper.LogEvent("next", ANALYTICS_TYPE.APPSFLYER);
        Assert.Equal([.. Enumerable.Range(1, 1000).Select(i => $"held{i}"), "next"], sent.Select(line => line.Split(',')[0]));
    }

    /// <summary>
    /// The payment of 2500000 counts as 2.5 USD and the cap of 1500 as 1.5. Only a
    /// PublisherProvided value with a readable answer is capped; if the cap request stalls, is lost
    /// or is garbled, the full 2.5 is reported.
    /// </summary>
    [Theory]
    [InlineData("Precise", "ok", "2.5")]
    [InlineData("PublisherProvided", "ok", "1.5")]
    [InlineData("PublisherProvided", "stall", "2.5")]
    [InlineData("PublisherProvided", "lose", "2.5")]
    [InlineData("PublisherProvided", "garble", "2.5")]
    public void What_a_video_earns_is_capped_only_on_the_publishers_word_and_counts_in_full(string precision, string net, string reported)
    {
        using var game = Game.StartReturning(level: 3, before: Playing.BePayer);
        game.Server.Settings.EcpmCaps["android/video/us"] = 1500;
        game.Play($"ads pay 2500000 {precision}", $"net {net} ecpm_cap", "wait 3");
        AdManager.Instance.ShowVideo("test", _ => { });
        game.Wait(3.5);

        string report = Assert.Single(Told, call => call.Contains("ad_unit_format=VIDEO"));
        Assert.Contains($" admob {reported} USD ad_status=ilrd ", report);
        // The uncapped amount travels along in its own parameter, and the player's totals below
        // use it as well, even in the row that reports 1.5.
        Assert.Contains("imp_level_revenue=2.5 ", report);
        Assert.Equal((2.5f, 2.5f, 1, 2.5f), (Platform.IAARevenue, Platform.LTV, Platform.IAARewardImp, Platform.IAARewardRevenue));
        Assert.Equal("2.5", AnalyticsHelper.GetUserProperty("iaa_reward_revenue", ANALYTICS_TYPE.APPSFLYER));
        // For a Precise value the cap is not even requested.
        Assert.Equal(precision != "Precise", game.Play("requests").Contains("ecpm_cap"));
    }

    [Theory]
    [InlineData("1234", false, "/seen/id1234?&advertising_id=VID&")]
    [InlineData("com.other", false, "/seen/com.other?&idfa=VID&")]
    [InlineData("1234", true, "/clicked/id1234?&")]
    public void Another_games_ad_is_reported_where_there_is_an_address(string appId, bool clicked, string begin)
    {
        using var game = Game.Prepare();
        // Replaces the configuration resource before the start, so that both addresses lead to the
        // local host.
        game.Host.ResourceOverrides["q7rmodule.configuration.json"] =
            [.. """{"AttributionImpressionUrl":"http://127.0.0.1/seen/","AttributionClickUrl":"http://127.0.0.1/clicked/"}"""u8];
        game.Play("start");
        List<string> asked = [];
        game.Outside.Peer = (request, _) =>
        {
            // The player's id differs between runs, so it is replaced by a fixed word that the
            // expected address can contain.
            asked.Add(request.RequestUri!.PathAndQuery.Replace(Profile.VID, "VID"));
            return Task.FromResult(new HttpResponseMessage());
        };
        Action<IDictionary<string, string>> send =
            clicked ? AppsFlyerCustomSender.SendCPClickEvent : AppsFlyerCustomSender.SendCPImpressionEvent;
        // Each call below gets its own copy, so whatever a sender adds to its dictionary cannot
        // reach the other call.
        var values = new Dictionary<string, string> { ["appid"] = appId, ["af_siteid"] = "s", ["af_ad"] = "a b", ["af_cost_value"] = "1" };
        send(new Dictionary<string, string>(values));
        send(new Dictionary<string, string>(values) { ["c"] = "c" });

        // Only one request is expected although two were sent off: the one without "c" asks
        // nothing. A numeric app id gets the prefix "id", while com.other is used as it is.
        Assert.Equal([$"{begin}af_siteid=s&af_ad=a%20b&af_cost_value=1&c=c&pid=corvella&af_cost_model=CPI&af_cost_currency=USD"], asked);
    }
}
