namespace Lexiglade.Engine;

/// <summary>The texts with letters that our fonts lack. A worker searches the system's fonts, and then the texts are set again.</summary>
internal sealed class WaitingTexts
{
    private readonly HashSet<Text> texts = [];
    private readonly HashSet<string> letters = [];
    private bool isSearching;

    /// <inheritdoc cref="Fonts.Searched"/>
    public Listeners Searched { get; } = new();

    /// <param name="missing">Those letters of the text that must be searched for.</param>
    public void Add(Text text, IEnumerable<string> missing)
    {
        texts.Add(text);
        letters.UnionWith(missing);
        if (!isSearching)
            Search().Forget();
    }

    private async Task Search()
    {
        isSearching = true;
        while (texts.Count > 0)
        {
            var (waiting, wanted) = (texts.ToArray(), letters.ToArray());
            texts.Clear();
            letters.Clear();
            await Workers.Run(() => Run.State<SystemFonts>().Search(wanted));
            Array.ForEach(waiting, text => text.SetAgain());
            Searched.Raise();
        }

        isSearching = false;
    }
}
