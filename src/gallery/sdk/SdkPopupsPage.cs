using Lexiglade.Look;
using Lexiglade.Shell;
using Q7RModule.Quokka;

namespace Lexiglade.Gallery;

/// <summary>Opens popups of the SDK's stack, and shows the value that the first was closed with.</summary>
internal sealed class SdkPopupsPage : Component
{
    public static void Layout(SceneObject page)
    {
        PopupTemplates.Define(SamplePopup.Templates);
        page.Add<SdkPopupsPage>();
        page.Backdrop("bg_home");
        page.Haze();
        var report = page.Headline("Report", "No popup has closed yet.", 30).Put(360, 760);
        page.TextButton("Show", "Show", Tone.Leaf).Put(360, 640).OnClick(() =>
            PopupUtility.Show(SamplePopup.Names[0], result => report.Value = $"Closed with {result ?? "nothing"}."));
    }

    /// <summary>Closes the popups. They outlive scenes, and would lie over the gallery's next page.</summary>
    protected override void OnDestroyed()
    {
        PopupUtility.OnSceneChange();
        PopupUtility.OnSceneChangeCompleted();
    }
}
