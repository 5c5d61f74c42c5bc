namespace Lexiglade.Puzzle;

/// <summary>An answer as it stands in the list above the board, with a piece of its own for each letter.</summary>
public abstract class ListedWord : Word
{
    /// <summary>From left to right.</summary>
    public abstract IReadOnlyList<ListedLetter> Letters { get; }

    public override void InitHint()
    {
        foreach (var letter in Letters)
            letter.SetHint(false, isLoad: false);
    }

    /// <summary>Empties the letters, for a look that shows the found word as one text instead.</summary>
    public void InitText()
    {
        foreach (var letter in Letters)
            letter.SetLetterText("");
    }

    protected override void Reveal(int index, bool isLoad) => Letters[index].SetHint(true, isLoad);
}
