namespace Lexiglade.Puzzle;

/// <summary>An answer as a row of small letters over its thing on an event's picture.</summary>
public sealed class EventWord : ListedWord
{
    public List<EventText> eventTextList { get; } = [];

    public override IReadOnlyList<ListedLetter> Letters => eventTextList;

    public float Width => eventTextList.Sum(letter => letter.GetTextWidth());

    public override void Init()
    {
        base.Init();
        Pooled.ReleaseAll(eventTextList);
    }

    /// <summary>Lays the letters from the middle of the parent to the right.</summary>
    public override void SetObject(SceneObject parent)
    {
        for (int i = 0; i < answer.Length; i++)
        {
            var letter = ObjectPoolManager.Take<EventText>(parent);
            letter.Init();
            letter.SetLetter(CapitalAt(i));
            letter.SetHint(false, isLoad: true);
            letter.Owner.At(Width + letter.GetTextWidth() / 2, 0);
            eventTextList.Add(letter);
        }
    }

    /// <summary>Moves every letter by this distance, in layout units.</summary>
    public void SortPos(Vector2 by) => eventTextList.ForEach(letter => letter.Owner.AnchoredPosition += by);
}
