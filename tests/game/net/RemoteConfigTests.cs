/*
 * Checks where a config value comes from, when a fetch goes out, how bad replies end and how
 * values are parsed. Values pass through two steps: a fetch brings them in and an activation puts
 * them in force. A server value goes before a default, and a default before the static empty
 * value. The tests with a full game use what its start has already fetched; the others answer
 * through a scripted peer.
 */
using System.Globalization;
using Corvella.Promotion;
using Lexiglade.Net;
using Q7RPlatform.Core;

namespace Lexiglade.Tests;

public sealed class RemoteConfigTests
{
    /// <summary>
    /// A property, so that code after a restart asks for the instance again and holds none from
    /// before.
    /// </summary>
    private static Q7VXRemoteConfig Client => Q7VXRemoteConfig.GetInstance();

    [Fact]
    public void The_servers_values_replace_the_defaults_at_the_start_and_a_later_default_changes_nothing()
    {
        using var game = Game.StartReturning();
        Assert.Equal(new ConfigValue(ValueSource.DefaultValue, "10"), Client.GetValue("SkipInterstitialLevel"));

        game.Server.Settings.RemoteConfig["SkipInterstitialLevel"] = "25";
        game.Restart();
        game.UntilFirstPage();
        // Defaults only fill names that have none yet: "other" keeps "first", and the server's 25
        // is not touched by the 1.
        Client.SetDefaults(new Dictionary<string, string> { ["SkipInterstitialLevel"] = "1", ["other"] = "first" });
        Client.SetDefaults(new Dictionary<string, string> { ["other"] = "second" });

        Assert.Equal(new ConfigValue(ValueSource.RemoteValue, "25"), Client.GetValue("SkipInterstitialLevel"));
        Assert.Equal("first", Client.GetValue("other").StringValue);
        // An unknown name gives an empty text with its own source, neither null nor an exception.
        Assert.Equal(new ConfigValue(ValueSource.StaticValue, ""), Client.GetValue("unknown"));
    }

    [Theory]
    [InlineData("offline")]
    [InlineData("net fail 503")]
    public void What_the_server_decides_comes_later_when_the_start_missed_it(string trouble)
    {
        using var game = Game.StartReturning();
        game.Server.Settings.RemoteConfig["promotion"] = """{"interstitialTriggerLevel":300,"rewardDailyLimit":1}""";
        game.Play($"server flags {Profile.VID} {Profile.DEFAULT_USER_LV | 1024}", trouble, "restart");
        game.UntilFirstPage().Wait(9);
        // Makes sure that the start really missed the values; otherwise the wait below would prove
        // nothing.
        Assert.NotEqual(300, AdManager.Instance.InterstitialTriggerLevel);

        game.Play("online", "net ok");
        // Both the config and the flag word have to arrive without another restart.
        game.Until(() => AdManager.Instance.InterstitialTriggerLevel == 300 && (Profile.UserLv & 1024) != 0, 30);
    }

    [Fact]
    public void A_fetch_is_refused_while_the_last_is_fresh_then_while_it_is_throttled_and_then_goes_out()
    {
        using var game = Game.StartReturning(at: "2026-03-10T12:00");
        // Takes away the requests of the start, so that the later look at the list sees only those
        // made here.
        game.Net.TakeRequests();
        // The fetch made at the start is still fresh, so nothing new is activated and the status
        // stays Success.
        Assert.False(game.Await(Client.FetchAndActivateAsync()));
        Assert.Equal(LastFetchStatus.Success, Client.Info.LastFetchStatus);

        // A maximum age of zero rules out freshness as the reason, which leaves the throttle to
        // refuse the fetch.
        Assert.False(game.Await(Client.FetchAsync(TimeSpan.Zero)));
        Assert.Equal((FetchFailureReason.Throttled, null), (Client.Info.LastFetchFailureReason, Client.Info.Data));
        Assert.DoesNotContain(game.Net.TakeRequests(), request => request.Contains("getConfig"));

        game.SetClock("2026-03-10T13:01");
        // An hour and a minute later a fetch may go out again. Of two asked for at once the first
        // succeeds and the second is refused.
        var (first, second) = (Client.FetchAsync(TimeSpan.Zero), Client.FetchAsync(TimeSpan.Zero));
        Assert.Equal((true, true, false), (game.Await(Client.ActivateAsync()), game.Await(first), game.Await(second)));
    }

    /// <summary>
    /// The rows are an empty body, broken JSON, a JSON null, a refusal, a success without data, a
    /// name given twice and an empty entry.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{broken")]
    [InlineData("null")]
    [InlineData("""{"result":"failure","reason":"no"}""")]
    [InlineData("""{"result":"success"}""")]
    [InlineData("""{"result":"success","data":[{"name":"a","value":"1"},{"name":"a","value":"2"}]}""")]
    [InlineData("""{"result":"success","data":[null]}""")]
    public void A_reply_that_will_not_do_is_a_logged_failure(string reply)
    {
        using var game = Game.Start(app: new App());
        game.Outside.Peer = (_, _) => Task.FromResult(new HttpResponseMessage { Content = new StringContent(reply) });
        Client.CustomPlatformString = "test";

        Assert.False(game.Await(Client.FetchAndActivateAsync()));
        Assert.Equal(
            (LastFetchStatus.Failure, FetchFailureReason.Error),
            (Client.Info.LastFetchStatus, Client.Info.LastFetchFailureReason));
        Assert.Contains(game.TakeErrors(), line => line.Contains("GetFetchAsync::Fetch Failed with"));
    }

    [Fact]
    public void Numbers_read_the_same_in_every_culture_and_a_wrong_kind_is_reported()
    {
        using var game = Game.Start(app: new App());
        // In German the dot separates thousands, so parsing by the current culture would read
        // "0.5" as 5.
        CultureInfo.CurrentCulture = new CultureInfo("de-DE");
        var half = new ConfigValue(ValueSource.RemoteValue, "0.5");

        Assert.Equal((.5, true), (half.DoubleValue, new ConfigValue(default, " True ").BoolValue));
        // A fraction is no long: the result is 0 and one error names the text and the wanted type.
        Assert.Equal(0, half.LongValue);
        Assert.Contains("Failed_to_parse_0.5_as_long", Assert.Single(game.TakeErrors()));
    }
}
