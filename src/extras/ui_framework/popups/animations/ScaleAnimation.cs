/*
 * Animates a popup by scaling Root, with optional fades of its opacity and curtain running
 * alongside. OnCreated finds the CanvasGroup that both animations share. Each returned task
 * follows the scale tween alone, so a longer curtain fade does not hold it up.
 */
using Lexiglade.Look;

namespace Q7RModule.Quokka;

/// <summary>The window grows and shrinks with eases of the popup's choice, and may fade as it does.</summary>
public sealed class ScaleAnimation : Component, IPopupAnimation
{
    private CanvasGroup? canvasGroup;

    public Veil? Curtain { get; init; }
    public required SceneObject Root { get; init; }
    public float InCurtainAlpha { get; init; } = CurtainFade.UsualAlpha;
    public float InCurtainDuration { get; init; } = .125f;
    public Vector2 InStartScale { get; init; }
    public float InDuration { get; init; } = .25f;
    public Ease InEaseType { get; init; } = Ease.OutBack;
    public bool InFadeRoot { get; init; }
    public Vector2 OutEndScale { get; init; }
    public float OutDuration { get; init; }
    public Ease OutEaseType { get; init; } = Ease.Linear;
    public bool OutFadeRoot { get; init; }

    public Task AnimationIn()
    {
        Curtain?.FadeIn(InCurtainAlpha, InCurtainDuration);
        if (InFadeRoot && canvasGroup != null)
        {
            canvasGroup.Opacity = 0;
            canvasGroup.TweenOpacity(1, InDuration).Unscaled();
        }

        Root.Scale = InStartScale;
        return Root.TweenScale(1, InDuration).Ease(InEaseType).Unscaled().Finished;
    }

    public async Task AnimationOut()
    {
        Curtain?.FadeTo(0, OutDuration);
        var fade = OutFadeRoot ? canvasGroup?.TweenOpacity(0, OutDuration).Unscaled() : null;
        var shrink = Root.TweenScale(OutEndScale, OutDuration).Ease(OutEaseType).Unscaled();
        // With OutDuration at its default of 0, the shrink is brought to its end at once.
        if (OutDuration <= 0)
            shrink.Complete();

        await shrink;
        // Killed before the opacity returns to 1, which a running fade could overwrite. Without
        // that reset, an opening with InFadeRoot off would show a transparent window.
        fade?.Kill();
        canvasGroup?.Opacity = 1;
    }

    /// <summary>
    /// A group is added only if a fade needs one.
    /// </summary>
    protected override void OnCreated() => canvasGroup = InFadeRoot || OutFadeRoot ? Root.GetOrAdd<CanvasGroup>() : Root.Get<CanvasGroup>();
}
