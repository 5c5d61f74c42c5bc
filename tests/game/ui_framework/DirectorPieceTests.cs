/*
 * Tests the helpers around the scene director one by one: faders, slides, pop-in chains, wobbles,
 * meshes, texture tools, pools, widget templates and the scene graph file. Every test starts from
 * an empty running game with one canvas, and many judge the result by pixels read from a freshly
 * drawn frame. Motions are checked at chosen moments, because much of what matters is how they
 * behave when they are interrupted. Faults are read back from the game's list of errors or
 * complaints.
 */
using System.Text;
using CXCommon;
using Lexiglade.SpriteKit;
using Lexiglade.Tests.Ads;
using Lexiglade.UiFramework;
using Q7RModule.Core;
using SkiaSharp;
using static Lexiglade.Tests.DirectorStage;
using static Lexiglade.Tests.FrameStage;
using static Lexiglade.UiFramework.PopupAnimation;
using CXTool = Q7RModule.Core.CXTool;

namespace Lexiglade.Tests;

/// <summary>The small things beside the scene director: motions, planes, textures, widgets.</summary>
public sealed class DirectorPieceTests : IDisposable
{
    private static readonly Color Red = new(1, 0, 0), Blue = new(0, 0, 1);

    /// <summary>
    /// Field initialisers run in textual order, and the canvas below needs a running game, so these
    /// two must not be swapped.
    /// </summary>
    private readonly Game game = StartEmpty();
    private readonly Canvas cam = Canvas.Create("cam");

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_fader_begins_dim_and_needs_a_duration_to_change()
    {
        // On white, the brightness measures the cover: about 178 of 255 is 70 %, so the fader
        // begins at roughly 30 % black. A duration of 0 leaves it there.
        View.Background = Color.White;
        GUISceneFader.Instance.FadeIn(0);
        game.Step();
        Assert.InRange(game.PixelAt(0, 0).Red, 177, 180);
    }

    [Fact]
    public void A_custom_iris_without_its_image_complains_and_still_covers()
    {
        View.Background = Color.White;
        GUISceneSpotlight.Show(.1f, "Custom");
        game.Wait(.2);
        // The missing image is only a complaint. The middle of the screen must be black all the
        // same, so that a scene change stays hidden.
        Assert.Equal(["Not Find Resource \"transition/spotImg\""], game.TakeComplaints());
        Assert.Equal(SKColors.Black, game.PixelAt(0, 0));
    }

    [Theory]
    [InlineData(DIRECTION.DOWN, 0, 1280)]
    [InlineData(DIRECTION.LEFT, 1280, 0)]
    [InlineData(DIRECTION.RIGHT, -1280, 0)]
    [InlineData(DIRECTION.NONE, 0, 0)]
    public void A_slide_comes_from_one_edge_and_leaves_by_the_other(DIRECTION way, float x, float y)
    {
        var (body, veil) = (cam.Owner.Child("Body"), cam.Owner.Child("Veil"));
        var slide = cam.Owner.Add(new PopupAnimation { Cam = cam, Target = body, BG = veil, ShowDirection = way, CloseDirection = way });
        slide.AnimateShow(() => Tell("shown"));
        // The start position is set within the call, before any frame. Without a direction there
        // is nothing to move, so the callback has run already; otherwise it is still outstanding.
        Assert.Equal((new Vector2(x, y), way == DIRECTION.NONE ? "shown" : ""), (body.AnchoredPosition, Told()));

        // Closing interrupts the opening, whose callback must not run.
        game.Wait(.1);
        slide.AnimateClose(() => Tell("closed"));
        game.Wait(1);
        // The end is the start mirrored: DOWN enters from 1280 and leaves at -1280. The record
        // holds only "closed", which proves that the interrupted opening was dropped.
        Assert.Equal((new Vector2(-x, -y), "closed", false), (body.AnchoredPosition, Told(), veil.Active));
    }

    [Fact]
    public void A_random_slide_goes_a_width_sideways_and_a_height_up_or_down()
    {
        var slide = cam.Owner.Add(new PopupAnimation { Cam = cam, Target = cam.Owner.Child("Body"), ShowDirection = DIRECTION.RANDOM });
        HashSet<Vector2> starts = [];
        // Forty draws make a missing direction very unlikely: if they are drawn evenly, one given
        // direction is absent with a chance of .75 to the 40th, about 1 in 100000.
        for (int i = 0; i < 40; i++)
        {
            slide.AnimateShow(null);
            starts.Add(slide.Target.AnchoredPosition);
        }

        Assert.True(starts.SetEquals([new(0, 1280), new(0, -1280), new(720, 0), new(-720, 0)]));
    }

    [Theory]
    [InlineData(ChainPopBuilder.Y_DIRECTION.DOWN, "cd")]
    [InlineData(ChainPopBuilder.Y_DIRECTION.UP, "ab")]
    public void Buttons_pop_in_by_rows_and_keep_their_size_when_that_is_broken_into(ChainPopBuilder.Y_DIRECTION direction, string first)
    {
        var chain = cam.Owner.Child("Chain", root =>
        {
            // Pairs share a row: a and b at height 0, c and d at 100, x and y at 200. Since y
            // points upwards, DOWN has to begin with c and d.
            foreach (var (i, name) in "abcdxy".Index())
                root.Child($"{name}").At(i % 2 * 100, i / 2 * 100).Scaled(2).Add<SpryUIItem>();

            root.Child("z").Scaled(2).Add<Button>();
            root.Add(new ChainPopBuilder { direction = direction, popIntervalSec = .1f, ignoreList = [root.Find("x")!, root.Find("y")!] });
        });
        game.Wait(.08);
        // After .08 s the interval of .1 s has not passed, so only one row has begun. x and y are
        // on the ignore list and z has no SpryUIItem, so these three keep their size from the
        // start.
        Assert.Equal($"{first}xyz", string.Concat(chain.Children.Where(item => item.Scale.X > 0).Select(item => item.Name)));

        // Once before the second row has begun, once while the first one bounces.
        (chain.Active, chain.Active) = (false, true);
        game.Wait(.25);
        (chain.Active, chain.Active) = (false, true);
        game.Wait(1);
        Assert.All(chain.Children, item => Assert.Equal(new Vector2(2), item.Scale));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_pudding_wobbles_once_or_until_it_is_switched_off(bool once)
    {
        var thing = cam.Owner.Child("Thing");
        var pudding = thing.Add(new PuddingAnimation { playOnce = once });
        game.Wait(.7);
        // The wobble is out of proportion at this moment, wider than it is high. At 1.9 s the
        // single one is exactly back at 1, while the repeating one is still moving.
        Assert.True(Vector2.Distance(thing.Scale, new Vector2(1.02f, .97f)) < .001);
        game.Wait(1.2);
        Assert.Equal(once, thing.Scale == Vector2.One);
        // A new wobble is started first, so that switching off has something to interrupt in both
        // cases. The scale must then be 1 again, not frozen halfway.
        PuddingAnimation.Do(thing);
        pudding.Enabled = false;
        game.Wait(.5);
        Assert.Equal(Vector2.One, thing.Scale);
    }

    [Fact]
    public void A_message_block_fits_the_view_and_can_be_shown_while_it_fades_away()
    {
        var root = SceneObject.Create("Block");
        var plane = root.Child("Plane").Sized(1, 1).Add<Fill>();
        var text = root.Child("Message").Add<WorldText>().Owner;
        var block = root.Add(new MessageBlock { plane = plane.Owner, circle = root.Child("Circle"), message = text, Text = "Wait" });
        block.Show(cam);
        // Show, hide and show follow without a frame between them. The last call has to win, or
        // the fading out would switch the block off during the wait.
        block.Hide();
        block.Show(cam);
        game.Wait(.5);
        Assert.Equal((true, .5f), (plane.IsRunning, plane.Opacity));
        // The plane was 1 by 1 and is stretched to the view: 720 by 1280 at 100 to the world unit
        // is 7.2 by 12.8.
        Assert.True(Vector2.Distance(plane.Owner.WorldRect.Size, new Vector2(7.2f, 12.8f)) < .001);
        Assert.Equal(84, block.circle.Rotation, .1);
        Assert.Equal(-1.08, text.Position.Y, .001);
        block.Hide();
        game.Wait(.35);
        // Both must hold: the block is inactive and the circle's spinning has ended. A tween left
        // running would go on turning a hidden object.
        Assert.False(root.Active || Tweens.IsPlaying(block.circle));
    }

    /// <summary>
    /// Four divisions without an inner radius give four corners and a centre, 5 vertices, and the
    /// last triangle joins centre 4 and corner 3 to corner 0. With an inner radius there are 4
    /// pairs, 8 vertices, and the last two triangles join pair 6, 7 to pair 0, 1.
    /// </summary>
    [Theory]
    [InlineData(0, 5, new[] { 4, 3, 0 })]
    [InlineData(50, 8, new[] { 6, 7, 1, 6, 1, 0 })]
    public void A_spot_closes_on_its_first_corner_and_fades_outwards(float inner, int vertices, int[] lastSegment)
    {
        var spot = cam.Owner.Child("Spot").Add(new PlaneRoundSpotObject { divideCount = 4, innerRadius = inner, outerRadius = 200 });
        spot.colorOuterBlur = Color.White;
        Assert.Equal(Color.Black, spot.outerColor);
        spot.colorOuterBlur = Red;
        Assert.Equal((vertices, new Rect(-200, -200, 400, 400)), (spot.Shape!.Vertices.Length, spot.Shape.Bounds));
        Assert.Equal(lastSegment, spot.Shape.Triangles[^lastSegment.Length..]);
        // With an inner radius the middle stays empty and black; without one the spot covers it.
        Assert.Equal(inner > 0, game.PixelAt(0, 0).Red == 0);
        Assert.True(game.PixelAt(45, 0).Red > 150 && game.PixelAt(135, 0).Red < 30 && game.PixelAt(45, 0).Green == 0);
    }

    [Fact]
    public void A_plane_shows_its_part_of_a_texture_and_uses_exactly_four_colours()
    {
        // Three colours are not four, so the list is ignored and the plane is drawn white. Further
        // down, a list of four is accepted, but the colour assigned after it wins.
        var plane = cam.Owner.Child("Plane").Add(new PlaneMeshObject { scale = new Vector3(100), colors = [Red, Red, Red] });
        game.Step();
        Assert.Equal((SKColors.White, SKColors.Black), (game.PixelAt(90, 90), game.PixelAt(110, 90)));
        (plane.colors, plane.color) = (new Color[4], Blue);
        Assert.Equal(SKColors.Blue, game.PixelAt(90, 90));

        (plane.Texture, plane.uv) = (Tile(Color.White), new Rect(0, .5f, 1, .5f));
        // The texture is changed after the plane has received it, and the plane must show the new
        // content. With one column and two rows the first tile fills the upper half, which is the
        // part that uv selects, hence red.
        CXTool.MergeTexture2D(plane.Texture, [Tile(Red), Tile(Blue)], 1, 2);
        plane.color = Color.White;
        Assert.Equal(SKColors.Red, game.PixelAt(0, 0));
    }

    [Fact]
    public void Tiles_fill_a_grid_in_reading_order_from_its_foot_and_one_too_many_writes_nothing()
    {
        using var grid = CXTool.CreateDummyTexture(4, 5, Color.White);
        // Five tiles do not fit into 2 * 2 cells. The count has to be checked before the first
        // write, since the grid must still be entirely white afterwards.
        Assert.Throws<IndexOutOfRangeException>(() => CXTool.MergeTexture2D(grid, Enumerable.Repeat(Tile(Red), 5), 2, 2));
        Assert.All(grid.Pixels, pixel => Assert.Equal(SKColors.White, pixel));

        var dotted = Tile(Red);
        dotted.SetPixel(0, 7, SKColors.Blue);
        CXTool.MergeTexture2D(grid, [Tile(Red), Tile(Blue), dotted], 2, 2);
        // Cells are 4 / 2 = 2 wide and 5 / 2 = 2 high, rounded down. The spare row lies at the top
        // and is cleared, as is the fourth cell, which gets no tile. The blue dot from the tile's
        // lower left corner shows that tiles are not flipped.
        Assert.Equal(".... rrbb rrbb rr.. br..", string.Join(' ', grid.Pixels.Select(Letter).Chunk(4).Select(row => new string(row))));

        var faint = Tile(Red.WithAlpha(.5f));
        // The number is ordered alpha, red, green, blue: half opacity becomes 80, full red FF.
        Assert.Equal((0x80FF0000, faint.GetPixel(0, 0)), (CXTool.ColorToUInt(faint.GetPixel(0, 0)), CXTool.UIntToColor(0x80FF0000)));
        CXTool.ConvertToNonTransparent(faint);
        Assert.Equal(SKColors.Red, faint.GetPixel(0, 0));

        static char Letter(SKColor pixel) => pixel.Alpha == 0 ? '.' : pixel == SKColors.Red ? 'r' : 'b';
    }

    [Theory]
    [InlineData(false, 256, 256)]
    [InlineData(true, 720, 1280)]
    public void A_texture_camera_draws_only_when_asked(bool fullScreen, int width, int height)
    {
        cam.Owner.Child("Upper").Stretched(bottom: 640).Add(new Fill { Color = Red });
        using var texture = cam.Owner.Add(new RenderTextureCamera { useFullScreen = fullScreen }).BuildTexture2D();
        // The window itself stays black where the red would be, so the canvas is drawn into the
        // texture alone. Its lower half remains transparent.
        Assert.Equal((width, height, SKColors.Black), (texture.Width, texture.Height, game.PixelAt(0, 100)));
        Assert.Equal((SKColors.Red, 0), (texture.GetPixel(width / 2, 5), texture.GetPixel(width / 2, height - 5).Alpha));
    }

    [Fact]
    public void A_recycler_hands_out_free_copies_before_it_makes_new_ones()
    {
        var recycler = new ObjectRecycler(new Template("Copy", _ => { }), 2);
        recycler.onObjectRecyclerChanged += (free, all) => Tell($"{free}/{all}");
        SceneObject[] copies = [recycler.nextFree, recycler.nextFree, recycler.nextFree];
        recycler.freeObject(copies[1]);
        Assert.Equal(copies[1], recycler.nextFree);
        recycler.freeAll();
        // Free and total after each event: two copies are handed out, a third is made because none
        // is free, then one is returned and taken again. freeAll switches the copies off without
        // raising the event, so there is no sixth entry.
        Assert.Equal(("1/2, 0/2, 0/3, 1/3, 0/3", false), (Told(), copies.Any(copy => copy.Active)));
    }

    [Fact]
    public void A_widget_is_made_from_the_template_of_its_handler_s_name()
    {
        Assert.Null(Widget.Create<ScoreBarHandler>());
        Assert.Contains("No ScoreBar ", Assert.Single(game.TakeErrors()), StringComparison.Ordinal);
        // The name is that of the class without "Handler". The template is placed at 3, 3 to show
        // that a widget is moved to zero, and two calls must give two objects.
        Resources.Define("widgets/ScoreBar", new Template("ScoreBar", root => root.At(3, 3).Add<ScoreBarHandler>()));
        var (one, other) = (Widget.Create<ScoreBarHandler>()!, Widget.Create<ScoreBarHandler>()!);
        Assert.Equal(("Stage/ScoreBar", Vector3.Zero, false), (one.Owner.Path, one.Owner.Position, one == other));
    }

    [Theory]
    [InlineData("""{"uScenes":[{"name":"Main","scenes":["A"],"popups":["P","Q"]}]}""", "Main A Q")]
    [InlineData(null, "SceneGraph.txt is not exist")]
    [InlineData("{\n\"uScenes\": oh}", " on Line:2  Col:")]
    public void The_scene_graph_is_read_or_its_fault_is_told(string? text, string outcome)
    {
        // A null entry makes the file absent, which is another case than a text that cannot be
        // parsed.
        game.Host.ResourceOverrides["SceneGraph.txt"] = text == null ? null : Encoding.UTF8.GetBytes(text);
        var main = SceneGraph.Get?.uScenes[0];
        // Without a graph there must be exactly one error, since Single throws on none or several.
        string read = main == null ? game.TakeErrors().Single() : $"{main.name} {main.scenes[0]} {main.popups[1]}";
        Assert.Contains(outcome, read, StringComparison.Ordinal);
    }

    private static SKBitmap Tile(Color color) => CXTool.CreateDummyTexture(8, 8, color);

    private sealed class ScoreBarHandler : Component;
}
