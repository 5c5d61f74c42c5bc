/*
 * Opens the game's notices by name and checks their words, the answer they hand back and the place
 * they lead to. The theory puts many popups through one course: show, read the text, make one
 * move, compare the result given to the callback. The other two tests follow a notice further, to
 * the store's page and to a tab of the home page.
 */
using Lexiglade.Accounts;
using Lexiglade.Shell;
using Lexiglade.Store;
using Lexiglade.Tests.Store;
using Tessel;

namespace Lexiglade.Tests.Shell;

public class NoticeTests
{
    /// <summary>
    /// Each row holds the popup, its parameter, a part of its text, the player's move and the
    /// expected answer. The parameter can choose the words, as "rate" and "feedback" do, or bring a
    /// title and message of its own.
    /// </summary>
    [Theory]
    [InlineData("QuitPopup", null, "QUIT?", "tap PlayOn", false)]
    [InlineData("QuitPopup", null, "QUIT?", "key escape", false)]
    [InlineData("QuitPopup", null, "QUIT?", "tap Quit", true)]
    [InlineData("RatePopup", null, "Lexiglade", "tap Yes", true)]
    [InlineData("RatePopup", null, "Lexiglade", "tap No", false)]
    [InlineData("RateActionPopup", "rate", "SURE", "key escape", false)]
    [InlineData("RateActionPopup", "feedback", "love to hear from you", "tap Yes", true)]
    [InlineData("DisconnectedPopup", null, "Please check your network", "key escape", true)]
    [InlineData("DisconnectedPopup", new[] { "NOTICE", "Please sign in to your account" }, "sign in to your", "tap Close", true)]
    [InlineData("SyncNetworkPopup", 0, "your internet connection", "tap OK", true)]
    [InlineData("SyncNetworkPopup", SyncNetworkPopup.TRYAGAIN_TYPE.AD, "The ad is currently unavailable", "key escape", true)]
    [InlineData("SyncNetworkPopup", LoginBridge.TYPE.APPLE, "latest version of iOS", "tap OK", false)] // the second try fails too
    [InlineData("StoreUpdatePopup", null, "enjoy Lexiglade more!", "key escape", null)]
    public void A_notice_says_its_piece_and_answers(string name, object? param, string text, string move, bool? expected)
    {
        using var game = Game.StartReturning();
        // This start value tells a callback that never came from one that answered null, which is
        // what the update notice gives on Escape.
        object? result = "still open";
        TZLPopupManager.Show(name, null, param, answer => result = answer);
        // The text is read before the move, since the move may close the popup.
        game.Play("wait .3", $"text {name}", $"expect {text}", move, "wait .1");
        Assert.Equal(expected, result);
    }

    [Fact]
    public void An_update_that_must_be_made_only_leads_to_the_store()
    {
        using var game = Game.StartReturning();
        game.Recommend(UpdatePriority.MustImmediately);
        // Escape comes first and must not close the popup; otherwise the tap on OK would find
        // nothing.
        game.Play("popup StoreUpdatePopup", "wait .3", "key escape", "tap OK", "tree StoreUpdatePopup", "expect not Close");

        game.Play("until StorePage", "key escape", "gone StorePage");
        // Coming back from the store's page must not free the player: the same notice is still on
        // top.
        Assert.Equal("StoreUpdatePopup", TZLPopupManager.CurrentPopup?.Name);
    }

    [Theory]
    [InlineData("tap CoveyTutorialPopup/Icon", "Covey")]
    [InlineData("key escape", "Main")]
    public void The_hint_at_the_teams_leads_to_their_tab(string move, string tab)
    {
        using var game = Game.StartReturning();
        game.Play("popup CoveyTutorialPopup", "wait 1.5", move, "gone CoveyTutorialPopup", "wait .5");
        // Both moves close the hint, but only the tap on its icon changes the tab; after Escape
        // the home page stays on Main.
        Assert.Equal(tab, SceneObject.FindAll<PageSwipeManager>().Single().currentPage);
    }
}
