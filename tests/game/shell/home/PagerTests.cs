/*
 * Checks how the home page turns between its tabs by drags, by taps on the tab bar and by page
 * names. The tabs lie side by side on one strip, so a turn shows in three places that must agree:
 * the current tab, the current page and the strip's X. The tests also hold that a drag never
 * doubles as a tap on what lies under the finger, that popups stop drags, and that coming back to
 * the main tab counts as an entry of the page.
 */
using Lexiglade.Shell;
using Tessel;

namespace Lexiglade.Tests;

public class PagerTests
{
    /// <summary>
    /// Neighbouring tabs lie 800 apart, from Shop at 1600 over Main at 0 to Tallyboard at -1600. A
    /// drag of 120 turns and one of 50 springs back. The button Package leads to the tab that calls
    /// itself Chapter.
    /// </summary>
    [Theory]
    [InlineData("Main", 120, 0, "Chapter", "LevelPage", 800)]
    [InlineData("Main", -120, 30, "Covey", "CoveyPage", -800)]
    [InlineData("Main", 50, 0, "Main", "MainPage", 0)]
    [InlineData("Main", 100, 200, "Main", "MainPage", 0)] // upwards first
    [InlineData("Package", 120, 0, "Shop", "ShopPage", 1600)]
    [InlineData("Package", -120, 0, "Main", "MainPage", 0)]
    [InlineData("Shop", 200, 0, "Shop", "ShopPage", 1600)] // nothing lies beyond
    [InlineData("Covey", -120, 0, "Tallyboard", "TallyboardPage", -1600)]
    [InlineData("Tallyboard", -200, 0, "Tallyboard", "TallyboardPage", -1600)]
    public void A_sideways_drag_turns_to_the_neighbour(string from, int x, int y, string tab, string pageName, float stripX)
    {
        using var game = Game.StartReturning();
        game.TurnTo(from);
        // The swipe waits until nothing locks the screen, so that the result speaks of the drag
        // and not of refused input.
        game.Until(() => !Q7RModule.Core.ScreenLock.IsAnyLock);

        // Invariant text keeps the minus sign of a leftward drag the same under any culture of the
        // machine.
        game.Play(FormattableString.Invariant($"swipe 0 0 {x} {y}"), "wait 0.3");

        Assert.Equal((tab, pageName, stripX), (Home.Tab, TZLPageManager.CurrentPage!.Name, Home.Part("Strip").LocalPosition.X));
        Assert.Equal(tab != "Main", Home.Part("Glade").IsShown);
    }

    [Fact]
    public void No_two_titles_are_seen_at_once_while_the_tabs_slide()
    {
        using var game = Game.StartReturning();
        game.TurnTo("Package");
        // ToList fixes the set of titles before the slide, so each frame counts the same objects.
        var titles = Home.Part("Tabs").Parent!.Children.Where(child => child.Name == "Title" && child.Get<Text>() != null).ToList();

        game.Play("tap Tabs/Shop");
        // A scale of zero means unseen. No title at all is allowed in passing, two are not.
        for (int frame = 0; frame < 20; frame++, game.Step())
            Assert.InRange(titles.Count(title => title.Scale.X > 0), 0, 1);

        Assert.Equal("Shop", titles.Single(title => title.Scale.X == 1).Get<Text>()!.Value);
    }

    [Fact]
    public void A_tabs_label_turns_white_only_on_the_green_piece()
    {
        using var game = Game.StartReturning();
        var (piece, label) = (Home.Part("Tabs").Find("Open")!, Home.Part("Tabs").Find("Shop/Label")!.Get<Text>()!);
        var quiet = label.Color;

        game.Play("tap Tabs/Shop");
        // Stops at the first frame with another colour, the earliest moment at which the label
        // could be white off the piece.
        game.Until(() => label.Color != quiet);

        Assert.InRange(label.Owner.Position.X, piece.WorldRect.Left, piece.WorldRect.Right);
    }

    [Fact]
    public void A_drag_that_begins_on_a_level_turns_the_tab_and_plays_nothing()
    {
        using var game = Game.StartReturning(level: 51);
        game.TurnTo("Package");

        // The finger goes 200 to the left, which leads from Package to Main. The wait gives a
        // level time to open, had the press counted as a tap.
        game.Play("swipe 100 145 -100 145", "wait 1.5");

        Assert.Equal("MainPage", TZLPageManager.CurrentPage!.Name);
    }

    [Fact]
    public void A_drag_that_begins_on_the_play_button_moves_the_strip_and_plays_nothing()
    {
        using var game = Game.StartReturning();
        // From -100 to 100 is 200, and the strip follows one to one.
        game.Play("press -100 -298", "move 0 -298", "move 100 -298", "wait 0.2");
        Assert.Equal(200, Home.Part("Strip").LocalPosition.X);

        // Released at -90, only 10 from where it was pressed, the finger neither turns the tab nor
        // taps Play.
        game.Play("move -90 -298", "release", "wait 1.5");

        Assert.Equal(("MainPage", 0), (TZLPageManager.CurrentPage!.Name, Home.Part("Strip").LocalPosition.X));
    }

    /// <summary>
    /// The popup is open before the drag, or closes in the middle of it, or opens in the middle of
    /// it.
    /// </summary>
    [Theory]
    [InlineData("popup AllClearPopup", "wait 0.5", "swipe 0 500 300 500", "key escape")]
    [InlineData("popup AllClearPopup", "wait 0.5", "press 0 500", "move 100 500", "key escape", "wait 0.5", "move 300 500", "release")]
    [InlineData("press 0 500", "move 200 500", "wait 0.2", "popup AllClearPopup", "wait 0.1", "release")]
    public void A_drag_that_meets_a_popup_turns_nothing(params string[] moves)
    {
        using var game = Game.StartReturning();
        game.Play(moves);
        game.Wait(.5);
        Assert.Equal(("Main", 0), (Home.Tab, Home.Part("Strip").LocalPosition.X));
    }

    [Fact]
    public void The_chapter_list_is_a_tab_of_the_home_page_and_coming_back_from_it_is_an_entry()
    {
        using var game = Game.StartNew();
        // The page name LevelPage opens the home page on its Chapter tab, and this is the first
        // entry. Turning to Main is the second, and it runs the popup chain to its end.
        game.Play("page LevelPage", "until PackageObject0/Rows", "wait 1");
        Assert.Equal(("Chapter", 1), (Home.Tab, Director.Instance.mainSceneEnterCount));
        Assert.Same(Home.Page, TZLPageManager.CurrentPage);

        game.TurnTo("Main");
        Assert.Equal((2, true), (Director.Instance.mainSceneEnterCount, Home.Page.IsChainDone));

        game.TurnTo("Covey");
        // Entering anew from a side tab goes back to Main and puts the strip at 0.
        game.Reenter();
        Assert.Equal(("Main", 0), (Home.Tab, Home.Part("Strip").LocalPosition.X));
    }

    [Theory]
    [InlineData("ShopPage", "Shop")]
    [InlineData("CoveyPage", "Covey")]
    [InlineData("TallyboardPage", "Tallyboard")]
    public void Every_tab_opens_by_its_page_name(string page, string tab)
    {
        using var game = Game.StartReturning();
        // The page is entered straight on a side tab, from outside the home page, so the chain is
        // only asked for after the turn to Main.
        game.Play("open 1 2", $"page {page}", "wait 3");
        Assert.Equal((tab, page), (Home.Tab, TZLPageManager.CurrentPage!.Name));
        game.TurnTo("Main");
        Assert.True(Home.Page.IsChainDone);
    }
}
