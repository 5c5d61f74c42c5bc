using Lexiglade.Puzzle;

namespace Lexiglade.Content.Levels;

/// <summary>Letters right behind an answer that may make another form of it (CATS, BAKED): who swiped that would be turned down.</summary>
internal static class FalseEndings
{
    private const string Endings = "SDRY";

    public static IEnumerable<Point> On(BoardBuilder board) => board.Words
        .Select(word => word.CellAt(word.Placement.IsReverse ? -1 : word.Length))
        .Where(behind => board.Contains(behind) && Endings.Contains(board[behind].Letter));
}
