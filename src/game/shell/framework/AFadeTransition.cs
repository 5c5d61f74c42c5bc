using Q7RModule.Quokka;

namespace Tessel;

/// <summary>Changes the game's pages through a colour. The work of entering a page happens behind it.</summary>
public sealed class AFadeTransition(float duration) : WindowFade("[AFadeTransition]", duration), IPageTransition
{
    public IEnumerator<Wait> TransitionOut(TZLPageHandler page) => Fade(from: 0, to: 1);
    public IEnumerator<Wait> TransitionIn(TZLPageHandler page) => Fade(from: 1, to: 0);

    private IEnumerator<Wait> Fade(float from, float to)
    {
        yield return Begin(from, to);
        Run.Hurry();
        yield return Wait.NextFrame;
        End();
    }
}
