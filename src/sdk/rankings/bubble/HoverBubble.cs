using Lexiglade.Look;

namespace Q7RPlatform.GildmoreRush.Template;

/// <summary>The bubble "View team" over a tapped row. It closes by itself, or at a press beside it.</summary>
public sealed class HoverBubble : FadingBubble
{
    /// <summary>Raised with <see cref="Data"/>.</summary>
    public event Action<object?>? OnClickBubble;

    public object? Data { get; private set; }

    public static HoverBubble AddTo(SceneObject parent)
    {
        var bubble = parent.Layer("TeamBubble").Hidden().Add<HoverBubble>();
        bubble.Spot.Bubble("Card", 324, 106).At(0, 92).Owner
            .TextButton("ViewTeam", "View team", Tone.Sky, 288, 70, "team").At(0, 3).OnClick(bubble.OnClick);
        return bubble;
    }

    public void ShowWithData(object? data) => ShowWithData(Vector2.Zero, data);

    /// <param name="position">In world coordinates. If zero, the bubble stays where it is.</param>
    public void ShowWithData(Vector2 position, object? data)
    {
        Data = data;
        Show(position);
    }

    public void Show(Vector2 position) => FadeIn(position);

    protected override void Block(int layer, int order) => UIBlocker.Setup(Id, Hide, layer, order, showCurtain: false);
    protected override void Unblock() => UIBlocker.Hide(Id);

    private void OnClick()
    {
        Hide();
        OnClickBubble?.Invoke(Data);
        Data = null;
    }
}
