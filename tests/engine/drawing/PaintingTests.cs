/*
 * Compares what is kept on screen between frames with the same scene painted afresh, and counts
 * the frames drawn and the pictures made on the way. Most tests build a scene in a Studio, run
 * frames, and then look at the window's bytes, at the number Frames returns, or at
 * studio.Pictures. CheckedScreen does the comparison after each Show, and PaintBothWays sends one
 * paint list through two painters. In the window's bytes a pixel takes four, with blue first, then
 * green, then red.
 */
using SkiaSharp;
using static Lexiglade.Engine.Tests.Studio;

namespace Lexiglade.Engine.Tests;

/// <summary>Checks that a frame paints only what has changed, that nothing is lost by that, and that pictures are rarely made.</summary>
public sealed class PaintingTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Changed_tiles_come_to_the_same_as_painting_everything(int seed)
    {
        using var studio = new Studio(500, 640);
        var jumble = new Jumble(studio.Page, seed);
        using var screen = new CheckedScreen(500, 640);
        var renderer = new Renderer();
        for (int frame = 0; frame < 400; frame++)
        {
            jumble.Change();
            studio.Host.Step();
            // Show checks by itself. When Draw returns false the pixels are compared here, so a
            // change that was wrongly taken for none is also found. Check needs the painter of an
            // earlier Show, so the first Draw has to reach it.
            if (!renderer.Draw(screen))
                screen.Check();
        }
    }

    [Fact]
    public void The_brush_of_a_graphics_card_paints_the_same_picture()
    {
        using var studio = new Studio();
        var jumble = new Jumble(studio.Page, seed: 4);
        for (int i = 0; i < 150; i++)
            jumble.Change();

        var (ours, skias) = PaintBothWays();
        // The two painters round differently, so one byte in 2000 may be more than 12 off: 1843 of
        // the 3,686,400 in a picture of 720 by 1280.
        Assert.InRange(ours.Zip(skias).Count(pair => Math.Abs(pair.First - pair.Second) > 12), 0, ours.Length / 2000);
    }

    /// <summary>
    /// The rows are a level, an upright and a slanting line, a thin one, and one without length, of
    /// which just the round ends remain.
    /// </summary>
    [Theory]
    [InlineData(200, 0, 40)]
    [InlineData(0, -200, 41)]
    [InlineData(-150, 150, 60)]
    [InlineData(300, 7, 3)]
    [InlineData(0, 0, 50)]
    public void A_line_is_filled_as_Skia_strokes_it(float x, float y, float width)
    {
        using var studio = new Studio();
        var turned = studio.Page.Child("Turned").Scaled(1.3f);
        turned.Rotation = 9;
        turned.Add(new Line { To = new Vector2(x, y), Width = width, Color = Red.WithAlpha(.6f) });

        var (ours, skias) = PaintBothWays();
        // Two empty pictures would also agree, so this first makes sure that a line with smoothed
        // edges is there.
        Assert.True(ours.Distinct().Count() > 10);
        // Skia makes the round ends of short straight pieces, which are up to a third of a pixel off.
        Assert.InRange(ours.Zip(skias).Max(pair => Math.Abs(pair.First - pair.Second)), 0, 60);
    }

    [Fact]
    public void What_comes_to_rest_gets_sharp_and_is_then_not_drawn_again()
    {
        using var studio = new Studio(450, 800);
        for (int i = 0; i < 60; i++)
        {
            var disc = Disc(studio.Page, Red, 40 + i).Owner.Scaled(0);
            // The end scales run from .4 to 3.35 and the sizes from 40 to 99, so the discs come to
            // rest at many different sizes and fractions of a pixel.
            disc.TweenScale(.4f + i / 20f, .3);
            disc.TweenPosition(new Vector2(i * 9.3f - 300, i * 17.7f - 500), .3);
        }

        studio.Frames(30);
        // All tweens are over by now. No frame may be drawn any more, and the window must already
        // equal a fresh snapshot, so the sharp pictures have to be in place before drawing stops.
        Assert.Equal(0, studio.Frames(5));
        Assert.Equal(double.PositiveInfinity, studio.Host.Run.IdleFor);
        Assert.True(studio.Window().SequenceEqual(BytesOf(Snapshot.OfWindow(450, 800))));
    }

    [Fact]
    public void A_busy_frame_allocates_nothing_and_makes_no_picture()
    {
        using var studio = new Studio();
        studio.Page.Child("Scene").Stretched().Add(new Scenery { Sprite = "scene" });
        var group = studio.Page.Child("Group").Sized(600, 600).Add<CanvasGroup>();
        group.Owner.Add(new Mask { FadeTop = 20 });
        var disc = Disc(group.Owner, Red, 500);
        disc.FillWay = FillWay.Clockwise;
        disc.Owner.Add(new Sway { Degrees = 20, Pulse = .1f, Drift = new Vector2(50), Seconds = .93f });
        var line = studio.Page.Add(new Line { Width = 40 });
        var effect = new ParticleEffect { Arts = [Oval(new Vector2(20))], Burst = 100, Rate = 60, Life = (.2f, .4f), Speed = (100, 400) };
        studio.Page.Add(new Particles { Effect = effect, PlaysWhenShown = true });
        Overlay.Drawing += overlay => overlay.FillWindow(Blue.WithAlpha(group.Opacity / 2));

        // Runs the scene once beforehand, so that first-time work is not counted below.
        studio.Frames();
        int made = 0;
        Assert.Equal(0, Allocations.InSecondRun(() =>
        {
            // Read inside the measured action, so a repeated run sets it anew and the comparison
            // at the end covers the last run alone.
            made = studio.Pictures.Made;
            for (int i = 1; i <= 60; i++)
            {
                (group.Opacity, disc.FillAmount, disc.Color, line.To) = (i / 60f, i / 60f, new Color(1, i / 60f, 0), new Vector2(i * 5));
                studio.Host.Run.Frame(HeadlessHost.FrameSeconds);
                studio.Host.Draw();
            }
        }));
        Assert.Equal(made, studio.Pictures.Made);
    }

    /// <summary>
    /// The disc grows by half during 65 frames. For the small one about a picture a frame is
    /// allowed, while the large one has to make do with 12 and be shown from pictures of a nearby
    /// size in between.
    /// </summary>
    [Theory]
    [InlineData(50, 70)]
    [InlineData(400, 12)]
    public void A_tweened_size_does_not_flood_the_pictures(float size, int mostMade)
    {
        using var studio = new Studio();
        Disc(studio.Page, Red, size).Owner.TweenSize(new Vector2(size * 1.5f), 1);
        studio.Frames(65);
        Assert.InRange(studio.Pictures.Made, 2, mostMade);
        Assert.InRange(studio.Pictures.Count, 1, 12);
        // Whatever stood in during the growth, the resting disc must be as sharp as one painted
        // afresh.
        Assert.True(studio.Window().SequenceEqual(BytesOf(Snapshot.OfStage())));
    }

    [Fact]
    public void Pictures_that_were_thrown_away_for_room_come_back()
    {
        using var studio = new Studio();
        var first = Disc(studio.Page, Red).Owner;
        studio.Frames();
        byte[] before = studio.Window();
        first.Active = false;
        for (int i = 0; i < 8; i++)
        {
            // Draws nothing, as only the room its picture takes matters. Eight such pictures
            // compete for space while the first disc is hidden.
            var art = new Art($"large {i}", Art.Box(new Vector2(2000)), _ => { });
            var large = studio.Page.Child("Large").Add(new Figure { Look = _ => art });
            studio.Frames();
            large.Owner.Destroy();
        }

        // At most five of the nine pictures are left. The bytes compared below must be the same
        // whether the disc's picture was kept or had to be made again.
        Assert.InRange(studio.Pictures.Count, 1, 5);
        first.Active = true;
        studio.Frames();
        Assert.True(before.SequenceEqual(studio.Window()));
    }

    [Fact]
    public void Pictures_that_are_long_unseen_are_packed_and_come_back_without_being_drawn_anew()
    {
        using var studio = new Studio();
        var jumble = new Jumble(studio.Page, seed: 5);
        for (int i = 0; i < 150; i++)
            jumble.Change();

        var glow = Oval(new Vector2(300, 200)) with { Name = "dithered", Draw = DrawGradient };
        studio.Page.Child("Glow").Add(new Figure { Look = _ => glow });
        studio.Frames(60);
        // The bytes and the count are taken while everything is shown, so that both can be
        // compared after the return.
        byte[] before = studio.Window();
        int made = studio.Pictures.Made;

        studio.Page.Active = false;
        studio.Frames(60 * 10);
        // The oval covers 300 × 200 = 60,000, so the packed picture may take up at most a quarter
        // of that number, 15,000.
        Assert.True(studio.Pictures.Nearest(glow, Vector2.One) is { IsStowed: true, Room: < 60_000 / 4 });

        studio.Page.Active = true;
        // A single frame has to suffice. Equal bytes show that packing loses nothing, and an
        // unchanged count that the pictures were unpacked, not drawn anew.
        studio.Frames(1);
        Assert.True(before.SequenceEqual(studio.Window()));
        Assert.Equal(made, studio.Pictures.Made);

        static void DrawGradient(SKCanvas canvas)
        {
            using var sky = SKShader.CreateLinearGradient(new(0, -100), new(0, 100), [Red, Blue], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = sky, IsAntialias = true, IsDither = true };
            canvas.DrawOval(Art.Box(new Vector2(300, 200)), paint);
        }
    }

    [Fact]
    public void A_scene_that_is_long_unseen_can_be_shown_without_being_unpacked()
    {
        using var studio = new Studio();
        var scene = new Art("scene", Art.Box(View.ScreenSize), canvas => canvas.Clear(Red), Opaque: true);
        studio.Page.Child("Scene").Add(new Figure { Look = _ => scene });
        studio.Frames(3);
        studio.Page.Active = false;
        studio.Frames(60 * 10);
        // Unlike the small glow in the test before, an opaque picture as large as the screen keeps
        // its image ready through the same 600 frames.
        Assert.True(studio.Pictures.Nearest(scene, Vector2.One) is { IsStowed: false, Image: not null });
    }

    [Fact]
    public void What_was_prepared_is_drawn_once_also_on_a_screen_that_gives_way()
    {
        using var studio = new Studio();
        studio.Frames(1);
        var body = studio.Page.Child("Body");
        body.Fitting = new Fitting(Vector2.Zero, Shrink: .1f);
        Disc(body, Red).Prepare().Forget();
        studio.Frames(3);
        // Prepare has to reckon with the shrinking of the body. A picture prepared for another
        // scale would not fit, and drawing would make a second.
        Assert.Equal(1, studio.Pictures.Made);
    }

    [Fact]
    public void Packed_pictures_that_never_return_do_not_pile_up()
    {
        using var studio = new Studio();
        using var pixels = new SKBitmap(1000, 450);
        // Random bytes hardly get smaller by packing, so the stowed pictures still need much room
        // and most of the twelve have to go. The fixed seed makes the noise the same in every run.
        new Random(1).NextBytes(pixels.GetPixelSpan());
        using var noise = SKImage.FromBitmap(pixels);
        for (int i = 0; i < 12; i++)
        {
            var art = new Art($"past {i}", Art.Box(new Vector2(1000)), canvas => canvas.DrawImage(noise, -500, -500, SKSamplingOptions.Default));
            studio.Page.Child("Past").Add(new Figure { Look = _ => art });
        }

        studio.Frames();
        studio.Page.Active = false;
        studio.Frames(60 * 10);
        Assert.InRange(studio.Pictures.Count, 2, 4);
    }

    [Fact]
    public void No_frame_draws_a_scene_that_was_prepared_or_waits_for_one_after_a_resize()
    {
        using var studio = new Studio(360, 640);
        using var mayFinish = new ManualResetEventSlim(true);
        var scene = new Art("scene", Art.Box(View.ScreenSize), Opaque: true, Draw: canvas =>
        {
            // Drawing the scene stops here while the event is reset. A frame that drew the scene
            // itself or waited for it would hang, and fail after 30 seconds.
            Assert.True(mayFinish.Wait(TimeSpan.FromSeconds(30)));
            canvas.Clear(Green);
        });
        studio.Page.Child("Scene").Add(new Figure { Look = _ => scene }).Prepare().Forget();
        studio.Frames(2);

        // Closed before the window grows, so the picture for the new size cannot be finished
        // during the four draws below.
        mayFinish.Reset();
        studio.Host.WindowPixels = (540, 960);
        for (int i = 0; i < 4; i++)
            studio.Host.Draw();

        // Green must fill the window throughout, so the old picture has to be stretched over the
        // larger one in the meantime.
        Assert.DoesNotContain(studio.Window().Chunk(4), pixel => pixel[1] < 250);
        mayFinish.Set();
        // Once the new picture is ready it takes one drawn frame to show it. Two were made in all,
        // one for each window size.
        Assert.Equal(1, studio.Frames(3));
        Assert.Equal(2, studio.Pictures.Made);
    }

    [Fact]
    public void A_scene_that_was_not_prepared_shows_a_draft_and_then_its_fine_picture()
    {
        using var studio = new Studio(360, 640);
        var scene = new Art("scene", Art.Box(View.ScreenSize), canvas => canvas.DrawColor(new SKColorF(0, .5f, .25f)), Opaque: true);
        studio.Page.Child("Scene").Add(new Figure { Look = _ => scene });
        studio.Frames();
        // The colour has a green of about 127, so any pixel that the draft left uncovered would
        // fall below 120.
        Assert.DoesNotContain(studio.Window().Chunk(4), pixel => pixel[1] < 120);
        // One further frame brings in the fine picture; after that there is nothing left to draw.
        Assert.Equal(1, studio.Frames(5));
        Assert.True(studio.Window().SequenceEqual(BytesOf(Snapshot.OfWindow(360, 640))));
    }

    [Theory]
    [InlineData(false, 255)]
    [InlineData(true, 0)] // the shapes stand in
    public void A_scene_begins_as_the_ready_pixels_of_the_build(bool isDamaged, int blue)
    {
        using var studio = new Studio(360, 640);
        using var pixels = new SKBitmap(720, 1280);
        pixels.Erase(SKColors.Blue);
        using var draft = pixels.Encode(SKEncodedImageFormat.Jpeg, 100);
        // Three bytes are no image that can be decoded, so that case has to begin without the
        // draft.
        studio.Host.ResourceOverrides["Drafts/scene.jpg"] = isDamaged ? [1, 2, 3] : draft.ToArray();
        studio.Page.Child("Scene").Stretched().Add(new Scenery { Sprite = "scene" });

        studio.Frames();
        // The tolerance of 5 allows for JPEG loss. The second condition leaves out alpha, so a
        // black window does not pass as a scene without blue.
        Assert.All(studio.Window().Chunk(4), pixel => Assert.True(Math.Abs(pixel[0] - blue) < 5 && pixel[..3].Max() > 100));
        studio.Frames(5);
        Assert.True(studio.Window().SequenceEqual(BytesOf(Snapshot.OfWindow(360, 640))));
    }

    [Fact]
    public void Under_a_blur_nothing_is_drawn_until_something_there_comes_or_goes()
    {
        using var studio = new Studio();
        Square(studio.Page, Red, 200);
        var leaving = Square(studio.Page, Green).Owner.At(0, 300);
        Square(studio.Page, Blue).Owner.At(0, -400).Add(new Sway { Degrees = 30 });
        Canvas.Create("Popup", order: 1).Owner.Add<Blur>();
        studio.Frames(3);
        // The swaying square would ask for frames, but below the blur its movement must not cause
        // any.
        Assert.Equal(0, studio.Frames(20));
        studio.Expect((0, 0, Red), (0, 300, Green), (140, 0, Color.Black));
        // The red square is 200 wide, so column 460 is its right edge, 100 from the middle at 360.
        // Blurring makes the edge about half red, near 127.
        Assert.InRange(studio.Window()[(640 * 720 + 460) * 4 + 2], 100, 155);

        leaving.Destroy();
        studio.Frames(10);
        // Row 340 is 300 above the middle, where the green square was. No green may be left once
        // it is destroyed, so the blurred picture has to be made again.
        Assert.Equal(0, studio.Window()[(340 * 720 + 360) * 4 + 1]);

        studio.Host.WindowPixels = (1000, 640);
        studio.Frames(10);
        // Column 590 is 90 right of the new middle. In the old window that lay within the red, so
        // a blurred picture kept at its old size would show up here.
        Assert.Equal(0, studio.Window()[(320 * 1000 + 590) * 4 + 2]);
    }

    [Fact]
    public void Particles_live_out_their_time_and_decoration_comes_to_rest()
    {
        using var studio = new Studio(180, 320);
        var effect = new ParticleEffect { Arts = [Oval(new Vector2(40))], Burst = 5, Rate = 20, Duration = .525f, Speed = (100, 200) };
        var burst = studio.Page.Add(new Particles { Effect = effect, PlaysWhenShown = true });
        studio.Page.Add(new Particles { Effect = effect with { Duration = 1000, IsAmbient = true }, PlaysWhenShown = true });
        Disc(studio.Page, Red).Owner.Add(new Sway { Degrees = 5, Pulse = .1f });
        studio.Frames(50);
        // The burst gives 5, and 20 a second for .525 s give 10 more. The eleventh would be due at
        // .55 s, so small differences in frame times do not alter the count.
        Assert.Equal(15, burst.Count);
        studio.Frames(50);
        Assert.False(burst.IsPlaying);

        studio.Frames(500);
        // Both the ambient particles, which have 1000 s to run, and the swaying disc have to stop
        // asking for frames until Wake sets them going again.
        Assert.Equal(0, studio.Frames(10));
        Ambient.Wake();
        Assert.InRange(studio.Frames(10), 9, 10);
    }

    /// <summary>After every frame, compares its pixels with a screen on which the whole list was painted.</summary>
    private sealed class CheckedScreen(int width, int height) : MemoryScreen(width, height)
    {
        /// <summary>
        /// The painter of the latest Show. It is null until then, so Check must not come first.
        /// </summary>
        private Painter? last;

        public override void Show(Painter painter)
        {
            base.Show(last = painter);
            Check();
        }

        public void Check()
        {
            // `kept` has been built up by partial painting over all frames so far, and `whole`
            // paints the last list from nothing, so a tile that was missed shows as a difference.
            byte[] kept = BytesOf(ToImage()), whole = BytesOf(Snapshot.Paint(last!));
            if (kept.AsSpan().SequenceEqual(whole))
                return;

            // Skia smooths the edge of a line a little differently when the line grows at its far end.
            int[] differences = [.. kept.Zip(whole, (a, b) => Math.Abs(a - b)).Where(difference => difference > 0)];
            // Fewer than 300 bytes may differ, each by less than 32 of 255. Equal pictures have
            // returned above, so Max has at least one value to work on.
            Assert.True(differences.Length < 300 && differences.Max() < 32, "A change was not painted.");
        }
    }

    /// <summary>
    /// Lists the window once and paints that same list twice, by Snapshot.Paint and by a Brush on a
    /// Skia surface. Any difference therefore comes from the painting, not from the scene or its
    /// listing.
    /// </summary>
    private static (byte[] Ours, byte[] Skias) PaintBothWays()
    {
        var easel = new Easel(isSnapshot: true);
        easel.ListWindow(new StageFit(720, 1280));
        using var surface = SKSurface.Create(Pixels.Format(720, 1280));
        using var brush = new Brush();
        brush.Paint(easel.Painter, surface.Canvas);
        return (BytesOf(Snapshot.Paint(easel.Painter)), BytesOf(surface.Snapshot()));
    }
}
