/*
 * Builds small scenes in a `Studio`, draws them without a display and compares single pixels with
 * the colours they must have. `Square` and `Disc` put plain art under a parent, and `Expect` takes
 * a new picture at each call, so a test can change the scene between two calls. Points are in
 * layout units from the centre with y upwards: a square of size 100 ends at 50, and one world unit
 * covers 100 layout units. Disposing the studio fails if log lines are left, so a test that
 * provokes some must take them first.
 */
using static Lexiglade.Engine.Tests.Studio;

namespace Lexiglade.Engine.Tests;

/// <summary>What the player sees: order, sprites, masks and the window around the stage.</summary>
public sealed class PictureTests
{
    private static readonly Color Black = Color.Black;

    [Fact]
    public void A_world_grid_lies_over_a_curtain_a_popup_over_both_and_a_fade_over_all()
    {
        using var studio = new Studio();
        // The overlay counts from a corner of the 720 by 1280 stage, not from its centre, so this
        // patch covers the middle from -10 to 10.
        Overlay.Drawing += overlay => overlay.Fill(new Rect(350, 630, 20, 20), Color.White);
        Square(Canvas.Create("Popup", order: 5).Owner, Blue, 100);
        var grid = SceneObject.Create("Grid").Sized(2, 2).Add(new WorldFigure { Look = Oval, Color = Green }).Owner;
        grid.Depth = -1;
        Square(studio.Page, Red, 400);
        // Each point lies just outside the layer above it: the popup ends at 50, the grid's oval
        // at 100 and the curtain at 200.
        studio.Expect((0, 0, Color.White), (30, 0, Blue), (80, 0, Green), (150, 0, Red), (250, 0, Black));

        // Only the sign of the depth changes, and the grid goes from before the page to behind it.
        grid.Depth = 1;
        studio.Expect((80, 0, Red));
    }

    [Fact]
    public void Only_the_panels_of_the_system_lie_over_the_last_pass()
    {
        using var studio = new Studio();
        Overlay.Drawing += overlay => overlay.Fill(new Rect(260, 540, 200, 200), Color.White);
        Square(SceneObject.Create("Alert").Add(new Canvas { Overlay = true, Layer = Canvas.SystemLayer }).Owner, Blue, 100);
        // Even the highest possible order does not lift a canvas over the overlay; only the system
        // layer does. At 80 the white patch, which ends at 100, therefore hides this red square
        // but not the blue one.
        Square(SceneObject.Create("Toast").Add(new Canvas { Overlay = true, Order = int.MaxValue }).Owner, Red, 400);
        studio.Expect((0, 0, Blue), (80, 0, Color.White), (150, 0, Red));
    }

    [Fact]
    public void A_group_fades_as_one_and_its_parts_do_not_shine_through_each_other()
    {
        using var studio = new Studio();
        Square(studio.Page, Blue, 400);
        var group = studio.Page.Child("Group").Add(new CanvasGroup { Opacity = .5f }).Owner;
        Square(group, Red, 200);
        Disc(group, Green);
        // The group is first put together and then laid at half strength over the blue, so no red
        // is left under the disc. Fading each part by itself would give (.25, .5, .25) in the
        // middle.
        studio.Expect((0, 0, new Color(0, .5f, .5f)), (80, 0, new Color(.5f, 0, .5f)), (150, 0, Blue));
    }

    /// <summary>
    /// The window ends at 100 on each side. Turned by 45 degrees, its corners reach 141 along the
    /// axes, so 130 is inside and (95, 95) is not. The rounded corner has its centre at (60, 60),
    /// and (95, 95) is 49 away from it, more than the radius of 40. A fade of 49 is half done 24.5
    /// from the edge, at 75.5, and touches no other edge.
    /// </summary>
    [Theory]
    [InlineData("plain", 95, 95, 1)]
    [InlineData("plain", 105, 0, 0)]
    [InlineData("turned", 95, 95, 0)]
    [InlineData("turned", 130, 0, 1)]
    [InlineData("round", 95, 95, 0)]
    [InlineData("round", 95, 0, 1)]
    [InlineData("shape", 80, 80, 0)]
    [InlineData("shape", 60, 60, 1)]
    [InlineData("fading", 0, 75.5f, .5f)]
    [InlineData("fading", 0, -98, 1)]
    [InlineData("fading sideways", 75.5f, 0, .5f)]
    [InlineData("fading sideways", -75.5f, 98, .5f)]
    [InlineData("fading sideways", 50, 98, 1)]
    public void A_mask_lets_through(string kind, float x, float y, float share)
    {
        using var studio = new Studio();
        var window = studio.Page.Child("Window").Sized(200, 200);
        window.Rotation = kind == "turned" ? 45 : 0;
        window.Add(kind switch
        {
            "round" => new Mask { CornerRadius = 40 },
            "shape" => new Mask { Shape = new Figure { Look = Oval } },
            "fading" => new Mask { FadeTop = 49 },
            "fading sideways" => new Mask { FadeSides = 49 },
            _ => new Mask(),
        });
        // The content is far larger than the window, so only the mask can end it.
        Square(window, Red, 600);
        studio.Expect((x, y, new Color(share, 0, 0)));
    }

    /// <summary>
    /// A mask from another group counts as no mask at all: what shows only inside then disappears,
    /// and what shows only outside is whole.
    /// </summary>
    [Theory]
    [InlineData(Masking.ShowInside, true, 1, 0)]
    [InlineData(Masking.ShowOutside, true, 0, 1)]
    [InlineData(Masking.Ignore, true, 1, 1)]
    [InlineData(Masking.ShowInside, false, 0, 0)]
    [InlineData(Masking.ShowOutside, false, 1, 1)]
    public void A_sprite_mask_is_unseen_and_counts_in_its_own_sorting_group(Masking masking, bool sameGroup, float inside, float outside)
    {
        using var studio = new Studio();
        var group = SceneObject.Create("Group").Add<SortingGroup>().Owner;
        group.Child("Sheet").Sized(4, 4).Add(new Fill { Color = Red, Masking = masking });
        var hole = (sameGroup ? group : SceneObject.Create("Other").Add<SortingGroup>().Owner).Child("Hole").Sized(1, 1);
        // The hole has a green look of its own, so any green in the picture would show that the
        // mask itself was drawn.
        hole.Add(new WorldFigure { Look = Oval, Color = Green });
        hole.Add<SpriteMask>();
        // The point (45, 45) is inside the hole's rectangle but 64 from its centre, outside the
        // oval of radius 50. It proves that the mask follows the shape and not the box.
        studio.Expect((0, 0, new Color(inside, 0, 0)), (45, 45, new Color(outside, 0, 0)));
    }

    /// <summary>
    /// A quarter of the disc's width of 100 is 25, so a fill to the right covers -50 to -25: -40 is
    /// shown and -10 is cut. The round ways start at the top and cover one quadrant.
    /// </summary>
    [Theory]
    [InlineData(FillWay.Rightwards, -40, 0, -10, 0)]
    [InlineData(FillWay.Leftwards, 40, 0, 10, 0)]
    [InlineData(FillWay.Upwards, 0, -40, 0, -10)]
    [InlineData(FillWay.Downwards, 0, 40, 0, 10)]
    [InlineData(FillWay.Clockwise, 20, 20, 20, -20)]
    [InlineData(FillWay.Anticlockwise, -20, 20, -20, -20)]
    public void A_quarter_is_filled_without_a_new_picture(FillWay way, float shownX, float shownY, float cutX, float cutY)
    {
        using var studio = new Studio();
        var disc = Disc(studio.Page, Red);
        studio.Expect((cutX, cutY, Red));

        (disc.FillWay, disc.FillAmount) = (way, .25f);
        studio.Expect((shownX, shownY, Red), (cutX, cutY, Black));
        // The fill amount may change in every frame of an animation, so it must be applied while
        // drawing and not by recording the art again.
        Assert.Equal(1, studio.Pictures.Made);
    }

    [Fact]
    public void A_sprite_is_fitted_stretched_sliced_or_mirrored()
    {
        using var studio = new Studio();
        var image = studio.Page.Child("Image").Add(new Image { Sprite = "halves" });
        Assert.Equal(new Vector2(100, 100), image.Owner.Size);
        // The same sprite of 100 by 100 takes one unit in the world and 100 units on a page.
        Assert.Equal(Vector2.One, SceneObject.Create("World").At(0, 4).Add(new WorldImage { Sprite = "halves" }).Owner.Size);

        image.Owner.Sized(400, 100);
        // With its aspect kept, the sprite stays 100 wide in the middle of the 400, so 55 is
        // already empty. The points at y 400 belong to the world image four units up.
        studio.Expect((-45, 0, Red), (45, 0, Green), (55, 0, Black), (-45, 400, Red), (55, 400, Black));
        image.KeepAspect = false;
        studio.Expect((-195, 0, Red), (-5, 0, Red), (195, 0, Green));
        // The left 60 units keep their width, and in the sprite they are 50 red and 10 green. Red
        // therefore ends at -200 + 50 = -150, where plain stretching would end it at 0.
        image.Slices = new Slices(60, 10, 10, 10);
        studio.Expect((-155, 0, Red), (-145, 0, Green), (195, 45, Green));
        image.Owner.Scale = new Vector2(-1, 1);
        studio.Expect((155, 0, Red), (145, 0, Green));
    }

    [Fact]
    public void Art_that_is_missing_broken_or_throws_costs_one_line_and_the_rest_is_drawn()
    {
        using var studio = new Studio();
        studio.Host.ResourceOverrides["Art/broken.skp"] = [1, 2, 3];
        studio.Host.ResourceOverrides["Art/empty.skp"] = [];
        // The name that comes twice must still give one line.
        foreach (string name in new[] { "missing", "missing", "broken", "empty" })
            studio.Page.Child(name).Sized(100, 100).Add(new Image { Sprite = name });

        studio.Page.Child("Look").Add(new Figure { Look = _ => throw new InvalidOperationException() });
        // The look above fails before there is any art; this one returns art that fails when it is
        // drawn.
        var failing = Oval(Vector2.One) with { Draw = _ => throw new InvalidOperationException() };
        studio.Page.Child("Draw").Add(new Figure { Look = _ => failing });
        Square(studio.Page, Red, 10);
        studio.Frames(3);
        studio.Expect((0, 0, Red), (20, 0, Black));
        // One line each for the missing, broken and empty sprites, the look and the drawing,
        // however many frames are drawn. Taking them also lets the studio close without complaint.
        Assert.Equal(5, studio.Host.TakeLogLines().Count);
    }

    [Theory]
    [InlineData(1001, 641)]
    [InlineData(300, 801)]
    public void Pages_end_at_the_sides_of_the_stage_and_a_scene_fills_the_window_without_a_gap(int width, int height)
    {
        using var studio = new Studio(width, height);
        bool wide = width > height;
        Assert.Equal(width / (float)height, View.WindowSize.X / View.WindowSize.Y, 3);
        studio.Page.Child("Scene").Stretched().Add(new Scenery { Sprite = "scene" });
        // Where red meets green, a blended pixel still adds up to about 255. A gap with the black
        // ground shining through would fall below that.
        using (var shot = studio.Host.Shot())
            Assert.DoesNotContain(shot.Pixels, pixel => pixel.Red + pixel.Green < 250);

        // In the wide window the page is cut at 360, the side of the stage. Beyond it the scene
        // goes on mirrored: green from 360 to 720, then red, so that its edges meet in the same
        // colour. In the tall window the page is not cut at the top or bottom.
        var page = Square(studio.Page, Blue, 4000);
        if (wide)
            studio.Expect((355, 0, Blue), (365, 0, Green), (800, 0, Red), (-365, 0, Red), (-800, 0, Green));
        else
            studio.Expect((9, 635, Blue), (9, 900, Blue), (-9, -900, Blue));

        (page.Owner.Size, page.CoversWindow) = (Vector2.Zero, true);
        studio.Expect(wide ? (-990, 0, Blue) : (0, 950, Blue));
        Assert.Equal(1, studio.Pictures.Made);
    }

    [Fact]
    public void A_mesh_blends_the_colours_of_its_corners()
    {
        using var studio = new Studio();
        // At x 0 the point is halfway between the red corner at -200 and the green side at 200, so
        // both colours have half a share.
        studio.Page.Child("Mesh").Add<Mesh>().Set([new(-200, 0), new(200, 0), new(200, 400)], [Red, Green, Green], [0, 1, 2]);
        studio.Expect((0, 50, new Color(.5f, .5f, 0)), (0, -50, Black));
    }

    [Fact]
    public void An_object_is_pictured_alone_on_a_clear_ground()
    {
        using var studio = new Studio();
        Square(studio.Page, Blue, 700);
        using var image = Snapshot.Of(Disc(studio.Page, Red).Owner.At(200, -300), pixelsPerUnit: 2);
        using var pixels = image.PeekPixels();
        // The disc's 100 units at two pixels each give 200, wherever the object lies. The blue
        // square behind it on the page must not get into the picture, so the corner stays clear.
        Assert.Equal((200, 200), (image.Width, image.Height));
        Assert.Equal((SkiaSharp.SKColor)Red, pixels.GetPixelColor(100, 195));
        Assert.Equal(0, pixels.GetPixelColor(5, 5).Alpha);
    }
}
