using Lexiglade.Puzzle;

namespace Lexiglade.Play;

/// <summary>What can be swiped on a board besides its answers.</summary>
public static class BoardSwipes
{
    /// <summary>The script's lines for all swipes on the board that read as bonus words, or else as no word at all.</summary>
    public static IEnumerable<(string Word, string Line)> On(PlayBoard board, bool bonusWords, int? letters = null)
    {
        var cells = from y in Enumerable.Range(0, board.size) from x in Enumerable.Range(0, board.size) select new Point(x, y);
        var swipes =
            from start in cells
            from end in cells
            let way = end - start
            where way != new Point(0, 0) && (way.X == 0 || way.Y == 0 || Math.Abs(way.X) == Math.Abs(way.Y))
            let length = Math.Max(Math.Abs(way.X), Math.Abs(way.Y)) + 1
            where letters == null || length == letters
            let step = new Point(Math.Sign(way.X), Math.Sign(way.Y))
            let word = string.Concat(Enumerable.Range(0, length).Select(i => board[start + step * i].letter))
            where word.Length == length && board.GetBoardWord(word) == null && Vocabulary.IsExtraWord(word, false) == bonusWords
            select (Word: word, Line: $"cells {start.X} {start.Y} {end.X} {end.Y}");
        return swipes.DistinctBy(swipe => swipe.Word);
    }
}
