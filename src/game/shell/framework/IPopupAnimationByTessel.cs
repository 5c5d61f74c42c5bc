namespace Tessel;

/// <summary>How a popup comes and goes: a component on the popup's own object.</summary>
public interface IPopupAnimationByTessel
{
    IEnumerator<Wait> AnimationIn();
    IEnumerator<Wait> AnimationOut();
}
