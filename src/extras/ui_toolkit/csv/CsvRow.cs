namespace Q7RModule.Core;

/// <summary>The cells of the line that a <see cref="CsvFileReader"/> read last.</summary>
public sealed class CsvRow : List<string>
{
    /// <summary>The whole line, with its line breaks unescaped. Null at the end of the input.</summary>
    public string? LineText { get; set; }
}
