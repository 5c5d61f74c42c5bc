using Data;
using Lexiglade.Puzzle;

namespace Lexiglade.Devtools;

/// <summary>The board of the level editor. Shows a <see cref="BoardBuilder"/>, whose words can be dragged.</summary>
/// <remarks>The board is a control, so that a press on it ends the typing in a text field, and a chosen cell gets typed text.</remarks>
public sealed partial class EditorBoard : Control
{
    public const int LargestSize = 20;

    /// <summary>The content of the board, and its rules. Call <see cref="InitColor"/> after a change.</summary>
    public BoardBuilder Builder { get; private set; } = new();

    /// <summary>The word that is being dragged, or null.</summary>
    public BuilderWord? Carried { get; private set; }

    /// <summary>The cell that gets the next typed letter, or null.</summary>
    public Point? SelectedCell { get; private set; }

    public bool isSwipe => Carried != null;
    public override bool WantsText => SelectedCell != null;

    public void Init() => Take(new BoardBuilder());

    /// <summary>Shows another board, and fills its free cells.</summary>
    public void Take(BoardBuilder board)
    {
        (Builder, Carried, SelectedCell) = (board, null, null);
        FillLetterBlock();
    }

    /// <summary>Shows a level, even a faulty one. A word that cannot lie where the level says goes below the board.</summary>
    public void LoadLevel(Level level)
    {
        var board = new BoardBuilder();
        board.SetBoard(level.size is >= 0 and <= LargestSize ? level.size : 0);
        foreach (var (point, letter) in board.Points.Zip(level.board))
            board[point].SetFiller(letter);

        foreach (var (k, answer) in level.answers.Index().Where(each => !string.IsNullOrEmpty(each.Item)))
        {
            var word = board.CreateBoardWord(answer);
            if (Placement.Parse(level.info.ElementAtOrDefault(k) ?? "") is { Axis: >= 0 and <= ANSWER_AXIS.DIAGONAL_UP } placement)
                word.Placement = placement;

            if (board.Size > 0 && board.ToPoint(level.indices.ElementAtOrDefault(k)) is var start && Spells(start, word))
                board.FixBoardWord(start, word);
        }

        Take(board);

        bool Spells(Point start, BuilderWord word) => board.CheckFixBoard(start, word)
            && Enumerable.Range(0, word.Length).All(k => board[start + word.Placement.Step * k].Letter == word.LetterAt(k));
    }

    /// <summary>Changes the words to the given answers. Words that stay keep their cells, and new ones go below the board.</summary>
    public void AnswerCorrection(IEnumerable<string> answers)
    {
        var wanted = answers.Select(answer => answer.ToUpperInvariant()).ToList();
        foreach (var word in Builder.Words.Reverse().ToList())
        {
            if (wanted.LastIndexOf(word.Answer) is >= 0 and var used)
                wanted.RemoveAt(used);
            else
                Builder.DeleteBoardWord(word);
        }

        wanted.ForEach(answer => Builder.CreateBoardWord(answer));
        FillLetterBlock();
    }

    public void FillLetterBlock()
    {
        Builder.FillLetterBlock(letters => Run.Random.Range(0, letters.Length));
        InitColor();
    }

    /// <summary>Starts to drag the word at a point in the world, or chooses the free cell there. Null ends the choice.</summary>
    public void Pick(Vector2? point)
    {
        Carried = point is { } at ? WordAt(at) : null;
        SelectedCell = Carried == null && point != null && Builder.Contains(CellAt(point.Value)) ? CellAt(point.Value) : null;
        if (Carried != null)
            Builder.RemoveBoardWord(Carried);

        InitColor();
    }

    /// <summary>Lays the carried word with its first cell at the point, or below the board if it does not fit there.</summary>
    public void Drop(Vector2? point)
    {
        if (Carried is not { } word)
            return;

        Carried = null;
        PlaceOrPark(word, point is { } at ? CellAt(at) : null);
    }

    /// <summary>Turns the carried word to the next axis, or to the one before.</summary>
    public void Turn(bool up)
    {
        Carried!.Placement = Carried.Placement.Turned(up);
        InitColor();
    }

    /// <summary>Reverses a word in its cells. If it then does not fit a word that crosses it, it goes below the board.</summary>
    public void Reverse(BuilderWord word)
    {
        bool wasPlaced = word.IsFixed;
        Builder.RemoveBoardWord(word);
        word.Placement = word.Placement.Reversed();
        if (wasPlaced)
            PlaceOrPark(word, word.Index);
        else
            InitColor();
    }

    /// <summary>Writes a letter into the chosen cell.</summary>
    public void Write(char letter)
    {
        if (SelectedCell is { } cell && char.IsLetterOrDigit(letter))
            Builder[cell].SetFiller(letter);

        Pick(null);
    }

    private void PlaceOrPark(BuilderWord word, Point? cell)
    {
        if (cell is { } start && Builder.CheckFixBoard(start, word))
            Builder.FixBoardWord(start, word);
        else
            word.Index = Point.Empty;

        FillLetterBlock();
    }
}
