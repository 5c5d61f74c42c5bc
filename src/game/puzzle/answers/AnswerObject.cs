using Lexiglade.Look;

namespace Lexiglade.Puzzle;

/// <summary>One answer in the list: a plate with tiles, a gap in the daily passage, or a word on a picture.</summary>
public sealed partial class AnswerObject : Pooled
{
    private const string OverlapId = "AnswerObject_Overlap";
    private const float HighlightRim = 9;

    /// <summary>The object that shakes and swells. It holds everything visible.</summary>
    private SceneObject body = null!;

    private Figure highlight = null!;
    private Sheet plate = null!;
    private Labelled countText = null!;
    private Button tapArea = null!;
    private ListedWord? held;

    public ListedWord word => held ?? throw new InvalidOperationException("An answer object in the pool holds no word.");

    public static void Layout(SceneObject answer)
    {
        var made = answer.Add<AnswerObject>();
        made.tapArea = answer.Add<Button>().OnClick(made.Tap);
        made.body = answer.Child("Body").Stretched();
        made.highlight = made.body.Flat("Highlight", 0, 0, corner: 18, Color.White)
            .Stretched(-HighlightRim, -HighlightRim, -HighlightRim, -HighlightRim - 3);
        answer.Add(new HoverLight(made.tapArea, made.body.Flat("Hover", 0, 0, corner: 16, Tone.Marigold.Top).Stretched(-5, -5, -5, -8)));
        made.plate = made.body.Plate("Plate", 0, AnswerRows.PlateHeight, Color.White).Stretched();
        made.countText = made.body.PassageCount(0);
    }

    public override void Init()
    {
        Tweens.Kill(this);
        Tweens.Kill(body);
        Owner.Scaled(1);
        eventPlate?.Hidden();
        body.At(0, 0).Scaled(1);
        tapArea.Enabled = plate.Owner.Active = countText.Owner.Active = highlight.Owner.Active = false;
        held?.Init();
        held = null;
    }

    public void SetNormal(string answer)
    {
        Owner.Sized(AnswerRows.PlateWidth(answer.Length), AnswerRows.PlateHeight);
        (plate.Tone, plate.Owner.Active) = (Tone.Of(RoreZururo.AnswerColor), true);
        Hold(new AnswerWord(), answer, body);
    }

    /// <param name="width">The width of the gap in the passage, in layout units.</param>
    public void SetDaily(string answer, float width)
    {
        Owner.Sized(width, AnswerBoard.PassageSize);
        Hold(new DailyWord(), answer, body);
        (countText.Value, countText.Owner.Active) = ($"{answer.Length}", true);
        countText.Owner.BringToFront();
    }

    public void SetCoin() => (word as AnswerWord)?.SetCoin(true);

    /// <param name="isLoad">True for a word that was found on an earlier visit. It is then shown without motion.</param>
    public void NormalClear(bool isLoad)
    {
        var tiles = (AnswerWord)word;
        tiles.SetCoin(false);
        ShowFound(isLoad);
        tapArea.Enabled = true;
        if (!isLoad)
            tiles.PlayClearEffect();
    }

    public void DailyClear(bool isLoad)
    {
        countText.Hidden();
        ShowFound(isLoad);
        if (isLoad)
            return;

        foreach (var letter in word.Letters.Where((_, i) => i % 2 == 0))
            Flourish.Leaves(letter.Owner);
    }

    /// <summary>Hides the letter count if the bulb has revealed the whole answer.</summary>
    public void SetDailyHintBg()
    {
        if (word.CheckHintClear())
            countText.Hidden();
    }

    /// <summary>Shakes the answer, because the player has swiped it again.</summary>
    public void OverlapAnimation()
    {
        Tweens.Complete(OverlapId);
        body.Shake(new Vector2(10, 0)).Id(OverlapId);
    }

    /// <summary>Shows or hides a white edge that makes the answer stand out in front of a lesson's dark curtain.</summary>
    public void SetHighlight(bool isState)
    {
        highlight.Faded(0).Owner.Active = isState;
        if (isState)
            highlight.TweenOpacity(1, .25);
    }

    private void Hold(ListedWord listed, string answer, SceneObject parent)
    {
        (held, Owner.Name) = (listed, answer.ToUpperInvariant());
        listed.SetAnswer(answer);
        listed.SetObject(parent);
    }

    private void ShowFound(bool isLoad)
    {
        foreach (var letter in word.Letters)
            letter.SetFound();

        if (isLoad)
            return;

        Owner.BringToFront();
        body.Swell(1.2f, settlesIn: .1);
    }

    private void Tap()
    {
        if (RoreZururo.gameState is GAME_STATE.PLAY or GAME_STATE.RESULT)
            Owner.GetAbove<AnswerBoard>()?.ReportTap(word.answer);
    }
}
