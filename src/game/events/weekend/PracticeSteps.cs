using Lexiglade.Look;
using Lexiglade.Puzzle;

namespace Lexiglade.Events;

/// <summary>Shows in a popup how many words of the practice game are found, and the gift at the end.</summary>
internal sealed class PracticeSteps
{
    private readonly ProgressBar bar;

    public PracticeSteps(SceneObject view)
    {
        view.Well("Well", corner: 30).Span(112, 356, 608, 506);
        view.Text("Caption", "Words found", 25, align: TextAlign.Left).Put(142, 398);
        bar = view.ProgressBar("Progress", 310, 42, Tone.Marigold, 0, WeekendHud.StepsOf(0), RoreZururo.GetWeekendAnswerCount());
        bar.Put(297, 449);
        view.Present("Gift", "red", 124).Put(530, 426);
    }

    public void Refresh() =>
        (bar.Share, bar.Label.Value) = (WeekendHud.ShareOf(RoreZururo.weekendStep), WeekendHud.StepsOf(RoreZururo.weekendStep));
}
