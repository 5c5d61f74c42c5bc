namespace Lexiglade.Puzzle;

/// <summary>An answer of the level. Each has two such objects: one on the board, where it is found, and one in the list above.</summary>
public abstract class Word
{
    public string answer { get; private set; } = "";
    public bool isClear { get; private set; }

    /// <summary>How many of its letters boosters have revealed, from the first on.</summary>
    public int hintCount { get; private set; }

    /// <summary>The number of the word's riddle in the weekend game, from 0. Always 0 in other modes.</summary>
    public int step { get; set; }

    public virtual void Init() => (answer, isClear, hintCount, step) = ("", false, 0, 0);

    public void SetAnswer(string text) => answer = text;

    /// <summary>Makes the pieces that show its letters.</summary>
    public abstract void SetObject(SceneObject parent);

    public virtual void SetClear() => isClear = true;

    /// <summary>Removes the marks of the hints from the letters. <see cref="hintCount"/> stays.</summary>
    public abstract void InitHint();

    /// <summary>Reveals the next letter, if there is one.</summary>
    /// <param name="isLoad">True for a letter that was revealed on an earlier visit. It is then shown without motion.</param>
    public void UseHint(bool isLoad)
    {
        if (CheckHintAvailable())
            Reveal(hintCount++, isLoad);
    }

    /// <summary>Brings back the hints of a saved board. A count that the word has no letters for ends at its last.</summary>
    public void LoadHint(int count)
    {
        for (int i = 0; i < count && CheckHintAvailable(); i++)
            UseHint(isLoad: true);
    }

    public bool CheckAnswer(string text) => answer.Equals(text, StringComparison.OrdinalIgnoreCase);
    public bool CheckHintAvailable() => !isClear && hintCount < answer.Length;
    public bool CheckHintAvailable(int index) => CheckHintAvailable() && index == hintCount;
    public bool CheckHintUsed() => hintCount > 0;

    /// <summary>Whether every letter is revealed, although the word is not found yet.</summary>
    public bool CheckHintClear() => !isClear && hintCount == answer.Length;

    public bool CheckStep(int group) => step == group;

    protected abstract void Reveal(int index, bool isLoad);

    protected string CapitalAt(int index) => char.ToUpperInvariant(answer[index]).ToString();
}
