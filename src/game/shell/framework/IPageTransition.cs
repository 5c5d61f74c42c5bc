namespace Tessel;

/// <summary>What the player sees between two pages.</summary>
public interface IPageTransition
{
    IEnumerator<Wait> TransitionIn(TZLPageHandler page);
    IEnumerator<Wait> TransitionOut(TZLPageHandler page);
}
