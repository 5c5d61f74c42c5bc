namespace Lexiglade.Puzzle;

/// <summary>How a <see cref="JsonWriter"/> lays out its text.</summary>
public sealed class JsonWriterSettings
{
    public bool PrettyPrint { get; set; } = true;

    /// <summary>One step of indentation: a run of one character.</summary>
    public string Tab { get; set; } = "\t";

    public string NewLine { get; set; } = Environment.NewLine;
    public int MaxDepth { get; set; } = 25;

    /// <summary>When set, each object begins with a member of this name that holds the name of its type.</summary>
    public string? TypeHintName { get; set; }
}
