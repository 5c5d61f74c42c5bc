/*
 * Checks how buttons, toggles, sliders and dropdowns answer a simulated pointer and keyboard.
 * xUnit makes a new instance for each test case, so the host, page and diary start fresh, and
 * Dispose ends the host afterwards. The host is the first instance field because initialisers run
 * in order and the page is created while it runs. Listeners write into the diary, which is
 * compared as a whole list, so an extra, missing or misplaced event fails the test.
 */
namespace Lexiglade.Engine.Tests;

public sealed class ControlTests : IDisposable
{
    private static readonly Vector2 Middle = new(360, 640);

    private readonly HeadlessHost host = new HeadlessHost().Start();
    private readonly SceneObject page = Canvas.Create("page").Owner;
    private readonly List<string> diary = [];

    public void Dispose() => host.Dispose();

    private Button AddButton(string name, SceneObject parent)
    {
        var button = parent.Child(name).Sized(200, 60).Add<Button>();
        button.Clicked += clicked => diary.Add(clicked.Name);
        return button;
    }

    [Fact]
    public void A_button_tells_its_states()
    {
        var button = AddButton("click", page);
        button.StateChanged += state => diary.Add($"{state}");
        host.Move(Middle);
        host.Press(Middle);
        // 35 is just past the button's half height of 30, so the held button shows Selected, and
        // Pressed again once the pointer is back.
        host.Move(Middle + new Vector2(0, 35));
        host.Move(Middle);
        host.Release();
        // Leaving shows Selected and not Normal, because the press also selected the button; the
        // tap on empty space then takes the selection away.
        host.Move(Vector2.Zero);
        host.Tap(Vector2.Zero);
        button.Interactable = false;
        Assert.Equal(["Highlighted", "Pressed", "Selected", "Pressed", "Highlighted", "click", "Selected", "Normal", "Disabled"], diary);
    }

    [Fact]
    public void A_button_that_hides_itself_comes_back_unpressed()
    {
        var button = AddButton("button", page);
        host.Press(Middle);
        // Hidden while held, so the release finds it inactive. Neither a click nor the Pressed
        // state may be left over when it is shown again.
        button.Owner.Active = false;
        host.Move(Vector2.Zero);
        host.Release();
        button.Owner.Active = true;
        Assert.Equal(ControlState.Normal, button.State);
        Assert.Empty(diary);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_disabled_button_passes_its_click_up_and_not_down(bool byGroup)
    {
        var card = AddButton("card", page);
        AddButton("beneath", card.Owner);
        var holder = card.Owner.Child("holder");
        // Just one of the two switches is off: with byGroup the group's, otherwise the button's
        // own.
        holder.Add(new CanvasGroup { Interactable = !byGroup });
        AddButton("disabled", holder).Interactable = byGroup;
        // The disabled button lies over the other two. The click goes to card, its ancestor, and
        // not to beneath, which is at the same spot but in another branch.
        Assert.Same(card.Owner, Input.ClickTargetAt(Middle));

        host.Tap(Middle);
        Assert.Equal(["card"], diary);
    }

    [Fact]
    public void A_swipe_from_a_button_that_moves_along_with_its_page_clicks_nothing()
    {
        var button = AddButton("button", page);
        // The button moves as far as the pointer does, so the release still lands on it, and only
        // the distance of 200 can rule out the click.
        page.Add(new Probe { Update = () => button.Owner.At(Input.PointerPosition.X - Middle.X, 0) });
        host.Swipe(Middle, Middle + new Vector2(200, 0));
        Assert.Empty(diary);
    }

    [Fact]
    public void A_failing_listener_ends_only_itself_and_next_frame_from_a_click_is_the_next()
    {
        var button = AddButton("button", page);
        button.Clicked += _ => throw new InvalidOperationException("broken");
        // Comes after the failing listener to show that later ones still run. The routine runs up
        // to its first yield within the click, so "now" is there after the tap and "later" only
        // after one more step.
        button.Clicked += _ => button.StartRoutine(Later());
        host.Tap(button);
        Assert.Equal(["button", "now"], diary);
        Assert.Contains("broken", Assert.Single(host.TakeLogLines()).Text);

        host.Step();
        Assert.Equal("later", diary[^1]);

        IEnumerator<Wait> Later()
        {
            diary.Add("now");
            yield return Wait.NextFrame;
            diary.Add("later");
        }
    }

    [Fact]
    public void A_tint_fades_while_game_time_stands_still_and_leaves_the_colour()
    {
        var face = page.Child("button").Sized(100, 100).Add(new Figure { Color = Color.Grey });
        var button = face.Owner.Add(new Button { Tints = new Tints { Disabled = Color.Black, FadeSeconds = .1f } });
        Run.Clock.Scale = 0;
        button.Interactable = false;
        host.Step(3);
        // The fade has moved on although the clock's scale is 0, so it does not depend on game
        // time.
        Assert.Equal(.25f, face.Tint.R, .01f);

        host.Step(4);
        Assert.Equal((Color.Black, Color.Grey), (face.Tint, face.Color));
    }

    [Fact]
    public void A_toggle_set_silently_changes_its_mark_and_tells_no_one()
    {
        var toggle = page.Child("toggle").Sized(60, 60).Add(new Toggle { Mark = page.Child("mark") });
        toggle.Changed += on => diary.Add($"{on}");
        toggle.SetSilently(true);
        Assert.True(toggle.Mark!.Active);

        // The toggle is on already, so this tells nothing; the one line in the diary comes from
        // the tap, which turns it off.
        toggle.IsOn = true;
        host.Tap(toggle);
        Assert.False(toggle.Mark.Active);
        Assert.Equal(["False"], diary);
    }

    [Fact]
    public void A_slider_follows_the_pointer_in_steps_and_stops_at_its_ends()
    {
        var track = page.Child("slider").Sized(400, 40);
        var slider = track.Add(new Slider { Min = 1, Max = 5, WholeNumbers = true, Handle = track.Child("handle") });
        slider.Changed += value => diary.Add($"{value}");
        // The track is 400 wide for the values 1 to 5. 10 right of its middle gives 210 / 400 * 4
        // + 1 = 3.1, told as 3; 40 gives 3.4, still 3 and not told again; 120 gives 4.2, told as
        // 4.
        host.Press(Middle + new Vector2(10, 0));
        host.Move(Middle + new Vector2(40, 300));
        host.Move(Middle + new Vector2(120, 300));
        // A height of 300 off the track does not end the hold. The handle stands at the rounded
        // value: 3 / 4 * 400 - 200 = 100.
        Assert.Equal((ControlState.Pressed, 100), (slider.State, slider.Handle!.LocalPosition.X));

        host.Move(new Vector2(-500, 0));
        Assert.Equal(["3", "4", "1"], diary);
    }

    [Fact]
    public void A_dropdown_opens_on_its_choice_and_closes_by_a_pick_a_click_beside_it_or_the_back_key()
    {
        var beside = AddButton("beside", page);
        var field = page.Child("field").Sized(200, 60).At(-250, -600);
        var dropdown = field.Add(new Dropdown { Caption = field.Add<Text>(), Options = [.. Enumerable.Range(1, 40).Select(n => $"{n}")] });
        dropdown.SetSilently(30);
        dropdown.Changed += index => diary.Add($"picked {index}");
        page.Add(new Probe { Update = () => diary.AddRange(Input.BackPressed ? ["page left"] : []) });

        // Options are named by index, so "Option 28" carries the text 29. It is looked up only
        // when its turn comes, after the list was opened.
        Action[] ways = [() => host.Tap(beside), () => host.Key(Key.Escape), () => host.Tap(SceneObject.FindAnywhere("Option 28")!)];
        foreach (var close in ways)
        {
            host.Tap(dropdown);
            Assert.True(dropdown.IsOpen);
            close();
            Assert.False(dropdown.IsOpen);
        }

        // Neither "beside" nor "page left" is here: the tap and the back key that close the list
        // go no further.
        Assert.Equal(["picked 28"], diary);
        Assert.Equal("29", dropdown.Caption!.Value);

        // The chosen index 28 is past the end of the new list, so the choice falls to the last
        // one, index 1.
        dropdown.Options = ["one", "two"];
        Assert.Equal((1, "two"), (dropdown.Value, dropdown.Caption.Value));
    }
}
