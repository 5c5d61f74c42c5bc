namespace Lexiglade.Puzzle;

/// <summary>The format of the text that a <see cref="JsonWriter"/> writes.</summary>
public sealed class JsonWriterSettings
{
    public bool PrettyPrint { get; set; } = true;

    /// <summary>One step of indentation. All its characters must be the same.</summary>
    public string Tab { get; set; } = "\t";

    public string NewLine { get; set; } = Environment.NewLine;
    public int MaxDepth { get; set; } = 25;

    /// <summary>If set, each object begins with a member of this name, whose value is the name of the object's type.</summary>
    public string? TypeHintName { get; set; }
}
