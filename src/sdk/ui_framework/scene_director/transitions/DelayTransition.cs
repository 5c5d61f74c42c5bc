/*
 * Both halves share one routine, which waits once for the duration; at zero or below it ends
 * without yielding.
 */
namespace Lexiglade.UiFramework;

/// <summary>Draws nothing, and only takes the time.</summary>
public sealed class DelayTransition : Transition
{
    public override string Name => "Delay";

    public override IEnumerator<Wait> CoTransitionIn(float duration) => CoTransitionOut(duration);

    public override IEnumerator<Wait> CoTransitionOut(float duration)
    {
        if (duration > 0)
            yield return Wait.Seconds(duration);
    }
}
