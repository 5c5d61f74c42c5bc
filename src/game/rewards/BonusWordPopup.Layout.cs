/*
 * Builds the scene of the bonus word list and keeps the parts that OnWillEnter fills: the words,
 * the note for an empty list, the progress bar and the scroll view.
 */
using Lexiglade.Look;
using Lexiglade.Puzzle;

namespace Lexiglade.Rewards;

public partial class BonusWordPopup
{
    /// <summary>
    /// LineHeight sets the line spacing (63 / 36 = 1.75 times the font size) and also the scroll
    /// height in OnWillEnter, so both stay in step. Six lines need 6 * 63 + 2 * 8 = 394 units, more
    /// than the view's 350, while five need 331 and fit without scrolling.
    /// </summary>
    private const float WordSize = 36, LineHeight = 63, ListWidth = 465, ListMargin = 8;

    private ScrollView list = null!;
    private Text wordsText = null!;
    private SceneObject emptyNote = null!;
    private ProgressBar progress = null!;

    public static void Layout(SceneObject root)
    {
        var popup = root.Add<BonusWordPopup>();
        var panel = popup.Dialog(330, 950, "Bonus words").Owner;

        panel.Well("Well").Span(112, 424, 608, 794);
        var view = panel.Child("List").Span(112, 434, 608, 784);
        view.Add(new Mask { FadeTop = 16, FadeBottom = 28 });
        popup.list = ScrollView.AddTo(view);
        popup.wordsText = popup.list.Content.Text("Words", "", WordSize, align: TextAlign.Left)
            .Lead(LineHeight / WordSize).Wrapped(ListWidth).Anchored(Anchors.TopLeft, Anchors.TopLeft).At(20, -ListMargin);
        popup.wordsText.VerticalAlign = TextVerticalAlign.Top;
        popup.emptyNote = panel.Note("Empty", "Words on the board that are\nnot on the list are bonus words.", 26).Put(360, 609).Owner;

        popup.progress = panel.ProgressBar("Progress", 352, 46, Tone.Sky).Put(336, 871);
        panel.Icon("Star", "star", 76).Put(146, 870);
        panel.Icon("Coin", "coin", 80).Put(556, 866);
        panel.Badge("Payout", $"{PlayPage.BonusReward}", Tone.Marigold).Put(556, 908);
    }
}
