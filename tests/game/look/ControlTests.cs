/*
 * Drives buttons, labels, a progress bar, a tab bar, a switch and a text field on a bare page, and
 * checks what a player would see. xUnit makes a new instance for each case, so each one gets its
 * own page, which Dispose takes down. Tests act through bare.Host or through script lines for
 * bare.Game.Play, then let frames or time pass before they look, because the controls move over
 * time. Positions are in stage units with y growing downwards, and a piece that was not moved
 * stands at (360, 640).
 */
using Lexiglade.Look;

namespace Lexiglade.Tests.Look;

public sealed class ControlTests : IDisposable
{
    private readonly BarePage bare = new();

    private SceneObject Page => bare.Page;

    public void Dispose() => bare.Dispose();

    [Theory]
    [InlineData(64, 4)]
    [InlineData(96, 6)]
    [InlineData(118, 10)]
    public void A_button_sinks_onto_its_lip_and_springs_back_even_while_game_time_stands_still(float height, float sinks)
    {
        var button = Page.TextButton("Play", "Play", Tone.Leaf, 400, height);
        // With the clock at 0 the button must move on a time that this scale does not touch, or
        // neither wait below would change anything.
        Run.Clock.Scale = 0;

        bare.Host.Press(HeadlessHost.CenterOf(button.Owner));
        bare.Game.Wait(.07);
        // The label is measured, which shows that the words go down with the face: a height of 64
        // gives 640 + 4 = 644.
        Assert.Equal(new Vector2(360, 640 + sinks), BarePage.SeenAt(button.Label.Owner));

        bare.Host.Release();
        bare.Game.Wait(.15);
        Assert.Equal(0, button.Face.AnchoredPosition.Y);
    }

    [Fact]
    public void A_cream_button_warms_under_the_mouse()
    {
        var button = Page.Button("Go", 200, 80, Tone.Cream);
        using var plain = bare.Shot();

        bare.Host.Move(HeadlessHost.CenterOf(button.Owner));
        bare.Game.Wait(.2);

        using var warm = bare.Shot();
        Assert.InRange(BarePage.Distance(plain.GetPixel(360, 640), warm.GetPixel(360, 640)), 40, 255);
    }

    [Fact]
    public void A_button_that_was_hidden_in_mid_press_comes_back_raised()
    {
        var button = Page.RoundButton("Gear", "setting");
        bare.Host.Press(HeadlessHost.CenterOf(button.Owner));
        bare.Game.Step(2);

        button.Owner.Active = false;
        button.Owner.Active = true;
        // The press is not released, so the face can only have come back up through the hiding and
        // showing.
        bare.Game.Wait(.1);

        Assert.Equal(0, button.Face.AnchoredPosition.Y);
    }

    [Theory]
    [InlineData(true, true, null, false, true)]
    [InlineData(false, true, null, true, false)]
    [InlineData(true, false, null, false, false)] // a lock over the whole page shows nothing
    [InlineData(true, true, true, true, true)] // a booster with nothing to do still says why
    [InlineData(false, true, false, false, false)]
    public void A_button_is_stone_by_its_own_switch_alone(bool own, bool group, bool? looksOff, bool stone, bool answers)
    {
        // Look and answer are decided apart: a looksOff of null lets the look follow own, a value
        // overrides it, and a click needs own and group together.
        bool clicked = false;
        Page.Add(new CanvasGroup { Interactable = group });
        var button = Page.Button("Go", 200, 80, Tone.Sky).OnClick(() => clicked = true);
        bare.Game.Step();

        (button.Interactable, button.LooksOff) = (own, looksOff);
        bare.Host.Tap(button);

        using var shot = bare.Shot();
        var face = shot.GetPixel(360, 640);
        Assert.Equal((stone, answers), (face.Red > face.Blue, clicked));
    }

    [Fact]
    public void Words_that_are_written_later_stay_inside_their_piece()
    {
        const string Long = "A rather long line of words";
        var button = Page.TextButton("Buy", "Buy", Tone.Leaf, icon: "video", coins: "5");
        Pill[] pills =
            [Page.Badge("Badge", "2", Tone.Leaf, "coin"), Page.Ribbon("Title", "Hi", Tone.Leaf), Page.CoinBar("1"), Page.Toast("Hi")];
        bare.Game.Step();

        (button.Label.Value, button.Price!.Value) = (Long, "1500");
        foreach (var pill in pills)
            pill.Label.Value = Long;

        bare.Game.Step();
        Assert.All(pills, pill => AssertInside(pill.Label, pill.Owner));
        AssertInside(button.Label, button.Owner);
        AssertInside(button.Price, button.Owner);
        Assert.Equal(440, pills[1].Owner.Size.X);
        Assert.Equal(3.36f, pills[2].Owner.WorldRect.Right, tolerance: .001f);
    }

    [Fact]
    public void Letters_that_had_to_shrink_grow_again_for_a_short_title()
    {
        var ribbon = Page.Ribbon("Title", "A title that is far too long for it", Tone.Leaf);

        ribbon.Value = "Quit?";

        Assert.Equal(Page.Ribbon("Fresh", "Quit?", Tone.Leaf).Label.FontSize, ribbon.Label.FontSize);
        Assert.Equal(320, ribbon.Owner.Size.X);
    }

    /// <summary>
    /// The filled part runs to 400 of the bar's 410: .5 gives 200, .01 would give 4 but is raised
    /// to 30, 7 is cut to the whole, and NaN counts as empty.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(.01f, 30)] // never less than a round dot
    [InlineData(.5f, 200)]
    [InlineData(7, 400)]
    [InlineData(float.NaN, 0)]
    public void A_bar_is_filled_as_far_as_its_share(float share, int filled)
    {
        Page.ProgressBar("Bar", 410, 40, Tone.Sky, share);

        using var shot = bare.Shot();

        // The bar is centred on 360, so its 410 columns begin at 360 - 205 = 155.
        int blue = Enumerable.Range(155, 410).Select(x => shot.GetPixel(x, 640)).Count(pixel => pixel.Blue > pixel.Red + 40);
        Assert.InRange(blue, filled - 1, filled + 1);
    }

    [Fact]
    public void The_green_tab_follows_a_click_unless_the_screen_decides()
    {
        List<int> picked = [];
        var tabs = Page.TabBar(open: 2);
        var green = tabs.Owner.Find("Open")!;
        tabs.Picked += picked.Add;

        bare.Game.Play("tap Tabs/Home", "tap Tabs/Shop", "wait 0.25");
        Assert.Equal(new Vector2(85, 1206), BarePage.SeenAt(green));

        tabs.FollowsClicks = false;
        bare.Game.Play("tap Tabs/Leaders", "wait 0.25");
        Assert.Equal(0, tabs.Chosen);

        // Setting Chosen by code is not reported, nor was the tap on Home, the tab already open,
        // so only Shop (0) and Leaders (4) are in the list.
        tabs.Chosen = 3;
        Assert.Equal([0, 4], picked);
    }

    [Fact]
    public void A_switch_is_there_at_once_when_a_screen_opens_and_slides_when_it_is_tapped()
    {
        var toggle = Page.Toggle("Sound");
        var knob = toggle.Owner.Find("Knob")!;
        toggle.SetSilently(true);
        // No frame has run since the change, so the knob must have jumped. The tap below has to
        // slide it, and two frames later it is caught between the ends.
        Assert.Equal(25, knob.AnchoredPosition.X);

        bare.Host.Tap(toggle);
        bare.Game.Step(2);
        Assert.InRange(knob.AnchoredPosition.X, -24, 24);

        bare.Game.Wait(.12);
        Assert.Equal(-25, knob.AnchoredPosition.X);
    }

    [Fact]
    public void A_field_counts_its_letters_up_to_its_limit()
    {
        Page.Field("Name", 340, 74, limit: 5);

        Assert.Equal("5/5", bare.Game.Play("tap Name", "type Robin Hood", "text Name/Count"));
    }

    /// <summary>
    /// Only the first character's left edge and the last one's right edge are checked, so the text
    /// must not be empty and is taken to stand on one line.
    /// </summary>
    private static void AssertInside(Text text, SceneObject piece)
    {
        var room = piece.WorldRect;
        Assert.InRange(text.Owner.ToWorld(text.RectOfCharacter(0).Min).X, room.Left, room.Right);
        Assert.InRange(text.Owner.ToWorld(text.RectOfCharacter(text.PlainValue.Length - 1).Max).X, room.Left, room.Right);
    }
}
