/*
 * Checks the life of scene objects and their components: when hooks run, in which order, and what
 * is left after destroying, moving or changing scenes. Probes write "name hook" into the diary,
 * and tests clear it once the setup lines are of no interest. Created and enabled come inside the
 * call that adds or shows an object, while first frame and update need a step of the host. Some
 * tests also check that the host logged no error, or just the one expected.
 */
namespace Lexiglade.Engine.Tests;

public sealed class ObjectTests : IDisposable
{
    private readonly HeadlessHost host = new HeadlessHost().Start();
    private readonly List<string> diary = [];

    public void Dispose() => host.Dispose();

    /// <summary>
    /// Copies the lines before clearing, so the next check sees only what came since.
    /// </summary>
    private string[] TakeDiary()
    {
        string[] lines = [.. diary];
        diary.Clear();
        return lines;
    }

    [Fact]
    public void A_manager_finds_its_tree_whole_and_the_pages_it_hides_are_created_at_first_show()
    {
        var manager = SceneObject.Build("manager", null, root =>
        {
            // The hook runs after the whole tree is built, so it can find the shop and hide it
            // before the shop's own hooks are due. These then wait until it is first shown.
            root.Add(new Probe { Diary = diary, Created = () => root.Find("pages/shop")!.Active = false });
            root.Child("pages", pages =>
            {
                pages.Child("home").Add(new Probe { Diary = diary });
                pages.Child("shop").Add(new Probe { Diary = diary });
            });
            // Still inside the build: no hook has run yet, although three probes have been added.
            Assert.Empty(diary);
        });
        Assert.Equal(["manager created", "manager enabled", "home created", "home enabled"], TakeDiary());

        manager.Find("pages/shop")!.Active = true;
        Assert.Equal(["shop created", "shop enabled"], TakeDiary());
        Assert.Empty(host.LogLines);
    }

    [Fact]
    public void Updates_keep_their_order_after_all_first_frames_and_an_error_ends_only_one()
    {
        SceneObject.Create("late").Add(new Probe { Diary = diary, Order = 5 });
        SceneObject.Create("broken").Add(new Probe { Diary = diary, Update = () => throw new InvalidOperationException("oops") });
        SceneObject.Create("early").Add(new Probe { Diary = diary, Order = -5 });
        // Drops the created and enabled lines, which came as the probes were added.
        diary.Clear();
        host.Step();
        // First frames follow the order of creation, updates the Order value. The broken probe
        // notes its update before it throws, and late still gets its turn.
        Assert.Equal(["late first", "broken first", "early first", "early update", "broken update", "late update"], diary);
        Assert.Contains("oops", Assert.Single(host.LogLines).Text);
    }

    [Fact]
    public void Switching_off_and_on_within_a_frame_does_not_double_the_updates()
    {
        var thing = SceneObject.Create("thing");
        thing.Add(new Probe { Diary = diary });
        host.Step();
        // Off and on before the next step: a second entry in the update list would give four lines
        // over two steps instead of two.
        thing.Active = false;
        thing.Active = true;
        diary.Clear();
        host.Step(2);
        Assert.Equal(["thing update", "thing update"], diary);
    }

    [Fact]
    public void What_a_created_hook_moves_out_of_its_tree_comes_alive_all_the_same()
    {
        var front = SceneObject.Create("front");
        SceneObject.Build("page", null, page =>
        {
            var hand = page.Child("hand").Add(new Probe { Diary = diary }).Owner;
            // Runs before the hand's own hooks and takes it out of the tree being brought to life.
            // The hand must still get created and enabled, once each.
            page.Add(new Probe { Created = () => hand.SetParent(front) });
        });
        Assert.Equal(["hand created", "hand enabled"], diary);
    }

    [Fact]
    public void A_created_hook_runs_to_its_end_before_its_component_is_enabled()
    {
        var thing = SceneObject.Create("thing");
        // Switches its own object off and on inside the created hook. Enabled must wait for the
        // hook's end, as it may rely on fields filled there, and the switching itself is not told.
        void Blink()
        {
            thing.Active = false;
            thing.Active = true;
            diary.Add("fields filled");
        }

        thing.Add(new Probe { Diary = diary, Created = Blink });
        Assert.Equal(["thing created", "fields filled", "thing enabled"], diary);
    }

    [Fact]
    public void What_is_shown_late_in_a_frame_has_its_first_frame_before_the_picture_and_hears_news_once()
    {
        async Task Show()
        {
            await Wait.EndOfFrame;
            // Created after the updates of this frame, so it gets its first frame but no update.
            // The pause is raised from within that first frame and must reach the new probe
            // exactly once.
            SceneObject.Create("thing").Add(new Probe { Diary = diary, FirstFrame = () => host.Run.Pause(true) });
        }

        Show().Forget();
        host.Step();
        Assert.Equal(["thing created", "thing enabled", "thing first", "thing paused"], diary);
    }

    [Fact]
    public void A_layout_that_fails_leaves_nothing_behind()
    {
        // The exception goes on to the caller, and the half-built popup is removed, inactive
        // objects included.
        Assert.Throws<FormatException>(() => SceneObject.Build("popup", null, popup => throw new FormatException()));
        Assert.Empty(SceneObject.Everything(includeInactive: true));
    }

    [Fact]
    public void A_scene_asked_for_while_another_is_built_takes_its_place()
    {
        // Loads Main from within its own building. Only Main may remain in the end, with no trace
        // of Detour.
        Scenes.Define("Detour", _ => Scenes.Load("Main"));
        Scenes.Define("Main");
        Scenes.Load("Detour");
        host.Step(2);
        Assert.Equal("Main", Assert.Single(SceneObject.Everything(includeInactive: true)).Name);
    }

    [Fact]
    public void A_destroyed_object_is_gone_inside_the_call_and_harmless_afterwards()
    {
        var parent = SceneObject.Create("parent");
        var probe = parent.Child("child").Add(new Probe { Diary = diary });
        diary.Clear();
        parent.Destroy();
        // Both hooks have run when Destroy returns, without a step, and the child goes with its
        // parent.
        Assert.Equal(["child disabled", "child destroyed"], TakeDiary());
        Assert.False(probe.Exists() || probe.Owner.Exists());
        Assert.Empty(SceneObject.Everything(includeInactive: true));

        // All of these act on destroyed objects and must do nothing: no hook runs, not even for a
        // probe added to a new child, and no error is logged.
        probe.Owner.Active = false;
        probe.Owner.Active = true;
        probe.Owner.SetParent(SceneObject.Create("other"));
        probe.Owner.Child("late").Add(new Probe { Diary = diary });
        parent.Destroy();
        host.Step();
        Assert.Empty(diary);
        Assert.Empty(host.LogLines);
    }

    [Fact]
    public void A_coin_keeps_its_place_from_the_world_into_a_turned_canvas()
    {
        var bar = Canvas.Create("canvas").Owner.Child("bar").Sized(200, 60).Anchored(Anchors.TopRight).At(-20, -10);
        // 100 canvas units make one world unit. The bar hangs by its upper right corner at 360 -
        // 20 and 640 - 10, so its middle is at 240, 600, which is 2.4, 6 in the world.
        Assert.Equal(0, Vector2.Distance(new(2.4f, 6), bar.WorldRect.Center), .0001);

        bar.Rotation = 90;
        var coin = SceneObject.Create("coin").At(1, -2);
        // Keeping the place means changing the local values: -90 undoes the bar's turn, and a
        // scale of 100 undoes the canvas's.
        coin.SetParent(bar, keepPlace: true);
        Assert.Equal(0, Vector2.Distance(new(1, -2), coin.Position.XY()), .0001);
        Assert.Equal((-90, 100), (coin.Rotation, MathF.Round(coin.Scale.X)));

        // Without keepPlace the local values stay as they are, so the -90 now becomes the rotation
        // in the world.
        coin.SetParent(null);
        Assert.Equal(-90, coin.WorldRotation);
    }

    [Fact]
    public void Stretched_rectangles_are_right_while_inactive()
    {
        var page = SceneObject.Create("page").Sized(400, 200);
        page.Active = false;
        var inner = page.Child("inner").Stretched(left: 10, top: 20, right: 30, bottom: 40);
        // Resized while inactive, and no step follows, so the rectangle must be worked out when
        // asked for. From -300 to 300 less 10 and 30 gives -290 to 270; from -150 to 150 less 40
        // below and 20 above gives -110 to 130.
        page.Size = new Vector2(600, 300);
        Assert.Equal(Rect.Between(new(-290, -110), new(270, 130)), inner.WorldRect);
    }

    [Fact]
    public void A_held_scene_waits_unseen_and_then_replaces_all_but_the_survivors()
    {
        Scenes.Define("Loading", scene => scene.Child("keeper").KeepAcrossScenes(), scene => scene.Add(new Probe { Diary = diary }));
        Scenes.Define("Main", scene => scene.Add(new Probe { Diary = diary }), scene => scene.Child("page"));
        Scenes.Load("Loading");
        // Load only asks for the scene; it is there after the next step.
        Assert.Null(Scenes.Current);
        host.Step();

        // While held, the load stops at .9, and nothing of the new scene can be found.
        var load = Scenes.LoadLater("Main", held: true);
        host.Wait(1);
        Assert.Equal(.9f, load.Progress);
        Assert.Null(SceneObject.FindAnywhere("page"));

        diary.Clear();
        load.Held = false;
        host.Step();
        // The old scene is gone before the new one's hooks run, all in the one step after the hold
        // ends.
        Assert.Equal(["Loading disabled", "Loading destroyed", "Main created", "Main enabled", "Main first", "Main update"], diary);
        // The keeper was made as a child of Loading but outlives it and now stands at the root, as
        // its path shows.
        Assert.Equal(["keeper", "Main", "Main/page"], SceneObject.Everything().Select(each => each.Path));
        Assert.True(load.Finished.IsCompleted);
    }
}
