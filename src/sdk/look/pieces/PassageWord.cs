namespace Lexiglade.Look;

/// <summary>A word of the daily passage: dashes and its length while hidden, marigold from the bulb, green when found.</summary>
public sealed class PassageWord(string word, float size) : Component
{
    private readonly List<PassageLetter> letters = [];
    private SceneObject length = null!;

    /// <summary>Shows the word as not found yet, with this many letters revealed.</summary>
    public PassageWord ShowOpen(int revealed = 0) => Show(revealed, PassageLetter.Revealed);

    public PassageWord ShowFound() => Show(word.Length, PassageLetter.Found);

    protected override void OnAttached()
    {
        float x = 0;
        foreach (var (i, character) in word.Index())
        {
            var letter = Owner.PassageLetter($"Letter{i}", size).Anchored(Anchors.Left).At(x, 0);
            letter.Value = $"{character}";
            letters.Add(letter);
            x += letter.Owner.Size.X;
        }

        length = Owner.Sized(x, size * 1.4f).PassageCount(word.Length).Owner;
        ShowOpen();
    }

    private PassageWord Show(int count, Color color)
    {
        foreach (var (i, letter) in letters.Index())
            letter.Show(i < count ? color : null);

        length.Active = count < word.Length;
        return this;
    }
}
