using Lexiglade.Look;

namespace Lexiglade.Puzzle;

/// <summary>A cell on which the game's own letters are put down by hand. The level editor shows lighter tiles.</summary>
public sealed class BoardBlock : Pooled
{
    public List<LetterBlock> onLetterBlockList { get; } = [];

    /// <summary>Whether the letter of the cell belongs to no answer.</summary>
    public bool isExtra { get; set; }

    public static void Layout(SceneObject block)
    {
        block.Sized(LetterBlock.Pitch, LetterBlock.Pitch).Add<CellPaper>();
        block.Add<BoardBlock>();
    }

    public override void Init()
    {
        ReleaseAll(onLetterBlockList);
        isExtra = false;
        Owner.Sized(LetterBlock.Pitch, LetterBlock.Pitch);
    }

    public bool CheckOnLetterBlock() => onLetterBlockList.Count > 0;
    public bool CheckOverLap() => isExtra && onLetterBlockList.Exists(block => block.CheckOverLab());
}
