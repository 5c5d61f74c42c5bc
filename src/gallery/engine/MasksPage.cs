/*
 * Fills a shelf with exhibits for the ways to clip, fade and draw. Masked puts a swaying scene
 * under a given mask, BySpriteMask cuts a gradient with the shape of a star, and BlurOnClick
 * prepares a cover over the whole window. Layout builds the rest in place, and small callbacks
 * given to Swing keep the group and one of the lines moving.
 */
namespace Lexiglade.Gallery;

/// <summary>Shows masks, groups that fade as one, meshes, lines and the blur under a popup.</summary>
internal static class MasksPage
{
    private static readonly Color Coral = Color.Hex("#F05C45"), Sky = Color.Hex("#2F9CDF"), Marigold = Color.Hex("#FFC24A");

    public static void Layout(SceneObject page)
    {
        var shelf = page.Shelf();
        Masked(shelf.Exhibit("Rectangle"), new Mask());
        Masked(shelf.Exhibit("Round corners"), new Mask { CornerRadius = 44 });
        Masked(shelf.Exhibit("Fading edges"), new Mask { FadeTop = 50, FadeBottom = 20 });
        Masked(shelf.Exhibit("Shape of a sprite"), new Mask { Shape = new Image { Sprite = "icon_heart" } });
        // Masked returns the exhibit itself, so the rotation turns the mask together with the
        // scene inside it.
        Masked(shelf.Exhibit("Turned").Sized(130, 130), new Mask()).Rotation = 20;

        // The coin and the star overlap. Faded one by one, the coin would show through the star;
        // the group fades them as a single picture.
        var group = shelf.Exhibit("Faded as one").Add<CanvasGroup>();
        group.Owner.Child("Back").At(-25, 20).Add(new Image { Sprite = "icon_coin" });
        group.Owner.Child("Front").At(25, -20).Add(new Image { Sprite = "icon_star" });
        group.Owner.Swing(share => group.Opacity = share);

        BySpriteMask(shelf.Exhibit("Show inside"), Masking.ShowInside);
        BySpriteMask(shelf.Exhibit("Show outside"), Masking.ShowOutside);
        BySpriteMask(shelf.Exhibit("Ignore"), Masking.Ignore);

        // Four corners with a colour each, joined by two triangles along the diagonal from corner
        // 0 to corner 2. Corner 3 has an alpha of 0, so the second triangle fades out towards it.
        shelf.Exhibit("Mesh").Add<Mesh>().Set(
            [new(-80, -80), new(80, -80), new(80, 80), new(-80, 80)], [Coral, Marigold, Sky, Sky.WithAlpha(0)], [0, 1, 2, 0, 2, 3]);
        var lines = shelf.Exhibit("Lines");
        lines.Add(new Line { From = new(-60, 50), To = new(60, 50), Width = 48, Color = Sky.WithAlpha(.7f) });
        var swipe = lines.Add(new Line { From = new(-60, -60), Width = 48, Color = Coral.WithAlpha(.7f) });
        // A vector made from one number has it as both X and Y, so the line grows diagonally: at a
        // share of 0 it ends where it starts, at (-60, -60), and at 1 it ends at (60, 60).
        lines.Swing(share => swipe.To = swipe.From + new Vector2(120 * share));
        BlurOnClick(page, shelf.Exhibit("Click for a blur"));
    }

    private static SceneObject Masked(SceneObject exhibit, Mask mask)
    {
        exhibit.Add(mask);
        // The scene is a child of the masked exhibit, so it can sway while the mask stays in
        // place.
        var scene = exhibit.Child("Scene").At(0, -40).Sized(270, 480);
        scene.Add(new Image { Sprite = "bg_play_6" });
        scene.Add(new Sway { Drift = new Vector2(0, 80) });
        return exhibit;
    }

    private static void BySpriteMask(SceneObject exhibit, Masking masking)
    {
        // A canvas with an order of its own keeps the mask from the neighbours.
        exhibit.Add(new Canvas { Order = 1 });
        // The gradient is what gets cut, and so it carries the setting; the star below only lends
        // its shape.
        exhibit.Add(new Fill { Gradient = new Gradient(Sky, Coral), Masking = masking });
        var star = exhibit.Child("Star").Add(new Image { Sprite = "icon_star" }).Owner;
        star.Add<SpriteMask>();
        star.Add(new Sway { Degrees = 30 });
    }

    private static void BlurOnClick(SceneObject page, SceneObject exhibit)
    {
        // An order of 2 puts the cover above the exhibits that have canvases of order 1.
        var cover = Canvas.Create("Cover", page, order: 2).Owner;
        var blur = cover.Add<Blur>();
        // Takes the pointer across the whole window, so that a click anywhere closes the cover and
        // does not reach the exhibits beneath.
        cover.Add(new Fill { CoversWindow = true, TakesPointer = true, Color = Color.Hex("#0F4F4966") });
        cover.Child("Fox").Sized(360, 360).Add(new Image { Sprite = "hero_fox_happy" });
        cover.Add<Button>().Clicked += _ => cover.Active = false;
        // Built once and then hidden; the clicks only switch it on and off.
        cover.Active = false;

        exhibit.Add(new Image { Sprite = "icon_magnifier" });
        exhibit.Add<Button>().Clicked += _ =>
        {
            cover.Active = true;
            // Set back at each opening, because the last one left it at 1 and the blur would
            // otherwise not fade in.
            blur.Opacity = 0;
            blur.TweenOpacity(1, .25);
        };
    }
}
