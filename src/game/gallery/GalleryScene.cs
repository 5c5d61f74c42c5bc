/*
 * Define registers the scene, and Turn replaces the shown page with a new object that the page's
 * own Layout fills.
 */
namespace Lexiglade.Gallery;

/// <summary>Shows one page of the gallery at a time, and turns to the next.</summary>
public sealed partial class GalleryScene : Component
{
    public const string SceneName = "Gallery";

    private readonly IReadOnlyList<GalleryPage> pages = GalleryPages.All;
    private SceneObject? shown;
    private int index;

    public static void Define(string? firstPage = null) => Scenes.Define(SceneName, scene => Layout(scene, firstPage));

    protected override void OnCreated() => Turn(0);

    private void Turn(int by)
    {
        // Adding the count keeps a step back in range: with 5 pages, -1 from page 0 gives (0 - 1 +
        // 5) % 5 = 4.
        index = (index + by + pages.Count) % pages.Count;
        shown?.Destroy();
        shown = Owner.Child(pages[index].Name, page =>
        {
            page.Add<Canvas>();
            pages[index].Layout(page);
        });
    }
}
