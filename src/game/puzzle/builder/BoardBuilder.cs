using Data;

namespace Lexiglade.Puzzle;

/// <summary>Lays words on a square grid, fills the rest and finds answers that can be read twice: the rules of making a board.</summary>
/// <remarks>This class does not use the engine, because the content tool makes the game's levels with it too.</remarks>
public sealed class BoardBuilder
{
    private const string Alphabet = "ABCDEFGHIJKLMNOPQRSTUVWXYZ";

    private readonly List<BuilderWord> words = [];
    private BuilderCell[] cells = [];

    /// <summary>The side of the grid; 0 while there is none.</summary>
    public int Size { get; private set; }

    public IReadOnlyList<BuilderWord> Words => words;

    /// <summary>Every cell, row by row from the lowest.</summary>
    public IEnumerable<Point> Points => Enumerable.Range(0, cells.Length).Select(ToPoint);

    private static IEnumerable<SWIPE_DIRECTION> Directions => Enumerable.Range(0, 8).Select(number => (SWIPE_DIRECTION)number);

    public BuilderCell this[Point point] => cells[ToIndex(point)];

    public Point ToPoint(int index) => new(index % Size, index / Size);

    public int ToIndex(Point point) => point.X + point.Y * Size;

    public bool Contains(Point point) => (uint)point.X < Size && (uint)point.Y < Size;

    /// <summary>Drops the grid and all words.</summary>
    public void Init()
    {
        words.Clear();
        SetBoard(0);
    }

    /// <summary>Begins an empty grid. The words stay, but have no place on it.</summary>
    public void SetBoard(int size)
    {
        Size = size;
        cells = [.. Enumerable.Range(0, size * size).Select(_ => new BuilderCell())];
        words.ForEach(word => word.IsFixed = false);
    }

    public void LoadLevel(Level level)
    {
        Init();
        SetBoard(level.size);
        for (int k = 0; k < level.answers.Length; k++)
        {
            var word = CreateBoardWord(level.answers[k]);
            word.Placement = Placement.Parse(level.info[k]);
            FixBoardWord(ToPoint(level.indices[k]), word);
        }

        for (int i = 0; i < cells.Length; i++)
            cells[i].SetFiller(level.board[i]);
    }

    /// <summary>The finished board in the form of a level: its size, answers, their places and the letters.</summary>
    public Level ToLevel() => new()
    {
        size = Size,
        answers = [.. words.Select(word => word.Answer.ToLowerInvariant())],
        info = [.. words.Select(word => word.Placement.ToString())],
        indices = [.. words.Select(word => ToIndex(word.Index))],
        board = GetBoardAllWords(),
    };

    /// <summary>Adds a word that has no place yet.</summary>
    public BuilderWord CreateBoardWord(string answer)
    {
        var word = new BuilderWord(answer);
        words.Add(word);
        return word;
    }

    /// <summary>Whether the word, as it is turned now, may lie with its axis starting at this cell.</summary>
    public bool CheckFixBoard(Point index, BuilderWord word)
    {
        var step = word.Placement.Step;
        if (!Contains(index) || !Contains(index + step * (word.Length - 1)))
            return false;

        for (int k = 0; k < word.Length; k++)
        {
            if (!this[index + step * k].Accepts(word.LetterAt(k), word.Placement.Axis))
                return false;
        }

        return true;
    }

    public void FixBoardWord(Point index, BuilderWord word)
    {
        word.Index = index;
        word.IsFixed = true;
        for (int k = 0; k < word.Length; k++)
            this[word.CellAt(k)].Add(word, word.LetterAt(k));
    }

    /// <summary>Puts a word at a random place on the grid, as it is turned now. Returns false if it does not fit the words there.</summary>
    /// <param name="draw">Returns a random number from the first argument up to, but not including, the second.</param>
    public bool TryThrow(BuilderWord word, Func<int, int, int> draw)
    {
        var reach = word.Placement.Step * (word.Length - 1);
        var start = new Point(DrawStart(reach.X), DrawStart(reach.Y));
        if (CheckFixBoard(start, word))
            FixBoardWord(start, word);

        return word.IsFixed;

        int DrawStart(int way) => draw(Math.Max(0, -way), Size - Math.Max(0, way));
    }

    /// <summary>Takes a word off the grid; the cells that it had alone are empty afterwards.</summary>
    public void RemoveBoardWord(BuilderWord word)
    {
        if (!word.IsFixed)
            return;

        word.IsFixed = false;
        for (int k = 0; k < word.Length; k++)
            this[word.CellAt(k)].Remove(word);
    }

    /// <summary>Drops a word altogether.</summary>
    public void DeleteBoardWord(BuilderWord word)
    {
        RemoveBoardWord(word);
        words.Remove(word);
    }

    public bool IsAllFixed() => words.TrueForAll(word => word.IsFixed);

    /// <summary>Gives every empty cell a letter that none of its neighbours has.</summary>
    /// <param name="pick">Gets the letters to choose from, and returns the position of the chosen one.</param>
    public void FillLetterBlock(Func<string, int> pick)
    {
        foreach (var point in Points.Where(point => this[point].IsEmpty))
        {
            string letters = LettersAllowedAt(point);
            this[point].SetFiller(letters[pick(letters)]);
        }
    }

    /// <summary>The alphabet without the letters of the cell's eight neighbours.</summary>
    public string LettersAllowedAt(Point point)
    {
        string letters = Alphabet;
        foreach (var direction in Directions)
        {
            int taken = letters.IndexOf(LetterAt(point + RoreZururo.GetSwipeDirectionValue(direction)));
            if (taken >= 0)
                letters = letters.Remove(taken, 1);
        }

        return letters;
    }

    /// <summary>The cells of every run that spells an answer which can be read more than once; none on a sound board.</summary>
    public HashSet<Point> CheckOverlap() =>
        [.. words.Select(word => FindRuns(word.Answer)).Where(runs => runs.Count > 1).SelectMany(runs => runs).SelectMany(run => run)];

    /// <summary>Every run that spells a word's letters in the order of its axis. A placed word has at least its own.</summary>
    public List<Point[]> GetOverLapList(int boardWordIndex) => FindRuns(AlongAxis(words[boardWordIndex]));

    public Point[]? GetOverLapList(int x, int y, BuilderWord word, SWIPE_DIRECTION direction) =>
        FindRun(AlongAxis(word), new Point(x, y), direction);

    /// <summary>Every straight run of cells, in any of the eight directions, that spells an upper-case text.</summary>
    public List<Point[]> FindRuns(string text)
    {
        List<Point[]> runs = [];
        for (int i = 0; i < cells.Length; i++)
        {
            if (!text.StartsWith(cells[i].Letter))
                continue;

            for (var direction = SWIPE_DIRECTION.E; direction <= SWIPE_DIRECTION.SE; direction++)
            {
                if (FindRun(text, ToPoint(i), direction) is { } run)
                    runs.Add(run);
            }
        }

        return runs;
    }

    /// <summary>The runs that spell one of these words by accident. Runs inside a single answer cannot change, and do not count.</summary>
    public IEnumerable<Point[]> FindAccidents(IEnumerable<string> texts) =>
        texts.SelectMany(FindRuns).Where(run => !this[run[0]].Words.Intersect(this[run[^1]].Words).Any());

    /// <summary>The board text of a level: all letters in lower case, row by row.</summary>
    public string GetBoardAllWords() => cells.Any(cell => cell.IsEmpty)
        ? throw new InvalidOperationException("The board still has empty cells.")
        : string.Concat(cells.Select(cell => char.ToLowerInvariant(cell.Letter)));

    private static string AlongAxis(BuilderWord word) => word.Placement.IsReverse ? RoreZururo.Reverse(word.Answer) : word.Answer;

    private char LetterAt(Point point) => Contains(point) ? this[point].Letter : BuilderCell.NoLetter;

    private Point[]? FindRun(string text, Point start, SWIPE_DIRECTION direction)
    {
        var step = RoreZururo.GetSwipeDirectionValue(direction);
        for (int k = 0; k < text.Length; k++)
        {
            if (LetterAt(start + step * k) != text[k])
                return null;
        }

        var run = new Point[text.Length];
        for (int k = 0; k < run.Length; k++)
            run[k] = start + step * k;

        return run;
    }
}
