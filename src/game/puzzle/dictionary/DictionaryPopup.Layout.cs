/*
 * Builds the popup's objects and fills the fields that SetPage, ShowText and Turn use without null
 * checks, so Layout has to run before a page is shown. The meanings and the empty view lie under
 * one page object, which slides and fades as a whole. The buttons and the counter hang on the
 * panel instead, and stay still while a page turns.
 */
using Lexiglade.Look;

namespace Lexiglade.Puzzle;

public partial class DictionaryPopup
{
    /// <summary>
    /// ShowText adds HeadingRoom and FadingEdge to the content height, so the layout here and the
    /// scroll length there change together.
    /// </summary>
    private const float TextWidth = 496, HeadingRoom = 112, FadingEdge = 24;

    private CanvasGroup page = null!;
    private ScrollView scroll = null!;
    private Text heading = null!, contentText = null!, pageText = null!;
    private SceneObject emptyView = null!, previousButton = null!, nextButton = null!;

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<DictionaryPopup>();
        var panel = popup.Dialog(230, 1060, "Dictionary", margin: 76).Owner;
        var page = panel.Layer("Window").Layer("Page");
        popup.page = page.Add<CanvasGroup>();

        var view = page.Child("Meanings").Span(104, 316, 616, 936);
        view.Add(new Mask { FadeTop = FadingEdge, FadeBottom = FadingEdge });
        popup.scroll = ScrollView.AddTo(view);
        var content = popup.scroll.Content;
        popup.heading = content.Text("Word", "", 50, align: TextAlign.Left).Fit(TextWidth).Anchored(Anchors.Top).At(0, -56);
        var text = popup.contentText = content.Lines("Text", "", 31, align: TextAlign.Left);
        text.Styled(new TextStyle(Font.SemiBold), Palette.Ink).Lead(1.45f).Wrapped(TextWidth).Anchored(Anchors.Top).At(0, -HeadingRoom);

        // Definitions may come from a host, and must not be read as markup.
        (text.Tags, text.VerticalAlign) = (false, TextVerticalAlign.Top);

        // Shares the page with the scroll view; ShowText and SetContent show one and hide the
        // other.
        var empty = popup.emptyView = page.Layer("NoDefinitions");
        empty.Fox("read", 320).Put(360, 700).Breathing(.015f, 3);
        empty.Text("Text", "No definitions found", 34).Put(360, 770);

        popup.previousButton = panel.RoundButton("Prev", "arrow_left", 84).Put(160, 988).OnClick(() => popup.Turn(-1)).Owner;
        popup.pageText = panel.Text("Counter", "", 32, Palette.Soft).Put(360, 990);
        popup.nextButton = panel.RoundButton("Next", "arrow_right", 84).Put(560, 988).OnClick(() => popup.Turn(1)).Owner;
    }
}
