/*
 * Exercises the parts that team screens are built from: buttons, popups, gauges, blockers, notices
 * and safe areas. Each test hangs its widget on the bare page or calls a static entry point, then
 * drives the running game by scripted pointer input and simulated seconds. Checks fall in the
 * middle of a motion as well as after it, so the waits are chosen against the durations and cannot
 * be changed alone. The page and its game are created for each test and disposed after it.
 */
using Lexiglade.Look;
using Lexiglade.Tests.Look;
using Q7RModule.CXPool;
using Q7RPlatform.Covey.UI;

namespace Lexiglade.Tests.Teams;

/// <summary>The small widgets that the team screens are made of.</summary>
public sealed class TemplateKitTests : IDisposable
{
    private readonly BarePage bare = new();

    private Game Game => bare.Game;

    public void Dispose() => bare.Dispose();

    /// <summary>
    /// The third value is the scale at rest. A start of 2 is kept, so the pressed size is 2 * .94 =
    /// 1.88, while a start of .09 is treated as 1 and gives .94. The second row checks that a
    /// duration of 0 still reaches both ends.
    /// </summary>
    [Theory]
    [InlineData(2, 1.3f, 2)]
    [InlineData(2, 0, 2)]
    [InlineData(.09f, 1.3f, 1)]
    public void A_button_gives_under_the_pointer_still_clicks_and_is_never_left_pressed(float scale, float seconds, float rest)
    {
        var (thing, clicks) = (bare.Page.Child("Go").Sized(200, 200).Scaled(scale), 0);
        thing.Add<Button>().OnClick(() => clicks++);
        thing.Add(new ButtonTweener { tweenDuration = seconds });
        Game.Play("press 0 0", "wait 1.4");
        Assert.Equal(new Vector2(rest * .94f), thing.Scale);
        Game.Play("release", "wait 1.4");
        Assert.Equal((new Vector2(rest), 1), (thing.Scale, clicks));

        // Switching the object off .1 s into a press interrupts the shrinking, and no release
        // follows. The scale must still return to rest, or the button would come back small.
        Game.Play("press 0 0", "wait .1");
        thing.Active = false;
        Game.Wait(1);
        Assert.Equal(new Vector2(rest), thing.Scale);
    }

    [Fact]
    public void A_popup_swells_from_its_own_size_and_is_back_at_it_when_open()
    {
        var root = bare.Page.Child("Root").Scaled(2);
        var motion = bare.Page.Add(new CustomScaleAnimation(root));
        // The animation was added while the root's scale was 2, so it must already hold that size.
        // Reading it only when opening starts would find 0 here and swell to nothing.
        root.Scaled(0);
        var opening = motion.AnimationIn();
        Game.Wait(.15);
        Assert.Equal(2.03f, root.Scale.X, .001f);
        Game.Wait(.15);
        Assert.Equal((true, 2), (opening.IsCompleted, root.Scale.X));
    }

    [Fact]
    public void Gauges_fill_and_count_and_the_newest_value_wins()
    {
        var (fill, text) = (bare.Page.Child("Fill").Add<Image>(), bare.Page.Child("Count").Add<Text>());
        var counted = bare.Page.Add(new GaugeWithText(fill, text));
        // Linear easing makes the middle predictable: from 0 to 5 in 1 s, .4 s gives 2. The call
        // returns its tween, or null when there is nothing to animate, as with a maximum of 0
        // below.
        counted.UpdateGauge(5, 5, instant: false, 1)!.Ease(Ease.Linear);
        Game.Wait(.4);
        Assert.Equal(("2/5", false), (text.Value, counted.IsFull));
        Game.Wait(.6);
        Assert.Equal(("5/5", 1, true), (text.Value, fill.FillAmount, counted.IsFull));
        // The count down to 0 is still pending when the instant 3 arrives. After a second the
        // older tween must not have overwritten it, so the fill stays at 3 / 5 = .6.
        counted.UpdateGauge(0, 5, instant: false);
        counted.UpdateGauge(3, 5, instant: true);
        Game.Wait(1);
        Assert.Equal(("3/5", .6f), (text.Value, fill.FillAmount));
        Assert.Null(counted.UpdateGauge(2, 0, instant: false));
        Assert.Equal(("0/0", 0), (text.Value, fill.FillAmount));

        // An animated .5 with a minimum of .5 ends at .5 + .5 * .5 = .75, whereas the instant .25
        // further down is shown as .25.
        var plain = bare.Page.Add(new Gauge(fill) { minValue = .5f });
        plain.UpdateGauge(.5f, instant: false);
        Game.Wait(.5);
        Assert.Equal(.75f, fill.FillAmount);
        plain.UpdateGauge(1, instant: false);
        plain.UpdateGauge(.25f, instant: true);
        Game.Wait(.5);
        Assert.Equal(.25f, fill.FillAmount);
    }

    [Fact]
    public void A_blocker_takes_the_presses_and_fades_in_unless_it_follows_another()
    {
        List<string> pressed = [];
        bare.Page.TextButton("Below", "Below", Tone.Leaf).OnClick(() => pressed.Add("page"));
        UIBlocker.Setup(1, () => pressed.Add("old"), 1, 0);
        var veil = Assert.Single(SceneObject.FindAll<Veil>());
        Game.Wait(.15);
        Assert.InRange(veil.Strength, .1f, .99f);
        // A second setup under the same number replaces the callback, so the press adds "new" and
        // "old" never appears. Once hidden, the blocker lets the tap through to the page at once.
        UIBlocker.Setup(1, () => pressed.Add("new"), 1, 0);
        Game.Play("press 0 0", "release");
        UIBlocker.Hide(1);
        Game.Play("tap Below");
        Assert.Equal(["new", "page"], pressed);

        // Following a blocker that was just hidden, the same veil is at full strength after one
        // step. After .6 s of quiet the next setup starts from 0 again.
        UIBlocker.Setup(2, null, 1, 0);
        Game.Step();
        Assert.Equal((true, 1), (veil.IsRunning, veil.Strength));
        UIBlocker.Hide(2);
        Game.Wait(.6);
        UIBlocker.Setup(2, null, 1, 0);
        Assert.Equal(0, veil.Strength);
    }

    [Fact]
    public void Each_notice_shows_for_its_own_time_and_goes_back_to_the_pool()
    {
        MessageBoxAnim.Show("Short", 500, y: 200);
        MessageBoxAnim.Show("<size=900>Long", 2500);
        Game.Wait(.8);
        Assert.Equal(["Short", "<size=900>Long"], Shown());
        Game.Wait(.2);
        // "Short" has gone back by now, so "Again" can reuse its object. That is why three notices
        // leave only two in the pool.
        MessageBoxAnim.Show("Again", 500);
        Assert.Equal(["<size=900>Long", "Again"], Shown());
        Game.Wait(2);
        Assert.Equal((0, 2), (Shown().Count(), Pool.GetPreparedItemCount("Covey_MessageBoxAnim")));

        static IEnumerable<string> Shown() => SceneObject.FindAll<Text>().Select(text => text.PlainValue);
    }

    [Fact]
    public void A_long_notice_keeps_its_letters_readable_and_on_its_slip()
    {
        MessageBoxAnim.Show("You need to wait before you can ask your team for more hearts again.");
        var slip = Assert.Single(SceneObject.FindAll<Toast>());
        Assert.Equal((26, 2, new Vector2(664, 102)), (slip.Label.ShownFontSize, slip.Label.LineCount, slip.Owner.Size));
    }

    [Fact]
    public void A_screen_keeps_clear_of_a_notch_and_in_front_of_the_view()
    {
        (View.SafeArea, View.Position) = (new Rect(0, 50, 720, 1130), new Vector2(3, 0));
        var area = bare.Page.Child("Area").Stretched().Add<MinMaxSafeArea>().Owner;
        Assert.Equal((20, -40), (MathF.Round(area.OffsetMin.Y), MathF.Round(area.OffsetMax.Y)));
        // The search starts at the parent: the area does not find its own component, while its
        // child finds the canvas two levels up.
        Assert.Null(area.GetComponentInParentRecursive<MinMaxSafeArea>());
        Assert.Same(bare.Page, area.Child("Row").GetComponentInParentRecursive<Canvas>()!.Owner);

        // The page has to survive the scene change, because the assertion after it checks that it
        // follows the view from 3 to -1.
        bare.Page.Add<CanvasCameraAutoAssign>().Owner.KeepAcrossScenes();
        Assert.Equal(3, bare.Page.Position.X);
        Scenes.Define("Next", _ => View.Position = new Vector2(-1, 0));
        Scenes.Load("Next");
        Game.Wait(.2);
        Assert.Equal(-1, bare.Page.Position.X);
    }
}
