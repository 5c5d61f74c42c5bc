using Lexiglade.Look;
using Lexiglade.Shell;
using Q7RPlatform.Covey.UI;

namespace Q7RPlatform.GildmoreRush.Template;

/// <summary>The bubble "View team" over a tapped row. It closes by itself, or at a press beside it.</summary>
public sealed class HoverBubble : Component
{
    private const double FadeSeconds = .2, StaysSeconds = 2;
    private const int OrdersAbove = 100;

    private SceneObject scaleRoot = null!;
    private CanvasGroup canvasGroup = null!;
    private Canvas canvas = null!;

    /// <summary>Carries what the bubble was shown with.</summary>
    public event Action<object?>? OnClickBubble;

    public object? Data { get; private set; }

    public static HoverBubble AddTo(SceneObject parent)
    {
        var root = parent.Layer("TeamBubble").Hidden();
        var bubble = root.Add<HoverBubble>();
        (bubble.canvas, bubble.canvasGroup, bubble.scaleRoot) = (root.Add<Canvas>(), root.Add<CanvasGroup>(), root.Child("Spot"));
        bubble.scaleRoot.Bubble("Card", 324, 106).At(0, 92).Owner
            .TextButton("ViewTeam", "View team", Tone.Sky, 288, 70, "team").At(0, 3).OnClick(bubble.OnClick);
        return bubble;
    }

    public void ShowWithData(object? data) => ShowWithData(Vector2.Zero, data);

    /// <param name="position">In the world; zero leaves it where it is.</param>
    public void ShowWithData(Vector2 position, object? data)
    {
        Data = data;
        Show(position);
    }

    public void Show(Vector2 position)
    {
        var around = Owner.GetComponentInParentRecursive<Canvas>();
        (canvas.Layer, canvas.Order) = (around?.Layer, around == null ? null : (around.Order ?? 0) + OrdersAbove);
        Tweens.Kill(Id);
        (canvasGroup.Opacity, canvasGroup.TakesPointer) = (0, true);
        if (position.LengthSquared() >= 1e-10f)
            scaleRoot.AnchoredPosition = Owner.ToLocal(position);

        scaleRoot.Scaled(1);
        UIBlocker.Setup(Id, Hide, canvas.Layer ?? Stacking.Layer.Services, (canvas.Order ?? 0) - 1, showCurtain: false);
        Owner.Active = true;
        Fade(.05f, 1).Wait(StaysSeconds).OnComplete(Hide);
    }

    public void Hide()
    {
        OnDisabled();
        canvasGroup.TakesPointer = false;
        Fade(.1f, 0).OnComplete(() => Owner.Active = false);
    }

    protected override void OnDisabled()
    {
        Tweens.Kill(Id);
        UIBlocker.Hide(Id);
    }

    private void OnClick()
    {
        Hide();
        OnClickBubble?.Invoke(Data);
        Data = null;
    }

    private Sequence Fade(float punch, float opacity) => new Sequence(Owner).Id(Id)
        .Append(scaleRoot.PunchScale(punch, FadeSeconds, swings: 1))
        .Join(canvasGroup.TweenOpacity(opacity, FadeSeconds));
}
