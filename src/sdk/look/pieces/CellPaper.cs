namespace Lexiglade.Look;

/// <summary>A letter marked by the magnifier stands on its own yellow tile, and a fresh mark also glows.</summary>
public enum CellLook { Letter, Empty, Marked, MarkedEarlier }

/// <summary>What lies under one letter of the board; its object is as large as the board's pitch.</summary>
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
