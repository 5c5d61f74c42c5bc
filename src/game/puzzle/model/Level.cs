namespace Data;

/// <summary>One puzzle: a clue, a square of letters and where its answers lie.</summary>
public sealed partial class Level
{
    public string key = "";
    public string author = "";

    /// <summary>The level's number within its mode, from 1.</summary>
    public int index;

    public string clue = "";

    /// <summary>The passage of a daily puzzle, its answers between asterisks.</summary>
    public string? daily;

    /// <summary>The title of a daily puzzle.</summary>
    public string? dailyName;

    public int size;
    public string[] answers = [];

    /// <summary>For each answer its axis, a comma, and "O" when it reads along the axis or "R" when against it.</summary>
    public string[] info = [];

    /// <summary>For each answer the cell at which its axis starts: the last letter of a reversed one.</summary>
    public int[] indices = [];

    /// <summary>The letter of cell (x, y) stands at x + y * size; row 0 is the lowest.</summary>
    public string board = "";

    public bool isHardLevel;

    /// <summary>The daily passage as it reads once it is solved.</summary>
    public string PlainPassage() => daily?.Replace("*", "") ?? "";
}
