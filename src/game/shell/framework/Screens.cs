namespace Lexiglade.Shell;

/// <summary>The pages and popups that one folder brings to the main scene.</summary>
public sealed record Screens
{
    /// <summary>Pages that are built behind the loading bar, one layout in each frame. A large page has several layouts.</summary>
    public PageLayout[] Pages { get; init; } = [];

    /// <summary>Pages that few players ever see. Each is built at the first change to it.</summary>
    public Template[] RarePages { get; init; } = [];

    /// <summary>Popups that are built when they are first shown or prepared. Each fills a canvas as large as the stage.</summary>
    public Template[] Popups { get; init; } = [];

    /// <summary>Popups of the SDK's stack, by their resource names. Popups that an SDK folder lists itself can be added here too.</summary>
    public Template[] SdkPopups { get; init; } = [];
}

/// <summary>The layouts of a page. Each gets the page's object, which is measured in world units. The first adds the handler.</summary>
public sealed record PageLayout(string Name, params Action<SceneObject>[] Layouts)
{
    public IEnumerable<Action<SceneObject>> Steps => Layouts.Select(layout => (Action<SceneObject>)(scene => layout(PageIn(scene))));

    private SceneObject PageIn(SceneObject scene) => scene.Find($"Pages/{Name}") ?? scene.Find("Pages")!.Child(Name);
}
