/*
 * Starts the gallery at the named page; FindIndex's -1 for no match becomes 0.
 */
namespace Lexiglade.Gallery;

partial class GalleryScene
{
    private static void Layout(SceneObject scene, string? firstPage)
    {
        var gallery = scene.Add<GalleryScene>();
        gallery.index = Math.Max(0, gallery.pages.ToList().FindIndex(page => page.Name == firstPage));
    }
}
