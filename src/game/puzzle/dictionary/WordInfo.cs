namespace Lexiglade.Puzzle;

/// <summary>One meaning of a word, with the members that a definitions host sends. Any of them may be missing.</summary>
public sealed class WordInfo
{
    /// <summary>Where the definition comes from.</summary>
    public string? src;

    public string? txt;
    public Pos? pos;

    /// <summary>The part of speech.</summary>
    public sealed class Pos
    {
        public string? name;
    }
}
