/*
 * Starts a game in the weekly league and reaches into the server's rows for the league tests. A
 * test calls Start, may then set BestScore or add rivals, and calls Joined, which asks for the
 * ranking and waits until it is ready. AddRival and MyLeaf build paths under the week's groups,
 * and StoreLeaf and Leaf write and read the database by such a path.
 */
using Lexiglade.Events;
using Lexiglade.Puzzle;

namespace Lexiglade.Tests.Events;

/// <summary>A player on the home page in the time of the weekly league, who has had today's invitation.</summary>
internal static class League
{
    /// <summary>
    /// The default start, 2024-06-05, lies six weeks before 2024-07-17 of week 1221, which gives
    /// 1215; a start in another week would not match these paths.
    /// </summary>
    public const int Week = 1215, FirstGroup = 1_000_000;

    public static int BestScore
    {
        get => Root.Data.gameData.record.weekendBestScore;
        set => Root.Data.gameData.record.weekendBestScore = value;
    }

    public static Game Start(string at = "2024-06-05T12:00", Action? before = null)
    {
        // The invitation is declined first, so the given action can still change those
        // preferences; a null action adds nothing.
        var game = Game.StartReturning(level: 30, at: at, before: DeclineInvitation + before);
        game.Wait(1);
        return game;
    }

    public static void DeclineInvitation()
    {
        Preferences.Set("WEEKEND_LastDay", "01/01/2025 00:00:00");
        Preferences.Set("PLAYER_TUTORIAL_CLEAR", 1);
    }

    extension(Game game)
    {
        public Game Joined()
        {
            game.Enter();
            FirebaseRanking.CheckRanking();
            game.Until(() => FirebaseRanking.Initialized);
            game.Wait(.3);
            return game;
        }

        /// <summary>Puts a row of somebody else into the server's database.</summary>
        public void AddRival(string name, object score, int group = FirstGroup)
        {
            // The score goes in as raw JSON, so a malformed one such as [] can be stored; a slash
            // in the name would split the path.
            foreach (var (field, json) in new[] { ("score", $"{score}"), ("name", $"\"{name}\"") })
                game.StoreLeaf($"new_rankings/{Week}/groups/{group}/{name.Replace('/', '_')}/{field}", json);
        }

        public void StoreLeaf(string path, string json) =>
            game.Server.Data.Run("INSERT INTO hosted_leaves VALUES ($1, $2, 'rival')", path, json);

        public string? Leaf(string path) => game.Server.Data.Text("SELECT json FROM hosted_leaves WHERE path = $1", path);

        public string? MyLeaf(string field) =>
            game.Leaf($"new_rankings/{Week}/groups/{FirebaseRanking.GetGroupIndex()}/{FirebaseRanking.RankingId}/{field}");
    }
}
