namespace Lexiglade.Puzzle;

/// <summary>A text that the <see cref="JsonReader"/> could not read.</summary>
public sealed class JsonDeserializationException(string message, int errorLine, int errorColumn, Exception? cause = null)
    : Exception(message, cause)
{
    /// <summary>Where in the parsed text the reader gave up, counted from 1.</summary>
    public void GetLineAndColumn(string text, out int line, out int column)
    {
        line = Math.Clamp(errorLine, 1, text.Count('\n') + 1);
        column = Math.Max(1, errorColumn);
    }
}
