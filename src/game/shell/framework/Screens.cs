namespace Lexiglade.Shell;

/// <summary>The pages and popups that one folder brings to the main scene.</summary>
public sealed record Screens
{
    /// <summary>They are built behind the loading bar, one layout a frame: a large page names several.</summary>
    public PageLayout[] Pages { get; init; } = [];

    /// <summary>Pages that few players ever see. Each is built at the first change to it, and costs the others nothing.</summary>
    public Template[] RarePages { get; init; } = [];

    /// <summary>Each is built when it is first shown or prepared. Its layout fills a canvas as large as the stage.</summary>
    public Template[] Popups { get; init; } = [];

    /// <summary>Popups of the SDK's stack, by their resource names; an SDK folder's own list is spread in here.</summary>
    public Template[] SdkPopups { get; init; } = [];
}

/// <summary>Every layout gets the page's own object, which is measured in world units; the first adds the page's handler.</summary>
public sealed record PageLayout(string Name, params Action<SceneObject>[] Layouts)
{
    public IEnumerable<Action<SceneObject>> Steps => Layouts.Select(layout => (Action<SceneObject>)(scene => layout(PageIn(scene))));

    private SceneObject PageIn(SceneObject scene) => scene.Find($"Pages/{Name}") ?? scene.Find("Pages")!.Child(Name);
}
