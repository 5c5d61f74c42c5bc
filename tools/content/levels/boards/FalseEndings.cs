using Lexiglade.Puzzle;

namespace Lexiglade.Content.Levels;

/// <summary>
/// Finds letters right behind an answer that seem to belong to it, as in CATS or BAKED. A player who swipes such a word is told that it is
/// wrong.
/// </summary>
internal static class FalseEndings
{
    private const string Endings = "SDRY";

    public static IEnumerable<Point> On(BoardBuilder board) => board.Words
        .Select(word => word.CellAt(word.Placement.IsReverse ? -1 : word.Length))
        .Where(behind => board.Contains(behind) && Endings.Contains(board[behind].Letter));
}
