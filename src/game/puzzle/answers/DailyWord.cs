namespace Lexiglade.Puzzle;

/// <summary>An answer as a gap in the daily passage, spelled as the passage spells it.</summary>
public sealed class DailyWord : ListedWord
{
    public List<DailyText> dailyTextList { get; } = [];

    public override IReadOnlyList<ListedLetter> Letters => dailyTextList;

    public override void Init()
    {
        base.Init();
        Pooled.ReleaseAll(dailyTextList);
    }

    /// <summary>Adds the letters, and spreads them over the width of the parent.</summary>
    public override void SetObject(SceneObject parent)
    {
        foreach (char character in answer)
        {
            var letter = ObjectPoolManager.Take<DailyText>(parent);
            letter.Init();
            letter.SetLetter(character.ToString());
            dailyTextList.Add(letter);
        }

        float x = -parent.Size.X / 2, share = parent.Size.X / dailyTextList.Sum(letter => letter.GetTextWidth());
        foreach (var letter in dailyTextList)
        {
            float width = letter.GetTextWidth() * share;
            letter.Owner.At(x + width / 2, 0);
            x += width;
        }
    }
}
