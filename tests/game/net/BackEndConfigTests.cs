/*
 * Starts a game with a given JSON text as its configuration resource and checks what settings each
 * service then gets. Start puts the resource in place before the host starts, and null stands for
 * a missing one. A faulty text gives null settings and a logged reason, not an exception.
 */
using System.Text;
using Q7VXConfig;
using Environment = Q7VXConfig.Environment;

namespace Lexiglade.Tests.Net;

public class BackEndConfigTests
{
    /// <summary>
    /// Only a member of an object, without outer braces, so that a test can set TargetEnv beside
    /// it.
    /// </summary>
    private const string Services = """
        "configs": { "staging": { "kavo": { "url": "s", "other": 1 } }, "production": { "kavo": { "url": "p", "timeOutSec": 3 } } }
        """;

    private static Game Start(string? json)
    {
        var game = Game.Prepare(app: new App());
        game.Host.ResourceOverrides["q7vx.configuration.json"] = json == null ? null : Encoding.UTF8.GetBytes(json);
        game.Host.Start();
        return game;
    }

    /// <summary>
    /// The name must match in case: "Production" falls back to staging, as the empty name does.
    /// Staging sets no timeOutSec, so the default 15 stays, and its extra "other" does not stop the
    /// reading.
    /// </summary>
    [Theory]
    [InlineData("production", "p", 3)]
    [InlineData("Production", "s", 15)]
    [InlineData("", "s", 15)]
    public void A_service_gets_the_target_environments_entry_over_its_defaults(string target, string url, int timeOut)
    {
        using var game = Start($$"""{ "TargetEnv": "{{target}}", {{Services}} }""");
        var settings = KavoConfig.Config;

        Assert.Equal((url, timeOut), (settings?.url, settings?.timeOutSec));
        Assert.Equal([ConfigKey.Kavo], ConfigManager.TargetServices!);
        Assert.Null(CoveyConfig.Config);
    }

    [Fact]
    public void Each_service_reads_its_own_entry_and_has_its_own_defaults()
    {
        using var game = Start("""
            { "configs": { "staging": { "orrin": { "loginUrl": "in" }, "covey": { "chatUrl": "chat" }, "remoteconfig": {} } } }
            """);

        Assert.Equal(("in", 15), (OrrinConfig.Config?.loginUrl, OrrinConfig.Config?.timeOutSec));
        Assert.Equal(("chat", 3), (CoveyConfig.Config?.chatUrl, CoveyConfig.Config?.timeOutSec));
        // An empty entry still gives settings, here with 0, while a service without an entry gets
        // null.
        Assert.Equal(0ul, RemoteConfigSettings.Config?.fetchTimeoutInMilliseconds);
    }

    [Fact]
    public void Settings_follow_a_change_of_environment()
    {
        using var game = Start($"{{ {Services} }}");
        Assert.Equal("s", KavoConfig.Config?.url);

        // The settings were already read once, so a value kept from staging would show here.
        ConfigManager.TargetEnvironment = Environment.Production;
        Assert.Equal("p", KavoConfig.Config?.url);
    }

    [Theory]
    [InlineData(null, "q7vx.configuration not found - ")]
    [InlineData("{ broken", "load q7vx.configuration fail")]
    [InlineData("{}", "------- not contains env key : staging")]
    [InlineData("""{ "configs": { "staging": 4 } }""", "fail load config // env : staging, key : kavo")]
    [InlineData("""{ "configs": { "staging": { "kavo": { "timeOutSec": "long" } } } }""", "fail load config // env : staging, key : kavo")]
    public void A_bad_resource_gives_no_settings_and_says_why(string? json, string complaint)
    {
        using var game = Start(json);

        Assert.Null(KavoConfig.Config);
        Assert.Contains(game.TakeErrors(), line => line.Replace('_', ' ').Contains(complaint));
    }
}
