/*
 * Provides the starting points and helpers for the rush tests. Start and StartJoined bring a
 * player to the home page, and the extension methods on Game record scores, open the standings and
 * read the score the server holds. Rivals are created by Post, which hands calls straight to the
 * server object instead of playing them through the game.
 */
using System.Text;
using Lexiglade.Accounts;
using Lexiglade.Events;
using Lexiglade.Rankings;
using Lexiglade.Server;
using Lexiglade.Shell;
using Newtonsoft.Json.Linq;
using Q7RModule.Core;
using Q7RPlatform.Covey;
using Q7RPlatform.Gildmore;
using Q7RPlatform.GildmoreRush.Template;

namespace Lexiglade.Tests;

/// <summary>What the tests of the rush share. Its first season runs from Monday 9 March 2026, 08:00, for a week.</summary>
internal static class Rush
{
    public const int Level = 30;
    public const string End = "2026-03-16T08:00", AfterEnd = "2026-03-16T09:00";

    public static GildmoreRushManager Manager => GildmoreRushManager.Instance;
    /// <summary>
    /// Null until the player has joined.
    /// </summary>
    public static GildmoreMyData? Mine => GildmoreRushHelper.GetMyData();

    /// <summary>A player on the home page to whom the rush is open.</summary>
    public static Game Start(Action? before = null)
    {
        // Combined delegates run in order, so what the caller passes can replace the name set
        // here. A null adds nothing.
        var game = Game.StartReturning(Level, before: (() => Preferences.Set(Covey.DefaultUserNameKey, "Robin")) + before);
        return game.AtHome();
    }

    /// <summary>
    /// The join is asserted here, so a failed one stops a test at its setup instead of showing up
    /// later as a wrong score.
    /// </summary>
    public static Game StartJoined()
    {
        var game = Start();
        Assert.Equal(JoinResultType.Success, game.Await(GildmoreRushHelper.Join()));
        return game;
    }

    extension(Game game)
    {
        public Game AtHome()
        {
            game.UntilFirstPage().PopupsDismissedWithin(1.5);
            return game;
        }

        /// <summary>Records a score as a finished weekend game does.</summary>
        public void Score(int score)
        {
            Home.Page.StartRoutine(WeekendScore.Record(score));
            // The screen is locked while the score is being recorded. With a slow or silent server
            // that can last, hence the limit of 30 seconds.
            game.Until(() => !ScreenLock.IsLock, 30);
            game.Wait(.3);
        }

        public void OpenStandings() => game.Play("tap RushPlate/Rush", "until RushPopup", "wait 0.6");

        public void UntilBare() => game.Until(() => PopupUtility.IsNoPopup && !ScreenLock.IsLock);

        /// <summary>Adds another player to the season, on the server only.</summary>
        public void Rival(string name, int score, string? team = null)
        {
            // A new account is made for each rival, and its session serves as the key of the calls
            // that follow. The season must be registered before a score is submitted. The tier is
            // fixed at 1, so the rival meets players of that tier.
            string key = $"{Post(game, "/account/CreateId", "", new { })["session"]}";
            var body = new { deviceId = "device", rankingId = "rush", tier = "1", name, score };
            Post(game, "/rankings/Register", key, body);
            Post(game, "/rankings/Submit", key, body);
            var metaData = new { badgeIndex = $"{score % 95}" };
            if (team != null)
                Post(game, "/teams/create", key, new { userName = name, country = "US", name = team, type = "Open", metaData });
        }

        /// <summary>The player's score as the server has it.</summary>
        public long Counted() => game.Server.Data.Number(
            "SELECT score FROM ranking_entries WHERE account = $1 AND NOT confirmed", OrrinHelper.UserId);
    }

    private static JObject Post(Game game, string path, string key, object body)
    {
        var headers = new Dictionary<string, string> { ["apiKey"] = key };
        var call = new Call("POST", new Uri($"http://test{path}"), headers, Encoding.UTF8.GetBytes(Json.Write(body)));
        var reply = JObject.Parse(game.Await(game.Server.Answer(call)).Text);
        // A rival that could not be created would otherwise surface as a puzzling rank much later.
        Assert.Equal("success", $"{reply["result"]}");
        return reply;
    }
}
