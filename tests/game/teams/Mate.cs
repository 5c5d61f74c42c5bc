/*
 * Drives one player's TeamDBController in a run of their own, so that tests can let several
 * players act on one server. Start opens the first player's world and Meet joins another player to
 * it; both end in Connect, which brings the controller and its socket up. The controller is
 * reached through static state, so access goes through Teams, which first enters this player's
 * run. Do is the usual way to act: it awaits the operation and then lets game time pass.
 */
using Lexiglade.Accounts;
using Lexiglade.Puzzle;
using Lexiglade.Teams;
using Q7RPlatform.Covey;

namespace Lexiglade.Tests.Teams;

/// <summary>A player who uses the teams' controller without any screen. They begin in a level, away from the home page.</summary>
internal sealed class Mate
{
    /// <summary>
    /// Kept so that a restart initialises the controller with the same hooks; null means a new
    /// CoveyCustom at each connection.
    /// </summary>
    private readonly Covey? hooks;

    private Mate(Game game, string name, int level, Covey? hooks)
    {
        (Game, Name, this.hooks) = (game, name, hooks);
        if (level > 1)
            RoreZururo.AdvanceTo(level);

        Connect();
        Do(teams => teams.ChangeNameAsync(name));
    }

    public Game Game { get; }
    public string Name { get; }
    public string Id => Teams.MyData.UId;
    public string TeamId => Teams.TeamData.UId;
    public string[] Chat => [.. Teams.Chats.Select(message => message.Message)];

    /// <summary>The player's team controller. Reading this makes all static classes use this player's run.</summary>
    public TeamDBController Teams
    {
        // The run must be entered before Instance is read, or the controller of whichever player
        // acted last would be returned.
        get
        {
            Game.Enter();
            return TeamDBController.Instance;
        }
    }

    public static Mate Start(string name, int level = 1, Covey? hooks = null) => new(Game.StartNew(), name, level, hooks);

    public Mate Meet(string name, int level = 1, Covey? hooks = null) => new(Game.Join(name).UntilFirstPage(), name, level, hooks);

    /// <summary>Runs an operation, and gives its messages the time to reach the chat of everyone.</summary>
    public T Do<T>(Func<TeamDBController, Task<T>> operation)
    {
        // Teams is evaluated first, so the operation starts inside this player's run.
        var result = Game.Await(operation(Teams));
        Game.Wait(.4);
        return result;
    }

    public void Refresh() => Do(async teams =>
    {
        await teams.UpdateMyInfoAsync();
        return true;
    });

    public string Found(string name, bool isClosed = false, int minLevel = 0)
    {
        var (error, team) = Do(teams => teams.CreateMyTeamAsync(name, "We meet at dusk", 7, minLevel, isClosed));
        Assert.Equal(DBErrorCode.None, error);
        return team.UId;
    }

    public DBErrorCode Join(string teamId) => Do(teams => teams.JoinTeamAsync(teamId, "list")).error;
    public DBErrorCode Say(string text) => Do(teams => teams.SendNormalChatMessageAsync(text)).error;
    public ChatMessage Only(ChatType type) => Assert.Single(Teams.Chats, message => message.Type == type);

    /// <summary>
    /// No name is set again here, so a name seen after a restart was kept or fetched.
    /// </summary>
    public void Restart()
    {
        Game.Enter().Restart();
        Game.UntilFirstPage();
        Connect();
    }

    public void SetOnline(bool online)
    {
        Game.Outside.Online = online;
        Game.Until(() => Teams.IsConnected == online && Teams.IsSocketConnected == online);
        Game.Wait(.4);
    }

    /// <summary>
    /// The order matters: login, then hooks, then a valid team database, then the socket, and last
    /// a refresh that loads the player's team.
    /// </summary>
    private void Connect()
    {
        Game.Until(() => OrrinHelper.IsReady);
        Teams.Initialize(hooks ?? new CoveyCustom());
        Game.Until(() => Teams.IsTeamDBValid);
        Teams.ManuallyConnectSocketAsync().Forget();
        Game.Until(() => Teams.IsSocketConnected);
        Refresh();
    }
}
