namespace Lexiglade.Look;

/// <summary>A letter marked by the magnifier stands on its own yellow tile, and a fresh mark also glows.</summary>
public enum CellLook { Letter, Empty, Marked, MarkedEarlier }

/// <summary>The paper under one letter of the board. Its object is as large as a cell.</summary>
public sealed class CellPaper : ArtGraphic
{
    public CellLook Look
    {
        get;
        set
        {
            field = value;
            Invalidate();
        }
    }

    protected override Art MakeArt(Vector2 size) => Arts.Cell(size, Look);
}
