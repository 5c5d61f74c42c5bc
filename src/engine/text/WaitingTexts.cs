namespace Lexiglade.Engine;

/// <summary>The texts with letters that our fonts lack. A worker searches the system's fonts, and then the texts are set again.</summary>
internal sealed class WaitingTexts
{
    private readonly HashSet<Text> texts = [];

    /// <summary>The letters to search for. They are not kept by text, because a chat measures all its messages with one text.</summary>
    private readonly HashSet<string> letters = [];

    private bool isSearching;

    /// <inheritdoc cref="Fonts.Searched"/>
    public Listeners Searched { get; } = new();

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

            // A quick search must not set a text again while the text is still being set. The new letters would be lost.
            await Workers.Run(() => Run.State<SystemFonts>().Search(wanted))
                .ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.ForceYielding);

            Array.ForEach(waiting, text => text.SetAgain());
            Searched.Raise();
        }

        isSearching = false;
    }
}
