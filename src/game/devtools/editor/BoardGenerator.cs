using Lexiglade.Puzzle;

namespace Lexiglade.Devtools;

/// <summary>Places answers at random on an empty board. Uses nothing of the run, so it may work on another thread.</summary>
/// <param name="wishes">How many answers should lie in each direction, by <see cref="ClassOf"/>.</param>
public sealed class BoardGenerator(Chance chance, int[] wishes)
{
    public const int Classes = 4;

    private const int MostAttempts = 1_000_000;

    /// <summary>Returns 0 for a word that reads forwards and 1 for one that reads backwards. On a diagonal these are 2 and 3.</summary>
    public static int ClassOf(Placement placement) =>
        (placement.Axis is ANSWER_AXIS.DIAGONAL_DOWN or ANSWER_AXIS.DIAGONAL_UP ? 2 : 0) + (placement.IsReverse ? 1 : 0);

    /// <summary>Returns a board whose free cells are still empty, or null if no attempt succeeded.</summary>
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

    /// <summary>Returns a random direction for each word. Each wish is used once, and words beyond the wishes get any direction.</summary>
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
