namespace Lexiglade.Engine;

/// <summary>The texts with letters that our fonts lack. A worker searches the system's fonts, and then the texts are set again.</summary>
internal sealed class WaitingTexts
{
    /// <summary>Each text with those of its letters that must be searched for.</summary>
    private readonly Dictionary<Text, IEnumerable<string>> texts = [];

    private bool isSearching;

    /// <inheritdoc cref="Fonts.Searched"/>
    public Listeners Searched { get; } = new();

    public void Add(Text text, IEnumerable<string> missing)
    {
        texts[text] = missing;
        if (!isSearching)
            Search().Forget();
    }

    private async Task Search()
    {
        isSearching = true;
        while (texts.Count > 0)
        {
            var waiting = texts.ToArray();
            texts.Clear();

            // A quick search must not set a text again while the text is still being set. The new letters would be lost.
            await Workers.Run(() => Run.State<SystemFonts>().Search(waiting.SelectMany(text => text.Value).Distinct()))
                .ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.ForceYielding);

            Array.ForEach(waiting, text => text.Key.SetAgain());
            Searched.Raise();
        }

        isSearching = false;
    }
}
