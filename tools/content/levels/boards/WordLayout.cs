using Lexiglade.Puzzle;

namespace Lexiglade.Content.Levels;

/// <summary>Makes one quick try at placing a level's words, longest first. Prefers crossings and unused directions.</summary>
internal static class WordLayout
{
    // The parts of a spot's score. Chance decides between spots that are about equally good.
    private const int Chance = 100;
    private const int PerCrossing = 45;
    private const int PerUseOfDirection = -60;

    /// <summary>Right and down, then the two diagonals, then all four backwards: a level takes the first 2, 4 or 8.</summary>
    private static readonly Placement[] Directions = [.. "2,O 0,O 1,O 3,O 2,R 0,R 1,R 3,R".Split(' ').Select(Placement.Parse)];

    /// <summary>Returns a board with all words and no fillers, or null if there was no room for a word.</summary>
    public static BoardBuilder? Sketch(LevelDraft level, Dice dice)
    {
        var board = new BoardBuilder();
        board.SetBoard(level.Size);
        var inTurn = level.Answers
            .Select(answer => (answer, word: board.CreateBoardWord(answer.Word)))
            .OrderBy(next => next.answer.Placement is null)
            .ThenByDescending(next => next.word.Length)
            .ThenBy(next => next.word.Answer, StringComparer.Ordinal);

        foreach (var (answer, word) in inTurn)
        {
            var (placement, start) = answer.Placement is { } byHand
                ? (byHand, board.ToPoint(answer.Start))
                : ChooseSpot(board, word, Directions.AsSpan(0, level.Directions), dice);
            word.Placement = placement;
            if (!board.CheckFixBoard(start, word))
                return null;

            board.FixBoardWord(start, word);
        }

        return board;
    }

    /// <summary>Returns the best spot for a word, or one outside the board if there is none.</summary>
    private static (Placement, Point) ChooseSpot(BoardBuilder board, BuilderWord word, ReadOnlySpan<Placement> directions, Dice dice)
    {
        var best = (directions[0], new Point(-1, -1));
        int bestAppeal = int.MinValue;
        foreach (var direction in directions)
        {
            word.Placement = direction;

            // The direction gets a random number too. Otherwise rows and columns would nearly always win, because they have the most spots.
            int liking = dice.Below(Chance / 2);
            liking += PerUseOfDirection * board.Words.Count(other => other.IsFixed && other.Placement == direction);
            for (int cell = 0; cell < board.Size * board.Size; cell++)
            {
                var start = board.ToPoint(cell);
                if (!board.CheckFixBoard(start, word))
                    continue;

                int appeal = liking + dice.Below(Chance) + PerCrossing * Crossings(board, word, start);
                if (appeal > bestAppeal)
                    (best, bestAppeal) = ((direction, start), appeal);
            }
        }

        return best;
    }

    private static int Crossings(BoardBuilder board, BuilderWord word, Point start)
    {
        var step = word.Placement.Step;
        int crossings = 0;
        for (int k = 0; k < word.Length; k++)
            crossings += board[start + step * k].IsEmpty ? 0 : 1;

        return crossings;
    }
}
