using Lexiglade.Look;
using Tessel;

namespace Lexiglade.Shell;

/// <summary>A tab of the home page whose feature is still to come: the fox keeps its place, and says what it will be.</summary>
public abstract class GrowingTab(string fox, string heading, string text, string icon) : TZLPageHandler
{
    protected override void OnCreated() => PageCanvas.Owner.EmptyPage("Growing", fox, heading, text, icon);
}
