using Lexiglade.Look;

namespace Q7RModule.Quokka;

/// <summary>The window grows from nothing, a little too far, and settles. It closes at once.</summary>
public sealed class DefaultAnimation : Component, IPopupAnimation
{
    public Veil? Curtain { get; init; }
    public required SceneObject Root { get; init; }
    public float InCurtainAlpha { get; init; } = CurtainFade.UsualAlpha;
    public float InCurtainDuration { get; init; } = .12f;
    public float InDuration { get; init; } = .25f;

    public Task AnimationIn()
    {
        Curtain?.FadeIn(InCurtainAlpha, InCurtainDuration);
        return Root.PopIn(InDuration).Id("Quokka_PopupOpen").Finished;
    }

    public Task AnimationOut() => Task.CompletedTask;
}
