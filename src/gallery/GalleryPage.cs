namespace Lexiglade.Gallery;

/// <summary>One page of the gallery.</summary>
/// <param name="Name">One word in lower case. Opens the page from the command line, and names the page's object.</param>
/// <param name="Layout">Fills a canvas as large as the stage. The gallery's own bar lies over its top 70 units.</param>
public sealed record GalleryPage(string Name, Action<SceneObject> Layout);
