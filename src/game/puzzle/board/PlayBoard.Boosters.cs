namespace Lexiglade.Puzzle;

// What takes spare letters off the board, and which word the magnifier helps with. The index of cell (x, y) is x + y * size.
public partial class PlayBoard
{
    private const int LeastWandReach = 5;
    private const float SpareFallsAfter = .3f;

    /// <summary>The cells that the wand has emptied, the oldest first.</summary>
    public List<int> magicItemIndexList { get; private set; } = [];

    /// <summary>The cells that were emptied after found words, the oldest first.</summary>
    public List<int> emptyWordIndexList { get; private set; } = [];

    /// <summary>The cells that still show a letter which no answer needs.</summary>
    public List<int> GetNotUseWordList() => [.. Enumerable.Range(0, board.Length).Where(IsSpare)];

    public bool CheckNotUseWord() => GetNotUseWordList().Count > 0;

    /// <summary>The wand takes five spare letters, and two more for each size of the board above five.</summary>
    public void MagicItem()
    {
        foreach (int index in DrawSpare(Math.Max(LeastWandReach, 2 * size - LeastWandReach)))
        {
            this[PointOf(index)].UseMagicItem();
            magicItemIndexList.Add(index);
        }
    }

    public void SetMagicEffect(bool isState) => magicEffect.Show(isState);

    /// <summary>Lets one spare letter fall off the board, as after each found word.</summary>
    public void SetEmptyWord()
    {
        foreach (int index in DrawSpare(1))
        {
            this[PointOf(index)].SetEmptyWord(SpareFallsAfter);
            emptyWordIndexList.Add(index);
        }
    }

    /// <summary>Lets all remaining spare letters fall at once, at the end of the level.</summary>
    public void EndingEmptyWord() => GetNotUseWordList().ForEach(index => this[PointOf(index)].SetEmptyWord(delay: 0));

    public void LoadMagicItem(List<int> indexList) => magicItemIndexList = Restore(indexList);
    public void LoadEmptyWord(List<int> indexList) => emptyWordIndexList = Restore(indexList);

    /// <summary>The first word that the magnifier can still mark a letter of.</summary>
    public BoardWord? GetBoardWordUseHint() => boardWordList.Find(word => word.CheckHintAvailable());

    public BoardWord? GetBoardWordUseHint(int step) => boardWordList.Find(word => word.CheckStep(step) && word.CheckHintAvailable());

    private bool IsSpare(int index) =>
        index >= 0 && index < board.Length && this[PointOf(index)] is var cell && cell.CheckEmpty() && !cell.CheckBoardWord();

    private IEnumerable<int> DrawSpare(int most)
    {
        var spare = GetNotUseWordList();
        for (int i = 0; i < most && spare.Count > 0; i++)
        {
            int index = Run.Random.Pick(spare);
            spare.Remove(index);
            yield return index;
        }
    }

    /// <summary>Empties the cells of a saved list. Removes cells beside the board or in an answer, which a damaged save can hold.</summary>
    private List<int> Restore(List<int> indexList)
    {
        indexList.RemoveAll(index => !IsSpare(index));
        indexList.ForEach(index => this[PointOf(index)].LoadEmptyWord());
        return indexList;
    }
}
