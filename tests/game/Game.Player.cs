using Lexiglade.Puzzle;
using Lexiglade.Shell;
using Q7RPlatform.Core;
using Tessel;

namespace Lexiglade.Tests;

// Starts the game for a new or a returning player. Today's gift and mission are already done at every start, unless a test asks for the
// "dailies".
public partial class Game
{
    private bool skipsDailies;

    /// <summary>A new player, in level 1 with the starting coins.</summary>
    public static Game StartNew(string? at = null, Action? before = null, bool dailies = false)
    {
        var game = Start(at, (dailies ? null : (Action)Lexiglade.Play.DailyCommands.PutTodayBehind) + before);
        game.skipsDailies = !dailies;
        return game.UntilFirstPage();
    }

    /// <summary>A returning player on the home page, who has cleared all earlier levels and seen the page's hints.</summary>
    /// <param name="before">Runs after everything else was stored, so it can change any of it.</param>
    public static Game StartReturning(
        int level = 2, int coins = RoreZururo.StartingCoins, string? at = null, Action? before = null, bool dailies = false) =>
        StartNew(at, (() => StoreReturningPlayer(level, coins)) + before, dailies);

    /// <summary>Runs frames until the first page takes clicks. Also call this after a restart or a kill.</summary>
    public Game UntilFirstPage()
    {
        Until(() => Director.InitEnd && !TZLPageManager.IsPlayingTransition);
        return this;
    }

    private static void StoreReturningPlayer(int level, int coins)
    {
        Preferences.Set("lastPlayed", SafeConvertUtil.DateTimeToString(Run.Clock.UtcNow.AddHours(-1)));
        Preferences.Set("wallet_inventory", $"[\"coin\", {coins}]");
        Preferences.Set("SORRYREWARD_STATE", "DONE");
        Lexiglade.Play.DailyCommands.SkipFirstHints();
        Root.SetPostfix(Director.MasterDataSet);
        RoreZururo.AdvanceTo(level);
    }
}
