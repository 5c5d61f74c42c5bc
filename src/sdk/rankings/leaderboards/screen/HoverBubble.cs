using Lexiglade.Look;

namespace Q7RPlatform.Tallyboard.Template;

/// <summary>The "View team" bubble over a row. It blocks no other input, and closes by itself.</summary>
public sealed class HoverBubble : Component
{
    private const double FadeSeconds = .2, StaysSeconds = 2;
    private const float AboveRow = 74;

    private CanvasGroup canvasGroup = null!;

    public event Action<object?>? OnClickBubble;

    public object? Data { get; private set; }

    /// <summary>Call this after adding all objects that the bubble should cover.</summary>
    public static HoverBubble AddTo(SceneObject parent)
    {
        var spot = parent.Child("TeamBubble").Hidden();
        var bubble = spot.Add<HoverBubble>();
        bubble.canvasGroup = spot.Add<CanvasGroup>();
        var card = spot.Bubble("Card", 250, 92).At(0, AboveRow).Owner;
        card.TextButton("ViewTeam", "View team", Tone.Sky, 214, 62).At(0, 3).OnClick(bubble.OnClick);
        return bubble;
    }

    /// <param name="position">In world coordinates. If zero, the bubble stays where it is.</param>
    public void ShowWithData(Vector2 position, object? data)
    {
        Tweens.Kill(Id);
        (Data, canvasGroup.Opacity, canvasGroup.TakesPointer) = (data, 0, true);
        if (position.LengthSquared() >= 1e-10f)
            Owner.Position = position.WithZ(Owner.WorldDepth);

        Owner.Scaled(1).Active = true;
        Fade(.05f, 1).Wait(StaysSeconds).OnComplete(Hide);
    }

    public void ShowWithData(object? data) => ShowWithData(Vector2.Zero, data);

    public void Hide()
    {
        if (!Owner.Active)
            return;

        Tweens.Kill(Id);
        canvasGroup.TakesPointer = false;
        Fade(.1f, 0).OnComplete(() => Owner.Active = false);
    }

    private Sequence Fade(float punch, float opacity) => new Sequence(Owner).Id(Id)
        .Append(Owner.PunchScale(punch, FadeSeconds, swings: 1))
        .Join(canvasGroup.TweenOpacity(opacity, FadeSeconds));

    private void OnClick()
    {
        Hide();
        OnClickBubble?.Invoke(Data);
        Data = null;
    }
}
