/*
 * Names the columns in the order in which Match3SolverResult.GetValue writes its cells. A new
 * column must go into both arrays at the same place, or values end up under the wrong names.
 */
namespace Lexiglade.Devtools;

/// <summary>The first row of a sheet of <see cref="Match3SolverResult"/>s.</summary>
public sealed class Match3SolverHeader : IBaseSheetData
{
    public int LevelIndex => 0;
    public string? EndResult => null;
    public int InitialMoveCount => 0;
    public int UsedMoveCount => 0;

    public string[] GetValue() =>
    [
        "RepoId", "AppVersion", "LevelIndex", "TryNumber", "EndResult", "InitialMoveCount", "UsedMoveCount", "ShuffleCount",
        "LeftMissions", "LeftEntities", "MoveCoordinates", "CascadeCount", "MaxCascadeCount", "StarCount", "DynamicDifficulty",
    ];
}
