using Lexiglade.Devtools;
using Q7RPlatform.Core;

namespace Lexiglade.Tests.Devtools;

/// <summary>Helpers for the tests of the testers' tools.</summary>
internal static class Testing
{
    /// <summary>Returns a tester's game on the home page, whose server has sheets.</summary>
    public static Game Tester(Action? before = null, params string[] arguments)
    {
        var game = Game.StartReturning(before: () =>
        {
            Run.Outside.Arguments = [Profile.TesterOption, .. arguments];
            Puzzle.Playing.SkipLessons();
            before?.Invoke();
        });
        game.Server.Settings.SheetId = "testers";
        game.Wait(1);
        return game;
    }

    public static string[] Sheet(this Game game, string name) => [.. game.Server.Operate(["sheet", name])];

    /// <summary>Has ten levels, and ends each play at once: those that it is told to win, as won.</summary>
    public sealed class QuickSolver(Func<int, bool>? winsPlay = null) : ISolverHandler, IPlayRecordHandler
    {
        public List<int> Played { get; } = [];

        public int GetLastLevelIndex() => 10;
        public string GetGoogleSheetId() => "book";
        public void StartLevel(int level) => Played.Add(level);
        public void StopSolver() { }

        public void StartSolver()
        {
            bool won = winsPlay?.Invoke(Played.Count) ?? false;
            SolverManager.Instance.OnLevelFinished(won, new SolverResult(Played[^1], won ? "won & <done>" : "lost", 9, Played.Count));
        }
    }
}
