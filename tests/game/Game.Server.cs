using Lexiglade.Play;
using Lexiglade.Puzzle;
using Lexiglade.Server;

namespace Lexiglade.Tests;

// The real server that every game has, and further players on it.
public partial class Game
{
    public Backend Server => Net.Server;
    public ScriptedNet Net => player.Net;

    /// <summary>Starts one more device, on the same server and time. It ends with the first game.</summary>
    public Game Join(string name, Action? before = null)
    {
        var other = new Game(this, name);
        other.Host.BeforeStart = before;
        other.Host.Start();
        other.Host.BeforeStart = null;
        return other;
    }

    /// <summary>Adds a player like that of <see cref="StartReturning"/>, on the home page.</summary>
    public Game JoinReturning(string name, int level = 2, int coins = RoreZururo.StartingCoins, Action? before = null) =>
        Join(name, () =>
        {
            DailyCommands.PutTodayBehind();
            StoreReturningPlayer(level, coins);
            before?.Invoke();
        }).UntilFirstPage();

    /// <summary>Makes all static classes use this player's run. Stepping and playing do so too.</summary>
    public Game Enter()
    {
        Host.Run.Enter();
        return this;
    }
}
