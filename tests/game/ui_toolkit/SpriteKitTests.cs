/*
 * Exercises the sprite, button and scrolling components on a bare page, with pointer and finger
 * input sent through its host. The helpers at the end build components from square sprites of
 * known size, so that meshes, positions and colours can be worked out by hand. Components are
 * given a frame to start before they are pressed. Callbacks and messages land in the shared list
 * heard, whose order is part of what is checked. Waits let fades, tweens and delayed clicks run
 * out before the result is read.
 */
using Lexiglade.SpriteKit;
using Lexiglade.Tests.Look;
using Lexiglade.UiFramework;
using Lexiglade.UiToolkit;

namespace Lexiglade.Tests.UiToolkit;

public sealed class SpriteKitTests : IDisposable
{
    private static readonly Vector2 Middle = new(360, 640), Aside = new(100, 100);

    private readonly BarePage bare = new();
    private readonly List<string> heard = [];

    public void Dispose() => bare.Dispose();

    /// <summary>
    /// Borders are a third of a frame of 30, so 10 each, and a tile is 10 too. Width 55 leaves 35
    /// between the borders: three whole tiles and one of 5, which with the borders makes 6 columns
    /// by 3 rows, 18 quads. IsFit rounds the 35 up to 40, giving 60. At 12 wide only the two border
    /// columns remain, by 4 rows: 8 quads.
    /// </summary>
    [Theory]
    [InlineData(55, 30, false, 18, 55)]
    [InlineData(55, 30, true, 18, 60)]
    [InlineData(30, 30, false, 9, 30)]
    [InlineData(12, 40, false, 8, 12)] // no room between the borders
    public void Tiles_fill_the_size_that_was_asked_for(float width, float height, bool fit, int quads, float built)
    {
        var sprite = Tiled(new Vector2(width, height));
        sprite.IsFit = fit;
        Assert.Equal((4 * quads, 6 * quads), (sprite.Mesh.Vertices.Length, sprite.Mesh.Triangles.Length));
        Assert.Equal(4 * quads - 1, sprite.Mesh.Triangles.Max());
        Near(new Vector2(built, height) / 2, sprite.Mesh.Bounds.Max);

        var mesh = sprite.Mesh;
        // Setting the value it already has must not build a new mesh. Untiled, the nine parts
        // share a grid of 4 by 4 vertices, hence the 16 below.
        sprite.IsTiled = true;
        Assert.Same(mesh, sprite.Mesh);
        (sprite.IsTiled, sprite.Anchor) = (false, Anchors.TopRight);
        Assert.Equal(16, sprite.Mesh.Vertices.Length);
        Near(Vector2.Zero, sprite.Mesh.Bounds.Max);
    }

    /// <summary>
    /// Quad 7, vertices 28 to 31, is the cut tile of the lower edge. Half its width is left, so u
    /// stops halfway through the middle third: 1/3 + 1/6 = 1/2. A turned sprite has u and v
    /// exchanged.
    /// </summary>
    [Theory]
    [InlineData(false, .5f, 1 / 3f)]
    [InlineData(true, 1 / 3f, .5f)]
    public void The_last_tile_of_an_edge_is_cut_short_with_its_texture(bool turned, float u, float v)
    {
        var mesh = Tiled(new Vector2(55, 30), turned).Mesh;
        Near(new Vector2(12.5f, -15), mesh.Vertices[28].XY());
        Near(new Vector2(17.5f, -5), mesh.Vertices[31].XY());
        Near(new Vector2(u, v), mesh.Uvs[31]);
    }

    [Fact]
    public void An_expanded_sprite_keeps_its_borders_and_its_part_of_the_picture()
    {
        var sprite = Plain();
        sprite.Owner.Scale = new Vector2(-2, 1);
        var expand = sprite.Owner.Add(new SprySpriteExpand { uvRate = new Rect(.5f, 0, .5f, 1) });
        bare.Game.Step();
        expand.Commit();
        // Vertex 5 is the inner corner at the lower left. The border of 10 is divided by the size
        // of the scale, its sign ignored: -50 + 10 / 2 = -45 across, but -50 + 10 = -40 in height.
        // In the picture the tenth is taken within uvRate: .5 + .1 * .5 = .55.
        Near(new Vector2(-45, -40), sprite.Mesh.Vertices[5].XY());
        Near(new Vector2(.55f, .1f), sprite.Mesh.Uvs[5]);
    }

    /// <summary>
    /// A full value is 10, so 2.5 keeps a quarter: the right edge moves from 50 to -50 + 25 = -25
    /// and u ends at .25. Values of 12 and -1 are held to full and empty. Vertex 3 is the upper
    /// right corner, which moves whichever way the sprite is cut.
    /// </summary>
    [Theory]
    [InlineData(false, false, 2.5f, -25, 50, .25f, 1)]
    [InlineData(false, true, 2.5f, -25, 50, 1, .25f)]
    [InlineData(true, false, 2.5f, 50, -25, 1, .25f)]
    [InlineData(false, false, 12, 50, 50, 1, 1)]
    [InlineData(false, false, -1, -50, 50, 0, 1)]
    public void Progress_cuts_sprite_and_picture_alike(bool upwards, bool turned, float value, float x, float y, float u, float v)
    {
        var sprite = Plain(turned);
        sprite.Owner.Add(new SprySpriteProgress { value = value, eStyle = (SprySpriteProgress.eSTYLE)(upwards ? 1 : 0) });
        bare.Game.Step();
        Near(new Vector2(x, y), sprite.Mesh.Vertices[3].XY());
        Near(new Vector2(u, v), sprite.Mesh.Uvs[3]);
    }

    [Fact]
    public void A_button_follows_the_pointer_off_and_on_and_clicks_only_over_itself()
    {
        var button = Button();
        button.ButtonAutoFireEvent += _ => heard.Add("fire");
        button.targetScale = 1;
        bare.Host.Press(Middle);
        bare.Host.Move(Aside);
        bare.Host.Move(Middle);
        bare.Host.Release();
        // Leaving the button gives up without a click, and coming back presses it again, fire
        // included. On release the message Go comes before the up and click events.
        Assert.Equal("down fire up down fire Go up click", string.Join(' ', heard));
        Assert.Equal(2, button.Owner.Get<SprySprite>()!.SpriteId);

        heard.Clear();
        // This tap comes while the button still shows its click and adds nothing to heard. The
        // three entries checked below are the swipe's, which ends off the button and so does not
        // click.
        bare.Host.Tap(Middle);
        bare.Game.Wait(.4);
        Assert.Equal(0, button.Owner.Get<SprySprite>()!.SpriteId);
        bare.Host.Swipe(Middle, Aside, 0);
        Assert.Equal("down fire up", string.Join(' ', heard));
    }

    [Fact]
    public void A_second_finger_presses_a_button_of_its_own()
    {
        Button();
        // The first pointer rests on empty page, so the button has to follow finger 3 by its id,
        // and lifting finger 4 must not release it.
        bare.Host.Press(Aside);
        bare.Host.Send(InputEvent.FingerDown(3, Middle), InputEvent.FingerDown(4, Aside));
        bare.Game.Wait(.1);
        bare.Host.Send(InputEvent.FingerUp(4));
        Assert.Equal("down", string.Join(' ', heard));

        // Leaving the button and lifting the finger came between two frames, and still it is no click.
        bare.Host.Send(InputEvent.FingerMove(3, Aside), InputEvent.FingerUp(3));
        bare.Game.Wait(.1);
        Assert.Equal("down up", string.Join(' ', heard));

        bare.Host.Send(InputEvent.FingerDown(3, Middle), InputEvent.FingerUp(3));
        bare.Game.Wait(.2);
        Assert.Equal("down up down Go up click", string.Join(' ', heard));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_button_behind_a_collider_or_a_veil_does_not_react(bool collider)
    {
        var button = Button();
        var cover = bare.Page.Child("Cover").Sized(300, 300);
        // Depth -1 puts the cover in front. Both kinds stop the tap, but only a collider also
        // hides the button from HitTest; HitTestAll lists it in either case.
        cover.Add<Component>(collider ? new BoxCollider() : new HitArea()).Owner.Depth = -1;
        bare.Host.Tap(Middle);
        bare.Game.Wait(.2);
        Assert.Empty(heard);
        Assert.Equal(collider ? null : button, SpryButton.HitTest(Middle));
        Assert.Equal([button], SpryButton.HitTestAll(Middle));

        cover.Destroy();
        bare.Host.Tap(Middle);
        bare.Game.Wait(.2);
        Assert.Contains("click", heard);
    }

    [Fact]
    public void A_button_that_is_switched_off_while_held_gets_its_scale_back()
    {
        // The scale becomes 2 after the button has run its first frame, so a resting scale noted
        // at that frame would bring back the wrong size.
        var thing = Button().Owner.Scaled(2);
        bare.Host.Press(Middle);
        bare.Game.Wait(.1);
        Near(new Vector2(1.9f), thing.Scale);
        thing.Active = false;
        Assert.Equal(new Vector2(2), thing.Scale);
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void A_swapped_sprite_returns_on_leaving_or_only_on_release(bool onRelease, int afterLeaving)
    {
        var sprite = Plain();
        var swap = new SpryUISpriteButton { uiItem = sprite.Owner.Add<SpryUIItem>(), buttonUpSprite = "up", buttonDownSprite = "down" };
        swap.InternalSetUseOnReleaseInsteadOfOnUp(onRelease);
        sprite.Owner.Add(swap);
        bare.Game.Step();
        bare.Host.Press(Middle);
        Assert.Equal(1, sprite.SpriteId);
        bare.Host.Move(Aside);
        Assert.Equal(afterLeaving, sprite.SpriteId);
        bare.Host.Release();
        Assert.Equal(0, sprite.SpriteId);
    }

    [Theory]
    [InlineData(true, .5f)]
    [InlineData(false, 1)]
    public void A_held_control_is_tinted_in_proportion(bool children, float red)
    {
        var (sprite, colour) = (Plain(), new Color(1, 0, 0));
        var label = sprite.Owner.Child("Label").Add(new SpryTextMesh { Color = colour, color2 = colour, useGradient = true });
        sprite.Owner.Add<SpryUIItem>();
        sprite.Owner.Add(new SpryUIColorUpDown { downColor = Color.Grey, isChildTween = children });
        bare.Game.Step();
        bare.Host.Press(Middle);
        bare.Game.Wait(.3);
        // The sprite takes downColor itself, while a child is multiplied by it: red 1 * .5 = .5 in
        // both gradient colours. Without isChildTween the child keeps its red.
        Assert.Equal((Color.Grey, colour with { R = red }, colour with { R = red }), (sprite.Color, label.Color, label.color2));
        bare.Host.Release();
        bare.Game.Wait(.3);
        Assert.Equal((Color.White, colour, colour), (sprite.Color, label.Color, label.color2));
    }

    [Fact]
    public void A_change_of_theme_colours_the_main_object_at_once_and_is_what_a_press_returns_to()
    {
        var (sprite, theme) = (Plain(), new Color(0, 0, 1));
        var label = sprite.Owner.Child("Label").Add<Text>();
        sprite.Owner.Add<SpryUIItem>();
        var tint = sprite.Owner.Add(new SpryUIColorUpDown { downColor = Color.Grey, isChildTween = true });
        bare.Game.Step();
        (tint.UpColor, label.Color) = (theme, new Color(0, 1, 0));
        sprite.Owner.Send("OnChangeTheme");
        Assert.Equal(theme, sprite.Color);
        bare.Host.Press(Middle);
        bare.Game.Wait(.3);
        // The label's new green is halved, 1 * .5 = .5, although the theme colour has no green in
        // it: a child's tint comes from its own colour and downColor, not from UpColor.
        Assert.Equal((Color.Grey, new Color(0, .5f, 0)), (sprite.Color, label.Color));
        bare.Host.Release();
        bare.Game.Wait(.3);
        Assert.Equal((theme, new Color(0, 1, 0)), (sprite.Color, label.Color));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_control_that_is_hidden_while_held_comes_back_at_rest(bool itemFirst)
    {
        var sprite = Plain();
        List<Component> parts =
            [new SpryUIColorUpDown { downColor = Color.Grey }, new SpryUISpriteButton { buttonUpSprite = "up", buttonDownSprite = "down" }];
        // Index 0 puts the item before the two parts that depend on it, 2 after them. The owner is
        // inactive meanwhile, so all three are in place before it is switched on, and they must
        // find each other in either order.
        parts.Insert(itemFirst ? 0 : 2, new SpryUIItem());
        sprite.Owner.Active = false;
        parts.ForEach(part => sprite.Owner.Add(part));
        sprite.Owner.Active = true;
        bare.Game.Step();
        bare.Host.Press(Middle);
        bare.Game.Wait(.3);
        Assert.Equal((Color.Grey, 1), (sprite.Color, sprite.SpriteId));
        sprite.Owner.Active = false;
        // The object is hidden when the release comes, so colour and sprite have to be put back by
        // hiding or showing it.
        bare.Host.Release();
        sprite.Owner.Active = true;
        bare.Game.Wait(.3);
        Assert.Equal((Color.White, 0), (sprite.Color, sprite.SpriteId));
    }

    [Fact]
    public void A_bound_text_is_rebuilt_only_when_it_changes()
    {
        var mesh = bare.Page.Add<SpryTextMesh>();
        var wrap = new SpryTextWrap<int>(mesh, 7);
        wrap.SetCustomConverter(value => $"{value / 1000}k");
        // 7 is the value already held, so the new converter does not touch the text, which stays
        // "7" instead of "0k".
        wrap.Value = 7;
        Assert.Equal("7", mesh.Value);
        wrap.Value = 1000;
        Assert.Equal("1k", mesh.Value);
        (mesh.Value, wrap.Value) = ("untouched", 1001);
        // 1001 also converts to "1k", the text last written, so the mesh is left alone and keeps
        // what was put there directly. The number itself is still stored.
        Assert.Equal(("untouched", 1001), (mesh.Value, wrap.Value));
    }

    /// <summary>
    /// On a page 720 wide, 108 is 15 percent and too short for a slow drag, but 40 in .1 s is a
    /// flick and turns the page. The last row flicks towards a page before the first, so nothing
    /// turns.
    /// </summary>
    [Theory]
    [InlineData(-108, .5, 0)]
    [InlineData(-200, .5, 1)]
    [InlineData(-40, .1, 1)]
    [InlineData(200, .1, 0)]
    public void A_drag_or_a_flick_turns_one_page_or_none(float way, double seconds, int page)
    {
        var (pager, area) = Pager(recycled: false);
        bare.Host.Swipe(Middle, Middle + new Vector2(way, 0), seconds);
        Assert.Equal(page, pager.PageIndex);
        bare.Game.Wait(1);
        Assert.Equal(page / 3f, area.Value, .001f);
        Assert.Equal(page == 1, heard.Contains("changed Page1") && heard[^1] == "left 0" && pager.customPages[2].Active);
    }

    [Fact]
    public void A_drag_over_several_pages_settles_at_once_and_says_so()
    {
        var (pager, area) = Pager(recycled: false, gap: 200);
        // 430 to the left over pages 200 apart is a little more than two pages, so it lands on
        // Page2 without announcing Page1. Starting 90 right of the middle keeps the whole path, x
        // 450 to 20, on the screen.
        bare.Host.Swipe(Middle + new Vector2(90, 0), Middle - new Vector2(340, 0), .5);
        bare.Game.Step();
        Assert.Equal((2, false), (pager.PageIndex, pager.IsTweening));
        Assert.Equal(2 / 3f, area.Value, .001f);
        Assert.Equal(["changed Page2", "left 0"], heard);

        pager.GoToPrevPage();
        bare.Game.Wait(1);
        // The number after "left" is the page that was departed from: 2 here, 0 above.
        Assert.Equal("left 2", heard[^1]);
    }

    [Theory]
    [InlineData(false, false, "Can't find 'SpryUIScrollableArea' component.")]
    [InlineData(true, false, "Can't find 'BoxCollider' component.")]
    [InlineData(true, true, "Event Listener must inherit 'IScrollLevel'")]
    public void A_pager_that_lacks_something_says_so_and_stays_empty(bool area, bool collider, string warning)
    {
        var thing = bare.Page.Child("Pager").Sized(720, 400);
        if (area)
            thing.Add(new SpryUIScrollableArea(horizontal: true));
        if (collider)
            thing.Add<BoxCollider>();

        var pager = thing.Add(new SpryUIScrollPage { useLevelPackage = true, eventListener = bare.Page, customPages = [thing.Child("A")] });
        pager.GoToNextPage();
        Assert.Equal(0, pager.PageCount);
        Assert.Contains(bare.Game.TakeLog(), line => line.Text == warning);
    }

    [Fact]
    public void Three_pages_are_recycled_with_their_levels()
    {
        var (pager, area) = Pager(recycled: true);
        pager.PageCount = 10;
        pager.ChangePage(5, withAnimation: false, 0);
        var pages = area.ContentContainer.Children;
        Assert.Equal(["Page4", "Page5", "Page6"], pages.Select(page => page.Name));
        Near(Middle, HeadlessHost.CenterOf(pages[1]));
        // Two by two cells make four levels a page, so page 5 holds 20 to 23, and Listener
        // switches the odd ones off. Cells of 100 with a margin of 10 have their centres 55 from
        // the middle.
        Assert.Equal(["20", "22"], pages[1].Children.Where(cell => cell.Active).Select(cell => cell.Name));
        Near(new Vector2(-55, 55), pages[1].Children[0].AnchoredPosition);

        // Page 5 would still exist among 8, yet a new count starts over, and the recycled cells
        // hold the levels of the first page.
        pager.PageCount = 8;
        Assert.Equal(["0", "2"], pages[1].Children.Where(cell => cell.Active).Select(cell => cell.Name));
    }

    [Fact]
    public void The_bar_is_squeezed_past_an_end_and_each_fade_ends_the_other()
    {
        var area = bare.Page.Child("List").Sized(720, 400).Add(new SpryUIScrollableArea { AutoScrollBar = true });
        var (bar, center) = (area.ScrollBar!, area.Owner.FindBelow("Center")!);
        // A view of 400 on 40,000 of content would get a bar of about 4, so 38 is the least length
        // and not a proportion.
        area.ContentLength = 40_000;
        Assert.Equal(38, center.Size.Y, .01f);
        area.ContentLength = 800;
        float top = center.WorldRect.Top;
        bar.RawValue = -.05f;
        Assert.Equal(190 - 10, center.Size.Y, .01f);
        Assert.Equal(top, center.WorldRect.Top, .001f);
        Assert.Equal(3.6f - 2 * bar.SCROLLBAR_WIDTH, center.Position.X, .001f);

        bare.Host.Swipe(Middle, Middle + new Vector2(0, 60));
        // The swipe has only just ended, so showing has to win over a fade out that its release
        // may have begun.
        bar.AnimateShow();
        bare.Game.Wait(1);
        Assert.Equal(.5f, bar.matColor.A);
        bar.AnimateHide();
        bare.Game.Wait(.7);
        Assert.Equal(0, bar.matColor.A);
    }

    [Fact]
    public void The_bar_of_a_list_that_is_hidden_in_mid_swipe_fades_out()
    {
        var area = bare.Page.Child("List").Sized(720, 400).Add(new SpryUIScrollableArea { AutoScrollBar = true });
        area.ContentLength = 800;
        bare.Game.Step();
        bare.Host.Press(Middle);
        bare.Host.Move(Middle + new Vector2(0, 60));
        bare.Game.Wait(.3);
        Assert.Equal(.5f, area.ScrollBar!.matColor.A);
        area.Owner.Active = false;
        bare.Host.Release();
        area.Owner.Active = true;
        bare.Game.Wait(.7);
        Assert.Equal(0, area.ScrollBar.matColor.A);
    }

    private static void Near(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < .01f, $"{actual} is not {expected}.");

    /// <summary>
    /// Corners run lower left, lower right, upper left, upper right, and the tests pick vertices by
    /// that order. A turned square has u and v swapped, so a cut across it must change v instead of
    /// u.
    /// </summary>
    private static SprySpriteDefinition Square(string name, float side, bool turned)
    {
        Vector2[] corners = [new(0, 0), new(1, 0), new(0, 1), new(1, 1)];
        var quad = new MeshData(
            [.. corners.Select(at => ((at - Anchors.Center) * side).WithZ())],
            [.. corners.Select(at => turned ? new Vector2(at.Y, at.X) : at)],
            [0, 3, 1, 2, 3, 0]);
        return new SprySpriteDefinition(name, quad, Vector2.One, new Vector2(side), FlipMode: turned ? 1 : 0);
    }

    /// <summary>
    /// The order gives the sprite ids that the tests compare: up 0, down 1, clicked 2.
    /// </summary>
    private SprySprite Plain(bool turned = false) => bare.Page.Child("Sprite")
        .Add(new SprySprite(new(Square("up", 100, turned), Square("down", 100, turned), Square("clicked", 100, turned))));

    private SprySlicedSprite Tiled(Vector2 size, bool turned = false) => bare.Page.Child("Tiles")
        .Add(new SprySlicedSprite(new(Square("frame", 30, turned)))
        {
            IsTiled = true, Dimensions = size, BorderBottomLeft = new(1 / 3f), BorderTopRight = new(1 / 3f),
        });

    /// <summary>
    /// The target's message and the events write to the same list, so their order can be compared.
    /// The frame stepped at the end lets the button start before it is pressed.
    /// </summary>
    private SpryButton Button()
    {
        var button = Plain().Owner.Add(new SpryButton
        {
            ButtonUpSprite = "up", ButtonDownSprite = "down", ButtonPressedSprite = "clicked",
            targetObject = bare.Page.Add(new Listener(heard)).Owner, messageName = "Go",
        });
        button.ButtonDownEvent += _ => heard.Add("down");
        button.ButtonUpEvent += _ => heard.Add("up");
        button.ButtonPressedEvent += _ => heard.Add("click");
        bare.Game.Step();
        return button;
    }

    /// <summary>
    /// The flag recycled chooses between four pages handed in and one level template filled through
    /// Listener. The pager renames the pages made here as "Own", which is why tests hear "Page1". A
    /// gap of 0 makes a page as long as the screen.
    /// </summary>
    private (SpryUIScrollPage, SpryUIScrollableArea) Pager(bool recycled, float gap = 0)
    {
        var area = bare.Page.Child("Pager").Sized(720, 400).Add(new SpryUIScrollableArea(horizontal: true));
        var pager = area.Owner.Add<BoxCollider>().Owner.Add(new SpryUIScrollPage
        {
            designInEditor = !recycled, useLevelPackage = recycled, eventListener = bare.Page.Add(new Listener(heard)).Owner,
            customPages = [.. Enumerable.Range(0, 4).Select(_ => bare.Page.Child("Own"))],
            levelPrefab = new Template("Level", _ => { }),
            packageWidth = 2, packageHeight = 2, levelSize = new(100), packageMargin = new(10),
            pageLengthIsScreen = gap == 0, PageGap = gap,
        });
        bare.Game.Step();
        return (pager, area);
    }

    private sealed class Listener(List<string> heard) : Component, IScrollLevel
    {
        public void Go(SceneObject button) => heard.Add("Go");
        public void OnCompleteSwipe(int left) => heard.Add($"left {left}");
        public void OnChangedPage(SpryUIScrollPage scrollPage, SceneObject page, int pageIndex) => heard.Add($"changed {page.Name}");
        public void OnUpdatePage(SpryUIScrollPage scrollPage, SceneObject page, int pageIndex) { }

        public void OnUpdateLevel(SpryUIScrollPage scrollPage, SceneObject level, int pageIndex, int levelIndex, out bool enable) =>
            (level.Name, enable) = ($"{levelIndex}", levelIndex % 2 == 0);
    }
}
