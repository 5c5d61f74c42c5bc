using Lexiglade.Look;
using Lexiglade.Shell;

namespace Lexiglade.Puzzle;

/// <summary>One cell of the board: a letter on its paper, and the answers that run through it.</summary>
public sealed partial class LetterBlock : Pooled
{
    private const float LetterShare = .55f, PaperGap = 8;

    private static readonly Color CrossingColor = new(0, 0, 1);

    /// <summary>The object that shakes and swells. It holds the letter.</summary>
    private SceneObject root = null!;

    /// <summary>The coloured tile of a letter that is carried about while a board is built.</summary>
    private Figure bgSprite = null!;

    private CellPaper paper = null!;

    /// <summary>The colour of the topmost found word's stroke over this cell.</summary>
    private Color? foundStroke;

    public Text letterText { get; private set; } = null!;

    /// <summary>In upper case; "" once it has left the board.</summary>
    public string letter { get; private set; } = "";

    /// <summary>The answers through this cell, in the level's order.</summary>
    public List<BoardWord> boardWordList { get; } = [];

    public bool IsMarked => paper.Look is CellLook.Marked or CellLook.MarkedEarlier;

    /// <summary>Whether a found answer runs through the cell.</summary>
    public bool IsFound => boardWordList.Exists(static word => word.isClear);

    /// <summary>The distance from one cell to the next on the current board, in layout units.</summary>
    public static float Pitch => RoreZururo.GetBlockSize().X * View.UnitsPerWorld;

    /// <summary>The font of the letters on the board and in the list.</summary>
    public static Font CurrentFont => Director.Instance.fonts[RoreZururo.gameMode == GAME_MODE.WEEKEND ? 1 : 0];

    public static void Layout(SceneObject cell)
    {
        var block = cell.Add<LetterBlock>();
        block.paper = cell.Cell("Paper", Pitch);
        block.bgSprite = cell.Flat("Tile", 0, 0, corner: 12, Color.White).Stretched(PaperGap / 2, PaperGap / 2, PaperGap / 2, PaperGap / 2);
        block.root = cell.Child("Root");
        block.letterText = block.root.CellLetter("Letter", "", Pitch);
    }

    public override void Init()
    {
        StopMoving();
        boardWordList.Clear();
        foundStroke = null;
        Owner.Sized(Pitch, Pitch);
        paper.Owner.SetParent(Owner);
        paper.Sized(Pitch, Pitch).At(0, 0).Hidden().Look = CellLook.Letter;
        SetBg(true);
        SetColor(Color.White);
        SetLetter("");
        letterText.Faded(1).FontSize = Pitch * LetterShare;
        ShowOn(null);
    }

    /// <summary>Moves the cell's paper to another layer, because the strokes are drawn between papers and letters.</summary>
    public void LayPaper(SceneObject layer)
    {
        paper.Owner.SetParent(layer);
        paper.Owner.AnchoredPosition = Owner.AnchoredPosition;
        paper.Owner.Active = true;
    }

    /// <param name="pos">Where the lower left cell lies, in world units.</param>
    public void Move(Point index, Vector3 pos)
    {
        Owner.AnchoredPosition = (pos + RoreZururo.GetIndexToBoardPos(index)).XY() * View.UnitsPerWorld;
        ChangeObjectName(index);
    }

    public void ChangeObjectName(Point index) => Owner.Name = $"{nameof(LetterBlock)}{index.Y}{index.X}";

    public void SetBg(bool isState) => bgSprite.Owner.Active = isState;
    public void SetColor(Color color) => bgSprite.Color = color;
    public void SetLetter(string text) => letterText.Value = letter = text;
    public void SetLetterColor(Color color) => letterText.Color = color;

    /// <summary>Styles the letter: white on a stroke of this colour, or dark if there is no stroke.</summary>
    public void ShowOn(Color? stroke) => letterText.OnStroke(stroke).Font = CurrentFont;

    /// <summary>Stores the colour of a found word's stroke, which stays over the cell.</summary>
    public void SetFoundStroke(Color color)
    {
        foundStroke = color;
        Deselect();
    }

    /// <summary>Styles the letter for a cell that the current swipe does not select.</summary>
    public void Deselect() => ShowOn(CheckInitColor() ? null : foundStroke);

    /// <summary>Mind the name: true while the cell still shows its letter.</summary>
    public bool CheckEmpty() => letter != "";

    public bool CheckBoardWord() => boardWordList.Count > 0;

    /// <summary>Whether the letter is dark: no found word runs through it, or the magnifier has marked it.</summary>
    public bool CheckInitColor() => IsMarked || !IsFound;

    /// <summary>Whether the board builder has coloured it as a crossing.</summary>
    public bool CheckOverLab() => bgSprite.Color == CrossingColor;
}
