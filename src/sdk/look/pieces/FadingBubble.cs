using Lexiglade.Shell;

namespace Lexiglade.Look;

/// <summary>A bubble that fades in above its page, and closes by itself or when the player presses beside it.</summary>
public abstract class FadingBubble : Component
{
    private const double FadeSeconds = .2, StaysSeconds = 2;
    private const int OrdersAbove = 100;

    private CanvasGroup canvasGroup = null!;
    private Canvas canvas = null!;

    /// <summary>The parent of the bubble's content.</summary>
    protected SceneObject Spot { get; private set; } = null!;

    public virtual void Hide()
    {
        OnDisabled();
        canvasGroup.TakesPointer = false;
        Fade(.1f, 0).OnComplete(() => Owner.Active = false);
    }

    /// <summary>Lays a blocker behind the bubble that calls <see cref="Hide"/>.</summary>
    protected abstract void Block(int layer, int order);

    protected abstract void Unblock();

    protected override void OnAttached() =>
        (canvas, canvasGroup, Spot) = (Owner.Add<Canvas>(), Owner.Add<CanvasGroup>(), Owner.Child("Spot"));

    protected override void OnDisabled()
    {
        Tweens.Kill(Id);
        Unblock();
    }

    /// <param name="position">In world coordinates. Zero leaves the bubble where it is.</param>
    protected void FadeIn(Vector2 position)
    {
        var around = Owner.Parent?.GetAbove<Canvas>();
        (canvas.Layer, canvas.Order) = (around?.Layer, around == null ? null : (around.Order ?? 0) + OrdersAbove);
        Tweens.Kill(Id);
        (canvasGroup.Opacity, canvasGroup.TakesPointer) = (0, true);
        if (position.LengthSquared() >= 1e-10f)
            Spot.AnchoredPosition = Owner.ToLocal(position);

        Spot.Scaled(1);
        Block(canvas.Layer ?? Stacking.Layer.Services, (canvas.Order ?? 0) - 1);
        Owner.Active = true;
        Fade(.05f, 1).Wait(StaysSeconds).OnComplete(Hide);
    }

    private Sequence Fade(float punch, float opacity) => new Sequence(Owner).Id(Id)
        .Append(Spot.PunchScale(punch, FadeSeconds, swings: 1))
        .Join(canvasGroup.TweenOpacity(opacity, FadeSeconds));
}
