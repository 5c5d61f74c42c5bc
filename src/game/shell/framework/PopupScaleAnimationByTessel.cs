using Lexiglade.Look;

namespace Tessel;

/// <summary>A popup's body grows with a small overshoot, and is gone a frame after it closes. Its veil fades in by itself.</summary>
public sealed class PopupScaleAnimationByTessel(SceneObject form) : Component, IPopupAnimationByTessel
{
    public IEnumerator<Wait> AnimationIn()
    {
        yield return form.PopIn().Id("PopupOpen");
    }

    public IEnumerator<Wait> AnimationOut()
    {
        yield return Wait.NextFrame;
    }
}
