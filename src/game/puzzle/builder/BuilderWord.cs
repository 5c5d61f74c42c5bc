namespace Lexiglade.Puzzle;

/// <summary>An answer that the <see cref="BoardBuilder"/> has placed on its grid, or is still to place.</summary>
public sealed class BuilderWord(string answer)
{
    /// <summary>In upper case, like every letter of the builder.</summary>
    public string Answer { get; } = answer.ToUpperInvariant();

    /// <summary>Change it only while the word is off the grid.</summary>
    public Placement Placement { get; set; } = Placement.LeftToRight;

    /// <summary>The cell at which its axis starts.</summary>
    public Point Index { get; internal set; }

    public bool IsFixed { get; internal set; }

    public int Length => Answer.Length;

    /// <summary>Its cells along the axis, from <see cref="Index"/> on.</summary>
    public IEnumerable<Point> Cells => Enumerable.Range(0, Length).Select(CellAt);

    public Point CellAt(int k) => Index + Placement.Step * k;

    /// <summary>The letter in the k-th cell along the axis.</summary>
    public char LetterAt(int k) => Answer[Placement.IsReverse ? Length - 1 - k : k];
}
