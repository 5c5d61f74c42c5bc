/*
 * Starts a fade on GUISceneFader, which runs as its own routine, and waits equally long beside it.
 * Out ends at alpha 1, in at 0.
 */
using Q7RModule.Core;

namespace Lexiglade.UiFramework;

/// <summary>Changes the director's scene through black.</summary>
public sealed class FadeTransition : Transition
{
    public override string Name => "Fade";

    public override IEnumerator<Wait> CoTransitionIn(float duration)
    {
        GUISceneFader.MadeOnDemand.FadeIn(duration);
        yield return Wait.Seconds(duration);
    }

    public override IEnumerator<Wait> CoTransitionOut(float duration)
    {
        GUISceneFader.MadeOnDemand.FadeOut(duration, 1);
        yield return Wait.Seconds(duration);
    }
}
