/*
 * Checks the pieces a board is made of: the blocks and flying letters of a swipe, the object pool,
 * and a BoardWord as the level builder turns it. The swipe test plays a real level through the
 * headless host's pointer, and the pool test asks the shared ObjectPoolManager directly. The last
 * test needs only a page to hold the letters.
 */
using Lexiglade.Look;
using Lexiglade.Puzzle;
using Tessel;

namespace Lexiglade.Tests.Puzzle;

public class BoardPieceTests
{
    [Fact]
    public void The_board_answers_in_the_frame_of_the_move_and_each_letter_lands_within_half_a_second()
    {
        using var game = Game.StartReturning(level: 51);
        game.Play("open 5 6", "wait .5");
        var page = TZLPageManager.Find<PlayPage>()!;
        // The longest word sends the most letters flying, which makes it the hardest case for the
        // time limit.
        var word = page.playBoard.boardWordList.MaxBy(each => each.answer.Length)!;
        var last = word.BlockOf(word.answer.Length - 1);

        game.Host.Press(HeadlessHost.CenterOf(word.BlockOf(0).Owner));
        game.Host.Move(HeadlessHost.CenterOf(last.Owner));
        // No time passes between the move and these checks, so the typed word and the letter's
        // colour must change within the move itself.
        Assert.Equal(word.answer.ToUpperInvariant(), page.playBoard.Owner.GetBelow<TypedWord>()?.Value);
        Assert.Equal(Color.White, last.letterText.Color);

        game.Host.Release();
        var letters = page.answerBoard.GetAnswerWord(word.answer)!.Letters;
        game.Wait(.2);
        // After .2 seconds no letter may have landed; by .5 seconds all have, and the flying
        // copies are gone.
        Assert.DoesNotContain(letters, letter => letter.IsFound);

        game.Wait(.3);
        Assert.All(letters, letter => Assert.True(letter.IsFound));
        Assert.Empty(SceneObject.FindAll<LetterText>());
        Assert.Null(page.playBoard.Owner.GetBelow<TypedWord>());
    }

    [Fact]
    public void The_pool_hands_out_what_came_back_and_tells_of_what_it_has_not()
    {
        using var game = Game.StartReturning();
        var pool = ObjectPoolManager.Instance;
        var (first, second) = (pool.GetObject("BoardBlock")!, pool.GetObject("BoardBlock"));
        Assert.NotSame(first, second);

        pool.Release(first);
        // The second block is still out, so the pool has to return the first one itself and not a
        // new one.
        Assert.Same(first, pool.GetObject("BoardBlock"));

        Assert.Null(pool.GetObject("Nothing"));
        Assert.Null(pool.GetObject<PraiseObject>("BoardBlock"));
        Assert.Equal(["No has item : Nothing", "BoardBlock Component is NULL!"], game.TakeErrors());
    }

    [Fact]
    public void A_word_in_the_builders_hand_is_reversed_and_turned_up_to_the_last_axis()
    {
        using var table = new Table();
        var word = new BoardWord();
        word.SetAnswer("cat", "2,O", Point.Empty);
        word.SetObject(table.Page);
        word.SetOrder();
        word.SetAxis(isRight: true, Vector3.Zero);
        word.SetAxis(isRight: true, Vector3.Zero);

        Assert.Equal("3,R", word.info);
        Assert.Equal("TAC", string.Concat(word.letterBlockList.Select(block => block.letter)));
        // Reversal puts T at the origin, A one pitch on and C, the answer's first letter, two
        // pitches along both axes, as the second turn has reached the diagonal.
        Assert.Equal(new Vector2(2 * LetterBlock.Pitch), word.BlockOf(0).Owner.AnchoredPosition);
    }
}
