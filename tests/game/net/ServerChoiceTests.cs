/*
 * Checks which server addresses are accepted and what follows the player from one server to
 * another. The server is chosen by the --server argument, which the tests set before a start or
 * restart, since the game takes it up there. Accounts and server decisions belong to one server,
 * while progress such as coins goes along. The last test runs two players in one script to show
 * what they share.
 */
using Corvella.Promotion;
using Lexiglade.Accounts;
using Lexiglade.Device;
using Lexiglade.Net;
using Q7RPlatform.Core;

namespace Lexiglade.Tests;

/// <summary>Which server the game uses, and what the player keeps when that changes.</summary>
public class ServerChoiceTests
{
    [Theory]
    [InlineData("https://example.org/lexiglade/", "safe")]
    [InlineData("http://localhost:7420", "safe")]
    [InlineData("http://[::1]:7420", "safe")]
    [InlineData("http://192.168.1.20:7420", "exposed")]
    [InlineData("http://172.31.0.1", "exposed")]
    [InlineData("http://[fd00::1]", "exposed")]
    [InlineData("http://172.32.0.1", "refused")]
    [InlineData("http://example.org", "refused")]
    [InlineData("http://127.0.0.1.example.org", "refused")]
    [InlineData("http://127.0.0.1@example.org", "refused")]
    [InlineData("https://example.org/?a=b", "refused")]
    [InlineData("example.org:7420", "refused")]
    public void Plain_http_stays_close_by(string address, string verdict) => Assert.Equal(verdict,
        ServerAddress.Complaint(address) != null ? "refused" : ServerAddress.Exposes(address) ? "exposed" : "safe");

    [Fact]
    public void Each_server_keeps_its_own_account_and_progress_goes_along()
    {
        // The mark is stored before the start; it stands for data that must stay with the home
        // server.
        using var game = Game.StartReturning(coins: 777, before: () => Preferences.Set("TRANSFERRA_LAST_UPDATED_AT", "at home"));
        string? atHome = OrrinHelper.UserId;
        Assert.DoesNotContain("time", game.Play("requests"), StringComparison.OrdinalIgnoreCase);

        string asked = MoveTo("--server", "https://friends.test/");
        string? away = OrrinHelper.UserId;
        // No login is tried on the new server, because the player has no account there yet.
        Assert.DoesNotContain("/account/Login", asked);
        Assert.Contains("GET /getTime 200", asked);
        Assert.True(ServerTime.Instance.IsValidServerTime);
        Assert.NotEqual(atHome, away);
        Assert.False(Preferences.Has("TRANSFERRA_LAST_UPDATED_AT"));
        Assert.Contains("777", Preferences.Get("wallet_inventory", ""));

        ServerEntries.Empty();
        MoveTo();
        // Back home, the old account and its mark return together.
        Assert.Equal((atHome, "at home"), (OrrinHelper.UserId, Preferences.Get("TRANSFERRA_LAST_UPDATED_AT", "")));
        MoveTo("--server", "https://friends.test");
        // The list includes null, so this also rules out having no account at all.
        Assert.DoesNotContain(OrrinHelper.UserId, new[] { null, atHome, away });

        string MoveTo(params string[] arguments)
        {
            game.Outside.Arguments = arguments;
            game.Kill();
            return game.UntilFirstPage().Play("wait 1", "requests");
        }
    }

    [Theory]
    [InlineData("", "Friends", "Only players on this computer", "covers only this computer", "a second copy")]
    [InlineData("--server https://friends.test", "Found", "Be the first", "everyone on your server", "levels\nand coins safe")]
    public void The_game_promises_other_players_and_a_safe_copy_only_on_a_server_that_others_reach(
        string arguments, string largeButton, string teams, string leaders, string copy)
    {
        // Splitting an empty text gives one empty argument, not none, and the game has to treat
        // that as no server.
        using var game = Game.StartReturning(before: () => Run.Outside.Arguments = arguments.Split(' '));
        game.Play("tap Tabs/Tallyboard", "until Table/Alone", "text Table/Alone", $"expect {leaders}");
        Assert.Contains(copy, game.Play("popup SyncDataPopup", "wait 1", "text SyncDataPopup"));

        game.Play("key escape", "wait 1", "tap Tabs/Covey", "until JoinView/Invitation", "wait .5", "text Invitation", $"expect {teams}");
        game.Play($"tap Invitation/{largeButton}", "wait 1");
        // The large button opens the help sheet only where no other players can reach the server.
        Assert.Equal(arguments == "", game.Play("tree").Contains("HelpSheet"));
    }

    [Fact]
    public void What_a_friends_server_decides_holds_only_there()
    {
        using var game = Game.StartReturning();
        game.Outside.Arguments = ["--server", "https://friends.test"];
        game.Server.Settings.Country = "FR";
        game.Server.Settings.RemoteConfig["promotion"] = """{"interstitialTriggerLevel":300,"rewardDailyLimit":1}""";
        Assert.Equal(("FR", 300, 1), Start());

        game.Outside.Arguments = [];
        // Without the argument the country and both limits are back at their former values, so
        // nothing of the other server's was kept.
        Assert.Equal(("ZZ", 10, 10), Start());

        (string, int, int) Start()
        {
            game.Restart();
            game.UntilFirstPage().Wait(1);
            return (Profile.UserCountry, AdManager.Instance.InterstitialTriggerLevel, AdManager.Instance.RewardDailyLimit);
        }
    }

    [Fact]
    public void Players_of_one_script_have_a_store_and_a_line_each_and_one_time()
    {
        using var game = Game.Prepare();
        // The failure is set while the second player is active and hits only that line; the first
        // player's account request succeeds.
        game.Play("player ann", "prefs mine = 1", "wait 3", "player bob", "net fail 500 /account", "wait 3");
        Assert.Contains("POST /account/CreateId 500", game.Play("requests"));
        Assert.False(Preferences.Has("mine"));
        // One user on the server: the second player's account was never created.
        Assert.Single(game.Play("server players").Split('\n'), line => line.StartsWith("USER", StringComparison.Ordinal));

        game.Play("player ann");
        // The two waits of three seconds add up to 6 on the first player's clock, so time also
        // passes for the player who is not active.
        Assert.Equal((1, 6), (Preferences.Get("mine", 0), (int)Run.Clock.UnscaledTime));
        Assert.Contains("POST /account/CreateId 200", game.Play("requests"));
    }
}
