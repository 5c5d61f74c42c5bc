namespace Lexiglade.Puzzle;

/// <summary>An answer as it lies on the board: a run of cells along one of four axes, read forwards or backwards.</summary>
public sealed partial class BoardWord : Word
{
    private static readonly Placement Nowhere = new(ANSWER_AXIS.NONE, false);

    private Placement placement = Nowhere;

    /// <summary>The word's cells along its axis. The first cell of a reversed word holds its last letter.</summary>
    public List<LetterBlock> letterBlockList { get; } = [];

    /// <summary>The cell at which its axis starts.</summary>
    public Point index { get; private set; }

    public bool isFixed { get; set; }
    public string info => placement == Nowhere ? "" : placement.ToString();
    public ANSWER_AXIS axis => placement.Axis;
    public bool isReverse => placement.IsReverse;

    public void SetAnswer(string text, string placed, Point start)
    {
        SetAnswer(text);
        index = start;
        SetInfo(placed);
    }

    public void SetInfo(string placed)
    {
        placement = Placement.Parse(placed);
        SortLetterBlock();
    }

    /// <summary>The cell that holds a letter of the answer.</summary>
    public LetterBlock BlockOf(int letter) => letterBlockList[AlongAxis(letter)];

    /// <summary>Adds the next cell that the word runs through.</summary>
    public void AddBlock(LetterBlock block)
    {
        letterBlockList.Add(block);
        block.boardWordList.Add(this);
    }

    public override void Init()
    {
        base.Init();
        (placement, index, isFixed) = (Nowhere, Point.Empty, false);
        Pooled.ReleaseAll(letterBlockList);
    }

    public override void SetClear()
    {
        base.SetClear();
        if (CheckHintUsed())
            InitHint();

        foreach (var block in letterBlockList)
            block.SetLetterColor(Color.White.WithAlpha(block.letterText.Opacity));
    }

    public override void InitHint()
    {
        foreach (var block in letterBlockList)
            block.SetHintSprite(false);
    }

    public void SetLetterColor(Color color) => letterBlockList.ForEach(block => block.SetLetterColor(color));

    protected override void Reveal(int letter, bool isLoad)
    {
        if (isLoad)
            BlockOf(letter).SetLoadHintSprite(true);
        else
            BlockOf(letter).SetHintSprite(true);
    }

    /// <summary>Turns the number of a letter into that of its cell, and the other way round.</summary>
    private int AlongAxis(int number) => isReverse ? answer.Length - 1 - number : number;
}
