using Lexiglade.Puzzle;

namespace Lexiglade.Content.Levels;

/// <summary>Rates how well a layout looks designed: words should cross, run in all allowed directions, and use the whole board.</summary>
internal static class LayoutScore
{
    private const int ForCrossingAtAll = 6;
    private const int PerCrossing = 2;
    private const int PerDirection = 3;
    private const int ForUsingDiagonals = 10;
    private const int ForReadingBothWays = 10;
    private const int PerBackwardWordOverHalf = -4;
    private const int PerWordOnTheRim = -3;
    private const int PerBareLine = -2;
    private const int PerFalseEnding = -12;

    public static int Of(BoardBuilder board)
    {
        var words = board.Words;
        var taken = board.Points.Where(point => !board[point].IsEmpty).ToList();
        int crossings = taken.Count(point => board[point].IsCrossing);
        int backwards = words.Count(word => word.Placement.IsReverse);
        int bareLines = 2 * board.Size - taken.DistinctBy(point => point.X).Count() - taken.DistinctBy(point => point.Y).Count();

        return (crossings > 0 ? ForCrossingAtAll : 0)
            + PerCrossing * Math.Min(crossings, words.Count / 2)
            + PerDirection * words.DistinctBy(word => word.Placement).Count()
            + (words.Any(IsDiagonal) ? ForUsingDiagonals : 0)
            + (backwards > 0 && backwards < words.Count ? ForReadingBothWays : 0)
            + PerBackwardWordOverHalf * Math.Max(0, backwards - words.Count / 2)
            + PerWordOnTheRim * words.Count(word => word.Cells.All(cell => IsOnTheRim(board, cell)))
            + PerBareLine * bareLines
            + PerFalseEnding * FalseEndings.On(board).Count();
    }

    private static bool IsDiagonal(BuilderWord word) => word.Placement.Axis is ANSWER_AXIS.DIAGONAL_DOWN or ANSWER_AXIS.DIAGONAL_UP;

    // Players look at the outer rows and columns first, so a word there is too easy to find.
    private static bool IsOnTheRim(BoardBuilder board, Point cell) =>
        Math.Min(cell.X, cell.Y) == 0 || Math.Max(cell.X, cell.Y) == board.Size - 1;
}
