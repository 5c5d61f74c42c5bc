/*
 * Checks what the ready-made tweens leave behind when they are cut short, repeated or waited out.
 * The constructor puts one red square into a bare game, and xUnit runs it anew for each test case,
 * so no motion carries over from one to the next. A test starts a tween, lets game time pass with
 * Game.Wait, and reads the position, rotation, scale or colour. Asserts without a wait before them
 * check what a call does at once, such as finishing the tween before it.
 */
using CXCommon;
using Lexiglade.Tests.Look;

namespace Lexiglade.Tests.UiToolkit;

/// <summary>The ready-made motions and fades of an object.</summary>
public sealed class TweenExtensionTests : IDisposable
{
    private readonly BarePage bare = new();
    private readonly SceneObject thing;
    private readonly Fill fill;

    public TweenExtensionTests()
    {
        thing = bare.Page.Child("Holder").At(100, 200).Child("Thing").At(10, 20).Sized(40, 40);
        fill = thing.Add(new Fill { Color = new Color(1, 0, 0, 1) });
    }

    private Game Game => bare.Game;

    public void Dispose() => bare.Dispose();

    /// <summary>
    /// The order of the rows matters, as each starts where the last one ended. Slide2 by (1, 0)
    /// takes x from 50 to 150, SlideY by 5 takes y from -5 to 0, and the elastic slide by (-50, 30)
    /// ends at (100, 30). Bounce ends where it began, so there the first assert proves that the
    /// object has left its place at all.
    /// </summary>
    [Fact]
    public void A_slide_finishes_the_one_before_it_and_keeps_the_other_axis()
    {
        (Func<Tween> Slide, Vector2 End)[] slides =
        [
            (() => thing.SlideXAbs(50, 1), new(50, 20)),
            (() => thing.SlideYAbs(-5, 1), new(50, -5)),
            (() => thing.Slide2(new Vector2(1, 0), 1), new(150, -5)),
            (() => thing.SlideY(5, 1, Ease.OutBack), new(150, 0)),
            (() => thing.SlideXYElastic(-50, 30, 1, 1, .3f), new(100, 30)),
            (() => thing.Bounce(1, 2), new(100, 30)),
            (() => thing.SlideLocalAbs(new Vector3(1, 2, 0), 1), new(1, 2)),
        ];
        foreach (var (slide, end) in slides)
        {
            slide();
            Game.Wait(.1);
            Assert.NotEqual(end, Vector2.Round(thing.AnchoredPosition));
            // A slide by zero has no motion of its own, so the jump to the end can only come from
            // finishing the slide before it.
            thing.SlideX(0, 1);
            Assert.Equal(end, Vector2.Round(thing.AnchoredPosition));
        }
    }

    [Fact]
    public void Rounds_are_whole_turns_each_time_they_are_asked_for()
    {
        // The second pass begins at -720 and still expects -360 halfway, so a new call counts from
        // zero and does not add to the old angle.
        for (int i = 0; i < 2; i++)
        {
            thing.Round(2, 1);
            Game.Wait(.5);
            Assert.Equal(-360, thing.Rotation, 1f);
            Game.Wait(.5);
            Assert.Equal(-720, thing.Rotation);
        }

        // With -1 the turning goes on: 5.25 turns are 1890 degrees, and without the five whole
        // ones 90 remain.
        thing.Round(1, -1, clockwise: false);
        Game.Wait(5.25);
        Assert.Equal(90, thing.Rotation, 1f);
    }

    /// <summary>
    /// The turn shows only as a narrower X scale, by the cosine of the angle: 2 × cos 90° is 0 and
    /// 2 × cos 180° is -2. RoundY adds to the angle reached, while the shake about x, which starts
    /// at 60° (2 × cos 60° = 1), must give the scale back exactly.
    /// </summary>
    [Fact]
    public void A_turn_about_y_shows_the_edge_and_then_the_back()
    {
        thing.Scaled(2).RotateY(90, .2f);
        Game.Wait(.2);
        Assert.Equal(new Vector2(0, 2), thing.Scale);
        thing.RoundY(90, .2f);
        Game.Wait(.2);
        Assert.Equal(new Vector2(-2, 2), thing.Scale);

        thing.Shake(.5f, new Vector2(60, 0));
        Assert.Equal(1, thing.Scale.Y, .001f);
        Game.Wait(.5);
        Assert.Equal(new Vector2(-2, 2), thing.Scale);
    }

    /// <summary>
    /// The second pop starts while the scale is 1.2. Had it taken that for the size to return to,
    /// the object would stay too large.
    /// </summary>
    [Fact]
    public void A_pop_that_breaks_into_another_ends_at_the_first_size()
    {
        thing.PopRotate();
        Game.Wait(.7);
        Assert.Equal((1.2f, -180), (thing.Scale.X, MathF.Round(thing.Rotation)));
        thing.PopRotate();
        Game.Wait(1.5);
        Assert.Equal((Vector2.One, -360), (thing.Scale, thing.Rotation));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_fade_out_finishes_a_fade_in_and_hides_until_the_next(bool deactivate)
    {
        List<string> ended = [];
        thing.FadeIn(5, .8f, () => ended.Add("in"));
        Assert.Equal(0, fill.Opacity);
        thing.FadeOut(.3f, deactivate, () => ended.Add("out"));
        Assert.Equal(.8f, fill.Opacity);
        Game.Wait(.3);
        Assert.Equal(["in", "out"], ended);
        // With deactivate the object goes inactive and its fill stays enabled; without it, the
        // other way round. The next fade in has to undo either, which IsRunning checks.
        Assert.Equal((!deactivate, deactivate), (thing.Active, fill.Enabled));

        thing.FadeIn();
        Game.Wait(.5);
        Assert.Equal((true, new Color(1, 0, 0, 1)), (fill.IsRunning, fill.Color));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_fade_in_finishes_a_fade_out_and_the_object_stays_shown(bool deactivate)
    {
        int ended = 0;
        thing.FadeOut(.3f, deactivate, () => ended++);
        Game.Wait(.1);
        thing.FadeIn(.5f, .8f);
        // The callback has run before FadeIn returns. The later check shows that the finished fade
        // neither calls it again nor hides the object.
        Assert.Equal(1, ended);
        Game.Wait(.5);
        Assert.Equal((true, .8f, 1), (fill.IsRunning, fill.Opacity, ended));
    }

    [Fact]
    public void Blinking_stops_when_it_is_told_to_or_has_counted_out()
    {
        var first = thing.Blink(2)!;
        Game.Wait(1.25);
        Assert.Equal(1, fill.Opacity, .01f);
        var counted = thing.Blink2(3)!;
        Game.Wait(1.7);
        Assert.Equal((false, true), (first.IsPlaying, counted.IsPlaying));
        Game.Wait(.1);
        Assert.Equal((false, 0), (counted.IsPlaying, fill.Opacity));

        thing.Blink(2);
        Assert.True(thing.StopBlink());
        Game.Wait(.1);
        // The fill was red at the start, so blinking does not bring back the earlier colour.
        Assert.Equal(Color.White, fill.Color);
    }

    /// <summary>
    /// The text lies two levels below the holder, and the callback comes once for the whole tree,
    /// not once for each coloured object.
    /// </summary>
    [Fact]
    public void A_whole_tree_fades_out_and_comes_back()
    {
        var (holder, text, calls) = (thing.Parent!, thing.Child("Words").Add<Text>(), 0);
        holder.Add<Fill>();
        holder.FadeOutRecursively(.2f, deActivate: true, () => calls++);
        Game.Wait(.2);
        Assert.Equal((1, false, 0), (calls, holder.Active, text.Opacity));
        holder.FadeInRecursively(.2f, .5f, () => calls++);
        Game.Wait(.2);
        Assert.Equal((2, true, .5f), (calls, text.IsRunning, text.Opacity));
    }

    [Fact]
    public void An_object_without_a_colour_is_left_alone()
    {
        var blocker = bare.Page.Child("Blocker").Add<HitArea>().Owner;
        // The second call runs only because the first returns null, so one assert covers both.
        // Only the blocker may report an error.
        Assert.Null(bare.Page.FadeIn() ?? blocker.FadeOut(onComplete: () => Assert.Fail("Nothing faded.")));
        Game.Wait(1);
        Assert.Equal(["FindColoredObject Fail : Blocker"], Game.TakeErrors());
    }
}
