using Lexiglade.Rewards;
using Lexiglade.Shell;
using Lexiglade.Tests.Accounts;
using Q7RPlatform.GildmoreRush.Template;

namespace Lexiglade.Tests;

/// <summary>All features together, under a player who does anything.</summary>
/// <remarks>For a long hunt, set <c>RANDOM_PLAYER</c> to the first seed, the number of seeds and the moves of each: "100 20 2000".</remarks>
public class RandomPlayerTests
{
    private static readonly int[] Levels = [1, 40, 304, 33];

    private static readonly string[] Days =
    [
        "2026-03-10T12:00", "2026-03-14T12:00", // a Tuesday, a Saturday
        "2026-02-02T12:00", "2026-12-14T12:00", "2026-04-04T12:00", "2026-10-23T12:00", // in the four seasons
        "2024-07-06T12:00", // in a week of the league
    ];

    public static TheoryData<int, int, int> Players()
    {
        int[] plan = [.. (Environment.GetEnvironmentVariable("RANDOM_PLAYER") ?? "0 3 120").Split(' ').Select(int.Parse)];
        return [.. Enumerable.Range(plan[0], plan[1]).Select(seed => (seed, Levels[seed % Levels.Length], plan[2]))];
    }

    [Theory]
    [MemberData(nameof(Players))]
    public void Whatever_a_player_does_nothing_fails_and_nothing_is_lost(int seed, int level, int moves)
    {
        string at = Days[seed % Days.Length];
        int coins = seed % 3 == 0 ? 30 : 2000;
        using var game = level == 1 ? Game.StartNew(at, dailies: true) : Game.StartReturning(level, coins, at, ForgetTheHints, dailies: true);
        var founder = FoundATeamBeside(game);

        // Sometimes both devices have the same account.
        if (seed % 5 < 3)
            founder.SignInAs(seed % 5 == 0 ? "wren" : "robin");

        // The founder's game would only cost time until the player changes to that device.
        founder.Host.Run.Close();
        game.Enter();
        if (seed % 5 < 3)
            game.SignInAs("robin");

        if (seed % Days.Length > 1)
            game.Play(seed % 2 == 0 ? "season SEQUENCE" : "season DAILY", "restart");

        if (level > 1 && seed % 4 == 1)
            game.Play("open weekend");

        if (level > 40)
            game.Await(GildmoreRushHelper.Join());

        var player = new RandomPlayer(game, seed);

        player.Play(moves);
        TestContext.Current.TestOutputHelper?.WriteLine($"Seed {seed}, level {level}: {string.Join(", ", player.ScreensMet)}");
        TestContext.Current.TestOutputHelper?.WriteLine($"Tried: {string.Join(", ", player.Tries)}");

        Assert.True(!player.Faults.Any(), string.Join('\n', player.Faults));
        Assert.True(player.ButtonsTried.Count > 10, $"The player got no further than {string.Join(' ', player.ButtonsTried)}.");
    }

    // Makes the hints that come only once come again.
    private static void ForgetTheHints()
    {
        foreach (string key in (string[])[SendRewardPopup.StateKey, "DAILYPUZZLE_TUTORIAL_STATE", CoveyPage.TutorialKey])
            Preferences.Delete(key);
    }

    // Founds a team that the player can look at and join.
    private static Game FoundATeamBeside(Game game)
    {
        var founder = game.JoinReturning("ada", level: 3);
        founder.Play(
            "wait 2", "tap Tabs/Covey", "until JoinView/Invitation", "wait .3", "tap Invitation/Found", "wait .3", "tap Form/Name",
            "type Fern Friends", "tap CreateView/Create", "until InputNamePopup", "wait .5", "type Ada", "key enter", "until Group/Header");
        return founder;
    }
}
