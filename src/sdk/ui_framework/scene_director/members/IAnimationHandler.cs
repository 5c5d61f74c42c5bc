namespace Q7RModule.Core;

/// <summary>How a popup of the scene director comes and goes. The director waits for each to end.</summary>
public interface IAnimationHandler
{
    IEnumerator<Wait> CoShowAnimation();
    IEnumerator<Wait> CoHideAnimation();
}
