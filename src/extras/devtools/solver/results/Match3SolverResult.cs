/*
 * Holds the figures of one play and turns them into a row of text cells. GetValue must keep the
 * order of the header's columns.
 */
using static Lexiglade.Devtools.SolverResult;

namespace Lexiglade.Devtools;

public enum Match3GameEndReason { WIN, MOVE, TIME_BOMB, CANCEL }

/// <summary>The result of one play in a match-3 game, under the columns of <see cref="Match3SolverHeader"/>.</summary>
public sealed class Match3SolverResult : IBaseSheetData
{
    public string? RepoId { get; set; }
    public int LevelIndex { get; set; }
    public Match3GameEndReason CustomEndResult { get; set; }
    public int InitialMoveCount { get; set; }
    public int UsedMoveCount { get; set; }
    public int ShuffleCount { get; set; }
    public IEnumerable<(string Name, int Count)>? LeftMissions { get; set; }
    public IEnumerable<(string Name, int Count)>? LeftEntities { get; set; }
    public List<(int X, int Y)>? MoveCoordinates { get; set; } = [];
    public int CascadeCount { get; set; }
    public int MaxCascadeCount { get; set; }
    public int StarCount { get; set; }
    public int DynamicDifficulty { get; set; }

    /// <summary>
    /// The sheet shows the name of the enum member, so renaming a member changes the written
    /// results.
    /// </summary>
    public string EndResult => CustomEndResult.ToString();

    /// <summary>
    /// The try number is read from the solver manager during this call and counts from 1, so a play
    /// count of 0 is written as 1. Each move's X is turned into text to fit Pairs, and the moves
    /// (3, 4) and (5, 6) become "3:4,5:6".
    /// </summary>
    public string[] GetValue() =>
    [
        RepoId ?? "", Run.Outside.Facts.Version, Cell(LevelIndex), Cell(SolverManager.Instance.CurrentPlayCount + 1), EndResult,
        Cell(InitialMoveCount), Cell(UsedMoveCount), Cell(ShuffleCount), Pairs(LeftMissions), Pairs(LeftEntities),
        Pairs(MoveCoordinates?.Select(move => (Cell(move.X), move.Y))),
        Cell(CascadeCount), Cell(MaxCascadeCount), Cell(StarCount), Cell(DynamicDifficulty),
    ];

    /// <summary>
    /// A null sequence gives the same empty cell as a sequence without items.
    /// </summary>
    private static string Pairs(IEnumerable<(string Name, int Count)>? pairs) =>
        string.Join(',', (pairs ?? []).Select(pair => $"{pair.Name}:{Cell(pair.Count)}"));
}
