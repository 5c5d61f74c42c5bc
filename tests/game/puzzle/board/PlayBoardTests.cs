/*
 * Checks the letter board: how a pointer's way becomes a selected run, and what the wand, the
 * magnifier and found words do to the cells. The tests lay small levels from Table.Alphabet, whose
 * letters run from the lower left corner, so a selected string tells which cells were hit. A swipe
 * begins with InitSwipe and then follows the pointer through PointAt. Its result depends on the
 * places visited before, not just on the last one.
 */
using Lexiglade.Puzzle;

namespace Lexiglade.Tests.Puzzle;

public class PlayBoardTests
{
    //  m n o p
    //  i j k l
    //  e f g h
    //  a b c d
    [Theory]
    [InlineData("fgh", new[] { 1f, 1, 3, 1 })]
    [InlineData("fgh", new[] { 1f, 1, 2, 1, 9, 1 })] // flicked far past the edge
    [InlineData("fg", new[] { 1f, 1, 3, 1, 2, 1 })] // and back
    [InlineData("afk", new[] { 0f, 0, 2, 1 })] // nearer to the diagonal than to the row
    [InlineData("dgjm", new[] { 3f, 0, 0, 3 })]
    [InlineData("fb", new[] { 1f, 1, 3, 1, 1, 0 })] // turned about its start
    [InlineData("a", new[] { 0f, 0, .56f, .44f })] // only the corner of a neighbour, on the way to the diagonal
    [InlineData("abc", new[] { 0f, 0, 1, 0, 1.56f, .44f })] // a corner that lies on its way counts
    [InlineData("abc", new[] { 0f, 0, 2, 0, 2, -3 })] // wandering off the board does not turn it
    [InlineData("", new[] { -2f, 1 })]
    [InlineData("ef", new[] { -2f, 1, -.45f, 1.45f, 1, 1 })] // begins where it enters
    public void A_swipe_selects_a_straight_run(string selected, float[] way)
    {
        using var table = new Table().Lay(Table.Alphabet(4));
        table.Board.InitSwipe();
        // Each pair of numbers is one place, x then y, in cells. From 0,0 to 2,1 the angle is
        // about 27 degrees, past the 22.5 halfway to the diagonal, so a, f and k are selected.
        foreach (float[] place in way.Chunk(2))
            table.PointAt(place[0], place[1]);

        Assert.Equal(selected, table.Board.GetSelectedWord());
    }

    [Fact]
    public void Each_change_of_the_selection_sounds_once_and_a_resting_pointer_allocates_nothing()
    {
        using var table = new Table().Lay(Table.Alphabet(10));
        table.Game.Play("sounds");
        table.Board.InitSwipe();
        foreach (int x in new[] { 0, 0, 7, 7, 8 })
            table.PointAt(x, 0);

        // Five moves give three sounds, because repeated places change nothing. Selecting 1, 8 and
        // 9 letters plays 01, 08 and 01 again, so the ninth letter starts the scale anew.
        Assert.Equal(["play_select_01", "play_select_08", "play_select_01"], Audio.TakePlayed());

        var resting = table.Board.ScreenPointOf(new Point(8, 0));
        long before = GC.GetAllocatedBytesForCurrentThread();
        // The pointer moves by one unit but stays in the same cell. The resting point is worked
        // out before the counter is read, so that only FollowPointer is measured.
        table.Board.FollowPointer(resting + Vector2.One);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Theory]
    [InlineData(3, 3, "abc", "def")] // fewer are spare than it could take
    [InlineData(5, 5, "abc")]
    [InlineData(6, 7, "abc")]
    [InlineData(8, 11, "abc")]
    public void The_wand_takes_only_spare_letters(int size, int taken, params string[] answers)
    {
        using var table = new Table().Lay(Table.Alphabet(size, answers));
        table.Board.MagicItem();

        // A 3 by 3 board with two answers of three letters has just 3 spare cells, and all are
        // taken. On 5 by 5 the wand takes 5 of the 22 spare ones.
        Assert.Equal(taken, table.Board.magicItemIndexList.Distinct().Count());
        Assert.Equal(size * size - taken, table.Board.GetBoardAllWords().Length);
        // The answers fill the first cells of the alphabet, so they must still open the remaining
        // string.
        Assert.StartsWith(string.Concat(answers), table.Board.GetBoardAllWords());
    }

    [Fact]
    public void Restored_gaps_stop_a_swipe_and_never_lie_outside_the_board_or_in_an_answer()
    {
        using var table = new Table().Lay(Table.Alphabet(4, "abc"));
        // A 4 by 4 board has the indices 0 to 15, which rules out -1, 16 and int.MaxValue. Index 1
        // is the b of abc, so only 6, the g, becomes a gap.
        table.Board.LoadMagicItem([6, -1, 16, 1, int.MaxValue]);
        Assert.Equal([6], table.Board.magicItemIndexList);

        table.Board.InitSwipe();
        // The gap at x 2 holds the selection at ef, even when the pointer goes on to h.
        Assert.Equal(["e", "ef", "ef", "ef"], Enumerable.Range(0, 4).Select(x => table.PointAt(x, 1)));
    }

    [Fact]
    public void The_magnifier_marks_in_reading_order_and_goes_on_to_the_next_word()
    {
        using var table = new Table().Lay(Table.Alphabet(4, "cba", "efg"));
        // Lists marks in board order, from the lower left, and not in the order they were made.
        string Marked() => string.Concat(table.Board.board.Cast<LetterBlock>().Where(cell => cell.IsMarked).Select(cell => cell.letter));

        var backwards = table.Board.GetBoardWordUseHint()!;
        backwards.UseHint(isLoad: false);
        // The word lies backwards as abc, but its first letter to read is C.
        Assert.Equal("C", Marked());

        // A count far above the word's length just marks all its letters, after which the lookup
        // passes on to efg.
        backwards.LoadHint(int.MaxValue);
        Assert.True(backwards.CheckHintClear());
        table.Board.GetBoardWordUseHint()!.UseHint(isLoad: false);
        Assert.Equal("ABCE", Marked());

        backwards.SetClear();
        // Clearing a word takes away its own marks and leaves those of the other word.
        Assert.Equal("E", Marked());
    }

    [Fact]
    public void Nine_found_words_have_nine_colours_and_the_tenth_begins_anew()
    {
        string[] answers = [.. Enumerable.Range(0, 18).Select(i => $"{(char)('a' + i)}")];
        using var table = new Table().Lay(Table.Alphabet(5, answers));
        foreach (var word in table.Board.boardWordList)
        {
            table.Board.InitSwipe();
            table.Board.SetSwipeSprite(word, SwipeSprite.FoundOpacity);
        }

        var rounds = table.Page.FindBelow("Root")!.Find("Found")!.GetAllBelow<SwipeSprite>().Select(stroke => stroke.Color).Chunk(9);
        // Eighteen strokes make two rounds of nine, and no colour may appear twice within a round.
        Assert.Equal([9, 9], rounds.Select(round => round.Distinct().Count()));
    }

    [Fact]
    public void Nothing_of_a_level_that_is_left_in_mid_motion_reaches_the_next()
    {
        using var table = new Table().Lay(Table.Alphabet(5, "abc"));
        var cells = table.Board.board.Cast<LetterBlock>().ToHashSet();
        table.Board.MagicItem();
        table.Board.EndingEmptyWord();
        // Stops while the letters are still moving, so that the next level takes over unfinished
        // motions.
        table.Game.Wait(.4);

        table.Lay(Table.Alphabet(5, "fgh")).Board.Opening();
        table.Game.Wait(2);
        // Both boards are 5 by 5 and use the same cells again. Sets are compared because a cell
        // may come back in another place.
        Assert.True(cells.SetEquals(table.Board.board.Cast<LetterBlock>()));
        Assert.All(cells, cell =>
        {
            var letter = cell.letterText;
            Assert.Equal((true, 1f, cell.Owner.Position), (letter.Owner.IsShown, letter.Opacity, letter.Owner.Position));
        });

        table.Board.Init();
        // A second Init on an already emptied board must do no harm.
        table.Board.Init();
        Assert.DoesNotContain(cells, cell => cell.Owner.Active);
    }
}
