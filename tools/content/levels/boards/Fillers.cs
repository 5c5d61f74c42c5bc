using Lexiglade.Puzzle;

namespace Lexiglade.Content.Levels;

/// <summary>Fills the free cells with letters that look like English, but spell no answer and no blocked word.</summary>
internal sealed class Fillers(BoardBuilder board, BlockedWords blocked, Dice dice)
{
    private const int MostRounds = 50;
    private const int FreeCellsPerDecoy = 8;

    /// <summary>Rare letters. If a board has only one of them, it points straight at its word.</summary>
    private const string StrikingLetters = "JQXZ";

    /// <summary>Boards with a smaller side get no rare letters as fillers. Among so few, a Q makes everything look random.</summary>
    private const int SmallestWithStrikingFillers = 6;

    /// <summary>How many of a thousand letters in English words are an A, a B, and so on.</summary>
    private static readonly int[] PerThousand =
        [78, 20, 40, 38, 115, 14, 30, 23, 82, 2, 10, 53, 27, 68, 61, 29, 2, 73, 84, 67, 33, 10, 10, 3, 16, 4];

    /// <summary>Returns false if the layout cannot be filled without such words.</summary>
    public bool TryFill()
    {
        PlantDecoys();
        for (int round = 0; round < MostRounds; round++)
        {
            board.FillLetterBlock(Pick);
            List<Point> spoilt =
            [
                .. board.CheckOverlap(),
                .. blocked.RunsOn(board).SelectMany(run => run),
                .. FalseEndings.On(board).Where(point => board[point].IsFiller),
            ];
            if (spoilt.Count == 0)
                return true;

            spoilt.ForEach(point => board[point].SetFiller(BuilderCell.NoLetter));
        }

        return false;
    }

    /// <summary>Adds a second one of each rare letter that the answers have only once, if there is enough room.</summary>
    private void PlantDecoys()
    {
        var free = board.Points.Where(point => board[point].IsEmpty).ToList();
        var lonely = StrikingLetters.Where(letter => board.Points.Count(point => board[point].Letter == letter) == 1);
        foreach (char letter in lonely.Take(free.Count / FreeCellsPerDecoy))
        {
            var spots = free.FindAll(point => board[point].IsEmpty && board.LettersAllowedAt(point).Contains(letter));
            if (spots.Count > 0)
                board[spots[dice.Below(spots.Count)]].SetFiller(letter);
        }
    }

    private int Pick(string letters)
    {
        int roll = dice.Below(letters.Sum(Weight));
        int picked = 0;
        while ((roll -= Weight(letters[picked])) >= 0)
            picked++;

        return picked;
    }

    // A common letter is often ruled out, because a neighbour has it already. Its weight makes up for that.
    private int Weight(char letter) => board.Size < SmallestWithStrikingFillers && StrikingLetters.Contains(letter)
        ? 0
        : PerThousand[letter - 'A'] * (70 + PerThousand[letter - 'A']);
}
