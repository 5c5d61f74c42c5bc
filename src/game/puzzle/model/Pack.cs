namespace Data;

/// <summary>A chapter, a month of daily puzzles or the levels of an event.</summary>
public sealed partial class Pack
{
    public string key = "";
    public string name = "";
    public int reward;
    public Level[] levels = [];
}
