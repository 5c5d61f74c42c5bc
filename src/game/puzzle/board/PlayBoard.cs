namespace Lexiglade.Puzzle;

/// <summary>The square of letters on the puzzle screen. This file lays a level out on it, and fades it in and out.</summary>
public sealed partial class PlayBoard : Component
{
    public const float AppearsIn = .5f, HidesIn = .2f;

    private readonly List<SwipeSprite> swipeSpriteList = [];
    private float screenRate = 1;

    /// <summary>Cells on a side; 0 while there is no board.</summary>
    public int size => board.GetLength(0);

    /// <summary>Row first, and row 0 is the lowest.</summary>
    public LetterBlock[,] board { get; private set; } = new LetterBlock[0, 0];

    /// <summary>The answers, in the level's order.</summary>
    public List<BoardWord> boardWordList { get; } = [];

    private IEnumerable<LetterBlock> Cells => board.Cast<LetterBlock>();

    public LetterBlock this[Point cell] => board[cell.Y, cell.X];

    /// <summary>Clears the board for the next level.</summary>
    public void Init()
    {
        EndSwipe();
        InitInputArea();
        SetMagicEffect(false);
        Tweens.Kill(bg);
        bg.Opacity = 0;

        // The cells of a word are released with the word, below.
        foreach (var cell in Cells.Where(cell => !cell.CheckBoardWord()))
            cell.Release();

        boardWordList.ForEach(word => word.Init());
        boardWordList.Clear();
        board = new LetterBlock[0, 0];
        Pooled.ReleaseAll(swipeSpriteList);
        InitWeekend();
        RefillColors();
        (magicItemIndexList, emptyWordIndexList) = ([], []);
    }

    /// <summary>Lays a level out. Nothing of it shows before the <see cref="Opening"/>.</summary>
    public void SetBoard(Data.Level level, float rate, int packIndex, int levelIndex)
    {
        LayCells(level, rate);
        foreach (var (number, answer) in level.answers.Index())
            AddWord(level, number, answer);

        bool isHard = RoreZururo.gameMode == GAME_MODE.NORMAL
            && Root.Data.packs.ElementAtOrDefault(packIndex)?.levels.ElementAtOrDefault(levelIndex) is { isHardLevel: true };
        sheet.Hardness = isHard ? 1 : 0;
        PrepareArt();
    }

    /// <summary>Scales the square of cells, and centres it on the sheet.</summary>
    public void SortRoot(int cells, float rate)
    {
        screenRate = rate;
        float corner = (1 - cells) * LetterBlock.Pitch / 2;
        square.Scaled(rate);
        papers.At(corner, corner);
        root.At(corner, corner);
    }

    /// <summary>Where the middle of the lower left cell lies in the world.</summary>
    public Vector3 GetBoardPos() => root.Position;

    /// <summary>The middle of a cell on the screen, in the same units as the pointer's position.</summary>
    public Vector2 ScreenPointOf(Point cell) => View.WorldToScreen(this[cell].Owner.Position.XY());

    public void Opening()
    {
        bg.TweenOpacity(1, AppearsIn);
        foreach (var cell in Cells.Where(cell => cell.CheckEmpty()))
            cell.Appear();

        swipeSpriteList.ForEach(stroke => stroke.Appear());
    }

    public void Ending()
    {
        bg.TweenOpacity(0, HidesIn);
        foreach (var cell in Cells)
            cell.Hide();

        swipeSpriteList.ForEach(stroke => stroke.Hide());
    }

    public bool CheckAllClear() => boardWordList.TrueForAll(word => word.isClear);

    /// <summary>The letters that are left, in lower case, row by row.</summary>
    public string GetBoardAllWords() => LettersOf(Cells).ToLowerInvariant();

    public BoardWord? GetBoardWord(string text) => boardWordList.Find(word => word.CheckAnswer(text));
    public BoardWord? GetBoardWord(int step, string text) => boardWordList.Find(word => word.CheckStep(step) && word.CheckAnswer(text));

    private static string LettersOf(IEnumerable<LetterBlock> cells) => string.Concat(cells.Select(cell => cell.letter));

    private Point PointOf(int index) => new(index % size, index / size);
    private bool Holds(Point cell) => cell.X >= 0 && cell.X < size && cell.Y >= 0 && cell.Y < size;

    private void LayCells(Data.Level level, float rate)
    {
        RoreZururo.SetLetterBlockScale(level.size);
        board = new LetterBlock[level.size, level.size];
        for (int i = 0; i < board.Length; i++)
        {
            var point = PointOf(i);
            var cell = board[point.Y, point.X] = ObjectPoolManager.Take<LetterBlock>(letters);
            cell.Init();
            cell.SetBg(false);
            cell.SetLetter(char.ToUpperInvariant(level.board[i]).ToString());
            cell.letterText.Opacity = 0;
            cell.Move(point, Vector3.Zero);
            cell.LayPaper(papers);
        }

        SortRoot(size, rate);
    }

    private BoardWord AddWord(Data.Level level, int number, string answer)
    {
        var word = new BoardWord { isFixed = true };
        word.SetAnswer(answer, level.info[number], PointOf(level.indices[number]));
        for (int i = 0; i < answer.Length; i++)
            word.AddBlock(this[word.index + RoreZururo.GetAnswerAxisValue(word.axis) * i]);

        boardWordList.Add(word);
        return word;
    }

    /// <summary>Has workers paint the sheet and the letters during the second in which the clue is shown.</summary>
    private void PrepareArt()
    {
        sheet.Owner.PrepareArt();
        foreach (var cell in Cells.DistinctBy(cell => cell.letter))
            cell.letterText.Prepare().Forget();
    }
}
