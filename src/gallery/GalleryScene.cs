namespace Lexiglade.Gallery;

/// <summary>Shows one page of the gallery at a time; the bar's buttons and the arrow keys turn the pages.</summary>
public sealed partial class GalleryScene : Component
{
    public const string SceneName = "Gallery";

    private readonly IReadOnlyList<GalleryPage> pages = GalleryPages.All;
    private Text title = null!;
    private SceneObject? shown;
    private int index;

    public static void Define(string? firstPage = null) => Scenes.Define(SceneName, scene => Layout(scene, firstPage));

    protected override void OnCreated()
    {
        View.Background = Color.Hex("#24423B");
        Turn(0);
    }

    protected override void OnUpdate()
    {
        // While a text is being written the arrows move its caret.
        if (Input.TextArea != null)
            return;

        if (Input.KeyPressed(Key.Right))
            Turn(1);
        else if (Input.KeyPressed(Key.Left))
            Turn(-1);
    }

    private void Turn(int by)
    {
        index = (index + by + pages.Count) % pages.Count;
        title.Value = $"{pages[index].Name}  <alpha=#90>{index + 1} / {pages.Count}";
        shown?.Destroy();
        shown = Owner.Child(pages[index].Name, page =>
        {
            page.Add<Canvas>();
            pages[index].Layout(page);
        });
    }
}
