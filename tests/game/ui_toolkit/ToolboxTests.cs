/*
 * Tests small helpers that have little to do with each other: random numbers, dated features and
 * rewards, meshes from blocks and lines, gestures and keys, screen anchors, unit conversion,
 * sprite lookup and drawing order. Where a helper needs a clock, a log, a screen or stored
 * preferences, the test opens a BarePage or a Game first and disposes it at the end. Several
 * helpers keep static state, so a test sets the fields it relies on before it asks.
 */
using Corvella;
using CXCommon;
using Lexiglade.Device;
using Lexiglade.Tests.Look;
using Lexiglade.UiToolkit;
using Q7RModule.CXConsent;
using Q7RModule.Utility;
using SkiaSharp;
using Metrics = Q7RModule.Spryroot.CXTool;

namespace Lexiglade.Tests.UiToolkit;

public class ToolboxTests
{
    [Fact]
    public void The_generators_share_one_sequence_and_differ_on_an_empty_range()
    {
        using var bare = new BarePage();
        var random = new MSRandom(1);
        // Seed 1 gives 41, 18467, 6334, 26500. A limit of 0 leaves the draw whole, and the empty
        // range 5 to 5 returns 5 yet uses up the third number. The other MSRandom adds its draw
        // instead: 5 + 41 = 46.
        Assert.Equal([41, 18467, 5, 26500], [random.Next(), random.Next(0), random.Next(5, 5), (int)random.RandomTable()]);
        Assert.Equal(46, new Tessel.MSRandom(1).Next(5, 5));
        CXTool.Seed = 1;
        // Here an empty range takes no draw, so 41 is still to come; after it 18467 mod 100 + 10 =
        // 77.
        Assert.Equal([7, 41, 77], [CXTool.Rand(7, 7), CXTool.Rand(0, 100), CXTool.Rand(10, 110)]);

        List<int> visited = [];
        CXTool.ExecuteForEachRandomIndex(3, 5, index => { visited.Add(index); return true; });
        Assert.Equal([3, 4, 5], visited.Order());
        // Both ends belong to the range, and returning false ends the walk, so one more index
        // joins the three.
        CXTool.ExecuteForEachRandomIndex(3, 5, index => { visited.Add(index); return false; });
        Assert.Equal(4, visited.Count);
    }

    [Fact]
    public void A_feature_comes_at_once_to_a_new_player_and_on_a_later_day_to_an_old_one()
    {
        using var game = Game.Start(at: "2026-03-01T12:00");
        game.Until(() => Preferences.Has("installed"));
        Assert.True(IncrementalUpdate.IsActive("first", 100_000));
        game.SetClock("2026-03-05T12:00");
        Assert.True(IncrementalUpdate.IsActive("no spread", 0));

        // A spread three below the seed index makes the wait three days: first asked for on the
        // 5th, the feature stays off to the end of the 7th and comes on at midnight.
        int days = IncrementalUpdate.GetSeedIdx(0) - 3;
        Assert.False(IncrementalUpdate.IsActive("later", days));
        game.SetClock("2026-03-07T23:59");
        Assert.False(IncrementalUpdate.IsActive("later", days));
        game.SetClock("2026-03-08T00:00");
        Assert.True(IncrementalUpdate.IsActive("later", days));
    }

    /// <summary>
    /// Days missed count unless isProgressive is set: two rewards and a last date of 7 March lead
    /// to day 5. From 2 March the seven days are over, which gives -1, or 1 if the series repeats.
    /// Progressive counts only what was collected: 3 leads to 4, and 7 to -1. An unreadable date
    /// starts at 1.
    /// </summary>
    [Theory]
    [InlineData(false, false, 2, "2026/03/07 11:00:00", 5)]
    [InlineData(false, false, 2, "2026/03/02 11:00:00", -1)]
    [InlineData(false, true, 2, "2026/03/02 11:00:00", 1)]
    [InlineData(false, false, 0, "2026/03/09 11:00:00", 1)]
    [InlineData(false, false, 2, "damaged", 1)]
    [InlineData(true, false, 3, "2026/01/01 11:00:00", 4)]
    [InlineData(true, false, 7, "2026/03/09 11:00:00", -1)]
    public void The_older_daily_reward_counts_its_days(bool progressive, bool repeats, int collected, string last, int day)
    {
        using var bare = new BarePage();
        (DailyReward.isProgressive, DailyReward.isRepeatDailyReward) = (progressive, repeats);
        Preferences.Set("CorvellaDailyRewardDateTime", last);
        for (int each = 1; each <= collected; each++)
            Preferences.Set($"CorvellaDailyReward{each}", 1);

        Assert.Equal(day, DailyReward.GetRewardDay());
        Assert.Equal(collected > 0 && !repeats, DailyReward.HasRecivedReward(1));
        DailyReward.MarkTodayReward();
        // The date has changed since the mark, but under the timeType in force that is too soon;
        // DAY_1 is content with a new date.
        bare.Game.SetClock("2026-03-11T11:00");
        Assert.False(DailyReward.IsRewardDay());
        DailyReward.timeType = DailyReward.TIME_TYPE.DAY_1;
        Assert.True(DailyReward.IsRewardDay());
    }

    /// <summary>
    /// Blocks that touch only at a corner are one group, a gap makes two, and a ring open on one
    /// side has no hole.
    /// </summary>
    [Theory]
    [InlineData("#", 1, 0)]
    [InlineData("###|#.#|###", 1, 1)]
    [InlineData("###|#..|###", 1, 0)]
    [InlineData("#.|.#", 1, 0)]
    [InlineData("#.#", 2, 0)]
    [InlineData("#######|#.#.#.#|#.#.#.#", 1, 0)]
    public void Blocks_get_a_strip_for_each_group_and_each_hole(string rows, int groups, int holes)
    {
        var blocks = rows.Split('|').SelectMany((row, y) => row.Index().Where(at => at.Item == '#').Select(at => new Point(at.Index, y)));
        var mesh = CXTool.CreateBoundMeshFromBlocks([.. blocks], 1, 0, .1f, .1f, 1, LineOffset.Centered, LineOffset.Centered);
        // Vertices come in pairs across the strip, so an even index with u 0 is where a strip
        // begins; v there is 0 on a group's outline and 1 on a hole's.
        var starts = mesh.Uvs.Where((uv, at) => at % 2 == 0 && uv.X == 0).ToList();
        Assert.Equal((groups, holes), (starts.Count(uv => uv.Y == 0), starts.Count(uv => uv.Y == 1)));
        Assert.Equal(mesh.Vertices.Length - 1, mesh.Triangles.Max());
        // Column 0 reaches to -.5, and half the line width of .1 lies outside it.
        Assert.Equal(-.55f, mesh.Bounds.Left, .01f);
    }

    [Fact]
    public void Regions_are_numbered_and_printed_from_the_top_row_down()
    {
        using var bare = new BarePage();
        var (grid, labels) = (CXTool.CreateBitMapFromBlocks([new(0, 1), new(1, 0), new(2, 0)], 1, 0, 3, 2), new byte[3, 2]);
        // Without diagonals the block at (0, 1) is a region apart from the other two. Labels are
        // indexed x first, and the row of y 1 is printed before that of y 0.
        Assert.Equal(2, CXTool.ConnectedComponentLabeling(grid, labels, 3, 2, use8Way: false));
        CXTool.Print(labels);
        Assert.Equal("100\n022", bare.Game.TakeLog()[^1].Text);
        Assert.Equal([new(-1, 0), new(0, 0), new(0, 1), new(-1, 1), new(-1, 0)], CXTool.CreateEdgePointsForLabel(labels, 1)!);
    }

    [Theory]
    [InlineData(LineOffset.Centered, -1)]
    [InlineData(LineOffset.Outer, 0)]
    [InlineData(LineOffset.Inner, -2)]
    public void A_strip_lies_on_or_beside_its_line(LineOffset offset, float low)
    {
        var mesh = CXTool.CreateLineMesh([Vector3.Zero, new(2.6f, 0, 0)], 2, 2, flipY: false, closed: false, offset);
        Assert.Equal([low, low + 2, low, low + 2], mesh.Vertices.Select(corner => corner.Y));
        Assert.Equal([0, 3, 2, 0, 1, 3], mesh.Triangles);
        Assert.Equal(new Vector2(6, 1), mesh.Uvs[3]);
        Assert.Equal(6, CXTool.MakeRound([Vector3.Zero, Vector3.UnitX, new(1, 1, 0), Vector3.Zero], .1f).Count);
    }

    /// <summary>
    /// On 720 by 1280 a cell is 240 by 427, so (120, 213) is the middle of 1, and the way to (600,
    /// 1067) crosses 5 and ends in 9. A start at y 400 is near the cell's edge and does not touch
    /// 1.
    /// </summary>
    [Theory]
    [InlineData(120, 213, 1)]
    [InlineData(120, 400, 0)] // between two cells
    public void A_gesture_counts_from_the_middle_of_a_cell(float x, float y, int drawn)
    {
        using var bare = new BarePage();
        int count = 0;
        InputPatternManager.RegisterPattern("159", () => count++);
        InputPatternManager.RegisterPattern("159", () => count += 10);
        // A second action for the same pattern does not take over, and a different delegate does
        // not remove the first: the count is 1, not 10 or 0.
        InputPatternManager.UnRegisterPattern("159", () => { });
        bare.Game.Step();
        bare.Host.Swipe(new Vector2(x, y), new Vector2(600, 1067));
        Assert.Equal(drawn, count);
    }

    [Fact]
    public void The_back_key_is_debounced_and_silent_while_time_stands_still()
    {
        using var bare = new BarePage();
        int count = 0;
        SceneObject.Create("Input").Add<InputManager>();
        InputManager.onEscape += () => count++;
        // The second key comes .3 s after the first and is dropped. The last wait lets that pause
        // run out, so only the stopped clock can silence the third.
        bare.Game.Play("wait 1", "key escape", "wait .3", "key escape", "wait 1");
        Run.Clock.Scale = 0;
        bare.Game.Play("key escape");
        Assert.Equal(1, count);
    }

    /// <summary>
    /// The screen's .5625 against a design of 2:3 is .84375, the scale checked below. With left and
    /// top both set only the height is corrected, and a range ending at .5 leaves the object alone.
    /// </summary>
    [Theory]
    [InlineData(true, false, 2, 1.667f, 1)]
    [InlineData(false, true, 2, 1, 2.185f)]
    [InlineData(true, true, 2, 1, 2.185f)]
    [InlineData(true, true, .5f, 1, 1)]
    public void An_anchor_moves_its_object_for_the_real_aspect(bool left, bool top, float most, float x, float y)
    {
        using var bare = new BarePage();
        var thing = SceneObject.Create("Thing").At(1, 1);
        thing.Add(new GUIAnchor2 { anchor = new(left: left, top: top), range = new(max: most), scale = GUIAnchor2.eScaleType.HORIZON });
        Assert.Equal(0, Vector2.Distance(new Vector2(x, y), thing.AnchoredPosition), .001f);
        Assert.Equal(most == 2 ? .84375f : 1, thing.Scale.X, .001f);
    }

    /// <summary>
    /// Starting from 2, ALL multiplies by .84375 and ORTH_ALL divides by it, 2 / .84375 = 2.3704;
    /// ORTH_HORIZON does so for the height only.
    /// </summary>
    [Theory]
    [InlineData(GUIAnchor2.eScaleType.ALL, 720, 1.6875f, 1.6875f)]
    [InlineData(GUIAnchor2.eScaleType.ORTH_ALL, 720, 2.3704f, 2.3704f)]
    [InlineData(GUIAnchor2.eScaleType.ORTH_HORIZON, 720, 2, 2.3704f)]
    [InlineData(GUIAnchor2.eScaleType.ORTH_ALL, 960, 2, 2)] // wider than 2:3
    public void An_anchor_scales_its_object_by_width_or_by_height(GUIAnchor2.eScaleType type, float screenWidth, float x, float y)
    {
        using var bare = new BarePage();
        View.ScreenSize = new Vector2(screenWidth, 1280);
        var thing = SceneObject.Create("Thing").Scaled(2).Add(new GUIAnchor2 { scale = type }).Owner;
        Assert.Equal(0, Vector2.Distance(new Vector2(x, y), thing.Scale), .001f);
    }

    [Fact]
    public void Lengths_and_places_are_converted()
    {
        using var bare = new BarePage();
        Phone.Display = new DisplayMetrics(720, 1280, 100, 320);
        // At a density of 320, 320 pixels are one inch or 25.4 mm, and with 100 pixels to a unit
        // they are 3.2 world units.
        Assert.Equal(25.4f, Metrics.ConvertPixelToMillimeter(320), .001f);
        Assert.Equal(3.2f, Metrics.ConvertMillimeterToWorldLength(25.4f), .001f);

        var scaler = bare.Page.Add(new CanvasScaler { ReferenceResolution = new Vector2(720, 640) });
        // 1280 pixels over a reference height of 640 give 2, and the positions below are divided
        // by it: y 2 is 200 pixels, so 100.
        Assert.Equal(2, Metrics.GetRateUixCanvasPixel(scaler));
        Assert.Equal(new Vector3(50, 25, 5), UixConvertUtils.AdjustUixPositionToRealCanvasSize(bare.Page.Child("In"), new(100, 50, 10)));
        var converted = UixConvertUtils.ConvertToUixPosition(new(1, 2, 3), bare.Page.Get<Canvas>());
        Assert.Equal(0, Vector3.Distance(new(50, 100, 0), converted), .01f);
        Assert.Equal(Vector3.One, UixConvertUtils.ConvertToUixPosition(Vector3.One, null));
        Assert.Equal(["ConvertToUixPosition: canvas is null"], bare.Game.TakeErrors());
    }

    [Fact]
    public void The_windows_above_the_game_tell_their_scaler_how_the_screen_lies()
    {
        using var bare = new BarePage();
        Action<SceneObject>[] layouts = [SessionExpiredRootPopup.Layout, AccountDeletionRootPopup.Layout, CXConsentBehaviour.Layout];
        View.ScreenSize = new Vector2(1280, 720);
        var roots = Array.ConvertAll(layouts, layout => SceneObject.Build("Root", null, layout));
        Assert.All(roots, root => Assert.Equal(new Vector2(1136, 640), root.Get<CanvasScaler>()!.ReferenceResolution));

        // The consent windows are upright unless the screen lies on its left side.
        roots[2].Get<CXConsentBehaviour>()!.UpdateUIWithOrientation(ScreenOrientation.LandscapeRight);
        Assert.Equal(new Vector2(640, 1136), roots[2].Get<CanvasScaler>()!.ReferenceResolution);
        Array.ForEach(roots, root => root.Destroy());
    }

    [Fact]
    public void The_older_sprite_cache_asks_its_list_then_its_atlases()
    {
        using var bare = new BarePage();
        SceneObject.Create("Cache").Add(new SpriteCacheManager { sprites = [Sprites.Find("face_1")!], atlases = [new("Icons", "icon_")] });
        string[] names = ["face_1", "icon_coin", "face_2", "face_2"];
        Assert.Equal(["face_1", "icon_coin", null, null], names.Select(name => SpriteCacheManager.Instance.GetSprite(name)?.Name));
        // face_2 is in neither place, and asking twice logs twice, so a miss is not silenced the
        // second time.
        Assert.Equal(2, bare.Game.TakeLog().Count(line => line.Text == "<color=red> CANNOT FIND SPRITE: face_2</color>"));
    }

    [Fact]
    public void The_frameworks_values_round_unpack_and_print()
    {
        // 131071 is 0x1FFFF: the low word 0xFFFF is read as signed -1, and the high word is 1.
        // HIWORD stays unsigned. Round takes halves to the even number, 2.5 to 2 and -3.5 to -4.
        Assert.Equal("{X=-1,Y=1}", new Tessel.Point(131071).ToString());
        Assert.Equal(65535, Tessel.Point.HIWORD(-1));
        Assert.Equal("{Width=2, Height=-4}", Tessel.Size.Round(new Vector2(2.5f, -3.5f)).ToString());
    }

    [Fact]
    public void A_rectangles_bounds_are_in_world_units()
    {
        using var bare = new BarePage();
        // Twice 200 by 100 around (100, -200) spans -100 to 300 and -300 to -100, with 100 to a
        // world unit.
        var bounds = Tessel.TZLRectTransformEx.GetBounds(bare.Page.Child("Box").Sized(200, 100).At(100, -200).Scaled(2));
        Assert.Equal(0, Vector2.Distance(new(-1, -3), bounds.Min) + Vector2.Distance(new(3, -1), bounds.Max), .001f);
    }

    [Fact]
    public void A_texts_sorting_order_decides_what_is_seen_on_top()
    {
        using var bare = new BarePage();
        var text = SceneObject.Create("Text").Sized(600, 600).Add(new Text { Value = "I", FontSize = 400, Align = TextAlign.Center });
        text.Owner.Scaled(.01f);
        text.Color = new Color(1, 0, 0);
        SceneObject.Create("Cover").Sized(9, 9).Add(new Fill { Color = Color.Black });
        using var covered = bare.Shot();
        Tessel.TZLTextMeshEx.SetSortingOrder(text, 3);
        using var raised = bare.Shot();
        Assert.Equal((SKColors.Black, SKColors.Red), (covered.GetPixel(360, 640), raised.GetPixel(360, 640)));
        // The 7 passed in is not what comes back: a live text gives its own 3, and a destroyed one
        // gives 0 with one logged error.
        Assert.Equal(3, Tessel.TZLTextMeshEx.GetSortingOrder(text, 7));

        text.Owner.Destroy();
        Assert.Equal(0, Tessel.TZLTextMeshEx.GetSortingOrder(text, 7));
        Assert.Contains("SetSortingOrder", Assert.Single(bare.Game.TakeErrors()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_layer_raises_an_object_also_out_of_its_canvas(bool onCanvas)
    {
        using var bare = new BarePage();
        var lower = SceneObject.Create("Lower", onCanvas ? bare.Page : null);
        lower.Child("Dot").Sized(9, 9).Add(new Fill { Color = Color.Black });
        SceneObject.Create("Cover", onCanvas ? bare.Page : null).Sized(9, 9).Add(new Fill());
        using var covered = bare.Shot();
        // The call names only the parent, but it is the child Dot that has to rise above the
        // cover.
        lower.ChangeLayersRecursively("Services");
        using var raised = bare.Shot();
        Assert.Equal((SKColors.White, SKColors.Black), (covered.GetPixel(360, 640), raised.GetPixel(360, 640)));
    }

    [Fact]
    public void A_texture_is_trimmed_to_what_is_seen()
    {
        using var texture = CXTool.CreateDummyTexture(8, 8, Color.Clear);
        texture.SetPixel(3, 5, SKColors.Red);
        texture.SetPixel(4, 2, SKColors.Blue);
        // Columns 3 to 4 and rows 2 to 5 hold colour, so 2 by 4 pixels remain and (3, 5) becomes
        // (0, 3).
        Tessel.TZLTexture2DEx.Trim(texture);
        Assert.Equal((2, 4, SKColors.Red, SKColors.Blue), (texture.Width, texture.Height, texture.GetPixel(0, 3), texture.GetPixel(1, 0)));
    }
}
