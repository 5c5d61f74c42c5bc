namespace Lexiglade.Shell;

/// <summary>The tab of the leaderboards. There are none so far.</summary>
public sealed class TallyboardPage()
    : GrowingTab("read", "Still counting", "The best word finders of the\nglade will gather here soon.", "trophy")
{
    public void Initialize() { }
}
