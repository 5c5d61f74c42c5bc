/*
 * Checks the stack of popups, what Escape reaches, and the locks that keep input from the game.
 * The constructor opens page A beneath the popups, so "A refreshed", "A back" and "A pressed" show
 * when the page is reached. Open shows a popup over that page and records its result on closing;
 * PageAnswers presses the page to learn whether a lock holds. Both use FrameStage's record, which
 * Told empties, so a test that wants only later events clears it first.
 */
using Lexiglade.UiFramework;
using Q7RModule.Core;
using Tessel;
using static Lexiglade.Tests.FrameStage;

namespace Lexiglade.Tests;

public sealed class PopupStackTests : IDisposable
{
    private readonly Game game = Start();

    public PopupStackTests()
    {
        TZLPageManager.Change("A");
        Told();
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_page_is_refreshed_when_the_last_popup_has_closed_whichever_closes_first()
    {
        var (lower, upper) = (Open("Plain"), Open("Other"));
        Assert.Equal((1, 2), (lower.PopupCanvas.Order, upper.PopupCanvas.Order));
        Told();

        // Closing the lower popup leaves the upper one current, and the page is not refreshed
        // while a popup remains.
        lower.Hide(1);
        Assert.Same(upper, TZLPopupManager.CurrentPopup);
        Assert.True(Open("Plain").PopupCanvas.Order > upper.PopupCanvas.Order);
        // A popup shown again under the same name is the same object, so lower now closes the new
        // showing, the one on top.
        lower.Hide(2);
        upper.Hide(3);
        Assert.Equal("Plain left, result 1, Plain enters, Plain entered, Plain left, result 2, Other left, result 3, A refreshed", Told());
        Assert.Equal(0, TZLPopupManager.GetPopupCount());
    }

    [Theory]
    [InlineData("Plain")]
    [InlineData("Dialog")]
    public void A_close_callback_can_open_the_same_popup_again(string name)
    {
        // The callback runs while the popup is closing and opens it again at once. The end of the
        // first showing must not hide the second, and the page is not refreshed, as a popup is
        // there again.
        TZLPopupManager.Show(name, TZLPageManager.CurrentPage, _ => Open(name));
        game.Wait(.5);
        TZLPopupManager.CurrentPopup!.Hide();
        game.Wait(.5);
        Assert.True(TZLPopupManager.CurrentPopup is { Owner.IsShown: true, IsClosing: false });
        Assert.Equal($"{name} enters, {name} entered, {name} left, {name} enters, {name} entered", Told());
    }

    [Fact]
    public void The_top_popup_and_unknown_names_are_refused_and_a_popup_closes_once()
    {
        var popup = Open("Dialog");
        // Dialog is already on top, so this call is dropped along with its parameter and its
        // callback.
        TZLPopupManager.Show("Dialog", null, "again", _ => Tell("never"));
        TZLPopupManager.Show("Nothing", null);
        popup.Hide(1);
        // The first Hide has begun the closing and fixed the result; the 2 is lost.
        popup.Hide(2);
        game.Wait(.5);
        Assert.Equal("Dialog enters, Dialog left, result 1, A refreshed", Told());
        Assert.Equal(["There is no popup named 'Nothing'."], game.TakeErrors());
    }

    [Fact]
    public void A_popup_from_lower_down_comes_to_the_top_and_leaves_no_ghost_behind()
    {
        Open("Plain");
        var other = Open("Other");
        // Plain lies beneath Other and is moved up, not added again. Had its old place stayed on
        // the stack, it would be the current popup after both have closed.
        Open("Plain").Hide();
        other.Hide();
        Assert.Null(TZLPopupManager.CurrentPopup);
    }

    [Fact]
    public void A_dialog_has_entered_when_it_has_settled()
    {
        var popup = Open("Dialog");
        // The opening is still moving at .2 seconds and over at .27, when the form must be at full
        // scale and the entry told.
        game.Wait(.2);
        Assert.True(popup.IsPlayingAnimation);
        game.Wait(.07);
        Assert.Equal(("Dialog enters, Dialog entered", 1f), (Told(), popup.Owner.Find("Form")!.Scale.X));
    }

    [Fact]
    public void Titles_and_buttons_that_are_images_take_the_first_colour_set()
    {
        // One picture serves under each name, because the test compares the names of sprites and
        // not their pixels.
        foreach (string name in new[] { "bg_popuptitle_1", "btn_01_round", "btn_07_round", "btn_circle_01", "btn_circle_03" })
            game.Host.ResourceOverrides[$"Art/{name}.skp"] = Resources.Bytes("Art/icon_check.skp");

        // Prepare builds the popup without opening it, so that images can be put in before the
        // opening changes them. A title without a sprite gets the first title picture, 07 and 03
        // become 01, and the icon, which is in no colour set, stays.
        var root = TZLPopupManager.Prepare("Plain")!.Owner;
        root.Child("Title").Add<Image>();
        foreach (string name in new[] { "btn_07_round", "btn_circle_03", "icon_close" })
            root.Child(name).Add(new Image { Sprite = name }).Owner.Add<Button>();

        Open("Plain");
        var sprites = root.Children.Select(child => child.Get<Image>()!.Sprite);
        Assert.Equal("bg_popuptitle_1 btn_01_round btn_circle_01 icon_close", string.Join(' ', sprites));
    }

    [Fact]
    public void A_sliding_popup_comes_from_its_edge_and_stays_on_the_stack_until_it_is_out()
    {
        var popup = Open("Slide");
        var body = popup.Owner.Find("Body")!;
        // It starts a screen's height, 1280, below its place and leaves by a screen's width, 720,
        // to the left.
        Assert.Equal(-1280, body.AnchoredPosition.Y);
        game.Wait(.6);
        popup.Hide();
        game.Wait(.4);
        // At .4 seconds it is still on its way out and must count as open; by .6 it is off the
        // stack.
        Assert.Same(popup, TZLPopupManager.CurrentPopup);
        game.Wait(.2);
        Assert.Equal((0, -720f), (TZLPopupManager.GetPopupCount(), body.AnchoredPosition.X));
    }

    /// <summary>
    /// The last name lies on top. Forced swallows Escape, so a Dialog beneath it stays open too; a
    /// Dialog above Forced closes, but the page is not refreshed because Forced remains. A lock
    /// keeps the key from popups and page alike.
    /// </summary>
    [Theory]
    [InlineData("", false, "A back")]
    [InlineData("", true, "")]
    [InlineData("Dialog", false, "Dialog left, result , A refreshed")]
    [InlineData("Dialog", true, "")]
    [InlineData("Forced Dialog", false, "Dialog left, result ")]
    [InlineData("Dialog Forced", false, "")]
    public void Escape_goes_to_what_lies_on_top_and_no_further(string popups, bool locked, string told)
    {
        foreach (string name in popups.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            Open(name);

        if (locked)
            ScreenLock.Lock();

        game.Wait(.5);
        // The entries of the opened popups are thrown away, leaving only the answer to Escape.
        Told();
        game.Play("key escape", "wait 0.2");
        Assert.Equal(told, Told());
    }

    [Fact]
    public void A_lock_blocks_at_once_but_a_short_one_shows_no_curtain()
    {
        for (int i = 0; i < 2; i++)
        {
            Scene.Lock(true);
            Assert.False(PageAnswers());
            game.Play("wait .15", "gone Busy 0");
            Scene.Unlock();
        }

        // A curtain that was due after the locks had ended would show up in this half second.
        game.Play("wait .5", "gone Busy 0");
    }

    [Theory]
    [InlineData(false, "a", .5f)]
    [InlineData(true, "ab", 1)] // a panel above the game, and so above the lock
    public void A_lock_ends_writing_and_a_drag_beneath_it(bool isModal, string text, float value)
    {
        var form = Canvas.Create("Form").Owner;
        if (isModal)
            form.Add(new Modal(_ => { }));

        // The slider is 400 wide around the middle, so -200, 0 and 200 stand for 0, .5 and 1.
        var slider = form.Child("Slider").Sized(400, 50).Add<Slider>();
        var field = form.Child("Field").Sized(400, 50).At(0, 200).Add<TextInput>();
        game.Play("tap Field", "type a", "press -200 0", "move 0 0");
        // The press on the slider came after the typing; selecting the field again makes writing
        // and dragging both active when the lock falls.
        field.Select();
        ScreenLock.Lock();
        game.Play("type b", "move 200 0", "release");
        Assert.Equal((text, value), (field.Value, slider.Value));
    }

    [Fact]
    public void One_unlock_ends_the_plain_lock_and_the_latest_lock_decides_the_look()
    {
        Scene.Lock("Loading the team...");
        Scene.Lock(true);
        // The second lock's text has replaced the first one's message.
        Assert.Equal("Loading...", game.Play("wait .35", "text Busy"));
        // A lock without a look takes the curtain away but still blocks the page.
        Scene.Lock();
        game.Play("gone Busy 0");
        Assert.False(PageAnswers());
        Assert.True(Scene.IsLocked);

        // Three locks were set and one unlock lifts them, since the plain lock keeps no count.
        Scene.Unlock();
        Assert.True(PageAnswers());
        Assert.False(Scene.IsLocked || ScreenLock.IsLock);
    }

    [Fact]
    public void The_counted_lock_needs_every_unlock_and_takes_none_on_credit()
    {
        // An unlock without a lock must not count. If it did, -1 + 2 - 1 would give 0 and the
        // screen would be free too early; instead one lock is left.
        ScreenMultiLock.Unlock();
        ScreenMultiLock.Lock("Loading...");
        ScreenMultiLock.Lock();
        ScreenMultiLock.Unlock();
        // Neither the plain unlock nor the change of scene touches the counted lock.
        ScreenLock.Unlock();
        Scenes.Define("Empty");
        Scenes.Load("Empty");
        game.Step();
        Assert.Equal("IndicatorWithMessage", Input.HitAt(View.ScreenSize / 2)?.Name);

        ScreenMultiLock.Unlock();
        Assert.Null(Input.HitAt(View.ScreenSize / 2));
    }

    private static TZLPopupHandler Open(string name)
    {
        // If the manager refuses the name, what is returned is the popup that was on top before,
        // if there is one.
        TZLPopupManager.Show(name, TZLPageManager.CurrentPage, result => Tell($"result {result}"));
        return TZLPopupManager.CurrentPopup!;
    }

    private bool PageAnswers()
    {
        game.Play("press 0 0", "release");
        // Only a record of exactly this one press counts, so events not yet read would make the
        // answer false.
        return Told() == "A pressed";
    }
}
