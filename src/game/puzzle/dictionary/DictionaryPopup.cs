/*
 * Pages through the found words and loads each meaning by callback. OnWillEnter picks the first
 * page, and the buttons and swipes go through Turn, which checks the range before SetPage. SetPage
 * shows a loading text at once, then SetContent replaces it with the definitions or the empty
 * view.
 */
using Lexiglade.Look;
using Lexiglade.Shell;
using Tessel;

namespace Lexiglade.Puzzle;

/// <summary>Shows what the words found so far mean, one word a page.</summary>
public sealed partial class DictionaryPopup : TZLPopupHandler
{
    /// <summary>How far a turned page slides in, in layout units.</summary>
    private const float PageSlide = 48;

    private List<string> findWordList = [];
    private int currPage;

    /// <summary>Counts the pages shown, so that a reply for an earlier one is dropped.</summary>
    private int pagesShown;

    /// <param name="param">{ the words, the word to show first or null, pack index }.</param>
    public override void OnWillEnter(object? param)
    {
        int first = 0;
        if (param is object?[] and [IEnumerable<string> words, var word, ..])
        {
            // Copied, because OnWillLeave clears this list and must not empty the caller's.
            findWordList = [.. words];
            first = findWordList.FindIndex(found => found.Equals(word as string, StringComparison.OrdinalIgnoreCase));
        }

        // FindIndex gives -1 for a null or unlisted word, which becomes page 0.
        SetPage(Math.Max(0, first));
    }

    public override void OnWillLeave() => findWordList.Clear();

    public void SetPage(int index)
    {
        currPage = index;
        int mine = ++pagesShown;
        previousButton.Active = index > 0;
        nextButton.Active = index + 1 < findWordList.Count;
        // True for an empty list, where index 0 has no word: the counter goes blank and the empty
        // view shows.
        if (findWordList.ElementAtOrDefault(index) is not { } word)
        {
            pageText.Value = "";
            SetContent(null);
            return;
        }

        pageText.Value = $"{index + 1}/{findWordList.Count}";
        heading.Value = word.ToUpperInvariant();
        ShowText("Loading...");
        Wordnik.Instance.LoadWordInfo(word.ToLowerInvariant(), definitions =>
        {
            if (mine == pagesShown)
                SetContent(definitions);
        });
    }

    protected override void OnUpdate()
    {
        bool isOnTop = TZLPopupManager.CurrentPopup == this && PopupUtility.IsNoPopup;
        if (SwipeManager.swipeDirection is not (Swipe.Left or Swipe.Right) || !isOnTop)
            return;

        int step = SwipeManager.swipeDirection == Swipe.Left ? 1 : -1;
        // Uses up the swipe, so that the next update does not turn another page for it.
        SwipeManager.swipeDirection = Swipe.None;
        Turn(step);
    }

    private void Turn(int step)
    {
        int index = currPage + step;
        if (index < 0 || index >= findWordList.Count)
            return;

        TZLSound.Play("btn");
        SetPage(index);
        // The new page comes from the side it lies on: step 1 starts at 48 and glides to 0, step
        // -1 starts at -48.
        page.At(step * PageSlide, 0).Owner.TweenX(0, .2);
        page.Opacity = 0;
        page.TweenOpacity(1, .2);
    }

    private void SetContent(WordInfo[]? definitions)
    {
        // Null and an empty array both lead to the empty view.
        if (definitions is [_, ..])
            ShowText(string.Join("\n\n", definitions.Select(Numbered)));
        else
            (scroll.Owner.Active, emptyView.Active) = (false, true);
    }

    private static string Numbered(WordInfo definition, int index) =>
        definition.pos?.name is { Length: > 0 } kind ? $"{index + 1}. ({kind}) {definition.txt}" : $"{index + 1}. {definition.txt}";

    private void ShowText(string text)
    {
        (scroll.Owner.Active, emptyView.Active) = (true, false);
        contentText.Value = text;
        // Measured after the text is set, since the height depends on it: a text 300 high gives
        // 112 + 300 + 24 = 436.
        scroll.Content.SizeDelta = new Vector2(0, HeadingRoom + contentText.PreferredHeight + FadingEdge);
        scroll.VerticalPosition = 1;
    }
}
