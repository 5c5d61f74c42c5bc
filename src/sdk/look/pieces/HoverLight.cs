namespace Lexiglade.Look;

/// <summary>Lights up a button without raised paper while the mouse is over it, if the button can be clicked.</summary>
public sealed class HoverLight(Button button, Graphic light) : Component, IHoverHandler
{
    private const float LightsIn = .1f;

    public void OnPointerEnter(PointerEvent pointer) => FadeTo(button is { Enabled: true, Interactable: true } ? 1 : 0);
    public void OnPointerExit(PointerEvent pointer) => FadeTo(0);

    protected override void OnAttached() => light.Opacity = 0;

    protected override void OnDisabled()
    {
        Tweens.Kill(light);
        light.Opacity = 0;
    }

    private void FadeTo(float opacity) => light.TweenOpacity(opacity, LightsIn).Unscaled();
}
