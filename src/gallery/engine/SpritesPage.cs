/*
 * Fills a shelf with exhibits, one for each way of showing a sprite or a plain fill. Still
 * exhibits are only configured; moving ones get a Sway, or hand Swing a callback that turns a
 * share into a size, colour, opacity or fill amount. Filling is the shared recipe for the three
 * fill directions.
 */
namespace Lexiglade.Gallery;

/// <summary>Shows sprites: fitted, sliced, tinted, filled, in motion and in the world.</summary>
internal static class SpritesPage
{
    private static readonly Color Coral = Color.Hex("#F05C45");

    public static void Layout(SceneObject page)
    {
        var shelf = page.Shelf();
        shelf.Exhibit("Own size").Add(new Image { Sprite = "icon_coin" }).SetNativeSize();
        shelf.Exhibit("Fitted").Add(new Image { Sprite = "hero_fox" });
        shelf.Exhibit("Stretched").Sized(200, 110).Add(new Image { Sprite = "hero_fox", KeepAspect = false });

        var sliced = shelf.Exhibit("Nine slices");
        sliced.Add(new Image { Sprite = "icon_calendar", Slices = new Slices(40) });
        // A share of 0 gives 100 x 190 and a share of 1 gives 210 x 100, so one side grows while
        // the other shrinks.
        sliced.Swing(share => sliced.Sized(100 + 110 * share, 190 - 90 * share));
        var tinted = shelf.Exhibit("Tinted").Add(new Image { Sprite = "icon_mail" });
        tinted.Owner.Swing(share => tinted.Color = Color.Lerp(Color.White, Coral, share));
        var faded = shelf.Exhibit("Faded").Add(new Image { Sprite = "icon_trophy" });
        faded.Owner.Swing(share => faded.Opacity = share);

        Filling(shelf, FillWay.Rightwards);
        Filling(shelf, FillWay.Upwards);
        Filling(shelf, FillWay.Clockwise);

        shelf.Exhibit("Mirrored").Add(new Image { Sprite = "hero_fox_point" }).Owner.Scale = new Vector2(-1, 1);
        shelf.Exhibit("Swaying").Add(new Image { Sprite = "deco_sprig" }).Owner.Add(new Sway { Degrees = 12, Seconds = 3 });
        shelf.Exhibit("Pulsing").Add(new Image { Sprite = "icon_heart" }).Owner.Add(new Sway { Pulse = .2f, Seconds = 2 });

        // The scale sits on a child, so the exhibit around it keeps its own scale.
        var world = shelf.Exhibit("In world units").Child("World").Scaled(View.UnitsPerWorld);
        world.Child("Star").Add(new WorldImage { Sprite = "icon_star" });
        shelf.Exhibit("Gradient").Add(new Fill { Gradient = new Gradient(Color.Hex("#FFC24A"), Coral) });
        shelf.Exhibit("Turned fill").Sized(120, 120).Add(new Fill { Color = Coral }).Owner.Rotation = 20;
    }

    private static void Filling(SceneObject shelf, FillWay way)
    {
        var exhibit = shelf.Exhibit($"Fills {way.ToString().ToLowerInvariant()}");
        // This faint copy stays whole and is added before the filled one, so the coin's shape can
        // be seen even while the share is near 0.
        exhibit.Add(new Image { Sprite = "icon_coin", Color = Color.Black.WithAlpha(.15f) });
        var filled = exhibit.Add(new Image { Sprite = "icon_coin", FillWay = way });
        exhibit.Swing(share => filled.FillAmount = share);
    }
}
