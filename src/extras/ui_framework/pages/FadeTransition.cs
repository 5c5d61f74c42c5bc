/*
 * Fades from 0 to 1 to cover the page being left, and from 1 to 0 to uncover the next, as
 * PageManager awaits each.
 */
namespace Q7RModule.Quokka;

/// <summary>Changes the SDK's pages through a colour.</summary>
public sealed class FadeTransition(float duration = 1) : WindowFade("[FadeTransition]", duration), IPageTransition
{
    public Task TransitionOut(IPageHandler page) => Fade(from: 0, to: 1);
    public Task TransitionIn(IPageHandler page) => Fade(from: 1, to: 0);

    private async Task Fade(float from, float to)
    {
        await Begin(from, to);
        await Wait.NextFrame;
        End();
    }
}
