/*
 * Checks the riddles at three stages: the generator's boards by themselves, the same boards laid
 * out on the real puzzle screen and swiped, and the build step that turns the riddle list into
 * data. Boards plays the part of a game by asking a fresh generator for one board after another,
 * and LinesOf reads a board in every direction so that stray words can be counted. The generator
 * looks at the player's progress, so a game has to be running, and isClearWeekend set, before
 * boards are drawn.
 */
extern alias Tool;

using Lexiglade.Puzzle;
using Tool::Lexiglade.Content;
using static Lexiglade.Tests.Puzzle.Playing;

namespace Lexiglade.Tests.Puzzle;

/// <summary>The riddles of the weekend game, and the boards that are made of them.</summary>
public sealed class WeekendBoardTests
{
    private static string[] WordsOf(WeekendLevel board) => [.. board.level.answers.SelectMany(WeekendData.WordsOf)];

    /// <summary>The boards of one game.</summary>
    private static IEnumerable<(int Step, WeekendLevel Board)> Boards(int count)
    {
        var maker = new MakeWeekendLevel();
        maker.Init();
        // The step counts riddles, not boards. A board with three categories moves it on by three,
        // so a ranked game asks for boards at steps 0, 1, 2, 3 and 6.
        for (int i = 0, step = 0; i < count; i++)
        {
            var board = maker.GetLevel(step);
            yield return (step, board);
            step += board.category.Length;
        }
    }

    /// <summary>All rows, columns and diagonals, each read both ways.</summary>
    private static IEnumerable<string> LinesOf(Data.Level level)
    {
        bool Holds(Point cell) => Math.Min(cell.X, cell.Y) >= 0 && Math.Max(cell.X, cell.Y) < level.size;
        // A line starts only where the cell before it lies outside the board, so each line is read
        // once per direction. On a board of size 4, the row through (0, 1) starts there when read
        // to the right, since (-1, 1) is outside, and at (3, 1) when read to the left.
        return
            from i in Enumerable.Range(0, level.board.Length)
            from way in Enumerable.Range(0, 8).Select(way => RoreZururo.GetSwipeDirectionValue((SWIPE_DIRECTION)way))
            let start = new Point(i % level.size, i / level.size)
            where !Holds(start - way)
            let cells = Enumerable.Range(0, level.size).Select(k => start + way * k).TakeWhile(Holds)
            select string.Concat(cells.Select(cell => level.board[cell.X + cell.Y * level.size])).ToUpperInvariant();
    }

    private static int Count(IEnumerable<string> texts, string word) => texts.Sum(text => text.AsSpan().Count(word));

    [Fact]
    public void A_thousand_boards_are_solved_by_swipes_and_spell_nothing_else_that_matters()
    {
        using var game = In("weekend");
        string[] blocked = Resources.Text("Weekend/Data/Blocked.txt")!.Split('\n');
        var board = Page.playBoard;
        Assert.True(blocked.Length > 100);

        // One game is long enough to use up every list several times.
        foreach (var (step, made) in Enumerable.Range(0, 50).SelectMany(_ => Boards(10)).Concat(Boards(500)))
        {
            board.Init();
            board.SetWeekendBoard(step, made.level, rate: 1);
            foreach (var (i, word) in board.boardWordList.Index())
            {
                board.InitSwipe();
                // Only the first and the last letter are touched, so the board itself has to fill
                // in the letters between them.
                board.FollowPointer(HeadlessHost.CenterOf(word.BlockOf(0).Owner));
                board.FollowPointer(HeadlessHost.CenterOf(word.BlockOf(word.answer.Length - 1).Owner));
                // The word at index i answers the riddle at step + i, and it must be that very
                // object, not just an equal text.
                Assert.Same(word, board.GetBoardWord(step + i, board.GetSelectedWord()));
            }

            var (words, lines) = (WordsOf(made), LinesOf(made.level).ToList());
            // The lines are read both ways, so each answer must be counted backwards as well.
            string[] answersBothWays = [.. words, .. words.Select(RoreZururo.Reverse)];
            Assert.Equal(words, board.boardWordList.Select(word => word.answer).Distinct());
            // Counts are compared instead of asking for zero, because a blocked word may be part
            // of an answer. It may then occur as often as the answers themselves contain it, but
            // not once more through the filler letters.
            Assert.All(words.Concat(blocked), word => Assert.Equal(Count(answersBothWays, word), Count(lines, word)));
        }
    }

    [Theory]
    [InlineData(false, "4:0 5:0 7:2 9:1")]
    [InlineData(true, @"4:0 5:0 7:2 9:\d{3} 9:\d{3}")]
    public void Boards_grow_and_only_a_ranked_game_has_three_riddles_on_one(bool isRanked, string sizesAndCategories)
    {
        using var game = BareGame.Start();
        // Boards is lazy, so this is set before its first board is made.
        Progress.isClearWeekend = isRanked;

        var boards = Boards(isRanked ? 5 : 4).Select(each => $"{each.Board.level.size}:{string.Concat(each.Board.category)}");

        Assert.Matches($"^{sizesAndCategories}$", string.Join(' ', boards));
    }

    [Fact]
    public void No_word_comes_twice_while_there_are_others()
    {
        using var game = BareGame.Start();
        Progress.isClearWeekend = true;

        Assert.Distinct(Boards(25).SelectMany(each => WordsOf(each.Board)));
    }

    [Theory]
    [InlineData(0, 0, "0,O 1,R 2,O 3,R")]
    [InlineData(0, 1, "0,R 1,O 2,R 3,O")]
    [InlineData(1, 2, "0,R 1,O 2,R 3,O")]
    [InlineData(1, 1, "1,O 1,R 3,O 3,R")]
    [InlineData(2, 0, "0,R 1,O 2,R 3,O")]
    [InlineData(2, 1, "0,R 1,R 2,R 3,R")]
    public void Words_lie_as_their_table_says_and_never_like_the_one_before(int rate, int category, string usual)
    {
        using var game = BareGame.Start();

        var drawn = MakeWeekendLevel.GetAnswersInfo(rate, [.. Enumerable.Repeat(category, 2000)]);

        // Four usual ways share 2000 draws, about 500 each, so a limit of 300 keeps them and drops
        // the ways that come up only now and then.
        Assert.Equal(usual, string.Join(' ', drawn.CountBy(way => $"{way}").Where(way => way.Value > 300).Select(way => way.Key).Order()));
        Assert.DoesNotContain(drawn.Zip(drawn.Skip(1)), pair => pair.First == pair.Second);
    }

    [Theory]
    [InlineData("COW NOWHERE : QUILT", "there is no picture of NOWHERE")]
    [InlineData("COW CUP : KLIM", "KLIM can be read in MILK")]
    [InlineData("COW CUP : BUTTERMILK", "a word of up to 9 capitals")]
    public void The_build_refuses_a_riddle_that_would_not_play(string riddle, string reason)
    {
        string root = Directory.CreateTempSubdirectory("lexiglade-weekend-").FullName;
        Directory.CreateDirectory($"{root}/content/words");
        Directory.CreateDirectory($"{root}/content/art");
        File.Copy(ContentCopy.Original("words/blocked.txt"), $"{root}/content/words/blocked.txt");
        File.WriteAllText($"{root}/content/art/emoji_cow.svg", "");
        File.WriteAllText($"{root}/content/art/emoji_cup.svg", "");
        // The tested riddle is on the third line, which the message must name. The valid riddle
        // above it supplies the MILK that KLIM collides with when read backwards.
        File.WriteAllText($"{root}/content/weekend.txt", $"category 0\nCOW CUP : MILK\n{riddle}");
        var messages = new StringWriter();

        WeekendStep.Step.Make(new StepWork(root, $"{root}/out", messages));

        // Deleted before the assertion, so that a failing test leaves no directory behind.
        Directory.Delete(root, recursive: true);
        Assert.Matches($@"weekend.txt\(3\): error: .*{reason}", messages.ToString());
    }
}
