/*
 * Fills a shelf with plane and spot exhibits and gives each a click action through InTurn, which
 * passes a running index into Colors or into the fox's pictures. The textured planes get each new
 * bitmap through Dress, which also disposes the old one. The last two exhibits share one camera
 * and one fox, and keep the picture taken at their own last click.
 */
using CXCommon;
using Lexiglade.Look;
using Q7RModule.Core;
using SkiaSharp;
using CXTool = CXCommon.CXTool;

namespace Lexiglade.Gallery;

/// <summary>Planes, round spots and textures. A click gives each the next colour, or the next picture.</summary>
internal static class PlanesPage
{
    private const float Reach = 80;

    private static readonly Color[] Colors = [Color.Hex("#F05C45"), Color.Hex("#2F9CDF"), Color.Hex("#FFC24A"), Color.Hex("#3FAE5A")];

    public static void Layout(SceneObject page)
    {
        var shelf = page.Shelf();
        // The spread makes a copy, so the plane does not hold the shared Colors array itself.
        var plane = Plane(shelf.Exhibit("Corner colours"), [.. Colors]);
        InTurn(plane, turn => plane.color = Colors[turn]);
        var disc = shelf.Exhibit("Disc").Add(new PlaneRoundSpotObject { outerRadius = Reach, outerColor = Colors[1] });
        InTurn(disc, turn => disc.colorOuterBlur = Colors[turn]);
        var ring = shelf.Exhibit("Ring").Add(new PlaneRoundSpotObject { divideCount = 8, innerRadius = 40, outerRadius = Reach });
        InTurn(ring, turn => ring.color = Colors[turn]);

        var grid = Plane(shelf.Exhibit("Merged textures"));
        grid.Texture = Merged(0);
        InTurn(grid, turn => Dress(grid, Merged(turn)));

        var camera = page.Child("Camera").Sized(200, 200).Add<Canvas>().Owner.Add<RenderTextureCamera>();
        var fox = camera.Owner.Picture("Fox", "hero_fox", 200, 200);
        // The second photo takes the half of the texture from .5 up, and its region is half as
        // high to match, so the fox is not stretched: 2 by 1 times Reach gives 160 by 80.
        PlaneMeshObject[] photos = [Plane(shelf.Exhibit("Drawn to a texture")), Plane(shelf.Exhibit("Its upper half"))];
        (photos[1].uv, photos[1].region) = (new Rect(0, .5f, 1, .5f), new Rect(-1, -.5f, 2, 1));
        foreach (var photo in photos)
        {
            Tweens.After(0, () => Dress(photo, camera.BuildTexture2D()), photo);
            InTurn(photo, turn =>
            {
                // A click on either photo changes the one fox, but just the clicked photo is drawn
                // anew.
                fox.Sprite = $"hero_fox_{new[] { "sleep", "happy", "wow", "read" }[turn]}";
                Dress(photo, camera.BuildTexture2D());
            });
        }
    }

    private static PlaneMeshObject Plane(SceneObject exhibit, Color[]? colors = null) =>
        exhibit.Add(new PlaneMeshObject { scale = new Vector3(Reach), colors = colors });

    /// <summary>
    /// Makes four tiles, starting at colour "first". The doubled list lets the four run past the
    /// end: 3 gives the last colour and then the first three.
    /// </summary>
    private static SKBitmap Merged(int first)
    {
        var grid = CXTool.CreateDummyTexture(128, 128, Color.Clear);
        grid.MergeTexture2D(Colors.Concat(Colors).Skip(first).Take(4).Select(color => CXTool.CreateDummyTexture(2, 2, color)), 2, 2);
        return grid;
    }

    /// <summary>
    /// Disposes the plane's old texture, so each call needs a fresh bitmap that nothing else uses.
    /// The mesh is built again after the change.
    /// </summary>
    private static void Dress(PlaneObject plane, SKBitmap texture)
    {
        plane.Texture?.Dispose();
        plane.Texture = texture;
        plane.BuildMesh();
    }

    /// <summary>
    /// Counts before it shows, because the exhibit starts with its first look: the first click
    /// passes 1, the fourth passes 0.
    /// </summary>
    private static void InTurn(Component exhibit, Action<int> show)
    {
        int clicks = 0;
        exhibit.Owner.Add<Button>().Clicked += _ => show(++clicks % Colors.Length);
    }
}
