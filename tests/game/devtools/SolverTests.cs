/*
 * Tests the solver manager, which turns a list of levels into a run of plays and writes a row per
 * play to a sheet. A handler is set first, then StartSolver begins the run and asks the handler
 * for one level at a time; OnLevelFinished reports a result and moves the run on. QuickSolver
 * plays by itself, while Swiper leaves the playing and reporting to the test. The manager is a
 * singleton, so tests also check that a stopped or failed run leaves nothing over for the next.
 */
using Lexiglade.Devtools;
using Lexiglade.Puzzle;
using static Lexiglade.Tests.Devtools.Testing;

namespace Lexiglade.Tests.Devtools;

public sealed class SolverTests
{
    private static SolverManager Solver => SolverManager.Instance;

    [Fact]
    public void A_list_names_levels_and_ranges()
    {
        using var game = Tester();
        // The open end of 9- is filled in from the solver's last level, here 10, and x is passed
        // over.
        Assert.Equal([3, 5, 6, 7, 9, 10], Solve(game, new("", "3,5-7,x,9-")));
        // An open start means level 1. 7-7 is one level, 5-4 names none, and 7 may come twice
        // because repeats are kept.
        Assert.Equal([1, 2, 3, 4, 7, 7], Solve(game, new("", "-4,7-7,5-4,7")));
        var drawn = Solve(game, new("", "1-", randomMode: true, randomModeCount: 4));
        Assert.Equal(4, drawn.Distinct().Count());
        // Four different levels that are not simply the first four show that they were drawn from
        // the whole range.
        Assert.NotEqual([1, 2, 3, 4], drawn);
        Assert.Throws<FormatException>(() => Solve(game, new("", "5-3")));
        // A range this long must fail as a format error, and the check after it shows that no run
        // was left active.
        Assert.Throws<FormatException>(() => Solve(game, new("", "1-2000000000")));
        Assert.False(Solver.IsActive);
        Assert.DoesNotContain("macros", game.Play("requests"));
    }

    [Fact]
    public void A_win_may_move_on_early_and_a_later_run_writes_below()
    {
        using var game = Tester();
        // The plays are counted over the whole run. Play 2 wins, so level 1 ends after two of its
        // three plays, while level 2 has no win and gets all three.
        Assert.Equal([1, 1, 2, 2, 2], Solve(game, new("s", "1-2", advanceAfterWinning: true, playCount: 3), play => play == 2));
        // Rows now go out after every two levels: levels 3 and 4 with three plays each make the
        // block of six, and level 5 the block of three.
        Solver.SendLogLevelCount = 2;
        game.Play("requests");
        Solve(game, new("s", "3-5", playCount: 3));

        // Two to find the last row, a block of six and one of three.
        Assert.Equal(4, game.Play("requests").Split('\n').Count(line => line.Contains("macros")));
        // Five rows from the first run stand above nine from the second, so the later run neither
        // overwrote rows nor left a gap.
        Assert.Equal("11222333444555", string.Concat(game.Sheet("s").Skip(1).Select(row => row[0])));
    }

    [Fact]
    public void A_row_is_built_when_its_play_ends()
    {
        using var game = Tester();
        Solver.SetSolverHandler(new Swiper());
        Solver.StartSolver(new("s", "1", playCount: 2));
        for (int play = 0; play < 2; play++)
        {
            game.Wait(1);
            // Both results are alike, so the different numbers in the fourth column come from what
            // the game held when each play ended. Building the rows together at the end would give
            // the same number twice.
            Solver.OnLevelFinished(false, new Match3SolverResult());
        }

        game.Wait(1);
        Assert.Equal(["2", "3"], game.Sheet("s").Skip(1).Select(row => row.Split(" | ")[3]));
    }

    [Fact]
    public void A_stopped_run_starts_no_further_play_and_leaves_no_count()
    {
        using var game = Tester();
        var solver = new QuickSolver();
        Solver.SetSolverHandler(solver);
        Solver.StartSolver(new("", "1-", playCount: 2));
        // The first level has already begun when the run is stopped, so it is noted once and its
        // second play never starts.
        Solver.StopSolver();
        game.Wait(1);
        Assert.Equal([1], solver.Played);
        // A play count left from the stopped run would cost level 4 one of its two plays.
        Assert.Equal([4, 4], Solve(game, new("", "4", playCount: 2)));
    }

    [Fact]
    public void Rows_are_not_written_blindly_when_the_sheet_could_not_be_looked_at()
    {
        using var game = Tester();
        Solve(game, new("s", "1"));
        game.Play("net fail 500 macros");
        Solver.StartSolver(new("s", "2-9"));
        // The network works again before the wait, so a write would succeed. None may be tried,
        // because without the last row known it could land on row 1's data.
        game.Play("net ok", "wait 1");
        Assert.Single(game.TakeErrors());
        Assert.StartsWith("1 |", Assert.Single(game.Sheet("s").Skip(1)));
    }

    [Fact]
    public void A_solver_plays_real_levels_from_the_pad_into_a_sheet()
    {
        using var game = Tester();
        var solver = new Swiper();
        Solver.SetSolverHandler(solver);
        // Swiper names 3 as the last level, so 2- means levels 2 and 3.
        game.Play("ads nocards", "right 0 0 0.6", "tap Tabs/Solver", "tap Levels", "key ctrl+a", "type 2-", "tap Solve");
        // The line break added at the end lets the search match a whole last line too. Solve must
        // be missing while a run is active, and it is back once the run has ended.
        Assert.DoesNotContain("/Solve\n", game.Play("buttons") + "\n", StringComparison.Ordinal);
        game.Play("key escape");
        while (Solver.IsActive)
        {
            game.Play($"open 0 {solver.Level - 1}", "solve", "until ClearPopup");
            var level = Root.Data.packs[0].levels[solver.Level - 1];
            // The level's state is put in the column of used moves, so the sheet itself shows that
            // the level was cleared when it was reported.
            Solver.OnLevelFinished(true, new SolverResult(solver.Level, level.clue, UsedMoveCount: level.record.state));
            // Gives the manager two frames to start the next level or end the run before the loop
            // looks at Level and IsActive again.
            game.Step(2);
        }

        game.Play("right 0 0 0.6", "buttons", "expect SolverView/Solve");
        Assert.Equal(
            Root.Data.packs[0].levels[1..3].Select(level => $"{level.index} | {level.clue} | 0 | 0 | {ProgressState.Cleared}"),
            game.Sheet("20260310#1&@").Skip(1));
    }

    [Fact]
    public void A_command_line_run_logs_to_the_server_and_a_file_and_quits()
    {
        var folder = Directory.CreateTempSubdirectory("solver-");
        using var game = Tester(null, $"rungroup={folder.FullName}", "LEVELS=4", "PlayCount=2", "x=1=2");
        Assert.Equal((90, 160), game.Outside.WindowSize);
        EnvironmentArgumentHelper.StartSolver(null, new QuickSolver(play => play == 2), timeScale: 2);
        // The run ends the program by itself; nothing in the test asks it to stop.
        game.Host.Until(() => !game.Host.IsRunning);
        Assert.False(game.Host.IsRunning);

        string[] sent = [.. game.Server.Operate(["events"]).Where(line => line.Contains("/log.xlg"))];
        // One event for each of the two plays and one for the total, which carries level 0.
        Assert.Equal(3, sent.Length);
        // The second play is the won one. Its text holds an ampersand and angle brackets, which
        // must arrive unchanged, both under the name and again as v2.
        Assert.EndsWith("EndResult=won & <done> InitialMoveCount=9 UsedMoveCount=2 v1=4 v2=won & <done> v3=0 v4=9 v5=2", sent[1]);
        Assert.Matches(@"LevelIndex=0 ExecutionTime=00:00:\d\d\S* EndResult=TOTAL", sent[2]);
        Assert.Equal(
            ["StartApplication", "Parameter", "Parameter", "Parameter", "OnEndGame", "OnEndGame", "OnEndSolver"],
            File.ReadAllLines(folder.GetFiles().Single().FullName).Select(line => line.Split(':')[0]));
        folder.Delete(recursive: true);
    }

    [Fact]
    public void A_link_with_an_equals_sign_starts_no_run()
    {
        // The link has an equals sign just like a run's arguments, but it must neither count as
        // one nor change the window.
        using var game = Tester(null, "lexiglade-cxedu://gift?x=1");
        Assert.False(EnvironmentArgumentHelper.HasArgument);
        Assert.Null(game.Outside.WindowSize);
    }

    /// <summary>
    /// Sets a new QuickSolver each time, so the list returned holds this run's levels alone. An
    /// exception from StartSolver goes through to the caller. The half second after the end lets
    /// the last rows reach the sheet.
    /// </summary>
    private static List<int> Solve(Game game, SolverSetting setting, Func<int, bool>? winsPlay = null)
    {
        var solver = new QuickSolver(winsPlay);
        Solver.SetSolverHandler(solver);
        Solver.StartSolver(setting);
        game.Until(() => !Solver.IsActive);
        game.Wait(.5);
        return solver.Played;
    }

    /// <summary>Only notes its level, which the test then plays.</summary>
    private sealed class Swiper : ISolverHandler
    {
        public int Level { get; private set; }

        public int GetLastLevelIndex() => 3;
        public string GetGoogleSheetId() => "book";
        /// <summary>
        /// Reports nothing back, so the run stands still at this level until the test calls
        /// OnLevelFinished.
        /// </summary>
        public void StartLevel(int level) => Level = level;
        public void StartSolver() { }
        public void StopSolver() { }
    }
}
