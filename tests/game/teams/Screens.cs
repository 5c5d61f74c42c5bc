using Q7RModule.Quokka;
using Q7RPlatform.Covey;
using Q7RPlatform.Covey.UI;

namespace Lexiglade.Tests.Teams;

/// <summary>Short ways to the team screens and through them.</summary>
internal static class Screens
{
    public static TeamDBController Controller => TeamDBController.Instance;
    public static string? TopPopup => PopupManager.CurrentPopup?.GetName();

    /// <summary>The words of the newest notice on the screen, if there is one.</summary>
    public static string? Notice =>
        SceneObject.FindAll<MessageBoxAnim>().LastOrDefault(box => box.IsRunning)?.Owner.GetBelow<Text>()!.Value;

    extension(Game game)
    {
        /// <summary>From the home page to the team tab, as a player who has a name.</summary>
        public Game AtTeams(string? name = "Robin")
        {
            game.Until(() => Controller.IsSocketConnected);
            if (name != null)
                game.Await(Controller.ChangeNameAsync(name));
            game.Play("tap Tabs/Covey", "wait .5");
            return game;
        }

        /// <summary>Founds a team, and returns its id.</summary>
        public string Found(string name = "Fern Friends", bool isClosed = false, int minLevel = 0)
        {
            game.Enter();
            string id = game.Await(Controller.CreateMyTeamAsync(name, "", 0, minLevel, isClosed)).data.UId;
            game.Wait(.5);
            return id;
        }

        public Game Joined(string teamId)
        {
            game.Enter();
            game.Await(Controller.JoinTeamAsync(teamId, ""));
            game.Wait(.5);
            return game;
        }

        /// <summary>For a test that makes the team server fail: its client's error lines are expected, and no others.</summary>
        public void TakeFailures() => Assert.All(game.TakeErrors(), line => Assert.Contains("Q7RTeamServerConnector", line));

        public void TapMember(string name)
        {
            game.Enter();
            var row = SceneObject.FindAll<TeamMemberListItem>()
                .Single(item => item.IsRunning && item.Name != "Row" && item.Owner.Find("Name")!.Get<Text>()!.Value == name);
            var at = HeadlessHost.CenterOf(row.Owner);
            game.Play(FormattableString.Invariant($"tap {at.X - 360} {at.Y - 640}"), "wait .3");
        }
    }
}
