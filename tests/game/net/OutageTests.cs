/*
 * Starts the game while the device is online but its server fails, hangs, loses replies or answers
 * slowly. Each test sets the trouble first and then lets the game start, so the whole start runs
 * under it. The start must still come to an end, and the server's absence has to be logged as a
 * warning.
 */
using Lexiglade.Shell;
using Lexiglade.Tests.Accounts;

namespace Lexiglade.Tests;

/// <summary>A whole start with the device online and its server away.</summary>
public class OutageTests
{
    /// <summary>
    /// Each trouble is combined with each kind of player, which gives nine cases.
    /// </summary>
    public static MatrixTheoryData<string, string> Starts => new(["net fail 503", "net stall", "net lose"], ["new", "guest", "signed in"]);

    [Theory]
    [MemberData(nameof(Starts))]
    public void A_start_without_the_server_logs_warnings_and_no_error(string trouble, string player)
    {
        // A new player is only prepared, so that the very first start meets the trouble; the
        // others need one sound start before it.
        using var game = player == "new" ? Game.Prepare() : Game.StartReturning(level: 30, at: "2026-03-10T12:00");
        if (player == "signed in")
            Assert.Equal(Lexiglade.Accounts.LoginResult.Success, game.SignInAs("robin"));

        game.Play(trouble);
        game.Kill(at: "2026-03-12T12:00");
        game.Until(() => Director.InitEnd, 90);
        // The extra time lets requests that fail after the start write their log lines too.
        game.Wait(35);

        var log = game.TakeLog();
        Assert.Equal("", string.Join('\n', log.Where(line => line.Kind is LogKind.Error or LogKind.Exception)));
        Assert.Contains(log, line => line.Kind == LogKind.Warning && line.Text.Contains("getConfig"));
    }

    [Theory]
    [InlineData("net drip")]
    [InlineData("net delay 5")]
    public void A_slow_server_locks_the_player_out_no_longer_than_a_silent_one(string trouble)
    {
        using var game = Game.Prepare();
        // The script for a silent server is reused with another trouble, so a slow server is held
        // to the same limits.
        string script = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "scripts", "silent-server.play"));
        game.Play(script.Replace("net stall", trouble, StringComparison.Ordinal));
    }

    [Fact]
    public void A_server_that_goes_away_half_way_through_the_start_of_the_rankings_is_a_warning()
    {
        using var game = Game.StartReturning(level: 30);
        // Only this one request loses its reply; the rest of the start works.
        game.Play("net lose GetRankingDocuments", "kill", "wait 10");

        Assert.Contains(game.Host.LogLines, line => line.Kind == LogKind.Warning && line.Text.Contains("GetRankingDocuments fail"));
    }
}
