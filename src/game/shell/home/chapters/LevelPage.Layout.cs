using Lexiglade.Look;

namespace Lexiglade.Shell;

public partial class LevelPage
{
    public static LevelPage Build(SceneObject tab)
    {
        var page = tab.Add<LevelPage>();
        page.scrollRect = page.PageCanvas.Owner.PageList("Chapters", bottom: 1180);

        // The lower end of the previous chapter is visible at the top. It should fade out there, and not look cut off.
        page.scrollRect.Viewport.Get<Mask>()!.FadeTop = 42;

        page.commingSoonObj = page.scrollRect.Content.Child("ComingSoon").Anchored(Anchors.Top, Anchors.Center);
        page.commingSoonObj.Fox("sleep", 250).At(0, -186);
        page.commingSoonObj.Headline("Text", "The path ends here", 28).At(0, -224);
        return page;
    }
}
