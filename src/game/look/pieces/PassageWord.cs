namespace Lexiglade.Look;

/// <summary>A word of the daily passage: dashes and its length while hidden, marigold when revealed, light leaf when found.</summary>
public sealed class PassageWord(string word, float size) : Component
{
    private static readonly Color FoundColor = Color.Hex("#B6EC74");

    private readonly List<Text> letters = [];
    private readonly List<SceneObject> dashes = [];
    private SceneObject length = null!;

    /// <summary>Each lies in its place even while it is hidden, so that a letter can fly there.</summary>
    public IReadOnlyList<Text> Letters => letters;

    /// <summary>Shows the word as still open, with so many of its letters revealed.</summary>
    public PassageWord ShowOpen(int revealed = 0) => Show(revealed, Tone.Marigold.Top);

    public PassageWord ShowFound() => Show(word.Length, FoundColor);

    protected override void OnAttached()
    {
        float x = 0;
        foreach (var (i, character) in word.Index())
        {
            var letter = Owner.Note($"Letter{i}", $"{character}", size).Anchored(Anchors.Left, Anchors.Center);
            float width = letter.PreferredWidth;
            letters.Add(letter.At(x + width / 2, 0));
            var dash = Owner.Flat("Dash", width - 2.4f, size * .13f, 1.5f, Color.White);
            dashes.Add(dash.Anchored(Anchors.Left).At(x + 1.2f, -size * .425f).Owner);
            x += width;
        }

        Owner.Sized(x, size * 1.4f);
        length = Owner.Flat("Length", 24, 24, Kit.Round, Tone.Cream.Top).Anchored(Anchors.Right, Anchors.Center).At(-11, 9).Owner;
        length.Text("Label", $"{word.Length}", 18);
        ShowOpen();
    }

    private PassageWord Show(int count, Color color)
    {
        for (int i = 0; i < letters.Count; i++)
            (letters[i].Owner.Active, letters[i].Color, dashes[i].Active) = (i < count, color, i >= count);

        length.Active = count < word.Length;
        return this;
    }
}
