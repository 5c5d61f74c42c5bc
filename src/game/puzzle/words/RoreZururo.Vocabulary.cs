namespace Lexiglade.Puzzle;

public partial class RoreZururo
{
    /// <summary>Loads the word lists of every two letters with which a swipe on this board can begin.</summary>
    public static void LoadVocabulary(int size, string board)
    {
        // Half of the neighbours are enough, since each pair is taken both ways.
        ReadOnlySpan<Point> steps = [new(1, 0), new(0, 1), new(1, 1), new(-1, 1)];
        for (int i = 0; i < size * size; i++)
        {
            foreach (var step in steps)
            {
                var next = new Point(i % size, i / size) + step;
                if (next.X < 0 || next.X >= size || next.Y >= size)
                    continue;

                char first = board[i], second = board[next.X + next.Y * size];
                Vocabulary.LoadVocabulary(new string([first, second]));
                Vocabulary.LoadVocabulary(new string([second, first]));
            }
        }
    }
}
