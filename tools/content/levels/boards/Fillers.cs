using Lexiglade.Puzzle;

namespace Lexiglade.Content.Levels;

/// <summary>Hides a layout's words among letters that look like English, and that spell nothing they should not.</summary>
internal sealed class Fillers(BoardBuilder board, BlockedWords blocked, Dice dice)
{
    private const int MostRounds = 50;
    private const int FreeCellsPerDecoy = 8;

    /// <summary>One of these as the only one on the board would point straight at its word.</summary>
    private const string StrikingLetters = "JQXZ";

    /// <summary>Among a handful of fillers, a stray Q makes the whole board look like noise.</summary>
    private const int SmallestWithStrikingFillers = 6;

    /// <summary>How many of a thousand letters in English words are an A, a B, and so on.</summary>
    private static readonly int[] PerThousand =
        [78, 20, 40, 38, 115, 14, 30, 23, 82, 2, 10, 53, 27, 68, 61, 29, 2, 73, 84, 67, 33, 10, 10, 3, 16, 4];

    /// <summary>False when this layout leaves no clean way to fill it.</summary>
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

    /// <summary>Gives a twin to each striking letter that the answers have only once, on boards with room to spare.</summary>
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

    // The commoner a letter, the more often a neighbour has it and rules it out; this makes up for that.
    private int Weight(char letter) => board.Size < SmallestWithStrikingFillers && StrikingLetters.Contains(letter)
        ? 0
        : PerThousand[letter - 'A'] * (70 + PerThousand[letter - 'A']);
}
