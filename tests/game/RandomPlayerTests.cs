namespace Lexiglade.Tests;

/// <summary>All features together, under a player who does anything.</summary>
/// <remarks>For a long hunt, set <c>RANDOM_PLAYER</c> to the first seed, the number of seeds and the moves of each: "100 20 2000".</remarks>
public class RandomPlayerTests
{
    private static readonly int[] Levels = [1, 40, 600];

    public static TheoryData<int, int, int> Players()
    {
        int[] plan = [.. (Environment.GetEnvironmentVariable("RANDOM_PLAYER") ?? "0 3 200").Split(' ').Select(int.Parse)];
        return [.. Enumerable.Range(plan[0], plan[1]).Select(seed => (seed, Levels[seed % Levels.Length], plan[2]))];
    }

    [Theory]
    [MemberData(nameof(Players))]
    public void Whatever_a_player_does_nothing_fails_and_nothing_is_lost(int seed, int level, int moves)
    {
        using var game = level == 1 ? Game.StartNew(dailies: true) : Game.StartReturning(level, coins: 2000, dailies: true);
        var player = new RandomPlayer(game, seed);

        player.Play(moves);

        Assert.True(!player.Faults.Any(), string.Join('\n', player.Faults));
        Assert.True(player.ButtonsTried.Count > 10, $"The player got no further than {string.Join(' ', player.ButtonsTried)}.");
    }
}
