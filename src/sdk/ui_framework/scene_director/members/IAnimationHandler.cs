namespace Q7RModule.Core;

/// <summary>The opening and closing animation of a popup of the scene director, which waits for their end.</summary>
public interface IAnimationHandler
{
    IEnumerator<Wait> CoShowAnimation();
    IEnumerator<Wait> CoHideAnimation();
}
