using Q7RModule.Quokka;

namespace Tessel;

/// <summary>Fades from one page to the next through a colour. The next page is entered while only the colour is visible.</summary>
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
