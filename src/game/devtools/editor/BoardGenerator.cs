using Lexiglade.Puzzle;

namespace Lexiglade.Devtools;

/// <summary>Throws answers on an empty grid until all of them lie. It touches nothing of the run, so a worker can do it.</summary>
/// <param name="wishes">How many answers are wanted in each of the classes of <see cref="ClassOf"/>.</param>
public sealed class BoardGenerator(Chance chance, int[] wishes)
{
    public const int Classes = 4;

    private const int MostAttempts = 1_000_000;

    /// <summary>0 reads straight ahead and 1 against it; 2 and 3 are the same on a diagonal.</summary>
    public static int ClassOf(Placement placement) =>
        (placement.Axis is ANSWER_AXIS.DIAGONAL_DOWN or ANSWER_AXIS.DIAGONAL_UP ? 2 : 0) + (placement.IsReverse ? 1 : 0);

    /// <summary>A board whose free cells are still empty; none when no attempt succeeded.</summary>
    public BoardBuilder? Generate(int size, IEnumerable<string> answers, CancellationToken cancellation)
    {
        var board = new BoardBuilder();
        board.SetBoard(size);
        BuilderWord[] words = [.. answers.Select(board.CreateBoardWord)];
        for (int attempt = 0; attempt < MostAttempts && !cancellation.IsCancellationRequested; attempt++)
        {
            foreach (var word in words)
                board.RemoveBoardWord(word);

            if (words.Zip(GetAnswerInfo(words.Length)).All(pair => TryThrow(pair.First, pair.Second)))
                return board;
        }

        return null;

        bool TryThrow(BuilderWord word, Placement placement)
        {
            word.Placement = placement;
            return board.TryThrow(word, chance.Range);
        }
    }

    /// <summary>Draws from the wishes without putting back. Where they are fewer than the words, the rest may lie any way.</summary>
    private IEnumerable<Placement> GetAnswerInfo(int count)
    {
        int[] left = [.. wishes, Math.Max(0, count - wishes.Sum())];
        for (int i = 0; i < count; i++)
        {
            int drawn = 0;
            for (int lot = chance.Range(0, left.Sum()); lot >= left[drawn]; drawn++)
                lot -= left[drawn];

            left[drawn]--;
            int kind = drawn < Classes ? drawn : chance.Range(0, Classes);
            yield return new Placement((ANSWER_AXIS)(kind / 2 + 2 * chance.Range(0, 2)), IsReverse: kind % 2 == 1);
        }
    }
}
