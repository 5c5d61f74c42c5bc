/*
 * Holds the outcome of one play and flattens it into text cells.
 */
using System.Globalization;

namespace Lexiglade.Devtools;

/// <summary>The plain result of one play.</summary>
public sealed record SolverResult(int LevelIndex, string? EndResult, int InitialMoveCount = 0, int UsedMoveCount = 0, int RetryCount = 0)
    : IBaseSheetData
{
    /// <summary>
    /// The order matters, because SendLog names the cells by position: the level becomes v1, the
    /// used moves v5.
    /// </summary>
    public string[] GetValue() => [Cell(LevelIndex), EndResult ?? "", Cell(RetryCount), Cell(InitialMoveCount), Cell(UsedMoveCount)];

    internal static string Cell(int number) => number.ToString("D", CultureInfo.InvariantCulture);
}
