using Corvella.Promotion;

namespace Lexiglade.UiFramework;

/// <summary>Shows an ad instead of drawing. The change does not wait for it, and goes on underneath.</summary>
public sealed class InterstitialTransition : Transition
{
    private string? sceneName;
    private bool isEnter;

    public override string Name => "Interstitial";

    /// <summary>Sets the ad's zone. From then on the transition does not lock the screen, because the ad does.</summary>
    public void SetCond(string sceneName_, bool isEnter_) => (sceneName, isEnter, needLock) = (sceneName_, isEnter_, false);

    public override IEnumerator<Wait> CoTransitionIn(float duration)
    {
        yield return Wait.NextFrame;
    }

    public override IEnumerator<Wait> CoTransitionOut(float duration)
    {
        Debugger.Verbose("InterstitialTransition.CoTransitionOut");
        Debugger.Assert(!string.IsNullOrEmpty(sceneName));
        Debugger.Assert(AdManager.Instance.IsPossibleToShowInterstitial(sceneName!, isEnter));
        AdManager.Instance.ShowInterstitial(sceneName, isEnter, _ => sceneName = null);
        yield return Wait.NextFrame;
    }
}
