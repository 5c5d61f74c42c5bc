namespace Lexiglade.Puzzle;

/// <summary>One cell of the <see cref="BoardBuilder"/>: empty, a filler, or a letter of the words that run through it.</summary>
public sealed class BuilderCell
{
    public const char NoLetter = '\0';

    private readonly List<BuilderWord> words = [];

    public char Letter { get; private set; }

    /// <summary>The words through this cell, the one placed last first.</summary>
    public IReadOnlyList<BuilderWord> Words => words;

    public bool IsEmpty => Letter == NoLetter;
    public bool IsFiller => !IsEmpty && words.Count == 0;
    public bool IsCrossing => words.Count > 1;

    /// <summary>Sets the filler, or takes it away with <see cref="NoLetter"/>. The letter of a word stays as it is.</summary>
    public void SetFiller(char letter)
    {
        if (words.Count == 0)
            Letter = char.ToUpperInvariant(letter);
    }

    /// <summary>Whether this letter fits here. Words may cross, but not lie on top of each other. Fillers give way.</summary>
    internal bool Accepts(char letter, ANSWER_AXIS axis) => words.Count == 0 || (letter == Letter && !HasWordAlong(axis));

    internal void Add(BuilderWord word, char letter)
    {
        words.Insert(0, word);
        Letter = letter;
    }

    internal void Remove(BuilderWord word)
    {
        words.Remove(word);
        SetFiller(NoLetter);
    }

    private bool HasWordAlong(ANSWER_AXIS axis) => words.Exists(word => word.Placement.Axis == axis);
}
