namespace Lexiglade.Shell;

/// <summary>The tab of the teams. There are none so far.</summary>
public sealed class CoveyPage() : GrowingTab("sleep", "Still growing", "Teams will find their place\nin the glade soon.", "team")
{
    /// <summary>Nobody is led to teams before there are any. With them, this is whether "COVEY_TUTORIAL" holds 1.</summary>
    public bool IsTutorialDone { get; internal set; } = true;

    public void Initialize() { }
    public void ActiveTutorial() { }
}
