/*
 * Places words on small letter boards through BoardBuilder and checks fit, removal, fillers and
 * double readings. The private Board helper sets up each start position and leaves the other cells
 * empty until a test sets or fills them. Point (x, y) is cell y * size + x. A placement such as
 * "0,O" names an axis and whether the word runs forwards (O) or reversed (R) along it.
 */
using CsCheck;
using Lexiglade.Puzzle;

namespace Lexiglade.Tests.Puzzle;

public class BoardBuilderTests
{
    /// <summary>
    /// Axis 0 steps down in y, axis 2 right in x, and axis 3 up in both. So "tea" from (4, 1) on
    /// axis 0 would need y = -1 for its last letter.
    /// </summary>
    [Theory]
    [InlineData("tea", "0,O", 2, 2, true)] // down from the T of CAT
    [InlineData("eat", "0,R", 2, 2, true)] // the same cells, read upwards
    [InlineData("eat", "0,O", 2, 2, false)] // E on T
    [InlineData("tea", "2,O", 2, 2, false)] // the letters agree, but on the same axis
    [InlineData("tea", "0,O", 4, 1, false)] // the last letter falls off
    [InlineData("tea", "3,O", -1, 0, false)]
    [InlineData("tea", "3,O", 2, 0, true)] // over fillers only
    public void A_word_fits_inside_the_board_and_crosses_on_equal_letters(string answer, string info, int x, int y, bool fits)
    {
        var board = Board(5, ("cat", "2,O", 0, 2));
        board.FillLetterBlock(_ => 0);
        var word = board.CreateBoardWord(answer);
        word.Placement = Placement.Parse(info);
        Assert.Equal(fits, board.CheckFixBoard(new Point(x, y), word));
    }

    [Fact]
    public void Removing_a_word_leaves_the_one_it_crossed()
    {
        var board = Board(3, ("cat", "2,O", 0, 2), ("tea", "0,O", 2, 2));
        Assert.True(board[new Point(2, 2)].IsCrossing);

        board.RemoveBoardWord(board.Words[1]);
        Assert.False(board.IsAllFixed());
        Assert.Equal("CAT", string.Concat(board.Points.Where(point => !board[point].IsEmpty).Select(point => board[point].Letter)));
        Assert.Throws<InvalidOperationException>(board.GetBoardAllWords);
    }

    [Fact]
    public void No_filler_equals_a_neighbour() => Gen.Int.Sample(seed =>
    {
        var board = Board(4, ("abc", "3,R", 1, 0));
        var random = new Random(seed);
        board.FillLetterBlock(letters => random.Next(3));

        Assert.Matches("^.c....b....a....$", board.GetBoardAllWords());
        // A distance below 2 covers the cell itself and the eight around it, so the only match
        // allowed is the cell with itself. Letters of the word count as neighbours too.
        foreach (var point in board.Points)
            Assert.Single(board.Points, near => near.DistanceTo(point) < 2 && board[near].Letter == board[point].Letter);
    });

    [Fact]
    public void An_answer_that_reads_twice_is_found_with_all_its_cells()
    {
        var board = Board(3, ("cat", "2,O", 0, 0));
        board[new Point(1, 1)].SetFiller('a');
        Assert.Empty(board.CheckOverlap());

        // This t completes C, A, T on the diagonal 0, 4, 8 next to the row 0, 1, 2. Both readings
        // share cell 0, which leaves five cells.
        board[new Point(2, 2)].SetFiller('t');
        Assert.Equal([0, 1, 2, 4, 8], board.CheckOverlap().Select(board.ToIndex).Order());
        // A palindrome reads twice on its own cells, once from each end.
        Assert.Equal(2, Board(3, ("eye", "2,O", 0, 0)).GetOverLapList(0).Count);
    }

    private static BoardBuilder Board(int size, params (string Answer, string Info, int X, int Y)[] words)
    {
        var board = new BoardBuilder();
        board.SetBoard(size);
        foreach (var (answer, info, x, y) in words)
        {
            var word = board.CreateBoardWord(answer);
            word.Placement = Placement.Parse(info);
            board.FixBoardWord(new Point(x, y), word);
        }

        return board;
    }
}
